import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { along, at, type Track } from "./track";

// Speeds are in units a second, times in steps.
/** Seconds of a step. */
export const DT = 1 / 60;
/** The player's top speed. */
export const VMAX = 95;
/** A car's radius: two cars touch when they are closer than two of these. */
export const CR = 4.5;
export const LAPS = 4;
/** The countdown. */
export const GO = 150;
/** The player and three bots. */
export const CARS = 4;

/** The bots' share of the player's top speed. */
export const PACE: Record<Level, readonly [number, number, number]> = {
  easy: [0.68, 0.72, 0.76],
  medium: [0.8, 0.84, 0.88],
  hard: [0.9, 0.93, 0.96],
};
/** Where the bots like to drive, to the right of the centre line. */
const LANES = [-7, 0, 7];

/** From the start line back, and the side of each slot. The slowest bot stands first, the player last. */
const GRID: readonly { s: number; d: number }[] = [
  { s: -42, d: -6 },
  { s: -12, d: 6 },
  { s: -22, d: -6 },
  { s: -32, d: 6 },
];

export interface Car {
  x: number;
  y: number;
  ang: number; // its heading
  v: number; // never negative
  st: number; // the steering wheel, from -1, full left, to 1
  i: number; // the track's sample that it is at
  k: number; // times over the start line, less those backwards: -1 on the grid, 0 in the first lap
  d: number; // to the right of the centre line
  pace: number; // share of the top speed
  lane: number; // the `d` that a bot likes
  lapAt: number; // clock at which its lap began
  laps: number[]; // the times of its laps
  best: number; // of them; 0 for none
  off: boolean; // it has left the road in this lap
  wall: number; // clock of its last touch of the tyre wall
  done: number; // clock at which it finished; 0 while it races
  place: number; // in which it finished; 0 while it races
}

export type RaceEvent =
  | { t: "count" | "go"; n: number }
  | { t: "wall"; car: number }
  | { t: "bump" }
  | { t: "lap"; car: number; k: number; time: number; clean: boolean; last?: true }
  | { t: "finish"; car: number; place: number; time: number }
  | { t: "over"; place: number };

export interface Race {
  T: Track;
  level: Level;
  cars: Car[]; // the player's first
  cd: number; // what is left of the countdown
  t: number; // the clock: steps since the start
  over: boolean; // the player has finished
  finished: number; // cars
  ev: RaceEvent[]; // that the page has not heard of yet
}

export interface Input {
  steer: number; // from -1, full left, to 1
  brake: boolean;
}

/** Four cars on the grid, before the countdown. */
export function race(T: Track, level: unknown): Race {
  const known = LEVELS.find((one) => one === level) ?? "medium";
  const cars = GRID.map(({ s, d }, idx): Car => {
    const { x, y, ang, i } = at(T, s, d);
    return {
      x,
      y,
      ang,
      v: 0,
      st: 0,
      i,
      k: -1,
      d,
      pace: idx === 0 ? 1 : PACE[known][idx - 1],
      lane: idx === 0 ? 0 : LANES[idx - 1],
      lapAt: 0,
      laps: [],
      best: 0,
      off: false,
      wall: 0,
      done: 0,
      place: 0,
    };
  });
  return { T, level: known, cars, cd: GO, t: 0, over: false, finished: 0, ev: [] };
}

/** The distance that a car has covered since the start line; negative on the grid. */
export const progress = ({ T }: Race, { i, k, x, y }: Car): number =>
  k * T.L + T.pts[i].s + along(T, i, x, y);

/** The cars as they stand: those that have finished, then the others by their way. */
export function order(S: Race): number[] {
  const standing = S.cars.map((car, idx) => ({ idx, place: car.place, way: progress(S, car) }));
  const rank = ({ place }: { place: number }) => place || CARS + 1;
  standing.sort((a, b) => rank(a) - rank(b) || b.way - a.way);
  return standing.map(({ idx }) => idx);
}

export const placeOf = (S: Race, idx: number): number => order(S).indexOf(idx) + 1;
