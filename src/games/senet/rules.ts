import { fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";

// Squares are numbered from 0 here; players see them numbered from 1.
export const N = 30;
export const OFF = N;
export const PIECES = 5;
export const REBIRTH = 14;
/** Every piece must stop on this square. From here on, pieces can't be swapped. */
export const HAPPY = 25;
export const WATER = 26;
export const EMPTY = -1;
/** The chance of each throw, indexed from 0 to 5. */
export const PROB = [0, 4 / 16, 6 / 16, 4 / 16, 1 / 16, 1 / 16];

export interface Dest {
  kind: "step" | "swap" | "water" | "off";
  to: number;
  back?: number; // the square where a piece that falls into the water is reborn
}

export interface MoveReport extends Dest {
  side: number;
  from: number;
  roll: number;
  back: number; // -1 unless it fell into the water
  extra: boolean; // whether the same side throws again
}

/** Side 0 is light and throws first, side 1 is dark. */
export interface SenetState {
  b: number[]; // the side on each square, or EMPTY
  off: number[]; // each side's pieces that have left the board
  turn: number;
  roll: number; // the throw to move by; 0 while waiting for one
  throws: number; // including those that were passed
  plies: number;
  winner: number; // -1 while the game is running
  wet: number[]; // each side's falls into the water
  last: MoveReport | null;
}

export const newGame = (): SenetState => ({
  b: Array.from({ length: N }, (_, i) => (i < 2 * PIECES ? i % 2 : EMPTY)),
  off: [0, 0],
  turn: 0,
  roll: 0,
  throws: 0,
  plies: 0,
  winner: -1,
  wet: [0, 0],
  last: null,
});

// written out, since the search copies at every node and a spread is slow on older web views
export const clone = (state: SenetState): SenetState => ({
  b: state.b.slice(),
  off: [state.off[0], state.off[1]],
  turn: state.turn,
  roll: state.roll,
  throws: state.throws,
  plies: state.plies,
  winner: state.winner,
  wet: [state.wet[0], state.wet[1]],
  last: state.last && { ...state.last },
});

/** Throws four sticks: 1 means that the marked side is up. */
export const sticks = (random: Random): number[] =>
  Array.from({ length: 4 }, () => (random() < 0.5 ? 1 : 0));

/** What a throw counts: the marked sides, or 5 if there are none. */
export const count = (thrown: number[]): number => thrown.filter(Boolean).length || 5;

export const isProtected = (board: number[], i: number): boolean =>
  board[i] !== EMPTY &&
  ((i > 0 && board[i - 1] === board[i]) || (i < N - 1 && board[i + 1] === board[i]));

/** Whether a move between two squares would cross a run of three or more enemy pieces. */
function isBlocked(board: number[], from: number, to: number): boolean {
  const foe = 1 - board[from];
  let run = 0;
  // a run can extend beyond the target, but not back past the moving piece
  for (let i = from + 1; i < to || run > 0; i++) {
    run = board[i] === foe ? run + 1 : 0;
    if (run === 3) return true;
  }
  return false;
}

/** Where a throw takes the piece on a square, no matter whose turn it is; null if it can't move. */
export function dest({ b }: SenetState, from: number, roll: number): Dest | null {
  if ((b[from] ?? EMPTY) === EMPTY || roll < 1 || roll > 5) return null;
  const to = from + roll;
  if (from >= HAPPY && to === OFF) return { kind: "off", to };
  if (from > HAPPY) return null;
  if (from === HAPPY) {
    if (to === WATER) return { kind: "water", to, back: b.lastIndexOf(EMPTY, REBIRTH) };
    return b[to] === EMPTY ? { kind: "step", to } : null;
  }
  if (to > HAPPY || b[to] === b[from] || isBlocked(b, from, to)) return null;
  if (b[to] === EMPTY) return { kind: "step", to };
  return to === HAPPY || isProtected(b, to) ? null : { kind: "swap", to };
}

/** The squares of the pieces that can move, in the order of the path. */
export function moves(state: SenetState, roll = state.roll): number[] {
  const squares: number[] = [];
  if (state.winner >= 0) return squares;
  for (let i = 0; i < N; i++) {
    if (state.b[i] === state.turn && dest(state, i, roll)) squares.push(i);
  }
  return squares;
}

/** Records a throw. If no piece can move by it, the turn passes, even after a 1, 4 or 5. */
export function setRoll(state: SenetState, roll: number): { passed: boolean; roll: number } | null {
  if (state.winner >= 0 || state.roll !== 0 || !isWhole(roll, 1, 5)) return null;
  const passed = moves(state, roll).length === 0;
  state.throws++;
  if (passed) state.turn = 1 - state.turn;
  else state.roll = roll;
  return { passed, roll };
}

export function play(state: SenetState, from: number): MoveReport | null {
  const { b, turn: side, roll } = state;
  const target = state.winner < 0 && b[from] === side && dest(state, from, roll);
  if (!target) return null;
  const { kind, to, back = -1 } = target;
  b[from] = kind === "swap" ? 1 - side : EMPTY;
  if (kind === "off") state.off[side]++;
  else if (kind === "water") {
    b[back] = side;
    state.wet[side]++;
  } else b[to] = side;
  state.plies++;
  state.roll = 0;
  if (state.off[side] === PIECES) state.winner = side;
  const extra = state.winner < 0 && roll !== 2 && roll !== 3;
  if (state.winner < 0 && !extra) state.turn = 1 - side;
  state.last = { side, from, to, kind, roll, back, extra };
  return state.last;
}

function hasShape(stored: unknown): stored is SenetState {
  const { b, off, wet, throws, plies, turn, roll, winner, last } = fieldsOf(stored) ?? {};
  return (
    isWholes(b, N, EMPTY, 1) &&
    isWholes(off, 2, 0) &&
    isWholes(wet, 2, 0) &&
    isWhole(throws, 0) &&
    isWhole(plies, 0) &&
    isWhole(turn, 0, 1) &&
    isWhole(roll, 0, 5) &&
    isWhole(winner, -1, 1) &&
    (last === null || fieldsOf(last) !== null)
  );
}

/** Whether a stored record is a valid state. */
export function valid(stored: unknown): stored is SenetState {
  if (!hasShape(stored)) return false;
  const { b, off, roll, winner } = stored;
  const isWholeSide = (side: number) => b.filter((on) => on === side).length + off[side] === PIECES;
  if (b[WATER] !== EMPTY || !isWholeSide(0) || !isWholeSide(1)) return false;
  if (winner >= 0) return off[winner] === PIECES && roll === 0;
  return !off.includes(PIECES) && (roll === 0 || moves(stored).length > 0);
}
