import { fieldsOf, isWhole, isWholes } from "./checks";
import { nextDraw } from "./draws";

/** A game in which pieces from a tray of three fill the lines of a board. */
export interface TrayState {
  g: number[]; // by cell: 0, or the colour family of the piece that filled it
  tray: number[]; // the shape in each slot; -1 once it is placed
  score: number;
  placed: number; // pieces so far
  lines: number; // cleared so far
  streak: number; // placements in a row that cleared a line
  seed: number; // the random generator's whole state
}

export interface TrayShape {
  w: number; // its weight in a draw
  k: number; // its colour family, from 1
}

/** What a placement did. */
export interface Placement {
  slot: number;
  shape: number;
  k: number;
  cells: number[]; // filled by the piece, in the order of its shape
  cleared: { i: number; k: number }[]; // emptied cells and their families, in ascending order
  gain: number;
  bonus: number; // the part of the gain that lines earned
  streak: number; // including this placement
  refilled: boolean; // a new tray was dealt
  over: boolean;
}

export interface TrayBoard {
  cells: number;
  /** The cells of every line that clears when it is full. */
  lines: number[][];
  /** Saved games and dailies depend on their order. */
  shapes: TrayShape[];
  /** Whether a shape fits anywhere. */
  fits(g: number[], shape: number): boolean;
}

const SLOTS = [0, 1, 2];
const RANDOM_DEALS = 12;

/**
 * The bonus for clearing `n` lines at once, after `streak` placements in a row that cleared some.
 */
const bonus = (n: number, streak: number): number => 5 * n * (n + 1) + 10 * n * streak;

/** The rules of such a game that don't depend on the shape of its cells. */
export function makeTrayRules({ cells: size, lines, shapes, fits }: TrayBoard) {
  const all = shapes.map((_, shape) => shape);
  const families = Math.max(...shapes.map(({ k }) => k));

  const anyFits = (g: number[], tray: number[]) => tray.some((si) => si >= 0 && fits(g, si));
  const isOver = (S: TrayState) => !anyFits(S.g, S.tray);
  const fullLines = (g: number[]) =>
    lines.flatMap((line, id) => (line.every((i) => g[i]) ? id : []));
  const full = (g: number[]) => fullLines(g).length > 0;

  function pickFrom(S: TrayState, list: number[]): number {
    let rest = nextDraw(S) * list.reduce((sum, si) => sum + shapes[si].w, 0);
    for (const si of list) {
      rest -= shapes[si].w;
      if (rest < 0) return si;
    }
    return list[list.length - 1];
  }

  /**
   * Deals three pieces, at least one of which fits if any shape does: if no random deal has one, a
   * piece is replaced.
   */
  function deal(S: TrayState): number[] {
    for (let tries = 0; tries < RANDOM_DEALS; tries++) {
      S.tray = SLOTS.map(() => pickFrom(S, all));
      if (!isOver(S)) return S.tray;
    }
    const fitting = all.filter((si) => fits(S.g, si));
    if (fitting.length > 0) {
      const slot = Math.floor(nextDraw(S) * SLOTS.length);
      S.tray[slot] = pickFrom(S, fitting);
    }
    return S.tray;
  }

  function newGame(seed = 0): TrayState {
    const g = Array<number>(size).fill(0);
    const S = { g, tray: [], score: 0, placed: 0, lines: 0, streak: 0, seed: seed | 0 };
    deal(S);
    return S;
  }

  /** Returns a copy of a board with a piece on these cells, and the lines that are then full. */
  function filled(board: number[], shape: number, cells: number[]) {
    const g = board.slice();
    for (const i of cells) g[i] = shapes[shape].k;
    return { g, lines: fullLines(g) };
  }

  /** Places a slot's piece on these cells, which must be free. */
  function put(S: TrayState, slot: number, cells: number[]): Placement {
    const shape = S.tray[slot];
    const { g, lines: done } = filled(S.g, shape, cells);
    const gone = new Set(done.flatMap((id) => lines[id]));
    const cleared = g.flatMap((k, i) => (gone.has(i) ? { i, k } : []));
    const earned = bonus(done.length, S.streak);
    const gain = cells.length + earned;

    S.g = g.map((k, i) => (gone.has(i) ? 0 : k));
    S.streak = done.length > 0 ? S.streak + 1 : 0;
    S.score += gain;
    S.placed++;
    S.lines += done.length;
    S.tray[slot] = -1;
    const refilled = S.tray.every((si) => si < 0);
    if (refilled) deal(S);
    const { k } = shapes[shape];
    const { streak } = S;
    const over = isOver(S);
    return { slot, shape, k, cells, cleared, gain, bonus: earned, streak, refilled, over };
  }

  /** Whether a stored record is a game that can be continued. */
  function valid(stored: unknown): stored is TrayState {
    const s = fieldsOf(stored);
    return (
      s !== null &&
      isWholes(s.g, size, 0, families) &&
      isWholes(s.tray, SLOTS.length, -1, shapes.length - 1) &&
      [s.score, s.placed, s.lines, s.streak].every((count) => isWhole(count, 0)) &&
      Number.isInteger(s.seed) &&
      !full(s.g) &&
      anyFits(s.g, s.tray)
    );
  }

  return { deal, newGame, anyFits, bonus, isOver, full, valid, filled, put };
}
