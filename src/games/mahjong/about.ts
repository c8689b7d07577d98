/*
 * Describes the game as plain data and passes on its awards, so that one import gives both. Name
 * and summary have the same nine language codes; a new language needs a text in each.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summary promises that every deal can be solved. That rests on `deal` in the engine, which
 * repeats `assign` until it finds an order that clears the tiles.
 */
export const about: GameAbout = {
  id: "mahjong",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "ماهجونگ",
    en: "Mahjong Solitaire",
    zh: "麻将接龙",
    de: "Mahjong",
    es: "Mahjong",
    pl: "Mahjong",
    fr: "Mahjong",
    ar: "ماهجونغ",
    hi: "माहजोंग",
  },
  summary: {
    fa: "کاشی‌های آزاد را جفت کن تا صفحه خالی شود. هر دست راه‌حل دارد.",
    en: "Match free pairs of tiles until the board is clear. Every deal can be solved.",
    zh: "配对消除可移动的牌，直到清空盘面。每一局都有解。",
    de: "Nimm freie Steinpaare weg, bis das Spielfeld leer ist. Jede Auslage ist lösbar.",
    es: "Empareja fichas libres hasta vaciar el tablero. Todos los repartos tienen solución.",
    pl: "Zdejmuj pary wolnych kafelków, aż plansza opustoszeje. Każde rozdanie da się rozwiązać.",
    fr: "Associe les tuiles libres par paires jusqu’à vider le plateau. Chaque donne a une solution.",
    ar: "طابق أزواج البلاطات الحرة حتى تفرغ اللوحة. لكل توزيع حل.",
    hi: "खुली टाइलों की जोड़ियाँ मिलाकर बोर्ड खाली करें। हर बाज़ी हल हो सकती है।",
  },
  color: "#1F8A82",
  soft: "#DCF0EE",
  added: "2026-10-09",
  updated: "2026-10-23",
};
