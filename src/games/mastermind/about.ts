/*
 * Describes the code-breaking game for the rest of the program, with its name and summary in nine
 * languages, and passes on its awards from the same place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries spell out ten guesses and three levels as words, so a change to either number in
 * the game has to be made here in each language.
 */
export const about: GameAbout = {
  id: "mastermind",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "رمزشکن",
    en: "Code Breaker",
    zh: "猜密码",
    de: "Codeknacker",
    es: "Descifra el código",
    pl: "Łamacz kodów",
    fr: "Casse-code",
    ar: "كاسر الشيفرة",
    hi: "कोड तोड़ो",
  },
  summary: {
    fa: "ردیف رنگ‌های پنهان را با ده حدس پیدا کن؛ در سه سطح.",
    en: "Find the hidden row of colours in ten guesses, at three levels.",
    zh: "十次之内猜出隐藏的颜色排列，共有三种难度。",
    de: "Finde die verdeckte Farbreihe in zehn Versuchen, in drei Stufen.",
    es: "Descubre la fila de colores oculta en diez intentos, con tres dificultades.",
    pl: "Odgadnij ukryty układ kolorów w dziesięciu próbach, na trzech poziomach.",
    fr: "Trouve la suite de couleurs cachée en dix essais, à trois niveaux de difficulté.",
    ar: "اكتشف صف الألوان المخفي في عشرة تخمينات، بثلاث درجات صعوبة.",
    hi: "दस अंदाज़ों में रंगों की छिपी पंक्ति खोजें, कठिनाई के तीन स्तरों पर।",
  },
  color: "#5E60CE",
  soft: "#E6E6F8",
  added: "2026-09-15",
  updated: "2026-09-15",
};
