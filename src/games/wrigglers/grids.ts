import { clamp } from "../../core/random";
import { type Arena, FOOD_CAP, R, radius, squared } from "./arena";

export const MAXTOT = 4096; // body points of all wrigglers
const CELL = 48;
const GN = Math.ceil((2 * (R + CELL)) / CELL); // cells a side
const HEADROOM = 30; // that a bot keeps from a head, which moves
const HEAD_POINTS = 3;

const cellOf = (coordinate: number): number =>
  clamp(Math.floor((coordinate + R + CELL) / CELL), 0, GN - 1);

/** Numbered entries by their places, in lists that are chained through arrays: it allocates nothing. */
function makeGrid(capacity: number) {
  const first = new Int32Array(GN * GN).fill(-1);
  const next = new Int32Array(capacity);
  const near = new Int32Array(capacity);

  return {
    /** What `gather` found. */
    near,
    clear: (): void => void first.fill(-1),
    add(entry: number, x: number, y: number): void {
      const cell = cellOf(y) * GN + cellOf(x);
      next[entry] = first[cell];
      first[cell] = entry;
    },
    /** Lists the cells within reach of a point row by row, each from its last entry; gives the count. */
    gather(x: number, y: number, reach: number): number {
      const cells = Math.ceil(reach / CELL);
      const left = Math.max(0, cellOf(x) - cells);
      const right = Math.min(GN - 1, cellOf(x) + cells);
      const bottom = Math.min(GN - 1, cellOf(y) + cells);
      let count = 0;
      for (let row = Math.max(0, cellOf(y) - cells); row <= bottom; row++) {
        for (let cell = row * GN + left; cell <= row * GN + right; cell++) {
          for (let entry = first[cell]; entry >= 0; entry = next[entry]) near[count++] = entry;
        }
      }
      return count;
    },
  };
}

/** Where the bodies and the food of one arena lie. */
export function makeGrids() {
  const food = makeGrid(FOOD_CAP);
  const bodies = makeGrid(MAXTOT);
  const bSnake = new Int16Array(MAXTOT);
  const bX = new Float32Array(MAXTOT);
  const bY = new Float32Array(MAXTOT);
  const bR = new Float32Array(MAXTOT);
  const bHd = new Uint8Array(MAXTOT);
  let gridOf: Arena | null = null;

  function buildFood(S: Arena): void {
    food.clear();
    for (let i = 0; i < S.food.length; i++) food.add(i, S.food[i].x, S.food[i].y);
  }

  function buildBodies(S: Arena): void {
    bodies.clear();
    let entry = 0;
    for (let index = 0; index < S.snakes.length; index++) {
      const { alive, pts, len } = S.snakes[index];
      const r = radius(len);
      for (let i = 0; alive && i < pts.length && entry < MAXTOT; i += 2) {
        bSnake[entry] = index;
        bX[entry] = pts[i];
        bY[entry] = pts[i + 1];
        bR[entry] = r;
        bHd[entry] = Number(i < 2 * HEAD_POINTS);
        bodies.add(entry++, pts[i], pts[i + 1]);
      }
    }
    gridOf = S;
  }

  /** The index of the first other wriggler that a head of radius `r` touches; -1 for none. */
  function bodyHit(x: number, y: number, r: number, self: number): number {
    const count = bodies.gather(x, y, CELL);
    for (let i = 0; i < count; i++) {
      const entry = bodies.near[i];
      const reach = 0.8 * (r + bR[entry]);
      if (bSnake[entry] !== self && squared(bX[entry] - x, bY[entry] - y) < reach * reach) {
        return bSnake[entry];
      }
    }
    return -1;
  }

  /** Whether another wriggler leaves less than `clear` of room around a point. */
  function bodyNear(x: number, y: number, clear: number, self: number): boolean {
    const count = bodies.gather(x, y, clear + HEADROOM);
    for (let i = 0; i < count; i++) {
      const entry = bodies.near[i];
      const reach = clear + bR[entry] + bHd[entry] * HEADROOM;
      if (bSnake[entry] !== self && squared(bX[entry] - x, bY[entry] - y) < reach * reach) {
        return true;
      }
    }
    return false;
  }

  return { food, buildFood, buildBodies, bodyHit, bodyNear, isOf: (S: Arena) => gridOf === S };
}

export type Grids = ReturnType<typeof makeGrids>;
