/*
 * Gathers the awards of all games by game id while loading, and throws if a game has none or an
 * award id is already used by the app or another game.
 */
import type { AwardRows } from "../core/game/about";
import { awards as ofApp } from "../core/player/awards";
import { GAMES } from "./index";

/** The awards of every game, by its id. */
export const AWARDS: Record<string, AwardRows> = {};

const taken = new Set(Object.keys(ofApp));
for (const { about, awards } of GAMES) {
  if (!awards) throw new Error(`src/games/${about.id}/about.ts exports no awards.`);
  for (const id of Object.keys(awards)) {
    if (taken.has(id)) throw new Error(`Award ${id} of ${about.id}: the id is taken.`);
    taken.add(id);
  }
  AWARDS[about.id] = awards;
}
