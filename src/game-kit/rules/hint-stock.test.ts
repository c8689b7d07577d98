/*
 * Tests when cleared levels earn hints, and how damaged stored progress is repaired or replaced.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { levelDone, progress, readStock } from "./hint-stock";

test("a hint is given after the fourth level and then every fifth, and a level counts once", () => {
  const stock = progress();
  const levels = [1, 2, 3, 3, 4, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14];
  assert.deepEqual(
    levels.filter((level) => levelDone(stock, level)),
    [4, 9, 14],
  );
  // The 3 hints at the start and the 3 earned make 6.
  assert.deepEqual([stock.level, stock.hints], [15, 6]);
});

test("a damaged stock never blocks the next level", () => {
  for (const stored of [null, { level: 0, hints: 2 }, { level: 5 }, { level: 2.5, hints: 1 }]) {
    assert.deepEqual(readStock(stored), progress());
  }
  // `last` is cut from 9 to 6, one below `level`, so that clearing level 7 still counts.
  const stock = readStock({ level: 7, hints: 1, since: "x", gap: 0, last: 9 });
  levelDone(stock, 7);
  assert.deepEqual(stock, { level: 8, hints: 1, since: 1, gap: 4, last: 7 });
});
