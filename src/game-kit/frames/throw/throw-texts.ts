import type { Strings } from "../../../core/language/locale";
import { sidesTexts } from "../../panels/two-sides-texts";

const en = {
  ...sidesTexts.en,
  newMatch: "New match",
  yourTurn: "Your turn",
  turnOf: "{n}'s turn",
  draw: "A draw",
};

/** What all games of throws say alike. A game's own texts take them in. */
export const throwTexts = {
  en,
  fa: {
    ...sidesTexts.fa,
    newMatch: "بازی تازه",
    yourTurn: "نوبت توست",
    turnOf: "نوبت {n}",
    draw: "مساوی",
  },
  zh: {
    ...sidesTexts.zh,
    newMatch: "新对局",
    yourTurn: "轮到你了",
    turnOf: "轮到 {n}",
    draw: "平局",
  },
  de: {
    ...sidesTexts.de,
    newMatch: "Neue Partie",
    yourTurn: "Du bist dran",
    turnOf: "{n} ist dran",
    draw: "Unentschieden",
  },
  es: {
    ...sidesTexts.es,
    newMatch: "Nueva partida",
    yourTurn: "Te toca",
    turnOf: "Turno de {n}",
    draw: "Empate",
  },
  pl: {
    ...sidesTexts.pl,
    newMatch: "Nowa partia",
    yourTurn: "Twoja kolej",
    turnOf: "Gra {n}",
    draw: "Remis",
  },
  fr: {
    ...sidesTexts.fr,
    newMatch: "Nouvelle partie",
    yourTurn: "À toi",
    turnOf: "{n} joue",
    draw: "Match nul",
  },
  ar: {
    ...sidesTexts.ar,
    newMatch: "مباراة جديدة",
    yourTurn: "دورك",
    turnOf: "دور {n}",
    draw: "تعادل",
  },
  hi: {
    ...sidesTexts.hi,
    newMatch: "नया मैच",
    yourTurn: "आपकी बारी",
    turnOf: "{n} की बारी",
    draw: "बराबरी",
  },
} satisfies Strings<keyof typeof en>;

export type ThrowText = keyof typeof en;
