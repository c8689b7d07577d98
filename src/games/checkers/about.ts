/*
 * Describes the game to the rest of the program as plain data: its id, category, number of people,
 * names, summaries, colours and dates. It passes the awards through as well, so an importer gets
 * both from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages, so adding a language means a new entry in
 * both.
 */
export const about: GameAbout = {
  id: "checkers",
  cat: "board",
  people: 2,
  name: {
    fa: "چکرز",
    en: "Checkers",
    zh: "西洋跳棋",
    de: "Dame",
    es: "Damas",
    pl: "Warcaby",
    fr: "Dames",
    ar: "الداما",
    hi: "चेकर्स",
  },
  summary: {
    fa: "بپر، بزن و شاه شو؛ با سه جور قانون، با هوش مصنوعی یا دونفره.",
    en: "Jump, capture and crown your pieces: three rule sets, against the AI or for two players.",
    zh: "跳吃、升王：三种规则，人机对战或双人对战。",
    de: "Springen, schlagen, krönen: drei Regelwerke, gegen die KI oder zu zweit.",
    es: "Salta, captura y corona: tres reglamentos, contra la IA o entre dos.",
    pl: "Skacz, bij i zdobywaj damki: trzy zestawy zasad, z SI albo we dwoje.",
    fr: "Saute, prends et va à dame : trois variantes, contre l’IA ou à deux.",
    ar: "اقفز وأسِر وتوّج قطعك: ثلاثة أنماط من القواعد، ضد الذكاء الاصطناعي أو بين لاعبَين.",
    hi: "कूदें, मारें और राजा बनाएँ: तीन तरह के नियम, AI के साथ या दो खिलाड़ी।",
  },
  color: "#B82066",
  soft: "#F8DFEA",
  added: "2026-10-21",
  updated: "2026-10-21",
};
