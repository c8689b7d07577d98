import type { Page } from "playwright-core";
import type { Visitor } from "../browser";
import { measurePage } from "./rows";

export interface FramesOptions {
  /** Of the median frame, in ms. */
  limit: number;
  /** Frames that are timed; fewer for what is soon over, such as a shot. */
  count?: number;
  /** Records that the page finds stored, such as a saved game. */
  stored?: Visitor["stored"];
  /** Gets the game going, where it waits. */
  begin?(page: Page): Promise<unknown>;
}

/** Adds the row of a game in real time: what one frame of its stepping and drawing takes. */
export function measureFrames(id: string, what: string, options: FramesOptions): void {
  const { limit, count = 240, stored, begin } = options;
  const visitor = { motion: true, scale: 2, seed: 1, stored };
  measurePage(`${id}: ${what}`, { limit, runs: 5, visitor }, async (page) => {
    await page.addInitScript(timeFrames);
    // the run before this one has left its game behind, which would wait for a tap
    await page.addInitScript(
      ([key, game]) => (game ? localStorage.setItem(key, game) : localStorage.removeItem(key)),
      [`tavrin.${id}.session`, JSON.stringify(stored?.[`${id}.session`])],
    );
    await page.goto(`games/${id}/index.html`);
    await begin?.(page);
    // asked by a timer: frames in which the test tool asks would count as the game's
    const times = await page.waitForFunction(enoughFrames, count, { polling: 200 });
    const sorted = ((await times.jsonValue()) as number[]).sort((a, b) => a - b);
    return sorted[Math.floor(sorted.length / 2)] ?? 0;
  });
}

/** Runs on the page: the times of the frames, once there are enough or the game has come to rest. */
function enoughFrames(wanted: number): number[] | false {
  const { frameTimes = [], drawnAt = 0 } = window as { frameTimes?: number[]; drawnAt?: number };
  const rests = frameTimes.length >= 20 && performance.now() - drawnAt > 2000;
  return (frameTimes.length >= wanted || rests) && frameTimes;
}

/** Runs on the page before its scripts. A frame counts until its picture is there, pixel by pixel. */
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
