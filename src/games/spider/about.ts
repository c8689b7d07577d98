/*
 * Describes the spider game as plain data: its id, category, number of players, names, summaries,
 * colours and dates. The awards are passed on from their own module, so an importer finds both
 * here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages, so a language added to one belongs in the
 * other too.
 */
export const about: GameAbout = {
  id: "spider",
  cat: "cards",
  people: 1,
  name: {
    fa: "عنکبوت",
    en: "Spider",
    zh: "蜘蛛纸牌",
    de: "Spider",
    es: "Spider",
    pl: "Pająk",
    fr: "Araignée",
    ar: "العنكبوت",
    hi: "स्पाइडर",
  },
  summary: {
    fa: "هر خال را از شاه تا آس بچین؛ با یک، دو یا چهار خال.",
    en: "Build each suit from king down to ace; one, two or four suits.",
    zh: "每种花色从 K 排到 A；可选一种、两种或四种花色。",
    de: "Leg jede Farbe vom König bis zum Ass; mit einer, zwei oder vier Farben.",
    es: "Ordena cada palo del rey al as; con uno, dos o cuatro palos.",
    pl: "Ułóż każdy kolor od króla do asa; jeden, dwa lub cztery kolory.",
    fr: "Descends chaque couleur du roi à l’as ; une, deux ou quatre couleurs.",
    ar: "رتّب كل نوع من الملك إلى الآس؛ بنوع أو نوعين أو أربعة.",
    hi: "हर सूट को बादशाह से इक्के तक सजाएँ; एक, दो या चार सूट।",
  },
  color: "#55507A",
  soft: "#E6E4EF",
  added: "2026-10-24",
  updated: "2026-10-25",
};
