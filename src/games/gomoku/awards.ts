/*
 * Holds the icons and translated texts of gomoku's two awards, keyed by award id. It is data only:
 * nothing here decides when an award is earned.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * Both texts speak of beating the AI, not of games between two people. The second one also names
 * the hard level, where `think` searches up to ten moves three stones deep unless it can win or
 * must block at once. Titles and subtitles cover the same nine languages as the game's own name,
 * so a new language needs an entry in each.
 */
export const awards: AwardRows = {
  "gk-win": {
    icon: "medal",
    title: {
      fa: "پنج‌تایی",
      en: "Five in a row",
      zh: "五子连珠",
      de: "Fünferreihe",
      es: "Cinco en línea",
      pl: "Pięć w linii",
      fr: "Cinq alignées",
      ar: "خمسة في صف",
      hi: "पाँच की कतार",
    },
    sub: {
      fa: "یک بازی گوموکو را از هوش مصنوعی ببر",
      en: "Win a gomoku game against the AI",
      zh: "在五子棋中战胜 AI",
      de: "Gewinne eine Partie Gomoku gegen die KI",
      es: "Gana una partida de gomoku contra la IA",
      pl: "Wygraj partię gomoku z SI",
      fr: "Gagne une partie de gomoku contre l’IA",
      ar: "اربح لعبة غوموكو ضد الذكاء الاصطناعي",
      hi: "गोमोकू में AI को हराएँ",
    },
  },
  "gk-hard": {
    icon: "brain",
    title: {
      fa: "استاد گوموکو",
      en: "Gomoku master",
      zh: "五子棋高手",
      de: "Gomoku-Meister",
      es: "Maestro del gomoku",
      pl: "Mistrz gomoku",
      fr: "Maître du gomoku",
      ar: "سيد غوموكو",
      hi: "गोमोकू के उस्ताद",
    },
    sub: {
      fa: "گوموکو را در سطح سخت از هوش مصنوعی ببر",
      en: "Beat the hard AI at gomoku",
      zh: "在五子棋中战胜困难 AI",
      de: "Schlag die schwere KI im Gomoku",
      es: "Vence a la IA difícil al gomoku",
      pl: "Pokonaj trudną SI w gomoku",
      fr: "Bats l’IA difficile au gomoku",
      ar: "اهزم الذكاء الاصطناعي الصعب في غوموكو",
      hi: "गोमोकू में कठिन AI को हराएँ",
    },
  },
};
