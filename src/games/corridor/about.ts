/*
 * Describes the corridor game as plain data, with its texts in nine languages, and passes on its
 * awards from the neighbouring module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same language codes, so a language added to one needs a text in
 * the other. Each summary mentions both two players and the bot, so a change to the ways of
 * playing affects all nine.
 */
export const about: GameAbout = {
  id: "corridor",
  cat: "board",
  people: 2,
  name: {
    fa: "راهرو",
    en: "Corridor",
    zh: "走廊",
    de: "Korridor",
    es: "Pasillo",
    pl: "Korytarz",
    fr: "Couloir",
    ar: "الممر",
    hi: "गलियारा",
  },
  summary: {
    fa: "مهره‌ات را به آن سوی صفحه برسان و با دیوار راه حریف را دور کن. دونفره یا با ربات.",
    en: "Race your pawn across the board and slow the other with walls. Two players or versus the bot.",
    zh: "抢先走到对面，用墙让对手绕路。可双人对战，也可对战机器人。",
    de: "Lauf zur anderen Seite und verlängere den Weg des Gegners mit Wänden. Zu zweit oder gegen den Bot.",
    es: "Cruza el tablero y alarga con muros el camino del rival. Entre dos o contra el bot.",
    pl: "Przejdź na drugą stronę i wydłużaj ścianami drogę rywala. We dwoje albo z botem.",
    fr: "Traverse le plateau et rallonge le chemin du rival avec des murs. À deux ou contre le bot.",
    ar: "اعبر اللوحة بقطعتك وأطِل طريق خصمك بالجدران. بين لاعبَين أو ضد الروبوت.",
    hi: "अपनी गोटी पार ले जाएँ और दीवारों से प्रतिद्वंद्वी का रास्ता लंबा करें। दो खिलाड़ी या बॉट के साथ।",
  },
  color: "#E80450",
  soft: "#FCD9E5",
  added: "2026-10-25",
  updated: "2026-10-25",
};
