/*
 * Describes the pairs game as plain data: a category, a player count, names and summaries in nine
 * languages, two colours and two dates. It also passes on the game's awards, so both can be
 * imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The id is also part of how the page looks up the fewest moves and how a finished game records
 * them, so both must keep using this same value.
 */
export const about: GameAbout = {
  id: "pairs",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "جفت‌ها",
    en: "Pairs",
    zh: "翻牌配对",
    de: "Paare",
    es: "Parejas",
    pl: "Pary",
    fr: "Paires",
    ar: "الأزواج",
    hi: "जोड़ियाँ",
  },
  summary: {
    fa: "کارت‌ها را دوتا‌دوتا برگردان و همهٔ جفت‌ها را با کمترین حرکت پیدا کن؛ در سه اندازه.",
    en: "Turn two cards at a time and find every pair in the fewest moves, in three sizes.",
    zh: "每次翻两张牌，用最少的步数找出所有对子，共有三种大小。",
    de: "Decke je zwei Karten auf und finde alle Paare in möglichst wenigen Zügen, in drei Größen.",
    es: "Destapa dos cartas cada vez y encuentra todas las parejas en pocos movimientos, en tres tamaños.",
    pl: "Odkrywaj po dwie karty i znajdź wszystkie pary w jak najmniejszej liczbie ruchów, w trzech rozmiarach.",
    fr: "Retourne deux cartes à la fois et trouve toutes les paires en un minimum de coups, en trois tailles.",
    ar: "اكشف ورقتين كل مرة واعثر على كل الأزواج بأقل عدد من الحركات، في ثلاثة أحجام.",
    hi: "एक बार में दो पत्ते पलटें और कम से कम चालों में सारी जोड़ियाँ खोजें, तीन आकारों में।",
  },
  color: "#7C3AED",
  soft: "#EDE6FC",
  added: "2026-10-22",
  updated: "2026-10-22",
};
