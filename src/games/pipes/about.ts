/*
 * Describes the game to the rest of the program: its id and category, its names and summaries in
 * nine languages, and its colours. The awards are exported alongside.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Each summary speaks of three sizes, so the texts have to change if the number of SIZES in the
 * engine does.
 */
export const about: GameAbout = {
  id: "pipes",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "لوله‌کشی",
    en: "Pipeworks",
    zh: "接水管",
    de: "Rohrwerk",
    es: "Cañerías",
    pl: "Rury",
    fr: "Tuyauterie",
    ar: "الأنابيب",
    hi: "पाइपलाइन",
  },
  summary: {
    fa: "لوله‌ها را بچرخان تا آب به همه‌جا برسد؛ در سه اندازه.",
    en: "Turn the pipes until water reaches every one, on boards of three sizes.",
    zh: "转动水管，让水流到每一格，共有三种大小。",
    de: "Dreh die Rohre, bis überall Wasser fließt, in drei Größen.",
    es: "Gira las tuberías hasta que el agua llegue a todas, en tres tamaños.",
    pl: "Obracaj rury, aż woda dotrze wszędzie, na planszach w trzech rozmiarach.",
    fr: "Tourne les tuyaux jusqu’à ce que l’eau coule partout, sur des grilles de trois tailles.",
    ar: "أدر الأنابيب حتى يصل الماء إليها كلها، في ثلاثة أحجام.",
    hi: "पाइप घुमाएँ, जब तक पानी हर जगह न पहुँचे; तीन आकारों में।",
  },
  color: "#AC5C39",
  soft: "#F8E4D9",
  added: "2026-11-02",
  updated: "2026-11-02",
};
