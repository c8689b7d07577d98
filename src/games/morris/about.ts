/*
 * Describes the morris game as plain data: its id, category, number of players, names, summaries,
 * colours and dates. It also passes on the awards, so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Names and summaries cover the same nine languages, so a new language needs an entry in both. The
 * summaries mention three AI levels and two players, and must change if those do.
 */
export const about: GameAbout = {
  id: "morris",
  cat: "board",
  people: 2,
  name: {
    fa: "دوز",
    en: "Nine Men's Morris",
    zh: "九子棋",
    de: "Mühle",
    es: "Molino",
    pl: "Młynek",
    fr: "Jeu du moulin",
    ar: "الطاحونة",
    hi: "नौ गोटी",
  },
  summary: {
    fa: "سه مهره را ردیف کن و یکی از حریف بردار؛ با هوش مصنوعی در سه سطح یا دونفره.",
    en: "Line up three to take a piece, against the AI on three levels or for two players.",
    zh: "三子连线就吃一子：三种难度的人机对战或双人对战。",
    de: "Bring drei in eine Reihe und nimm einen Stein, gegen die KI in drei Stufen oder zu zweit.",
    es: "Alinea tres y quita una ficha, contra la IA en tres niveles o entre dos.",
    pl: "Ustaw trzy w linii i zabierz pionek, z SI na trzech poziomach albo we dwoje.",
    fr: "Aligne trois pions pour en prendre un, contre l’IA, à trois niveaux de difficulté, ou à deux.",
    ar: "صُفّ ثلاث قطع لتأخذ قطعة، ضد الذكاء الاصطناعي بثلاثة مستويات أو بين لاعبَين.",
    hi: "तीन की कतार बनाकर एक गोटी उठाएँ: तीन स्तरों वाले AI के साथ या दो खिलाड़ी।",
  },
  color: "#8C6BB1",
  soft: "#ECE4F5",
  added: "2026-09-13",
  updated: "2026-09-13",
};
