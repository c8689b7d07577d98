export const N = 9;
export const CELLS = N * N;
/** The move that places no stone. */
export const PASS = -1;
/** What white gets for moving second. Its half rules out a tie. */
export const KOMI = 6.5;

/** 1 is black, who moves first; 2 is white. */
export type Side = 1 | 2;
/** Row by row from the top: 0 for an empty point, else the side of its stone. */
export type Board = ArrayLike<number>;

export const opponent = (side: Side): Side => (side === 1 ? 2 : 1);

export const POINTS = Array.from({ length: CELLS }, (_, point) => point);

const around = (steps: [down: number, right: number][]): number[][] =>
  POINTS.map((point) =>
    steps.flatMap(([down, right]) => {
      const row = Math.floor(point / N) + down;
      const column = (point % N) + right;
      return Math.min(row, column) < 0 || Math.max(row, column) >= N ? [] : [row * N + column];
    }),
  );

// biome-ignore format: a table a line
/** The neighbours of each point along the lines. */
export const NB = around([[-1, 0], [1, 0], [0, -1], [0, 1]]);
// biome-ignore format: a table a line
const DG = around([[-1, -1], [-1, 1], [1, -1], [1, 1]]);

// A point is visited when its mark is the number of the walk, so a walk has nothing to clear.
const marks = new Int32Array(CELLS);
let walk = 0;

function beginWalk(): void {
  if (walk === 2 ** 31 - 1) {
    marks.fill(0);
    walk = 0;
  }
  walk++;
}

/** The stones that hang together with one, and their liberties. Unless all are wanted, one will do. */
export function group(board: Board, point: number, wantLibs: boolean) {
  const stones = [point];
  let libs = 0;
  beginWalk();
  marks[point] = walk;
  for (const stone of stones) {
    for (const next of NB[stone]) {
      if (marks[next] === walk) continue;
      marks[next] = walk;
      if (board[next] === board[point]) stones.push(next);
      else if (board[next] === 0) libs++;
    }
    if (libs > 0 && !wantLibs) return { stones: [], libs: 1 };
  }
  return { stones, libs };
}

/** Whether an empty point is an eye of a side, which only a fool would fill. */
export function isEye(board: Board, point: number, side: Side): boolean {
  if (board[point] !== 0) return false;
  for (const next of NB[point]) if (board[next] !== side) return false;
  let allowed = DG[point].length === 4 ? 1 : 0;
  for (const corner of DG[point]) if (board[corner] === 3 - side) allowed--;
  return allowed >= 0;
}

const region = new Int8Array(CELLS);

/** Gives the empty points that hang together with one to the side that alone borders them, or to 0. */
function claimRegion(board: Board, point: number, owner: number[]): void {
  let size = 1;
  let borders = 0; // 3 for both sides
  region[0] = point;
  marks[point] = walk;
  for (let k = 0; k < size; k++) {
    for (const next of NB[region[k]]) {
      borders |= board[next];
      if (board[next] !== 0 || marks[next] === walk) continue;
      marks[next] = walk;
      region[size++] = next;
    }
  }
  for (let k = 0; k < size; k++) owner[region[k]] = borders % 3;
}

export interface Score {
  black: number;
  white: number; // with komi
  owner: number[]; // of each point; 0 for nobody
  winner: Side;
}

/** Counts by area, every stone as alive. A caller in a hurry hands in the list for the owners. */
export function score(board: Board, owner = POINTS.slice()): Score {
  let black = 0;
  let white = KOMI;
  beginWalk();
  for (let point = 0; point < CELLS; point++) {
    if (board[point] !== 0) owner[point] = board[point];
    else if (marks[point] !== walk) claimRegion(board, point, owner);
    if (owner[point] === 1) black++;
    if (owner[point] === 2) white++;
  }
  return { black, white, owner, winner: black > white ? 1 : 2 };
}
