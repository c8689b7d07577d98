/*
 * Describes the game as plain data and passes on its awards, so that a single import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages, so a new language needs an entry in each.
 * The Polish name means "arrows" and is no translation of the English one.
 */
export const about: GameAbout = {
  id: "wayout",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "راه دررو",
    en: "Way Out",
    zh: "出路",
    de: "Ausweg",
    es: "Salida",
    pl: "Strzałki",
    fr: "Sortie",
    ar: "طريق الخروج",
    hi: "निकास",
  },
  summary: {
    fa: "همهٔ پیکان‌ها را، هر کدام وقتی راهش باز است، از صفحه بیرون بفرست؛ مرحله پشت مرحله.",
    en: "Send every arrow off the board, each when its way is clear, level after level.",
    zh: "趁前方畅通时把箭头一支支送出盘面，一关接一关。",
    de: "Schicke jeden Pfeil vom Spielfeld, sobald sein Weg frei ist, Level um Level.",
    es: "Saca cada flecha del tablero cuando tenga el camino libre, nivel tras nivel.",
    pl: "Wypuść z planszy każdą strzałkę, gdy ma wolną drogę, poziom za poziomem.",
    fr: "Fais sortir chaque flèche quand sa voie est libre, niveau après niveau.",
    ar: "أخرج كل سهم من اللوحة حين يخلو طريقه، مرحلة بعد مرحلة.",
    hi: "रास्ता साफ़ होने पर हर तीर को बोर्ड से बाहर भेजें, लेवल दर लेवल।",
  },
  color: "#8E6390",
  soft: "#F0E7F1",
  added: "2026-10-07",
  updated: "2026-10-07",
};
