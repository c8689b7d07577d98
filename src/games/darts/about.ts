import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` carry the same nine languages, so a change to the rules must reach all the
 * summaries. The Persian one writes 501 in its own digits, and a search for "501" won't find it.
 */
export const about: GameAbout = {
  id: "darts",
  cat: "skill",
  people: 2,
  name: {
    fa: "دارت",
    en: "Darts",
    zh: "飞镖",
    de: "Darts",
    es: "Dardos",
    pl: "Rzutki",
    fr: "Fléchettes",
    ar: "رمي السهام",
    hi: "डार्ट्स",
  },
  summary: {
    fa: "از ۵۰۱ کم کن و با یک دوبل تمام کن.",
    en: "Count down from 501 and finish on a double.",
    zh: "从 501 分往下减，以双倍区收尾。",
    de: "Spiel von 501 herunter und beende die Partie mit einem Doppel.",
    es: "Resta desde 501 y cierra con un doble.",
    pl: "Zejdź z 501 do zera i zakończ podwójnym polem.",
    fr: "Pars de 501 et termine sur un double.",
    ar: "اطرح من 501 وأنهِ اللعب برمية مزدوجة.",
    hi: "501 से घटाते जाएँ और डबल पर ख़त्म करें।",
  },
  color: "#B8322A",
  soft: "#F8E3E0",
  added: "2026-10-18",
  updated: "2026-10-18",
};
