/*
 * Holds backgammon's catalogue entry, with its name and summary in the same nine languages, and
 * passes on its awards, without which src/games/awards.ts throws.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The `id` is also the game's key in AWARDS and its word in AWARD_ORDER. If it changes here alone,
 * the game drops to the end of the awards table.
 */
export const about: GameAbout = {
  id: "backgammon",
  cat: "board",
  people: 2,
  name: {
    fa: "تخته‌نرد",
    en: "Backgammon",
    zh: "双陆棋",
    de: "Backgammon",
    es: "Backgammon",
    pl: "Backgammon",
    fr: "Backgammon",
    ar: "طاولة الزهر",
    hi: "बैकगैमन",
  },
  summary: {
    fa: "تاس بریز، بزن، خانه ببند و زودتر مهره‌هایت را بردار؛ با هوش مصنوعی یا یک دوست.",
    en: "Roll, hit, block and bear off first; against the AI or a friend.",
    zh: "掷骰、击子、封位，抢先移出全部棋子；与 AI 或朋友对弈。",
    de: "Würfeln, schlagen, blockieren und zuerst abtragen; gegen die KI oder zu zweit.",
    es: "Tira, captura, bloquea y saca tus fichas primero; contra la IA o un amigo.",
    pl: "Rzucaj, zbijaj, blokuj i zdejmij pionki przed rywalem; z SI albo we dwoje.",
    fr: "Lance, frappe, bloque et sors tes pions en premier ; contre l’IA ou un ami.",
    ar: "ارمِ النرد واضرب وأغلق الخانات وأخرج أحجارك أولًا؛ ضد الذكاء الاصطناعي أو صديق.",
    hi: "पासे फेंकें, मारें, रास्ता रोकें और गोटियाँ पहले निकालें; AI से या दोस्त से।",
  },
  color: "#A47551",
  soft: "#F3E8DE",
  added: "2026-09-12",
  updated: "2026-10-30",
};
