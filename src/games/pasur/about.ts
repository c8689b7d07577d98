/*
 * Describes the card game Pasur as plain data: category, player count, names, summaries, colours
 * and dates. It also passes on the game's awards, so both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` carry the same nine language keys, so a language added to one belongs in
 * the other too.
 */
export const about: GameAbout = {
  id: "pasur",
  cat: "cards",
  people: 1,
  name: {
    fa: "پاسور",
    en: "Pasur",
    zh: "帕苏尔",
    de: "Pasur",
    es: "Pasur",
    pl: "Pasur",
    fr: "Pasur",
    ar: "باسور",
    hi: "पासुर",
  },
  summary: {
    fa: "چهاربرگ: یازده بساز، کارت‌های زمین را جمع کن و سور بزن؛ در سه سطح.",
    en: "Make eleven to take cards from the table, and clear it for a sur; three bot levels.",
    zh: "凑成十一收走桌面的牌，收光即清台；三种难度。",
    de: "Mach elf, nimm Karten vom Tisch und leere ihn für ein Sur; drei Stufen.",
    es: "Suma once para llevarte cartas de la mesa y vacíala para hacer sur; tres niveles.",
    pl: "Układaj jedenaście, zbieraj karty ze stołu i zdobywaj sury; trzy poziomy.",
    fr: "Fais onze pour prendre les cartes de la table, et vide-la pour un sur ; trois niveaux.",
    ar: "أكمل أحد عشر لتأخذ أوراق الطاولة، وأفرغها لتسجّل سورًا؛ ثلاثة مستويات.",
    hi: "ग्यारह बनाकर मेज़ के पत्ते उठाएँ और मेज़ खाली करके सूर पाएँ; तीन स्तर।",
  },
  color: "#4A7C59",
  soft: "#E0EDE3",
  added: "2026-09-15",
  updated: "2026-09-15",
};
