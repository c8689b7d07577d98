/*
 * Times the hard bot's moves over 100 seeded hands that it plays against itself, so that each run
 * meets the same positions.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { rng } from "../../core/random";
import { DominoesEngineFactory } from "./engine";

const { deal, draw, pass, play, think } = DominoesEngineFactory();

measureEach("dominoes: a move of the hard bot, All Fives", { limit: 1, worst: 15 }, (timed) => {
  for (let seed = 1; seed <= 100; seed++) {
    const random = rng(seed);
    const H = deal(random);
    while (!H.over) {
      // The loop needs no body: draw() itself takes a tile, and returns false once one fits or
      // none is left.
      while (draw(H));
      // Only the decision is timed, not the dealing, drawing or playing.
      const move = timed(() => think(H, "hard", true, random));
      if (move) play(H, move.i, move.side, true);
      else pass(H);
    }
  }
});
