/*
 * Checks the arithmetic of `fitHand` without a page: a sweep over hand sizes for its limits, then
 * exact values around the points where the layout changes.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { fitHand } from "./hand-fit";

test("any hand stays inside its row, and every card shows enough to be read and tapped", () => {
  for (const room of [336, 366, 800]) {
    for (let count = 1; count <= 34; count++) {
      const { width, step, perRow, rows } = fitHand(count, room, 64);
      const hand = `${count} cards in ${room} px`;
      assert.ok(width + (perRow - 1) * step <= room + 0.01, hand);
      // 0.379 is just under the strip of 0.38, as rounding can push a step slightly below it.
      assert.ok(step >= 17 && step >= 0.379 * width && perRow * rows >= count, hand);
    }
  }
});

test("cards get narrower, and then take a second row, only when overlapping is not enough", () => {
  // 16 strips of 0.38 and one whole card make 7.08 widths: 360 / 7.08 = 50.8. Below, 18 cards
  // still get steps of 17.1 px; 19 would get 16.3, under the minimum of 17.
  assert.equal(fitHand(17, 360, 56).width.toFixed(1), "50.8");
  assert.deepEqual(
    [18, 19].map((count) => fitHand(count, 336, 64).rows),
    [1, 2],
  );
  assert.deepEqual(fitHand(3, 360, 56), { width: 56, step: 52, perRow: 3, rows: 1 });
});
