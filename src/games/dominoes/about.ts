/*
 * Describes the dominoes game by its names, summaries, colours and dates, and passes on its
 * awards, so that both can be imported from one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages, so a new language needs a text in both. The
 * test of the day's deal passes the same word as `id` to daily(), so the two should change
 * together.
 */
export const about: GameAbout = {
  id: "dominoes",
  cat: "board",
  people: 1,
  name: {
    fa: "دومینو",
    en: "Dominoes",
    zh: "多米诺骨牌",
    de: "Domino",
    es: "Dominó",
    pl: "Domino",
    fr: "Dominos",
    ar: "دومينو",
    hi: "डोमिनो",
  },
  summary: {
    fa: "مهره‌ها را سر به سر بچین، از مضرب‌های پنج امتیاز بگیر و زودتر از ربات دستت را خالی کن.",
    en: "Match tiles end to end, score multiples of five and go out before the bot; or play it plain.",
    zh: "首尾相接出牌，凑出五的倍数得分，抢在机器人之前出完；也可玩普通规则。",
    de: "Leg Stein an Stein, punkte mit Vielfachen von fünf und sei vor dem Bot fertig; oder spiel nach den einfachen Regeln.",
    es: "Une las fichas por sus extremos, puntúa con múltiplos de cinco y acaba antes que el bot; o juega a la versión sencilla.",
    pl: "Łącz kamienie końcami, punktuj wielokrotnościami piątki i skończ przed botem; albo zagraj w wersję prostą.",
    fr: "Aligne les dominos, marque aux multiples de cinq et termine avant le bot ; ou joue en simple.",
    ar: "صِل الأحجار من أطرافها، وسجّل بمضاعفات الخمسة، وأفرغ يدك قبل الروبوت؛ أو العب الشكل البسيط.",
    hi: "गोटियों के सिरे मिलाएँ, पाँच के गुणजों से अंक बनाएँ और बॉट से पहले हाथ खाली करें; या सादा खेलें।",
  },
  color: "#486054",
  soft: "#E2EAE5",
  added: "2026-10-28",
  updated: "2026-10-28",
};
