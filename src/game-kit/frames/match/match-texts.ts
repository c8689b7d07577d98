/*
 * Holds the few texts that matches for two need, once per language, with the English entry as the
 * source of the key type. The dialog texts spread this table language by language.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * A key added here widens `MatchText` and, through the spread, `DialogText`.
 */
const en = {
  renameP2: "Player 2 name",
  undoMove: "Undo move",
  vsHard: "against the hard AI",
};

/** Texts that board games for two share. A game spreads them into its own. */
export const matchTexts = {
  en,
  fa: {
    renameP2: "نام بازیکن ۲",
    undoMove: "یکی به عقب",
    vsHard: "با هوش مصنوعی، سطح سخت",
  },
  zh: {
    renameP2: "玩家 2 的名字",
    undoMove: "悔棋",
    vsHard: "对战困难 AI",
  },
  de: {
    renameP2: "Name von Spieler 2",
    undoMove: "Rückgängig",
    vsHard: "gegen die schwere KI",
  },
  es: {
    renameP2: "Nombre del jugador 2",
    undoMove: "Deshacer",
    vsHard: "contra la IA difícil",
  },
  pl: {
    renameP2: "Imię gracza 2",
    undoMove: "Cofnij",
    vsHard: "z trudną SI",
  },
  fr: {
    renameP2: "Nom du joueur 2",
    undoMove: "Annuler le coup",
    vsHard: "contre l’IA difficile",
  },
  ar: {
    renameP2: "اسم اللاعب 2",
    undoMove: "تراجع",
    vsHard: "ضد الذكاء الاصطناعي الصعب",
  },
  hi: {
    renameP2: "खिलाड़ी 2 का नाम",
    undoMove: "वापस लें",
    vsHard: "कठिन AI के साथ",
  },
} satisfies Strings<keyof typeof en>;

/**
 * Derived from the English keys, so renaming one makes calls that still pass the old key fail to
 * compile.
 */
export type MatchText = keyof typeof en;
