/*
 * Describes the game as plain data, with its name and summary in nine languages, and passes on its
 * awards so that both can be imported from one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The goal is written out in each summary, in Persian digits in `fa`, so it doesn't follow the
 * engine's `GOAL`. A change of goal means editing every language here.
 */
export const about: GameAbout = {
  id: "numberdrop",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "عددریز",
    en: "Number Drop",
    zh: "数字掉落",
    de: "Zahlenfall",
    es: "Caída de números",
    pl: "Spadające liczby",
    fr: "Chute de nombres",
    ar: "الأرقام المتساقطة",
    hi: "गिरते अंक",
  },
  summary: {
    fa: "بلوک‌های عدد را در ستون‌ها بینداز تا عددهای برابر یکی شوند؛ به ۲۰۴۸ برس.",
    en: "Drop number blocks into the columns so equal numbers merge; reach 2048.",
    zh: "把数字方块投进各列，让相同的数字合并，直到合成 2048。",
    de: "Lass Zahlenblöcke in die Spalten fallen, damit gleiche Zahlen verschmelzen; erreiche 2048.",
    es: "Deja caer bloques en las columnas para unir los números iguales; llega a 2048.",
    pl: "Zrzucaj klocki do kolumn, by równe liczby się łączyły; dojdź do 2048.",
    fr: "Lâche des blocs dans les colonnes pour fusionner les nombres égaux ; atteins 2048.",
    ar: "أسقط مكعبات الأعداد في الأعمدة لتندمج المتساوية؛ وصولًا إلى 2048.",
    hi: "संख्याओं के ब्लॉक स्तंभों में गिराएँ ताकि बराबर संख्याएँ मिलें; 2048 तक पहुँचें।",
  },
  color: "#E40072",
  soft: "#FBE3EE",
  added: "2026-11-06",
  updated: "2026-11-06",
};
