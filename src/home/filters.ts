import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";

/** The categories in the order of the list. */
export const CATS = ["puzzle", "board", "cards", "skill"] as const;

/** The text key of a category, or of "all". */
export const catKey = (cat: string): string => `cat${cat.charAt(0).toUpperCase()}${cat.slice(1)}`;

/** Whether two phones can be linked, which only the store edition offers. */
export const LINK = Tavrin.link.available();

/** How many people want to play on one phone, or "link" for two phones; with the text keys. */
export const PEOPLE = [
  { value: "all", key: "peopleAll" },
  { value: "1", key: "people1" },
  { value: "2", key: "people2" },
  { value: "3", key: "people3" },
  ...(LINK ? [{ value: "link", key: "peopleLink" }] : []),
];

/** Whether a game suits the chosen number of people. */
export function peopleFit(game: GameEntry, value: string): boolean {
  const most = game.people ?? 1;
  if (value === "link") return game.link === true;
  if (value === "1") return most === 1;
  return value === "all" || most >= Number(value);
}
