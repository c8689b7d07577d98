import { load, makeMove, unmakeMove } from "../../src/games/chess/bot/board";
import { MAX_MOVES, toOf } from "../../src/games/chess/bot/codes";
import { evaluate } from "../../src/games/chess/bot/evaluation";
import { gen, inCheck, legalMoves, tryMove } from "../../src/games/chess/bot/moves";
import {
  begin,
  INF,
  knownMove,
  makeSearch,
  quiesce,
  search,
} from "../../src/games/chess/bot/search";
import { decode } from "../../src/games/chess/bot/think";
import { fen, type Position, sqName } from "../../src/games/chess/position";

/** A forcing line is abandoned when its position is further than this below the target score. */
const MAX_SACRIFICE = 750;
/** From this depth on, moves that score further than the margin below the target are skipped. */
const SIFTING_DEPTH = 8;
const SIFTING_MARGIN = 100;

/**
 * Analyses positions with the bot's search. The search is limited by depth and never by time, so
 * that a run can be repeated. Scores are for the side to move, in hundredths of a pawn; moves are
 * in UCI.
 */
export function makeAnalyst() {
  const state = makeSearch();
  const { board } = state;

  function look(position: Position): void {
    load(board, fen(position));
    begin(state, () => false);
  }

  function uci(move: number): string {
    const { from, to, promo } = decode(board, move);
    return sqName(from) + sqName(to) + promo.toLowerCase();
  }

  function after<T>(move: number, judge: () => T): T {
    makeMove(board, move);
    const verdict = judge();
    unmakeMove(board);
    return verdict;
  }

  /** Returns the best move and its score for each depth from 1 to `depth`. */
  function deepen(position: Position, depth: number) {
    look(position);
    return Array.from({ length: depth }, (_, i) => {
      const score = search(state, i + 1, -INF, INF, 0);
      return { move: uci(knownMove(state)), score };
    });
  }

  /** Returns every move with its score from a search of one ply. */
  function glance(position: Position) {
    look(position);
    return legalMoves(board).map((move) => ({
      move: uci(move),
      score: after(move, () => -quiesce(state, -INF, INF, 1)),
    }));
  }

  /** Whether the side to move can reach this score. */
  function reaches(position: Position, score: number, depth: number): boolean {
    look(position);
    for (let d = 2 - (depth % 2); d < depth; d += 2) search(state, d, score - 1, score, 0);
    return search(state, depth, score - 1, score, 0) >= score;
  }

  /**
   * Whether any other move reaches this score, too. This includes checks that only drive the king
   * back and forth: the position is then repeated, and everything can still be won.
   */
  function hasRival(position: Position, move: string, score: number, depth: number): boolean {
    look(position);
    const reachesAt = (d: number, goal = score) => {
      board.half = 0; // returning to the position before this move is then no repetition
      return -search(state, d - 1, -goal, 1 - goal, 1) >= goal;
    };
    let others = legalMoves(board).filter((other) => uci(other) !== move);
    // only moves that are nearly good enough in a shorter search get a longer one
    for (let d = SIFTING_DEPTH; d < depth - 1; d += 2) {
      others = others.filter((other) => after(other, () => reachesAt(d, score - SIFTING_MARGIN)));
    }
    for (const other of others) after(other, () => reachesAt(Math.max(1, depth - 2)));
    return others.some((other) => after(other, () => reachesAt(depth)));
  }

  /** Whether the last move forces mate in `moves` more moves. Tries all defences: no pruning. */
  function isMated(moves: number, tried: number[]): boolean {
    if (moves === 0 && !inCheck(board, board.side)) return false;
    const defences = legalMoves(board);
    if (defences.length === 0) return inCheck(board, board.side);
    if (moves === 0) return false;
    const holds = (defence: number) =>
      after(
        defence,
        () => !legalMoves(board).some((m) => after(m, () => isMated(moves - 1, tried))),
      );
    // the defence that worked last time usually works again
    const holding = defences
      .sort((a, b) => +(b === tried[moves]) - +(a === tried[moves]))
      .find(holds);
    if (holding) tried[moves] = holding;
    return !holding;
  }

  /** Whether any legal move passes the test, which gets `true` for captures. These come first. */
  function someMove(ply: number, test: (takes: boolean) => boolean): boolean {
    const end = gen(board, state.moves, ply * MAX_MOVES, false);
    for (const takes of [true, false]) {
      for (let i = ply * MAX_MOVES; i < end; i++) {
        const move = state.moves[i];
        if (board.squares[toOf(move)] > 0 !== takes || !tryMove(board, move)) continue;
        const passes = test(takes);
        unmakeMove(board);
        if (passes) return true;
      }
    }
    return false;
  }

  function forces(score: number, moves: number, ply: number): boolean {
    if (quiesce(state, score - 1, score, ply) >= score) return true;
    if (moves === 0 || evaluate(board) < score - MAX_SACRIFICE) return false;
    const holds = () => someMove(ply + 1, () => !forces(score, moves - 1, ply + 2));
    return someMove(ply, (takes) => (takes || inCheck(board, board.side)) && !holds());
  }

  return {
    /** Whether up to `moves` checks or captures, and the captures after them, reach a score. */
    forces(position: Position, score: number, moves: number): boolean {
      look(position);
      return forces(score, moves, 0);
    },
    deepen,
    reaches,
    hasRival,
    best: (position: Position, depth: number) => deepen(position, depth)[depth - 1],
    /** The score after all available captures have been played out. */
    settled(position: Position): number {
      look(position);
      return quiesce(state, -INF, INF, 0);
    },
    /** The moves that seem at most `within` worse than the best one in a search of one ply. */
    tempting(position: Position, within: number): string[] {
      const seen = glance(position);
      const best = Math.max(...seen.map(({ score }) => score));
      return seen.filter(({ score }) => score >= best - within).map(({ move }) => move);
    },
    /** All moves that force mate within `moves` moves, including the first. */
    matingMoves(position: Position, moves: number): string[] {
      look(position);
      const tried: number[] = [];
      return legalMoves(board)
        .filter((move) => after(move, () => isMated(moves - 1, tried)))
        .map(uci);
    },
    /** Clears the search's table, so that earlier searches don't influence the next result. */
    forget(): void {
      state.table.key.fill(0);
    },
  };
}

export type Analyst = ReturnType<typeof makeAnalyst>;
