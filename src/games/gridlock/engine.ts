import { withDraws } from "../../core/random";
import { fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import { DX, DY } from "../../game-kit/rules/compass";
import { levelDone, progress, type Stock, TOP_LEVEL } from "../../game-kit/rules/hint-stock";
import { build } from "./builder";
import { cycle, nearest, pick } from "./choosing";
import { CAP, find } from "./explorer";
import { looks, plainLooks } from "./looks";
import {
  type Car,
  canSlide,
  cellsUnder,
  EXIT_ROW,
  grid,
  type Lot,
  MAXV,
  placesOf,
  range,
  solved,
  sound,
  withPlaces,
} from "./lot";
import { dailyPlan, plan } from "./plan";
import { makeSolver } from "./solver";

/** A level in play. `v` is always the index of a car. */
export interface Board extends Lot {
  level: number;
  start: number[]; // the cars' initial places
  best: number; // length of the shortest solution from there
  moves: number; // including undone ones
  stack: [v: number, place: number][]; // for undo, oldest first
  hint: { v: number; to: number; left: number } | null; // `left`: moves to show, including this one
  hints: number; // hints used on this level
  merge: number; // the car whose next key step still belongs to the last move; -1 for none
  done: boolean;
  look: number[]; // by car: paint * 2 + facing
}

export type MoveResult =
  | { moved: true; v: number; from: number; to: number; won: boolean; hinted: boolean }
  | { moved?: undefined; ignored?: true; blocked?: true; locked?: true };

export function GridlockEngineFactory() {
  const HINT_MOVES = 2;
  const UNDO_MAX = 1500;
  const solver = makeSolver();
  const { dist, nextMove } = solver;

  /** Null unless the car park is valid, solvable, and small enough to be explored completely. */
  function make(
    rows: number,
    cols: number,
    walls: number[],
    cars: Car[],
    level = 1,
    look?: unknown,
  ): Board | null {
    const lot = { rows, cols, walls, cars };
    const best = sound(rows, cols, walls, cars) ? dist(lot) : -1;
    if (best < 0) return null;
    const start = placesOf(lot);
    return {
      ...withPlaces(lot, start),
      level: level || 1,
      start,
      best,
      moves: 0,
      stack: [],
      hint: null,
      hints: 0,
      merge: -1,
      done: solved(lot),
      look: isWholes(look, cars.length, 0, 15) ? [look[0] | 1, ...look.slice(1)] : plainLooks(lot),
    };
  }

  function generate(level: number, next: () => number, daily = false): Board {
    const random = withDraws(next);
    const planned = daily ? dailyPlan(random) : plan(level);
    const lot = build(solver, planned, random);
    const built =
      lot && make(lot.rows, lot.cols, lot.walls, lot.cars, planned.level, looks(lot, random));
    return built ?? fallback(planned.level);
  }

  function fallback(level: number): Board {
    const cars = [
      { h: 1, n: 2, l: EXIT_ROW, p: 0 },
      { h: 0, n: 2, l: 3, p: 1 },
      { h: 0, n: 2, l: 4, p: 2 },
    ];
    return make(5, 5, [], cars, level) as Board;
  }

  const cellsOf = (board: Board, v: number) => cellsUnder(board, board.cars[v]);
  const locked = ({ hint }: Board, v: number): boolean => hint !== null && hint.v !== v;
  /** Whether nothing stands between the red car and the exit. */
  const clear = (board: Board): boolean => canSlide(board, 0, board.cols - 2);

  function aim(board: Board, left: number): Board["hint"] {
    const next = left > 0 ? nextMove(board) : null;
    return next && { v: next.v, to: next.to, left: Math.min(left, next.dist) };
  }

  /** Spends a hint and returns the car to move; -1, with nothing spent, if there can be no hint. */
  function useHint(board: Board, stock: Stock): number {
    if (board.done || board.hint || stock.hints <= 0) return -1;
    board.hint = aim(board, HINT_MOVES);
    if (!board.hint) return -1;
    board.hints++;
    board.merge = -1;
    stock.hints--;
    return board.hint.v;
  }

  function countMove(board: Board, v: number): void {
    if (board.stack.push([v, board.cars[v].p]) > UNDO_MAX) board.stack.shift();
    board.moves++;
  }

  function slide(board: Board, v: number, to: number): MoveResult {
    const { hint, cars } = board;
    const from = cars[v].p;
    cars[v].p = to;
    board.done = solved(board);
    const hinted = !board.done && hint?.to === to;
    if (board.done || hinted) {
      board.merge = -1;
      board.hint = aim(board, (hint?.left ?? 0) - 1);
    }
    return { moved: true, v, from, to, won: board.done, hinted };
  }

  /** Moves a dragged car. This counts as one move, however far it goes. */
  function move(board: Board, v: number, to: number): MoveResult {
    if (!board.cars[v] || !Number.isInteger(to) || board.done) return { ignored: true };
    if (locked(board, v)) return { locked: true };
    if (to === board.cars[v].p) return { ignored: true };
    if (!canSlide(board, v, to)) return { ignored: true, blocked: true };
    countMove(board, v);
    board.merge = -1;
    return slide(board, v, to);
  }

  /**
   * Moves a car by one cell, for the keys. Consecutive steps of one car count as one move, or as none
   * if they end where they began.
   */
  function step(board: Board, v: number, by: number): MoveResult {
    if (!board.cars[v] || Math.abs(by) !== 1 || board.done) return { ignored: true };
    if (locked(board, v)) return { locked: true };
    const to = board.cars[v].p + by;
    if (!canSlide(board, v, to)) return { blocked: true };
    const last = board.stack[board.stack.length - 1];
    if (board.merge !== v || last?.[0] !== v) {
      countMove(board, v);
      board.merge = v;
    } else if (last[1] === to) {
      board.stack.pop();
      board.moves--;
      board.merge = -1;
    }
    return slide(board, v, to);
  }

  /** Takes back the last move, which still counts. */
  function undo(board: Board): { v: number; from: number; to: number } | null {
    const last = !board.done && !board.hint && board.stack.pop();
    if (!last) return null;
    const [v, to] = last;
    const from = board.cars[v].p;
    board.cars[v].p = to;
    board.merge = -1;
    return { v, from, to };
  }

  function restart(board: Board): void {
    Object.assign(board, withPlaces(board, board.start), {
      moves: 0,
      stack: [],
      hint: null,
      merge: -1,
    } satisfies Partial<Board>);
    board.done = solved(board);
  }

  /** Whether the stored undo stack can be played back from here: to the start, if it is complete. */
  function playsBack(board: Board): boolean {
    const lot = withPlaces(board, placesOf(board));
    for (const entry of [...board.stack].reverse()) {
      if (!isWholes(entry, 2, 0) || !lot.cars[entry[0]] || !canSlide(lot, entry[0], entry[1])) {
        return false;
      }
      lot.cars[entry[0]].p = entry[1];
    }
    return board.moves > board.stack.length || placesOf(lot).join() === board.start.join();
  }

  /** Rebuilds a stored board; null unless play could have led to it. */
  function restore(saved: unknown): Board | null {
    const { rows, cols, walls, cars, start, level, look, moves, stack, hint, hints } =
      fieldsOf(saved) ?? {};
    const now = saved as Lot;
    if (!sound(rows, cols, walls, cars) || !isWholes(start, now.cars.length, 0)) return null;
    if (!isWhole(level, 0, TOP_LEVEL) || !Array.isArray(stack) || stack.length > UNDO_MAX) {
      return null;
    }
    const first = make(now.rows, now.cols, now.walls, withPlaces(now, start).cars, level, look);
    const space = first && solver.table(first);
    if (!first || !space || find(space, now) < 0 || !isWhole(moves, stack.length, 1e6)) return null;
    const board: Board = {
      ...first,
      ...withPlaces(now, placesOf(now)),
      moves,
      stack: stack.slice(),
      hints: isWhole(hints, 0, 1000) ? hints : 0,
      done: solved(now),
    };
    if (!playsBack(board)) return null;
    if (hint === null || hint === undefined) return board;
    const { v, to, left } = fieldsOf(hint) ?? {};
    if (board.done || !isWhole(v, 0, start.length - 1) || !isWhole(left, 1, HINT_MOVES)) {
      return null;
    }
    return isWhole(to, 0) && canSlide(board, v, to) ? { ...board, hint: { v, to, left } } : null;
  }

  return {
    EXIT_ROW,
    MAXV,
    DX,
    DY,
    CAP,
    HINT_MOVES,
    sound,
    grid,
    cellsOf,
    make,
    solved,
    range,
    locked,
    clear,
    move,
    step,
    undo,
    restart,
    pick,
    nearest,
    cycle,
    restore,
    nextMove,
    dist,
    useHint,
    progress,
    levelDone,
    plan,
    dailyPlan,
    generate,
  };
}

export type GridlockEngine = ReturnType<typeof GridlockEngineFactory>;
