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

/** A number in [0, 1). */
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

/** The squares that are bad only while their corner is empty. */
const NEAR: Record<number, number[]> = {
  0: [1, 8, 9],
  7: [6, 15, 14],
  56: [57, 48, 49],
  63: [62, 55, 54],
};

const ORDER = Array.from(initial().keys()).sort((a, b) => WEIGHTS[b] - WEIGHTS[a] || a - b);

const CORNER = 30; // a corner is worth more than its weight
const MOVE = 6; // a move more to choose from
const DISC = 1000; // at the end of the game, more than any position
const DEPTH = 5; // moves that the hard bot looks ahead
const WORTH_SORTING = 3; // with fewer moves to look ahead, sorting takes longer than it saves
const TO_THE_END = 10; // with so few squares left it plays every game out

/** 1 for the player's disc, -1 for the rival's, 0 for an empty square. */
const sign = (board: Board, square: number, player: Player): number =>
  board[square] === 0 ? 0 : board[square] === player ? 1 : -1;

/** The weights of the player's discs less those of the rival's. */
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

/** What a position in the middle of the game promises the player. */
export function evaluate(board: Board, player: Player): number {
  let score = posScore(board, player);
  for (const corner of CORNERS) {
    if (board[corner] === 0) continue;
    score += CORNER * sign(board, corner, player);
    for (const near of NEAR[corner]) score -= WEIGHTS[near] * sign(board, near, player);
  }
  return score + MOVE * (moveCount(board, player) - moveCount(board, opponent(player)));
}

function finalScore(board: Board, player: Player): number {
  const discs = count(board);
  return DISC * (discs[player] - discs[opponent(player)]);
}

/** What `value` finds on the board after a move, which is then taken back. */
function afterMove(board: Board, square: number, player: Player, value: () => number): number {
  const flips = place(board, square, player);
  const found = value();
  lift(board, square, player, flips);
  return found;
}

/** The legal squares, those that are worth most first. */
const orderedMoves = (board: Board, player: Player): number[] =>
  ORDER.filter((square) => canPlay(board, square, player));

/**
 * The legal squares in the order of what the board promises after them: the sooner the search sees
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
 * What the best play of both is worth to the player, looking `depth` moves ahead. It is exact
 * between `alpha` and `beta`; beyond them it only tells on which side the value lies.
 */
function negamax(board: Board, player: Player, depth: number, alpha: number, beta: number): number {
  if (depth === 0) return isOver(board) ? finalScore(board, player) : evaluate(board, player);
  const rival = opponent(player);
  const squares = (depth < WORTH_SORTING ? orderedMoves : promisingMoves)(board, player);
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

/** The square of the highest score. Scores are whole, so the draws only decide among equals. */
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
  const depth = empty <= TO_THE_END ? empty : DEPTH;
  let best = -Infinity;
  return pickBest(orderedMoves(board, player), random, (square) => {
    const value = afterMove(
      board,
      square,
      player,
      // moves as good as the best so far need their exact value too
      () => -negamax(board, opponent(player), depth - 1, -Infinity, 1 - best),
    );
    best = Math.max(best, value);
    return value;
  });
}

/** The bot's square, or -1 when the player has no move. */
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
