/*
 * Describes the Fit Ten puzzle to the rest of the program with its id, category, names, summaries,
 * colours and dates, and passes on its awards from the same module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * name and summary cover the same nine languages as the game's texts, so a new language needs an
 * entry in all three places. The summaries spell out the board size, which has to agree with N in
 * the engine.
 */
export const about: GameAbout = {
  id: "fitten",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "چیدمان",
    en: "Fit Ten",
    zh: "十格拼放",
    de: "Einpassen",
    es: "Encaje",
    pl: "Dopasuj",
    fr: "Emboîte",
    ar: "ركّب عشرة",
    hi: "दस जमाओ",
  },
  summary: {
    fa: "تکه‌ها را در صفحهٔ ۱۰ در ۱۰ بچین و هر ردیف و ستون پر را پاک کن.",
    en: "Fit pieces onto a 10 by 10 board and clear every full row and column.",
    zh: "把拼块放进 10×10 的盘面，消除每一条填满的行和列。",
    de: "Setze Teile auf ein Spielfeld von 10 mal 10 und räume jede volle Zeile und Spalte ab.",
    es: "Encaja piezas en un tablero de 10 por 10 y elimina cada fila y columna llena.",
    pl: "Układaj elementy na planszy 10 na 10 i usuwaj pełne wiersze i kolumny.",
    fr: "Emboîte des pièces sur une grille de 10 sur 10 et efface chaque ligne et colonne pleine.",
    ar: "ركّب القطع على لوحة 10 في 10 وامسح كل صف وعمود ممتلئ.",
    hi: "10 गुणा 10 के बोर्ड पर टुकड़े जमाएँ और हर भरी पंक्ति और स्तंभ साफ़ करें।",
  },
  color: "#6C4EA5",
  soft: "#ECE8F4",
  added: "2026-11-12",
  updated: "2026-11-12",
};
