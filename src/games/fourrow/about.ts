/*
 * Holds the game's catalogue data as plain values: its id, category, number of people, colours,
 * and a name and summary in nine languages. It also passes awards on, so an importer gets both
 * from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The page script hands this object to openPage together with the game's texts.
 */
export const about: GameAbout = {
  id: "fourrow",
  cat: "board",
  people: 2,
  name: {
    fa: "چهار در ردیف",
    en: "Four in a Row",
    zh: "四子连线",
    de: "Vier in einer Reihe",
    es: "Cuatro en línea",
    pl: "Cztery w rzędzie",
    fr: "Quatre en ligne",
    ar: "أربعة في صف",
    hi: "चार की कतार",
  },
  summary: {
    fa: "مهره بینداز و زودتر از حریف چهار تا را ردیف کن.",
    en: "Drop discs and line up four before the other side does.",
    zh: "投下棋子，抢在对手之前连成四子。",
    de: "Wirf Steine ein und bring vier in eine Reihe, bevor es dein Gegner schafft.",
    es: "Deja caer fichas y alinea cuatro antes que tu rival.",
    pl: "Wrzucaj pionki i ułóż cztery w linii, zanim zrobi to rywal.",
    fr: "Fais tomber tes pions et aligne-en quatre avant ton rival.",
    ar: "أسقط الأقراص وصُفَّ أربعة منها قبل خصمك.",
    hi: "गोटियाँ गिराएँ और प्रतिद्वंद्वी से पहले चार की कतार बनाएँ।",
  },
  color: "#703080",
  soft: "#F0E2F3",
  added: "2026-10-31",
  updated: "2026-10-31",
};
