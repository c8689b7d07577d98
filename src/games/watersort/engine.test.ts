/*
 * Tests the Water Sort engine and its layout with fixed seeds, so each run sees the same deals.
 * The solver's targets are compared with an independent exhaustive search, and stored puzzles are
 * damaged on purpose to see what `restore` refuses or repairs.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { WaterSortEngineFactory } from "./engine";
import { rowsFor } from "./layout";
import type { Tube } from "./tubes";

const { begin, clone, generate, hint, key, LEVELS, pour, restore, solve, solved } =
  WaterSortEngineFactory();
const dealt = (...args: Parameters<typeof generate>) => generate(...args) ?? assert.fail();

/** Finds the fewest pours by trying all of them, breadth first. */
function fewestPours(start: Tube[]): number {
  // Serves as both queue and record of visited states: a Map's iteration also reaches entries
  // added during the loop, in insertion order, so states with fewer pours come first.
  const seen = new Map([[key(start), { tubes: start, pours: 0 }]]);
  for (const { tubes, pours } of seen.values()) {
    if (solved(tubes)) return pours;
    // One counter runs through all pairs of tubes: with 7 tubes, 9 means from tube 2 to tube 1.
    for (let i = 0; i < tubes.length ** 2; i++) {
      const next = clone(tubes);
      if (!pour(next, i % tubes.length, Math.floor(i / tubes.length))) continue;
      if (!seen.has(key(next))) seen.set(key(next), { tubes: next, pours: pours + 1 });
    }
  }
  return -1;
}

test("the solver breaks ties consistently, and tells a dead end from an unfinished search", () => {
  // The last number is the top layer. The 1 goes to the empty tube, the 0 completes the first
  // tube, and the three 1s join the other.
  const tubes = [[0, 0, 0, 1], [1, 1, 1, 0], []];
  assert.equal(JSON.stringify(solve(tubes)), '{"moves":[[0,2],[1,0],[1,2]],"count":3}');
  assert.deepEqual(solve(tubes, { limit: 1 }), { unknown: true });
  assert.deepEqual(hint(tubes.slice(0, 2)), { stuck: true });
});

test("an easy deal's target is the fewest pours, hints solve every level, and dailies never change", () => {
  for (let seed = 1; seed <= 3; seed++) {
    const { start, min } = dealt("easy", rng(seed));
    assert.equal(min, fewestPours(start));
  }
  for (const level of LEVELS) {
    const { tubes } = begin(dealt(level, rng(7)));
    // The limit of 60 pours keeps hints that go round in circles from looping forever.
    for (let i = 0; i < 60 && !solved(tubes); i++) {
      assert.ok(pour(tubes, ...(hint(tubes).move ?? [0, 0])));
    }
    assert.ok(solved(tubes));
  }
  // Pins one deal exactly, so a change to the shuffle or the solver that would alter daily puzzles
  // fails here.
  const { start, min } = dealt("medium", rng("tavrin|watersort|2026-12-26"));
  assert.equal(
    `${start.map((tube) => tube.join("")).join(" ")}${min}`,
    "7754 4556 0436 0130 6175 2236 4123 1702  24",
  );
});

test("a damaged puzzle is refused, and undo steps that don't fit the tubes are dropped", () => {
  const puzzle = begin(dealt("easy", rng(1)));
  const poured = [0, 5, pour(puzzle.tubes, 0, 5)];
  // With 7 tubes there is no tube 9, and no tube holds 5 layers, so only the real pour is kept.
  assert.deepEqual(restore({ ...puzzle, stack: [[0, 9, 1], poured, [0, 1, 5]] })?.stack, [poured]);
  // The pour happened once, so undoing it a second time fails and the whole stack is dropped.
  assert.deepEqual(restore({ ...puzzle, stack: [poured, poured] })?.stack, []);
  // Turns every 0 into 1, which leaves colour 0 without layers and colour 1 with twice its share.
  const recoloured = puzzle.tubes.map((tube) => tube.map((color) => color || 1));
  for (const fault of [{ extra: true }, { tubes: recoloured }, { min: 0 }, { level: "hard" }]) {
    assert.equal(restore({ ...puzzle, ...fault }), null);
  }
});

test("tubes are split into another row only if that makes them clearly larger", () => {
  // At 800 x 522 a second row raises the scale from about 71.4 to 72.5, less than 3 %; at 800 x
  // 540 it reaches 75 and is worth it.
  const cases = [
    [7, 360, 500, 2],
    [13, 360, 500, 3],
    [8, 800, 522, 1],
    [8, 800, 540, 2],
    [7, 0, -9, 1],
  ];
  for (const [tubes, width, height, rows] of cases) {
    assert.equal(rowsFor(tubes, { width, height }), rows);
  }
});
