import { meetEdges } from "./edges";
import { collide, isMoving } from "./impacts";
import type { Ball, LooseBall, Run, Shot, Table } from "./records";

/** Seconds of a step. */
export const DT = 1 / 300;
/** A run that still moves after so many steps is stopped. */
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

/** Strikes a ball. The run works on copies. */
export function start(T: Table, lying: readonly LooseBall[], shot: Shot, cue = 0): Run {
  const balls = clone(lying);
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
 * One step; true while anything moves. The rules, the bots and the picture all take these steps, and
 * dailies hang on them: keep their order and their arithmetic.
 */
export function tick(run: Run): boolean {
  run.hits = 0;
  if (run.pots.length > 0) run.pots.length = 0;
  advance(run.balls);
  collide(run);
  meetEdges(run);
  const rolls = slowDown(run);
  run.ticks++;
  run.moving = rolls && run.ticks < MAX_TICKS;
  if (!run.moving) run.balls.forEach(stop);
  return run.moving;
}

/** Runs a shot until everything rests. */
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

/** Friction; true when some ball rolls on. */
function slowDown({ T, balls }: Run): boolean {
  let rolls = false;
  for (let i = 0; i < balls.length; i++) {
    const ball = balls[i];
    if (!ball.inPlay || !isMoving(ball)) continue;
    const speed = Math.sqrt(ball.vx * ball.vx + ball.vy * ball.vy);
    const slower = speed - (T.rollA + T.rollB * speed) * DT;
    if (slower < T.minSpeed) stop(ball);
    else {
      ball.vx *= slower / speed;
      ball.vy *= slower / speed;
      rolls = true;
    }
  }
  return rolls;
}

function stop(ball: Ball): void {
  ball.vx = 0;
  ball.vy = 0;
}
