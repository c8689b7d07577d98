/*
 * Holds the fixed facts about the game as plain data, with its name and summary in nine languages,
 * and passes on its awards. The page opens with this record and also takes the colour for its
 * bursts from it.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries spell out five dice and thirteen rows, so they would all need new wording if the
 * engine's CATS changed in length.
 */
export const about: GameAbout = {
  id: "fivedice",
  cat: "board",
  people: 1,
  name: {
    fa: "پنج‌تاس",
    en: "Five Dice",
    zh: "五骰",
    de: "Fünf Würfel",
    es: "Cinco Dados",
    pl: "Pięć Kości",
    fr: "Cinq Dés",
    ar: "خمسة نرد",
    hi: "पाँच पासे",
  },
  summary: {
    fa: "پنج تاس بریز، خوب‌ها را نگه دار و سیزده ردیف برگه‌ات را پر کن.",
    en: "Roll five dice, keep the good ones and fill the thirteen rows of your sheet.",
    zh: "掷五颗骰子，留下好点数，填满计分表的十三行。",
    de: "Wirf fünf Würfel, behalte die guten und fülle die dreizehn Zeilen deines Zettels.",
    es: "Tira cinco dados, guarda los buenos y llena las trece filas de tu hoja.",
    pl: "Rzucaj pięcioma kośćmi, zatrzymuj dobre i wypełnij trzynaście pól tabeli.",
    fr: "Lance cinq dés, garde les bons et remplis les treize lignes de ta feuille.",
    ar: "ارمِ خمسة أحجار نرد، وأبقِ الجيد منها، واملأ صفوف ورقتك الثلاثة عشر.",
    hi: "पाँच पासे फेंकें, अच्छे पासे रोकें और अपनी शीट की तेरह पंक्तियाँ भरें।",
  },
  color: "#962A00",
  soft: "#F1E3DE",
  added: "2026-11-13",
  updated: "2026-11-13",
};
