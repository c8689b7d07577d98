import { clamp } from "../../core/random";
import { type Car, type CarId, car, grip, MU, type SceneId, sceneOf } from "./choices";
import { bumps, type Course, ground, height, pickups, START } from "./course";
import { type Direction, pointTo } from "./exact-angles";

export const DT = 1 / 60;
/** The springs are stiff: a step is played in so many. */
const SUB = 8;
const H = DT / SUB;
const G = 9.8;
const INERTIA = 0.9; // of the body, whose mass is 1
const WHEEL = 0.2; // a wheel's mass
const RIM = 0.1; // and what it takes to turn it, as a mass at its rim
/** What a wheel's slip has to move: its mass and its rim. */
const SLIP = 1 / (1 / WHEEL + 1 / RIM);
const STOP = 0.32; // how far a wheel travels up into the body
const VREV = 6;
const REVERSE = 0.6 * 28; // m/s² of a wheel, in every car
const BRAKE = 40;
const REACT = 0.55; // the share of the motor's push that turns the body
const WMAX = 7;
const BURN_IDLE = 1 / 110;

/** A refill that is bought: its price in coins, what it adds, and under which level it is offered. */
export const FUEL_PRICE = 15;
export const FUEL_BUY = 0.25;
export const FUEL_LOW = 0.2;

/** A point of the car, from the middle of its body: x to its nose, y up. */
export type Spot = readonly [x: number, y: number];

export const WR = 0.42; // a wheel's radius
export const HEAD: Spot = [-0.15, 0.95];
export const HEAD_R = 0.27;
/** Where the springs of the rear and the front wheel hang. */
export const ANCH: readonly [Spot, Spot] = [
  [-1.05, -0.42],
  [1.05, -0.42],
];
/** The points that scrape along the ground. */
const BODY: readonly Spot[] = [
  [-1.45, -0.2],
  [1.45, -0.2],
  [-1.35, 0.3],
  [1.35, 0.3],
  [0.6, 0.35],
];

export type DriveEvent =
  ("bump" | "empty" | "flip" | "land" | "fuel" | "coin") | ("crash" | "stall" | "finish");

/** What ended a run: the driver's head on the ground, an empty tank, a car on its side. */
export type Cause = "" | "head" | "fuel" | "stuck";

export interface Wheel {
  x: number;
  y: number;
  vx: number;
  vy: number;
  sp: number; // how fast its rim turns, m/s; forward above 0
  rot: number;
}

/** A car on its way. */
export interface Run extends Course {
  finish: number; // the flag's distance; 0 for an endless road
  scene: SceneId;
  car: CarId;
  cp: Car;
  mu: number; // the wheels' grip
  t: number; // seconds
  x: number; // the middle of the body
  y: number;
  a: number; // its angle, counter-clockwise; whole turns count on
  vx: number;
  vy: number;
  w: number; // how fast it turns
  wh: Wheel[]; // rear, front
  touch: boolean[]; // whether each of them is on the ground
  fuel: number; // 0 to 1
  fuelOut: boolean; // it has run dry, which was told
  coins: number;
  cans: number;
  best: number; // the distance
  air: number; // seconds since both wheels left the ground
  airBest: number;
  flips: number;
  spin: number; // turned in this jump, since the last flip
  still: number; // seconds that it has stood without fuel, or lain on its side
  over: boolean;
  won: boolean;
  cause: Cause;
}

/** Puts a car into a run. */
export function fit(S: Run, id: unknown): void {
  S.cp = car(id);
  S.car = S.cp.id;
  S.mu = grip(S.scene) * S.cp.grip;
}

/**
 * How every car's body hangs in its springs 90 steps after it was set down at the start, which is flat
 * on every road. It still sinks a little: the roads of the days hang on that.
 */
const SETTLED = { y: 0.7502617166532318, vy: -0.014912497023939802 };

