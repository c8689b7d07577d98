/*
 * Holds the name and the summary of the game in nine languages, with its category, player count,
 * colours and dates, and passes on its awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` cover the same nine languages, so a new language needs an entry in both.
 * The summary speaks of a shared trait; by `shares` in the board code, a trait that all four
 * pieces lack counts as well.
 */
export const about: GameAbout = {
  id: "fourfold",
  cat: "board",
  people: 2,
  name: {
    fa: "چهارگانه",
    en: "Fourfold",
    zh: "四同棋",
    de: "Vierfalt",
    es: "Cuádruple",
    pl: "Czworaki",
    fr: "Quadruple",
    ar: "الرباعية",
    hi: "चौगुना",
  },
  summary: {
    fa: "مهره‌ای را که حریف باید بگذارد تو به او می‌دهی؛ چهار مهره در یک خط با یک ویژگی مشترک یعنی برد.",
    en: "Hand your opponent the piece they must place; four in a line sharing a trait wins.",
    zh: "对手要下的棋子由你来选；一线四子有共同特征即获胜。",
    de: "Gib deinem Gegner den Stein, den er setzen muss; vier in einer Reihe mit gleichem Merkmal gewinnen.",
    es: "Dale a tu rival la pieza que debe colocar; gana una línea de cuatro con un rasgo en común.",
    pl: "Podaj rywalowi pionek, który musi postawić; wygrywa linia czterech o wspólnej cesze.",
    fr: "Donne à ton rival la pièce qu’il doit poser ; quatre alignées avec un trait commun gagnent.",
    ar: "ناول خصمك القطعة التي عليه وضعها؛ أربع قطع في خط تجمعها صفة تعني الفوز.",
    hi: "प्रतिद्वंद्वी को वह गोटी दें जो उसे रखनी होगी; एक साझा गुण वाली चार की रेखा जिताती है।",
  },
  color: "#584A5A",
  soft: "#EEE8EC",
  added: "2026-11-15",
  updated: "2026-11-15",
};
