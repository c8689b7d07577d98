/*
 * Measures the hard bot's decisions over two whole games, then the drawing of a crowded board.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { after } from "./bursts";
import { ChainEngineFactory } from "./engine";

const engine = ChainEngineFactory();

measureEach("chain: a move of the hard bot in two large games", { worst: 100 }, (timed) => {
  // Fixed seeds give the bot the same random numbers in every run, so timings stay comparable.
  for (const seed of [1, 2]) {
    const random = rng(seed);
    let state = engine.newGame(6, 9, 2);
    while (!state.winner) {
      state = after(
        state,
        timed(() => engine.think(state, "hard", random)),
      );
    }
  }
});

// every cell trembles
const orbs = engine.neighbours(6, 9).map((around) => around.length - 1);
/**
 * Each cell is one orb short of bursting. On 54 cells the neighbour counts add up to 186, so there
 * are 132 orbs, one for each move.
 */
const s = {
  ...engine.newGame(6, 9, 2),
  orbs,
  owner: orbs.map((_, cell) => 1 + (cell % 2)),
  moves: 132,
};
const g = { players: 2, mode: "people", level: "medium", size: "large", s, history: [] };

measureFrames("chain", "one frame of a crowded board", {
  limit: 2,
  stored: { "chain.session": { inProgress: true, g } },
});
