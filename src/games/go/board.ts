export const N = 9;
export const CELLS = N * N;
/** The move that means passing. */
export const PASS = -1;
/** White's compensation for moving second. The half point prevents ties. */
export const KOMI = 6.5;

/** 1 is black, which moves first; 2 is white. */
export type Side = 1 | 2;
/** The side of the stone on each point, row by row from the top; 0 if empty. */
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

// biome-ignore format: one table per line
/** The neighbours of each point along the lines. */
export const NB = around([[-1, 0], [1, 0], [0, -1], [0, 1]]);
// biome-ignore format: one table per line
const DIAGONALS = around([[-1, -1], [-1, 1], [1, -1], [1, 1]]);

// A point has been visited if its mark is the number of the current walk, so marks never need clearing.
const marks = new Int32Array(CELLS);
let walk = 0;

function beginWalk(): void {
  if (walk === 2 ** 31 - 1) {
    marks.fill(0);
    walk = 0;
  }
  walk++;
}

/**
 * The chain of stones that includes a point, with its number of liberties. Without `wantLibs` it
 * stops at the first liberty and then returns no stones.
 */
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

/** Whether an empty point is a side's eye, which it should never fill. */
export function isEye(board: Board, point: number, side: Side): boolean {
  if (board[point] !== 0) return false;
  for (const next of NB[point]) if (board[next] !== side) return false;
  let allowed = DIAGONALS[point].length === 4 ? 1 : 0;
  for (const corner of DIAGONALS[point]) if (board[corner] === 3 - side) allowed--;
  return allowed >= 0;
}

const region = new Int8Array(CELLS);

/** Assigns a connected area of empty points to the only side that borders it, or to 0. */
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
  owner: number[]; // by point; 0 for nobody
  winner: Side;
}

/** Scores by area, treating all stones as alive. `owner` can be a list to reuse, for speed. */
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
