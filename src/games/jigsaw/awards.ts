/*
 * Holds the wording and icons of the jigsaw awards, keyed by award id. It reaches the list of
 * games through the re-export in `about.ts`, not by an import of its own there.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * An entry carries no condition, so the piece counts exist here just as text: changing 24 in
 * `jg-clean` alters what players read, not when anything is granted. By that text a faultless
 * 12-piece jigsaw doesn't earn `jg-clean`, whereas 24 pieces are enough. Each count has to be kept
 * the same across the languages of its `sub`.
 */
export const awards: AwardRows = {
  "jg-win": {
    icon: "grid",
    title: {
      fa: "آخرین تکه",
      en: "Last piece",
      zh: "最后一块",
      de: "Das letzte Teil",
      es: "La última pieza",
      ar: "القطعة الأخيرة",
      hi: "आख़िरी टुकड़ा",
    },
    sub: {
      fa: "یک جورچین را کامل کن",
      en: "Finish a jigsaw",
      zh: "完成一幅拼图",
      de: "Vollende ein Puzzle",
      es: "Completa un rompecabezas",
      ar: "أكمل أحجية صور",
      hi: "एक जिगसॉ पहेली पूरी करें",
    },
  },
  "jg-48": {
    icon: "crown",
    title: {
      fa: "چهل‌وهشت",
      en: "Forty-eight",
      zh: "四十八",
      de: "Achtundvierzig",
      es: "Cuarenta y ocho",
      ar: "ثمانٍ وأربعون",
      hi: "अड़तालीस",
    },
    sub: {
      fa: "یک جورچین ۴۸ تکه‌ای را کامل کن",
      en: "Finish a 48-piece jigsaw",
      zh: "完成一幅 48 块的拼图",
      de: "Vollende ein Puzzle mit 48 Teilen",
      es: "Completa un rompecabezas de 48 piezas",
      ar: "أكمل أحجية صور من 48 قطعة",
      hi: "48 टुकड़ों की जिगसॉ पहेली पूरी करें",
    },
  },
  "jg-clean": {
    icon: "sparkle",
    title: {
      fa: "بی‌نقص",
      en: "Spotless",
      zh: "毫无差错",
      de: "Makellos",
      es: "Impecable",
      ar: "بلا شائبة",
      hi: "बेदाग़",
    },
    sub: {
      fa: "یک جورچین ۲۴ تکه‌ای یا بزرگ‌تر را بدون اشتباه کامل کن",
      en: "Finish a jigsaw of 24 pieces or more without a miss",
      zh: "零失误完成一幅至少 24 块的拼图",
      de: "Vollende ein Puzzle ab 24 Teilen ohne Fehler",
      es: "Completa un rompecabezas de 24 piezas o más sin errores",
      ar: "أكمل أحجية من 24 قطعة أو أكثر دون خطأ",
      hi: "24 या ज़्यादा टुकड़ों की पहेली बिना ग़लती के पूरी करें",
    },
  },
};
