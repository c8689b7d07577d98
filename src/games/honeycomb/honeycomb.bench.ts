/*
 * Measures the frames of a piece being dragged to and fro over a stored game that is already in
 * progress.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { CELLS } from "./comb";

const halfFull = {
  g: CELLS.map(([q, r], i) => ((q + r < 0 && q > -4 && r > -4) || i % 7 === 0 ? 1 + (i % 8) : 0)),
  tray: [16, 62, 4],
  score: 200,
  placed: 20,
  lines: 4,
  streak: 0,
  seed: 1,
};

measureFrames("honeycomb", "one frame of a drag over a half-full board", {
  limit: 4,
  stored: { "honeycomb.session": { inProgress: true, daily: null, ...halfFull } },
  async begin(page) {
    const box = await page.locator("canvas").boundingBox();
    if (!box) throw new Error("no board");
    const { x, y, width } = box;
    // In the portrait picture this is 50, 105 in board units: the middle tray slot, holding piece
    // 62.
    await page.mouse.move(x + 0.5 * width, y + 1.05 * width);
    await page.mouse.down();
    for (let turn = 0; turn < 10; turn++) {
      await page.mouse.move(x + (turn % 2 ? 0.3 : 0.7) * width, y + 0.5 * width, { steps: 30 });
    }
  },
});
