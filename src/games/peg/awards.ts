/*
 * Lists the peg game's awards as data: an icon for each, with a title and a condition in several
 * languages.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys are the ids that ending in result.ts unlocks, so a key renamed here has to be renamed
 * there too. The conditions live in that function, not here: one peg left for pg-win, that peg on
 * cell 24 for pg-centre, and one peg with an undo count of 0 for pg-clean. One game can meet all
 * three at once.
 */
export const awards: AwardRows = {
  "pg-win": {
    icon: "medal",
    title: {
      fa: "میخ آخر",
      en: "Last peg",
      zh: "最后一颗",
      de: "Der letzte Stift",
      es: "La última ficha",
      ar: "الوتد الأخير",
      hi: "आख़िरी गोटी",
    },
    sub: {
      fa: "میخ‌پران را با یک میخ تمام کن",
      en: "Finish peg solitaire with one peg left",
      zh: "孔明棋结束时只剩一颗棋子",
      de: "Beende Solitär mit einem einzigen Stift",
      es: "Termina el Senku con una sola ficha",
      ar: "أنهِ قفز الأوتاد بوتد واحد",
      hi: "पेग सॉलिटेयर एक गोटी पर ख़त्म करें",
    },
  },
  "pg-centre": {
    icon: "star",
    title: {
      fa: "درست وسط",
      en: "Dead centre",
      zh: "正中天元",
      de: "Genau die Mitte",
      es: "Justo en el centro",
      ar: "في قلب المركز",
      hi: "ठीक बीच में",
    },
    sub: {
      fa: "میخ آخر را در مرکز بگذار",
      en: "Leave the last peg in the centre",
      zh: "把最后一颗棋子留在正中",
      de: "Lass den letzten Stift in der Mitte stehen",
      es: "Deja la última ficha en el centro",
      ar: "اترك الوتد الأخير في المركز",
      hi: "आख़िरी गोटी बीच में छोड़ें",
    },
  },
  "pg-clean": {
    icon: "sparkle",
    title: {
      fa: "بی‌برگشت",
      en: "No take-backs",
      zh: "落子无悔",
      de: "Kein Zurück",
      es: "Sin vuelta atrás",
      ar: "بلا تراجع",
      hi: "कोई वापसी नहीं",
    },
    sub: {
      fa: "بدون برگرداندن حرکت به یک میخ برس",
      en: "Get down to one peg without undoing",
      zh: "不撤销走到只剩一颗棋子",
      de: "Komm auf einen Stift, ohne einen Zug zurückzunehmen",
      es: "Llega a una sola ficha sin deshacer",
      ar: "صِل إلى وتد واحد دون تراجع",
      hi: "कोई चाल वापस लिए बिना एक गोटी तक पहुँचें",
    },
  },
};
