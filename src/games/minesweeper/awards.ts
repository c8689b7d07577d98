/*
 * Holds the titles and descriptions of the minesweeper awards as plain data, by award id. Nothing
 * here decides when an award is earned; the conditions appear only as text for the player.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * Each award has its title and description in the same seven languages. Two rules are spelled out
 * in words: the ninety-nine mines of the large board in a title, and the limit of thirty seconds
 * on the small board in a description. If either number changes in the game, the wording has to
 * follow in every language.
 */
export const awards: AwardRows = {
  "ms-win": {
    icon: "mine",
    title: {
      fa: "میدان پاک",
      en: "All clear",
      zh: "全部排除",
      de: "Alles frei",
      es: "Campo despejado",
      ar: "الحقل آمن",
      hi: "मैदान साफ़",
    },
    sub: {
      fa: "یک صفحهٔ مین‌روب را پاک کن",
      en: "Clear a minesweeper board",
      zh: "完成一局扫雷",
      de: "Räume ein Minenfeld",
      es: "Despeja un tablero de buscaminas",
      ar: "أكمل لوحة من كاسحة الألغام",
      hi: "माइनस्वीपर का एक बोर्ड साफ़ करें",
    },
  },
  "ms-large": {
    icon: "flag",
    title: {
      fa: "نودونه مین",
      en: "Ninety-nine mines",
      zh: "九十九颗雷",
      de: "Neunundneunzig Minen",
      es: "Noventa y nueve minas",
      ar: "تسعة وتسعون لغمًا",
      hi: "निन्यानवे सुरंगें",
    },
    sub: {
      fa: "صفحهٔ بزرگ مین‌روب را پاک کن",
      en: "Clear the large minesweeper board",
      zh: "完成一局大号扫雷",
      de: "Räume das große Minenfeld",
      es: "Despeja el tablero grande de buscaminas",
      ar: "أكمل اللوحة الكبيرة من كاسحة الألغام",
      hi: "माइनस्वीपर का बड़ा बोर्ड साफ़ करें",
    },
  },
  "ms-fast": {
    icon: "bolt",
    title: {
      fa: "قدم‌های تند",
      en: "Quick steps",
      zh: "步步如飞",
      de: "Flinke Schritte",
      es: "Pasos ligeros",
      ar: "خطوات سريعة",
      hi: "तेज़ क़दम",
    },
    sub: {
      fa: "صفحهٔ کوچک مین‌روب را زیر سی ثانیه پاک کن",
      en: "Clear the small minesweeper board in under thirty seconds",
      zh: "在三十秒内完成一局小号扫雷",
      de: "Räume das kleine Minenfeld in unter dreißig Sekunden",
      es: "Despeja el tablero pequeño de buscaminas en menos de treinta segundos",
      ar: "أكمل اللوحة الصغيرة من كاسحة الألغام في أقل من ثلاثين ثانية",
      hi: "माइनस्वीपर का छोटा बोर्ड तीस सेकंड से कम में साफ़ करें",
    },
  },
};
