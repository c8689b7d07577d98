/*
 * Holds the fixed facts about this card game, with no logic: its id, category, colours, dates, and
 * its name and summary in nine languages. It also passes on the awards, so one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and summary maps have the same nine language keys, so a new language belongs in both.
 * Dates are written year first, which lets them sort correctly as plain text.
 */
export const about: GameAbout = {
  id: "crazyeights",
  cat: "cards",
  people: 1,
  name: {
    fa: "هفت خبیث",
    en: "Crazy Eights",
    zh: "疯狂八",
    de: "Verrückte Acht",
    es: "Ocho loco",
    pl: "Makao",
    fr: "Huit américain",
    ar: "السبعة الماكرة",
    hi: "क्रेज़ी एट्स",
  },
  summary: {
    fa: "هم‌خال یا هم‌عدد بازی کن و زودتر از همه دستت را خالی کن؛ با قانون‌های ایرانی یا بین‌المللی.",
    en: "Match the suit or rank and be first to empty your hand; Iranian or international rules.",
    zh: "跟花色或点数，抢先出完手牌；可选伊朗或国际规则。",
    de: "Leg gleiche Farbe oder gleichen Wert und werde zuerst alle Karten los; iranische oder internationale Regeln.",
    es: "Sigue el palo o el valor y quédate sin cartas antes que nadie; reglas iraníes o internacionales.",
    pl: "Dokładaj do koloru lub wartości i pozbądź się kart przed innymi; zasady irańskie lub międzynarodowe.",
    fr: "Suis la couleur ou la valeur et vide ta main en premier ; règles iraniennes ou internationales.",
    ar: "طابق النوع أو الرتبة وكن أول من يفرغ يده؛ بالقواعد الإيرانية أو الدولية.",
    hi: "सूट या अंक मिलाएँ और सबसे पहले पत्ते ख़त्म करें; ईरानी या अंतरराष्ट्रीय नियम।",
  },
  color: "#A06420",
  soft: "#F6E7D2",
  added: "2026-10-22",
  updated: "2026-10-22",
};
