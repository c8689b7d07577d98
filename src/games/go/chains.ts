import { type Board, CELLS, NB, POINTS } from "./board";

// A fast board for playouts. The bot places half a million stones on it for a single move. It keeps
// track of all chains of stones, so that it never has to search a chain for liberties.

const OUTSIDE = 3; // marks the extra point that stands for everything off the board

/** Four neighbours for each point. At the board's edge the missing ones are the extra point. */
const AROUND = Int8Array.from(
  POINTS.flatMap((point) => [0, 1, 2, 3].map((k) => NB[point][k] ?? CELLS)),
);

export const stones = new Int8Array(CELLS + 1).fill(OUTSIDE);
const head = new Int8Array(CELLS + 1).fill(CELLS); // by stone: the one that represents its chain
const next = new Int8Array(CELLS); // by stone: the next one in its chain, which is a ring
const size = new Int8Array(CELLS); // by head
/**
 * By head: how many times a chain touches an empty point. A point can count several times, but the
 * number is 0 only if the chain has no liberties.
 */
const contacts = new Int16Array(CELLS + 1);

/** Updates the contacts of the chains around a point that is filled or emptied. */
function updateContacts(point: number, by: number): void {
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    if (stones[AROUND[k]] !== 0) contacts[head[AROUND[k]]] += by;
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
  contacts[kept] += contacts[joined];
}

/** Adds a stone. The contacts of its neighbours must already be updated. */
function add(point: number, side: number): void {
  stones[point] = side;
  head[point] = point;
  next[point] = point;
  size[point] = 1;
  contacts[point] = 0;
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    const near = AROUND[k];
    const own = head[point];
    if (stones[near] === 0) contacts[own]++;
    if (stones[near] !== side || head[near] === own) continue;
    if (size[own] > size[head[near]]) join(own, head[near]);
    else join(head[near], own);
  }
}

function remove(first: number): void {
  let stone = first;
  do {
    stones[stone] = 0;
    updateContacts(stone, 1);
    stone = next[stone];
  } while (stone !== first);
}

export function load(board: Board): void {
  stones.fill(0, 0, CELLS);
  for (let point = 0; point < CELLS; point++) {
    if (board[point] === 0) continue;
    updateContacts(point, -1);
    add(point, board[point]);
  }
}

/** Whether a stone would have a liberty at a point. The contacts of its neighbours must be updated. */
function wouldLive(point: number, side: number): boolean {
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    const near = stones[AROUND[k]];
    if (near === 0) return true;
    const hasNoLiberty = contacts[head[AROUND[k]]] === 0;
    if (hasNoLiberty ? near === 3 - side : near === side) return true;
  }
  return false;
}

export const REFUSED = -2;

/** Plays on an empty point. Returns the new ko point, -1 if there is none, or `REFUSED` for suicide. */
export function place(point: number, side: number): number {
  updateContacts(point, -1);
  if (!wouldLive(point, side)) {
    updateContacts(point, 1);
    return REFUSED;
  }
  add(point, side);
  let taken = 0;
  let ko = -1;
  for (let k = 4 * point; k < 4 * point + 4; k++) {
    const near = AROUND[k];
    if (stones[near] !== 3 - side || contacts[head[near]] > 0) continue;
    taken += size[head[near]];
    ko = near;
    remove(near);
  }
  return taken === 1 && size[head[point]] === 1 && contacts[point] === 1 ? ko : -1;
}
