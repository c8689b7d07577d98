/*
 * Measures how long the medium bot plans its opening shot on 200 seeded matches, and the frames
 * drawn after Space is pressed.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { TanksEngineFactory } from "./engine";

const { match, botPlan } = TanksEngineFactory();

measureEach("tanks: the bot's plan with all four arms", { limit: 10, worst: 60 }, (timed) => {
  for (let seed = 1; seed <= 200; seed++) {
    // Made outside the timed call, so that only planning is measured.
    const M = match(rng(seed));
    timed(() => botPlan(M, 1, "medium", rng(seed)));
  }
});

measureFrames("tanks", "one frame of a flight", {
  limit: 3,
  count: 60,
  begin: (page) => page.keyboard.press("Space"),
});
