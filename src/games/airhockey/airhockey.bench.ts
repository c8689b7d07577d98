import { measurePage } from "../../../tools/bench/rows";

const FRAMES = 240;

measurePage(
  "airhockey: one frame of stepping and drawing",
  { limit: 2, runs: 5, visitor: { motion: true, scale: 2, seed: 1 } },
  async (page) => {
    await page.addInitScript(timeFrames);
    await page.goto("games/airhockey/index.html");
    const times = await page.waitForFunction((count) => {
      const { frameTimes } = window as { frameTimes?: number[] };
      return frameTimes && frameTimes.length >= count && frameTimes;
    }, FRAMES);
    const sorted = ((await times.jsonValue()) as number[]).sort((a, b) => a - b);
    return sorted[Math.floor(sorted.length / 2)] ?? 0;
  },
);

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
    });
}
