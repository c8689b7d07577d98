/*
 * Describes the game as plain data, with its names and summaries in nine languages, and re-exports
 * the awards so that both can be imported from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` carry the same nine language keys, so adding a language means adding it to
 * both.
 */
export const about: GameAbout = {
  id: "gridlock",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "راه‌بندان",
    en: "Gridlock",
    zh: "堵车",
    de: "Stau",
    es: "Atasco",
    pl: "W korku",
    fr: "Embouteillage",
    ar: "زحمة السير",
    hi: "ट्रैफ़िक जाम",
  },
  summary: {
    fa: "ماشین‌ها و وانت‌ها را کنار بزن و ماشین قرمز را بیرون ببر؛ مرحله پشت مرحله.",
    en: "Slide cars and trucks aside and drive the red car out, level after level.",
    zh: "挪开轿车和卡车，把红车开出去，一关接一关。",
    de: "Schieb Autos und Laster beiseite und fahr das rote Auto hinaus, Level um Level.",
    es: "Aparta coches y camiones y saca el coche rojo, nivel tras nivel.",
    pl: "Rozsuń auta i ciężarówki i wyprowadź czerwony samochód, poziom za poziomem.",
    fr: "Écarte voitures et camions et fais sortir la voiture rouge, niveau après niveau.",
    ar: "أزح السيارات والشاحنات وأخرج السيارة الحمراء، مرحلة بعد مرحلة.",
    hi: "कारें और ट्रक खिसकाकर लाल कार को बाहर निकालें, लेवल दर लेवल।",
  },
  color: "#647D54",
  soft: "#E8EEE3",
  added: "2026-10-10",
  updated: "2026-10-10",
};
