/*
 * Pins the first number of seeded generators, and checks that a generator's place survives storage
 * as JSON, whether kept as its state in `seed` or as a count in `draws`.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { countingDraws, nextDraw, seeded } from "./draws";

test("a seed of 0 stays 0; any other yields the numbers of the core's generator", () => {
  assert.equal(seeded(0)(), 1144304738 / 2 ** 32);
  assert.equal(seeded(2 ** 32 - 5)(), rng(2 ** 32 - 5)());
});

test("a stored game continues with the numbers that it would have drawn", () => {
  const unbroken = seeded(7);
  const third = [unbroken(), unbroken(), unbroken()][2];

  const state = { seed: 7, draws: 0 };
  const draw = countingDraws(state, seeded(7));
  // Each pass moves both fields on: `nextDraw` changes `seed`, and `draw` raises `draws`, to 2 in
  // the end.
  for (let i = 0; i < 2; i++) assert.equal(nextDraw(state), draw());
  const stored = JSON.parse(JSON.stringify(state));
  assert.deepEqual([nextDraw(stored), countingDraws(stored, seeded(7))()], [third, third]);
});
