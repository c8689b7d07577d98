import { nextDraw } from "../../game-kit/rules/draws";
import { KINDS, type PieceName, WEIGHTS } from "./pieces";

/** Factors for the countdown and for the time that the water takes per cell. */
export const SPEEDS = { calm: 1.3, normal: 1, brisk: 0.8 };
export type Speed = keyof typeof SPEEDS;
export const SPEED_NAMES = Object.keys(SPEEDS) as Speed[];

export const QUEUE = 5;

/** The water's path through a cell. In the source it starts at side 0, the centre. */
export type Pass = [inSide: number, outSide: number];

export type FloodEvent =
  | { t: "count"; n: number }
  | { t: "go" | "goal" | "hurry" }
  | { t: "fill"; i: number; n: number; pts: number }
  | { t: "cross"; i: number }
  | { t: "over"; passed: boolean; filled: number }
  | { t: "place"; i: number; p: PieceName }
  | { t: "replace"; i: number; was: PieceName; p: PieceName };

/** The front of the water. `p` is its progress through cell `i`, from 0 to 1. */
export interface Head {
  i: number;
  from: number;
  to: number;
  p: number;
}

/** One level of a run. Times are in seconds. */
export interface Level {
  v: 1;
  level: number;
  seed: number;
  speed: Speed;
  goal: number; // cells to fill
  cd: number; // countdown left
  cd0: number; // length of the countdown
  cellT: number; // for the water to cross a cell
  grid: (PieceName | "")[];
  rock: boolean[];
  src: number; // the source's cell
  srcDir: number; // the side of its outlet
  segs: Pass[][]; // by cell, oldest first; only a cross can have two
  qs: number; // state of the queue's random numbers
  queue: PieceName[]; // next piece first
  busy: number; // time left of the lock after a swap
  hurry: boolean; // whether the player has opened the tap
  head: Head | null; // null during the countdown
  filled: number; // completed passes, not counting the source
  score: number; // of the whole run
  crosses: number; // second passes
  replaced: number;
  placed: number;
  over: boolean;
  passed: boolean; // whether the level ended with its goal met
  spill: { i: number; side: number; into: number } | null; // `into` is -1 at the board's edge
  t: number; // time since the level began
  ev: FloodEvent[];
}

/** Draws the next piece for the queue. */
export function nextPiece(level: Level): PieceName {
  const word = { seed: level.qs };
  let rest = nextDraw(word) * 20;
  level.qs = word.seed;
  let kind = 0;
  while (rest >= WEIGHTS[kind]) rest -= WEIGHTS[kind++];
  return KINDS[kind];
}
