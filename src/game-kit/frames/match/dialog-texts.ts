/*
 * Builds one table of page texts per language, by spreading that language's match texts and
 * new-game texts and adding four entries of its own. The English entry sets the keys, and
 * `satisfies` checks the whole table against them while keeping its exact type.
 */
import type { Strings } from "../../../core/language/locale";
import { matchTexts } from "./match-texts";
import { newGameTexts } from "./new-game-texts";

/**
 * A later entry wins, so a key added after the spreads under a name that they already hold would
 * replace the shared text.
 */
const en = {
  ...matchTexts.en,
  ...newGameTexts.en,
  modeT: "Players",
  levelT: "Bot level",
  thinking: "The bot is thinking…",
  vsMedium: "against the medium bot",
};

/** Texts that board games with a dialog and numbered seats share. */
export const dialogTexts = {
  en,
  fa: {
    ...matchTexts.fa,
    ...newGameTexts.fa,
    modeT: "بازیکن‌ها",
    levelT: "سختی ربات",
    thinking: "ربات فکر می‌کند…",
    vsMedium: "با ربات متوسط",
  },
  zh: {
    ...matchTexts.zh,
    ...newGameTexts.zh,
    modeT: "玩家",
    levelT: "机器人难度",
    thinking: "机器人正在思考…",
    vsMedium: "对战中等机器人",
  },
  de: {
    ...matchTexts.de,
    ...newGameTexts.de,
    modeT: "Spieler",
    levelT: "Schwierigkeit des Bots",
    thinking: "Der Bot überlegt …",
    vsMedium: "gegen den mittleren Bot",
  },
  es: {
    ...matchTexts.es,
    ...newGameTexts.es,
    modeT: "Jugadores",
    levelT: "Dificultad del bot",
    thinking: "El bot piensa…",
    vsMedium: "contra el bot medio",
  },
  pl: {
    ...matchTexts.pl,
    ...newGameTexts.pl,
    modeT: "Gracze",
    levelT: "Poziom bota",
    thinking: "Bot myśli…",
    vsMedium: "ze średnim botem",
  },
  fr: {
    ...matchTexts.fr,
    ...newGameTexts.fr,
    modeT: "Joueurs",
    levelT: "Difficulté du bot",
    thinking: "Le bot réfléchit…",
    vsMedium: "contre le bot moyen",
  },
  ar: {
    ...matchTexts.ar,
    ...newGameTexts.ar,
    modeT: "اللاعبون",
    levelT: "صعوبة الروبوت",
    thinking: "الروبوت يفكّر…",
    vsMedium: "ضد الروبوت المتوسط",
  },
  hi: {
    ...matchTexts.hi,
    ...newGameTexts.hi,
    modeT: "खिलाड़ी",
    levelT: "बॉट की कठिनाई",
    thinking: "बॉट सोच में…",
    vsMedium: "मध्यम बॉट के साथ",
  },
} satisfies Strings<keyof typeof en>;

/**
 * Covers the spread keys too: `undoMove` and `newMatch` belong to it as much as `modeT`, so a `t`
 * typed with it serves both shared tables.
 */
export type DialogText = keyof typeof en;
