import {
  type Board,
  belongsTo,
  EMPTY,
  file,
  isHome,
  other,
  rank,
  type Side,
  shifted,
  sideOf,
} from "./board";

/** Files and ranks. The bot's moves, and so the daily game, depend on the order of these tables. */
type Step = readonly [number, number];

// biome-ignore format: a table
const STRAIGHT: Step[] = [[0, -1], [0, 1], [-1, 0], [1, 0]];
// biome-ignore format: a table
const DIAGONAL: Step[] = [[1, 1], [1, -1], [-1, 1], [-1, -1]];
// biome-ignore format: a table
const HORSE: Step[] = [[2, 1], [-2, 1], [2, -1], [-2, -1], [1, 2], [-1, 2], [1, -2], [-1, -2]];

/** The cell beside a horse that must be empty for a jump. */
const legOf = (horse: number, files: number, ranks: number) =>
  shifted(horse, Math.trunc(files / 2), Math.trunc(ranks / 2));

const forward = (side: Side) => (side === "r" ? -1 : 1);

const isInPalace = (cell: number, side: Side) =>
  file(cell) >= 3 && file(cell) <= 5 && (side === "r" ? rank(cell) >= 7 : rank(cell) <= 2);

/** The next occupied cell along a line; -1 if there is none. */
function nextPiece(board: Board, from: number, [files, ranks]: Step): number {
  let cell = from < 0 ? -1 : shifted(from, files, ranks);
  while (board[cell] === EMPTY) cell = shifted(cell, files, ranks);
  return cell;
}

/** The empty cells along each line, and then the piece that a chariot or a cannon would hit. */
function walks(board: Board, from: number, isCannon: boolean): number[] {
  const cells: number[] = [];
  for (const step of STRAIGHT) {
    let cell = shifted(from, ...step);
    for (; board[cell] === EMPTY; cell = shifted(cell, ...step)) cells.push(cell);
    cells.push(isCannon ? nextPiece(board, cell, step) : cell);
  }
  return cells;
}

/** Where a piece's rule allows it to go, whatever is there; -1 for places off the board. */
function reach(board: Board, from: number, side: Side): number[] {
  const to = ([files, ranks]: Step) => shifted(from, files, ranks);
  switch (board[from].toLowerCase()) {
    case "r":
      return walks(board, from, false);
    case "c":
      return walks(board, from, true);
    case "n":
      return HORSE.filter((jump) => board[legOf(from, ...jump)] === EMPTY).map(to);
    case "b":
      return DIAGONAL.filter((eye) => board[to(eye)] === EMPTY)
        .map(([files, ranks]) => to([2 * files, 2 * ranks]))
        .filter((cell) => isHome(cell, side));
    case "a":
      return DIAGONAL.map(to).filter((cell) => isInPalace(cell, side));
    case "k":
      return STRAIGHT.map(to).filter((cell) => isInPalace(cell, side));
    case "p":
      return [to([0, forward(side)]), ...(isHome(from, side) ? [] : [to([-1, 0]), to([1, 0])])];
    default:
      return [];
  }
}

/** Where the piece on a cell can move by its own rule, ignoring check. */
export function targetsOf(board: Board, from: number): number[] {
  const side = sideOf(board[from]);
  return reach(board, from, side).filter((cell) => cell >= 0 && !belongsTo(board[cell], side));
}

export const generalOf = (board: Board, side: Side) => board.indexOf(side === "r" ? "K" : "k");

/** Also true if the two generals face each other, or if the side has none. */
export function isChecked(board: Board, side: Side): boolean {
  const general = generalOf(board, side);
  if (general < 0) return true;
  const [king, chariot, cannon, horse, pawn] = side === "r" ? "krcnp" : "KRCNP";
  for (const step of STRAIGHT) {
    const first = nextPiece(board, general, step);
    if (board[first] === chariot || board[first] === king) return true;
    if (board[nextPiece(board, first, step)] === cannon) return true;
  }
  for (const [files, ranks] of HORSE) {
    const cell = shifted(general, files, ranks);
    if (board[cell] === horse && board[legOf(cell, -files, -ranks)] === EMPTY) return true;
  }
  const isPawn = (files: number, ranks: number) => board[shifted(general, files, ranks)] === pawn;
  const hasCrossed = !isHome(general, other(side));
  return isPawn(0, forward(side)) || (hasCrossed && (isPawn(-1, 0) || isPawn(1, 0)));
}

/** Calls `judge` while the board is as it would be after a move. */
export function withMove<T>(board: Board, from: number, to: number, judge: () => T): T {
  const taken = board[to];
  board[to] = board[from];
  board[from] = EMPTY;
  const verdict = judge();
  board[from] = board[to];
  board[to] = taken;
  return verdict;
}

/** Where a piece can move without leaving its general in check. */
export function safeTargets(board: Board, from: number): number[] {
  const side = sideOf(board[from]);
  const isSafe = () => !isChecked(board, side);
  return targetsOf(board, from).filter((to) => withMove(board, from, to, isSafe));
}
