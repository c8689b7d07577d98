import { DIRECTIONS, DX, DY } from "../../game-kit/rules/compass";

export const ORDER = ["small", "medium", "large"] as const;
export type Size = (typeof ORDER)[number];

/** A room inside a ring of wall. Cells are numbered row by row, including the ring. */
export interface Plan {
  w: number;
  h: number;
  map: string; // "#" wall, " " floor, "." goal
  goals: number[];
}

export interface Level extends Plan {
  size: Size;
  boxes: number[];
  player: number;
  best: number; // the fewest pushes
}

/** One attempt at a level. */
export interface Play {
  boxes: number[]; // each crate keeps its index
  player: number;
  moves: number; // steps, pushes included
  pushes: number;
  face: number; // the direction last tried
}

export const off = ({ w }: Plan, direction: number): number => DY[direction] * w + DX[direction];
export const isGoal = ({ map }: Plan, cell: number): boolean => map[cell] === ".";
export const isFloor = (plan: Plan, cell: number): boolean =>
  plan.map[cell] === " " || isGoal(plan, cell);

/**
 * Finds the cells that the keeper can reach. `seen` is the direction in which he enters each one: 4
 * for the cell he is on, -1 for those out of reach.
 */
export function reach(plan: Plan, boxes: number[], from: number) {
  const seen = new Int16Array(plan.map.length).fill(-1);
  const cells = [from];
  seen[from] = 4;
  for (const cell of cells) {
    for (const direction of DIRECTIONS) {
      const next = cell + off(plan, direction);
      if (seen[next] >= 0 || !isFloor(plan, next) || boxes.includes(next)) continue;
      seen[next] = direction;
      cells.push(next);
    }
  }
  return { seen, cells };
}

/** Returns the directions of a shortest walk around the crates; null if there is none. */
export function walk(plan: Plan, boxes: number[], from: number, to: number): number[] | null {
  const { seen } = reach(plan, boxes, from);
  if (!(seen[to] >= 0)) return null;
  const way: number[] = [];
  for (let cell = to; cell !== from; cell -= off(plan, seen[cell])) way.unshift(seen[cell]);
  return way;
}

export const start = ({ boxes, player }: Level): Play => ({
  boxes: boxes.slice(),
  player,
  moves: 0,
  pushes: 0,
  face: 2,
});

export function step(
  plan: Plan,
  play: Play,
  direction: number,
): "wall" | "blocked" | "move" | "push" {
  const to = play.player + off(plan, direction);
  const beyond = to + off(plan, direction);
  const slot = play.boxes.indexOf(to);
  play.face = direction;
  if (!isFloor(plan, to)) return "wall";
  if (slot >= 0 && (!isFloor(plan, beyond) || play.boxes.includes(beyond))) return "blocked";
  play.player = to;
  play.moves++;
  if (slot < 0) return "move";
  play.boxes[slot] = beyond;
  play.pushes++;
  return "push";
}

export const won = (plan: Plan, { boxes }: { boxes: number[] }): boolean =>
  boxes.every((box) => isGoal(plan, box));

/** Whether a crate is in a corner between walls, and not on a goal. */
export function stuck(plan: Plan, box: number): boolean {
  const isWalled = (by: number) => !isFloor(plan, box - by) || !isFloor(plan, box + by);
  return !isGoal(plan, box) && isWalled(plan.w) && isWalled(1);
}
