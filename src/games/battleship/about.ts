/*
 * Describes the game as plain data, with its id, category, colours and dates, and passes on its
 * awards so that both come from one import. The name and the summary are each keyed by the same
 * nine language codes, so a new language needs an entry in both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

export const about: GameAbout = {
  id: "battleship",
  cat: "board",
  people: 1,
  name: {
    fa: "نبرد دریایی",
    en: "Battleship",
    zh: "海战棋",
    de: "Schiffe versenken",
    es: "Batalla naval",
    pl: "Statki",
    fr: "Bataille navale",
    ar: "معركة بحرية",
    hi: "युद्धपोत",
  },
  summary: {
    fa: "ناوگانت را پنهان کن و ناوگان حریف را زودتر پیدا و غرق کن.",
    en: "Hide your fleet, then find and sink your rival’s first.",
    zh: "藏好你的舰队，抢先找到并击沉对手的舰队。",
    de: "Versteck deine Flotte und versenke die des Gegners zuerst.",
    es: "Esconde tu flota y hunde antes la de tu rival.",
    pl: "Ukryj swoją flotę i zatop flotę rywala, zanim on zatopi twoją.",
    fr: "Cache ta flotte, puis trouve et coule d’abord celle du rival.",
    ar: "أخفِ أسطولك، ثم اعثر على أسطول خصمك وأغرقه أولًا.",
    hi: "अपना बेड़ा छिपाएँ और प्रतिद्वंद्वी का बेड़ा पहले ढूँढकर डुबोएँ।",
  },
  color: "#3A7AAA",
  soft: "#DDEAF4",
  added: "2026-09-14",
  updated: "2026-10-30",
  link: true,
};
