/*
 * Describes the game as plain data: its id, category and player count, its name and a one-sentence
 * summary in nine languages, two colours and two dates. The awards are re-exported beside it.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The page hands this object to `openPage` and takes `name.fa` for the shared result text. The
 * summaries say five levels in words, so changing `LEVELS` in the engine means editing all nine.
 */
export const about: GameAbout = {
  id: "crossing",
  cat: "skill",
  people: 1,
  name: {
    fa: "گذرگاه",
    en: "Crossing",
    zh: "刺猬过路",
    de: "Überweg",
    es: "Cruce",
    pl: "Przejście",
    fr: "Traversée",
    ar: "العبور",
    hi: "सड़क पार",
  },
  summary: {
    fa: "جوجه‌تیغی را از جاده و رودخانه رد کن و به لانه‌اش برسان؛ در پنج مرحله.",
    en: "Hop the hedgehog over the road and the river to its burrow, through five levels.",
    zh: "带小刺猬跳过马路和小河回到洞里，一共五关。",
    de: "Bring den Igel über Straße und Fluss in seinen Bau, fünf Level lang.",
    es: "Lleva al erizo por la carretera y el río hasta su madriguera, en cinco niveles.",
    pl: "Przeprowadź jeża przez jezdnię i rzekę do norki, przez pięć poziomów.",
    fr: "Fais traverser route et rivière au hérisson jusqu’à son terrier, en cinq niveaux.",
    ar: "اعبر بالقنفذ الطريق والنهر إلى جحره، في خمس مراحل.",
    hi: "काँटाचूहे को सड़क और नदी पार कराकर उसके बिल तक पहुँचाएँ, पाँच लेवल में।",
  },
  color: "#8415BC",
  soft: "#F0E3F7",
  added: "2026-11-05",
  updated: "2026-11-05",
};
