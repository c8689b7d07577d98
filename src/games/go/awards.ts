/*
 * Holds the icons and the texts, in nine languages, of the two awards for beating the bot at go.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys must match the ids that `result` in the page script hands out. Any win against the bot
 * gives "go-win", and a win at the hard level gives "go-hard" as well. Games between two people
 * give neither, because `won` is null there.
 */
export const awards: AwardRows = {
  "go-win": {
    icon: "medal",
    title: {
      fa: "قلمرو",
      en: "Territory",
      zh: "围地",
      de: "Gebiet",
      es: "Territorio",
      pl: "Terytorium",
      fr: "Territoire",
      ar: "إقليم",
      hi: "इलाक़ा",
    },
    sub: {
      fa: "یک بازی گو را از هوش مصنوعی ببر",
      en: "Win a game of go against the AI",
      zh: "在围棋中战胜 AI",
      de: "Gewinne eine Partie Go gegen die KI",
      es: "Gana una partida de go contra la IA",
      pl: "Wygraj partię go z SI",
      fr: "Gagne une partie de go contre l’IA",
      ar: "اربح لعبة غو ضد الذكاء الاصطناعي",
      hi: "गो में AI को हराएँ",
    },
  },
  "go-hard": {
    icon: "brain",
    title: {
      fa: "دو چشم",
      en: "Two eyes",
      zh: "两只眼",
      de: "Zwei Augen",
      es: "Dos ojos",
      pl: "Dwoje oczu",
      fr: "Deux yeux",
      ar: "عينان",
      hi: "दो आँखें",
    },
    sub: {
      fa: "گو را در سطح سخت از هوش مصنوعی ببر",
      en: "Beat the hard AI at go",
      zh: "在围棋中战胜困难 AI",
      de: "Schlag die schwere KI im Go",
      es: "Vence a la IA difícil al go",
      pl: "Pokonaj trudną SI w go",
      fr: "Bats l’IA difficile au go",
      ar: "اهزم الذكاء الاصطناعي الصعب في غو",
      hi: "गो में कठिन AI को हराएँ",
    },
  },
};
