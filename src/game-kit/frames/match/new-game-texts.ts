/*
 * Gives the wording for starting a new game in each language, as plain data that the dialog texts
 * spread into their own table.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * `newMatch` serves in several places: it labels the match page's refresh button, titles the
 * choice dialog and goes to `askFirst`, so its wording must suit them all.
 */
const en = {
  newMatch: "New game",
  resetWarn: "This ends the current game. Continue?",
};

/** For pages that call a match a game: these replace the texts that all pages have. */
export const newGameTexts = {
  en,
  fa: {
    newMatch: "بازی تازه",
    resetWarn: "با این کار بازی فعلی تمام می‌شود. ادامه می‌دهی؟",
  },
  zh: {
    newMatch: "新对局",
    resetWarn: "这会结束当前对局。要继续吗？",
  },
  de: {
    newMatch: "Neue Partie",
    resetWarn: "Das beendet die laufende Partie. Weiter?",
  },
  es: {
    newMatch: "Nueva partida",
    resetWarn: "La partida actual terminará. ¿Seguir?",
  },
  pl: {
    newMatch: "Nowa gra",
    resetWarn: "To zakończy bieżącą grę. Kontynuować?",
  },
  fr: {
    newMatch: "Nouvelle partie",
    resetWarn: "Cela met fin à la partie en cours. Continuer ?",
  },
  ar: {
    newMatch: "لعبة جديدة",
    resetWarn: "ستنتهي اللعبة الحالية. هل تتابع؟",
  },
  hi: {
    newMatch: "नया खेल",
    resetWarn: "इससे मौजूदा खेल ख़त्म हो जाएगा। जारी रखें?",
  },
} satisfies Strings<keyof typeof en>;
