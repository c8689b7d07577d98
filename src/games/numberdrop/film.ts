/*
 * Shows a turn that the engine has already finished. `play` paints the board as it was before any
 * merge, lets the new block land and schedules one `mergeFrame` for each step. Each frame repaints
 * the whole layer with the board after its step, then animates the new elements from where their
 * blocks were. No frame builds on the elements of the one before, so `play` and `cut` can break in
 * at any moment.
 */
import { Tavrin } from "../../core/tavrin";
import { showNumber } from "../../game-kit/frames/score/number-tile";
import { boardLayer, playOut, setCell } from "../../game-kit/frames/score/unit-board";
import { makeSchedule } from "../../game-kit/time/schedule";
import type { MergeStep, Turn } from "./engine";

const MERGE_MS = 170;
const PAUSE_MS = 30; // before each merge

interface FilmOptions {
  columns: number;
  /** The distance from one cell to the next, in px. */
  pitch(): number;
  /** Called for each merge of a cascade from the second on. */
  onChain(merges: number): void;
}

/** The blocks on the board. They show a turn as a short film; the game itself is already past it. */
export function makeFilm({ columns, pitch, onChain }: FilmOptions) {
  const { el, ui } = Tavrin;
  const layer = boardLayer();
  const schedule = makeSchedule();
  // Lets `timeLeft` answer without asking the schedule; 0 means no film.
  let endsAt = 0; // on the clock of `performance.now`

  const rowOf = (cell: number) => Math.floor(cell / columns);
  const block = (cell: number, value: number) =>
    setCell(showNumber(el("div"), "nd", value), rowOf(cell), cell % columns);

  /** The transform that moves a block from one cell to another. */
  function shift(cell: number, to: number): string {
    const across = (to % columns) - (cell % columns);
    const down = rowOf(to) - rowOf(cell);
    return `translate(${across * pitch()}px, ${down * pitch()}px)`;
  }

  // The result is indexed by cell, with null for an empty one, so callers can find the element
  // they want to animate.
  function paint(g: number[]): (HTMLElement | null)[] {
    layer.textContent = "";
    return g.map((value, cell) => (value ? layer.appendChild(block(cell, value)) : null));
  }

  /** Ends the film, and shows this board. */
  function cut(g: number[]): void {
    schedule.stop();
    endsAt = 0;
    paint(g);
  }

  function play({ at, row, placed, steps }: Turn): void {
    schedule.stop();
    // A longer way takes longer: 96 ms to the top row, 252 ms to the bottom one (row 6).
    const fall = 70 + 26 * (row + 1);
    const landing = [
      { transform: `translateY(${-(row + 1) * pitch()}px)`, easing: "ease-in" },
      { transform: "none", offset: 0.46 },
      { transform: "scale(1.06, 0.92)", offset: 0.92 },
      { transform: "none" },
    ];
    // For a block landing in row 6, merges start at 282, 482, 682 ms and so on. With k equal to
    // the number of steps, it gives the end of the film.
    const startOf = (k: number) => fall + PAUSE_MS + (MERGE_MS + PAUSE_MS) * k;
    paint(placed)[at]?.animate(landing, fall + 40);
    for (const [k, step] of steps.entries()) schedule.after(startOf(k), () => mergeFrame(step, k));
    endsAt = performance.now() + startOf(steps.length);
  }

  function mergeFrame({ at, to, from, old, v, falls, g }: MergeStep, k: number): void {
    const blocks = paint(g);
    const merged = blocks[to];
    if (merged && (k > 0 || v >= 64)) burst(merged, k);
    for (const cell of from) absorb(cell, at, old);
    // The merged block is painted where it ends up, so it is first moved back to where it merged.
    // It swells there and slides down in the last 40% of the time.
    const above = shift(to, at);
    const swelling = [
      { transform: `${above} scale(0.5)`, opacity: 0.3 },
      { transform: `${above} scale(1.18)`, opacity: 1, offset: 0.4 },
      { transform: `${above} scale(1)`, opacity: 1, offset: 0.6 },
      { transform: "translate(0, 0) scale(1)", opacity: 1 },
    ];
    merged?.animate(swelling, { duration: MERGE_MS, easing: "ease-out" });
    // The merged block's own fall is left out, as `swelling` already contains it.
    for (const fall of falls.filter((one) => one.to !== to)) {
      const transform = shift(fall.to, fall.from);
      // The blocks hang still for the first 40%, while the merge swells, and only then fall.
      const falling = [{ transform }, { transform, offset: 0.4, easing: "ease-in" }];
      blocks[fall.to]?.animate([...falling, { transform: "none" }], MERGE_MS);
    }
    // k counts from 0, so the second merge reports 2.
    if (k > 0) onChain(k + 1);
  }

  function absorb(cell: number, into: number, value: number): void {
    const ghost = block(cell, value);
    // Put first in the layer, so that the blocks after it are drawn over it.
    layer.prepend(ghost);
    const frames = [
      { transform: "translate(0, 0) scale(1)", opacity: 1 },
      { transform: `${shift(cell, into)} scale(0.7)`, opacity: 0 },
    ];
    playOut(ghost, frames, { duration: 0.6 * MERGE_MS, easing: "ease-in" });
  }

  function burst(from: HTMLElement, k: number): void {
    // The second merge throws 11 sparks, the third 16; from the fifth on it stays at 24.
    const colors = [getComputedStyle(from).backgroundColor, "#FFFFFF"];
    ui.burst(from, { colors, count: Math.min(24, 6 + 5 * k), speed: 160, life: 420, size: 3 });
  }

  return { layer, play, cut, timeLeft: () => Math.max(0, endsAt - performance.now()) };
}
