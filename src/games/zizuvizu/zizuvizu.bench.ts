/*
 * Measures 150 frames of a night ride that is stored beforehand as a session in progress and set
 * going with the space key.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { ZizuVizuEngineFactory } from "./engine";
import { racingAtNight } from "./test-rides";

const engine = ZizuVizuEngineFactory();
const FRAMES = 150;

measureFrames("zizuvizu", "one frame of a race at night in the forest, stepped and drawn", {
  limit: 4,
  count: FRAMES,
  stored: {
    "zizuvizu.session": {
      inProgress: true,
      s: engine.snapshot(racingAtNight(2 * FRAMES)),
      daily: null,
    },
  },
  begin: (page) => page.keyboard.press("Space"),
});
