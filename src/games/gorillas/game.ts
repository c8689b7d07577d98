import type { ThrowPage } from "../../game-kit/frames/throw/throw";
import type { Who } from "../../game-kit/frames/throw/throw-parts";
import type { Aim } from "../../game-kit/rules/ballistics";
import type { End, Shot } from "./banana";
import type { Match } from "./engine";

export interface Game extends Who {
  M: Match;
  firstHits: number; // rounds in which the player's first throw hit the bot
  /** The last impact in this round, with its time. Not saved. */
  blast?: End & { t0: number };
  /** When the current round was won, until the first turn of the next round. Not saved. */
  dance?: number;
}

export interface Banana extends Aim {
  shot: Shot;
}

export type Flow = ThrowPage<Game, Banana>;
