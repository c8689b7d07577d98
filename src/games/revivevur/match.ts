import { LEVEL_OPTION, type Options } from "../../game-kit/page/choices";
import type { Fields } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { type Attack, alive, attacks, valid, type War } from "./rules";

const MODES = ["bot", "two"] as const;
export const BOTS = [1, 2, 3];

export interface Choice {
  mode: (typeof MODES)[number];
  level: Level; // of the bots; remembered while two people play
  bots: number;
}

export interface Match {
  mode: Choice["mode"];
  level: Level;
  daily: string | null;
  S: War;
}

export const DAILY_CHOICE: Choice = { mode: "bot", level: "medium", bots: 3 };

export const sidesOf = ({ mode, bots }: Choice): number => (mode === "two" ? 2 : bots + 1);

/** The effect that shows an attack or the end of a turn; `since` is when it started, in ms. */
export type Effect =
  | { kind: "arrow" | "hit"; from: number; to: number; since: number }
  | { kind: "gain"; placed: number[]; since: number };

/** The last thing that happened on the map: an attack, or the dice at the end of a turn. */
export type Outcome = Attack | { side: number; gain: number };

/** A match and what the screen shows of it. */
export interface Scene {
  match: Match;
  sel: number; // the selected region; -1 for none
  effect: Effect | null;
  last: Outcome | null;
}

/** Against bots, the game also ends when the player is out: the bots don't play on alone. */
export const isOver = ({ mode, S }: Match): boolean =>
  S.winner >= 0 || (mode === "bot" && !alive(S, 0));

/** Whether there is any progress to save, or to lose. */
export const isUnderWay = (match: Match): boolean => !isOver(match) && match.S.moves > 0;

export const isBot = ({ mode }: Match, side: number): boolean => mode === "bot" && side > 0;

export const isBotsTurn = (match: Match): boolean => !isOver(match) && isBot(match, match.S.turn);

/** Whether somebody at this phone may attack or end the turn. */
export const mayAct = ({ match, effect }: Scene): boolean =>
  !isOver(match) && effect === null && !isBotsTurn(match);

/** Whether the side to move can do nothing but end its turn. */
export const isStuck = (scene: Scene): boolean =>
  mayAct(scene) && scene.sel < 0 && attacks(scene.match.S).length === 0;

export const CHOICE: Options<Choice> = {
  mode: { allowed: MODES, fallback: "bot" },
  level: LEVEL_OPTION,
  bots: { allowed: BOTS, fallback: 2 },
};

/** Reads a saved game. Returns null if it is damaged or over. */
export function readMatch({ mode, level, S }: Fields, daily: string | null): Match | null {
  const known = MODES.find((one) => one === mode);
  const knownLevel = LEVELS.find((one) => one === level);
  if (!known || !knownLevel || !valid(S)) return null;
  const match = { mode: known, level: knownLevel, daily, S };
  return isOver(match) || (known === "two" && S.sides > 2) ? null : match;
}
