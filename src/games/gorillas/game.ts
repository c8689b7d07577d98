import type { ThrowPage } from "../../game-kit/frames/throw/throw";
import type { Who } from "../../game-kit/frames/throw/throw-parts";
import type { Aim } from "../../game-kit/rules/ballistics";
import type { End, Shot } from "./banana";
import type { Match } from "./engine";

export interface Game extends Who {
  M: Match;
  firstHits: number; // rounds in which the player's first throw hit the bot
  /** The last impact of this round, and its time. Not saved. */
  blast?: End & { t0: number };
  /** The time of the hit that decided a round, until the next one's first turn. Not saved. */
  dance?: number;
}

export interface Banana extends Aim {
  shot: Shot;
}

export type Flow = ThrowPage<Game, Banana>;
