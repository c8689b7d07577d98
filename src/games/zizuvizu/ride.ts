import type { Level } from "../../game-kit/rules/levels";
import type { BikeId, Scene, VehicleKind } from "./road";

/** Something that drives on the road. */
export interface Vehicle {
  lane: number; // in which it was born
  x: number; // where it is across the road
  o: number; // metres from the beginning of its wave to its back
  len: number;
  kind: VehicleKind;
  paint: number; // 0 to 4
  md: number; // the least distance across the road while the bike was alongside
  done: boolean; // passed
  // only of one that changes lanes
  to?: number;
  ph?: number; // 0 waits, 1 blinks, 2 moves, 3 has moved
  k?: number; // steps in that phase
  at?: number; // metres ahead of the bike at which it begins to blink
}

/** A row of traffic that leaves one lane free. */
export interface Wave {
  y: number;
  span: number; // its length, m
  f: number; // the free lane
  cars: Vehicle[];
}

/** A can of fuel for the nitro bar. */
export interface Can {
  lane: number;
  y: number;
  got: boolean;
}

export type RideEvent =
  | { t: "blink"; lane: number; to: number }
  | { t: "level"; n: number }
  | { t: "crash"; lane: number }
  | { t: "near"; combo: number; pts: number; lane: number }
  | { t: "pick"; n: number; m: number; lane: number }
  | { t: "boost"; bought?: true }
  | { t: "finish" }
  | { t: "rivalWin" };

/** What the rival has in mind. */
export interface Bot {
  cur: number; // the `y` of the wave that it steers for; -1 before the first
  f: number; // that wave's free lane
  wait: number; // steps until it may steer
}

/** A ride: an endless one, a race or the day's. Times are in steps. */
export interface Ride {
  r: number; // state of the traffic's generator
  sd: number; // the roadside's seed
  daily: boolean;
  diff: Level;
  scene: Scene;
  bike: BikeId;
  p: number; // the front wheel's place among the traffic, m
  d: number; // metres of ground ridden
  x: number; // lanes
  tl: number; // the lane steered to
  ox: number; // how far the bike is still to slide past it
  bar: number; // of nitro, 0 to 1
  boostT: number; // left of a burning nitro
  gas: boolean;
  combo: number;
  comboT: number; // left of it
  bestCombo: number;
  nears: number;
  picks: number;
  score: number;
  tick: number;
  v: number; // m/s
  top: number; // the highest yet
  lvl: number;
  over: boolean;
  won: boolean;
  hit: { lane: number; kind: VehicleKind } | null; // what the bike crashed into
  waves: Wave[]; // from 40 m behind to 300 m ahead, in their order
  items: Can[];
  ny: number; // where the next wave will stand
  nf: number; // and its free lane
  ev: RideEvent[]; // since the last `drain`
  // only in a race
  race?: Level;
  rival?: Ride;
  bot?: Bot; // of the rival's ride
  lost?: boolean; // the rival was first
}
