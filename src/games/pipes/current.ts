import { arm, sidesOf } from "./drawing";
import type { Mask } from "./tiles";
import type { Flow } from "./water";

const FADE_MS = 300; // in the style sheet as well

/**
 * The current: light dashes that run along the water, the way it goes. All of them lie in one
 * drawing over the board, so that one animation moves them in step.
 */
export function makeCurrent(board: HTMLElement, n: number) {
  board.insertAdjacentHTML(
    "beforeend",
    `<svg class="pw-current" viewBox="0 0 ${100 * n} ${100 * n}" aria-hidden="true"></svg>`,
  );
  const drawing = board.lastElementChild as SVGElement;
  const ways: string[] = []; // by tile, how the current goes through it
  const since: number[] = []; // when each of them begins to show, in ms of the page's clock
  let timer = 0;

  /** Follows the water into a tile and out of it by its other ends. */
  function wayThrough(tile: number, mask: Mask, from: number): string {
    const x = 100 * (tile % n) + 50;
    const y = 100 * Math.floor(tile / n) + 50;
    return sidesOf(mask)
      .map((side) => arm(side, 50, x, y, side === from))
      .join("");
  }

  /** Draws it along the pipes as they lie. It shows in a tile when its water does. */
  function draw(shown: Mask[], flow: Flow, delays: number[]): void {
    const now = performance.now();
    const paths = new Map<number, string>(); // by when they begin to show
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

  /** Lets it run, for some ms or for good. */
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