/** A run that stands at the start, at rest on its springs. */
export function newGame(seed: number, finish?: number, scene?: unknown, carId?: unknown): Run {
  const S = freshRun(seed, finish || 0, sceneOf(scene));
  fit(S, carId);
  Object.assign(S, SETTLED);
  S.wh = ANCH.map(([along]) => ({ x: START + along, y: WR, vx: 0, vy: 0, sp: 0, rot: 0 }));
  S.touch = [true, true];
  return S;
}

/** Written field by field: an object put together from others is slow, and this one is all that a step touches. */
export const freshRun = (seed: number, finish: number, scene: SceneId): Run => ({
  seed: seed >>> 0,
  ter: { c: [], p: [] },
  fx: [],
  bx: [],
  got: {},
  finish,
  scene,
  car: "buggy",
  cp: car(),
  mu: MU,
  t: 0,
  x: START,
  y: 0,
  a: 0,
  vx: 0,
  vy: 0,
  w: 0,
  wh: [],
  touch: [false, false],
  fuel: 1,
  fuelOut: false,
  coins: 0,
  cans: 0,
  best: 0,
  air: 0,
  airBest: 0,
  flips: 0,
  spin: 0,
  still: 0,
  over: false,
  won: false,
  cause: "",
});

/** Where a point of the car is. */
export function world({ x, y, a }: Pick<Run, "x" | "y" | "a">, spot: Spot): [number, number] {
  pointTo(facing, a);
  const { cos, sin } = facing;
  return [x + spot[0] * cos - spot[1] * sin, y + spot[0] * sin + spot[1] * cos];
}

export const headPos = (S: Run): [number, number] => world(S, HEAD);

/** The distance that is shown and paid. */
export const metres = ({ best }: Run): number => Math.max(0, Math.floor(best));

export const fuelOffered = (S: Run | null): boolean =>
  S !== null && !S.over && !S.won && S.fuel < FUEL_LOW;

/** Adds a refill, which has been paid; false when none is offered. */
export function refuel(S: Run): boolean {
  if (!fuelOffered(S)) return false;
  S.fuel = Math.min(1, S.fuel + FUEL_BUY);
  S.fuelOut = false;
  S.still = 0;
  return true;
}

/** How a circle meets the ground. */
interface Contact {
  pen: number; // how far it reaches in; below 0 it is in the air
  nx: number; // away from the ground
  ny: number;
}

function depth(S: Course, x: number, y: number, r: number): Contact {
  const { h, s } = ground(S, x);
  const ny = 1 / Math.sqrt(1 + s * s);
  return { pen: r - (y - h) * ny, nx: -s * ny, ny };
}

/** The direction of the body that is being stepped. */
const facing: Direction = { cos: 1, sin: 0 };

/**
 * Drives a step. `ctl` above 0 is the gas, below 0 the brake, which backs up a car that stands.
 * `settling` lets a new car sink onto its springs. With `hold` an upright car without fuel may stand
 * for as long as it likes.
 */
export function step(S: Run, ctl: number, settling = false, hold = false): DriveEvent[] {
  const events: DriveEvent[] = [];
  if (S.over || S.won) return events;
  const gas = ctl > 0 && S.fuel > 0;
  const before = S.a;
  const [rear, front] = S.wh;
  const rearX = rear.x;
  const frontX = front.x;
  pointTo(facing, S.a);
  for (let i = 0; i < SUB; i++) substep(S, gas, ctl < 0);
  if (settling) return events;

  const isJolted = [jolt(S, rear, rearX), jolt(S, front, frontX)].includes(true);
  if (isJolted) events.push("bump");
  S.t += DT;
  burn(S, gas, events);
  fly(S, S.a - before, events);
  S.best = Math.max(S.best, S.x - START);
  pickUp(S, events);
  end(S, hold, events);
  return events;
}

function burn(S: Run, gas: boolean, events: DriveEvent[]): void {
  S.fuel = Math.max(0, S.fuel - (gas ? DT / S.cp.burn : DT * BURN_IDLE));
  if (S.fuel > 0 || S.fuelOut) return;
  S.fuelOut = true;
  events.push("empty");
}

