import type { Pair, PoolFrame } from "../../game-kit/rules/shots/pool-frame";

export type Group = "solid" | "stripe";
export type Foul = "noHit" | "wrongFirst" | "scratch";

/** Ball 0 is the cue ball, 1 to 7 are the solids, 8 is the black, 9 to 15 are the stripes. */
export interface Frame extends PoolFrame {
  groups: Pair<Group | null>; // null while the table is open
  kitchen: boolean; // whether the cue ball in hand must stay behind the head string
  potted: Pair; // balls of the seat's own group; any balls in a daily
  visit: number; // own balls that the shooter has potted in this visit
  bestRun: Pair;
  last: (Pick<Verdict, "foul" | "potted" | "assigned" | "respot"> & { by: number }) | null;
}

/** The rules' verdict on a shot. */
export interface Verdict {
  foul: Foul | null;
  scratch: boolean;
  first: number | null; // the ball hit first
  potted: number[];
  own: number; // balls potted from the shooter's group; any balls in a daily
  opp: number; // balls potted from the opponent's group
  assigned: Group | null; // the shooter's group, if this shot decided it
  continues: boolean;
  win: boolean;
  lose: boolean;
  respot: boolean; // the 8 was potted on the break and comes back
}

export function group(id: number): Group | "cue" | "eight" {
  if (id === 0) return "cue";
  if (id === 8) return "eight";
  return id < 8 ? "solid" : "stripe";
}

export const other = (kind: string | null): Group => (kind === "solid" ? "stripe" : "solid");

/** Whether a ball is a solid or a stripe. */
export const isObjectBall = (id: number): boolean => id !== 0 && id !== 8;
