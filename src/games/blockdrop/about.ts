/*
 * Holds the block game's catalogue data: id, category, colours, dates, and its name and summary in
 * nine languages. It passes the awards on, so one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries state the goals of 40 and 100 lines in words of their own; they have to follow
 * SPRINT_LINES and MARATHON_LINES in the engine if those change.
 */
export const about: GameAbout = {
  id: "blockdrop",
  cat: "skill",
  people: 1,
  name: {
    fa: "بلوک‌ریز",
    en: "Block Drop",
    zh: "落块",
    de: "Blocksturz",
    es: "Lluvia de bloques",
    pl: "Block Drop",
    fr: "Chute de blocs",
    ar: "الكتل المتساقطة",
    hi: "गिरते ब्लॉक",
  },
  summary: {
    fa: "تکه‌هایی را که می‌افتند در ردیف‌های پر بچین: ۴۰ خط سرعتی یا ماراتن ۱۰۰ خطی.",
    en: "Fit falling pieces into full rows, in a 40-line sprint or a 100-line marathon.",
    zh: "把落下的方块拼成整行：40 行竞速或 100 行马拉松。",
    de: "Füge fallende Teile zu vollen Reihen zusammen: im Sprint über 40 oder im Marathon über 100.",
    es: "Encaja las piezas que caen en filas completas: sprint de 40 líneas o maratón de 100.",
    pl: "Układaj spadające klocki w pełne linie: sprint na 40 albo maraton na 100.",
    fr: "Complète des lignes avec les pièces qui tombent : sprint de 40 ou marathon de 100.",
    ar: "رتّب القطع المتساقطة في صفوف كاملة: سباق من 40 خطًا أو ماراثون من 100 خط.",
    hi: "गिरते टुकड़ों से पंक्तियाँ भरें: 40 पंक्तियों की स्प्रिंट या 100 की मैराथन।",
  },
  color: "#4F6BD8",
  soft: "#E4E9F9",
  added: "2026-09-25",
  updated: "2026-09-25",
};
