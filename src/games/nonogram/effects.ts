import { Tavrin } from "../../core/tavrin";
import type { LinesDone } from "./engine";
import { FILL } from "./strokes";

export const POP_MS = 140;
export const FLASH_MS = 420;

/** A line that has just come right. */
export interface Flash {
  kind: "r" | "c";
  i: number; // its number
  t0: number; // when it began, ms
}

/** A new filled cell grows a little past its size and settles; `k` runs from 0 to 1. */
export const popScale = (k: number): number =>
  k < 0.6 ? 0.6 + (0.44 * k) / 0.6 : 1.04 - (0.04 * (k - 0.6)) / 0.4;

/** Lets new cells pop in and finished lines flash. `draw` draws the board with them. */
export function makeEffects(linesDone: () => LinesDone, draw: () => void) {
  const pops = new Map<number, number>(); // when each cell's began
  let flashes: Flash[] = [];
  let seen: LinesDone | null = null; // the lines that were done when last looked at
  let isAsked = false; // whether a frame is to come

  function ask(): void {
    if (isAsked) return;
    isAsked = true;
    requestAnimationFrame(tick);
  }

  function tick(): void {
    isAsked = false;
    draw();
    const now = performance.now();
    for (const [cell, t0] of pops) if (now - t0 >= POP_MS) pops.delete(cell);
    flashes = flashes.filter(({ t0 }) => now - t0 < FLASH_MS);
    if (pops.size > 0 || flashes.length > 0) ask();
  }

  return {
    pops,
    flashes: (): readonly Flash[] => flashes,

    /** Another puzzle is shown. What is done in it already does not flash. */
    reset(): void {
      pops.clear();
      flashes = [];
      seen = linesDone();
    },

    /** Lets every cell pop that was filled since. */
    notePops(before: readonly number[], cells: readonly number[]): void {
      if (Tavrin.ui.reduceMotion()) return;
      cells.forEach((code, cell) => {
        if (code !== FILL || before[cell] === FILL || pops.has(cell)) return;
        pops.set(cell, performance.now());
        ask();
      });
    },

    /** Lets every line flash that came right since the last look; `quiet` only looks. */
    noteLines(quiet = false): void {
      const before = seen;
      seen = linesDone();
      if (quiet || !before || Tavrin.ui.reduceMotion()) return;
      const t0 = performance.now();
      const add = (kind: Flash["kind"], done: boolean[], wasDone: boolean[]) =>
        done.forEach((isDone, i) => {
          if (isDone && !wasDone[i]) flashes.push({ kind, i, t0 });
        });
      add("r", seen.rows, before.rows);
      add("c", seen.cols, before.cols);
      if (flashes.length > 0) ask();
    },
  };
}

export type Effects = ReturnType<typeof makeEffects>;
