import { clamp } from "../../core/random";
import {
  type Brick,
  breakableLeft,
  DT,
  type Field,
  type FieldEvent,
  PH,
  PW,
  PY,
  R,
  W,
} from "./field";

export const MAX_SPEED = 520;
export const MAX_ANGLE = Math.PI / 3; // from the vertical, at the paddle's ends
const SPEED_STEP = 3; // added to the ball's speed by each hit on a breakable brick
const IDLE_LIMIT = 40;
const MAX_CONTACTS = 12; // in a step
const REACH = PW / 2 + R; // from the paddle's centre to that of a ball touching its end
const EPSILON = 1e-9;

/** A collision: when it happens, as a fraction of the move, and which directions it reverses. */
interface Contact {
  t: number;
  nx: boolean;
  ny: boolean;
}

/**
 * Returns when a point moving along one axis enters the range from `low` to `high`, as a fraction
 * of the move `by`. A point that doesn't move enters at -Infinity if it is inside, else at Infinity.
 */
function entry(at: number, by: number, low: number, high: number): number {
  if (by !== 0) return Math.min((low - at) / by, (high - at) / by);
  return at > low && at < high ? Number.NEGATIVE_INFINITY : Number.POSITIVE_INFINITY;
}

const exit = (at: number, by: number, low: number, high: number): number =>
  by === 0 ? Number.POSITIVE_INFINITY : Math.max((low - at) / by, (high - at) / by);

/**
 * Returns where a moving point hits a box; null if it doesn't. A point that starts inside never
 * does, or the ball would stick to the side that it is leaving.
 */
export function sweepBox(
  x: number,
  y: number,
  dx: number,
  dy: number,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
): Contact | null {
  const inX = entry(x, dx, x0, x1);
  const inY = entry(y, dy, y0, y1);
  const enters = Math.max(inX, inY);
  const leaves = Math.min(exit(x, dx, x0, x1), exit(y, dy, y0, y1));
  if (leaves <= EPSILON || enters > leaves || enters > 1 || enters < -EPSILON) return null;
  return { t: Math.max(0, enters), nx: inX >= inY - 1e-12, ny: inY >= inX - 1e-12 };
}

/**
 * Returns the first contact of a move. If several happen at once, the side wall wins, then the top,
 * the bricks in order, and the paddle.
 */
function firstContact({ ball: { x, y }, bricks, px }: Field, dx: number, dy: number) {
  let first = null as (Contact & { what: Brick | "wall" | "paddle" }) | null;

  function offer(what: Brick | "wall" | "paddle", contact: Contact | null): void {
    if (contact && contact.t <= 1 && (!first || contact.t < first.t)) first = { ...contact, what };
  }

  if (dx !== 0) {
    offer("wall", { t: Math.max(0, ((dx < 0 ? R : W - R) - x) / dx), nx: true, ny: false });
  }
  if (dy < 0) offer("wall", { t: Math.max(0, (R - y) / dy), nx: false, ny: true });
  for (const b of bricks) {
    if (b.hp > 0) offer(b, sweepBox(x, y, dx, dy, b.x - R, b.y - R, b.x + b.w + R, b.y + b.h + R));
  }
  if (dy > 0) offer("paddle", sweepBox(x, y, dx, dy, px - REACH, PY - R, px + REACH, PY + PH + R));
  return first;
}

/** Sends the ball off at an angle from the vertical. */
export function send(S: Field, angle: number, isDown = false): void {
  S.ball.vx = S.speed * Math.sin(angle);
  S.ball.vy = S.speed * Math.cos(angle) * (isDown ? 1 : -1);
  S.idle = 0;
}

function bouncePaddle(S: Field, events: FieldEvent[]): void {
  const off = clamp((S.ball.x - S.px) / REACH, -1, 1);
  send(S, off * MAX_ANGLE);
  S.ball.y = Math.min(S.ball.y, PY - R);
  events.push({ type: "paddle", off });
}

function setSpeed(S: Field, speed: number): void {
  const factor = speed / (Math.hypot(S.ball.vx, S.ball.vy) || speed);
  S.speed = speed;
  S.ball.vx *= factor;
  S.ball.vy *= factor;
}

function hitBrick(S: Field, brick: Brick, events: FieldEvent[]): void {
  const { x, y, w, h, max } = brick;
  if (brick.steel) {
    S.idle++;
    events.push({ type: "steel", x, y });
    return;
  }
  const destroyed = --brick.hp === 0;
  S.idle = 0;
  S.hits++;
  S.score += 5 + (destroyed ? 10 * max : 0);
  setSpeed(S, Math.min(MAX_SPEED, S.speed + SPEED_STEP));
  events.push({ type: "brick", destroyed, x, y, w, h, max });
  if (breakableLeft(S) > 0) return;
  S.state = "won";
  S.score += 50 * S.lives;
  events.push({ type: "won" });
}

/** Frees a ball that is stuck in a loop between walls and steel. */
function unstick(S: Field): void {
  const angle = Math.atan2(S.ball.vx, Math.abs(S.ball.vy));
  send(S, Math.abs(angle) < 0.05 ? 0.2 : 0.8 * angle, S.ball.vy > 0);
}

/** Moves the ball through a step, from contact to contact. */
export function sweep(S: Field, events: FieldEvent[]): void {
  const { ball } = S;
  // the paddle may have moved sideways onto the ball, which sweepBox can't detect
  const isAtPaddle = ball.y >= PY - R && ball.y < PY + PH && Math.abs(ball.x - S.px) <= REACH;
  if (ball.vy > 0 && isAtPaddle) bouncePaddle(S, events);

  let left = 1; // fraction of the step still to move
  for (let i = 0; i < MAX_CONTACTS && left > EPSILON && S.state === "play"; i++) {
    const dx = ball.vx * DT * left;
    const dy = ball.vy * DT * left;
    const contact = firstContact(S, dx, dy);
    ball.x += dx * (contact?.t ?? 1);
    ball.y += dy * (contact?.t ?? 1);
    if (!contact) return;
    left *= 1 - contact.t;
    if (contact.what === "paddle") {
      bouncePaddle(S, events);
      continue;
    }
    if (contact.nx) ball.vx = -ball.vx;
    if (contact.ny) ball.vy = -ball.vy;
    if (contact.what === "wall") {
      S.idle++;
      events.push({ type: "wall" });
    } else hitBrick(S, contact.what, events);
    if (S.idle > IDLE_LIMIT) unstick(S);
  }
}
