import type { NonogramEngine, NonogramState } from "./engine";
import type { StrokeKind } from "./strokes";

/** A stroke in progress, made by a tap, a drag or a key. */
interface Stroke {
  start: number; // its first cell
  last: number; // the cell it has reached
  base: number[]; // the cells as they were when it began
  from: number; // value of its first cell before the stroke
  to: number; // what it writes
  how: StrokeKind;
  moved: boolean; // whether it has left its first cell
}

/** Paints one stroke at a time. The first cell of a stroke decides what it writes. */
export function makeBrush(engine: NonogramEngine, game: () => NonogramState) {
  let stroke: Stroke | null = null;

  function write({ start, last, base, from, to }: Stroke): void {
    const state = game();
    engine.applyStroke(state, base, engine.strokeCells(state.n, start, last), from, to);
  }

  return {
    isPainting: () => stroke !== null,

    begin(cell: number, how: StrokeKind): void {
      const base = game().cells.slice();
      const from = base[cell];
      const to = engine.targetFor(from, how);
      stroke = { start: cell, last: cell, base, from, to, how, moved: false };
      write(stroke);
    },

    /** Extends the stroke to a cell. Returns false if it is already there. */
    moveTo(cell: number): boolean {
      if (!stroke || stroke.last === cell) return false;
      stroke.last = cell;
      if (cell !== stroke.start) stroke.moved = true;
      write(stroke);
      return true;
    },

    /** Turns a fill that hasn't left its first cell into a cross. Returns false if there is none. */
    cross(): boolean {
      if (!stroke || stroke.moved || stroke.how === "mark") return false;
      stroke.how = "mark";
      stroke.to = engine.targetFor(stroke.from, "mark");
      write(stroke);
      return true;
    },

    /** Ends the stroke and restores the cells. */
    cancel(): void {
      if (stroke) game().cells = stroke.base;
      stroke = null;
    },

    /** Ends the stroke without restoring the cells, as another puzzle has replaced its own. */
    drop(): void {
      stroke = null;
    },

    /** Ends the stroke. Returns what it wrote, or null if it changed nothing. */
    end(): number | null {
      if (!stroke) return null;
      const { base, to } = stroke;
      stroke = null;
      return engine.commit(game(), base) > 0 ? to : null;
    },
  };
}
