import { Tavrin } from "../../core/tavrin";
import { LONG_PRESS_MS } from "../../game-kit/input/long-press";

/**
 * Makes Space and Enter press a cell like a finger: a short press taps it when the key is released, a
 * long press holds it. The press belongs to the cell on which it started.
 */
export function makeHeldKey(tap: (cell: number) => void, hold: (cell: number) => void) {
  let held: { key: string; cell: number; timer: number; isDone: boolean } | null = null;

  function press({ key, repeat }: KeyboardEvent, cell: number): void {
    if (held || repeat) return;
    const mine = { key, cell, timer: 0, isDone: false };
    mine.timer = window.setTimeout(() => {
      mine.isDone = true;
      hold(cell);
    }, LONG_PRESS_MS);
    held = mine;
  }

  function release(): typeof held {
    const last = held;
    clearTimeout(last?.timer);
    held = null;
    return last;
  }

  window.addEventListener("keyup", (event) => {
    if (event.key !== held?.key) return;
    event.preventDefault();
    const last = release();
    if (last && !last.isDone && !Tavrin.$(".tv-scrim")) tap(last.cell);
  });
  // the page isn't told if the key is released in another window
  window.addEventListener("blur", release);

  return press;
}
