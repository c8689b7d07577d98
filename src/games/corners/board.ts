import { isWhole } from "../../game-kit/rules/checks";
import { N, START } from "./grid";
import { ORIENT, type Orientation } from "./pieces";

export interface CornersState {
  cells: number[]; // row by row: -1, or the side that covers the square
  turn: number; // 0 or 1
  used: number[][]; // by side and piece: 1 once it is placed
  passed: boolean[]; // by side: has no legal placement, and never will again
  plies: number;
  over: boolean;
  log: number[][]; // one entry per placement: side, piece, orientation, row, column
  last: number[]; // the squares of the latest placement
}

/** Piece `p` in orientation `o`, with the top left of its bounding box at row `r`, column `c`. */
export interface Placement {
  p: number;
  o: number;
  r: number;
  c: number;
}

export const cellsOf = ({ p, o, r, c }: Placement): number[] =>
  ORIENT[p][o].cells.map(([row, column]) => (r + row) * N + c + column);

/** A set of squares: one number per row, with a bit for each column. */
type Rows = number[];

/** The squares that a side may cover, and its anchors: each new piece must cover one of those. */
function roomOf({ cells, used }: CornersState, side: number): { open: Rows; anchors: Rows } {
  const own = [0]; // padded with an empty row above the board and one below
  const open: Rows = [];
  for (let row = 0; row < N; row++) {
    let owned = 0;
    let empty = 0;
    for (let column = 0; column < N; column++) {
      const owner = cells[row * N + column];
      if (owner < 0) empty |= 1 << column;
      else if (owner === side) owned |= 1 << column;
    }
    own.push(owned);
    open.push(empty);
  }
  own.push(0);

  const beside = (bits: number) => (bits << 1) | (bits >> 1);
  const isFirst = !used[side].includes(1);
  const anchors: Rows = [];
  for (let row = 0; row < N; row++) {
    const aboveOrBelow = own[row] | own[row + 2];
    const start = row === Math.floor(START[side] / N) ? 1 << (START[side] % N) : 0;
    open[row] &= ~(aboveOrBelow | beside(own[row + 1]));
    anchors.push(open[row] & (isFirst ? start : beside(aboveOrBelow)));
  }
  return { open, anchors };
}

type Room = ReturnType<typeof roomOf>;

function fits(room: Room, { cells, h, w }: Orientation, r: number, c: number): boolean {
  if (r < 0 || c < 0 || r + h > N || c + w > N) return false;
  let touches = 0;
  for (const cell of cells) {
    const bit = 1 << (c + cell[1]);
    if ((room.open[r + cell[0]] & bit) === 0) return false;
    touches |= room.anchors[r + cell[0]] & bit;
  }
  return touches !== 0;
}

/** Whether a side may place a piece there, regardless of whose turn it is. */
export function legal(
  state: CornersState,
  side: number,
  p: number,
  o: number,
  r: number,
  c: number,
): boolean {
  const isPlacement =
    [p, o, r, c].every((value) => isWhole(value, 0)) && ORIENT[p]?.[o] !== undefined;
  if (state.over || !isPlacement || state.used[side][p] === 1) return false;
  return fits(roomOf(state, side), ORIENT[p][o], r, c);
}

function squaresOf(rows: Rows): number[] {
  const squares: number[] = [];
  for (let row = 0; row < N; row++) {
    for (let bits = rows[row]; bits !== 0; bits &= bits - 1) {
      squares.push(row * N + 31 - Math.clz32(bits & -bits));
    }
  }
  return squares;
}

/** The squares of which a side's next piece must cover at least one, in ascending order. */
export const anchors = (state: CornersState, side: number): number[] =>
  squaresOf(roomOf(state, side).anchors);

/** Adds the legal placements of one orientation, by trying each of its cells on each anchor. */
function addPlaces(found: Placement[], room: Room, starts: number[], p: number, o: number): void {
  const tried = new Set<number>();
  for (const anchor of starts) {
    for (const cell of ORIENT[p][o].cells) {
      const r = Math.floor(anchor / N) - cell[0];
      const c = (anchor % N) - cell[1];
      if (!fits(room, ORIENT[p][o], r, c) || tried.has(r * N + c)) continue;
      tried.add(r * N + c);
      found.push({ p, o, r, c });
    }
  }
}

/** The legal placements; stops early once it has `enough`. The daily's bot depends on their order. */
export function moves(
  state: CornersState,
  side: number,
  enough = Number.POSITIVE_INFINITY,
): Placement[] {
  const room = roomOf(state, side);
  const starts = state.over ? [] : squaresOf(room.anchors);
  const found: Placement[] = [];
  for (let p = 0; p < ORIENT.length && found.length < enough; p++) {
    if (state.used[side][p] === 1) continue;
    for (let o = 0; o < ORIENT[p].length; o++) addPlaces(found, room, starts, p, o);
  }
  return found;
}

export const hasMove = (state: CornersState, side: number): boolean =>
  moves(state, side, 1).length > 0;

/** Puts a piece on the board without passing the turn. Returns the squares it covers. */
export function lay(state: CornersState, side: number, placement: Placement): number[] {
  const squares = cellsOf(placement);
  for (const square of squares) state.cells[square] = side;
  state.used[side][placement.p] = 1;
  return squares;
}
