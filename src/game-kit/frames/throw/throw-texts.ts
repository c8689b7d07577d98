import type { Strings } from "../../../core/language/locale";

const en = {
  draw: "A draw",
};

/** What all games of throws say alike. A game's own texts take them in. */
export const throwTexts = {
  en,
  fa: {
    draw: "مساوی",
  },
  zh: {
    draw: "平局",
  },
  de: {
    draw: "Unentschieden",
  },
  es: {
    draw: "Empate",
  },
  pl: {
    draw: "Remis",
  },
  fr: {
    draw: "Match nul",
  },
  ar: {
    draw: "تعادل",
  },
  hi: {
    draw: "बराबरी",
  },
} satisfies Strings<keyof typeof en>;

export type ThrowText = keyof typeof en;
