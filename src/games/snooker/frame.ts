import type { Pair, PoolFrame } from "../../game-kit/rules/shots/pool-frame";

export type Foul = "noHit" | "wrongFirst" | "wrongPot" | "inOff";

/** Ball 0 is the cue ball, 1 to 15 are the reds, and a colour is 20 plus its value. */
export interface Frame extends PoolFrame {
  reds: number; // at the start
  scores: Pair;
  brk: number; // points in the current visit
  best: Pair; // highest breaks
  phase: "red" | "colour" | "order"; // balls on: a red, any colour, the colours in order
  next: number; // value of the colour on in phase "order"
  shootout: boolean; // the black was re-spotted because the scores were level
  last: (Pick<Verdict, "foul" | "penalty" | "points" | "potted"> & { by: number }) | null;
}

/** The rules' judgement of a shot. */
export interface Verdict {
  foul: Foul | null;
  penalty: number; // points for the opponent
  points: number;
  first: number | null; // the ball hit first; null if none was
  potted: number[];
  inOff: boolean;
  continues: boolean;
  ends: boolean; // only the black was left, and the shot potted it or was a foul
}

export const COLOURS = [22, 23, 24, 25, 26, 27];
export const REDS_OPTIONS = [6, 10, 15];

export const isRed = (id: number): boolean => id >= 1 && id <= 15;
export const isColour = (id: number): boolean => id >= 22 && id <= 27;

export function value(id: number): number {
  if (isColour(id)) return id - 20;
  return isRed(id) ? 1 : 0;
}
