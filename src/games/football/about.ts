/*
 * Describes the football game as plain data, with its names, summaries and colours, and passes on
 * its awards from the same module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages, so a new language belongs in both. The
 * `GameAbout` annotation makes a missing or misspelt field a type error here rather than where the
 * record is used.
 */
export const about: GameAbout = {
  id: "football",
  cat: "skill",
  people: 2,
  name: {
    fa: "فوتبال دکمه‌ای",
    en: "Button Football",
    zh: "按钮足球",
    de: "Knopffußball",
    es: "Fútbol de chapas",
    pl: "Piłkarzyki guzikowe",
    fr: "Foot à boutons",
    ar: "كرة الأزرار",
    hi: "बटन फ़ुटबॉल",
  },
  summary: {
    fa: "به نوبت به مهره‌هایت ضربه بزن و توپ را به دروازهٔ حریف بفرست.",
    en: "Flick your discs in turns and send the ball into the other goal.",
    zh: "轮流弹击棋子，把球送进对方球门。",
    de: "Schnipp abwechselnd deine Knöpfe und bring den Ball ins andere Tor.",
    es: "Lanza tus chapas por turnos y mete la pelota en la otra portería.",
    pl: "Pstrykaj na zmianę guzikami i poślij piłkę do bramki rywala.",
    fr: "Lance tes boutons à tour de rôle et envoie la balle dans l’autre but.",
    ar: "اضرب أقراصك بالتناوب وأرسل الكرة إلى المرمى الآخر.",
    hi: "बारी-बारी से अपनी गोटियाँ मारें और गेंद दूसरे गोल में पहुँचाएँ।",
  },
  color: "#0D4F2E",
  soft: "#DCEFE3",
  added: "2026-10-29",
  updated: "2026-10-29",
};
