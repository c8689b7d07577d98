import type { Strings } from "../../core/language/locale";

const en = {
  vsBot: "Against the bot",
  people: "Two players",
  bot: "Bot",
  playerN: "Player {n}",
  playerWon: "{n} wins",
};

/** The words for who plays: against the bot, or two people. */
export const sidesTexts = {
  en,
  fa: {
    vsBot: "با ربات",
    people: "دونفره",
    bot: "ربات",
    playerN: "بازیکن {n}",
    playerWon: "{n} برد",
  },
  zh: {
    vsBot: "对战机器人",
    people: "双人",
    bot: "机器人",
    playerN: "玩家 {n}",
    playerWon: "{n} 获胜",
  },
  de: {
    vsBot: "Gegen den Bot",
    people: "Zu zweit",
    bot: "Bot",
    playerN: "Spieler {n}",
    playerWon: "{n} gewinnt",
  },
  es: {
    vsBot: "Contra el bot",
    people: "Dos jugadores",
    bot: "Bot",
    playerN: "Jugador {n}",
    playerWon: "Gana {n}",
  },
  pl: {
    vsBot: "Z botem",
    people: "Dwie osoby",
    bot: "Bot",
    playerN: "Gracz {n}",
    playerWon: "Wygrywa {n}",
  },
  fr: {
    vsBot: "Contre le bot",
    people: "Deux joueurs",
    bot: "Bot",
    playerN: "Joueur {n}",
    playerWon: "{n} gagne",
  },
  ar: {
    vsBot: "ضد الروبوت",
    people: "لاعبان",
    bot: "الروبوت",
    playerN: "اللاعب {n}",
    playerWon: "فاز {n}",
  },
  hi: {
    vsBot: "बॉट के साथ",
    people: "दो खिलाड़ी",
    bot: "बॉट",
    playerN: "खिलाड़ी {n}",
    playerWon: "{n} की जीत",
  },
} satisfies Strings<keyof typeof en>;

export type SidesText = keyof typeof en;
