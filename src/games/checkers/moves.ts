import {
  type Board,
  columnOf,
  DARK_SQUARES,
  edge,
  endOf,
  isEmpress,
  isKing,
  isMan,
  isQueen,
  isRoyal,
  type Move,
  N,
  owner,
  type Rules,
  rowOf,
  type Side,
  SQUARES,
} from "./board";

/** The edge clocks by player, which can limit the legal moves. */
export interface Clocks {
  qt?: number[];
}

function ray(square: number, down: number, right: number): number[] {
  const row = rowOf(square) + down;
  const column = columnOf(square) + right;
  if (row < 0 || row >= N || column < 0 || column >= N) return [];
  const next = row * N + column;
  return [next, ...ray(next, down, right)];
}

const UP = SQUARES.map((square) => [ray(square, -1, -1), ray(square, -1, 1)]);
const DOWN = SQUARES.map((square) => [ray(square, 1, -1), ray(square, 1, 1)]);
const AROUND = SQUARES.map((square) => [...UP[square], ...DOWN[square]]);

/** Returns the diagonals that a piece can move along, each starting with the nearest square. */
const raysOf = (code: number, square: number): number[][] =>
  (code === 1 ? UP : code === 2 ? DOWN : AROUND)[square];

const isCrowned = (code: number, square: number): boolean =>
  (isMan(code) || isQueen(code)) && rowOf(square) === (owner(code) === 1 ? 0 : N - 1);

/** Whether a piece can move any distance after the given number of hops in a capture. */
function canFly(code: number, rules: Rules, hops: number): boolean {
  if (rules === "spanish") return isKing(code);
  return rules === "tolvar" && (isEmpress(code) || (isKing(code) && hops === 0));
}

// The chain of captures being followed. Shared, so that pieces without a capture allocate nothing.
const path: number[] = [];
const caps: number[] = [];

/** Adds to `found` all captures that continue from `at`. The moving piece must be off the board. */
function jumps(board: Board, rules: Rules, code: number, from: number, at: number, found: Move[]) {
  const isFlying = canFly(code, rules, path.length);
  const before = found.length;
  for (const line of raysOf(code, at)) {
    let k = 0;
    while (isFlying && k < line.length && board[line[k]] === 0) k++;
    if (k + 1 >= line.length) continue;
    const prey = line[k];
    if (owner(board[prey]) !== 3 - owner(code) || caps.includes(prey)) continue;
    const reach = isFlying && rules === "spanish" ? line.length : k + 2;
    caps.push(prey);
    for (k++; k < reach && board[line[k]] === 0; k++) {
      const crown = isCrowned(code, line[k]);
      path.push(line[k]);
      if (crown || rules === "tolvar") found.push(chain(from, crown));
      if (!crown) jumps(board, rules, code, from, line[k], found);
      path.pop();
    }
    caps.pop();
  }
  if (rules !== "tolvar" && path.length > 0 && found.length === before) {
    found.push(chain(from, false));
  }
}

const chain = (from: number, crown: boolean): Move => ({
  from,
  path: path.slice(),
  caps: caps.slice(),
  crown,
});

/** Returns the captures that take the most pieces, and among those the most kings. */
function largestCaptures(board: Board, found: Move[]): Move[] {
  const worths = found.map(
    (move) => 100 * move.caps.length + move.caps.filter((square) => isKing(board[square])).length,
  );
  const most = Math.max(...worths);
  return found.filter((_, k) => worths[k] === most);
}

/** Returns the legal captures of a side. */
export function captures(board: Board, side: Side, rules: Rules, free: boolean): Move[] {
  const found: Move[] = [];
  for (const from of DARK_SQUARES) {
    const code = board[from];
    if (owner(code) !== side) continue;
    board[from] = 0;
    jumps(board, rules, code, from, from, found);
    board[from] = code;
  }
  return rules === "spanish" && !free && found.length > 1 ? largestCaptures(board, found) : found;
}

/** Adds to `found` all moves of a side that capture nothing. */
export function addSteps(board: Board, side: Side, rules: Rules, found: Move[]): void {
  for (const from of DARK_SQUARES) {
    const code = board[from];
    if (owner(code) !== side) continue;
    const isFlying = canFly(code, rules, 0);
    for (const line of raysOf(code, from)) {
      for (const to of line) {
        if (board[to] !== 0) break;
        found.push({ from, path: [to], caps: [], crown: isCrowned(code, to) });
        if (!isFlying) break;
      }
    }
  }
}

/** Whether a man or king of this side can move without a capture. */
export function canStep(board: Board, side: Side): boolean {
  for (const from of DARK_SQUARES) {
    const code = board[from];
    if (owner(code) !== side || isRoyal(code)) continue;
    for (const line of raysOf(code, from)) if (line.length > 0 && board[line[0]] === 0) return true;
  }
  return false;
}

/** Returns all legal moves of a side, captures first. Dailies depend on the order. */
export function moves(
  board: Board,
  side: Side,
  rules: Rules = "classic",
  free = false,
  state?: Clocks,
): Move[] {
  const found = captures(board, side, rules, free);
  if (found.length === 0 || free || rules === "tolvar") addSteps(board, side, rules, found);
  if (rules !== "tolvar" || state?.qt?.[side] !== 0) return found;
  return found.filter((move) => isRoyal(board[move.from]) && !edge(endOf(move)));
}
