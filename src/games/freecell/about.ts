/*
 * Describes the game as plain data, with its name and summary in several languages, and passes on
 * the awards so that both can be imported from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` are keyed by the same nine language codes, so a new language needs an entry
 * in both.
 */
export const about: GameAbout = {
  id: "freecell",
  cat: "cards",
  people: 1,
  name: {
    fa: "فری‌سل",
    en: "FreeCell",
    zh: "空当接龙",
    de: "FreeCell",
    es: "FreeCell",
    pl: "FreeCell",
    fr: "FreeCell",
    ar: "فري سيل",
    hi: "फ़्रीसेल",
  },
  summary: {
    fa: "سالیتری که تقریباً هر دستش را می‌شود برد.",
    en: "Solitaire where nearly every deal can be won.",
    zh: "几乎每一局都能赢的纸牌接龙。",
    de: "Die Patience, bei der fast jedes Spiel aufgeht.",
    es: "El solitario en el que casi todas las partidas se pueden ganar.",
    pl: "Pasjans, w którym prawie każde rozdanie da się wygrać.",
    fr: "Le solitaire où presque chaque donne peut se gagner.",
    ar: "سوليتير يمكن الفوز بكل توزيع فيه تقريبًا.",
    hi: "ऐसा सॉलिटेयर जिसकी लगभग हर बाज़ी जीती जा सकती है।",
  },
  color: "#C9545F",
  soft: "#F8E2E4",
  added: "2026-10-02",
  updated: "2026-10-31",
};
