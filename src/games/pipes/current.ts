import { arm, sidesOf } from "./drawing";
import type { Mask } from "./tiles";
import type { Flow } from "./water";

const FADE_MS = 300; // the same as in the style sheet

/**
 * The current: light dashes that move with the water. They are all in one SVG on top of the board,
 * so that a single animation keeps them in step.
 */
export function makeCurrent(board: HTMLElement, n: number) {
  board.insertAdjacentHTML(
    "beforeend",
    `<svg class="pw-current" viewBox="0 0 ${100 * n} ${100 * n}" aria-hidden="true"></svg>`,
  );
  const drawing = board.lastElementChild as SVGElement;
  const ways: string[] = []; // for each tile, the SVG path of the current through it
  const since: number[] = []; // when each path starts to show, on the clock of `performance.now`
  let timer = 0;

  /** The path of the water into a tile and out through its other ends. */
  function wayThrough(tile: number, mask: Mask, from: number): string {
    const x = 100 * (tile % n) + 50;
    const y = 100 * Math.floor(tile / n) + 50;
    return sidesOf(mask)
      .map((side) => arm(side, 50, x, y, side === from))
      .join("");
  }

  /** Draws the current along the pipes. In each tile it appears together with the water. */
  function draw(shown: Mask[], flow: Flow, delays: number[]): void {
    const now = performance.now();
    const paths = new Map<number, string>(); // keyed by when they start to show
    shown.forEach((mask, tile) => {
      const way = flow.wet[tile] ? wayThrough(tile, mask, flow.from[tile]) : "";
      if (way !== ways[tile]) since[tile] = now + delays[tile];
      ways[tile] = way;
      const start = Math.max(since[tile], now - FADE_MS);
      if (way) paths.set(start, `${paths.get(start) ?? ""}${way}`);
    });
    drawing.innerHTML = Array.from(
      paths,
      ([start, way]) => `<path d="${way}" style="animation-delay:${Math.round(start - now)}ms"/>`,
    ).join("");
  }

  /** Starts the animation, for `ms` or without an end. */
  function run(ms?: number): void {
    clearTimeout(timer);
    board.classList.add("pw-board--flow");
    if (ms !== undefined) timer = window.setTimeout(stop, ms);
  }

  function stop(): void {
    clearTimeout(timer);
    board.classList.remove("pw-board--flow");
  }

  return { draw, run, stop };
}
