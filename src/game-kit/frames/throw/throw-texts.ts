import type { Strings } from "../../../core/language/locale";

const en = {
  draw: "A draw",
};

/** Texts that all throwing games share. A game spreads them into its own. */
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
