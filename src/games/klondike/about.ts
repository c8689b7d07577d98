/*
 * Describes the game as plain data, without logic, and passes `awards` on so that both can be
 * imported from one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same nine language keys, so a new language belongs in both. The
 * summaries speak of drawing one or three cards, the two values that `deal` in the engine allows
 * for `draw`.
 */
export const about: GameAbout = {
  id: "klondike",
  cat: "cards",
  people: 1,
  name: {
    fa: "سالیتر",
    en: "Klondike",
    zh: "克朗代克",
    de: "Klondike",
    es: "Solitario",
    pl: "Klondike",
    fr: "Klondike",
    ar: "كلوندايك",
    hi: "क्लोंडाइक",
  },
  summary: {
    fa: "سالیتر کلاسیک: هر خال را از آس تا شاه بچین؛ با کشیدن یک یا سه کارت.",
    en: "Classic solitaire: build each suit from ace to king; draw one or three.",
    zh: "经典纸牌接龙：每种花色从 A 排到 K，可翻一张或三张。",
    de: "Klassische Patience: Leg jede Farbe vom Ass bis zum König; zieh eine oder drei Karten.",
    es: "El solitario clásico: ordena cada palo del as al rey; roba una o tres cartas.",
    pl: "Klasyczny pasjans: ułóż każdy kolor od asa do króla; dobieraj jedną lub trzy karty.",
    fr: "Le solitaire classique : monte chaque couleur de l’as au roi ; pioche une ou trois cartes.",
    ar: "السوليتير الكلاسيكي: رتّب كل نوع من الآس إلى الملك، واسحب ورقة أو ثلاثًا.",
    hi: "क्लासिक सॉलिटेयर: हर सूट को इक्के से बादशाह तक सजाएँ; एक या तीन पत्ते खींचें।",
  },
  color: "#408040",
  soft: "#E0EFDC",
  added: "2026-10-22",
  updated: "2026-10-23",
};
