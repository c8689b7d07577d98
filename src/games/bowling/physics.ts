import { BALL_R, EDGE, grip, HEAD, PIN_R, PINS, PIT, type Throw, WALL } from "./lane";

const DT = 1 / 240;
const MAX_STEPS = 1680;
const BALL_MASS = 4;
const PIN_MASS = 1;
const LYING_SCALE = 1.5; // how much larger a pin's radius is when it has fallen
const KNOCK_SPEED = 0.25; // the change of speed that knocks a pin over

/** A pin's state is 0 while it stands, 1 when it has been knocked over, and 2 when it is gone. */
export type PinSample = [x: number, y: number, state: number];

export interface Sample {
  b: [x: number, y: number];
  p: PinSample[];
}

export interface Roll {
  down: boolean[];
  count: number;
  gutter: boolean;
  frames: Sample[]; // 60 per second
  time: number; // seconds
}

interface Body {
  x: number;
  y: number;
  vx: number;
  vy: number;
  isStruck: boolean;
  isGone: boolean;
}

const bodyAt = (x: number, y: number, vx: number, vy: number, isGone = false): Body => ({
  x,
  y,
  vx,
  vy,
  isStruck: false,
  isGone,
});

const released = ({ x, angle, speed }: Throw) =>
  bodyAt(x, 0, Math.sin(angle) * speed, Math.cos(angle) * speed);

function bend(ball: Body, spin: number, hook: number): void {
  ball.vx += -spin * 1.25 * hook * grip(ball.y) * DT;
}

function advance(body: Body): void {
  body.x += body.vx * DT;
  body.y += body.vy * DT;
}

const speedOf = ({ vx, vy }: Body) => Math.sqrt(vx * vx + vy * vy);
const lyingRadius = (pin: Body) => (pin.isStruck ? PIN_R * LYING_SCALE : PIN_R);

function slide(pin: Body): void {
  const speed = speedOf(pin);
  if (pin.isGone || speed === 0) return;
  const kept = Math.max(0, speed - 2.2 * DT) / speed;
  pin.vx *= kept;
  pin.vy *= kept;
  advance(pin);
  if (Math.abs(pin.x) > WALL) {
    pin.x = Math.sign(pin.x) * WALL;
    pin.vx *= -0.5;
  }
  if (pin.y > PIT) pin.isGone = true;
}

/** Collides `a`, the ball or a pin, with another pin if their centres are closer than `reach`. */
function collide(a: Body, mass: number, pin: Body, reach: number, bounce: number): void {
  const dx = pin.x - a.x;
  const dy = pin.y - a.y;
  const distance = Math.sqrt(dx * dx + dy * dy);
  if (a.isGone || pin.isGone || distance >= reach || distance === 0) return;
  const nx = dx / distance;
  const ny = dy / distance;
  const closing = (a.vx - pin.vx) * nx + (a.vy - pin.vy) * ny;
  const back = ((reach - distance) * PIN_MASS) / (mass + PIN_MASS);
  const forth = ((reach - distance) * mass) / (mass + PIN_MASS);
  a.x -= nx * back;
  a.y -= ny * back;
  pin.x += nx * forth;
  pin.y += ny * forth;
  if (closing <= 0) return;
  const impulse = ((1 + bounce) * closing) / (1 / mass + 1 / PIN_MASS);
  a.vx -= (impulse / mass) * nx;
  a.vy -= (impulse / mass) * ny;
  pin.vx += (impulse / PIN_MASS) * nx;
  pin.vy += (impulse / PIN_MASS) * ny;
  if (impulse / PIN_MASS > KNOCK_SPEED) pin.isStruck = true;
  if (impulse / mass > KNOCK_SPEED) a.isStruck = true;
}

function collidePins(pins: Body[]): void {
  for (let i = 0; i < 9; i++) {
    for (let j = i + 1; j < 10; j++) {
      collide(pins[i], PIN_MASS, pins[j], lyingRadius(pins[i]) + lyingRadius(pins[j]), 0.75);
    }
  }
}

const sampleOf = (ball: Body, pins: Body[]): Sample => ({
  b: [ball.x, ball.y],
  p: pins.map(({ x, y, isGone, isStruck }) => [x, y, isGone ? 2 : Number(isStruck)]),
});

const isAtRest = (pin: Body) => pin.isGone || speedOf(pin) <= 0.02;

/** Simulates a whole roll. `hook` scales how much the ball curves everywhere on the lane. */
export function simulate(standing: boolean[], thrown: Throw, hook = 1): Roll {
  const ball = released(thrown);
  const pins = PINS.map(([x, y], i) => bodyAt(x, y, 0, 0, !standing[i]));
  const frames: Sample[] = [];
  let gutter = false;
  let steps = 0;
  for (let quiet = 0; steps < MAX_STEPS && quiet <= 30; steps++) {
    if (!gutter && ball.y < PIT) {
      bend(ball, thrown.spin, hook);
      gutter = Math.abs(ball.x) > EDGE - 0.3 * BALL_R && ball.y < HEAD + 0.8;
      if (gutter) {
        Object.assign(ball, { x: Math.sign(ball.x) * (EDGE + 0.1), vx: 0 } satisfies Partial<Body>);
      }
    }
    advance(ball);
    for (const pin of pins) slide(pin);
    if (!gutter) for (const pin of pins) collide(ball, BALL_MASS, pin, BALL_R + PIN_R, 0.6);
    collidePins(pins);
    if (steps % 4 === 0) frames.push(sampleOf(ball, pins));
    quiet = ball.y >= PIT && pins.every(isAtRest) ? quiet + 1 : 0;
  }
  const down = pins.map((pin) => pin.isStruck);
  return { down, count: down.filter(Boolean).length, gutter, frames, time: steps * DT };
}

/** Returns the x where a ball would cross the line `y` on a lane without pins or gutters. */
export function crossing(thrown: Throw, y: number, hook = 1): number {
  const ball = released(thrown);
  while (ball.y < y) {
    bend(ball, thrown.spin, hook);
    advance(ball);
  }
  return ball.x;
}
