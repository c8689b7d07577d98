/*
 * Holds the score texts that `makeScoreGame` uses: `scoreN` labels the record of a daily, with the
 * formatted score as `s`, and `newBest` is the note when a score above 0 equals the best.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * `goalTexts` spreads this too, so a key added here also joins its key list.
 */
const en = {
  scoreN: "Score {s}",
  newBest: "New best!",
};

/** Texts that all score games share. */
export const scoreTexts = {
  en,
  fa: {
    scoreN: "امتیاز {s}",
    newBest: "رکورد تازه!",
  },
  zh: {
    scoreN: "得分 {s}",
    newBest: "新纪录！",
  },
  de: {
    scoreN: "Punkte: {s}",
    newBest: "Neuer Rekord!",
  },
  es: {
    scoreN: "Puntos: {s}",
    newBest: "¡Nuevo récord!",
  },
  pl: {
    scoreN: "Punkty: {s}",
    newBest: "Nowy rekord!",
  },
  fr: {
    scoreN: "Score {s}",
    newBest: "Nouveau record !",
  },
  ar: {
    scoreN: "النقاط: {s}",
    newBest: "رقم قياسي جديد!",
  },
  hi: {
    scoreN: "स्कोर {s}",
    newBest: "नया रिकॉर्ड!",
  },
} satisfies Strings<keyof typeof en>;
