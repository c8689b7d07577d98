/*
 * Describes Water Sort to the rest of the program as plain data, without logic: how it is classed,
 * named, summed up, coloured and dated. It also passes on `awards`, so both can be imported from
 * here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages; a text changed in one language usually needs
 * the same change in the other eight.
 */
export const about: GameAbout = {
  id: "watersort",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "رنگ‌ریز",
    en: "Water Sort",
    zh: "倒水排序",
    de: "Farben sortieren",
    es: "Ordena el agua",
    pl: "Przelewanka",
    fr: "Tri des couleurs",
    ar: "فرز الألوان",
    hi: "रंग छाँटो",
  },
  summary: {
    fa: "رنگ‌ها را از لوله‌ای به لولهٔ دیگر بریز تا هر لوله یک‌رنگ شود؛ در سه سطح.",
    en: "Pour the colours from tube to tube until each holds just one, at three levels.",
    zh: "在试管之间倒水，直到每支只剩一种颜色，共有三种难度。",
    de: "Gieße die Farben um, bis jedes Glas nur noch eine enthält, in drei Stufen.",
    es: "Vierte los colores de tubo en tubo hasta que cada uno tenga solo uno, en tres niveles.",
    pl: "Przelewaj kolory, aż w każdej probówce zostanie tylko jeden, na trzech poziomach.",
    fr: "Verse les couleurs de tube en tube jusqu’à n’en avoir qu’une par tube, à trois niveaux de difficulté.",
    ar: "اسكب الألوان من أنبوب إلى آخر حتى يبقى في كل أنبوب لون واحد، في ثلاثة مستويات.",
    hi: "रंगों को एक नली से दूसरी में उँडेलें, जब तक हर नली में एक ही रंग न रहे, तीन स्तरों में।",
  },
  color: "#B80CC0",
  soft: "#F8E2F9",
  added: "2026-10-28",
  updated: "2026-10-28",
};
