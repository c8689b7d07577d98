/*
 * Describes the Doubles puzzle as plain data: its id and category, its texts in each language, its
 * colours and its dates. The awards are exported again from here, so that an importer can get both
 * from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same nine language keys, so a new language needs an entry in both.
 */
export const about: GameAbout = {
  id: "doubles",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "دوبرابر",
    en: "Doubles",
    zh: "翻倍",
    de: "Doppelt",
    es: "Dobles",
    pl: "Podwójne",
    fr: "Doubles",
    ar: "المضاعفة",
    hi: "दुगुना",
  },
  summary: {
    fa: "کاشی‌ها را سُر بده تا عددهای برابر یکی و دوبرابر شوند؛ به کاشی ۲۰۴۸ برس.",
    en: "Slide the tiles so equal numbers merge and double; reach the 2048 tile.",
    zh: "滑动方块，让相同的数字合并翻倍，直到合成 2048。",
    de: "Schieb die Steine, bis gleiche Zahlen verschmelzen und sich verdoppeln; erreiche die 2048.",
    es: "Desliza las fichas para unir y doblar los números iguales; llega a la ficha 2048.",
    pl: "Przesuwaj kafelki, by równe liczby łączyły się i podwajały; zdobądź kafelek 2048.",
    fr: "Fais glisser les tuiles pour fusionner et doubler les nombres égaux ; atteins la tuile 2048.",
    ar: "حرّك البلاطات لتندمج الأعداد المتساوية وتتضاعف؛ وصولًا إلى بلاطة 2048.",
    hi: "टाइलें खिसकाएँ ताकि बराबर संख्याएँ मिलकर दुगुनी हों; 2048 की टाइल तक पहुँचें।",
  },
  color: "#B73EBB",
  soft: "#F6E3F6",
  added: "2026-11-04",
  updated: "2026-11-04",
};
