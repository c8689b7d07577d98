import { type Board, geometryOf, opponent, type Side, winsAt } from "./board";

/** Value of five crossings in a row with stones of only one side, by their number. */
const ATTACK = [0, 10, 100, 1000, 100_000, 10_000_000];
/** Value of blocking such a row of the opponent's. */
const DEFEND = [0, 8, 80, 800, 50_000, 5_000_000];
/** Value of a position that the side to move wins at once. */
const WIN = 1e9;

const ROOT_MOVES = 10; // moves that the hard bot searches
const INNER_MOVES = 8; // moves that it tries at each further ply
const EASY_MOVES = 5; // moves that the easy bot picks from

/** The empty crossings near stones, nearest to the centre first. On an empty board only the centre. */
export function candidates(board: Board, n: number): number[] {
  const { near, byCentre } = geometryOf(n);
  if (!board.some(Boolean)) return [byCentre[0]];
  const isNear = new Uint8Array(board.length);
  for (let i = 0; i < board.length; i++) {
    if (board[i] !== 0) for (const k of near[i]) isNear[k] = 1;
  }
  return byCentre.filter((i) => isNear[i] === 1 && board[i] === 0);
}

/** The stones on five crossings are stored as one number, the fill: 1 per black stone, 6 per white. */
const FILL = [0, 1, 6];

const fillOf = (board: Board, five: number[]): number =>
  FILL[board[five[0]]] +
  FILL[board[five[1]]] +
  FILL[board[five[2]]] +
  FILL[board[five[3]]] +
  FILL[board[five[4]]];

/** Tabulates the value of five crossings by side and fill, from both sides' numbers of stones. */
function byFill(worth: (mine: number, theirs: number) => number): Record<Side, number[]> {
  const stones = Array.from({ length: 31 }, (_, fill) => [fill % 6, Math.floor(fill / 6)]);
  return {
    1: stones.map(([black, white]) => worth(black, white)),
    2: stones.map(([black, white]) => worth(white, black)),
  };
}

const MOVE_WORTH = byFill((mine, theirs) =>
  mine + theirs >= 5
    ? 0
    : (theirs === 0 ? ATTACK[mine + 1] : 0) + (mine === 0 ? DEFEND[theirs + 1] : 0),
);
const BOARD_WORTH = byFill((mine, theirs) =>
  theirs === 0 ? ATTACK[mine] : mine === 0 ? -1.5 * ATTACK[theirs] : 0,
);
const FOURS = byFill((mine, theirs) => (mine === 4 && theirs === 0 ? 1 : 0));

function total(board: Board, windows: number[][], worth: number[]): number {
  let sum = 0;
  for (let k = 0; k < windows.length; k++) sum += worth[fillOf(board, windows[k])];
  return sum;
}

/** Rates a stone on an empty crossing by what it builds for its side and what it blocks. */
export const scoreMove = (board: Board, n: number, i: number, side: Side): number =>
  total(board, geometryOf(n).windowsAt[i], MOVE_WORTH[side]);

/** Rates a board for a side. The opponent's chances count 1.5 times as much. */
export const evaluate = (board: Board, n: number, side: Side): number =>
  total(board, geometryOf(n).windows, BOARD_WORTH[side]);

const canWin = (board: Board, n: number, side: Side): boolean =>
  total(board, geometryOf(n).windows, FOURS[side]) > 0;

/** The candidates, best first. Equal ones keep their order. */
const ranked = (board: Board, n: number, side: Side): number[] =>
  candidates(board, n)
    .map((i) => ({ i, score: scoreMove(board, n, i, side) }))
    .sort((a, b) => b.score - a.score)
    .map(({ i }) => i);

/** The first candidate that makes five in a row for a side, or -1. */
const winningMove = (board: Board, n: number, side: Side): number =>
  candidates(board, n).find((i) => winsAt(board, n, i, side)) ?? -1;

/** The value of a board for the side to move, searching only the best-ranked moves. */
function search(
  board: Board,
  n: number,
  side: Side,
  depth: number,
  alpha: number,
  beta: number,
): number {
  if (canWin(board, n, side)) return WIN;
  if (depth === 0) return evaluate(board, n, side);
  const moves = ranked(board, n, side).slice(0, INNER_MOVES);
  if (moves.length === 0) return 0;
  let best = Number.NEGATIVE_INFINITY;
  for (const i of moves) {
    board[i] = side;
    best = Math.max(
      best,
      -search(board, n, opponent(side), depth - 1, -beta, -Math.max(alpha, best)),
    );
    board[i] = 0;
    if (best >= beta) break;
  }
  return best;
}

/** Searches three stones deep, starting with each of `moves`. Returns the first of the best. */
function hardMove(board: Board, n: number, side: Side, moves: number[]): number {
  let best = { move: moves[0], value: Number.NEGATIVE_INFINITY };
  for (const move of moves) {
    board[move] = side;
    const value = -search(board, n, opponent(side), 2, Number.NEGATIVE_INFINITY, -best.value);
    board[move] = 0;
    if (value > best.value) best = { move, value };
  }
  return best.move;
}

/**
 * The bot's crossing for the side to move. Tries out stones on the given board but removes them
 * again. Only the easy bot uses random numbers. Unknown levels play like "medium".
 */
export function think(
  board: Board,
  n: number,
  side: Side,
  level: string,
  random: () => number = Math.random,
): number {
  const win = winningMove(board, n, side);
  if (win >= 0) return win;
  const block = winningMove(board, n, opponent(side));
  if (block >= 0 && (level !== "easy" || random() < 0.8)) return block;
  const moves = ranked(board, n, side);
  if (level === "easy") return moves[Math.floor(random() * Math.min(EASY_MOVES, moves.length))];
  return level === "hard" ? hardMove(board, n, side, moves.slice(0, ROOT_MOVES)) : moves[0];
}
