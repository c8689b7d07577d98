import { oneOf } from "../../game-kit/rules/checks";
import { LEVELS, readLevel } from "../../game-kit/rules/levels";

/*
 * The constants of the road, and the speeds and distances on it. All traffic moves at the same speed.
 * Positions along the road are in metres relative to the traffic, so the position of a car never
 * changes. Positions across the road are in lanes, 0 on the left. Speeds are in metres per second.
 */

export const DT = 1 / 60;
export const LANES = 4;
export const START_LANE = 1;
export const BIKE_L = 2;
/** The traffic's speed. */
export const TV = 14;
/** How fast the bike speeds up and slows down, in m/s². */
export const ACC = 12;
export const DEC = 8;
/** Lanes per second, before the factors for the weather's grip and for the bike. */
export const LANE_SPEED = 5.5;

/** How many steps a car that changes lanes blinks, and then how many it moves. */
export const BLINK = 60;
export const MOVE = 30;

/** A car less than this many lanes to the side means a crash, or a near miss. */
export const HIT_X = 0.5;
export const NEAR_X = 0.9;
/** Steps without a near miss that end a combo, and the combo from which the bonus stops growing. */
export const COMBO_T = 240;
export const COMBO_MAX = 8;
/** Factor on the score for distance while the gas is held. */
export const GAS_MULT = 1.5;

export const DAILY_P = 5000;
export const RACE_P = 3000;
/** Position of the first row of traffic. */
export const FIRST = 90;
export const NITRO_PRICE = 15;
/** Metres ahead that must be free of traffic for a refill. */
export const NITRO_CLEAR = 60;

/**
 * `ramp`: where `vmax` is reached, m; `lap`: length of a level, m; `react`: time to react, s; `lc`:
 * first level with cars that change lanes, 0 for none.
 */
export const DIFF = {
  easy: { v0: 22, vmax: 42, ramp: 9600, lap: 1200, react: 0.5, lc: 0 },
  medium: { v0: 26, vmax: 50, ramp: 8000, lap: 1000, react: 0.35, lc: 3 },
  hard: { v0: 30, vmax: 56, ramp: 6400, lap: 800, react: 0.35, lc: 2 },
};
export const REACT = DIFF.medium.react;

/** `ov`: how many lanes the bike slides too far; `view`: how far the headlight reaches, m. */
export const SCENES = {
  sunny: { grip: 1, ov: 0, react: 0, view: 0 },
  rainy: { grip: 0.8, ov: 0.12, react: 0, view: 0 },
  snowy: { grip: 0.65, ov: 0.24, react: 0, view: 0 },
  night: { grip: 1, ov: 0, react: 0.15, view: 110 },
};
export type Scene = keyof typeof SCENES;
export const SCENE_IDS = Object.keys(SCENES) as Scene[];

/** `gas` and `boost` are added to the speed. Nitro takes `cans` cans and burns for `boostT` steps. */
export const BIKES = {
  courier: { price: 0, gas: 12, boost: 12, boostT: 180, cans: 3, lane: 1, color: "#3945C6" },
  gale: { price: 300, gas: 15, boost: 12, boostT: 180, cans: 3, lane: 1, color: "#D0383E" },
  thunder: { price: 800, gas: 15, boost: 14, boostT: 270, cans: 2, lane: 1, color: "#2E9A5E" },
  arrow: { price: 2000, gas: 16, boost: 14, boostT: 270, cans: 2, lane: 1.25, color: "#E39A12" },
};
export type BikeId = keyof typeof BIKES;
export const BIKE_IDS = Object.keys(BIKES) as BikeId[];

/** The rival's reaction time to a new row, in seconds, and the share of time that it holds the gas. */
export const BOTS = {
  easy: { react: 0.5, gas: 0.3 },
  medium: { react: 0.35, gas: 0.6 },
  hard: { react: 0.3, gas: 0.85 },
};

/** Lengths of the vehicles, in metres. */
export const LEN = { car: 4.4, van: 5.6, truck: 9.5 };
export type VehicleKind = keyof typeof LEN;

export const readScene = (scene: unknown): Scene => oneOf(SCENE_IDS, scene, "sunny");
export const readBike = (bike: unknown): BikeId => oneOf(BIKE_IDS, bike, "courier");

const diffOf = (diff: string) => DIFF[readLevel(diff)];
const sceneOf = (scene: string) => SCENES[readScene(scene)];
export const bikeOf = (bike: string) => BIKES[readBike(bike)];
export const isLevel = (diff: unknown): boolean => LEVELS.some((level) => level === diff);

/** The share of the nitro bar that a can fills, rounded up so that a full set always fills the bar. */
export const pickAdd = (bike: string): number => Math.ceil(100 / bikeOf(bike).cans) / 100;
export const PICK_ADD = pickAdd("courier");

/** The bike's speed at a position, without gas or nitro. */
export function base(p: number, diff: string): number {
  const { v0, vmax, ramp } = diffOf(diff);
  return Math.min(vmax, v0 + ((vmax - v0) * Math.max(0, p)) / ramp);
}

export const topSpeed = (diff: string, bike: string): number =>
  diffOf(diff).vmax + bikeOf(bike).gas + bikeOf(bike).boost;

export const laneSpeed = (scene: string, bike: string): number =>
  LANE_SPEED * sceneOf(scene).grip * bikeOf(bike).lane;

/** The fastest that a bike can close in on the traffic at a position. */
export const closing = (p: number, diff: string, bike: string): number =>
  base(p, diff) + bikeOf(bike).gas + bikeOf(bike).boost - TV;

const reaction = (diff: string, scene: string): number => diffOf(diff).react + sceneOf(scene).react;

/**
 * The least gap after a row of traffic that ends at `y`. At any speed, it is enough to get from the
 * row's free lane to that of the next row, even for riders who don't steer until they have passed it.
 */
export function need(
  from: number,
  to: number,
  y: number,
  diff: string,
  scene: string,
  bike: string,
): number {
  const crossing = (Math.abs(from - to) + sceneOf(scene).ov) / laneSpeed(scene, bike);
  return BIKE_L + (crossing + reaction(diff, scene)) * closing(y + 200, diff, bike) + 2;
}

/** How far ahead a car at `y` starts to blink, so that there is time to move to the lane it leaves. */
export function warnAt(y: number, diff: string, scene: string, bike: string): number {
  const seconds = (BLINK + MOVE) * DT + (1 + sceneOf(scene).ov) / laneSpeed(scene, bike);
  return (seconds + reaction(diff, scene)) * closing(y, diff, bike) + BIKE_L + 2;
}

export const levelAt = (p: number, diff: string): number =>
  1 + Math.floor(Math.max(0, p) / diffOf(diff).lap);

/** Rounds to this many decimals, so that a saved ride continues with exactly the same numbers. */
export function round(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  return Math.round(value * scale) / scale;
}

/** Moves towards a value without passing it. */
export function approach(value: number, aim: number, up: number, down = up): number {
  return value < aim ? Math.min(aim, value + up) : Math.max(aim, value - down);
}
