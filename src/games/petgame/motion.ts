import { wrap } from "../../game-kit/rules/wrap";
import { type Critter, type Draw, type Field, type Kind, retarget, unit } from "./field";

/** Steers a critter for `dt` seconds: sets its heading, its speed and its phase. */
type Motion = (critter: Critter, field: Field, dt: number, rnd: Draw) => void;

const MOTIONS: Record<Kind, Motion> = {
  mouse: run,
  bug: crawl,
  butterfly: flutter,
  light: shoot,
};

/** Moves a critter in the manner of its kind. It bounces off the walls. */
export function move(critter: Critter, field: Field, dt: number, rnd: Draw): void {
  MOTIONS[critter.kind](critter, field, dt, rnd);
  critter.x += Math.cos(critter.a) * critter.v * dt;
  critter.y += Math.sin(critter.a) * critter.v * dt;
  bounce(critter, field);
}

function bounce(critter: Critter, { W, H }: Field): void {
  const margin = 0.6 * critter.r;
  if (critter.x < margin) {
    critter.x = margin;
    critter.a = Math.PI - critter.a;
  }
  if (critter.x > W - margin) {
    critter.x = W - margin;
    critter.a = Math.PI - critter.a;
  }
  if (critter.y < margin) {
    critter.y = margin;
    critter.a = -critter.a;
  }
  if (critter.y > H - margin) {
    critter.y = H - margin;
    critter.a = -critter.a;
  }
}

const distance = ({ x, y, tx, ty }: Critter): number => Math.hypot(tx - x, ty - y);
const bearing = ({ x, y, tx, ty }: Critter): number => Math.atan2(ty - y, tx - x);

/** Turns a heading towards another one, the shorter way round and by `most` at most. */
function turnToward(a: number, want: number, most: number): number {
  const difference = wrap(want - a + Math.PI, 2 * Math.PI) - Math.PI;
  if (Math.abs(difference) <= most) return want;
  return difference > 0 ? a + most : a - most;
}

/** A mouse runs to its target, stops, and picks another. */
function run(mouse: Critter, field: Field, dt: number, rnd: Draw): void {
  const size = unit(field.W, field.H);
  mouse.v = 0;
  if (mouse.wait > 0) {
    mouse.wait -= dt;
    mouse.phase += 3 * dt; // it sits and twitches
  } else if (distance(mouse) < 0.04 * size) {
    mouse.wait = rnd() < 0.3 ? 0 : 0.25 + rnd() * 0.9;
    retarget(field, mouse, rnd);
  } else {
    mouse.a = turnToward(mouse.a, bearing(mouse), 9 * dt);
    mouse.v = 0.5 * size * field.speed;
    mouse.phase += 16 * field.speed * dt;
  }
}

/** A bug crawls on a wobbly line and stops now and then. */
function crawl(bug: Critter, field: Field, dt: number, rnd: Draw): void {
  bug.turnT -= dt;
  if (bug.turnT <= 0) {
    bug.turn = (rnd() - 0.5) * 3;
    bug.turnT = 0.4 + rnd() * 0.9;
    if (rnd() < 0.15) bug.wait = 0.3 + rnd() * 0.6;
  }
  if (bug.wait > 0) {
    bug.wait -= dt;
    bug.v = 0;
    bug.phase += 4 * dt;
  } else {
    bug.a += bug.turn * dt;
    bug.v = 0.2 * unit(field.W, field.H) * field.speed;
    bug.phase += 18 * field.speed * dt;
  }
}

/** A butterfly sways and never flies straight. */
function flutter(butterfly: Critter, field: Field, dt: number, rnd: Draw): void {
  butterfly.turnT -= dt;
  if (butterfly.turnT <= 0) {
    butterfly.turn = (rnd() - 0.5) * 1.2;
    butterfly.turnT = 0.6 + rnd() * 1.2;
  }
  butterfly.a += (1.6 * Math.sin(0.9 * butterfly.wob) + butterfly.turn) * dt;
  const pace = 0.8 + 0.4 * Math.sin(1.3 * butterfly.wob);
  butterfly.v = 0.17 * unit(field.W, field.H) * field.speed * pace;
  butterfly.phase += 15 * dt;
}

/** A light shoots to a point, slows down there, and shoots to the next. */
function shoot(light: Critter, field: Field, dt: number, rnd: Draw): void {
  light.turnT -= dt;
  if (light.turnT <= 0) {
    retarget(field, light, rnd);
    light.turnT = 0.45 + rnd() * 1.1;
    if (rnd() < 0.25) light.turnT += 0.6;
  }
  light.a = bearing(light);
  light.v = Math.min(5 * distance(light), 1.7 * unit(field.W, field.H) * field.speed);
  light.phase += 6 * dt;
}
