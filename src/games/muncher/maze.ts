import { wrap } from "../../game-kit/rules/wrap";
import { HALVES } from "./halves";

export const W = 19;
export const H = 21;

export interface Tile {
  x: number;
  y: number;
}

/** Directions are numbered 0 to 3, clockwise from up. */
export const NAMES = ["up", "right", "down", "left"] as const;
export const DIRS: readonly (readonly [x: number, y: number])[] = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
];
export const UP = 0;
export const RIGHT = 1;
export const LEFT = 3;
export const opposite = (d: number): number => (d + 2) % 4;

/** The layout of a maze. It never changes, and all runs share it. */
export interface Maze {
  i: number;
  rows: string[];
  start: Tile;
  den: Tile[]; // left, middle, right
  door: Tile;
  exit: Tile; // above the door
  seeds: number; // number of tiles with food, including berries
  home: number[]; // steps from each tile to the exit; -1 where nobody can walk
}

/** The muncher or a beetle, walking from tile to tile. */
export interface Walker extends Tile {
  d: number; // direction; -1 while it stands still
  t: number; // progress towards the next tile, 0 to 1
}

export const indexOf = ({ x, y }: Tile): number => y * W + x;

/** The left and right edges connect, which makes the tunnels. Above and below the maze is hedge. */
export const cell = ({ rows }: Pick<Maze, "rows">, x: number, y: number): string =>
  rows[y]?.[wrap(x, W)] ?? "#";

export const walkable = (tile: string): boolean => tile !== "#" && tile !== "H" && tile !== "-";

export const ahead = (x: number, y: number, d: number): Tile => ({
  x: wrap(x + DIRS[d][0], W),
  y: y + DIRS[d][1],
});

/** Whether the next tile in a direction can be walked on. */
export const walk = (M: Pick<Maze, "rows">, x: number, y: number, d: number): boolean =>
  walkable(cell(M, x + DIRS[d][0], y + DIRS[d][1]));

/** A walker's exact position. In a tunnel it can be up to one tile outside the maze. */
export const pos = ({ x, y, d, t }: Walker): Tile =>
  d < 0 ? { x, y } : { x: x + DIRS[d][0] * t, y: y + DIRS[d][1] * t };

/** Moves a walker on by part of a tile. Returns true when it reaches the next tile. */
export function advance(walker: Walker, stride: number): boolean {
  walker.t += stride;
  if (walker.t < 1) return false;
  Object.assign(walker, ahead(walker.x, walker.y, walker.d));
  walker.t -= 1;
  return true;
}

/** Turns a walker round where it is, between two tiles. */
export function reverse(walker: Walker): void {
  Object.assign(walker, ahead(walker.x, walker.y, walker.d));
  walker.t = 1 - walker.t;
  walker.d = opposite(walker.d);
}

export const MAZE_NUMBERS = HALVES.map((_, i) => i);

const built: Maze[] = [];

/** Returns a maze by its number. Each is built on first use, since a page starts with just one. */
export const mazeOf = (i: number): Maze => (built[i] ??= build(HALVES[i], i));

function build(half: readonly string[], i: number): Maze {
  const rows = half.map((row) => row + [...row.slice(0, -1)].reverse().join(""));
  const tilesOf = (signs: string): Tile[] =>
    rows.flatMap((row, y) => [...row].flatMap((sign, x) => (signs.includes(sign) ? { x, y } : [])));
  const [door] = tilesOf("-");
  const exit = { x: door.x, y: door.y - 1 };
  return {
    i,
    rows,
    start: tilesOf("P")[0],
    den: tilesOf("H"),
    door,
    exit,
    seeds: tilesOf(".o").length,
    home: stepsFrom(rows, exit),
  };
}

function stepsFrom(rows: string[], start: Tile): number[] {
  const steps = new Array<number>(W * H).fill(-1);
  steps[indexOf(start)] = 0;
  const reached = [start];
  for (const tile of reached) {
    for (let d = 0; d < 4; d++) {
      const next = ahead(tile.x, tile.y, d);
      if (!walk({ rows }, tile.x, tile.y, d) || steps[indexOf(next)] >= 0) continue;
      steps[indexOf(next)] = steps[indexOf(tile)] + 1;
      reached.push(next);
    }
  }
  return steps;
}
