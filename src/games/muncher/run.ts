import { nextDraw } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import type { Maze, Walker } from "./maze";

export const DT = 1 / 60;

/** How each of the four beetles chooses its way. */
export const KINDS = ["direct", "ambush", "patrol", "random"] as const;
export type Kind = (typeof KINDS)[number];

/** Speeds are in tiles per second. */
interface Pace {
  me: number; // the muncher
  bug: number; // a beetle in the first maze
  fr: number; // a frightened beetle
  eyes: number; // a caught beetle
  frS: number; // seconds that beetles stay frightened after a berry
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
  k: number; // index of the corner that a patrol heads for
}

export type MuncherEvent =
  | { t: "seed" | "berry" | "feast" | "over" | "win" }
  | { t: "clear"; stage: number; clean: boolean }
  | { t: "bug"; pts: number; x: number; y: number; kind: Kind }
  | { t: "die"; by: Kind }
  | { t: "stage"; stage: number };

/** Five mazes with three lives. Times are in steps. */
export interface MuncherRun {
  seed: number;
  rs: number; // state of the random generator
  level: Level;
  lives: number;
  score: number;
  stage: number; // index in `order` of the maze in play
  cleared: number; // number of mazes
  deaths: number;
  bugs: number; // beetles sent home
  stageDeaths: number;
  order: number[]; // maze numbers, in order of play
  M: Maze;
  food: number[]; // for each tile: 0 nothing, 1 a seed, 2 a berry
  left: number; // tiles with food
  p: Walker & { face: number }; // the muncher
  want: number; // the last requested direction; -1 for none
  fright: number; // time left until the beetles calm down
  chain: number; // beetles caught since the last berry
  ready: number; // time left of the pause before a life
  dying: number; // time left of the muncher's fall
  clear: number; // time left of the pause after a maze
  ch: Beetle[];
  over: boolean;
  won: boolean;
  ev: MuncherEvent[]; // events since the last `drain`
  tick: number;
}

/** Draws the run's next random number. */
export function draw(run: { rs: number }): number {
  const generator = { seed: run.rs };
  const number = nextDraw(generator);
  run.rs = generator.seed >>> 0;
  return number;
}
