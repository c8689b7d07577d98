import { clamp } from "../../core/random";
import { type Car, CR, DT, type Input, LAPS, progress, type Race, VMAX } from "./race";
import { along, HW, lateral, nearest, WALL, wrapAng } from "./track";

const ACCELERATION = 70; // units per second squared; the throttle is always open
const BRAKE = 150;
const GRASS_SPEED = 0.5; // share of the top speed
const GRASS_DRAG = 130; // how strongly grass slows down a faster car
/** Turning speed at full lock, in radians per second. */
export const TURN = 2.9;
const FULL_TURN_SPEED = 30; // a slower car turns less
const SCRUB = 0.3; // share of its top speed that a car loses at full lock
const STEER_RATE = 5; // how fast the steering wheel turns, in full locks per second

const MAX_SAMPLES_PER_STEP = 8; // samples of the track that a car can pass
const WALL_SPEED_KEPT = 0.55; // share of its speed that a car keeps when it hits the wall
const WALL_EVENT_GAP = 20; // steps without contact before another wall hit is reported

export const isOffRoad = ({ d }: Car): boolean => Math.abs(d) > HW;

/** Drives a car for one step. */
export function moveCar(S: Race, idx: number, { steer, brake }: Input): void {
  const car = S.cars[idx];
  const isOff = isOffRoad(car);
  car.st += clamp(clamp(steer, -1, 1) - car.st, -STEER_RATE * DT, STEER_RATE * DT);
  let cap = VMAX * car.pace * (1 - SCRUB * Math.abs(car.st));
  if (isOff) cap = Math.min(cap, VMAX * GRASS_SPEED);

  if (brake) car.v = Math.max(0, car.v - BRAKE * DT);
  else if (car.v < cap) car.v = Math.min(cap, car.v + ACCELERATION * DT);
  if (car.v > cap) car.v = Math.max(cap, car.v - (isOff ? GRASS_DRAG : ACCELERATION) * DT);

  car.ang = wrapAng(car.ang + car.st * TURN * Math.min(1, car.v / FULL_TURN_SPEED) * DT);
  car.x += Math.cos(car.ang) * car.v * DT;
  car.y += Math.sin(car.ang) * car.v * DT;
  locate(S, idx);
}

/** Finds where on the track a car is now, and keeps it inside the tyre walls. */
function locate(S: Race, idx: number): void {
  const { T } = S;
  const car = S.cars[idx];
  const before = car.i;
  car.i = nearest(T, car.x, car.y, before, MAX_SAMPLES_PER_STEP);
  if (before > 0.75 * T.n && car.i < 0.25 * T.n) crossLine(S, idx, 1);
  else if (before < 0.25 * T.n && car.i > 0.75 * T.n) crossLine(S, idx, -1);

  car.d = lateral(T, car.i, car.x, car.y);
  if (isOffRoad(car)) car.off = true;
  if (Math.abs(car.d) > WALL) hitWall(S, idx);
}

function hitWall(S: Race, idx: number): void {
  const car = S.cars[idx];
  const { x, y, ang } = S.T.pts[car.i];
  const ahead = along(S.T, car.i, car.x, car.y);
  car.d = car.d > 0 ? WALL : -WALL;
  car.x = x + Math.cos(ang) * ahead - Math.sin(ang) * car.d;
  car.y = y + Math.sin(ang) * ahead + Math.cos(ang) * car.d;
  car.v *= WALL_SPEED_KEPT;
  if (S.t - car.wall > WALL_EVENT_GAP) S.ev.push({ t: "wall", car: idx });
  car.wall = S.t;
}

/** Counts crossings of the start line. Backing over it and crossing it again doesn't earn a lap. */
function crossLine(S: Race, idx: number, way: 1 | -1): void {
  const car = S.cars[idx];
  car.k += way;
  if (way < 0 || car.done) return;
  if (car.k === 0) {
    car.lapAt = S.t;
    car.off = false;
  } else if (car.k > car.laps.length) endLap(S, idx);
}

function endLap(S: Race, idx: number): void {
  const car = S.cars[idx];
  const { k } = car;
  const time = S.t - car.lapAt;
  const lap = { t: "lap", car: idx, k, time, clean: !car.off } as const;
  car.laps.push(time);
  car.lapAt = S.t;
  car.off = false;
  if (!car.best || time < car.best) car.best = time;
  if (k < LAPS) {
    S.ev.push(lap);
    return;
  }
  car.done = S.t;
  car.place = ++S.finished;
  S.ev.push({ t: "finish", car: idx, place: car.place, time: S.t });
  if (idx > 0) return;
  S.over = true;
  S.ev.push({ t: "over", place: car.place }, { ...lap, last: true });
}

/** Pushes touching cars apart. */
export function bump(S: Race): void {
  for (let a = 0; a < S.cars.length; a++) {
    for (let b = a + 1; b < S.cars.length; b++) {
      if (separate(S, a, b) && a === 0) S.ev.push({ t: "bump" });
    }
  }
}

function separate(S: Race, a: number, b: number): boolean {
  const one = S.cars[a];
  const other = S.cars[b];
  let x = other.x - one.x;
  let y = other.y - one.y;
  let distance = Math.hypot(x, y);
  if (distance >= 2 * CR) return false;
  if (distance < 1e-6) [x, y, distance] = [1, 0, 1];
  x /= distance;
  y /= distance;
  const push = (2 * CR - distance) / 2;
  one.x -= x * push;
  one.y -= y * push;
  other.x += x * push;
  other.y += y * push;

  // a car that runs into the back of another loses speed; side by side, neither does
  const { ang } = S.T.pts[one.i];
  if (Math.abs(x * Math.cos(ang) + y * Math.sin(ang)) > 0.7) {
    const isFirst = progress(S, one) >= progress(S, other);
    const [front, rear] = isFirst ? [one, other] : [other, one];
    rear.v = Math.min(rear.v, 0.95 * front.v);
  }
  locate(S, a);
  locate(S, b);
  return true;
}
