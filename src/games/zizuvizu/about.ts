/*
 * Describes the game as plain data: its id, category, number of players, colours, dates, and its
 * name and summary by language. The awards are exported again from here, so one import reaches
 * both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and the summary are keyed by the same nine languages, so a language added to one needs
 * an entry in the other.
 */
export const about: GameAbout = {
  id: "zizuvizu",
  cat: "skill",
  people: 1,
  name: {
    fa: "davaviziz",
    en: "Zizu Vizu",
    zh: "duda",
    de: "Raderoda-Zorize",
    es: "Dovo dorer",
    pl: "Vaderev",
    fr: "Razi Zerizid",
    ar: "duza daradaz",
    hi: "Zizu Vizu",
  },
  summary: {
    fa: "با موتور از لابه‌لای ماشین‌ها بگذر، چسبیده به آن‌ها رد شو و نیترو جمع کن.",
    en: "Weave a motorbike through traffic, pass cars closely and collect nitro.",
    zh: "骑摩托车在车流中穿行，贴着汽车超车，收集氮气。",
    de: "Schlängle dich mit dem Motorrad durch den Verkehr, überhole knapp und sammle Nitro.",
    es: "Zigzaguea en moto entre el tráfico, adelanta rozando los coches y recoge nitro.",
    pl: "Przemykaj motocyklem między autami, mijaj je o włos i zbieraj nitro.",
    fr: "Faufile ta moto dans la circulation, frôle les voitures et ramasse de la nitro.",
    ar: "انسلّ بدراجتك النارية بين السيارات، ومرّ بمحاذاتها واجمع النيترو.",
    hi: "मोटरसाइकिल से ट्रैफ़िक के बीच निकलें, गाड़ियों के पास से गुज़रें और नाइट्रो जमा करें।",
  },
  color: "#3945C6",
  soft: "#E5E7F8",
  added: "2026-11-08",
  updated: "2026-11-08",
};