function fly(S: Run, turned: number, events: DriveEvent[]): void {
  if (S.touch[0] || S.touch[1]) {
    if (S.air > 0.6) events.push("land");
    S.airBest = Math.max(S.airBest, S.air);
    S.air = 0;
    S.spin = 0;
    return;
  }
  S.air += DT;
  S.spin += turned;
  if (Math.abs(S.spin) < 2 * Math.PI - 0.3) return;
  S.flips++;
  S.spin = 0;
  events.push("flip");
}

function pickUp(S: Run, events: DriveEvent[]): void {
  for (const { kind, id, x, y } of pickups(S, S.x - 2.2, S.x + 2.2)) {
    if (Math.abs(x - S.x) >= 1.9 || Math.abs(y - (S.y + 0.2)) >= 1.6) continue;
    S.got[id] = 1;
    events.push(kind);
    if (kind === "coin") S.coins++;
    else {
      S.cans++;
      S.fuel = 1;
      S.fuelOut = false;
    }
  }
}

function end(S: Run, hold: boolean, events: DriveEvent[]): void {
  const [headX, headY] = headPos(S); // which also leaves the body's direction in `facing`
  const isTipped = facing.cos < 0.15;
  if (depth(S, headX, headY, HEAD_R).pen > 0) {
    stop(S, "head");
    events.push("crash");
    return;
  }
  const isDry = S.fuel === 0;
  const mayStand = hold && isDry && !isTipped;
  const stands = Math.sqrt(S.vx * S.vx + S.vy * S.vy) < 0.5;
  S.still = !mayStand && (isDry || isTipped) && stands ? S.still + DT : 0;
  if (S.still > 1.5) {
    stop(S, isDry ? "fuel" : "stuck");
    events.push(isDry ? "stall" : "crash");
  } else if (S.finish > 0 && S.best >= S.finish) {
    S.won = true;
    events.push("finish");
  }
}

/** Ends a run short of its flag. */
export function stop(S: Run, cause: Cause): void {
  S.over = true;
  S.cause = cause;
}

function substep(S: Run, gas: boolean, brake: boolean): void {
  const { cos, sin } = facing;
  let fx = 0;
  let fy = -G;
  let torque = 0;
  for (let i = 0; i < 2; i++) {
    const wheel = S.wh[i];
    const lx = ANCH[i][0] * cos - ANCH[i][1] * sin;
    const ly = ANCH[i][0] * sin + ANCH[i][1] * cos;
    // the spring, along the body and across it
    const dx = S.x + lx - wheel.x;
    const dy = S.y + ly - wheel.y;
    const dvx = S.vx - S.w * ly - wheel.vx;
    const dvy = S.vy + S.w * lx - wheel.vy;
    const along = 600 * (dx * cos + dy * sin) + 14 * (dvx * cos + dvy * sin);
    const lift = dy * cos - dx * sin;
    const speed = dvy * cos - dvx * sin;
    let across = 55 * lift + 3.2 * speed;
    if (lift < -STOP) across += 900 * (lift + STOP) + 20 * speed;
    const sx = along * cos - across * sin;
    const sy = along * sin + across * cos;
    wheel.vx += (sx / WHEEL) * H;
    wheel.vy += (sy / WHEEL - G) * H;
    fx -= sx;
    fy -= sy;
    torque -= lx * sy - ly * sx;

    const before = wheel.sp;
    turnWheel(S, wheel, gas, brake);
    if (gas || brake) torque += (REACT * RIM * WR * (wheel.sp - before)) / H;
  }
  S.vx += fx * H;
  S.vy += fy * H;
  S.w += (torque / INERTIA) * H;

  for (let i = 0; i < 2; i++) S.touch[i] = roll(S, S.wh[i]);
  if (!S.touch[0] && !S.touch[1]) S.w += (Number(gas) - Number(brake)) * S.cp.air * H;
  S.w = clamp(S.w, -WMAX, WMAX);
  S.x += S.vx * H;
  S.y += S.vy * H;
  S.a += S.w * H;
  scrape(S);
}

