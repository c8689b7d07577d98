/*
 * Describes a single-player skill game as plain data: its id, its category, its texts by language,
 * its colours and its dates. The awards are passed on from their own module, so one import gives
 * both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same nine language codes; a new language needs an entry in both.
 */
export const about: GameAbout = {
  id: "ridavivor",
  cat: "skill",
  people: 1,
  name: {
    fa: "vazerev",
    en: "Ridavivor",
    zh: "zire",
    de: "Viravarizavu",
    es: "Zurerorarove",
    pl: "Dazarazi dazaro",
    fr: "Veridu-vazodov",
    ar: "vize rirudi",
    hi: "Ridavivor",
  },
  summary: {
    fa: "با گاز و ترمز از تپه‌ها بگذر، سوخت بردار و روی چرخ‌ها فرود بیا.",
    en: "Drive over the hills with gas and brake, pick up fuel and land on your wheels.",
    zh: "踩油门、踩刹车翻越山丘，捡燃料，让车轮着地。",
    de: "Fahr mit Gas und Bremse über die Hügel, sammle Treibstoff und lande auf den Rädern.",
    es: "Cruza las colinas acelerando y frenando, recoge combustible y cae sobre las ruedas.",
    pl: "Pokonuj wzgórza, dodając gazu i hamując, zbieraj paliwo i ląduj na kołach.",
    fr: "Franchis les collines en accélérant et en freinant, ramasse du carburant et retombe sur tes roues.",
    ar: "اعبر التلال بالتسارع والفرامل، واجمع الوقود واهبط على عجلاتك.",
    hi: "रेस और ब्रेक से पहाड़ियाँ पार करें, ईंधन उठाएँ और पहियों पर उतरें।",
  },
  color: "#0C5700",
  soft: "#E3F0DF",
  added: "2026-11-07",
  updated: "2026-11-07",
};
