/*
 * Lets the hard bot play both sides of one Reversi game in the browser page and reports its
 * longest thinking time in milliseconds.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { ReversiEngineFactory as Factory } from "./engine";

declare const ReversiEngineFactory: typeof Factory; // the page's engine script publishes it

measurePage("reversi: slowest move of the hard bot in a game", { worst: 250 }, async (page) => {
  await page.goto("games/reversi/index.html");
  return page.evaluate(() => {
    const engine = ReversiEngineFactory();
    const game = engine.newState();
    let slowest = 0;
    for (let over = false; !over; ) {
      const started = performance.now();
      const square = engine.aiMove(game.board, game.turn, "hard");
      slowest = Math.max(slowest, performance.now() - started);
      // A nullish result counts as the end, so a refused move can't keep the loop running forever.
      over = engine.applyMove(game, square)?.over ?? true;
    }
    return slowest;
  });
});
