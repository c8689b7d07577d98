import type { GameEntry } from "./catalogue";

// characters that make no difference in a search: combining accents, Arabic vowel signs, the Devanagari
// nukta, white space, joiners, hyphens and apostrophes
const IGNORED =
  /[\u0300-\u036f\u064b-\u065f\u0670\u093c\s\u00ad\u2010-\u2015'\u2018\u2019-]|\u200c|\u200d/g;

/** Letters that look or sound like another one to players, with their replacement. */
const SAME: Record<string, string> = {
  "\u064a": "\u06cc", // Arabic yeh
  "\u0649": "\u06cc", // alef maksura
  "\u0643": "\u06a9", // Arabic kaf
  "\u0629": "\u0647", // teh marbuta
  "\u0623": "\u0627", // alef with hamza above
  "\u0625": "\u0627", // alef with hamza below
  "\u0901": "\u0902", // chandrabindu, often typed as anusvara
  "\u00df": "ss",
  "\u0142": "l", // the Polish l with a stroke, which no decomposition splits
};
const VARIANTS = new RegExp(`[${Object.keys(SAME).join("")}]`, "g");

/** Normalises a text for searching: all spellings of a name give the same result. */
export const fold = (text: string): string =>
  text
    .toLowerCase()
    .normalize("NFD")
    .replace(IGNORED, "")
    .replace(VARIANTS, (letter) => SAME[letter] ?? letter);

const folded = new WeakMap<GameEntry, string[]>();

/** Whether the game's id or its name in any language contains the text. */
export function gameMatches(game: GameEntry, query: string): boolean {
  let texts = folded.get(game);
  if (!texts) {
    texts = [game.id, ...Object.values(game.name)].map(fold);
    folded.set(game, texts);
  }
  const wanted = fold(query);
  return texts.some((text) => text.includes(wanted));
}
