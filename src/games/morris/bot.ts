import type { Random } from "../../game-kit/rules/draws";
import { readLevel } from "../../game-kit/rules/levels";
import {
  type Board,
  countOf,
  type Hand,
  hasMove,
  MILLS,
  type Move,
  make,
  mobility,
  movesOf,
  other,
  piecesLeft,
  type Side,
  unmake,
} from "./board";
import type { MorrisState } from "./state";

const WIN = 100_000;

/**
 * `nodes` limits each depth instead of a clock, so that a daily's bot plays the same on every device.
 * `noise` is the most that is randomly added to a value. `blunder` is the chance of a random move.
 */
export const LEVELS = {
  easy: { depth: 1, nodes: 4000, noise: 140, full: false, blunder: 0.35 },
  medium: { depth: 2, nodes: 20_000, noise: 10, full: true, blunder: 0 },
  hard: { depth: 6, nodes: 40_000, noise: 2, full: true, blunder: 0 },
};

/** The value of a line on which only one side has pieces, by their number. */
const LINE_WORTH = [0, 0, 14, 9];

function linesOf(board: Board, side: Side): number {
  let sum = 0;
  for (const mill of MILLS) {
    const a = board[mill[0]];
    const b = board[mill[1]];
    const c = board[mill[2]];
    const holder = a | b | c; // 3 if both sides have pieces there
    if (holder === 1 || holder === 2) {
      sum += (holder === side ? 1 : -1) * LINE_WORTH[(a + b + c) / holder];
    }
  }
  return sum;
}

/** The value of a position for the side to move; unless `full`, only the pieces count. */
export function evaluate(board: Board, hand: Hand, side: Side, full: boolean): number {
  const rival = other(side);
  const own = countOf(board, side);
  const theirs = countOf(board, rival);
  let value = 100 * (own + hand[side] - theirs - hand[rival]);
  if (!full) return value;
  value += linesOf(board, side);
  if (hand[side] === 0 && own > 3) value += 4 * mobility(board, side);
  if (hand[rival] > 0 || theirs <= 3) return value;
  const slides = mobility(board, rival);
  return slides === 0 ? value + 600 : value - 4 * slides;
}

function removalsFirst(moves: Move[]): Move[] {
  const removals = moves.filter(({ remove }) => remove >= 0);
  return removals.length === 0 ? moves : removals.concat(moves.filter(({ remove }) => remove < 0));
}

interface Search {
  board: Board;
  hand: Hand;
  full: boolean;
  nodesLeft: number; // below 0, the search is aborted and its values are meaningless
}

function valueOfMove(
  search: Search,
  move: Move,
  side: Side,
  depth: number,
  alpha: number,
  beta: number,
  ply: number,
): number {
  make(search.board, search.hand, side, move);
  const value = -negamax(search, other(side), depth - 1, -beta, -alpha, ply + 1);
  unmake(search.board, search.hand, side, move);
  return value;
}

function negamax(
  search: Search,
  side: Side,
  depth: number,
  alpha: number,
  beta: number,
  ply: number,
): number {
  const { board, hand } = search;
  if (--search.nodesLeft < 0) return 0;
  if (piecesLeft(board, hand, side) < 3 || !hasMove(board, hand, side)) return ply - WIN;
  if (depth <= 0) return evaluate(board, hand, side, search.full);
  let best = -2 * WIN;
  for (const move of removalsFirst(movesOf(board, hand, side))) {
    best = Math.max(best, valueOfMove(search, move, side, depth, Math.max(alpha, best), beta, ply));
    if (best >= beta || search.nodesLeft < 0) break;
  }
  return best;
}

/** The bot's move; null if there is no legal one. */
export function aiMove(
  { board, hand, turn }: MorrisState,
  level: string,
  random: Random = Math.random,
): Move | null {
  const { depth: deepest, nodes, noise, full, blunder } = LEVELS[readLevel(level)];
  const moves = removalsFirst(movesOf(board, hand, turn));
  if (moves.length === 0) return null;
  if (blunder > 0 && random() < blunder) return moves[Math.floor(random() * moves.length)];

  // the first one is the best move of the last depth that was searched completely
  const roots = moves.map((move) => ({ move, jitter: random() * noise }));
  for (let depth = 1; depth <= deepest; depth++) {
    const search = { board: board.slice(), hand: hand.slice(), full, nodesLeft: nodes };
    let best = Number.NEGATIVE_INFINITY;
    let chosen = 0;
    for (const [k, { move, jitter }] of roots.entries()) {
      const value =
        jitter + valueOfMove(search, move, turn, depth, best - noise, Number.POSITIVE_INFINITY, 0);
      if (search.nodesLeft < 0) return roots[0].move;
      if (value <= best) continue;
      best = value;
      chosen = k;
    }
    roots.unshift(...roots.splice(chosen, 1));
    if (best > WIN / 2) break;
  }
  return roots[0].move;
}
