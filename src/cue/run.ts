import { meetEdges } from "./edges";
import { collide, isMoving } from "./impacts";
import type { Ball, LooseBall, Run, Shot, Table } from "./records";

/** Seconds per step. */
export const DT = 1 / 300;
/** A run still moving after this many steps is stopped. */
export const MAX_TICKS = 12000;

export const clone = (balls: readonly LooseBall[]): Ball[] =>
  balls.map(({ id, x, y, vx, vy, inPlay, r, m }) => {
    const ball: Ball = { id, x, y, vx: vx || 0, vy: vy || 0, inPlay: inPlay !== false };
    if (r) ball.r = r;
    if (m) ball.m = m;
    return ball;
  });

export const speedOf = (T: Table, power: number): number =>
  15 + (T.maxSpeed - 15) * Math.max(0, Math.min(1, power));

/** Strikes a ball. The run works on copies of the balls. */
export function start(T: Table, atRest: readonly LooseBall[], shot: Shot, cue = 0): Run {
  const balls = clone(atRest);
  const speed = speedOf(T, shot.power);
  for (const ball of balls) {
    if (ball.id !== cue || !ball.inPlay) continue;
    ball.vx = Math.cos(shot.angle) * speed;
    ball.vy = Math.sin(shot.angle) * speed;
  }
  const ev = { first: null, potted: [], pockets: [], cushions: 0, cushionsAfter: 0, contacts: 0 };
  return { T, balls, ticks: 0, moving: true, ev, hits: 0, pots: [], cue };
}

/**
 * Takes one step. Returns true while anything is moving. The rules, the bots and the drawing all use
 * these steps, and dailies depend on them: change neither their order nor their arithmetic.
 */
export function tick(run: Run): boolean {
  run.hits = 0;
  if (run.pots.length > 0) run.pots.length = 0;
  advance(run.balls);
  collide(run);
  meetEdges(run);
  const isRolling = slowDown(run);
  run.ticks++;
  run.moving = isRolling && run.ticks < MAX_TICKS;
  if (!run.moving) run.balls.forEach(stop);
  return run.moving;
}

/** Runs a shot until everything is at rest. */
export function simulate(T: Table, balls: readonly LooseBall[], shot: Shot, cue = 0): Run {
  const run = start(T, balls, shot, cue);
  while (tick(run));
  return run;
}

function advance(balls: Ball[]): void {
  for (let i = 0; i < balls.length; i++) {
    const ball = balls[i];
    if (!ball.inPlay || !isMoving(ball)) continue;
    ball.x += ball.vx * DT;
    ball.y += ball.vy * DT;
  }
}

/** Applies friction. Returns true if any ball is still rolling. */
function slowDown({ T, balls }: Run): boolean {
  let isRolling = false;
  for (let i = 0; i < balls.length; i++) {
    const ball = balls[i];
    if (!ball.inPlay || !isMoving(ball)) continue;
    const speed = Math.sqrt(ball.vx * ball.vx + ball.vy * ball.vy);
    const slower = speed - (T.rollA + T.rollB * speed) * DT;
    if (slower < T.minSpeed) stop(ball);
    else {
      ball.vx *= slower / speed;
      ball.vy *= slower / speed;
      isRolling = true;
    }
  }
  return isRolling;
}

function stop(ball: Ball): void {
  ball.vx = 0;
  ball.vy = 0;
}
