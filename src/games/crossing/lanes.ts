import { type Rng, withDraws } from "../../core/random";
import { seeded } from "../../game-kit/rules/draws";
import { wrap } from "../../game-kit/rules/wrap";

export const COLS = 11;
export const ROWS = 13;
export const DT = 1 / 60;
export const HOME = 0; // the hedge with its burrows
export const MID = 6; // the verge between river and road
export const START = 12;

export const isRiver = (row: number): boolean => row > HOME && row < MID;
export const isRoad = (row: number): boolean => row > MID && row < START;

export type Vehicle = "car" | "truck" | "bike";

/** A vehicle, a log, or a group of turtles. */
export interface Thing {
  s: number; // position on the loop at tick 0, in cells
  len: number; // in cells
  D?: number; // ticks from one dive to the next; only for turtles that dive
  ph?: number; // ticks already passed in that cycle at tick 0
}

/** A moving row: a loop that is partly on the board. Immutable, as positions follow from the tick. */
export interface Lane {
  kind: Vehicle | "log" | "turtle";
  dir: number; // 1 to the right, -1 to the left
  v: number; // speed, in cells per second
  P: number; // length of the loop, in cells
  M: number; // how many of those cells are before column 0
  paint: number; // colour of the first vehicle, 0 to 4
  objs: Thing[];
}

const ROAD = { P: 17, M: 3 };
const RIVER = { P: 23, M: 6 };
const VEHICLES = ["car", "truck", "bike", "car", "truck"] as const;
const FLOATS = ["turtle", "log", "log", "turtle", "log"] as const; // from the verge up

/** When turtles start to sink, are under water and start to rise, as fractions of a dive's cycle. */
const SINK_AT = 0.6;
const UNDER_AT = 0.72;
const RISE_AT = 0.92;

/** The lanes of a level, by row. Dailies depend on the order of the random numbers: never change it. */
export function makeLevel(lv: number, seed: number): Lane[] {
  const random = withDraws(seeded(seed));
  const firstWay = () => (random() < 0.5 ? 1 : -1);
  const lanes: Lane[] = [];

  const vehicles = random.shuffle(VEHICLES);
  const roadWay = firstWay();
  vehicles.forEach((kind, i) => {
    const dir = i % 2 ? -roadWay : roadWay;
    lanes[START - 1 - i] = { kind, dir, ...ROAD, ...traffic(random, kind, lv) };
  });
  const riverWay = firstWay();
  FLOATS.forEach((kind, i) => {
    const dir = i % 2 ? -riverWay : riverWay;
    const { v, objs } = kind === "log" ? logs(random, lv) : turtles(random, lv);
    lanes[MID - 1 - i] = { kind, dir, ...RIVER, v: v * (1 + 0.08 * (lv - 1)), objs, paint: 0 };
  });
  return lanes;
}

/** How to fill a lane: the number of things, their range of lengths, and the minimum gap after each. */
type Filling = [count: number, shortest: number, longest: number, gap: number];

function traffic(random: Rng, kind: Vehicle, lv: number) {
  const plans: Record<Vehicle, [slowest: number, spread: number, filling: Filling]> = {
    car: [1, 0.5, [lv >= 3 ? 3 : 2, 1, 1, 3]],
    truck: [0.7, 0.35, [2, 2, 3, lv >= 4 ? 3.5 : 4.5]],
    bike: [1.9, 0.5, [lv >= 4 ? 2 : 1, 1, 1, 4]],
  };
  const [slowest, spread, filling] = plans[kind];
  const v = (slowest + spread * random()) * (1 + 0.15 * (lv - 1));
  const objs = place(random, ROAD.P, filling);
  return { v, objs, paint: random.int(5) };
}

function logs(random: Rng, lv: number) {
  const longest = 5 - Math.floor((lv - 1) / 2);
  const v = 0.7 + 0.5 * random();
  return { v, objs: place(random, RIVER.P, [3, Math.max(3, longest - 1), longest, 1.5]) };
}

function turtles(random: Rng, lv: number) {
  const v = 0.8 + 0.4 * random();
  const objs = place(random, RIVER.P, [4, 2, 3, 1.5]);
  for (const group of objs.slice(1)) {
    if (random() >= 0.12 * lv) continue;
    group.D = Math.round((5 - 0.3 * lv) * 60);
    group.ph = random.int(group.D);
  }
  return { v, objs };
}

/** Divides the loop into equal slots and puts one thing at a random place in each. */
function place(random: Rng, loop: number, [count, shortest, longest, gap]: Filling): Thing[] {
  const offset = random() * loop;
  return Array.from({ length: count }, (_, i) => {
    const len = random.range(shortest, longest);
    const room = Math.max(0, loop / count - len - gap);
    return { s: wrap(offset + (i * loop) / count + random() * room, loop), len };
  });
}

/** The column of a thing's left edge. */
export const leftEdge = (lane: Lane, thing: Thing, tick: number): number =>
  wrap(thing.s + lane.dir * lane.v * tick * DT, lane.P) - lane.M;

const divePhase = ({ D, ph = 0 }: Thing, tick: number): number => (D ? ((tick + ph) % D) / D : 0);

/** Whether it can carry the hedgehog. Turtles do, except while fully under water. */
export function isUp(thing: Thing, tick: number): boolean {
  const phase = divePhase(thing, tick);
  return phase < UNDER_AT || phase >= RISE_AT;
}

/** How deep turtles have dived: 0 is afloat, 1 fully under water. */
export function depthOf(thing: Thing, tick: number): number {
  const phase = divePhase(thing, tick);
  if (phase < SINK_AT) return 0;
  if (phase < UNDER_AT) return (phase - SINK_AT) / (UNDER_AT - SINK_AT);
  return phase < RISE_AT ? 1 : (1 - phase) / (1 - RISE_AT);
}
