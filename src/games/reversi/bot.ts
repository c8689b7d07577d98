import type { Level } from "../../game-kit/rules/levels";
import {
  type Board,
  CELLS,
  CORNERS,
  canPlay,
  count,
  initial,
  isOver,
  legalMoves,
  lift,
  opponent,
  type Player,
  place,
} from "./board";

/** Returns a random number in [0, 1). */
type Random = () => number;

/** What a disc is worth on each square. */
// biome-ignore format: a board reads best as a board
const WEIGHTS = [
  100, -20, 10,  5,  5, 10, -20, 100,
  -20, -50, -2, -2, -2, -2, -50, -20,
   10,  -2, -1, -1, -1, -1,  -2,  10,
    5,  -2, -1, -1, -1, -1,  -2,   5,
    5,  -2, -1, -1, -1, -1,  -2,   5,
   10,  -2, -1, -1, -1, -1,  -2,  10,
  -20, -50, -2, -2, -2, -2, -50, -20,
  100, -20, 10,  5,  5, 10, -20, 100,
];

/** The squares around each corner, which are bad only while the corner is empty. */
const AROUND_CORNER: Record<number, number[]> = {
  0: [1, 8, 9],
  7: [6, 15, 14],
  56: [57, 48, 49],
  63: [62, 55, 54],
};

/** All squares, those with the highest weight first. */
const SQUARE_ORDER = Array.from(initial().keys()).sort((a, b) => WEIGHTS[b] - WEIGHTS[a] || a - b);

const CORNER_BONUS = 30; // on top of a corner's weight
const MOVE_VALUE = 6; // for each move to choose from
const DISC_VALUE = 1000; // at the end of the game; outweighs every position before it
const DEPTH = 5; // moves that the hard bot looks ahead
const MIN_SORTING_DEPTH = 3; // with fewer moves to look ahead, sorting takes longer than it saves
const ENDGAME_SQUARES = 10; // with this many empty squares or fewer, it searches to the end

/** 1 for the player's disc, -1 for the rival's, 0 for an empty square. */
const sign = (board: Board, square: number, player: Player): number =>
  board[square] === 0 ? 0 : board[square] === player ? 1 : -1;

/** The weights of the player's discs minus those of the rival's. */
function posScore(board: Board, player: Player): number {
  let score = 0;
  for (let i = 0; i < CELLS; i++) score += WEIGHTS[i] * sign(board, i, player);
  return score;
}

function moveCount(board: Board, player: Player): number {
  let moves = 0;
  for (let i = 0; i < CELLS; i++) if (canPlay(board, i, player)) moves++;
  return moves;
}

/** Estimates what a position before the end of the game is worth to the player. */
export function evaluate(board: Board, player: Player): number {
  let score = posScore(board, player);
  for (const corner of CORNERS) {
    if (board[corner] === 0) continue;
    score += CORNER_BONUS * sign(board, corner, player);
    for (const near of AROUND_CORNER[corner]) score -= WEIGHTS[near] * sign(board, near, player);
  }
  return score + MOVE_VALUE * (moveCount(board, player) - moveCount(board, opponent(player)));
}

function finalScore(board: Board, player: Player): number {
  const discs = count(board);
  return DISC_VALUE * (discs[player] - discs[opponent(player)]);
}

/** Makes a move, calls `value` on the resulting board, and undoes the move. Returns that value. */
function afterMove(board: Board, square: number, player: Player, value: () => number): number {
  const flips = place(board, square, player);
  const found = value();
  lift(board, square, player, flips);
  return found;
}

/** The legal squares, those with the highest weight first. */
const orderedMoves = (board: Board, player: Player): number[] =>
  SQUARE_ORDER.filter((square) => canPlay(board, square, player));

/**
 * The legal squares, sorted by how good the board looks after the move: the sooner the search tries
 * a good move, the more others it can skip.
 */
function promisingMoves(board: Board, player: Player): number[] {
  const scores: number[] = []; // by square
  const squares = orderedMoves(board, player);
  for (const square of squares) {
    scores[square] = afterMove(board, square, player, () => evaluate(board, player));
  }
  return squares.sort((a, b) => scores[b] - scores[a]);
}

/**
 * What the position is worth to the player if both sides play their best, looking `depth` moves
 * ahead. The value is exact between `alpha` and `beta`; outside, it only shows on which side it is.
 */
function negamax(board: Board, player: Player, depth: number, alpha: number, beta: number): number {
  if (depth === 0) return isOver(board) ? finalScore(board, player) : evaluate(board, player);
  const rival = opponent(player);
  const squares = (depth < MIN_SORTING_DEPTH ? orderedMoves : promisingMoves)(board, player);
  if (squares.length === 0) {
    if (isOver(board)) return finalScore(board, player);
    return -negamax(board, rival, depth, -beta, -alpha); // a pass costs no depth
  }
  let best = -Infinity;
  for (const square of squares) {
    const floor = Math.max(alpha, best);
    const value = afterMove(
      board,
      square,
      player,
      () => -negamax(board, rival, depth - 1, -beta, -floor),
    );
    best = Math.max(best, value);
    if (best >= beta) break;
  }
  return best;
}

/** The square with the highest score. Scores are whole numbers, so the draws only break ties. */
function pickBest(squares: number[], random: Random, score: (square: number) => number): number {
  let choice = -1;
  let best = -Infinity;
  for (const square of squares) {
    const value = score(square) + random() / 2;
    if (value <= best) continue;
    best = value;
    choice = square;
  }
  return choice;
}

function mediumMove(board: Board, player: Player, random: Random): number {
  return pickBest(legalMoves(board, player), random, (square) =>
    afterMove(board, square, player, () => posScore(board, player)),
  );
}

function hardMove(board: Board, player: Player, random: Random): number {
  const [empty] = count(board);
  const depth = empty <= ENDGAME_SQUARES ? empty : DEPTH;
  let best = -Infinity;
  return pickBest(orderedMoves(board, player), random, (square) => {
    const value = afterMove(
      board,
      square,
      player,
      // moves that are only as good as the best so far need an exact value too
      () => -negamax(board, opponent(player), depth - 1, -Infinity, 1 - best),
    );
    best = Math.max(best, value);
    return value;
  });
}

/** Returns the square that the bot plays for a player; -1 if there is no move. */
export function aiMove(
  board: Board,
  player: Player,
  level: Level,
  random: Random = Math.random,
): number {
  if (level === "medium") return mediumMove(board.slice(), player, random);
  if (level === "hard") return hardMove(board.slice(), player, random);
  const squares = legalMoves(board, player);
  return squares.length ? squares[Math.floor(random() * squares.length)] : -1;
}
