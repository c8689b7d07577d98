import { clamp } from "../../core/random";
import { type Arena, FOOD_CAP, R, radius, squared } from "./arena";

export const MAXTOT = 4096; // body points of all wrigglers
const CELL = 48;
const SIDE = Math.ceil((2 * (R + CELL)) / CELL); // cells per side
const HEADROOM = 30; // extra distance that bots keep from heads, because these move
const HEAD_POINTS = 3; // the first points of a body, which count as its head

const cellOf = (coordinate: number): number =>
  clamp(Math.floor((coordinate + R + CELL) / CELL), 0, SIDE - 1);

/** Finds numbered entries by place. Its linked lists are stored in arrays, so it allocates nothing. */
function makeGrid(capacity: number) {
  const first = new Int32Array(SIDE * SIDE).fill(-1);
  const next = new Int32Array(capacity);
  const near = new Int32Array(capacity);

  return {
    /** The entries that `gather` has found. */
    near,
    clear: (): void => void first.fill(-1),
    add(entry: number, x: number, y: number): void {
      const cell = cellOf(y) * SIDE + cellOf(x);
      next[entry] = first[cell];
      first[cell] = entry;
    },
    /**
     * Finds the entries of all cells within reach of a point, and returns their number. The cells come
     * row by row, each with its last entry first.
     */
    gather(x: number, y: number, reach: number): number {
      const cells = Math.ceil(reach / CELL);
      const left = Math.max(0, cellOf(x) - cells);
      const right = Math.min(SIDE - 1, cellOf(x) + cells);
      const bottom = Math.min(SIDE - 1, cellOf(y) + cells);
      let count = 0;
      for (let row = Math.max(0, cellOf(y) - cells); row <= bottom; row++) {
        for (let cell = row * SIDE + left; cell <= row * SIDE + right; cell++) {
          for (let entry = first[cell]; entry >= 0; entry = next[entry]) near[count++] = entry;
        }
      }
      return count;
    },
  };
}

/** Looks up the bodies and the food of one arena by place. */
export function makeGrids() {
  const food = makeGrid(FOOD_CAP);
  const bodies = makeGrid(MAXTOT);
  const owners = new Int16Array(MAXTOT);
  const xs = new Float32Array(MAXTOT);
  const ys = new Float32Array(MAXTOT);
  const radii = new Float32Array(MAXTOT);
  const headFlags = new Uint8Array(MAXTOT);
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
        owners[entry] = index;
        xs[entry] = pts[i];
        ys[entry] = pts[i + 1];
        radii[entry] = r;
        headFlags[entry] = Number(i < 2 * HEAD_POINTS);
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
      const reach = 0.8 * (r + radii[entry]);
      if (owners[entry] !== self && squared(xs[entry] - x, ys[entry] - y) < reach * reach) {
        return owners[entry];
      }
    }
    return -1;
  }

  /** Whether another wriggler comes closer than `clear` to a point. */
  function bodyNear(x: number, y: number, clear: number, self: number): boolean {
    const count = bodies.gather(x, y, clear + HEADROOM);
    for (let i = 0; i < count; i++) {
      const entry = bodies.near[i];
      const reach = clear + radii[entry] + headFlags[entry] * HEADROOM;
      if (owners[entry] !== self && squared(xs[entry] - x, ys[entry] - y) < reach * reach) {
        return true;
      }
    }
    return false;
  }

  return { food, buildFood, buildBodies, bodyHit, bodyNear, isOf: (S: Arena) => gridOf === S };
}

export type Grids = ReturnType<typeof makeGrids>;
