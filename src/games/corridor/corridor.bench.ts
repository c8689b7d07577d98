/*
 * Lets the hard bot play both seats of three games, one for each flag setting, and wraps just its
 * thinking in timed, so playing the moves isn't measured.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { rng } from "../../core/random";
import { CorridorEngineFactory } from "./engine";

const engine = CorridorEngineFactory();

measureEach("corridor: a move of the hard bot in three games", { worst: 50 }, (timed) => {
  for (const flag of ["none", "edge", "both"]) {
    const random = rng(flag);
    const state = engine.newGame(flag);
    while (state.winner < 0) {
      engine.play(
        state,
        timed(() => engine.think(state, "hard", random)),
      );
    }
  }
});
