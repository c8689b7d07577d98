/*
 * Times two costly jobs: building a board of level 15, and drawing a frame of the page while water
 * flows.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { measure } from "../../../tools/bench/rows";
import { FloodEngineFactory } from "./engine";
import type { PieceName } from "./pieces";

const engine = FloodEngineFactory();

let seed = 0;
// A new seed for each run, so that the timing covers many different boards.
measure("flood: a board of level 15", { worst: 20, runs: 1000 }, () =>
  engine.level(15, ++seed, "normal", 0),
);

/** A run whose water has just started to flow into a pipe that takes 13 seconds to fill. */
function flowing() {
  const level = engine.level(1, 1, "normal", 0);
  if (!level) throw new Error("no level");
  const pipe: Record<number, PieceName> = { 41: "ne", 42: "h", 43: "x", 44: "sw" };
  Object.assign(level.grid, pipe);
  // One step as long as the whole countdown brings the water to its start.
  engine.step(level, level.cd);
  const run = { daily: null, speed: "normal", cleared: 0 };
  return { "flood.session": { run, S: engine.snapshot(level), between: false } };
}

measureFrames("flood", "one frame while the water runs", {
  limit: 2,
  stored: flowing(),
  // The stored run waits for the player. This press sets it going and places no piece.
  begin: (page) => page.keyboard.press("Space"),
});
