/*
 * Describes gomoku as plain data: its id, category, number of people, colours, dates and texts in
 * nine languages. It also passes on the awards, so one import path gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries repeat the board sizes from `SIZES` and the number of bot levels as plain text. A
 * change to either has to be made by hand in each language, and the Persian text writes its
 * numbers in Persian digits, so a search for 13 misses it.
 */
export const about: GameAbout = {
  id: "gomoku",
  cat: "board",
  people: 2,
  name: {
    fa: "گوموکو",
    en: "Gomoku",
    zh: "五子棋",
    de: "Gomoku",
    es: "Gomoku",
    pl: "Gomoku",
    fr: "Gomoku",
    ar: "غوموكو",
    hi: "गोमोकू",
  },
  summary: {
    fa: "پنج مهره را ردیف کن؛ با هوش مصنوعی در سه سطح یا دونفره، روی صفحهٔ ۹، ۱۳ یا ۱۵ خطی.",
    en: "Five in a row against the AI on three levels or two players, on a 9, 13 or 15 board.",
    zh: "五子连珠：三种难度的人机对战或双人对战，棋盘有 9、13、15 路。",
    de: "Fünf in einer Reihe, gegen die KI in drei Stufen oder zu zweit, auf 9, 13 oder 15 Linien.",
    es: "Cinco en línea contra la IA en tres niveles o entre dos, en un tablero de 9, 13 o 15.",
    pl: "Pięć w linii z SI na trzech poziomach albo we dwoje, na planszy 9, 13 lub 15.",
    fr: "Aligne cinq pierres contre l’IA, à trois niveaux de difficulté, ou à deux, sur un plateau de 9, 13 ou 15.",
    ar: "خمسة في صف ضد الذكاء الاصطناعي بثلاثة مستويات أو بين لاعبَين، على لوحة 9 أو 13 أو 15.",
    hi: "पाँच की कतार बनाएँ: तीन स्तरों वाले AI के साथ या दो खिलाड़ी, 9, 13 या 15 के बोर्ड पर।",
  },
  color: "#C45C26",
  soft: "#F5E6D3",
  added: "2026-10-17",
  updated: "2026-10-22",
};
