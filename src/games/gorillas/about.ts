/*
 * Describes the gorillas game as plain data, with its name and summary in nine languages, and
 * passes its awards on so that both come from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The colour equals DAY.fur in art.ts, but as a separate copy, so changing one leaves the other as
 * it was.
 */
export const about: GameAbout = {
  id: "gorillas",
  cat: "skill",
  people: 2,
  name: {
    fa: "گوریل‌ها",
    en: "Gorillas",
    zh: "大猩猩",
    de: "Gorillas",
    es: "Gorilas",
    pl: "Goryle",
    fr: "Gorilles",
    ar: "الغوريلات",
    hi: "गोरिल्ला",
  },
  summary: {
    fa: "باد را بسنج و موز را از روی بام‌ها پرتاب کن.",
    en: "Read the wind and hurl a banana across the rooftops.",
    zh: "看准风向，把香蕉扔过楼顶。",
    de: "Achte auf den Wind und wirf die Banane über die Dächer.",
    es: "Calcula el viento y lanza un plátano sobre los tejados.",
    pl: "Oceń wiatr i rzuć bananem ponad dachami.",
    fr: "Jauge le vent et lance une banane par-dessus les toits.",
    ar: "احسب الرياح وارمِ موزة فوق الأسطح.",
    hi: "हवा भाँपें और छतों के पार केला फेंकें।",
  },
  color: "#6B4423",
  soft: "#F0E6DD",
  added: "2026-10-22",
  updated: "2026-10-22",
};
