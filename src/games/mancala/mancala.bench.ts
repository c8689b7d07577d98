/*
 * Plays one match of the hard bot against itself in the game's page and returns the milliseconds
 * its slowest choice of a move took.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { MancalaEngineFactory as Factory } from "./engine";

declare const MancalaEngineFactory: typeof Factory; // a global of the page's engine script

measurePage("mancala: slowest move of the hard bot in a match", { worst: 60 }, async (page) => {
  await page.goto("games/mancala/index.html");
  // Runs inside the browser, where the page's globals exist but this module's variables don't.
  return page.evaluate(() => {
    const engine = MancalaEngineFactory();
    const match = engine.newState("2p", "hard", engine.newBoard(4));
    let slowest = 0;
    while (!match.done) {
      const started = performance.now();
      const pit = engine.aiMove(match.board, match.turn, "hard");
      slowest = Math.max(slowest, performance.now() - started);
      engine.applyMove(match, pit);
    }
    return slowest;
  });
});
