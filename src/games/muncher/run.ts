import { nextDraw } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import type { Maze, Walker } from "./maze";

export const DT = 1 / 60;

/** The beetles' minds, in their order. */
export const KINDS = ["direct", "ambush", "patrol", "random"] as const;
export type Kind = (typeof KINDS)[number];

/** Speeds are in tiles a second. */
interface Pace {
  me: number;
  bug: number; // in the first maze
  fr: number; // a frightened beetle
  eyes: number; // a caught one
  frS: number; // seconds that a berry frightens
  out: number[]; // seconds until each beetle leaves the den
}

export const LEVELS: Record<Level, Pace> = {
  easy: { me: 7.2, bug: 5, fr: 3.4, eyes: 11, frS: 8, out: [1.5, 5, 9, 13] },
  medium: { me: 7.4, bug: 6, fr: 3.8, eyes: 11, frS: 6, out: [0.5, 2.5, 5.5, 8.5] },
  hard: { me: 7.6, bug: 6.9, fr: 4.2, eyes: 12, frS: 4.2, out: [0, 1.2, 3, 5] },
};

export const stepsOf = (seconds: number): number => Math.round(seconds / DT);

export interface Beetle extends Walker {
  kind: Kind;
  i: number;
  st: "home" | "out" | "eyes"; // in the den, hunting, or caught and on its way back
  fr: boolean; // frightened
  wait: number; // steps until it leaves the den
  k: number; // the corner that a patrol makes for
}

export type MuncherEvent =
  | { t: "seed" | "berry" | "feast" | "over" | "win" }
  | { t: "clear"; stage: number; clean: boolean }
  | { t: "bug"; pts: number; x: number; y: number; kind: Kind }
  | { t: "die"; by: Kind }
  | { t: "stage"; stage: number };

/** Five mazes on three lives. Times are in steps. */
export interface MuncherRun {
  seed: number;
  rs: number; // the generator's state
  level: Level;
  lives: number;
  score: number;
  stage: number; // the place in `order` of the maze in play
  cleared: number; // mazes
  deaths: number;
  bugs: number; // beetles sent home
  stageDeaths: number;
  order: number[]; // of the mazes
  M: Maze;
  food: number[]; // tile by tile: 0 nothing, 1 a seed, 2 a berry
  left: number; // tiles with food
  p: Walker & { face: number }; // the muncher
  want: number; // the direction last asked for; -1 for none
  fright: number;
  chain: number; // beetles caught since the last berry
  ready: number; // left of the pause before a life
  dying: number; // of the muncher's fall
  clear: number; // of the pause after a maze
  ch: Beetle[];
  over: boolean;
  won: boolean;
  ev: MuncherEvent[]; // since the last `drain`
  tick: number;
}

/** The run's next number by chance. */
export function draw(run: { rs: number }): number {
  const generator = { seed: run.rs };
  const number = nextDraw(generator);
  run.rs = generator.seed >>> 0;
  return number;
}
