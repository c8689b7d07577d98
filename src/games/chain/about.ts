/*
 * Describes the chain reaction game as plain data: its id, category, colours, and texts in nine
 * languages. It also passes on the game's awards, so both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` use the same nine language keys, so a new language needs an entry in both.
 * The summaries mention two to four colours, in step with `people`; if that limit changes, every
 * translation has to change with it.
 */
export const about: GameAbout = {
  id: "chain",
  cat: "board",
  people: 4,
  name: {
    fa: "واکنش زنجیره‌ای",
    en: "Chain Reaction",
    zh: "连锁反应",
    de: "Kettenreaktion",
    es: "Reacción en cadena",
    pl: "Reakcja łańcuchowa",
    fr: "Réaction en chaîne",
    ar: "التفاعل المتسلسل",
    hi: "चेन रिएक्शन",
  },
  summary: {
    fa: "خانه‌ها را پر کن تا بترکند و همهٔ صفحه را بگیر. دو تا چهار رنگ، با دوستان یا ربات‌ها.",
    en: "Fill cells until they burst and take the whole board. Two to four colours, people or bots.",
    zh: "填满格子引发爆炸，占领整个棋盘。两到四种颜色，真人或机器人。",
    de: "Fülle Felder, bis sie platzen, und erobere das Brett. Zwei bis vier Farben, Menschen oder Bots.",
    es: "Llena casillas hasta que estallen y conquista el tablero. De dos a cuatro colores, con personas o bots.",
    pl: "Napełniaj pola, aż wybuchną, i zajmij całą planszę. Od dwóch do czterech kolorów, ludzie lub boty.",
    fr: "Remplis les cases jusqu’à ce qu’elles éclatent et prends tout le plateau. Deux à quatre couleurs, humains ou bots.",
    ar: "املأ الخانات حتى تنفجر واستولِ على اللوحة كلها. من لونين إلى أربعة، مع أشخاص أو روبوتات.",
    hi: "खानों को फटने तक भरें और पूरा बोर्ड जीतें। दो से चार रंग, दोस्तों या बॉट के साथ।",
  },
  color: "#AE3A92",
  soft: "#F6E4F0",
  added: "2026-10-18",
  updated: "2026-10-18",
};
