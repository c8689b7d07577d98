/*
 * Holds the game's static description, with its name and summary in nine languages, and re-exports
 * the awards so that both can be imported from one module. The game's page passes the object to
 * openPage.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The annotation makes the compiler check every field against GameAbout. The name and the summary
 * have the same nine language keys, so a new language has to go into both to keep them matched.
 */
export const about: GameAbout = {
  id: "mancala",
  cat: "board",
  people: 2,
  name: {
    fa: "منقله",
    en: "Mancala",
    zh: "播棋",
    de: "Mancala",
    es: "Mancala",
    pl: "Mankala",
    fr: "Mancala",
    ar: "منقلة",
    hi: "मनकाला",
  },
  summary: {
    fa: "دانه‌ها را یکی‌یکی بکار و بیشترشان را به انبار خودت ببر؛ با هوش مصنوعی یا دونفره.",
    en: "Sow seeds pit by pit and bring most of them to your store; against the AI or a friend.",
    zh: "一坑一粒地播种，把更多种子收进自己的粮仓；可人机对战，也可双人对战。",
    de: "Säe Samen von Mulde zu Mulde und hol die meisten in deinen Speicher; gegen die KI oder zu zweit.",
    es: "Siembra hoyo a hoyo y reúne más semillas que el rival en tu granero; contra la IA o entre dos.",
    pl: "Siej ziarna dołek po dołku i zbierz ich najwięcej w spichlerzu; z SI albo we dwoje.",
    fr: "Sème tes graines trou par trou et remplis ton grenier ; contre l’IA ou à deux.",
    ar: "ابذر البذور حفرة بعد حفرة واجمع أكثرها في مخزنك؛ ضد الذكاء الاصطناعي أو مع صديق.",
    hi: "गड्ढे-गड्ढे बीज बोएँ और ज़्यादा बीज अपने भंडार में जमा करें; AI के साथ या दोस्त के साथ।",
  },
  color: "#B5838D",
  soft: "#F5E8EA",
  added: "2026-09-07",
  updated: "2026-09-07",
};
