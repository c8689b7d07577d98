import type { Strings } from "../../../core/language/locale";

const en = {
  vsBot: "Against the bot",
  people: "Two players",
  bot: "Bot",
  playerN: "Player {n}",
  newMatch: "New match",
  tapGo: "Tap to go on",
  playerWon: "{n} wins",
};

/** What the pages of duels in real time say alike. A game's own texts take them in. */
export const duelTexts = {
  en,
  fa: {
    vsBot: "با ربات",
    people: "دونفره",
    bot: "ربات",
    playerN: "بازیکن {n}",
    newMatch: "بازی تازه",
    tapGo: "برای ادامه صفحه را لمس کن",
    playerWon: "{n} برد",
  },
  zh: {
    vsBot: "对战机器人",
    people: "双人",
    bot: "机器人",
    playerN: "玩家 {n}",
    newMatch: "新比赛",
    tapGo: "点一下继续",
    playerWon: "{n} 获胜",
  },
  de: {
    vsBot: "Gegen den Bot",
    people: "Zu zweit",
    bot: "Bot",
    playerN: "Spieler {n}",
    newMatch: "Neues Match",
    tapGo: "Tippen, um weiterzuspielen",
    playerWon: "{n} gewinnt",
  },
  es: {
    vsBot: "Contra el bot",
    people: "Dos jugadores",
    bot: "Bot",
    playerN: "Jugador {n}",
    newMatch: "Nuevo partido",
    tapGo: "Toca para seguir",
    playerWon: "Gana {n}",
  },
  pl: {
    vsBot: "Z botem",
    people: "Dwie osoby",
    bot: "Bot",
    playerN: "Gracz {n}",
    newMatch: "Nowy mecz",
    tapGo: "Dotknij, aby grać dalej",
    playerWon: "Wygrywa {n}",
  },
  fr: {
    vsBot: "Contre le bot",
    people: "Deux joueurs",
    bot: "Bot",
    playerN: "Joueur {n}",
    newMatch: "Nouveau match",
    tapGo: "Touche pour continuer",
    playerWon: "{n} gagne",
  },
  ar: {
    vsBot: "ضد الروبوت",
    people: "لاعبان",
    bot: "الروبوت",
    playerN: "اللاعب {n}",
    newMatch: "مباراة جديدة",
    tapGo: "المس للمتابعة",
    playerWon: "فاز {n}",
  },
  hi: {
    vsBot: "बॉट के साथ",
    people: "दो खिलाड़ी",
    bot: "बॉट",
    playerN: "खिलाड़ी {n}",
    newMatch: "नया मैच",
    tapGo: "आगे बढ़ने के लिए छुएँ",
    playerWon: "{n} की जीत",
  },
} satisfies Strings<keyof typeof en>;

/** The texts of every duel; how to play it, alone and with two people, is the game's to say. */
export type DuelText = keyof typeof en | "howBot" | "howTwo";
