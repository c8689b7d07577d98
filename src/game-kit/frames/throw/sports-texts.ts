/*
 * Adds three texts to those of `throwTexts` in nine languages: playing against the bot, starting a
 * new game, and the warning that this ends the current one. Each language spreads its inherited
 * texts first, so a key repeated after them replaces the inherited text.
 */
import type { Strings } from "../../../core/language/locale";
import { throwTexts } from "./throw-texts";

/**
 * Its keys are the reference for the table below: `satisfies` checks the languages against them
 * without widening the table's own type.
 */
const en = {
  ...throwTexts.en,
  vsBot: "Versus bot",
  newMatch: "New game",
  resetWarn: "This ends the current game. Continue?",
};

/** Texts shared by games at the dartboard and on the lane. */
export const sportsTexts = {
  en,
  fa: {
    ...throwTexts.fa,
    vsBot: "با ربات",
    newMatch: "بازی تازه",
    resetWarn: "بازی فعلی تمام می‌شود. ادامه می‌دهی؟",
  },
  zh: {
    ...throwTexts.zh,
    vsBot: "对战机器人",
    newMatch: "新比赛",
    resetWarn: "这会结束当前比赛。要继续吗？",
  },
  de: {
    ...throwTexts.de,
    vsBot: "Gegen den Bot",
    newMatch: "Neues Spiel",
    resetWarn: "Das beendet das laufende Spiel. Weiter?",
  },
  es: {
    ...throwTexts.es,
    vsBot: "Contra el bot",
    newMatch: "Nueva partida",
    resetWarn: "La partida actual terminará. ¿Seguir?",
  },
  pl: {
    ...throwTexts.pl,
    vsBot: "Z botem",
    newMatch: "Nowa gra",
    resetWarn: "To zakończy bieżącą grę. Kontynuować?",
  },
  fr: {
    ...throwTexts.fr,
    vsBot: "Contre le bot",
    newMatch: "Nouvelle partie",
    resetWarn: "Cela met fin à la partie en cours. Continuer ?",
  },
  ar: {
    ...throwTexts.ar,
    vsBot: "ضد الروبوت",
    newMatch: "لعبة جديدة",
    resetWarn: "ستنتهي اللعبة الحالية. هل تتابع؟",
  },
  hi: {
    ...throwTexts.hi,
    vsBot: "बॉट के साथ",
    newMatch: "नया खेल",
    resetWarn: "इससे मौजूदा खेल ख़त्म हो जाएगा। जारी रखें?",
  },
} satisfies Strings<keyof typeof en>;

/**
 * Includes the inherited keys too, so a key added to `throwTexts.en` or to `en` joins this type by
 * itself.
 */
export type SportsText = keyof typeof en;
