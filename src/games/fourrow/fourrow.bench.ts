/*
 * Measures in a browser page how long the hard bot takes for its slowest move while it plays both
 * seats of a whole game.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { FourRowEngineFactory as Factory } from "./engine";

declare const FourRowEngineFactory: typeof Factory; // published by the page's engine script

measurePage(
  "fourrow: slowest move of the hard bot at depth 8 in a game",
  { worst: 180, runs: 3 },
  async (page) => {
    await page.goto("games/fourrow/index.html");
    return page.evaluate(() => {
      const engine = FourRowEngineFactory();
      const state = engine.newGame(0);
      let slowest = 0;
      while (state.winner === -1) {
        const started = performance.now();
        // The time limit is raised far above the bot's default so that the depth ends the search,
        // not the clock.
        const column = engine.think(state, "hard", Math.random, { ms: 60_000, depth: 8 });
        slowest = Math.max(slowest, performance.now() - started);
        engine.play(state, column);
      }
      return slowest;
    });
  },
);
