import type { ByLang, Lang } from "../../core/language/locale";
import { LARGE } from "./drawings/large";
import { MEDIUM } from "./drawings/medium";
import { PAINTS } from "./drawings/paints";
import { SMALL } from "./drawings/small";

/** A hand-drawn puzzle. */
export interface Picture {
  /** Identifies it in saved games, so it must never change. */
  id: string;
  name: ByLang<string>;
  /** A letter for each cell, "." for an empty one. */
  rows: string[];
  /** The colour of each letter. */
  col: Record<string, string>;
}

/**
 * A picture starts with a line of its id and its names, in this order of languages. Its rows follow,
 * then an empty line.
 */
const LANGS: Lang[] = ["fa", "en", "zh", "de", "es", "pl", "fr", "ar", "hi"];

/** Names and rows are only parsed when they are used, as a page starts with one picture at most. */
function read(text: string): Picture {
  const titleEnd = text.indexOf("\n");
  let rows: string[] | undefined;
  return {
    id: text.slice(0, text.indexOf(" | ")),
    get name() {
      const [, ...names] = text.slice(0, titleEnd).split(" | ");
      const name = {} as ByLang<string>;
      LANGS.forEach((lang, i) => {
        name[lang] = names[i];
      });
      return name;
    },
    get rows() {
      rows ??= text.slice(titleEnd + 1).split("\n");
      return rows;
    },
    col: PAINTS,
  };
}

/** In the order in which they are offered. Each can be solved line by line, without guessing. */
export const NONOGRAM_PICTURES: Picture[] = [SMALL, MEDIUM, LARGE].flatMap((pictures) =>
  pictures.trim().split("\n\n").map(read),
);
