/*
 * Measures how long the course checks for a daily and for a race take, and how long one frame of a
 * race in rain takes.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { dailyDraws, measure } from "../../../tools/bench/rows";
import { drawSeed } from "../../game-kit/rules/draws";
import { RidavivorEngineFactory } from "./engine";
import { FINISH } from "./ride";

const engine = RidavivorEngineFactory();
const nextDay = dailyDraws("ridavivor");
/**
 * Counted up before each use, so the race check gets seeds 1e8, 2e8 and so on, never the same one
 * twice.
 */
let races = 0;

measure("ridavivor: the daily's course check", { limit: 50, worst: 300, runs: 100 }, () =>
  engine.courseSeed(drawSeed(nextDay()), FINISH),
);

measure(
  "ridavivor: a race's course check in snow, buggy, easy",
  { limit: 250, worst: 1500, runs: 40 },
  () => engine.courseSeed(1e8 * ++races, engine.RACE, 12, "snow", "buggy", "easy"),
);

measureFrames("ridavivor", "one frame of a race in rain", {
  limit: 4,
  stored: { "ridavivor.prefs": { mode: "race", scene: "rain" } },
  begin: (page) => page.keyboard.down("ArrowRight"),
});
