import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { along, at, type Track } from "./track";

// Speeds are in units per second, times in steps.
/** Seconds per step. */
export const DT = 1 / 60;
/** The player's top speed. */
export const VMAX = 95;
/** Radius of a car: two cars touch when their centres are closer than twice this. */
export const CR = 4.5;
export const LAPS = 4;
/** Length of the countdown. */
export const GO = 150;
/** The player and three bots. */
export const CARS = 4;

/** The bots' top speeds as shares of the player's. */
export const PACE: Record<Level, readonly [number, number, number]> = {
  easy: [0.68, 0.72, 0.76],
  medium: [0.8, 0.84, 0.88],
  hard: [0.9, 0.93, 0.96],
};
/** The bots' preferred distances to the right of the centre line. */
const LANES = [-7, 0, 7];

/**
 * Starting places by car: `s` along the track from the start line, `d` to the right of the centre
 * line. The slowest bot starts in front, the player at the back.
 */
const GRID: readonly { s: number; d: number }[] = [
  { s: -42, d: -6 },
  { s: -12, d: 6 },
  { s: -22, d: -6 },
  { s: -32, d: 6 },
];

export interface Car {
  x: number;
  y: number;
  ang: number; // heading
  v: number; // never negative
  st: number; // position of the steering wheel, from -1 (full left) to 1
  i: number; // index of the nearest sample of the track
  k: number; // current lap from 0, -1 on the grid; backing over the start line subtracts 1
  d: number; // distance to the right of the centre line
  pace: number; // share of the top speed
  lane: number; // the `d` that a bot prefers
  lapAt: number; // clock when its current lap began
  laps: number[]; // lap times
  best: number; // best lap time; 0 for none
  off: boolean; // whether it has left the road in this lap
  wall: number; // clock of its last contact with the tyre wall
  done: number; // clock when it finished; 0 while it is racing
  place: number; // its final place; 0 while it is racing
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
  cd: number; // steps left of the countdown
  t: number; // the clock: steps since the start
  over: boolean; // whether the player has finished
  finished: number; // number of cars that have finished
  ev: RaceEvent[]; // events that the page hasn't handled yet
}

export interface Input {
  steer: number; // from -1 (full left) to 1
  brake: boolean;
}

/** Creates a race with four cars on the grid, before the countdown. */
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

/** Returns the distance that a car has covered since the start line; negative on the grid. */
export const progress = ({ T }: Race, { i, k, x, y }: Car): number =>
  k * T.L + T.pts[i].s + along(T, i, x, y);

/** Returns the cars' indices in race order: first those that have finished, then by distance. */
export function order(S: Race): number[] {
  const standing = S.cars.map((car, idx) => ({ idx, place: car.place, way: progress(S, car) }));
  const rank = ({ place }: { place: number }) => place || CARS + 1;
  standing.sort((a, b) => rank(a) - rank(b) || b.way - a.way);
  return standing.map(({ idx }) => idx);
}

export const placeOf = (S: Race, idx: number): number => order(S).indexOf(idx) + 1;
