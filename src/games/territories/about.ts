/*
 * Holds the fixed description of the puzzle, with its texts in nine languages, its colours and its
 * dates, and passes on its awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and the summary have the same nine language keys, so keep them in step. The summaries
 * also speak of three sizes, which matches SIZES in the engine: 6, 7 and 8. Another size there
 * would make these texts wrong.
 */
export const about: GameAbout = {
  id: "territories",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "قلمرو",
    en: "Territories",
    zh: "领地",
    de: "Reviere",
    es: "Territorios",
    pl: "Terytoria",
    fr: "Territoires",
    ar: "الأقاليم",
    hi: "इलाक़े",
  },
  summary: {
    fa: "در هر ردیف، ستون و قلمرو یک حیوان بگذار که به هم نخورند؛ در سه اندازه.",
    en: "Give every row, column and region its one animal, none touching, in three sizes.",
    zh: "每行、每列、每块领地各放一只动物，互不相邻，共有三种大小。",
    de: "Ein Tier je Zeile, Spalte und Revier, keines neben einem anderen, in drei Größen.",
    es: "Un animal en cada fila, columna y territorio, sin que se toquen, en tres tamaños.",
    pl: "Po jednym zwierzęciu w każdym wierszu, kolumnie i terytorium, nigdy obok siebie; trzy rozmiary.",
    fr: "Un animal par ligne, colonne et territoire, sans qu’ils se touchent, en trois tailles.",
    ar: "حيوان واحد في كل صف وعمود وإقليم دون أن تتلامس الحيوانات، في ثلاثة أحجام.",
    hi: "हर पंक्ति, स्तंभ और इलाक़े में एक जानवर, कोई किसी को न छुए; तीन आकारों में।",
  },
  color: "#A058B4",
  soft: "#F1E2F5",
  added: "2026-11-01",
  updated: "2026-11-01",
};
