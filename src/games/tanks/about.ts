/*
 * Describes the artillery game for two in one record: its id, category, colours and dates, with
 * its name and summary in nine languages. The awards are re-exported beside it.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Each summary gives the number of weapons in words, so adding or removing one means editing all
 * nine texts.
 */
export const about: GameAbout = {
  id: "tanks",
  cat: "skill",
  people: 2,
  name: {
    fa: "تانک‌ها",
    en: "Tanks",
    zh: "坦克",
    de: "Panzer",
    es: "Tanques",
    pl: "Czołgi",
    fr: "Chars",
    ar: "الدبابات",
    hi: "टैंक",
  },
  summary: {
    fa: "نبرد توپخانه روی تپه‌ها، با پنج سلاح و بادی که عوض می‌شود.",
    en: "An artillery duel on the hills: five weapons and a changing wind.",
    zh: "山丘上的炮战：五种武器，风向多变。",
    de: "Ein Artillerieduell in den Hügeln: fünf Waffen und wechselnder Wind.",
    es: "Un duelo de artillería en las colinas: cinco armas y viento cambiante.",
    pl: "Pojedynek artylerii na wzgórzach: pięć rodzajów broni i zmienny wiatr.",
    fr: "Un duel d’artillerie dans les collines : cinq armes et un vent changeant.",
    ar: "مبارزة مدفعية على التلال: خمسة أسلحة ورياح متقلبة.",
    hi: "पहाड़ियों पर तोपों का मुक़ाबला: पाँच हथियार और बदलती हवा।",
  },
  color: "#4A5D23",
  soft: "#E8ECDD",
  added: "2026-10-23",
  updated: "2026-10-23",
  link: true,
};
