/*
 * Describes the game as plain data for the rest of the app: its names and summaries in nine
 * languages, its colours and its dates, with the awards passed on beside it. The id is also the
 * key under which game.ts records daily results and best rolls, so it has to stay the same.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

export const about: GameAbout = {
  id: "ludo",
  cat: "board",
  people: 4,
  name: {
    fa: "منچ",
    en: "Ludo",
    zh: "飞行棋",
    de: "Ludo",
    es: "Ludo",
    pl: "Chińczyk",
    fr: "Petits chevaux",
    ar: "لودو",
    hi: "लूडो",
  },
  summary: {
    fa: "شش بیاور، دور صفحه بچرخ و مهره‌هایت را به خانه برسان.",
    en: "Roll a six, race round the board and bring your tokens home.",
    zh: "掷出六点，绕棋盘一圈，把棋子送回家。",
    de: "Würfle eine Sechs, umrunde das Brett und bring deine Figuren ins Haus.",
    es: "Saca un seis, da la vuelta al tablero y lleva tus fichas a casa.",
    pl: "Wyrzuć szóstkę, okrąż planszę i wprowadź pionki do domu.",
    fr: "Fais un six, boucle le tour et ramène tes pions à la maison.",
    ar: "ارمِ ستة ودُر حول اللوحة وأوصل قطعك إلى البيت.",
    hi: "छक्का लाएँ, बोर्ड का चक्कर लगाएँ और गोटियाँ घर पहुँचाएँ।",
  },
  color: "#776A12",
  soft: "#F2EDD6",
  added: "2026-10-17",
  updated: "2026-10-17",
};
