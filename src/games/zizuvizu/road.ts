import { oneOf } from "../../game-kit/rules/checks";
import { LEVELS, readLevel } from "../../game-kit/rules/levels";

/*
 * The road's tables, and how fast and how far apart everything on it is. Traffic moves at one common
 * speed: positions along the road are metres in a frame that moves with it, in which a car stands
 * still. Across the road they are lanes, 0 on the left. Speeds are metres a second.
 */

export const DT = 1 / 60;
export const LANES = 4;
export const START_LANE = 1;
export const BIKE_L = 2;
/** The traffic's speed. */
export const TV = 14;
/** How fast the bike's speed eases up and down, in m/s². */
export const ACC = 12;
export const DEC = 8;
/** Lanes a second, before the weather's grip and the bike's own factor. */
export const LANE_SPEED = 5.5;

/** Steps for which a car that changes lanes blinks, and then moves. */
export const BLINK = 60;
export const MOVE = 30;

/** How near a car is across the road, in lanes, for a crash and for a near miss. */
export const HIT_X = 0.5;
export const NEAR_X = 0.9;
/** Steps without a near miss that end a combo; near misses from which it pays no more. */
export const COMBO_T = 240;
export const COMBO_MAX = 8;
/** Held gas scores that much more for distance. */
export const GAS_MULT = 1.5;

export const DAILY_P = 5000;
export const RACE_P = 3000;
/** Where the first row of traffic stands. */
export const FIRST = 90;
export const NITRO_PRICE = 15;
/** Metres ahead that must be free for a refill. */
export const NITRO_CLEAR = 60;

/** `ramp` and `lap` are metres: where `vmax` is reached, and a level's length. */
export const DIFF = {
  easy: { v0: 22, vmax: 42, ramp: 9600, lap: 1200, react: 0.5, lc: 0 },
  medium: { v0: 26, vmax: 50, ramp: 8000, lap: 1000, react: 0.35, lc: 3 },
  hard: { v0: 30, vmax: 56, ramp: 6400, lap: 800, react: 0.35, lc: 2 },
};
export const REACT = DIFF.medium.react;

/** `ov` is how far, in lanes, the bike slides past the lane that it steers to. */
export const SCENES = {
  sunny: { grip: 1, ov: 0, react: 0, view: 0 },
  rainy: { grip: 0.8, ov: 0.12, react: 0, view: 0 },
  snowy: { grip: 0.65, ov: 0.24, react: 0, view: 0 },
  night: { grip: 1, ov: 0, react: 0.15, view: 110 },
};
export type Scene = keyof typeof SCENES;
export const SCENE_IDS = Object.keys(SCENES) as Scene[];

/** `gas` and `boost` are the speed that they add; nitro burns for `boostT` steps and takes `cans`. */
export const BIKES = {
  courier: { price: 0, gas: 12, boost: 12, boostT: 180, cans: 3, lane: 1, color: "#3945C6" },
  gale: { price: 300, gas: 15, boost: 12, boostT: 180, cans: 3, lane: 1, color: "#D0383E" },
  thunder: { price: 800, gas: 15, boost: 14, boostT: 270, cans: 2, lane: 1, color: "#2E9A5E" },
  arrow: { price: 2000, gas: 16, boost: 14, boostT: 270, cans: 2, lane: 1.25, color: "#E39A12" },
};
export type BikeId = keyof typeof BIKES;
export const BIKE_IDS = Object.keys(BIKES) as BikeId[];

/** How long the rival looks at a new row before it steers, and the share of time with held gas. */
export const BOTS = {
  easy: { react: 0.5, gas: 0.3 },
  medium: { react: 0.35, gas: 0.6 },
  hard: { react: 0.3, gas: 0.85 },
};

/** The lengths of what drives on the road, in metres. */
export const LEN = { car: 4.4, van: 5.6, truck: 9.5 };
export type VehicleKind = keyof typeof LEN;

export const readScene = (scene: unknown): Scene => oneOf(SCENE_IDS, scene, "sunny");
export const readBike = (bike: unknown): BikeId => oneOf(BIKE_IDS, bike, "courier");

const diffOf = (diff: string) => DIFF[readLevel(diff)];
const sceneOf = (scene: string) => SCENES[readScene(scene)];
export const bikeOf = (bike: string) => BIKES[readBike(bike)];
export const isLevel = (diff: unknown): boolean => LEVELS.some((level) => level === diff);

/** How much of the nitro bar a can fills: so much that a full set always fills it. */
export const pickAdd = (bike: string): number => Math.ceil(100 / bikeOf(bike).cans) / 100;
export const PICK_ADD = pickAdd("courier");

/** The road's own speed at a place. */
export function base(p: number, diff: string): number {
  const { v0, vmax, ramp } = diffOf(diff);
  return Math.min(vmax, v0 + ((vmax - v0) * Math.max(0, p)) / ramp);
}

export const topSpeed = (diff: string, bike: string): number =>
  diffOf(diff).vmax + bikeOf(bike).gas + bikeOf(bike).boost;

export const laneSpeed = (scene: string, bike: string): number =>
  LANE_SPEED * sceneOf(scene).grip * bikeOf(bike).lane;

/** The fastest that a bike can close in on the traffic at a place. */
export const closing = (p: number, diff: string, bike: string): number =>
  base(p, diff) + bikeOf(bike).gas + bikeOf(bike).boost - TV;

const reaction = (diff: string, scene: string): number => diffOf(diff).react + sceneOf(scene).react;

/**
 * The least gap behind a row of traffic that ends at `y`: whoever held back until they had passed it
 * still gets from its free lane to the next one's, at any speed.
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

/** How far ahead a car at `y` begins to blink, so that there is time for the lane that it leaves. */
export function warnAt(y: number, diff: string, scene: string, bike: string): number {
  const seconds = (BLINK + MOVE) * DT + (1 + sceneOf(scene).ov) / laneSpeed(scene, bike);
  return (seconds + reaction(diff, scene)) * closing(y, diff, bike) + BIKE_L + 2;
}

export const levelAt = (p: number, diff: string): number =>
  1 + Math.floor(Math.max(0, p) / diffOf(diff).lap);

/** Rounds to so many decimals: a ride that was saved goes on with the very same figures. */
export function round(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  return Math.round(value * scale) / scale;
}

/** Moves towards a value without passing it. */
export function approach(value: number, aim: number, up: number, down = up): number {
  return value < aim ? Math.min(aim, value + up) : Math.max(aim, value - down);
}
