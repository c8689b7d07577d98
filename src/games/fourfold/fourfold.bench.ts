/*
 * Times one hard decision inside the real page, from a random undecided position with 7 pieces
 * down and a piece to give.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { FourfoldEngineFactory as Factory } from "./engine";

declare const FourfoldEngineFactory: typeof Factory; // published by the page's engine script

measurePage(
  "fourfold: the hard bot's hand-over with 7 pieces down, to the end",
  { limit: 100, runs: 30 },
  async (page) => {
    await page.goto("games/fourfold/index.html");
    return page.evaluate(() => {
      const engine = FourfoldEngineFactory();
      let state = engine.newGame(0);
      // Two plies for each piece, so 14 plies are 7 pieces.
      while (state.plies < 14) {
        const { cell, give } = engine.think(state, "medium");
        // `give` refuses while a piece waits to be placed, and then the cell is played.
        if (!engine.give(state, give)) engine.place(state, cell);
        // A win starts over, since a finished game would leave nothing to search.
        if (state.winner !== -1) state = engine.newGame(0);
      }
      const started = performance.now();
      // Without a time limit the whole search is measured instead of the budget.
      engine.think(state, "hard", Math.random, { budget: Number.POSITIVE_INFINITY });
      return performance.now() - started;
    });
  },
);
