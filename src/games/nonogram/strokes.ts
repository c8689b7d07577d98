/** The states of a cell. A cross (MARK) is the player's note that it is empty. */
export const BLANK = 0;
export const FILL = 1;
export const MARK = 2;

/** Whether a stroke fills cells or crosses them out, unless it clears them again. */
export type StrokeKind = "fill" | "mark";

/** The cells that one stroke changed, and their values before it. */
export interface UndoStep {
  i: number[]; // the cells, ascending
  v: number[]; // what was in each of them
}

export interface Strokes {
  cells: number[]; // row by row
  history: UndoStep[]; // oldest first
}

/** What a stroke writes, given its first cell's value `from`. It clears what it would repeat. */
export function targetFor(from: number, kind: StrokeKind): number {
  const code = kind === "fill" ? FILL : MARK;
  return from === code ? BLANK : code;
}

/**
 * The cells of a drag, from its start outwards. They are always in a straight line, in the start's
 * column or row, whichever way the finger has moved further.
 */
export function strokeCells(n: number, start: number, end: number): number[] {
  const rows = Math.floor(end / n) - Math.floor(start / n);
  const cols = (end % n) - (start % n);
  const isColumn = Math.abs(rows) >= Math.abs(cols);
  const [length, step] = isColumn ? [rows, n] : [cols, 1];
  const direction = Math.sign(length) * step;
  return Array.from({ length: Math.abs(length) + 1 }, (_, k) => start + k * direction);
}

/**
 * Writes a stroke over the cells as they were when it began. Only cells with the same value as its
 * first one change, so a run can be painted past crosses without losing them.
 */
export function applyStroke(
  game: Strokes,
  base: readonly number[],
  stroke: readonly number[],
  from: number,
  to: number,
): void {
  game.cells = base.slice();
  for (const cell of stroke) if (base[cell] === from) game.cells[cell] = to;
}

/** Saves all changes since `base` as one undo step. Returns the number of changed cells. */
export function commit(game: Strokes, base: readonly number[]): number {
  const i = base.flatMap((code, cell) => (game.cells[cell] === code ? [] : [cell]));
  if (i.length > 0) game.history.push({ i, v: i.map((cell) => base[cell]) });
  return i.length;
}

/** Undoes the last stroke. Returns false if there is none. */
export function undo(game: Strokes): boolean {
  const step = game.history.pop();
  step?.i.forEach((cell, k) => {
    game.cells[cell] = step.v[k];
  });
  return step !== undefined;
}
