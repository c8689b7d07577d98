import {
  across,
  blockedSet,
  type Closed,
  DIRS,
  DOWN,
  type Ground,
  LEFT,
  N,
  RIGHT,
  UP,
} from "./board";

const UNREACHED = -2;

/** The cell that a pawn could step to in a direction, or -1. Pawns can't enter cells with flags. */
function stepTo({ flags }: Ground, closed: Closed, cell: number, direction: number): number {
  const next = across(closed, cell, direction);
  return flags.includes(next) ? -1 : next;
}

export function isGoal(
  { walls, flags }: Ground,
  seat: number,
  cell: number,
  closed = blockedSet(walls),
): boolean {
  if (flags.length === 0) return Math.floor(cell / N) === (seat === 0 ? 0 : N - 1);
  return DIRS.some((direction) => flags.includes(across(closed, cell, direction)));
}

/** A seat's shortest path to its goal, including both ends, or null. Pawns don't block paths. */
export function path(
  ground: Ground,
  seat: number,
  closed = blockedSet(ground.walls),
): number[] | null {
  const cameFrom: number[] = new Array(N * N).fill(UNREACHED);
  const queue = [ground.pos[seat]];
  cameFrom[queue[0]] = -1;
  for (const cell of queue) {
    if (isGoal(ground, seat, cell, closed)) {
      const way = [];
      for (let back = cell; back >= 0; back = cameFrom[back]) way.push(back);
      return way.reverse();
    }
    for (const direction of DIRS) {
      const next = stepTo(ground, closed, cell, direction);
      if (next < 0 || cameFrom[next] !== UNREACHED) continue;
      cameFrom[next] = cell;
      queue.push(next);
    }
  }
  return null;
}

export const dist = (ground: Ground, seat: number, closed?: Closed): number =>
  (path(ground, seat, closed)?.length ?? Number.POSITIVE_INFINITY) - 1;

/** Where a pawn may go: a step, a jump over the other pawn, or beside that pawn if it can't jump. */
export function pawnMoves(ground: Ground, seat: number): number[] {
  const closed = blockedSet(ground.walls);
  const step = (cell: number, direction: number) => stepTo(ground, closed, cell, direction);
  return DIRS.flatMap((direction) => {
    const next = step(ground.pos[seat], direction);
    if (next !== ground.pos[1 - seat]) return next;
    const beyond = step(next, direction);
    if (beyond >= 0) return beyond;
    const sideways = direction === UP || direction === DOWN ? [LEFT, RIGHT] : [UP, DOWN];
    return sideways.map((side) => step(next, side));
  }).filter((cell) => cell >= 0);
}
