/*
 * Describes the Yellow Dwarf card game as plain data: its id, category, names, summaries, colours
 * and dates. The awards are exported again from here, so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` hold the same nine language keys, so a new language needs an entry in both.
 * The names are translated rather than kept in French, and each summary is a single sentence that
 * fits its own language's card terms.
 */
export const about: GameAbout = {
  id: "nainjaune",
  cat: "cards",
  people: 1,
  name: {
    fa: "کوتوله‌ی زرد",
    en: "Yellow Dwarf",
    zh: "黄矮人",
    de: "Gelber Zwerg",
    es: "Enano Amarillo",
    pl: "Żółty Karzeł",
    fr: "Nain Jaune",
    ar: "القزم الأصفر",
    hi: "पीला बौना",
  },
  summary: {
    fa: "بازی کارتی فرانسوی: ردیف‌ها را تا شاه پیش ببر، کارت‌های ویژه را بازی کن و ژتون جعبه‌ها را ببر.",
    en: "A French card game: run sequences up to the king, play the honours and win the boxes’ tokens.",
    zh: "法国纸牌游戏：把顺子接到 K，打出大牌，赢得格子里的筹码。",
    de: "Ein französisches Kartenspiel: Spiel Folgen bis zum König, leg die Ehrenkarten und gewinne die Chips der Fächer.",
    es: "Un juego de cartas francés: haz escaleras hasta el rey, juega los honores y gana las fichas de las casillas.",
    pl: "Francuska gra karciana: prowadź sekwensy do króla, zagrywaj honory i zgarniaj żetony z przegródek.",
    fr: "Un jeu de cartes français : monte les suites jusqu’au roi, joue les belles cartes et gagne les jetons des cases.",
    ar: "لعبة ورق فرنسية: تابع التسلسلات حتى الملك، والعب أوراق الشرف واكسب فيشات الصناديق.",
    hi: "फ़्रांस का ताश का खेल: बादशाह तक क्रम चलाएँ, ख़ास पत्ते चलें और खानों के चिप्स जीतें।",
  },
  color: "#100480",
  soft: "#E9E8F6",
  added: "2026-11-15",
  updated: "2026-11-15",
};
