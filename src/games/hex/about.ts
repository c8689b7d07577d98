/*
 * Describes Hex as plain data, with its category, number of players, names, summaries and colours,
 * and passes on the game's awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and the summary carry the same nine language keys, so a language that is added or
 * removed has to change in both.
 */
export const about: GameAbout = {
  id: "hex",
  cat: "board",
  people: 2,
  name: {
    fa: "هگز",
    en: "Hex",
    zh: "六贯棋",
    de: "Hex",
    es: "Hex",
    pl: "Hex",
    fr: "Hex",
    ar: "هِكس",
    hi: "हेक्स",
  },
  summary: {
    fa: "دو لبهٔ خودت را با زنجیری از مهره‌ها به هم برسان. دونفره یا با ربات.",
    en: "Join your two sides with a chain of stones. Two players or versus the bot.",
    zh: "用一串棋子连通你的两条边。可双人对战，也可对战机器人。",
    de: "Verbinde deine beiden Seiten mit einer Kette aus Steinen. Zu zweit oder gegen den Bot.",
    es: "Une tus dos lados con una cadena de piedras. Entre dos o contra el bot.",
    pl: "Połącz swoje dwa boki łańcuchem kamieni. We dwoje albo z botem.",
    fr: "Relie tes deux bords par une chaîne de pierres. À deux ou contre le bot.",
    ar: "صِل جانبيك بسلسلة من الأحجار. بين لاعبَين أو ضد الروبوت.",
    hi: "गोटियों की कड़ी से अपने दोनों किनारे जोड़ें। दो खिलाड़ी या बॉट के साथ।",
  },
  color: "#AB0000",
  soft: "#F2D9D9",
  added: "2026-11-14",
  updated: "2026-11-14",
};