/** What the pedals do to a wheel's rim. */
function turnWheel({ cp }: Run, wheel: Wheel, gas: boolean, brake: boolean): void {
  if (gas) {
    if (wheel.sp < cp.vmax) wheel.sp = Math.min(cp.vmax, wheel.sp + cp.motor * H);
  } else if (!brake) wheel.sp *= 1 - 0.15 * H;
  else if (wheel.sp > 0.5) wheel.sp = Math.max(0, wheel.sp - BRAKE * H);
  else if (wheel.sp > -VREV) wheel.sp = Math.max(-VREV, wheel.sp - REVERSE * H);
}

/** Moves a wheel and lets its tyre grip. Tells whether it is on the ground. */
function roll(S: Run, wheel: Wheel): boolean {
  wheel.x += wheel.vx * H;
  wheel.y += wheel.vy * H;
  const { pen, nx, ny } = depth(S, wheel.x, wheel.y, WR);
  if (pen > 0) {
    wheel.x += nx * pen;
    wheel.y += ny * pen;
    const sinking = Math.min(0, wheel.vx * nx + wheel.vy * ny);
    wheel.vx -= sinking * nx;
    wheel.vy -= sinking * ny;
    const load = -sinking * WHEEL + WHEEL * G * ny * H * 0.5;
    const skid = wheel.sp - (wheel.vx * ny - wheel.vy * nx);
    const push = clamp(skid * SLIP, -S.mu * load, S.mu * load);
    wheel.vx += (push / WHEEL) * ny;
    wheel.vy -= (push / WHEEL) * nx;
    wheel.sp -= push / RIM;
  }
  wheel.rot -= (wheel.sp * H) / WR;
  return pen > 0;
}

/** Lets the body slide along the ground in place of sinking in. */
function scrape(S: Run): void {
  pointTo(facing, S.a);
  const { cos, sin } = facing;
  for (const spot of BODY) {
    const rx = spot[0] * cos - spot[1] * sin;
    const ry = spot[0] * sin + spot[1] * cos;
    if (S.y + ry >= height(S, S.x + rx)) continue;
    const { pen, nx, ny } = depth(S, S.x + rx, S.y + ry, 0);
    S.x += nx * pen;
    S.y += ny * pen;
    const px = S.vx - S.w * ry;
    const py = S.vy + S.w * rx;
    const sinking = px * nx + py * ny;
    if (sinking >= 0) continue;
    const rn = rx * ny - ry * nx;
    const rt = -rx * nx - ry * ny; // the same across the normal
    const hit = -sinking / (1 + (rn * rn) / INERTIA);
    const most = 0.5 * (S.mu / MU) * hit;
    const rub = clamp(-(px * ny - py * nx) / (1 + (rt * rt) / INERTIA), -most, most);
    const ix = nx * hit + ny * rub;
    const iy = ny * hit - nx * rub;
    S.vx += ix;
    S.vy += iy;
    S.w += (rx * iy - ry * ix) / INERTIA;
  }
}

/** Throws a wheel up that has crossed a rock or a branch since it was at `from`. */
function jolt(S: Run, wheel: Wheel, from: number): boolean {
  const left = Math.min(from, wheel.x);
  const right = Math.max(from, wheel.x);
  if (right - left < 1e-6) return false;
  let isJolted = false;
  for (const { x } of bumps(S, left, right)) {
    if (x < left || x > right || depth(S, wheel.x, wheel.y, WR + 0.08).pen <= 0) continue;
    const { nx, ny } = depth(S, wheel.x, wheel.y, WR);
    const up = Math.min(2.4, 0.6 + 0.22 * Math.abs(wheel.vx));
    wheel.vx += nx * up - 0.06 * wheel.vx;
    wheel.vy += ny * up;
    S.vx *= 0.97;
    isJolted = true;
  }
  return isJolted;
}
