/*
 * Measures how long the hard bot takes to decide while it plays both teams through four games, and
 * how long the page's frames take during a first shot.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import { FootballEngineFactory } from "./engine";

const engine = FootballEngineFactory(TavrinCue);

measureEach("football: a decision of the hard bot", { limit: 20, worst: 60 }, (timed) => {
  // One generator runs through all four games, so they need not repeat each other.
  const random = rng(1);
  for (let games = 0; games < 4; games++) {
    const M = engine.match();
    while (M.winner < 0) {
      const { id, angle, power } = timed(() => engine.choose(M, "hard", random));
      const flick = engine.flick(M, id, angle, power);
      if (!flick) throw new Error("the bot chose a disc that is not its own");
      engine.resolve(M, engine.run(flick));
    }
  }
});

measureFrames("football", "one frame of stepping and drawing in its first shot", {
  limit: 3,
  count: 60,
  // Up changes the power and Space shoots, so the frames show moving pieces.
  async begin(page) {
    await page.keyboard.press("ArrowUp");
    await page.keyboard.press("Space");
  },
});
