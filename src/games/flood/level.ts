import { nextDraw } from "../../game-kit/rules/draws";
import { KINDS, type PieceName, WEIGHTS } from "./pieces";

/** What each speed makes of the countdown and of the time for a cell. */
export const SPEEDS = { calm: 1.3, normal: 1, brisk: 0.8 };
export type Speed = keyof typeof SPEEDS;
export const SPEED_NAMES = Object.keys(SPEEDS) as Speed[];

export const QUEUE = 5;

/** The water's way through a cell. In the source it comes from side 0, the middle. */
export type Pass = [inSide: number, outSide: number];

export type FloodEvent =
  | { t: "count"; n: number }
  | { t: "go" | "goal" | "hurry" }
  | { t: "fill"; i: number; n: number; pts: number }
  | { t: "cross"; i: number }
  | { t: "over"; passed: boolean; filled: number }
  | { t: "place"; i: number; p: PieceName }
  | { t: "replace"; i: number; was: PieceName; p: PieceName };

/** The front of the water: `p` is how far across cell `i` it has come, from 0 to 1. */
export interface Head {
  i: number;
  from: number;
  to: number;
  p: number;
}

/** One level of a run. Times are seconds. */
export interface Level {
  v: 1;
  level: number;
  seed: number;
  speed: Speed;
  goal: number; // cells to fill
  cd: number; // what is left of the countdown
  cd0: number; // all of it
  cellT: number; // for the water to cross a cell
  grid: (PieceName | "")[];
  rock: boolean[];
  src: number; // the source's cell
  srcDir: number; // the side of its outlet
  segs: Pass[][]; // of each cell, oldest first; only a cross may have two
  qs: number; // the state of the queue's generator
  queue: PieceName[]; // the next piece first
  busy: number; // what is left of the lock after a swap
  hurry: boolean; // the tap is open
  head: Head | null; // null during the countdown
  filled: number; // passes completed outside the source
  score: number; // of the whole run
  crosses: number; // second passes
  replaced: number;
  placed: number;
  over: boolean;
  passed: boolean; // it ended with its goal met
  spill: { i: number; side: number; into: number } | null; // `into` is -1 at the board's edge
  t: number; // stepped so far
  ev: FloodEvent[];
}

/** Draws the piece that joins the queue. */
export function nextPiece(level: Level): PieceName {
  const word = { seed: level.qs };
  let rest = nextDraw(word) * 20;
  level.qs = word.seed;
  let kind = 0;
  while (rest >= WEIGHTS[kind]) rest -= WEIGHTS[kind++];
  return KINDS[kind];
}
