/*
 * Holds the words for a count of lives and for running out of them, in nine languages whose keys
 * are checked against the English entry.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * The number follows a colon, so "Lives: 1" and "Lives: 3" need no separate plural.
 */
const en = {
  livesN: "Lives: {n}",
  outLives: "Out of lives",
};

/** Texts for runs that are played for points, with a few lives. */
export const livesTexts = {
  en,
  fa: {
    livesN: "جان: {n}",
    outLives: "جان‌هایت تمام شد",
  },
  zh: {
    livesN: "生命：{n}",
    outLives: "生命用完了",
  },
  de: {
    livesN: "Leben: {n}",
    outLives: "Keine Leben mehr",
  },
  es: {
    livesN: "Vidas: {n}",
    outLives: "Sin vidas",
  },
  pl: {
    livesN: "Życia: {n}",
    outLives: "Koniec żyć",
  },
  fr: {
    livesN: "Vies : {n}",
    outLives: "Plus de vies",
  },
  ar: {
    livesN: "الأرواح: {n}",
    outLives: "نفدت الأرواح",
  },
  hi: {
    livesN: "जान: {n}",
    outLives: "जानें ख़त्म",
  },
} satisfies Strings<keyof typeof en>;
