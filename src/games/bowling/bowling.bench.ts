/*
 * Measures the time of the bot's decision together with a whole simulated roll, then that of the
 * page's frames while a ball rolls.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { BowlingEngineFactory } from "./engine";

const engine = BowlingEngineFactory();

measureEach("bowling: the bot's aim and one whole roll", { limit: 5, worst: 60 }, (timed) => {
  const { standing } = engine.newGame(1);
  // Fixed seeds make the bot's 200 throws at a full rack the same in each run.
  for (let seed = 1; seed <= 200; seed++) {
    timed(() => engine.simulate(standing, engine.think(standing, "medium", rng(seed))));
  }
});

measureFrames("bowling", "one frame of a roll", {
  limit: 3,
  count: 60,
  // With no aim set, Space throws a straight ball at once.
  begin: (page) => page.keyboard.press("Space"),
});
