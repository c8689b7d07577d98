import { nextDraw } from "../../game-kit/rules/draws";
import type { Ride, Vehicle, Wave } from "./ride";
import {
  BLINK,
  base,
  DAILY_P,
  DIFF,
  LANES,
  LEN,
  levelAt,
  MOVE,
  need,
  RACE_P,
  round,
  TV,
  warnAt,
} from "./road";

const AHEAD = 300; // metres ahead of the bike that have traffic
const BEHIND = 40; // metres behind the bike that still have traffic
const CLEAR_FINISH = 40; // metres before the finish in which no wave starts
const CAN_CHANCE = 0.3;

const stream = { seed: 0 };

/** Draws a random number. Its state is part of the ride, so a saved one continues the same way. */
function draw(S: Ride): number {
  stream.seed = S.r;
  const number = nextDraw(stream);
  S.r = stream.seed >>> 0;
  return number;
}

export const drawLane = (S: Ride): number => Math.floor(draw(S) * LANES);

export const goalOf = ({ daily, race }: Ride): number =>
  daily ? DAILY_P : race ? RACE_P : Number.POSITIVE_INFINITY;

/** Fills the road ahead with traffic, and removes what is far behind. */
export function ensure(S: Ride): void {
  const end = Math.min(S.p + AHEAD, goalOf(S) - CLEAR_FINISH);
  while (S.ny < end) spawn(S);
  while (S.waves.length > 0 && S.waves[0].y + S.waves[0].span < S.p - BEHIND) S.waves.shift();
  while (S.items.length > 0 && S.items[0].y < S.p - BEHIND) S.items.shift();
}

/** Adds the next wave. Every daily depends on the order of these random draws. */
function spawn(S: Ride): void {
  const { diff, scene, bike, ny: y, nf: f } = S;
  const t = Math.min(1, y / (1.5 * DIFF[diff].ramp));
  S.nf = drawLane(S);
  const cars = drawVehicles(S, f, t);
  const span = Math.max(...cars.map(({ o, len }) => o + len));
  const wave = { y, span, f, cars };
  addChanger(S, wave);
  S.waves.push(wave);
  if (draw(S) < CAN_CHANCE) S.items.push({ lane: f, y: y + span / 2, got: false });

  const end = y + span;
  const usual = (3.2 - 1.6 * t) * (base(end, diff) - TV) * (0.85 + 0.4 * draw(S));
  const gap = Math.max(need(f, S.nf, end, diff, scene, bike), usual);
  S.ny = Math.ceil((end + gap) * 10) / 10;
}

function drawVehicles(S: Ride, free: number, t: number): Vehicle[] {
  const crowd = draw(S);
  const count = crowd < 0.6 - 0.4 * t ? 1 : crowd > 1 - (0.05 + 0.3 * t) ? 3 : 2;
  const lanes = [0, 1, 2, 3].filter((lane) => lane !== free);
  for (let i = lanes.length - 1; i > 0; i--) {
    const j = Math.floor(draw(S) * (i + 1));
    [lanes[i], lanes[j]] = [lanes[j], lanes[i]];
  }
  return lanes.slice(0, count).map((lane) => {
    const size = draw(S);
    const kind = size < 0.15 + 0.15 * t ? "truck" : size < 0.4 + 0.1 * t ? "van" : "car";
    const o = Math.round(draw(S) * 60) / 10;
    const paint = Math.floor(draw(S) * 5);
    return { lane, x: lane, o, len: LEN[kind], kind, paint, md: 9, done: false };
  });
}

/** From a certain level on, a car may change to an empty lane, but never to the wave's free lane. */
function addChanger(S: Ride, { y, f, cars }: Wave): void {
  const { diff, scene, bike } = S;
  const { lc } = DIFF[diff];
  const level = levelAt(y, diff);
  if (lc === 0 || level < lc) return;
  if (draw(S) >= Math.min(0.5, 0.15 + 0.07 * (level - lc))) return;
  const isOpen = (to: number) =>
    to >= 0 && to < LANES && to !== f && cars.every(({ lane }) => lane !== to);
  const ways = cars.flatMap((car) =>
    [car.lane - 1, car.lane + 1].filter(isOpen).map((to) => ({ car, to })),
  );
  if (ways.length === 0) return;
  const { car, to } = ways[Math.floor(draw(S) * ways.length)];
  const at = round(warnAt(y + car.o, diff, scene, bike), 1);
  Object.assign(car, { to, ph: 0, k: 0, at } satisfies Partial<Vehicle>);
}

/** Moves the cars that change lanes: each blinks, then slides over. */
export function changers(S: Ride): void {
  for (const { y, cars } of S.waves) {
    for (const car of cars) if (car.to !== undefined) moveOver(S, car, car.to, y + car.o - S.p);
  }
}

function moveOver(S: Ride, car: Vehicle, to: number, ahead: number): void {
  const { lane, ph = 0, k = 0, at = 0 } = car;
  if (ph >= 3) return;
  if (ph > 0) car.k = k + 1;
  if (ph === 0 && ahead <= at) {
    Object.assign(car, { ph: 1, k: 0 } satisfies Partial<Vehicle>);
    S.ev.push({ t: "blink", lane, to });
  } else if (ph === 1 && k + 1 >= BLINK) {
    Object.assign(car, { ph: 2, k: 0 } satisfies Partial<Vehicle>);
  } else if (ph === 2) {
    if (k + 1 >= MOVE) Object.assign(car, { ph: 3, x: to } satisfies Partial<Vehicle>);
    else car.x = round(lane + ((to - lane) * (k + 1)) / MOVE, 6);
  }
}
