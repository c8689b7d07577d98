/*
 * Describes the peg game as plain data, with names and summaries by language, and passes its
 * awards on so that both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The id is also the key for the daily draw in page.ts and for the best score and daily result in
 * result.ts, so changing it would cut the game off from what is stored under the old one.
 */
export const about: GameAbout = {
  id: "peg",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "میخ‌پران",
    en: "Peg Solitaire",
    zh: "孔明棋",
    de: "Solitär",
    es: "Senku",
    pl: "Samotnik",
    fr: "Solitaire à billes",
    ar: "قفز الأوتاد",
    hi: "पेग सॉलिटेयर",
  },
  summary: {
    fa: "میخ‌ها را از روی هم بپران تا فقط یکی بماند؛ چه بهتر که در مرکز.",
    en: "Jump peg over peg until only one is left, best of all in the centre.",
    zh: "棋子跳过棋子，直到只剩一颗，留在正中最完美。",
    de: "Spring Stift über Stift, bis nur einer bleibt, am besten in der Mitte.",
    es: "Salta ficha sobre ficha hasta que solo quede una, mejor aún en el centro.",
    pl: "Przeskakuj pionkami przez pionki, aż zostanie jeden, najlepiej na środku.",
    fr: "Fais sauter les billes jusqu’à n’en garder qu’une, au centre si possible.",
    ar: "اقفز بوتد فوق وتد حتى يبقى واحد فقط، والأفضل أن يكون في المركز.",
    hi: "गोटी के ऊपर से गोटी कुदाएँ जब तक एक ही न बचे, सबसे अच्छा हो कि बीच में।",
  },
  color: "#9AA84A",
  soft: "#EEF1DB",
  added: "2026-09-11",
  updated: "2026-09-11",
};
