/*
 * Holds the words of dice races in nine languages, in two layers. The shared table has the texts
 * for every race, and the second table spreads each language's shared entry and adds what a race
 * with one die needs. The English entries define the keys: both key types are derived from them,
 * and `satisfies` checks the tables against those keys while keeping their exact types.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * `roll` and `rollKey` are the same in English but must stay separate: Spanish, for one, has "Tira
 * el dado" for the first and "Tirar el dado" for the second. `{n}` is filled in by name, so
 * translations must keep it as it is.
 */
const en = {
  playersN: "{n} players",
  newMatch: "New game",
  roll: "Roll the die",
  rollKey: "Roll the die",
};

/** Texts that all dice races share. A game spreads them into its own. */
export const raceTexts = {
  en,
  fa: {
    playersN: "{n} بازیکن",
    newMatch: "بازی تازه",
    roll: "تاس بریز",
    rollKey: "تاس ریختن",
  },
  zh: {
    playersN: "{n} 人",
    newMatch: "新对局",
    roll: "掷骰子",
    rollKey: "掷骰子",
  },
  de: {
    playersN: "{n} Spieler",
    newMatch: "Neues Spiel",
    roll: "Würfeln",
    rollKey: "Würfeln",
  },
  es: {
    playersN: "{n} jugadores",
    newMatch: "Nueva partida",
    roll: "Tira el dado",
    rollKey: "Tirar el dado",
  },
  pl: {
    playersN: "{n} graczy",
    newMatch: "Nowa gra",
    roll: "Rzuć kostką",
    rollKey: "Rzuć kostką",
  },
  fr: {
    playersN: "{n} joueurs",
    newMatch: "Nouvelle partie",
    roll: "Lance le dé",
    rollKey: "Lancer le dé",
  },
  ar: {
    playersN: "اللاعبون: {n}",
    newMatch: "لعبة جديدة",
    roll: "ارمِ النرد",
    rollKey: "رمي النرد",
  },
  hi: {
    playersN: "{n} खिलाड़ी",
    newMatch: "नया खेल",
    roll: "पासा फेंकें",
    rollKey: "पासा फेंकें",
  },
} satisfies Strings<keyof typeof en>;

export type RaceText = keyof typeof en;

/**
 * The spread comes first, so a key repeated below it would replace the shared text. A key added
 * here belongs in each language of `oneDieTexts` too.
 */
const oneDie = {
  ...raceTexts.en,
  vsBots: "Versus bots",
  people: "Pass and play",
  resetWarn: "This ends the current game. Continue?",
  rollsLabel: "Your rolls",
};

/** Texts shared by races with one die, against bots or between people. */
export const oneDieTexts = {
  en: oneDie,
  fa: {
    ...raceTexts.fa,
    vsBots: "با ربات‌ها",
    people: "دست‌به‌دست",
    resetWarn: "بازی فعلی تمام می‌شود. ادامه می‌دهی؟",
    rollsLabel: "تاس‌های تو",
  },
  zh: {
    ...raceTexts.zh,
    vsBots: "对战机器人",
    people: "轮流玩",
    resetWarn: "这会结束当前对局。要继续吗？",
    rollsLabel: "你的掷骰次数",
  },
  de: {
    ...raceTexts.de,
    vsBots: "Gegen Bots",
    people: "Reihum",
    resetWarn: "Das beendet das laufende Spiel. Weiter?",
    rollsLabel: "Deine Würfe",
  },
  es: {
    ...raceTexts.es,
    vsBots: "Contra bots",
    people: "Por turnos",
    resetWarn: "La partida actual terminará. ¿Seguir?",
    rollsLabel: "Tus tiradas",
  },
  pl: {
    ...raceTexts.pl,
    vsBots: "Z botami",
    people: "Na zmianę",
    resetWarn: "To zakończy bieżącą grę. Kontynuować?",
    rollsLabel: "Twoje rzuty",
  },
  fr: {
    ...raceTexts.fr,
    vsBots: "Contre des bots",
    people: "À tour de rôle",
    resetWarn: "Cela met fin à la partie en cours. Continuer ?",
    rollsLabel: "Tes lancers",
  },
  ar: {
    ...raceTexts.ar,
    vsBots: "ضد الروبوتات",
    people: "بالتناوب",
    resetWarn: "ستنتهي اللعبة الحالية. هل تتابع؟",
    rollsLabel: "رمياتك",
  },
  hi: {
    ...raceTexts.hi,
    vsBots: "बॉट के साथ",
    people: "बारी-बारी से",
    resetWarn: "इससे यह खेल ख़त्म हो जाएगा। जारी रखें?",
    rollsLabel: "आपकी फेंक",
  },
} satisfies Strings<keyof typeof oneDie>;

/**
 * Includes the keys of `RaceText`, which lets `tableRows` hand its `t` on to `playersRow`.
 */
export type OneDieText = keyof typeof oneDie;
