import { clamp } from "../../core/random";
import { type Car, type CarId, car, grip, MU, type SceneId, sceneOf } from "./choices";
import { bumps, type Course, ground, height, pickups, START } from "./course";
import { type Direction, pointTo } from "./exact-angles";

export const DT = 1 / 60;
/** The springs are stiff, so each step is divided into this many. */
const SUBSTEPS = 8;
const H = DT / SUBSTEPS; // seconds
const G = 9.8;
const INERTIA = 0.9; // of the body, whose mass is 1
const WHEEL_MASS = 0.2;
const RIM_MASS = 0.1; // a wheel's resistance to turning, as a mass at its rim
/** The mass that a slipping tyre has to move: the wheel's and its rim's combined. */
const SLIP_MASS = 1 / (1 / WHEEL_MASS + 1 / RIM_MASS);
const SPRING_TRAVEL = 0.32; // how far a wheel can move up into the body
const MAX_REVERSE = 6; // top speed backwards, m/s
const REVERSE_PUSH = 0.6 * 28; // acceleration of a wheel in reverse, m/s², for every car
const BRAKE_PUSH = 40; // deceleration of a wheel, m/s²
const MOTOR_TILT = 0.55; // share of the motor's force that tilts the body
const MAX_SPIN = 7; // the body's top turning speed, rad/s
const IDLE_BURN = 1 / 110; // share of the tank per second without gas

/** A refill for sale: its price in coins, what it adds, and the level below which it is offered. */
export const FUEL_PRICE = 15;
export const FUEL_BUY = 0.25;
export const FUEL_LOW = 0.2;

/** A point of the car, relative to the centre of its body: x towards its nose, y up. */
export type Spot = readonly [x: number, y: number];

export const WR = 0.42; // a wheel's radius
export const HEAD: Spot = [-0.15, 0.95];
export const HEAD_R = 0.27;
/** Where the springs of the rear and the front wheel are attached. */
export const ANCH: readonly [Spot, Spot] = [
  [-1.05, -0.42],
  [1.05, -0.42],
];
/** The points of the body that can scrape along the ground. */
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
  sp: number; // speed of its rim, m/s; above 0 forwards
  rot: number;
}

/** A car's run along its road. */
export interface Run extends Course {
  finish: number; // the flag's distance; 0 for an endless road
  scene: SceneId;
  car: CarId;
  cp: Car;
  mu: number; // the wheels' grip
  t: number; // seconds
  x: number; // the centre of the body
  y: number;
  a: number; // its angle, anticlockwise; not reset by full turns
  vx: number;
  vy: number;
  w: number; // turning speed, rad/s
  wh: Wheel[]; // rear, front
  touch: boolean[]; // whether each of them is on the ground
  fuel: number; // 0 to 1
  fuelOut: boolean; // whether running out of fuel has been reported
  coins: number;
  cans: number;
  best: number; // the furthest distance reached
  air: number; // seconds since both wheels left the ground
  airBest: number;
  flips: number;
  spin: number; // angle turned in this jump since the last flip
  still: number; // seconds that it has stood still without fuel or on its side
  over: boolean;
  won: boolean;
  cause: Cause;
}

/** Sets the car of a run. */
export function fit(S: Run, id: unknown): void {
  S.cp = car(id);
  S.car = S.cp.id;
  S.mu = grip(S.scene) * S.cp.grip;
}

/**
 * The position of every car's body 90 steps after it was set down at the start, which is flat on
 * every road. It is still sinking slightly into its springs; the daily roads depend on that.
 */
const SETTLED = { y: 0.7502617166532318, vy: -0.014912497023939802 } satisfies Partial<Run>;

/** Creates a run with the car standing at the start, settled on its springs. */
export function newGame(seed: number, finish?: number, scene?: unknown, carId?: unknown): Run {
  const S = freshRun(seed, finish || 0, sceneOf(scene));
  fit(S, carId);
  Object.assign(S, SETTLED);
  S.wh = ANCH.map(([along]) => ({ x: START + along, y: WR, vx: 0, vy: 0, sp: 0, rot: 0 }));
  S.touch = [true, true];
  return S;
}

