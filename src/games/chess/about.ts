/*
 * Describes chess as plain data, with its name and summary in nine languages, and passes the
 * awards on so that one import path gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summary names features: three AI levels, two players on one phone, and puzzles. If one of
 * these changes, all nine translations need the same edit, or players will read different things
 * depending on their language.
 */
export const about: GameAbout = {
  id: "chess",
  cat: "board",
  people: 2,
  name: {
    fa: "شطرنج",
    en: "Chess",
    zh: "国际象棋",
    de: "Schach",
    es: "Ajedrez",
    pl: "Szachy",
    fr: "Échecs",
    ar: "الشطرنج",
    hi: "शतरंज",
  },
  summary: {
    fa: "شطرنج با هوش مصنوعی در سه سطح یا دونفره روی یک گوشی، همراه با معما.",
    en: "Chess against the AI on three levels or two players on one phone, plus puzzles.",
    zh: "与三种难度的 AI 对弈，或两人共用一部手机下棋，还有战术谜题。",
    de: "Schach gegen die KI in drei Stufen oder zu zweit an einem Handy, dazu Rätsel.",
    es: "Ajedrez contra la IA en tres niveles o entre dos en un móvil, además de puzles.",
    pl: "Szachy z SI na trzech poziomach albo we dwoje na jednym telefonie, a do tego zagadki.",
    fr: "Les échecs contre l’IA, à trois niveaux de difficulté, ou à deux sur un téléphone, et des puzzles.",
    ar: "شطرنج ضد الذكاء الاصطناعي بثلاثة مستويات أو للاعبَين على هاتف واحد، مع ألغاز.",
    hi: "तीन स्तरों पर AI से या एक फ़ोन पर दो खिलाड़ियों की शतरंज, साथ में पहेलियाँ।",
  },
  color: "#5A6B7B",
  soft: "#E3E8ED",
  added: "2026-10-09",
  updated: "2026-11-02",
  files: ["puzzles"],
};
