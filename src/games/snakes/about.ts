/*
 * Describes the snakes game as plain data, with its name and summary in nine languages, and passes
 * its awards on from their own module. The page is opened with this object, and the board and
 * tutorial take their main colour from it.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `color` also tints the checkered squares and fills square 100, where the number is white, so it
 * has to stay dark enough to read against.
 */
export const about: GameAbout = {
  id: "snakes",
  cat: "board",
  people: 4,
  daily: false,
  name: {
    fa: "مار و پله",
    en: "Snakes and Ladders",
    zh: "蛇梯棋",
    de: "Schlangen und Leitern",
    es: "Serpientes y escaleras",
    pl: "Węże i drabiny",
    fr: "Serpents et échelles",
    ar: "السلالم والثعابين",
    hi: "साँप-सीढ़ी",
  },
  summary: {
    fa: "از نردبان‌ها بالا برو، از مارها بگذر و زودتر به خانهٔ ۱۰۰ برس.",
    en: "Up the ladders, past the snakes, and first to square 100.",
    zh: "爬上梯子，躲开蛇，抢先到达第 100 格。",
    de: "Die Leitern hinauf, an den Schlangen vorbei und zuerst auf Feld 100.",
    es: "Sube escaleras, esquiva serpientes y llega primero a la casilla 100.",
    pl: "Po drabinach w górę, obok węży i jak najszybciej na pole 100.",
    fr: "Grimpe aux échelles, évite les serpents et arrive en tête à la case 100.",
    ar: "اصعد السلالم وتجنّب الثعابين وكن أول من يبلغ الخانة 100.",
    hi: "सीढ़ियाँ चढ़ें, साँपों से बचें और सबसे पहले 100 पर पहुँचें।",
  },
  color: "#5A7716",
  soft: "#E9F0D8",
  added: "2026-10-17",
  updated: "2026-10-17",
};
