/*
 * Times the hard bot's decisions over four full games against itself, and the frames of the game's
 * first shot. Only `choose` is inside `timed`; playing the shot isn't counted.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import { CarromEngineFactory } from "./engine";

const engine = CarromEngineFactory(TavrinCue);

measureEach("carrom: a decision of the hard bot", { limit: 20, worst: 90 }, (timed) => {
  // One seeded generator serves all four games, so they can differ but repeat in every run.
  const random = rng(1);
  for (let games = 0; games < 4; games++) {
    const M = engine.board();
    while (!M.over) {
      const { x, angle, power } = timed(() => engine.choose(M, "hard", random));
      const strike = engine.shoot(M, x, angle, power);
      engine.resolve(M, strike ? engine.run(strike) : engine.noShot(M));
    }
  }
});

measureFrames("carrom", "one frame of stepping and drawing in its first shot", {
  limit: 3,
  count: 60,
  async begin(page) {
    await page.keyboard.press("ArrowUp");
    await page.keyboard.press("Space");
  },
});
