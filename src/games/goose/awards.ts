/*
 * Holds the single award of the goose race, with its icon and its texts in nine languages. The
 * function end in game.ts unlocks it by the key "gs-finish", so the two must stay the same.
 */
import type { AwardRows } from "../../core/game/about";

export const awards: AwardRows = {
  "gs-finish": {
    icon: "flag",
    title: {
      fa: "دور مارپیچ",
      en: "Round the spiral",
      zh: "走完螺旋",
      de: "Durch die Spirale",
      es: "Vuelta a la espiral",
      pl: "Dookoła spirali",
      fr: "Le tour de la spirale",
      ar: "حول الحلزون",
      hi: "पूरा चक्कर",
    },
    sub: {
      fa: "یک دست بازی غاز را تمام کن",
      en: "Finish a game of Goose Race",
      zh: "完成一局鹅棋",
      de: "Spiel ein Gänsespiel zu Ende",
      es: "Termina una partida del juego de la oca",
      pl: "Ukończ Wyścig gęsi",
      fr: "Termine une partie de jeu de l’oie",
      ar: "أكمل جولة من لعبة الإوزة",
      hi: "हंस दौड़ का एक खेल पूरा करें",
    },
  },
};
