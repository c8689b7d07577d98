import { measurePage } from "../../../tools/bench/rows";
import type { ReversiEngine as Engine } from "./engine";

declare const ReversiEngine: Engine;

measurePage("reversi: slowest move of the hard bot in a game", { worst: 250 }, async (page) => {
  await page.goto("games/reversi/index.html");
  return page.evaluate(() => {
    const game = ReversiEngine.newState();
    let slowest = 0;
    for (let over = false; !over; ) {
      const started = performance.now();
      const square = ReversiEngine.aiMove(game.board, game.turn, "hard");
      slowest = Math.max(slowest, performance.now() - started);
      over = ReversiEngine.applyMove(game, square)?.over ?? true;
    }
    return slowest;
  });
});
