/*
 * Describes the game as plain data, with its name and summary in nine languages, and passes on
 * `awards` so that both can be imported from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The page hands this object to `openPage` and also uses `color` as one of its celebration
 * colours, so a new value shows up there too.
 */
export const about: GameAbout = {
  id: "peak",
  cat: "cards",
  people: 1,
  name: {
    fa: "zev",
    en: "Davu",
    zh: "登顶",
    de: "Gipfel",
    es: "Cumbre",
    pl: "Szczyt",
    fr: "Sommet",
    ar: "القمة",
    hi: "शिखर",
  },
  summary: {
    fa: "با کارت‌های بزرگ‌تر کوچک‌ترها را بینداز و زودتر از همه دستت را خالی کن.",
    en: "Play higher cards to knock lower ones down and be first to empty your hand.",
    zh: "用大牌击落小牌，抢先出完手牌。",
    de: "Wirf mit höheren Karten die niedrigeren um und werde zuerst alle Karten los.",
    es: "Tumba las cartas bajas con otras más altas y quédate sin cartas antes que nadie.",
    pl: "Strącaj niższe karty wyższymi i pozbądź się kart przed innymi.",
    fr: "Fais tomber les cartes faibles avec de plus fortes et vide ta main en premier.",
    ar: "العب أوراقًا أعلى لتُسقط الأدنى، وكن أول من يفرغ يده.",
    hi: "बड़े पत्तों से छोटे पत्ते गिराएँ और सबसे पहले अपने पत्ते ख़त्म करें।",
  },
  color: "#786054",
  soft: "#F1E8E4",
  added: "2026-11-01",
  updated: "2026-11-01",
};
