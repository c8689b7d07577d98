/*
 * Describes the trio game as plain data, with its name and summary in the same nine languages, and
 * passes on `awards`, so that both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries promise ten trios or the whole deck, which are the engine's two modes. Its test
 * expects a `short` game to end at 10, so a change of that number has to reach all nine texts.
 */
export const about: GameAbout = {
  id: "trio",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "سه‌تایی",
    en: "Trio",
    zh: "三连组",
    de: "Trio",
    es: "Trío",
    pl: "Trójka",
    fr: "Trio",
    ar: "الثلاثية",
    hi: "तिकड़ी",
  },
  summary: {
    fa: "سه کارتی را پیدا کن که در هر ویژگی یا یکسان‌اند یا متفاوت؛ ده سه‌تایی یا کل دسته.",
    en: "Spot three cards that are all alike or all different: ten trios, or the whole deck.",
    zh: "找出每项特征全同或全不同的三张牌：找十组，或打完一整副牌。",
    de: "Finde drei Karten, die in allem gleich oder ganz verschieden sind: zehn Trios oder alle Karten.",
    es: "Encuentra tres cartas todas iguales o todas distintas: diez tríos o la baraja entera.",
    pl: "Wypatrz trzy karty o cechach takich samych lub całkiem różnych: dziesięć trójek albo cała talia.",
    fr: "Repère trois cartes toutes pareilles ou toutes différentes : dix trios ou tout le paquet.",
    ar: "اعثر على ثلاث أوراق متماثلة كلها أو مختلفة كلها: عشر ثلاثيات أو الرزمة كاملة.",
    hi: "ऐसे तीन पत्ते खोजें जो सब एक जैसे या सब अलग हों: दस तिकड़ियाँ या पूरी गड्डी।",
  },
  color: "#6C00FC",
  soft: "#ECE0FF",
  added: "2026-10-30",
  updated: "2026-10-30",
};
