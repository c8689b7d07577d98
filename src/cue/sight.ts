/*
 * Answers questions of straight-line geometry about the balls on a table, without moving any of
 * them. `aim` finds the first ball or cushion along a line and the directions after a hit, `free`
 * tests a single spot and `clear` a whole path. All three skip balls out of play and measure with
 * `T.r`, not with a ball's own `r`.
 */
import type { Aim, Ball, Table } from "./records";

/** What a ball sent from (x, y) hits first. Pure geometry: it ignores pocket mouths and rebounds. */
export function aim(T: Table, balls: Ball[], x: number, y: number, angle: number, cue = 0): Aim {
  const dx = Math.cos(angle);
  const dy = Math.sin(angle);
  const reach = 2 * T.r;
  let met: Ball | null = null;
  let t = Number.POSITIVE_INFINITY;
  for (const ball of balls) {
    if (!ball.inPlay || ball.id === cue) continue;
    const along = (ball.x - x) * dx + (ball.y - y) * dy;
    const aside = (ball.x - x) ** 2 + (ball.y - y) ** 2 - along * along; // squared
    if (along <= 0 || aside >= reach * reach) continue;
    // `along` leads to the point nearest the ball, but contact comes earlier, when the centres are
    // 2r apart. With r = 2.6, a ball 50 ahead and 3 aside is met at 50 - sqrt(27.04 - 9), about
    // 45.75.
    const contact = along - Math.sqrt(reach * reach - aside);
    // The tolerance keeps a ball that is already touching, whose distance can round to just below
    // zero.
    if (contact >= -1e-9 && contact < t) {
      t = contact;
      met = ball;
    }
  }

  const wall = Math.min(toCushion(x, dx, T.r, T.L - T.r), toCushion(y, dy, T.r, T.W - T.r));
  if (!met || t > wall) return { ball: null, t: wall, x: x + wall * dx, y: y + wall * dy };

  const ghost = { x: x + t * dx, y: y + t * dy };
  const nx = (met.x - ghost.x) / reach;
  const ny = (met.y - ghost.y) / reach;
  // This is the cosine of the cut. Taking that share out of the direction leaves the part along
  // the tangent, so `cueSpeed` is the sine: a cut of 30° keeps half the speed.
  const full = dx * nx + dy * ny;
  const glanceX = dx - full * nx;
  const glanceY = dy - full * ny;
  return {
    ball: met.id,
    t,
    ...ghost,
    obj: Math.atan2(ny, nx),
    cue: Math.atan2(glanceY, glanceX),
    cueSpeed: Math.hypot(glanceX, glanceY),
    cut: Math.acos(Math.max(-1, Math.min(1, full))),
  };
}

function toCushion(from: number, direction: number, low: number, high: number): number {
  // Parallel to this pair of cushions there is no crossing, and infinity lets the other pair win
  // the minimum in `aim`.
  if (Math.abs(direction) <= 1e-9) return Number.POSITIVE_INFINITY;
  return ((direction > 0 ? high : low) - from) / direction;
}

/** Whether there is room for a ball at (x, y). */
export function free(T: Table, balls: Ball[], x: number, y: number, skipId?: number): boolean {
  const { L, W, r } = T;
  if (x < r || x > L - r || y < r || y > W - r) return false;
  const isNear = (ball: Ball) => (ball.x - x) ** 2 + (ball.y - y) ** 2 < 4 * r * r * 1.0001;
  return !balls.some((ball) => ball.inPlay && ball.id !== skipId && isNear(ball));
}

/** Whether a ball could roll straight from `a` to `b`. Balls beyond either end are never in the way. */
export function clear(
  T: Table,
  balls: Ball[],
  ax: number,
  ay: number,
  bx: number,
  by: number,
  skipA?: number,
  skipB?: number,
): boolean {
  const length = Math.sqrt((bx - ax) ** 2 + (by - ay) ** 2);
  if (length < 1e-9) return true;
  const ux = (bx - ax) / length;
  const uy = (by - ay) / length;
  for (const { id, x, y, inPlay } of balls) {
    if (!inPlay || id === skipA || id === skipB) continue;
    const along = (x - ax) * ux + (y - ay) * uy;
    const aside = Math.abs((x - ax) * uy - (y - ay) * ux);
    // The comparisons are strict, so a ball exactly 2r from the line does not block it.
    if (along > 0 && along < length && aside < 2 * T.r) return false;
  }
  return true;
}
