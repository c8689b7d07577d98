import assert from "node:assert/strict";
import { test } from "node:test";
import { fitHand } from "./hand-fit";

test("any hand stays inside its row, and every card shows enough to be read", () => {
  for (const room of [296, 336, 800]) {
    for (let count = 1; count <= 34; count++) {
      const { width, step, perRow, rows } = fitHand(count, room, 64);
      const hand = `${count} cards in ${room} px`;
      assert.ok(width + (perRow - 1) * step <= room + 0.01, hand);
      assert.ok(width >= 40 && step >= 0.379 * width && perRow * rows >= count, hand);
      if (count <= 17) assert.equal(rows, 1, hand);
    }
  }
});

test("cards get narrower only when overlapping is not enough", () => {
  assert.equal(fitHand(17, 360, 56).width.toFixed(1), "50.8");
  assert.deepEqual(fitHand(3, 360, 56), { width: 56, step: 52, perRow: 3, rows: 1 });
});
