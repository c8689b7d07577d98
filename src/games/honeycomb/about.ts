/*
 * Describes Honeycomb for a list of games: its id, category, colours and dates, with its name and
 * a one-line summary in nine languages.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Both name and summary carry the same nine languages, so a new language has to be added to each.
 * The summaries all state the same rule, that full lines clear in three directions, and need
 * changing together if the rule does.
 */
export const about: GameAbout = {
  id: "honeycomb",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "کندو",
    en: "Honeycomb",
    zh: "蜂巢",
    de: "Honigwabe",
    es: "Panal",
    pl: "Plaster",
    fr: "Alvéole",
    ar: "قرص العسل",
    hi: "छत्ता",
  },
  summary: {
    fa: "تکه‌های شش‌ضلعی را در کندو بچین؛ هر خط پر، در هر سه جهت، پاک می‌شود.",
    en: "Fit hexagon pieces onto the honeycomb; every full line, in all three directions, clears.",
    zh: "把六边形拼块放进蜂巢；三个方向上填满的线都会消除。",
    de: "Setze Teile aus Sechsecken in die Wabe; jede volle Reihe verschwindet, in allen drei Richtungen.",
    es: "Encaja piezas de hexágonos en el panal; cada línea llena, en las tres direcciones, se elimina.",
    pl: "Układaj elementy z sześciokątów na plastrze; każda pełna linia znika, we wszystkich trzech kierunkach.",
    fr: "Emboîte des pièces faites d’hexagones dans les alvéoles ; chaque ligne pleine s’efface, dans les trois directions.",
    ar: "ركّب القطع السداسية في قرص العسل؛ يُمسح كل خط ممتلئ في الاتجاهات الثلاثة.",
    hi: "छत्ते में षट्कोण के टुकड़े जमाएँ; तीनों दिशाओं में हर भरी रेखा साफ़ होती है।",
  },
  color: "#723E00",
  soft: "#EEE8E0",
  added: "2026-11-15",
  updated: "2026-11-15",
};
