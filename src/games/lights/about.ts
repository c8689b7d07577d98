/*
 * Describes the lights game as plain data, with its name and summary in nine languages, and passes
 * the awards on so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries state the number of board sizes in words, so another size means a change to each
 * of them.
 */
export const about: GameAbout = {
  id: "lights",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "خاموشی",
    en: "Lights Off",
    zh: "关灯",
    de: "Lichter aus",
    es: "Apagón",
    pl: "Zgaś światła",
    fr: "Tout éteint",
    ar: "إطفاء الأنوار",
    hi: "बत्ती बुझाओ",
  },
  summary: {
    fa: "همهٔ چراغ‌ها را با کمترین لمس خاموش کن؛ در سه اندازه.",
    en: "Put every light out in the fewest presses, on boards of three sizes.",
    zh: "用最少的次数把灯全部关掉，共有三种大小。",
    de: "Mach mit möglichst wenigen Zügen alle Lichter aus, in drei Größen.",
    es: "Apaga todas las luces con el mínimo de toques, en tres tamaños.",
    pl: "Zgaś wszystkie światła w jak najmniejszej liczbie ruchów, na trzech planszach.",
    fr: "Éteins toutes les lumières en un minimum de coups, sur des grilles de trois tailles.",
    ar: "أطفئ كل الأنوار بأقل عدد من اللمسات، في ثلاثة أحجام.",
    hi: "कम से कम चालों में सारी बत्तियाँ बुझाएँ, तीन आकारों में।",
  },
  color: "#B45309",
  soft: "#FBE8D3",
  added: "2026-10-24",
  updated: "2026-10-24",
};
