/*
 * Times the creation of level-15 levels, with a new seed for each run so that no level is made
 * twice, and the frames of a dark page on which ArrowUp is held down.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { measure } from "../../../tools/bench/rows";
import { LanderEngineFactory } from "./engine";

const engine = LanderEngineFactory();
let seed = 0;

measure("lander: a level 15, with its test flights", { limit: 3, worst: 25, runs: 200 }, () =>
  engine.newLevel(++seed, 15),
);

measureFrames("lander", "one frame of stepping and drawing, dark, engine burning", {
  limit: 3,
  stored: { "app.settings": { theme: "dark" } },
  begin: (page) => page.keyboard.down("ArrowUp"),
});
