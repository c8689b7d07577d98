/*
 * Holds the words for a draw, a win and the players in nine languages. The English table sets the
 * keys, and `satisfies` checks the whole object against them without widening its type.
 */
import type { Strings } from "../../core/language/locale";

/**
 * In `playerWon`, `makeSeats` fills `{n}` with a name; in `playerN`, with the seat's place counted
 * from 1. Translations may move it, as in "Gana {n}".
 */
const en = {
  draw: "Draw",
  playerWon: "{n} wins",
  playerN: "Player {n}",
  bot: "Bot",
};

export type SeatText = keyof typeof en;

/** What every game says of its players. */
export const seatTexts = {
  en,
  fa: {
    draw: "مساوی",
    playerWon: "{n} برد",
    playerN: "بازیکن {n}",
    bot: "ربات",
  },
  zh: {
    draw: "平局",
    playerWon: "{n} 获胜",
    playerN: "玩家 {n}",
    bot: "机器人",
  },
  de: {
    draw: "Unentschieden",
    playerWon: "{n} gewinnt",
    playerN: "Spieler {n}",
    bot: "Bot",
  },
  es: {
    draw: "Empate",
    playerWon: "Gana {n}",
    playerN: "Jugador {n}",
    bot: "Bot",
  },
  pl: {
    draw: "Remis",
    playerWon: "Wygrywa {n}",
    playerN: "Gracz {n}",
    bot: "Bot",
  },
  fr: {
    draw: "Match nul",
    playerWon: "{n} gagne",
    playerN: "Joueur {n}",
    bot: "Bot",
  },
  ar: {
    draw: "تعادل",
    playerWon: "فاز {n}",
    playerN: "اللاعب {n}",
    bot: "الروبوت",
  },
  hi: {
    draw: "बराबरी",
    playerWon: "{n} की जीत",
    playerN: "खिलाड़ी {n}",
    bot: "बॉट",
  },
} satisfies Strings<keyof typeof en>;
