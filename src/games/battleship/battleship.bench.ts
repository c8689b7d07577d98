/*
 * Lets the hard bot sink three seeded fleets, timing only how it gathers its knowledge and chooses
 * a cell, not the firing itself.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { rng } from "../../core/random";
import { engine } from "./match";

measureEach("battleship: a shot of the hard bot in three games", { worst: 50 }, (timed) => {
  for (const seed of [1, 2, 3]) {
    const random = rng(seed);
    const board = engine.makeBoard(engine.randomFleet(random));
    while (!engine.allSunk(board)) {
      engine.fire(
        board,
        timed(() => engine.aiShot(engine.knowledge(board), "hard", random)),
      );
    }
  }
});
