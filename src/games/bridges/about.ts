/*
 * Describes the bridges game as plain data, with names and summaries by language, and passes on
 * its awards so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` hold the same nine language keys, so a language added to one belongs in the
 * other too. `color` and `soft` are a strong and a pale tone of the same pink.
 */
export const about: GameAbout = {
  id: "bridges",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "پل‌ها",
    en: "Bridges",
    zh: "数桥",
    de: "Brücken",
    es: "Puentes",
    pl: "Mosty",
    fr: "Ponts",
    ar: "الجسور",
    hi: "पुल",
  },
  summary: {
    fa: "جزیره‌ها را طبق عددشان با پل به هم برسان؛ در سه اندازه و همیشه با یک جواب.",
    en: "Join the islands with as many bridges as their numbers say, on three sizes of sea.",
    zh: "按岛上的数字架桥，把所有小岛连成一片，共有三种大小。",
    de: "Verbinde die Inseln mit so vielen Brücken, wie ihre Zahlen sagen, in drei Größen.",
    es: "Une las islas con tantos puentes como dicen sus números, en tres tamaños.",
    pl: "Połącz wyspy tyloma mostami, ile mówią ich liczby, na trzech planszach.",
    fr: "Relie les îles avec autant de ponts que le disent leurs nombres, sur des mers de trois tailles.",
    ar: "صِل الجزر بعدد الجسور الذي تقوله أرقامها، في ثلاثة أحجام.",
    hi: "टापुओं को उनकी संख्या जितने पुलों से जोड़ें, तीन आकारों में।",
  },
  color: "#D46A9E",
  soft: "#F9E4EE",
  added: "2026-09-14",
  updated: "2026-09-14",
};
