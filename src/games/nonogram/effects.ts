import { Tavrin } from "../../core/tavrin";
import type { LinesDone } from "./engine";
import { FILL } from "./strokes";

export const POP_MS = 140;
export const FLASH_MS = 420;

/** A line that has just been completed. */
export interface Flash {
  kind: "r" | "c";
  i: number; // index of the row or column
  t0: number; // start time in ms
}

/** The scale of a newly filled cell, which grows slightly too large, then settles. `k` is 0 to 1. */
export const popScale = (k: number): number =>
  k < 0.6 ? 0.6 + (0.44 * k) / 0.6 : 1.04 - (0.04 * (k - 0.6)) / 0.4;

/** Makes newly filled cells pop and completed lines flash. `draw` redraws the board. */
export function makeEffects(linesDone: () => LinesDone, draw: () => void) {
  const pops = new Map<number, number>(); // start time of each cell's pop
  let flashes: Flash[] = [];
  let seen: LinesDone | null = null; // which lines were done at the last check
  let isScheduled = false;

  function schedule(): void {
    if (isScheduled) return;
    isScheduled = true;
    requestAnimationFrame(tick);
  }

  function tick(): void {
    isScheduled = false;
    draw();
    const now = performance.now();
    for (const [cell, t0] of pops) if (now - t0 >= POP_MS) pops.delete(cell);
    flashes = flashes.filter(({ t0 }) => now - t0 < FLASH_MS);
    if (pops.size > 0 || flashes.length > 0) schedule();
  }

  return {
    pops,
    flashes: (): readonly Flash[] => flashes,

    /** Starts over for another puzzle. Lines that are already done in it don't flash. */
    reset(): void {
      pops.clear();
      flashes = [];
      seen = linesDone();
    },

    /** Makes every cell pop that has been filled since `before`. */
    notePops(before: readonly number[], cells: readonly number[]): void {
      if (Tavrin.ui.reduceMotion()) return;
      cells.forEach((code, cell) => {
        if (code !== FILL || before[cell] === FILL || pops.has(cell)) return;
        pops.set(cell, performance.now());
        schedule();
      });
    },

    /**
     * Flashes the lines completed since the last check; with `quiet` it only checks. A line that is
     * no longer complete stops flashing.
     */
    noteLines(quiet = false): void {
      const before = seen;
      const now = linesDone();
      seen = now;
      flashes = flashes.filter(({ kind, i }) => (kind === "r" ? now.rows : now.cols)[i]);
      if (quiet || !before || Tavrin.ui.reduceMotion()) return;
      const t0 = performance.now();
      const add = (kind: Flash["kind"], done: boolean[], wasDone: boolean[]) =>
        done.forEach((isDone, i) => {
          if (isDone && !wasDone[i]) flashes.push({ kind, i, t0 });
        });
      add("r", now.rows, before.rows);
      add("c", now.cols, before.cols);
      if (flashes.length > 0) schedule();
    },
  };
}

export type Effects = ReturnType<typeof makeEffects>;
