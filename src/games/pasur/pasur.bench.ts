/*
 * Times the hard bot's decisions over 100 seeded games in which it plays both sides. Only aiMove
 * is inside the timed call; play is not measured.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { rng } from "../../core/random";
import { PasurEngineFactory } from "./engine";

const { newDeal, aiMove, play } = PasurEngineFactory();

measureEach("pasur: a move of the hard bot", { limit: 1, worst: 25 }, (timed) => {
  for (let seed = 1; seed <= 100; seed++) {
    const random = rng(seed);
    const game = newDeal(random, seed % 2);
    while (!game.done) {
      const move = timed(() => aiMove(game, "hard", random));
      if (move) play(game, move.card, move.set);
    }
  }
});
