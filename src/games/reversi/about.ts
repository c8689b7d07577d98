/*
 * Describes the game as plain data for the code around it: an id and a category, two colours, and
 * a name and a summary in nine languages. `page.ts` hands the object to `openPage`. The awards are
 * exported again from here, so one import brings both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and the summary have the same nine language keys; a new language needs an entry in
 * both.
 */
export const about: GameAbout = {
  id: "reversi",
  cat: "board",
  people: 2,
  name: {
    fa: "ریورسی",
    en: "Reversi",
    zh: "黑白棋",
    de: "Reversi",
    es: "Reversi",
    pl: "Reversi",
    fr: "Reversi",
    ar: "ريفرسي",
    hi: "रिवर्सी",
  },
  summary: {
    fa: "مهره‌های حریف را میان مهره‌های خودت بگیر تا به رنگ تو برگردند؛ با هوش مصنوعی یا دونفره.",
    en: "Trap your rival’s discs between yours to turn them; against the AI or a friend.",
    zh: "夹住对手的棋子，把它们翻成你的颜色；可人机对战，也可双人对战。",
    de: "Nimm gegnerische Steine in die Zange und dreh sie um; gegen die KI oder zu zweit.",
    es: "Encierra las fichas del rival entre las tuyas y dales la vuelta; contra la IA o entre dos.",
    pl: "Zamykaj pionki rywala między swoimi i odwracaj je; z SI albo we dwoje.",
    fr: "Encadre les pions du rival pour les retourner ; contre l’IA ou à deux.",
    ar: "احصر أقراص خصمك بين أقراصك لتنقلب إلى لونك؛ ضد الذكاء الاصطناعي أو مع صديق.",
    hi: "प्रतिद्वंद्वी की गोटियों को अपनी गोटियों के बीच घेरकर पलटें; AI के साथ या दोस्त के साथ।",
  },
  color: "#2F8F6B",
  soft: "#DDF0E8",
  added: "2026-09-12",
  updated: "2026-10-30",
  link: true,
};
