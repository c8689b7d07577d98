/*
 * Lets the hard bot play both sides of a game inside the game's page, after a random opening
 * stone, and reports its slowest choice of a move in milliseconds.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { HexEngineFactory as Factory } from "./engine";

declare const HexEngineFactory: typeof Factory; // a global of the page's engine script

measurePage(
  "hex: slowest move of the hard bot in a game",
  { worst: 160, runs: 3 },
  async (page) => {
    await page.goto("games/hex/index.html");
    return page.evaluate(() => {
      const engine = HexEngineFactory();
      const state = engine.newGame();
      let cell = engine.dailyOpening(Math.random);
      let slowest = 0;
      // Ends once there is a winner, because play then refuses any cell.
      while (engine.play(state, cell)) {
        const started = performance.now();
        cell = engine.think(state, "hard");
        slowest = Math.max(slowest, performance.now() - started);
      }
      return slowest;
    });
  },
);
