import type { Pair, PoolFrame } from "../../game-kit/rules/shots/pool-frame";

export type Group = "solid" | "stripe";
export type Foul = "noHit" | "wrongFirst" | "scratch";

/** Ball 0 is the cue ball, 1 to 7 are the solids, 8 is the black, 9 to 15 are the stripes. */
export interface Frame extends PoolFrame {
  groups: Pair<Group | null>; // null while the table is open
  kitchen: boolean; // the cue ball in hand stays behind the head string
  potted: Pair; // of a seat's own group; on the daily table every ball
  visit: number; // own balls that the shooter has potted in a row
  bestRun: Pair;
  last: (Pick<Verdict, "foul" | "potted" | "assigned" | "respot"> & { by: number }) | null;
}

/** What the rules read in a shot. */
export interface Verdict {
  foul: Foul | null;
  scratch: boolean;
  first: number | null; // the ball that was hit first
  potted: number[];
  own: number; // potted of the shooter's group; on the daily table of any
  opp: number;
  assigned: Group | null; // the shooter's, when this shot decides it
  continues: boolean;
  win: boolean;
  lose: boolean;
  respot: boolean; // the 8 went in on the break
}

export function group(id: number): Group | "cue" | "eight" {
  if (id === 0) return "cue";
  if (id === 8) return "eight";
  return id < 8 ? "solid" : "stripe";
}

export const other = (kind: string | null): Group => (kind === "solid" ? "stripe" : "solid");

/** A solid or a stripe. */
export const isObjectBall = (id: number): boolean => id !== 0 && id !== 8;
