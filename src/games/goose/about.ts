/*
 * Describes the goose game as plain data, with its names, summaries and colours, and passes on its
 * awards, so that both can be imported from one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and the summary cover the same nine languages, so a new one has to be added to both.
 * The Persian summary writes 63 in Persian digits.
 */
export const about: GameAbout = {
  id: "goose",
  cat: "board",
  people: 4,
  daily: false,
  name: {
    fa: "بازی غاز",
    en: "Goose Race",
    zh: "鹅棋",
    de: "Gänsespiel",
    es: "Juego de la oca",
    pl: "Wyścig gęsi",
    fr: "Jeu de l’oie",
    ar: "لعبة الإوزة",
    hi: "हंस दौड़",
  },
  summary: {
    fa: "دو تاس بریز و سوار بر غازها، مارپیچ را تا ۶۳ برو.",
    en: "Throw two dice and ride the geese round the spiral to 63.",
    zh: "掷两颗骰子，乘着鹅沿螺旋跑到第 63 格。",
    de: "Wirf zwei Würfel und reite auf den Gänsen durch die Spirale bis zur 63.",
    es: "Tira dos dados y recorre la espiral de oca en oca hasta el 63.",
    pl: "Rzuć dwiema kośćmi i pędź na gęsiach po spirali do pola 63.",
    fr: "Lance deux dés et file d’oie en oie sur la spirale jusqu’à 63.",
    ar: "ارمِ نردين واركب الإوز في المسار الحلزوني حتى 63.",
    hi: "दो पासे फेंकें और हंसों के सहारे घुमावदार रास्ते से 63 तक पहुँचें।",
  },
  color: "#6E3C70",
  soft: "#F0E3F0",
  added: "2026-11-15",
  updated: "2026-11-15",
};
