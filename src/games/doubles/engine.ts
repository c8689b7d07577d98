import type { Direction } from "../../core/ui/controls";
import { fieldsOf } from "../../game-kit/rules/checks";
import { nextDraw as rand } from "../../game-kit/rules/draws";
import {
  GOAL,
  hasCounts,
  isTileBoard,
  type MergeTurn,
  maxTile,
} from "../../game-kit/rules/merging";

export interface Doubles {
  b: number[]; // tile values by cell, row by row; 0 if empty
  score: number;
  moves: number; // only those that changed the board
  seed: number; // the state of the random numbers
  won: boolean; // set by the page when it pays for the goal
}

/** How one tile moves in a turn. It may end where it started. */
export interface TileMove {
  from: number;
  to: number;
  v: number; // its value before the move
  merge: boolean; // whether it merges with a tile that reached `to` first
}

export interface Turn extends MergeTurn {
  moves: TileMove[];
  merged: number[]; // cells with a new tile from a merge
  spawn: { i: number; v: number } | null;
}

const SIZE = 4;
const CELLS = SIZE * SIZE;
const BIGGEST = 2 ** (CELLS + 1);
const DIRS: Direction[] = ["left", "right", "up", "down"];

const STEPS = [0, 1, 2, 3];
const linesOf = (cell: (line: number, step: number) => number) =>
  STEPS.map((line) => STEPS.map((step) => cell(line, step)));

/** The lines along which tiles slide, by direction. Each starts at the wall that stops the tiles. */
const LINES: Record<Direction, number[][]> = {
  left: linesOf((row, step) => SIZE * row + step),
  right: linesOf((row, step) => SIZE * row + 3 - step),
  up: linesOf((column, step) => column + SIZE * step),
  down: linesOf((column, step) => column + SIZE * (3 - step)),
};

export function DoublesEngineFactory() {
  function spawn(S: Doubles): Turn["spawn"] {
    const empty = S.b.flatMap((v, i) => (v ? [] : i));
    if (empty.length === 0) return null;
    const i = empty[Math.floor(rand(S) * empty.length)];
    S.b[i] = rand(S) < 0.9 ? 2 : 4;
    return { i, v: S.b[i] };
  }

  function newGame(seed: number): Doubles {
    const S = { b: Array<number>(CELLS).fill(0), score: 0, moves: 0, seed: seed | 0, won: false };
    spawn(S);
    spawn(S);
    return S;
  }

  /** Slides all tiles. The returned board doesn't have the turn's new tile yet. */
  function slide(before: number[], dir: Direction) {
    const b = Array<number>(CELLS).fill(0);
    const moves: TileMove[] = [];
    for (const line of LINES[dir]) {
      let filled = 0;
      let open = 0; // value that the last tile can merge with, or 0 if it can't
      for (const from of line.filter((cell) => before[cell])) {
        const v = before[from];
        const merge = v === open;
        const to = line[merge ? filled - 1 : filled++];
        b[to] += v;
        open = merge ? 0 : v;
        moves.push({ from, to, v, merge });
      }
    }
    const merged = moves.filter(({ merge }) => merge).map(({ to }) => to);
    const gain = merged.reduce((sum, cell) => sum + b[cell], 0);
    return { b, moved: b.some((v, i) => v !== before[i]), gain, moves, merged };
  }

  /** Makes a move, or returns null if it wouldn't change anything. */
  function move(S: Doubles, dir: Direction): Turn | null {
    const { b, moved, gain, moves, merged } = slide(S.b, dir);
    if (!moved) return null;
    const reached = maxTile(S.b) < GOAL && maxTile(b) >= GOAL;
    S.b = b;
    S.score += gain;
    S.moves++;
    return { moves, merged, gain, spawn: spawn(S), reached, over: !canMove(S.b) };
  }

  const canMove = (b: number[]): boolean =>
    b.some((v, i) => v === 0 || (i % SIZE < SIZE - 1 && v === b[i + 1]) || v === b[i + SIZE]);

  /** Whether a stored record is a valid game with a move left. */
  function valid(stored: unknown): stored is Omit<Doubles, "won"> {
    const s = fieldsOf(stored);
    if (!s || !isTileBoard(s.b, CELLS, BIGGEST)) return false;
    return maxTile(s.b) > 0 && hasCounts(s, "moves") && canMove(s.b);
  }

  return { SIZE, GOAL, DIRS, LINES, rand, spawn, newGame, slide, move, canMove, maxTile, valid };
}
