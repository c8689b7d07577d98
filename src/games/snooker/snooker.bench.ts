/*
 * Measures how long a judged break, each decision of the hard bot over a whole frame, and the
 * page's stepping and drawing take.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import { SnookerEngineFactory } from "./engine";

const engine = SnookerEngineFactory(TavrinCue);
const racked = engine.newFrame({ reds: 15 });

measure("snooker: a break at full power, judged", { limit: 3, runs: 200 }, () =>
  engine.shoot(racked, { angle: -0.01, power: 1 }),
);

measureEach("snooker: a decision of the hard bot", { limit: 110, worst: 350 }, (timed) => {
  // The fixed seed gives the bot the same random numbers in each run, which keeps runs comparable.
  const random = rng(1);
  let F = engine.copy(racked);
  while (!F.over) {
    // Only the thinking is timed; placing the cue ball and shooting stay outside.
    const shot = timed(() => engine.think(F, "hard", random));
    if (shot.place) engine.placeCue(F, shot.place.x, shot.place.y);
    F = engine.shoot(F, shot).F;
  }
});

measureFrames("snooker", "one frame of stepping and drawing in its first shot", {
  limit: 3,
  count: 60,
  begin: (page) => page.keyboard.press("Space"),
});
