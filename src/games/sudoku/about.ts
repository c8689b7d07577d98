/*
 * Describes sudoku as plain data: its id and category, the number of players, its name and summary
 * in nine languages, two colours and two dates. The awards are exported from here too, so one
 * import path gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries mention the two variants and the four levels, so a change to either has to be made
 * in every language.
 */
export const about: GameAbout = {
  id: "sudoku",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "سودوکو",
    en: "Sudoku",
    zh: "数独",
    de: "Sudoku",
    es: "Sudoku",
    pl: "Sudoku",
    fr: "Sudoku",
    ar: "سودوكو",
    hi: "सुडोकू",
  },
  summary: {
    fa: "جدول را با رقم‌های یک تا نه پر کن؛ کلاسیک یا کیلر، در چهار سطح.",
    en: "Fill the grid with the digits one to nine, classic or killer, at four levels.",
    zh: "用一到九填满格子，经典或杀手，四种难度。",
    de: "Fülle das Gitter mit den Ziffern eins bis neun, klassisch oder Killer, in vier Stufen.",
    es: "Llena la cuadrícula con las cifras del uno al nueve, en clásico o killer y con cuatro niveles.",
    pl: "Wypełnij diagram cyframi od jednego do dziewięciu, w wersji klasycznej lub killer, na czterech poziomach.",
    fr: "Remplis la grille avec les chiffres de un à neuf, classique ou killer, à quatre niveaux de difficulté.",
    ar: "املأ الشبكة بالأرقام من واحد إلى تسعة، كلاسيكي أو قاتل، في أربعة مستويات.",
    hi: "एक से नौ तक के अंकों से खाने भरें, क्लासिक या किलर, चार स्तरों पर।",
  },
  color: "#6A8CBF",
  soft: "#E3EAF5",
  added: "2026-09-05",
  updated: "2026-11-08",
};
