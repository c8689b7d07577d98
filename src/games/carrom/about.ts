/*
 * Describes the game with an id, a category, names and summaries in nine languages, colours and
 * dates, and re-exports its awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The drawing code reads `color` too, for the rim of a striker that stands free, so a new colour
 * here also changes that piece on the board.
 */
export const about: GameAbout = {
  id: "carrom",
  cat: "skill",
  people: 2,
  name: {
    fa: "کاروم",
    en: "Carrom",
    zh: "克朗棋",
    de: "Carrom",
    es: "Carrom",
    pl: "Carrom",
    fr: "Carrom",
    ar: "الكيرم",
    hi: "कैरम",
  },
  summary: {
    fa: "مهره‌هایت را در سوراخ‌های گوشه بینداز و ملکه را بپوشان.",
    en: "Flick your coins into the corner pockets and cover the queen.",
    zh: "把你的棋子弹进角袋，并确认皇后。",
    de: "Schnipp deine Steine in die Ecklöcher und bestätige die Königin.",
    es: "Mete tus fichas en las troneras de las esquinas y cubre la reina.",
    pl: "Wbijaj swoje pionki do łuz w rogach i pokryj królową.",
    fr: "Envoie tes pions dans les poches des coins et couvre la reine.",
    ar: "أسقط قطعك في جيوب الزوايا وغطِّ الملكة.",
    hi: "अपनी गोटियाँ कोनों की पॉकेट में डालें और रानी को कवर करें।",
  },
  color: "#8C5464",
  soft: "#F3E6EA",
  added: "2026-11-06",
  updated: "2026-11-06",
};
