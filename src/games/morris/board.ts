/** The points of the three squares, numbered row by row. */
export const N = 24;
export const PIECES = 9; // per side

export type Side = 1 | 2;
/** For each point, 0 or the side of its piece. */
export type Board = number[];
/** The pieces still to be placed, by side. */
export type Hand = number[];

export interface Move {
  from: number; // -1 for a piece from the hand
  to: number;
  remove: number; // the rival's piece that is taken by closing a mill; -1 for none
}

// biome-ignore format: one row of the board per line
/** Column and row of each point on a grid of 7 by 7. */
export const XY = [
  [0, 0], [3, 0], [6, 0],
  [1, 1], [3, 1], [5, 1],
  [2, 2], [3, 2], [4, 2],
  [0, 3], [1, 3], [2, 3], [4, 3], [5, 3], [6, 3],
  [2, 4], [3, 4], [4, 4],
  [1, 5], [3, 5], [5, 5],
  [0, 6], [3, 6], [6, 6],
];

// biome-ignore format: the rows, then the columns
export const MILLS = [
  [0, 1, 2], [3, 4, 5], [6, 7, 8], [9, 10, 11], [12, 13, 14], [15, 16, 17], [18, 19, 20], [21, 22, 23],
  [0, 9, 21], [3, 10, 18], [6, 11, 15], [1, 4, 7], [16, 19, 22], [8, 12, 17], [5, 13, 20], [2, 14, 23],
];

export const POINTS = XY.map((_, point) => point);

/** For each point, the indexes of the two mills through it. */
export const MILLS_OF = POINTS.map((point) =>
  MILLS.flatMap((mill, k) => (mill.includes(point) ? [k] : [])),
);

/** The neighbours of each point, in ascending order. */
export const ADJ = POINTS.map((point) =>
  POINTS.filter((next) =>
    MILLS_OF[point].some(
      (k) =>
        MILLS[k].includes(next) && Math.abs(MILLS[k].indexOf(next) - MILLS[k].indexOf(point)) === 1,
    ),
  ),
);

/** For each point, the other two points of its first mill, then those of its second. */
const PARTNERS = POINTS.map((point) =>
  MILLS_OF[point].flatMap((k) => MILLS[k].filter((one) => one !== point)),
);

export const other = (side: Side): Side => (side === 1 ? 2 : 1);

export function countOf(board: Board, side: number): number {
  let count = 0;
  for (let point = 0; point < N; point++) if (board[point] === side) count++;
  return count;
}

export const piecesLeft = (board: Board, hand: Hand, side: Side): number =>
  countOf(board, side) + hand[side];

/** Whether a piece that goes to a point closes a mill. */
export function formsMill(board: Board, side: number, to: number, from: number): boolean {
  const partners = PARTNERS[to];
  for (let k = 0; k < 4; k += 2) {
    const a = partners[k];
    const b = partners[k + 1];
    if (board[a] === side && board[b] === side && a !== from && b !== from) return true;
  }
  return false;
}

export const inMill = (board: Board, point: number): boolean =>
  board[point] !== 0 && formsMill(board, board[point], point, -1);

/** The closed mills on the board. */
export const closedMills = (board: Board): number[][] =>
  MILLS.filter(([a, b, c]) => board[a] !== 0 && board[a] === board[b] && board[a] === board[c]);

/** The pieces of a side that may be taken. Those in mills are safe while there are others. */
export function removable(board: Board, side: Side): number[] {
  const all = POINTS.filter((point) => board[point] === side);
  const loose = all.filter((point) => !inMill(board, point));
  return loose.length > 0 ? loose : all;
}

export function phaseOf(board: Board, hand: Hand, side: Side): "place" | "move" | "fly" {
  if (hand[side] > 0) return "place";
  return countOf(board, side) === 3 ? "fly" : "move";
}

/** Where a side's pieces can go, as from and to. A daily's bot depends on the order. */
export function steps(board: Board, hand: Hand, side: Side): [from: number, to: number][] {
  const phase = phaseOf(board, hand, side);
  const found: [number, number][] = [];
  for (const from of phase === "place" ? [-1] : POINTS) {
    if (from >= 0 && board[from] !== side) continue;
    for (const to of phase === "move" ? ADJ[from] : POINTS) {
      if (board[to] === 0) found.push([from, to]);
    }
  }
  return found;
}

/** All moves of a side: its steps, each with every removal that it allows. */
export function movesOf(board: Board, hand: Hand, side: Side): Move[] {
  const moves: Move[] = [];
  let prey: number[] | undefined; // the same for every step
  for (const [from, to] of steps(board, hand, side)) {
    const closesMill = formsMill(board, side, to, from);
    if (closesMill) prey ??= removable(board, other(side));
    if (closesMill && prey?.length) for (const remove of prey) moves.push({ from, to, remove });
    else moves.push({ from, to, remove: -1 });
  }
  return moves;
}

/** How many slides a side's pieces can make. */
export function mobility(board: Board, side: Side): number {
  let slides = 0;
  for (let point = 0; point < N; point++) {
    if (board[point] === side) for (const next of ADJ[point]) if (board[next] === 0) slides++;
  }
  return slides;
}

export const hasMove = (board: Board, hand: Hand, side: Side): boolean =>
  phaseOf(board, hand, side) === "move" ? mobility(board, side) > 0 : board.includes(0);

export function make(board: Board, hand: Hand, side: Side, { from, to, remove }: Move): void {
  if (from < 0) hand[side]--;
  else board[from] = 0;
  board[to] = side;
  if (remove >= 0) board[remove] = 0;
}

export function unmake(board: Board, hand: Hand, side: Side, { from, to, remove }: Move): void {
  if (remove >= 0) board[remove] = other(side);
  board[to] = 0;
  if (from < 0) hand[side]++;
  else board[from] = side;
}
