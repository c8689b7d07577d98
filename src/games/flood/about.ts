/*
 * Describes the game as plain data without any logic: its category, number of players, colours and
 * dates, and the texts in nine languages. It also passes on the awards, so that one import
 * provides both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Name and summary use the same language codes as keys, so another language needs an entry in
 * each.
 */
export const about: GameAbout = {
  id: "flood",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "سیل",
    en: "Flood",
    zh: "洪水",
    de: "Flut",
    es: "Riada",
    pl: "Powódź",
    fr: "Crue",
    ar: "الفيضان",
    hi: "बाढ़",
  },
  summary: {
    fa: "پیش از رسیدن آب لوله بگذار و مرحله به مرحله از آن جلو بمان.",
    en: "Lay pipe before the water comes and keep ahead of it, level after level.",
    zh: "在水到来之前铺好管道，一关接一关抢在水的前面。",
    de: "Verlege Rohre, bevor das Wasser kommt, und bleib ihm Level für Level voraus.",
    es: "Coloca tuberías antes de que llegue el agua y adelántate a ella, nivel tras nivel.",
    pl: "Układaj rury, zanim ruszy woda, i wyprzedzaj ją poziom za poziomem.",
    fr: "Pose des tuyaux avant que l’eau n’arrive et garde de l’avance, niveau après niveau.",
    ar: "مُدّ الأنابيب قبل وصول الماء وابقَ سابقًا له، مرحلة بعد مرحلة.",
    hi: "पानी आने से पहले पाइप बिछाएँ और हर लेवल में उससे आगे रहें।",
  },
  color: "#003C9F",
  soft: "#DCE6F6",
  added: "2026-11-06",
  updated: "2026-11-06",
};
