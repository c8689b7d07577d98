import type { Level } from "../../game-kit/rules/levels";
import { type Board, capture, close, legalMoves, N, STORE, scatter, sow, total } from "./board";

const WIN = 1000; // added to the lead of a player who has more than half of the seeds
const MAX_DEPTH = 30;
const SCORE_BOUND = 1e6; // beyond any score; a whole number, because that makes the search faster

/** Positions that the hard bot may examine per move. Unlike a time limit, it works alike everywhere. */
export const HARD_BUDGET = 300_000;

/** The lead of player `me`. Seeds in pits don't count, as nobody has won them yet. */
export const evaluate = (board: Board, me: number): number => lead(board, me, total(board) / 2);

/** Has no branches: one that is rarely taken would make the browser compile the search again. */
function lead(board: Board, me: number, half: number): number {
  const mine = board[STORE[me]];
  const theirs = board[STORE[1 - me]];
  return mine - theirs + WIN * (Number(mine > half) - Number(theirs > half));
}

const isDecided = (score: number) => score >= WIN || score <= -WIN;

/** A player's moves as the search tries them: extra turns first, then pits nearest to the store. */
function ordered(board: Board, p: number): number[] {
  const moves = legalMoves(board, p).reverse();
  const isExtra = (pit: number) => board[pit] === STORE[p] - pit;
  return [...moves.filter(isExtra), ...moves.filter((pit) => !isExtra(pit))];
}

export interface SearchReport {
  move: number; // -1 if the player has none
  depth: number; // the last depth that was searched completely
  nodes: number;
}

/** What all depths of a search share. */
interface Search {
  me: number;
  half: number; // half of all seeds
  budget: number;
  nodes: number; // positions examined so far; the search ends when they exceed the budget
  boards: Board[]; // by remaining depth: the position there
}

/** Writes the position after a move into `to`. Returns who moves next, or -1 if the game is over. */
function play(from: Board, to: Board, turn: number, pit: number): number {
  for (let i = 0; i < N; i++) to[i] = from[i];
  const last = scatter(to, turn, pit);
  capture(to, turn, last);
  if (close(to)) return -1;
  return last === STORE[turn] ? turn : 1 - turn;
}

/**
 * The score of the position at this depth, whose lead is `now`. Meaningless once the budget is spent.
 * This isn't a closure, so that the browser optimises it once and not again for every move.
 */
function score(
  search: Search,
  turn: number,
  depth: number,
  now: number,
  low: number,
  high: number,
): number {
  if (++search.nodes > search.budget) return 0;
  if (depth === 0 || isDecided(now)) return now;
  const { me, half, boards } = search;
  const position = boards[depth];
  const after = boards[depth - 1];
  const store = STORE[turn];
  const isMine = turn === me;
  let best = isMine ? -SCORE_BOUND : SCORE_BOUND;
  // first the moves that earn another turn
  for (let round = 0; round < 2; round++) {
    for (let pit = store - 1; pit >= store - 6; pit--) {
      const seeds = position[pit];
      if (seeds === 0 || (seeds === store - pit) !== (round === 0)) continue;
      const next = play(position, after, turn, pit);
      const then = lead(after, me, half);
      const value = next < 0 ? then : score(search, next, depth - 1, then, low, high);
      if (search.nodes > search.budget) return 0;
      if (isMine) {
        if (value > best) best = value;
        if (best > low) low = best;
      } else {
        if (value < best) best = value;
        if (best < high) high = best;
      }
      if (low >= high) return best;
    }
  }
  return best;
}

/** Searches deeper and deeper, until `budget` positions have been examined. */
export function searchBest(
  board: Board,
  p: number,
  budget: number,
  maxDepth: number,
): SearchReport {
  const moves = ordered(board, p);
  const report: SearchReport = { move: moves[0] ?? -1, depth: 0, nodes: 0 };
  if (moves.length < 2) return report;
  const half = total(board) / 2;
  const boards = Array.from({ length: maxDepth }, () => board.slice());
  const search: Search = { me: p, half, budget, nodes: 0, boards };
  for (let depth = 1; depth <= maxDepth; depth++) {
    let best = -SCORE_BOUND;
    let bestMove = -1;
    for (const pit of moves) {
      const after = boards[depth - 1];
      const next = play(board, after, p, pit);
      const then = lead(after, p, half);
      const value = next < 0 ? then : score(search, next, depth - 1, then, best, SCORE_BOUND);
      if (search.nodes > budget) return { ...report, nodes: search.nodes };
      if (value <= best) continue;
      best = value;
      bestMove = pit;
    }
    report.move = bestMove;
    report.depth = depth;
    moves.splice(moves.indexOf(bestMove), 1);
    moves.unshift(bestMove);
    if (isDecided(best)) break;
  }
  return { ...report, nodes: search.nodes };
}

/** The moves with the best immediate result. */
function greedyMoves(board: Board, p: number): number[] {
  const moves = legalMoves(board, p);
  const values = moves.map((pit) => {
    const after = board.slice();
    const { extra } = sow(after, p, pit);
    return after[STORE[p]] - after[STORE[1 - p]] + (extra ? 0.5 : 0);
  });
  const most = Math.max(...values);
  return moves.filter((_, k) => values[k] === most);
}

/** The bot's move for player p; -1 for none. Easy and medium call `rnd` once, hard never does. */
export function aiMove(
  board: Board,
  p: number,
  level: Level,
  rnd: () => number = Math.random,
  budget = HARD_BUDGET,
): number {
  if (level === "hard") return searchBest(board, p, budget, MAX_DEPTH).move;
  const moves = level === "easy" ? legalMoves(board, p) : greedyMoves(board, p);
  return moves.length > 0 ? moves[Math.floor(rnd() * moves.length)] : -1;
}
