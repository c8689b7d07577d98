/*
 * Lets the hard bot play both sides of a game inside the real page and returns its slowest move in
 * milliseconds. Openings are random, so runs differ.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { GomokuEngineFactory as Factory } from "./engine";

/**
 * Only a type: the callback of page.evaluate runs in the browser and can't reach this module's
 * imports.
 */
declare const GomokuEngineFactory: typeof Factory; // published by the page's engine script

measurePage(
  "gomoku: slowest move of the hard bot on 15 lines in a game",
  { worst: 60, runs: 3 },
  async (page) => {
    await page.goto("games/gomoku/index.html");
    return page.evaluate(() => {
      const engine = GomokuEngineFactory();
      let { board, turn } = engine.dailyOpening(Math.random, 15);
      let slowest = 0;
      for (;;) {
        const started = performance.now();
        const move = engine.applyMove(board, 15, engine.think(board, 15, turn, "hard"), turn);
        slowest = Math.max(slowest, performance.now() - started);
        if (!move || move.won || move.draw) return slowest;
        board = move.board;
        turn = turn === 1 ? 2 : 1;
      }
    });
  },
);