/** Written out field by field: every step works on this object, and an assembled one is slower. */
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

/** Where a point of the car is on the road. */
export function world({ x, y, a }: Pick<Run, "x" | "y" | "a">, spot: Spot): [number, number] {
  pointTo(facing, a);
  const { cos, sin } = facing;
  return [x + spot[0] * cos - spot[1] * sin, y + spot[0] * sin + spot[1] * cos];
}

export const headPos = (S: Run): [number, number] => world(S, HEAD);

/** The distance as it is shown and paid. */
export const metres = ({ best }: Run): number => Math.max(0, Math.floor(best));

export const fuelOffered = (S: Run | null): boolean =>
  S !== null && !S.over && !S.won && S.fuel < FUEL_LOW;

/** Adds a refill that has been paid for. Returns false if none is offered. */
export function refuel(S: Run): boolean {
  if (!fuelOffered(S)) return false;
  S.fuel = Math.min(1, S.fuel + FUEL_BUY);
  S.fuelOut = false;
  S.still = 0;
  return true;
}

/** How a circle touches the ground. */
interface Contact {
  pen: number; // how far it is in the ground; below 0 in the air
  nx: number; // the direction away from the ground
  ny: number;
}

function depth(S: Course, x: number, y: number, r: number): Contact {
  const { h, s } = ground(S, x);
  const ny = 1 / Math.sqrt(1 + s * s);
  return { pen: r - (y - h) * ny, nx: -s * ny, ny };
}

/** The direction of the body in the current step. */
const facing: Direction = { cos: 1, sin: 0 };

/**
 * Drives one step. `ctl` above 0 is the gas, below 0 the brake, which reverses a car that has
 * stopped. With `isSettling`, a new car only sinks onto its springs. With `mayWait`, an upright car
 * without fuel may stand still without ending the run.
 */
export function step(S: Run, ctl: number, isSettling = false, mayWait = false): DriveEvent[] {
  const events: DriveEvent[] = [];
  if (S.over || S.won) return events;
  const isOnGas = ctl > 0 && S.fuel > 0;
  const before = S.a;
  const [rear, front] = S.wh;
  const rearX = rear.x;
  const frontX = front.x;
  pointTo(facing, S.a);
  for (let i = 0; i < SUBSTEPS; i++) substep(S, isOnGas, ctl < 0);
  if (isSettling) return events;

  const isJolted = [jolt(S, rear, rearX), jolt(S, front, frontX)].includes(true);
  if (isJolted) events.push("bump");
  S.t += DT;
  burn(S, isOnGas, events);
  fly(S, S.a - before, events);
  S.best = Math.max(S.best, S.x - START);
  pickUp(S, events);
  end(S, mayWait, events);
  return events;
}

