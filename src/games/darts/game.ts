import type { ThrowPage } from "../../game-kit/frames/throw/throw";
import type { Who } from "../../game-kit/frames/throw/throw-parts";
import type { Darts, Landing } from "./engine";

export const DAILY_DARTS = 60;

export interface Choice extends Who {
  start: number;
}

/** A dart sticking in the board. */
export interface Mark {
  x: number;
  y: number;
  seat: number;
  score: number;
}

export interface Game extends Choice {
  s: Darts;
  marks: Mark[]; // of the current visit, or the one that has just ended
  bestTurn: number; // seat 0's best visit
}

export type Flow = ThrowPage<Game, Landing>;
