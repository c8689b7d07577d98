/*
 * Plays a game in the browser with the engine on both sides and measures black's slowest choice of
 * a move, in milliseconds. Red plays at level 1 and isn't timed.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { XiangqiEngineFactory as Factory } from "./engine";

declare const XiangqiEngineFactory: typeof Factory; // the page's engine script publishes it

measurePage("xiangqi: slowest move of level 3 in a game", { worst: 200 }, async (page) => {
  await page.goto("games/xiangqi/index.html");
  return page.evaluate(() => {
    const engine = XiangqiEngineFactory();
    const game = engine.deal();
    let slowest = 0;
    // The limit of 200 moves ends games that reach no result before then.
    while (game.moves < 200 && !engine.status(game).over) {
      const started = performance.now();
      const move = engine.ai(game, game.turn === "b" ? 3 : 1);
      if (game.turn === "b") slowest = Math.max(slowest, performance.now() - started);
      if (move) engine.make(game, move);
    }
    return slowest;
  });
});
