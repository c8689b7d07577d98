import type { Strings } from "../../../core/language/locale";

const en = {
  newMatch: "New match",
  tapGo: "Tap to go on",
};

/** Texts that all duels share. A game spreads them into its own. */
export const duelTexts = {
  en,
  fa: {
    newMatch: "بازی تازه",
    tapGo: "برای ادامه صفحه را لمس کن",
  },
  zh: {
    newMatch: "新比赛",
    tapGo: "点一下继续",
  },
  de: {
    newMatch: "Neues Match",
    tapGo: "Tippen, um weiterzuspielen",
  },
  es: {
    newMatch: "Nuevo partido",
    tapGo: "Toca para seguir",
  },
  pl: {
    newMatch: "Nowy mecz",
    tapGo: "Dotknij, aby grać dalej",
  },
  fr: {
    newMatch: "Nouveau match",
    tapGo: "Touche pour continuer",
  },
  ar: {
    newMatch: "مباراة جديدة",
    tapGo: "المس للمتابعة",
  },
  hi: {
    newMatch: "नया मैच",
    tapGo: "आगे बढ़ने के लिए छुएँ",
  },
} satisfies Strings<keyof typeof en>;

/** The texts of every duel. `howBot` and `howTwo`, which say how to play, are the game's own. */
export type DuelText = keyof typeof en | "howBot" | "howTwo";
