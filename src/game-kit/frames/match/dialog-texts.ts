import type { Strings } from "../../../core/language/locale";
import { matchTexts } from "./match-texts";
import { newGameTexts } from "./new-game-texts";

const en = {
  ...matchTexts.en,
  ...newGameTexts.en,
  vsBot: "Against the bot",
  modeT: "Players",
  levelT: "Bot level",
  thinking: "The bot is thinking…",
  turnOf: "{n}'s turn",
  vsMedium: "against the medium bot",
};

/** What the board games with a dialog and numbered seats say alike. */
export const dialogTexts = {
  en,
  fa: {
    ...matchTexts.fa,
    ...newGameTexts.fa,
    vsBot: "با ربات",
    modeT: "بازیکن‌ها",
    levelT: "سختی ربات",
    thinking: "ربات فکر می‌کند…",
    turnOf: "نوبت {n}",
    vsMedium: "با ربات متوسط",
  },
  zh: {
    ...matchTexts.zh,
    ...newGameTexts.zh,
    vsBot: "对战机器人",
    modeT: "玩家",
    levelT: "机器人难度",
    thinking: "机器人正在思考…",
    turnOf: "轮到 {n}",
    vsMedium: "对战中等机器人",
  },
  de: {
    ...matchTexts.de,
    ...newGameTexts.de,
    vsBot: "Gegen den Bot",
    modeT: "Spieler",
    levelT: "Schwierigkeit des Bots",
    thinking: "Der Bot überlegt …",
    turnOf: "{n} ist dran",
    vsMedium: "gegen den mittleren Bot",
  },
  es: {
    ...matchTexts.es,
    ...newGameTexts.es,
    vsBot: "Contra el bot",
    modeT: "Jugadores",
    levelT: "Dificultad del bot",
    thinking: "El bot piensa…",
    turnOf: "Turno de {n}",
    vsMedium: "contra el bot medio",
  },
  pl: {
    ...matchTexts.pl,
    ...newGameTexts.pl,
    vsBot: "Z botem",
    modeT: "Gracze",
    levelT: "Trudność bota",
    thinking: "Bot myśli…",
    turnOf: "Gra {n}",
    vsMedium: "ze średnim botem",
  },
  fr: {
    ...matchTexts.fr,
    ...newGameTexts.fr,
    vsBot: "Contre le bot",
    modeT: "Joueurs",
    levelT: "Difficulté du bot",
    thinking: "Le bot réfléchit…",
    turnOf: "{n} joue",
    vsMedium: "contre le bot moyen",
  },
  ar: {
    ...matchTexts.ar,
    ...newGameTexts.ar,
    vsBot: "ضد الروبوت",
    modeT: "اللاعبون",
    levelT: "صعوبة الروبوت",
    thinking: "الروبوت يفكّر…",
    turnOf: "دور {n}",
    vsMedium: "ضد الروبوت المتوسط",
  },
  hi: {
    ...matchTexts.hi,
    ...newGameTexts.hi,
    vsBot: "बॉट के साथ",
    modeT: "खिलाड़ी",
    levelT: "बॉट की कठिनाई",
    thinking: "बॉट सोच में…",
    turnOf: "{n} की बारी",
    vsMedium: "मध्यम बॉट के साथ",
  },
} satisfies Strings<keyof typeof en>;

export type DialogText = keyof typeof en;
