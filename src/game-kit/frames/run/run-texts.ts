/*
 * Holds the texts shared by runs, one block per language. `recordRun` and `bestBadge` both pass
 * the best value as `n`, so a translation of `bestN` has to keep the placeholder `{n}` as it is.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * The keys of this object feed the `satisfies` check at the end, so a new text is added here first
 * and then in the other languages.
 */
const en = {
  tapGo: "Tap to go on.",
  newRun: "New run",
  tries: "Tries",
  bestN: "Best: {n}",
};

/** Texts that all runs share. A game spreads them into its own. */
export const runTexts = {
  en,
  fa: {
    tapGo: "برای ادامه صفحه را لمس کن.",
    newRun: "دور تازه",
    tries: "تلاش‌ها",
    bestN: "رکورد: {n}",
  },
  zh: {
    tapGo: "点一下继续。",
    newRun: "新一局",
    tries: "尝试次数",
    bestN: "最佳：{n}",
  },
  de: {
    tapGo: "Tippen, um weiterzuspielen.",
    newRun: "Neuer Lauf",
    tries: "Versuche",
    bestN: "Rekord: {n}",
  },
  es: {
    tapGo: "Toca para seguir.",
    newRun: "Nueva partida",
    tries: "Intentos",
    bestN: "Récord: {n}",
  },
  pl: {
    tapGo: "Dotknij, aby grać dalej.",
    newRun: "Nowe podejście",
    tries: "Próby",
    bestN: "Rekord: {n}",
  },
  fr: {
    tapGo: "Touche pour continuer.",
    newRun: "Nouvelle partie",
    tries: "Essais",
    bestN: "Record : {n}",
  },
  ar: {
    tapGo: "المس للمتابعة.",
    newRun: "جولة جديدة",
    tries: "المحاولات",
    bestN: "الأفضل: {n}",
  },
  hi: {
    tapGo: "आगे बढ़ने के लिए छुएँ।",
    newRun: "नई पारी",
    tries: "कोशिशें",
    bestN: "रिकॉर्ड: {n}",
  },
} satisfies Strings<keyof typeof en>;
