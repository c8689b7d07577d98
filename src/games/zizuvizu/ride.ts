import type { Level } from "../../game-kit/rules/levels";
import type { BikeId, Scene, VehicleKind } from "./road";

/** A vehicle in the traffic. */
export interface Vehicle {
  lane: number; // the lane it started in
  x: number; // position across the road, in lanes
  o: number; // metres from the start of its wave to its rear
  len: number;
  kind: VehicleKind;
  paint: number; // 0 to 4
  md: number; // least sideways distance to the bike while alongside, in lanes
  done: boolean; // whether the bike has passed it
  // only if it changes lanes
  to?: number; // the lane it moves to
  ph?: number; // phase: 0 waiting, 1 blinking, 2 moving, 3 finished
  k?: number; // steps since the phase began
  at?: number; // it starts to blink when it is this many metres ahead of the bike
}

/** A row of traffic. One lane always stays free, and others may be empty too. */
export interface Wave {
  y: number;
  span: number; // its length, m
  f: number; // the lane that stays free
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

/** What the rival is about to do. */
export interface Bot {
  cur: number; // the `y` of the wave that it is steering for; -1 before the first
  f: number; // that wave's free lane
  wait: number; // steps until it reacts to that wave
}

/** A ride: an endless one, a race or a daily. Times are in steps. */
export interface Ride {
  r: number; // state of the traffic's generator
  sd: number; // the roadside's seed
  daily: boolean;
  diff: Level;
  scene: Scene;
  bike: BikeId;
  p: number; // position of the front wheel among the traffic, m
  d: number; // distance ridden, m
  x: number; // position across the road, in lanes
  tl: number; // the lane that the bike is steering to
  ox: number; // how far it will slide past that lane, in lanes
  bar: number; // of nitro, 0 to 1
  boostT: number; // time left of burning nitro
  gas: boolean;
  combo: number;
  comboT: number; // time left of the combo
  bestCombo: number;
  nears: number;
  picks: number;
  score: number;
  tick: number;
  v: number; // m/s
  top: number; // highest speed so far, m/s
  lvl: number;
  over: boolean;
  won: boolean;
  hit: { lane: number; kind: VehicleKind } | null; // what the bike crashed into
  waves: Wave[]; // from 40 m behind to 300 m ahead, in order
  items: Can[];
  ny: number; // the `y` of the next wave
  nf: number; // the free lane of the next wave
  ev: RideEvent[]; // since the last `drain`
  // only in a race
  race?: Level;
  rival?: Ride;
  bot?: Bot; // only in the rival's ride
  lost?: boolean; // whether the rival was first
}
