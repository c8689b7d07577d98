/*
 * Describes Hokm for a list of games: its id, category, colours and dates, with its name and a
 * one-line summary in nine languages.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries repeat numbers that the code keeps elsewhere: seven is TRICKS_TO_WIN in the rules,
 * and 3 or 7 points are TARGETS in the view. Changing either there means changing all nine
 * sentences here.
 */
export const about: GameAbout = {
  id: "hokm",
  cat: "cards",
  people: 1,
  name: {
    fa: "حکم",
    en: "Hokm",
    zh: "霍克姆",
    de: "Hokm",
    es: "Hokm",
    pl: "Hokm",
    fr: "Hokm",
    ar: "حُكم",
    hi: "हुक्म",
  },
  summary: {
    fa: "حکم کن و با یارت هفت دست بگیر؛ در سه سطح، تا ۳ یا ۷ امتیاز.",
    en: "Name trump and take seven tricks with your partner; three bot levels, to 3 or 7 points.",
    zh: "定主牌，和搭档一起拿下七墩；三种难度，3 分或 7 分制。",
    de: "Bestimme den Trumpf und hol mit deinem Partner sieben Stiche; drei Stufen, bis 3 oder 7 Punkte.",
    es: "Elige el triunfo y gana siete bazas con tu compañero; tres niveles, a 3 o 7 puntos.",
    pl: "Wybierz atu i weź z partnerem siedem lew; trzy poziomy, do 3 lub 7 punktów.",
    fr: "Choisis l’atout et fais sept plis avec ton partenaire ; trois niveaux, en 3 ou 7 points.",
    ar: "اختر الحكم وخذ سبع لمّات مع شريكك؛ ثلاثة مستويات، إلى 3 أو 7 نقاط.",
    hi: "तुरुप चुनें और साथी के साथ सात हाथ बनाएँ; तीन स्तर, 3 या 7 अंक तक।",
  },
  color: "#9C3D54",
  soft: "#F5E0E5",
  added: "2026-10-09",
  updated: "2026-10-09",
};
