import type { Ball, Run } from "./records";

export const isMoving = (ball: Ball): boolean => ball.vx !== 0 || ball.vy !== 0;

/** Lets balls collide: every pair once, in list order, each after the effects of the earlier ones. */
export function collide(run: Run): void {
  const { balls } = run;
  const { r } = run.T;
  if (!anyTouch(balls, r)) return;
  for (let i = 0; i < balls.length; i++) {
    const a = balls[i];
    if (!a.inPlay) continue;
    let isRolling = isMoving(a);
    for (let j = i + 1; j < balls.length; j++) {
      const b = balls[j];
      if (b.inPlay && (isRolling || isMoving(b)) && touch(a, b, r) && meet(run, a, b)) {
        isRolling = true;
      }
    }
  }
}

/** Whether a moving ball touches another. Mostly none does, and `collide` can skip the pairs. */
function anyTouch(balls: Ball[], r: number): boolean {
  for (let i = 0; i < balls.length; i++) {
    const a = balls[i];
    if (!a.inPlay || !isMoving(a)) continue;
    for (let j = 0; j < balls.length; j++) {
      const b = balls[j];
      if (j !== i && b.inPlay && touch(a, b, r)) return true;
    }
  }
  return false;
}

function touch(a: Ball, b: Ball, r: number): boolean {
  const reach = (a.r ?? r) + (b.r ?? r);
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  return dx * dx + dy * dy < reach * reach;
}

/** Separates two balls that overlap. Returns true if they were approaching, and so hit each other. */
function meet(run: Run, a: Ball, b: Ball): boolean {
  const { T, ev } = run;
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  const distance = Math.sqrt(dx * dx + dy * dy);
  const apart = distance > 1e-9;
  const nx = apart ? dx / distance : 1;
  const ny = apart ? dy / distance : 0;
  const massA = a.m ?? 1;
  const massB = b.m ?? 1;

  const overlap = (a.r ?? T.r) + (b.r ?? T.r) - (apart ? distance : 0);
  const back = (overlap * massB) / (massA + massB);
  const forth = (overlap * massA) / (massA + massB);
  a.x -= nx * back;
  a.y -= ny * back;
  b.x += nx * forth;
  b.y += ny * forth;

  const closing = (a.vx - b.vx) * nx + (a.vy - b.vy) * ny;
  if (closing <= 0) return false;
  const impulse = (closing * (1 + T.ball)) / (1 / massA + 1 / massB);
  a.vx -= (impulse / massA) * nx;
  a.vy -= (impulse / massA) * ny;
  b.vx += (impulse / massB) * nx;
  b.vy += (impulse / massB) * ny;
  run.hits++;
  ev.contacts++;
  if (a.id === run.cue) ev.first ??= b.id;
  else if (b.id === run.cue) ev.first ??= a.id;
  return true;
}
