/*
 * Plays a whole game with the hard bot in all six seats and reports its slowest choice in
 * milliseconds.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { PeakEngineFactory as Factory } from "./engine";

declare const PeakEngineFactory: typeof Factory; // a global of the page's engine script

measurePage("peak: slowest move of the hard bot in a game of six", { worst: 30 }, async (page) => {
  await page.goto("games/peak/index.html");
  // This function runs inside the browser page, so it can't use variables of this module.
  return page.evaluate(() => {
    const engine = PeakEngineFactory();
    const game = engine.newGame(6, Math.random);
    let slowest = 0;
    for (engine.begin(game); !engine.over(game); engine.begin(game)) {
      const started = performance.now();
      const face = engine.botMove(game, "hard");
      slowest = Math.max(slowest, performance.now() - started);
      engine.play(game, face ?? 0);
    }
    return slowest;
  });
});
