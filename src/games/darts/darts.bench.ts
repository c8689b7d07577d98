/*
 * Times the frames of darts after an arrow key and the space bar set it moving.
 */
import { measureFrames } from "../../../tools/bench/frames";

measureFrames("darts", "one frame of a flight and of the sight", {
  limit: 3,
  count: 40,
  async begin(page) {
    await page.keyboard.press("ArrowUp");
    await page.keyboard.press("Space");
  },
});
