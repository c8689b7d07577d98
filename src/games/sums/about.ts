/*
 * Describes the game in one record: its id, category, number of players, colours and dates, with
 * its name and summary in nine languages. The awards are re-exported next to it, so one module
 * yields both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Each summary spells out the three sizes, so a change to the engine's SIZES has to be repeated in
 * all nine texts. The tutorial's drawing repeats both colours as literals.
 */
export const about: GameAbout = {
  id: "sums",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "جمع‌ها",
    en: "Sums",
    zh: "数和",
    de: "Summen",
    es: "Sumas",
    pl: "Sumy",
    fr: "Sommes",
    ar: "المجاميع",
    hi: "योगफल",
  },
  summary: {
    fa: "عددهای اضافه را پاک کن تا جمع هر ردیف و ستون درست شود؛ در سه اندازه.",
    en: "Erase the extra numbers until every row and column adds up, in three sizes.",
    zh: "擦掉多余的数字，让每行每列的和都对上，共有三种大小。",
    de: "Lösche überzählige Zahlen, bis jede Zeile und Spalte aufgeht, in drei Größen.",
    es: "Borra los números que sobran hasta que cuadre cada fila y columna, en tres tamaños.",
    pl: "Wymaż zbędne liczby, aż zgodzi się suma każdego wiersza i kolumny, na trzech planszach.",
    fr: "Efface les nombres en trop pour que chaque ligne et colonne tombe juste, en trois tailles.",
    ar: "امسح الأعداد الزائدة حتى يصحّ مجموع كل صف وعمود، في ثلاثة أحجام.",
    hi: "फ़ालतू संख्याएँ मिटाएँ ताकि हर पंक्ति और स्तंभ का जोड़ सही बैठे, तीन आकारों में।",
  },
  color: "#0F766E",
  soft: "#D5EFEC",
  added: "2026-10-26",
  updated: "2026-10-26",
};
