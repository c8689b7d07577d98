/*
 * Lets the hard bot play both sides of a game inside the browser page and returns the time of its
 * slowest move in milliseconds.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { MorrisEngineFactory as Factory } from "./engine";

declare const MorrisEngineFactory: typeof Factory; // a global of the page's engine script

measurePage(
  "morris: slowest move of the hard bot in a game",
  { worst: 250, runs: 2 },
  async (page) => {
    await page.goto("games/morris/index.html");
    return page.evaluate(() => {
      const engine = MorrisEngineFactory();
      const state = engine.newState();
      let slowest = 0;
      for (;;) {
        const started = performance.now();
        const move = engine.aiMove(state, "hard");
        slowest = Math.max(slowest, performance.now() - started);
        // `apply` returns null until the game has ended, so the loop runs on until then.
        if (!move || engine.apply(state, move)) return slowest;
      }
    });
  },
);
