/*
 * Builds the engine object through which the page, the tests and the benchmark play the game. It
 * joins the rules, the bot and the evaluation from the neighbouring modules with the functions
 * that create, change and check a state. The engine keeps nothing between calls: the caller owns
 * the state, play changes it in place, and whoever needs the old position clones it first.
 */
import { isList, isWhole } from "../../game-kit/rules/checks";
import { LEVELS } from "../../game-kit/rules/levels";
import {
  above,
  type Board,
  clone,
  completes,
  type FourRowState,
  H,
  LINES,
  landing,
  legal,
  N,
  ORDER,
  other,
  runsThrough,
  W,
  winning,
} from "./board";
import { think } from "./bot";
import { evaluate } from "./search";

const isCell = (value: unknown): value is number => isWhole(value, -1, 1);
const isHeight = (value: unknown): value is number => isWhole(value, 0, H);

/** Whether a column has exactly `height` discs, with no gaps below or between them. */
function isStack(board: Board, column: number, height: number): boolean {
  for (let discs = 0; discs < H; discs++) {
    const isEmpty = board[above(column, discs)] === -1;
    // A cell must be filled below height and empty from there up, so equality of the two tests is
    // the error. With height 2, the two lowest cells must be filled and the other four empty.
    if (isEmpty === discs < height) return false;
  }
  return true;
}

export function FourRowEngineFactory() {
  function newGame(starter?: unknown): FourRowState {
    const first = starter === 1 ? 1 : 0;
    const b = new Array(N).fill(-1);
    return { b, h: new Array(W).fill(0), first, turn: first, winner: -1, plies: 0, last: -1 };
  }

  const canDrop = (state: FourRowState, column: number): boolean => legal(state).includes(column);

  /** Drops a disc for the seat to move. Returns its cell, or -1 if the move is illegal. */
  function play(state: FourRowState, column: number): number {
    if (!canDrop(state, column)) return -1;
    const cell = landing(state, column);
    state.b[cell] = state.turn;
    state.h[column]++;
    state.plies++;
    state.last = cell;
    // A win is tested before the full board, because the 42nd disc can also complete a run. The
    // turn passes on only if the game continues.
    if (completes(state.b, cell, state.turn)) state.winner = state.turn;
    else if (state.plies === N) state.winner = 2;
    else state.turn = other(state.turn);
    return cell;
  }

  /** The winning runs; empty during the game and after a draw. */
  const winLines = ({ b, winner, last }: FourRowState): number[][] =>
    (winner === 0 || winner === 1) && last >= 0 ? runsThrough(b, last, winner) : [];

  /** Whether a stored state can be reached by playing. */
  function valid(saved: unknown): saved is FourRowState {
    const { b, h, first, turn, winner, plies } = (saved ?? {}) as Record<string, unknown>;
    if (!isList(b, isCell) || b.length !== N || !isList(h, isHeight) || h.length !== W) {
      return false;
    }
    if (first !== 0 && first !== 1) return false;
    if (!h.every((height, column) => isStack(b, column, height))) return false;
    const [firsts, seconds] = [first, other(first)].map(
      (seat) => b.filter((disc) => disc === seat).length,
    );
    // The starter has as many discs as the other seat or one more. After the columns 334 the
    // counts are 2 and 1.
    if (!isWhole(firsts - seconds, 0, 1) || plies !== firsts + seconds) return false;
    if (winner !== -1) return isWhole(winner, 0, 2);
    if (turn !== (firsts === seconds ? first : other(first))) return false;
    return !b.some((seat, cell) => seat >= 0 && completes(b, cell, seat));
  }

  return {
    W,
    H,
    N,
    LEVELS,
    ORDER,
    LINES,
    newGame,
    clone,
    landing,
    canDrop,
    legal,
    play,
    winLines,
    winning,
    evaluate,
    think,
    valid,
  };
}
