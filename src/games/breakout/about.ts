/*
 * Describes the game as plain data, with its name and summary in each language, and passes on its
 * `awards` from the same module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The number of walls is spelled out in every summary, so a change to the length of `LEVELS` means
 * editing each translation.
 */
export const about: GameAbout = {
  id: "breakout",
  cat: "skill",
  people: 1,
  name: {
    fa: "آجرشکن",
    en: "Breakout",
    zh: "打砖块",
    de: "Breakout",
    es: "Rompeladrillos",
    pl: "Breakout",
    fr: "Casse-briques",
    ar: "كاسر الطوب",
    hi: "ईंट तोड़",
  },
  summary: {
    fa: "توپ را با راکت در هوا نگه دار و دوازده دیوار آجری را بشکن.",
    en: "Keep the ball in the air with your paddle and break twelve walls of bricks.",
    zh: "用球拍接住小球，打碎十二面砖墙。",
    de: "Halte den Ball mit dem Schläger im Spiel und reiß zwölf Mauern ein.",
    es: "Mantén la pelota en el aire con la pala y derriba doce muros de ladrillos.",
    pl: "Odbijaj piłkę paletką i rozbij dwanaście ceglanych murów.",
    fr: "Renvoie la balle avec ta raquette et casse douze murs de briques.",
    ar: "أبقِ الكرة في الهواء بمضربك وحطّم اثني عشر جدارًا من الطوب.",
    hi: "बल्ले से गेंद को हवा में रखें और ईंटों की बारह दीवारें तोड़ें।",
  },
  color: "#3FA7D6",
  soft: "#E2F2F9",
  added: "2026-09-16",
  updated: "2026-09-16",
};
