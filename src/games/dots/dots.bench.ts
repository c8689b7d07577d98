/*
 * Plays the hard bot against itself on both board sizes until no line is undrawn; the timed part
 * is the choice of each line, not the drawing of it.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { rng } from "../../core/random";
import { emptyPosition, engine } from "./position";

measureEach("dots: a move of the hard bot, 5 x 5 and 8 x 8", { worst: 80 }, (timed) => {
  for (const size of [5, 8]) {
    const random = rng(size);
    const state = emptyPosition({ mode: "ai", level: "hard", size }, 1);
    const { board, edges, owner } = state;
    while (edges.includes(0)) {
      const line = timed(() => engine.aiMove(board, edges, owner, "hard", random));
      engine.applyEdge(board, state, line);
    }
  }
});
