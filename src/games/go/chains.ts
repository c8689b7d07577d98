import { type Board, CELLS, NB, POINTS } from "./board";

// The board of the playouts. A bot's move plays half a million stones on it, so it keeps its chains
// of stones from move to move and never has to walk one to find a liberty.

const RIM = 3; // stands on the one point beyond the board

/** Four neighbours for every point; those that it lacks are the point beyond the board. */
const AROUND = Int8Array.from(
  POINTS.flatMap((point) => [0, 1, 2, 3].map((k) => NB[point][k] ?? CELLS)),
);

export const stones = new Int8Array(CELLS + 1).fill(RIM);
const head = new Int8Array(CELLS + 1).fill(CELLS); // the stone that stands for a stone's chain
const next = new Int8Array(CELLS); // leads round a chain
const size = new Int8Array(CELLS); // by head
/** By head: how often a chain touches an empty point. It is 0 just when there is no liberty. */
const breaths = new Int16Array(CELLS + 1);

/** Changes the breaths of the chains around a point that fills or empties. */
function breathe(point: number, by: number): void {
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    if (stones[AROUND[k]] !== 0) breaths[head[AROUND[k]]] += by;
  }
}

function join(kept: number, joined: number): void {
  let stone = joined;
  do {
    head[stone] = kept;
    stone = next[stone];
  } while (stone !== joined);
  const after = next[kept];
  next[kept] = next[joined];
  next[joined] = after;
  size[kept] += size[joined];
  breaths[kept] += breaths[joined];
}

/** Adds a stone whose neighbours have already lost their breath. */
function add(point: number, side: number): void {
  stones[point] = side;
  head[point] = point;
  next[point] = point;
  size[point] = 1;
  breaths[point] = 0;
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    const near = AROUND[k];
    const own = head[point];
    if (stones[near] === 0) breaths[own]++;
    if (stones[near] !== side || head[near] === own) continue;
    if (size[own] > size[head[near]]) join(own, head[near]);
    else join(head[near], own);
  }
}

function remove(first: number): void {
  let stone = first;
  do {
    stones[stone] = 0;
    breathe(stone, 1);
    stone = next[stone];
  } while (stone !== first);
}

export function load(board: Board): void {
  stones.fill(0, 0, CELLS);
  for (let point = 0; point < CELLS; point++) {
    if (board[point] === 0) continue;
    breathe(point, -1);
    add(point, board[point]);
  }
}

/** Whether a stone would live on a point whose neighbours have already lost their breath. */
function wouldLive(point: number, side: number): boolean {
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    const near = stones[AROUND[k]];
    if (near === 0) return true;
    const isChoked = breaths[head[AROUND[k]]] === 0;
    if (isChoked ? near === 3 - side : near === side) return true;
  }
  return false;
}

export const REFUSED = -2;

/** Plays an empty point. Gives the ko that it makes, -1 for none, or `REFUSED` for a suicide. */
export function place(point: number, side: number): number {
  breathe(point, -1);
  if (!wouldLive(point, side)) {
    breathe(point, 1);
    return REFUSED;
  }
  add(point, side);
  let taken = 0;
  let ko = -1;
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    const near = AROUND[k];
    if (stones[near] !== 3 - side || breaths[head[near]] > 0) continue;
    taken += size[head[near]];
    ko = near;
    remove(near);
  }
  return taken === 1 && size[head[point]] === 1 && breaths[point] === 1 ? ko : -1;
}
