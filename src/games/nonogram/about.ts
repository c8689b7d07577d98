/*
 * Describes the nonogram game as plain data, with its name and summary in nine languages, and
 * passes on its awards so that both can be imported from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Name and summary are keyed by the same language codes, so a new language needs an entry in both.
 * The summary promises a hundred pictures and three sizes; if either changes, all nine texts have
 * to follow.
 */
export const about: GameAbout = {
  id: "nonogram",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "نونوگرام",
    en: "Nonogram",
    zh: "数织",
    de: "Nonogramm",
    es: "Nonograma",
    pl: "Nonogram",
    fr: "Nonogramme",
    ar: "نونوغرام",
    hi: "नॉनोग्राम",
  },
  summary: {
    fa: "با کمک عددهای کنار جدول تصویر پنهان را رنگ کن؛ صد تصویر و بی‌شمار معما در سه اندازه.",
    en: "Let the numbers lead you to the hidden picture: a hundred of them, and endless puzzles in three sizes.",
    zh: "根据数字涂出藏起来的图案：一百幅图画，三种大小的无尽谜题。",
    de: "Finde mit den Zahlen das versteckte Bild: hundert Bilder und endlos viele Rätsel in drei Größen.",
    es: "Descubre con los números la imagen oculta: cien dibujos y puzles sin fin en tres tamaños.",
    pl: "Odkryj dzięki liczbom ukryty obrazek: sto rysunków i zagadki bez końca w trzech rozmiarach.",
    fr: "Trouve l’image cachée grâce aux nombres : cent dessins et des grilles à l’infini en trois tailles.",
    ar: "اكشف الصورة المخفية بمساعدة الأرقام: مئة صورة وألغاز لا تنتهي بثلاثة أحجام.",
    hi: "संख्याओं की मदद से छिपी तस्वीर बनाएँ: सौ तस्वीरें और तीन आकारों में अनगिनत पहेलियाँ।",
  },
  color: "#4FA3A5",
  soft: "#DDF0F0",
  added: "2026-09-06",
  updated: "2026-09-06",
  files: ["pictures"],
};
