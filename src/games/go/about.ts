/*
 * Describes go for the rest of the program, with its name and summary in nine languages. It also
 * passes on the awards, so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries name the 9×9 board in each language, so they have to change together with `N` in
 * the board module. The page opens with this object.
 */
export const about: GameAbout = {
  id: "go",
  cat: "board",
  people: 2,
  name: {
    fa: "گو",
    en: "Go",
    zh: "围棋",
    de: "Go",
    es: "Go",
    pl: "Go",
    fr: "Go",
    ar: "غو",
    hi: "गो",
  },
  summary: {
    fa: "روی صفحهٔ ۹×۹ بیشتر از حریف قلمرو بگیر؛ با هوش مصنوعی یا دونفره.",
    en: "Surround more of the 9×9 board than your opponent, against the AI or for two players.",
    zh: "在 9 路棋盘上围出更多的地：人机对战或双人对战。",
    de: "Umschließe auf dem 9×9-Brett mehr Gebiet als dein Gegner, gegen die KI oder zu zweit.",
    es: "Rodea más territorio que tu rival en el tablero de 9×9, contra la IA o entre dos.",
    pl: "Otocz na planszy 9×9 więcej terytorium niż rywal, z SI albo we dwoje.",
    fr: "Entoure plus de territoire que ton rival sur le plateau 9×9, contre l’IA ou à deux.",
    ar: "طوّق من لوحة 9×9 أكثر مما يطوّق خصمك، ضد الذكاء الاصطناعي أو بين لاعبَين.",
    hi: "9×9 के बोर्ड पर प्रतिद्वंद्वी से ज़्यादा इलाक़ा घेरें, AI के साथ या दो खिलाड़ी।",
  },
  color: "#8A6A3B",
  soft: "#F1E7D6",
  added: "2026-10-17",
  updated: "2026-10-17",
};
