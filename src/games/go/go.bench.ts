/*
 * Times the slowest move in a whole game on the real page, once for the medium and once for the
 * hard bot.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { GoEngineFactory as Factory } from "./engine";

declare const GoEngineFactory: typeof Factory; // published by the page's engine script

for (const [level, worst] of [
  ["medium", 170],
  ["hard", 550],
] as const) {
  measurePage(
    `go: slowest move of the ${level} bot in a game`,
    { worst, runs: 1 },
    async (page) => {
      await page.goto("games/go/index.html");
      // This function runs inside the page, so `level` has to be passed in as an argument.
      return page.evaluate((level) => {
        const engine = GoEngineFactory();
        const state = engine.newState();
        let slowest = 0;
        while (state.passes < 2 && state.moves < 120) {
          const started = performance.now();
          // Black plays at the measured level and white at the easy one.
          engine.play(state, engine.think(state, state.turn === 1 ? level : "easy"));
          slowest = Math.max(slowest, performance.now() - started);
        }
        return slowest;
      }, level);
    },
  );
}
