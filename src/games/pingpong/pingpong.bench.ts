/*
 * Measures frames of the running game, started by a click on its canvas.
 */
import { measureFrames } from "../../../tools/bench/frames";

measureFrames("pingpong", "one frame of stepping and drawing", {
  limit: 2,
  begin: (page) => page.locator(".pp-canvas").click(),
});
