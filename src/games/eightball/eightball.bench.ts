/*
 * Measures how long it takes to judge a break, to decide as the hard bot and to animate a shot in
 * the browser. Fixed seeds make the engine's work repeatable.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import { EightBallEngineFactory } from "./engine";

const engine = EightBallEngineFactory(TavrinCue);
const racked = engine.newFrame({ rnd: rng(1) });

measure("eightball: a break at full power, judged", { limit: 2, runs: 200 }, () =>
  engine.shoot(racked, { angle: 0, power: 1 }),
);

measureEach("eightball: a decision of the hard bot", { limit: 35, worst: 120 }, (timed) => {
  const random = rng(1);
  for (let frames = 0; frames < 3; frames++) {
    let F = engine.newFrame({ rnd: random });
    while (!F.over) {
      // Only the decision is timed. Placing and shooting just lead on to the next position, so the
      // samples cover three frames from break to end.
      const shot = timed(() => engine.think(F, "hard", random));
      if (shot.place) engine.placeCue(F, shot.place.x, shot.place.y);
      F = engine.shoot(F, shot).F;
    }
  }
});

measureFrames("eightball", "one frame of stepping and drawing in its first shot", {
  limit: 3,
  count: 60,
  begin: (page) => page.keyboard.press("Space"),
});
