import type { Page } from "playwright-core";
import type { Visitor } from "../browser";
import { measurePage } from "./rows";

export interface FramesOptions {
  /** The longest that the median frame may take, in ms. */
  limit: number;
  /** How many frames are timed. Use fewer for something short, such as a shot. */
  count?: number;
  /** Records that the page finds stored, such as a saved game. */
  stored?: Visitor["stored"];
  /** Starts the game, if it waits for the player. */
  begin?(page: Page): Promise<unknown>;
}

/** Adds a row for a real-time game: how long it takes to calculate and draw one frame. */
export function measureFrames(id: string, what: string, options: FramesOptions): void {
  const { limit, count = 240, stored, begin } = options;
  const visitor = { motion: true, scale: 2, seed: 1, stored };
  measurePage(`${id}: ${what}`, { limit, runs: 5, visitor }, async (page) => {
    await page.addInitScript(timeFrames);
    // the previous run has saved its game, which would wait for a tap
    await page.addInitScript(
      ([key, game]) => (game ? localStorage.setItem(key, game) : localStorage.removeItem(key)),
      [`tavrin.${id}.session`, JSON.stringify(stored?.[`${id}.session`])],
    );
    await page.goto(`games/${id}/index.html`);
    await begin?.(page);
    // checked by a timer: if it were checked in every frame, that would count as the game's time
    const times = await page.waitForFunction(enoughFrames, count, { polling: 200 });
    const sorted = ((await times.jsonValue()) as number[]).sort((a, b) => a - b);
    return sorted[Math.floor(sorted.length / 2)] ?? 0;
  });
}

/** Runs on the page. Returns the frame times when there are enough or the game stands still. */
function enoughFrames(wanted: number): number[] | false {
  const { frameTimes = [], drawnAt = 0 } = window as { frameTimes?: number[]; drawnAt?: number };
  const hasStopped = frameTimes.length >= 20 && performance.now() - drawnAt > 2000;
  return (frameTimes.length >= wanted || hasStopped) && frameTimes;
}

/** Runs on the page before its scripts. Reading a pixel makes the time include the drawing. */
function timeFrames(): void {
  const frameTimes: number[] = [];
  Object.assign(window, { frameTimes });
  const ask = window.requestAnimationFrame.bind(window);
  window.requestAnimationFrame = (callback) =>
    ask((now) => {
      const started = performance.now();
      callback(now);
      document.querySelector("canvas")?.getContext("2d")?.getImageData(0, 0, 1, 1);
      frameTimes.push(performance.now() - started);
      Object.assign(window, { drawnAt: started });
    });
}
