/*
 * Holds the blackjack game's catalogue data: id, category, colours, dates, and its name and
 * summary in nine languages. It passes the awards on, so one import gives both. The page uses
 * `about.id` as the key for its statistics and daily records, and the Persian name in the text
 * that a player shares.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

export const about: GameAbout = {
  id: "blackjack",
  cat: "cards",
  people: 1,
  name: {
    fa: "بیست‌ویک",
    en: "Blackjack",
    zh: "二十一点",
    de: "Blackjack",
    es: "Blackjack",
    pl: "Oczko",
    fr: "Vingt-et-un",
    ar: "واحد وعشرون",
    hi: "ब्लैकजैक",
  },
  summary: {
    fa: "از بانکدار به ۲۱ نزدیک‌تر شو: یک بازی ده‌دستی، بدون شرط‌بندی.",
    en: "Get closer to 21 than the dealer: a ten-hand match, with no betting.",
    zh: "比庄家更接近 21 点：十局定胜负，不下注。",
    de: "Komm näher an 21 als der Dealer: zehn Runden, ohne Einsatz.",
    es: "Acércate a 21 más que el crupier: diez manos, sin apuestas.",
    pl: "Zbliż się do 21 bardziej niż krupier: dziesięć rozdań, bez stawek.",
    fr: "Sois plus près de 21 que le croupier : dix donnes, sans mise.",
    ar: "اقترب من 21 أكثر من الموزّع: عشرة توزيعات بلا رهان.",
    hi: "डीलर से ज़्यादा 21 के पास पहुँचें: दस बाज़ियों का मैच, बिना दाँव के।",
  },
  color: "#2E7D5B",
  soft: "#DDEEE5",
  added: "2026-10-08",
  updated: "2026-10-08",
};
