import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";

/** The categories in the order of the list. */
export const CATS = ["puzzle", "board", "cards", "skill"] as const;

/** The text key of a filter's value: "cat" and "board" give "catBoard". */
export const filterKey = (filter: "cat" | "people", value: string): string =>
  filter + value.charAt(0).toUpperCase() + value.slice(1);

/** Whether two phones can be linked, which only the store edition offers. */
export const LINK = Tavrin.link.available();

/** The filter for the number of players on one phone; "link" is for two phones. */
export const PEOPLE = ["all", "1", "2", "3", ...(LINK ? ["link"] : [])];

/** Whether a game suits the chosen number of people. */
export function peopleFit(game: GameEntry, value: string): boolean {
  const most = game.people ?? 1;
  if (value === "link") return game.link === true;
  if (value === "1") return most === 1;
  return value === "all" || most >= Number(value);
}
