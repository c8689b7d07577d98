/*
 * Describes the game for the site's listings and passes on its awards, so both can be imported
 * from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Name and summary are given in the same nine languages. Each summary states the twelve rounds and
 * the three materials in words, so a change to either rule has to be made in all nine.
 */
export const about: GameAbout = {
  id: "hamlet",
  cat: "board",
  people: 1,
  name: {
    fa: "دهکده",
    en: "Hamlet",
    zh: "小村庄",
    de: "Dörfchen",
    es: "Aldea",
    pl: "Wioska",
    fr: "Hameau",
    ar: "القرية",
    hi: "गाँव",
  },
  summary: {
    fa: "با تاس چوب و سنگ و آب بیاور و در دوازده دور دهکده‌ای بساز.",
    en: "Roll timber, stone and water, and build a little village in twelve rounds.",
    zh: "掷出木材、石头和水，用十二轮建起一座小村庄。",
    de: "Würfle Holz, Stein und Wasser und baue in zwölf Runden ein kleines Dorf.",
    es: "Saca madera, piedra y agua con los dados y levanta una aldea en doce rondas.",
    pl: "Rzucaj kośćmi po drewno, kamień i wodę i w dwanaście rund zbuduj wioskę.",
    fr: "Tire aux dés bois, pierre et eau, et bâtis un hameau en douze manches.",
    ar: "اجمع بالنرد الخشب والحجر والماء، وابنِ قرية صغيرة في اثنتي عشرة جولة.",
    hi: "पासों से लकड़ी, पत्थर और पानी जुटाएँ और बारह राउंड में छोटा-सा गाँव बसाएँ।",
  },
  color: "#1B3729",
  soft: "#E0ECE5",
  added: "2026-11-15",
  updated: "2026-11-15",
};
