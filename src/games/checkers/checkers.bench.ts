/*
 * Times the hard bot inside the real page, where the engine's factory is a global. One measurement
 * lets the bot play both sides of a classic game and reports its slowest move; the other times a
 * single move in an endgame full of kings.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { CheckersEngineFactory as Factory } from "./engine";

declare const CheckersEngineFactory: typeof Factory; // the page's engine script publishes it

const PAGE = "games/checkers/index.html";

measurePage(
  "checkers: slowest move of the hard bot in a classic game",
  { worst: 250, runs: 2 },
  async (page) => {
    await page.goto(PAGE);
    return page.evaluate(() => {
      const engine = CheckersEngineFactory();
      const state = engine.newState();
      let slowest = 0;
      for (;;) {
        const started = performance.now();
        const move = engine.aiMove(state.board, state.turn, "hard");
        slowest = Math.max(slowest, performance.now() - started);
        // Stops when the side to move has no move, or when the move just applied ends the game.
        if (!move || engine.applyMove(state, move)?.over) return slowest;
      }
    });
  },
);

measurePage(
  "checkers: the hard bot with four flying kings against four",
  { worst: 2200, runs: 2 },
  async (page) => {
    await page.goto(PAGE);
    return page.evaluate(() => {
      const board = new Array(64).fill(0);
      // Code 4 is player 2's king, code 3 player 1's.
      for (const square of [1, 3, 5, 8]) board[square] = 4;
      for (const square of [55, 58, 60, 62]) board[square] = 3;
      const started = performance.now();
      CheckersEngineFactory().aiMove(board, 2, "hard", Math.random, "spanish", true);
      return performance.now() - started;
    });
  },
);
