/** What the player made of a cell. A cross is a note that it is empty. */
export const BLANK = 0;
export const FILL = 1;
export const MARK = 2;

/** What a stroke writes, unless it takes it away again. */
export type StrokeKind = "fill" | "mark";

/** Cells that one stroke changed, and what stood in them before. */
export interface UndoStep {
  i: number[]; // ascending
  v: number[];
}

export interface Strokes {
  cells: number[]; // row by row
  history: UndoStep[]; // oldest first
}

/** What a stroke writes that begins on a cell: striking a cell again clears it. */
export function targetFor(from: number, kind: StrokeKind): number {
  const code = kind === "fill" ? FILL : MARK;
  return from === code ? BLANK : code;
}

/**
 * The cells of a drag, from its start outwards: always a straight line, down the column or along the
 * row of the start, wherever the finger went further.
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
 * Writes a stroke over the cells as they were when it began. It changes only cells that were like its
 * first one, so a run is painted past crosses without losing them.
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

/** Makes everything that changed since the base one step of undo; gives the number of cells. */
export function commit(game: Strokes, base: readonly number[]): number {
  const i = base.flatMap((code, cell) => (game.cells[cell] === code ? [] : [cell]));
  if (i.length > 0) game.history.push({ i, v: i.map((cell) => base[cell]) });
  return i.length;
}

/** Takes the last stroke back; false when there is none. */
export function undo(game: Strokes): boolean {
  const step = game.history.pop();
  step?.i.forEach((cell, k) => {
    game.cells[cell] = step.v[k];
  });
  return step !== undefined;
}
