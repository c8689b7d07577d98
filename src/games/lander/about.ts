/*
 * Holds the game's entry as plain data, with its names, summaries and colours, and passes on the
 * awards of the neighbouring module, so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * A new language needs its text in both `name` and `summary`. The summary names the three things a
 * player does: turn, fire the engine and land softly.
 */
export const about: GameAbout = {
  id: "lander",
  cat: "skill",
  people: 1,
  name: {
    fa: "فرودگر",
    en: "Lander",
    zh: "登月舱",
    de: "Mondlander",
    es: "Alunizador",
    pl: "Lądownik",
    fr: "Alunisseur",
    ar: "مركبة الهبوط",
    hi: "लैंडर",
  },
  summary: {
    fa: "بچرخ، موتور را روشن کن و سفینه را نرم روی سکوی روشن بنشان.",
    en: "Turn, fire the engine and set your ship down softly on the lit pad.",
    zh: "转向、点火，把飞船轻轻降落在亮灯的平台上。",
    de: "Drehen, zünden und sanft auf der beleuchteten Plattform aufsetzen.",
    es: "Gira, enciende el motor y posa la nave con suavidad en la plataforma iluminada.",
    pl: "Obracaj, odpalaj silnik i posadź statek miękko na oświetlonym lądowisku.",
    fr: "Tourne, allume le moteur et pose ton vaisseau en douceur sur la piste éclairée.",
    ar: "استدر وشغّل المحرك واهبط بمركبتك برفق على المنصة المضاءة.",
    hi: "घुमाएँ, इंजन चलाएँ और यान को रोशन पैड पर धीरे से उतारें।",
  },
  color: "#122A5D",
  soft: "#E3E5EC",
  added: "2026-11-14",
  updated: "2026-11-14",
};
