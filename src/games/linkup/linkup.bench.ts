/*
 * Times each decision of the hard bot as it plays both sides from three openings, until play
 * refuses its -1.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { LinkUpEngineFactory } from "./engine";

const engine = LinkUpEngineFactory();

measureEach("linkup: a move of the hard bot in three large games", { worst: 80 }, (timed) => {
  for (const opening of [0, 17, 30]) {
    const state = engine.newGame("l", 2);
    let cell = opening;
    while (engine.play(state, cell)) cell = timed(() => engine.think(state, "hard", Math.random));
  }
});
