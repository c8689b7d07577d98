import { seeded } from "../../game-kit/rules/draws";
import {
  type Board,
  columnOf,
  count,
  DARK_SQUARES,
  edge,
  endOf,
  isEmpress,
  isKing,
  isMan,
  isRoyal,
  type Move,
  opponent,
  owner,
  play,
  type Rules,
  rowOf,
  type Side,
  SQUARES,
  unplay,
} from "./board";
import { addSteps, canStep, captures } from "./moves";

/** Score of an immediate win. Every ply until the win subtracts 1. */
const WIN = 100_000;
export const INFINITE = 2 * WIN; // above any score

function worth(code: number, square: number): number {
  const isMiddle = (line: number) => line >= 2 && line <= 5;
  const centre = isMiddle(rowOf(square)) && isMiddle(columnOf(square)) ? 5 : 0;
  const advance = code === 1 ? 7 - rowOf(square) : rowOf(square);
  if (isMan(code)) return centre + 100 + (advance === 0 ? 8 : 4 * advance);
  if (isKing(code)) return centre + 165;
  // less on the edge, as the search ignores the edge clock
  return centre + (isEmpress(code) ? 520 : 400) - (edge(square) ? 45 : 0);
}

/** Builds a table of a value per piece and square, at `code * 64 + square`; 0 for empty squares. */
const byPiece = (value: (code: number, square: number) => number) =>
  Int32Array.from({ length: 9 * 64 }, (_, k) => (k < 64 ? 0 : value(k >> 6, k & 63)));

const WORTH = byPiece((code, square) => (owner(code) === 1 ? 1 : -1) * worth(code, square));

export function evaluate(board: Board, side: Side): number {
  let sum = 0;
  for (const square of DARK_SQUARES) sum += WORTH[board[square] * 64 + square];
  return side === 1 ? sum : 0 - sum;
}

// Two independent hashes of a position: one selects a slot in the table, the other verifies it.
const draw = seeded(1);
const SLOT_KEYS = byPiece(() => draw() * 2 ** 32);
const PROOF_KEYS = byPiece(() => draw() * 2 ** 32);

function hash(keys: Int32Array, board: Board, depth: number): number {
  let sum = Math.imul(depth, 0x9e3779b1);
  for (const square of DARK_SQUARES) sum ^= keys[board[square] * 64 + square];
  return sum;
}

/**
 * Creates an alpha-beta search that rates the moves of one position, `plies` deep. It tries the
 * largest captures first, then moves that have refuted others, and caches positions by depth. None
 * of this changes a value.
 */
export function makeSearch(board: Board, rules: Rules, free: boolean, plies: number) {
  const isOptional = free || rules === "tolvar";
  const slots = 4 ** (plies + 2);
  const proofs = new Int32Array(slots);
  const floors = new Int32Array(slots); // the value is at least this
  const ceilings = new Int32Array(slots); // and at most this
  const refutations = new Int32Array(2 * SQUARES.length ** 2);

  const refutationIndex = (side: Side, move: Move) =>
    ((side - 1) * 64 + move.from) * 64 + endOf(move);
  const takesRoyal = ({ caps }: Move) => caps.some((square) => isRoyal(board[square]));

  /** Returns the score if this position decides the game; null if it continues. */
  function verdict(side: Side, takes: Move[], ply: number): number | null {
    if (rules !== "tolvar") return takes.length > 0 || canStep(board, side) ? null : ply - WIN;
    if (canStep(board, side) || takes.some(({ from }) => !isRoyal(board[from]))) {
      return takes.some(takesRoyal) ? WIN - ply : null;
    }
    const { all } = count(board);
    return Math.sign(all[side] - all[opponent(side)]) * (WIN - ply);
  }

  /** Returns the value of a move for the side that makes it, exact between `alpha` and `beta`. */
  function valueOfMove(move: Move, side: Side, depth: number, alpha: number, beta: number): number {
    const code = board[move.from];
    const took = play(board, move);
    const value = -negamax(opponent(side), depth - 1, -beta, -alpha);
    unplay(board, move, code, took);
    return value;
  }

  /** Takes out the most promising move from index `k` on, and puts the move at `k` in its place. */
  function pullBest(list: Move[], k: number, side: Side): Move {
    let best = k;
    let most = -1;
    for (let j = k; j < list.length; j++) {
      const promise = list[j].caps.length * 2 ** 24 + refutations[refutationIndex(side, list[j])];
      if (promise <= most) continue;
      most = promise;
      best = j;
    }
    const move = list[best];
    list[best] = list[k];
    return move;
  }

  function bestOf(list: Move[], side: Side, depth: number, alpha: number, beta: number): number {
    let best = -INFINITE;
    for (let k = 0; k < list.length; k++) {
      const move = pullBest(list, k, side);
      best = Math.max(best, valueOfMove(move, side, depth, Math.max(alpha, best), beta));
      if (best < beta) continue;
      if (depth > 0) refutations[refutationIndex(side, move)] += depth * depth;
      break;
    }
    return best;
  }

  /** Searches only captures beyond the depth. Where they are optional, the static score counts too. */
  function followCaptures(takes: Move[], side: Side, depth: number, alpha: number, beta: number) {
    if (takes.length === 0) return evaluate(board, side);
    if (!isOptional) return bestOf(takes, side, depth, alpha, beta);
    const staticScore = evaluate(board, side);
    if (staticScore >= beta || (rules === "tolvar" && depth < -2)) return staticScore;
    return Math.max(staticScore, bestOf(takes, side, depth, Math.max(alpha, staticScore), beta));
  }

  function expand(side: Side, depth: number, alpha: number, beta: number): number {
    const list = captures(board, side, rules, free);
    const decided = verdict(side, list, plies - depth);
    if (decided !== null) return decided;
    if (depth <= 0) return followCaptures(list, side, depth, alpha, beta);
    if (isOptional || list.length === 0) addSteps(board, side, rules, list);
    return bestOf(list, side, depth, alpha, beta);
  }

  function negamax(side: Side, depth: number, alpha: number, beta: number): number {
    if (depth <= 0) return expand(side, depth, alpha, beta);
    const slot = hash(SLOT_KEYS, board, depth) & (slots - 1);
    const proof = hash(PROOF_KEYS, board, depth) | 1;
    if (proofs[slot] === proof) {
      if (floors[slot] >= beta || floors[slot] === ceilings[slot]) return floors[slot];
      if (ceilings[slot] <= alpha) return ceilings[slot];
    }
    const value = expand(side, depth, alpha, beta);
    proofs[slot] = proof;
    floors[slot] = value > alpha ? value : -INFINITE;
    ceilings[slot] = value < beta ? value : INFINITE;
    return value;
  }

  /** Returns the value of a root move: exact if above `floor`, otherwise only an upper bound. */
  return (move: Move, side: Side, floor: number): number =>
    takesRoyal(move) ? WIN : valueOfMove(move, side, plies, floor, INFINITE);
}
