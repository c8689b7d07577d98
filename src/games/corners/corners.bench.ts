/*
 * Lets the hard bot play both sides of whole games in the game's page and reports the longest
 * single move in milliseconds.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { CornersEngineFactory as Factory } from "./engine";

declare const CornersEngineFactory: typeof Factory; // published by the page's engine script

measurePage(
  "corners: slowest move of the hard bot with all its candidates in a game",
  { worst: 110, runs: 2 },
  async (page) => {
    await page.goto("games/corners/index.html");
    return page.evaluate(() => {
      const engine = CornersEngineFactory();
      const state = engine.newGame();
      let slowest = 0;
      while (!state.over) {
        const started = performance.now();
        // A minute replaces the bot's usual 700 ms, so the deadline doesn't hide the cost of the
        // later candidates.
        engine.play(state, engine.think(state, "hard", Math.random, 60_000));
        slowest = Math.max(slowest, performance.now() - started);
      }
      return slowest;
    });
  },
);
