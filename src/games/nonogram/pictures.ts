import type { ByLang, Lang } from "../../core/language/locale";
import { LARGE } from "./drawings/large";
import { MEDIUM } from "./drawings/medium";
import { PAINTS } from "./drawings/paints";
import { SMALL } from "./drawings/small";

/** A puzzle that was drawn by hand. */
export interface Picture {
  /** Names it in saved games; never changes. */
  id: string;
  name: ByLang<string>;
  /** A letter for each cell, "." for an empty one. */
  rows: string[];
  /** The colour of each letter. */
  col: Record<string, string>;
}

/**
 * A picture is written as its id and its names in this order of languages, then its rows; an empty
 * line follows.
 */
const LANGS: Lang[] = ["fa", "en", "zh", "de", "es", "pl", "fr", "ar", "hi"];

/** A page starts with the whole list and shows one picture at most: the rest is read when asked for. */
function read(text: string): Picture {
  const end = text.indexOf("\n"); // of the title
  let rows: string[] | undefined;
  return {
    id: text.slice(0, text.indexOf(" | ")),
    get name() {
      const [, ...names] = text.slice(0, end).split(" | ");
      const name = {} as ByLang<string>;
      LANGS.forEach((lang, i) => {
        name[lang] = names[i];
      });
      return name;
    },
    get rows() {
      rows ??= text.slice(end + 1).split("\n");
      return rows;
    },
    col: PAINTS,
  };
}

/** In the order in which they are offered. Line by line logic solves each of them. */
export const NONOGRAM_PICTURES: Picture[] = [SMALL, MEDIUM, LARGE].flatMap((pictures) =>
  pictures.trim().split("\n\n").map(read),
);
