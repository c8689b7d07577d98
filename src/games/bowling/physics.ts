import { BALL_R, EDGE, grip, HEAD, PIN_R, PINS, PIT, type Throw, WALL } from "./lane";

const DT = 1 / 240;
const MAX_STEPS = 1680;
const MB = 4; // the ball's mass
const MP = 1; // a pin's
const LIE = 1.5; // a lying pin sweeps so much more room
const STRUCK = 0.25; // the change of speed that knocks a pin over

/** A pin's state: 0 stands, 1 is struck, 2 is gone. */
export type PinSample = [x: number, y: number, state: number];

export interface Sample {
  b: [x: number, y: number];
  p: PinSample[];
}

export interface Roll {
  down: boolean[];
  count: number;
  gutter: boolean;
  frames: Sample[]; // 60 for a second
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
const lyingRadius = (pin: Body) => (pin.isStruck ? PIN_R * LIE : PIN_R);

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

/** The ball or a pin, of that mass, meets a pin whose middle is nearer than `reach`. */
function collide(a: Body, mass: number, pin: Body, reach: number, bounce: number): void {
  const dx = pin.x - a.x;
  const dy = pin.y - a.y;
  const distance = Math.sqrt(dx * dx + dy * dy);
  if (a.isGone || pin.isGone || distance >= reach || distance === 0) return;
  const nx = dx / distance;
  const ny = dy / distance;
  const closing = (a.vx - pin.vx) * nx + (a.vy - pin.vy) * ny;
  const back = ((reach - distance) * MP) / (mass + MP);
  const forth = ((reach - distance) * mass) / (mass + MP);
  a.x -= nx * back;
  a.y -= ny * back;
  pin.x += nx * forth;
  pin.y += ny * forth;
  if (closing <= 0) return;
  const impulse = ((1 + bounce) * closing) / (1 / mass + 1 / MP);
  a.vx -= (impulse / mass) * nx;
  a.vy -= (impulse / mass) * ny;
  pin.vx += (impulse / MP) * nx;
  pin.vy += (impulse / MP) * ny;
  if (impulse / MP > STRUCK) pin.isStruck = true;
  if (impulse / mass > STRUCK) a.isStruck = true;
}

function meetPins(pins: Body[]): void {
  for (let i = 0; i < 9; i++) {
    for (let j = i + 1; j < 10; j++) {
      collide(pins[i], MP, pins[j], lyingRadius(pins[i]) + lyingRadius(pins[j]), 0.75);
    }
  }
}

const sampleOf = (ball: Body, pins: Body[]): Sample => ({
  b: [ball.x, ball.y],
  p: pins.map(({ x, y, isGone, isStruck }) => [x, y, isGone ? 2 : Number(isStruck)]),
});

const rests = (pin: Body) => pin.isGone || speedOf(pin) <= 0.02;

/** Rolls a ball to its end. `hook` scales the grip of the whole lane. */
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
      if (gutter) Object.assign(ball, { x: Math.sign(ball.x) * (EDGE + 0.1), vx: 0 });
    }
    advance(ball);
    for (const pin of pins) slide(pin);
    if (!gutter) for (const pin of pins) collide(ball, MB, pin, BALL_R + PIN_R, 0.6);
    meetPins(pins);
    if (steps % 4 === 0) frames.push(sampleOf(ball, pins));
    quiet = ball.y >= PIT && pins.every(rests) ? quiet + 1 : 0;
  }
  const down = pins.map((pin) => pin.isStruck);
  return { down, count: down.filter(Boolean).length, gutter, frames, time: steps * DT };
}

/** Where a ball would cross the line `y` on a lane without pins and gutters. */
export function crossing(thrown: Throw, y: number, hook = 1): number {
  const ball = released(thrown);
  while (ball.y < y) {
    bend(ball, thrown.spin, hook);
    advance(ball);
  }
  return ball.x;
}
