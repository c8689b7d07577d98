/*
 * Describes the dots game as plain data, with its id, category, number of players, colours, dates
 * and texts, and passes on its awards from the same module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` hold the same nine language keys, so a language added to one must be added
 * to the other to keep them matched. The summaries mention play against the AI, while `people`
 * counts two seats.
 */
export const about: GameAbout = {
  id: "dots",
  cat: "board",
  people: 2,
  name: {
    fa: "نقطه‌بازی",
    en: "Dots and Boxes",
    zh: "点格棋",
    de: "Käsekästchen",
    es: "Puntos y cajas",
    pl: "Kropki i kwadraty",
    fr: "Petits carrés",
    ar: "النقاط والمربعات",
    hi: "डॉट्स और बॉक्स",
  },
  summary: {
    fa: "خط بکش و بیشتر از حریفت خانه ببند. دونفره یا با هوش مصنوعی.",
    en: "Draw lines and close more boxes than your rival. Two players or versus the AI.",
    zh: "连线围格，比对手围得更多。可双人对战，也可对战 AI。",
    de: "Zieh Linien und schließe mehr Kästchen als dein Gegner. Zu zweit oder gegen die KI.",
    es: "Traza líneas y cierra más cajas que tu rival. Entre dos o contra la IA.",
    pl: "Rysuj linie i zamknij więcej kwadratów niż rywal. We dwoje albo z SI.",
    fr: "Trace des lignes et ferme plus de carrés que ton rival. À deux ou contre l’IA.",
    ar: "ارسم الخطوط وأغلق مربعات أكثر من خصمك. بين لاعبَين أو ضد الذكاء الاصطناعي.",
    hi: "रेखाएँ खींचें और प्रतिद्वंद्वी से ज़्यादा बॉक्स बंद करें। दो खिलाड़ी या AI के साथ।",
  },
  color: "#7BAE7F",
  soft: "#E3F0E4",
  added: "2026-09-05",
  updated: "2026-10-22",
};
