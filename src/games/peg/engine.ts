/*
 * Holds the rules of peg solitaire as functions on plain game objects, which the caller owns and
 * which applyMove and undo change in place. The jump list and the symmetries are computed once per
 * factory call. Legal moves are filtered from that list, and the lookups, the end check and replay
 * all build on them. Board and history change together, so start and history are enough to rebuild
 * a game.
 */
import { isWhole } from "../../game-kit/rules/checks";
import {
  allJumps,
  type Board,
  CENTRE,
  HOLES,
  isLegal,
  type Jump,
  N,
  pegCount,
  symmetries,
  toggle,
  VALID,
} from "./board";
import { makeSolver } from "./solver";

export interface PegGame {
  start: number; // the hole that is empty at the start
  board: Board;
  history: [from: number, over: number, to: number][]; // oldest first
}

export function PegEngineFactory() {
  const JUMPS = allJumps();
  const SYM = symmetries();
  /** The holes that may be empty at the start of a daily. From each, one last peg can be reached. */
  const DAILY_HOLES = HOLES.slice();

  // Unused corners get 0 just like the empty hole; only VALID tells them apart.
  const startBoard = (empty: number): Board =>
    VALID.map((isHole, cell) => (isHole && cell !== empty ? 1 : 0));

  const legalMoves = (board: Board): Jump[] => JUMPS.filter((jump) => isLegal(board, jump));

  const movesFrom = (board: Board, from: number): Jump[] =>
    legalMoves(board).filter((jump) => jump.from === from);

  // There is at most one match, as both ends fix the hole between. A from of -1 matches nothing
  // and gives null.
  const jumpAt = (board: Board, from: number, to: number): Jump | null =>
    movesFrom(board, from).find((jump) => jump.to === to) ?? null;

  const isOver = (board: Board): boolean => legalMoves(board).length === 0;

  const newGame = (start: number): PegGame => ({ start, board: startBoard(start), history: [] });

  function applyMove({ board, history }: PegGame, from: number, to: number): boolean {
    const jump = jumpAt(board, from, to);
    if (!jump) return false;
    toggle(board, jump);
    history.push([from, jump.over, to]);
    return true;
  }

  // Flips back the latest jump only; older ones have to wait until those after them are undone.
  function undo({ board, history }: PegGame): boolean {
    const last = history.pop();
    if (!last) return false;
    const [from, over, to] = last;
    toggle(board, { from, over, to });
    return true;
  }

  /** Restores a saved game by replaying its jumps. Returns null if one of them is impossible. */
  function replay(start: unknown, history: unknown): PegGame | null {
    if (!isWhole(start, 0) || !VALID[start] || !Array.isArray(history)) return null;
    const game = newGame(start);
    for (const entry of history) {
      // An entry that is no array leaves from undefined, which matches no jump, so the replay ends
      // with null.
      const [from, over, to] = Array.isArray(entry) ? entry : [];
      const jump = jumpAt(game.board, from, to);
      // The middle cell is compared too, since applyMove would store its own value and hide a
      // wrong one.
      if (!jump || jump.over !== over) return null;
      applyMove(game, from, to);
    }
    return game;
  }

  function result(board: Board) {
    const pegs = pegCount(board);
    return { pegs, won: pegs === 1, centre: pegs === 1 && board[CENTRE] === 1 };
  }

  function reward(pegs: number, centre: boolean) {
    if (pegs === 1) return centre ? { coins: 14, points: 56 } : { coins: 10, points: 40 };
    // Two pegs give 7 coins and 24 points. From 7 pegs on, both stay at their minimum of 2 and 4.
    return { coins: Math.max(2, 9 - pegs), points: Math.max(4, 32 - 4 * pegs) };
  }

  // The remainder keeps the index in range even if random returns exactly 1.
  const dailyHole = (random: () => number): number =>
    DAILY_HOLES[Math.floor(random() * DAILY_HOLES.length) % DAILY_HOLES.length];

  return {
    N,
    CENTRE,
    VALID,
    HOLES,
    JUMPS,
    SYM,
    DAILY_HOLES,
    startBoard,
    pegCount,
    jumpAt,
    movesFrom,
    legalMoves,
    isOver,
    newGame,
    applyMove,
    undo,
    replay,
    result,
    reward,
    solve: makeSolver(JUMPS, SYM),
    dailyHole,
  };
}

export type PegEngine = ReturnType<typeof PegEngineFactory>;
