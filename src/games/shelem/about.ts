/*
 * Describes the game to the rest of the program: its id, category, texts by language, colours and
 * dates, with the awards exported beside it.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The targets in each summary, 505 and 1165, have to agree with TARGETS in page.ts and with
 * newMatch in rules.ts, which turns every target other than 1165 into 505.
 */
export const about: GameAbout = {
  id: "shelem",
  cat: "cards",
  people: 1,
  name: {
    fa: "شلم",
    en: "Shelem",
    zh: "谢勒姆",
    de: "Shelem",
    es: "Shelem",
    pl: "Shelem",
    fr: "Shelem",
    ar: "شِلِم",
    hi: "शेलेम",
  },
  summary: {
    fa: "بخوان، حکم کن و با یارت به تعهدت برس؛ تا ۵۰۵ یا ۱۱۶۵ امتیاز.",
    en: "Bid, name trump and make your contract with your partner; to 505 or 1165 points.",
    zh: "叫分、定主牌，和搭档一起完成定约；505 分或 1165 分制。",
    de: "Reize, bestimme den Trumpf und erfülle mit deinem Partner den Kontrakt; bis 505 oder 1165 Punkte.",
    es: "Apuesta, elige el triunfo y cumple el contrato con tu compañero; a 505 o 1165 puntos.",
    pl: "Licytuj, wybierz atu i ugraj z partnerem kontrakt; do 505 lub 1165 punktów.",
    fr: "Enchéris, choisis l’atout et réussis ton contrat avec ton partenaire ; en 505 ou 1165 points.",
    ar: "زايد واختر الحكم وحقّق تعهدك مع شريكك؛ إلى 505 أو 1165 نقطة.",
    hi: "बोली लगाएँ, तुरुप चुनें और साथी के साथ बोली पूरी करें; 505 या 1165 अंक तक।",
  },
  color: "#2D8627",
  soft: "#DFF0DC",
  added: "2026-10-22",
  updated: "2026-10-22",
};