function burn(S: Run, isOnGas: boolean, events: DriveEvent[]): void {
  S.fuel = Math.max(0, S.fuel - (isOnGas ? DT / S.cp.burn : DT * IDLE_BURN));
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

function end(S: Run, mayWait: boolean, events: DriveEvent[]): void {
  const [headX, headY] = headPos(S); // also sets `facing` to the body's direction
  const isTipped = facing.cos < 0.15;
  if (depth(S, headX, headY, HEAD_R).pen > 0) {
    stop(S, "head");
    events.push("crash");
    return;
  }
  const isDry = S.fuel === 0;
  const isWaiting = mayWait && isDry && !isTipped;
  const isStill = Math.sqrt(S.vx * S.vx + S.vy * S.vy) < 0.5;
  S.still = !isWaiting && (isDry || isTipped) && isStill ? S.still + DT : 0;
  if (S.still > 1.5) {
    stop(S, isDry ? "fuel" : "stuck");
    events.push(isDry ? "stall" : "crash");
  } else if (S.finish > 0 && S.best >= S.finish) {
    S.won = true;
    events.push("finish");
  }
}

/** Ends a run before its flag. */
export function stop(S: Run, cause: Cause): void {
  S.over = true;
  S.cause = cause;
}

function substep(S: Run, isOnGas: boolean, isBraking: boolean): void {
  const { cos, sin } = facing;
  let fx = 0;
  let fy = -G;
  let torque = 0;
  for (let i = 0; i < 2; i++) {
    const wheel = S.wh[i];
    const lx = ANCH[i][0] * cos - ANCH[i][1] * sin;
    const ly = ANCH[i][0] * sin + ANCH[i][1] * cos;
    // the force of the spring, along the body and across it
    const dx = S.x + lx - wheel.x;
    const dy = S.y + ly - wheel.y;
    const dvx = S.vx - S.w * ly - wheel.vx;
    const dvy = S.vy + S.w * lx - wheel.vy;
    const along = 600 * (dx * cos + dy * sin) + 14 * (dvx * cos + dvy * sin);
    const lift = dy * cos - dx * sin;
    const speed = dvy * cos - dvx * sin;
    let across = 55 * lift + 3.2 * speed;
    if (lift < -SPRING_TRAVEL) across += 900 * (lift + SPRING_TRAVEL) + 20 * speed;
    const sx = along * cos - across * sin;
    const sy = along * sin + across * cos;
    wheel.vx += (sx / WHEEL_MASS) * H;
    wheel.vy += (sy / WHEEL_MASS - G) * H;
    fx -= sx;
    fy -= sy;
    torque -= lx * sy - ly * sx;

    const before = wheel.sp;
    turnWheel(S, wheel, isOnGas, isBraking);
    if (isOnGas || isBraking) torque += (MOTOR_TILT * RIM_MASS * WR * (wheel.sp - before)) / H;
  }
  S.vx += fx * H;
  S.vy += fy * H;
  S.w += (torque / INERTIA) * H;

  for (let i = 0; i < 2; i++) S.touch[i] = roll(S, S.wh[i]);
  if (!S.touch[0] && !S.touch[1]) S.w += (Number(isOnGas) - Number(isBraking)) * S.cp.air * H;
  S.w = clamp(S.w, -MAX_SPIN, MAX_SPIN);
  S.x += S.vx * H;
  S.y += S.vy * H;
  S.a += S.w * H;
  scrape(S);
}

/** Changes the speed of a wheel's rim according to the pedals. */
function turnWheel({ cp }: Run, wheel: Wheel, isOnGas: boolean, isBraking: boolean): void {
  if (isOnGas) {
    if (wheel.sp < cp.vmax) wheel.sp = Math.min(cp.vmax, wheel.sp + cp.motor * H);
  } else if (!isBraking) wheel.sp *= 1 - 0.15 * H;
  else if (wheel.sp > 0.5) wheel.sp = Math.max(0, wheel.sp - BRAKE_PUSH * H);
  else if (wheel.sp > -MAX_REVERSE) wheel.sp = Math.max(-MAX_REVERSE, wheel.sp - REVERSE_PUSH * H);
}

/** Moves a wheel and applies its tyre's grip. Returns whether it is on the ground. */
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
    const load = -sinking * WHEEL_MASS + WHEEL_MASS * G * ny * H * 0.5;
    const skid = wheel.sp - (wheel.vx * ny - wheel.vy * nx);
    const push = clamp(skid * SLIP_MASS, -S.mu * load, S.mu * load);
    wheel.vx += (push / WHEEL_MASS) * ny;
    wheel.vy -= (push / WHEEL_MASS) * nx;
    wheel.sp -= push / RIM_MASS;
  }
  wheel.rot -= (wheel.sp * H) / WR;
  return pen > 0;
}

/** Makes the body slide along the ground instead of sinking in. */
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
    const rt = -rx * nx - ry * ny; // the same, perpendicular to the normal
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

/** Throws a wheel up if it has crossed a rock or a branch since it was at `from`. */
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
