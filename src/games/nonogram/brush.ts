import type { NonogramEngine, NonogramState } from "./engine";
import type { StrokeKind } from "./strokes";

/** A stroke on its way: a tap, a drag or a key. */
interface Stroke {
  start: number; // its first cell
  last: number; // the cell that it has reached
  base: number[]; // the cells as they were when it began
  from: number; // what its first cell held
  to: number; // what it writes
  how: StrokeKind;
  moved: boolean; // it has been on another cell
}

/** Paints one stroke at a time. What a stroke writes is settled by its first cell. */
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

    /** Leads the stroke to a cell; false when it is there already. */
    moveTo(cell: number): boolean {
      if (!stroke || stroke.last === cell) return false;
      stroke.last = cell;
      if (cell !== stroke.start) stroke.moved = true;
      write(stroke);
      return true;
    },

    /** Makes a fill that has not left its first cell a cross; false when it is no such stroke. */
    cross(): boolean {
      if (!stroke || stroke.moved || stroke.how === "mark") return false;
      stroke.how = "mark";
      stroke.to = engine.targetFor(stroke.from, "mark");
      write(stroke);
      return true;
    },

    /** Takes the stroke back. */
    cancel(): void {
      if (stroke) game().cells = stroke.base;
      stroke = null;
    },

    /** Forgets the stroke: its puzzle is gone. */
    drop(): void {
      stroke = null;
    },

    /** Ends the stroke and gives what it wrote; null when it changed nothing. */
    end(): number | null {
      if (!stroke) return null;
      const { base, to } = stroke;
      stroke = null;
      return engine.commit(game(), base) > 0 ? to : null;
    },
  };
}
