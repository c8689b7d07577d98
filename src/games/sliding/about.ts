/*
 * Gives the sliding puzzle's listing entry, with its translated names and summaries, colours and
 * dates, and passes on its awards, so one import supplies both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The page reads the fewest moves for each size under this `id`, so changing it would point the
 * page at other records. The summaries mention three sizes, which repeats the length of SIZES in
 * the engine; adding a size there means rewording them here.
 */
export const about: GameAbout = {
  id: "sliding",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "پازل کشویی",
    en: "Sliding Puzzle",
    zh: "数字华容道",
    de: "Schiebepuzzle",
    es: "Puzle deslizante",
    pl: "Przesuwanka",
    fr: "Taquin",
    ar: "لغز الانزلاق",
    hi: "सरकती पहेली",
  },
  summary: {
    fa: "کاشی‌های شماره‌دار را سُر بده و با کمترین حرکت مرتب کن؛ در سه اندازه.",
    en: "Slide the numbered tiles back into order in the fewest moves, in three sizes.",
    zh: "用最少的步数把数字方块滑回原位，共有三种大小。",
    de: "Schieb die Zahlensteine mit möglichst wenigen Zügen in die richtige Reihenfolge, in drei Größen.",
    es: "Desliza las fichas numeradas hasta ordenarlas en pocos movimientos, en tres tamaños.",
    pl: "Ułóż ponumerowane kafelki po kolei w jak najmniejszej liczbie ruchów, w trzech rozmiarach.",
    fr: "Fais glisser les tuiles numérotées pour les remettre en ordre en un minimum de coups, en trois tailles.",
    ar: "حرّك البلاطات المرقّمة لتعيد ترتيبها بأقل عدد من الحركات، في ثلاثة أحجام.",
    hi: "अंकों वाली टाइलें खिसकाकर कम से कम चालों में क्रम से लगाएँ, तीन आकारों में।",
  },
  color: "#8338B0",
  soft: "#F0E5F7",
  added: "2026-10-13",
  updated: "2026-10-13",
};
