/*
 * Checks the engine through its public functions, on generated levels and on one small board built
 * by hand. `levelBoard` makes a numbered level from its seed, while `blocked` makes a 4 by 4 board
 * whose outcomes can be worked out on paper. Tests that tap change their board, so the order of
 * taps within them matters.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { levelSeed } from "../../game-kit/rules/hint-stock";
import { playable } from "./board";
import { WayOutEngineFactory } from "./engine";
import { SALT } from "./plan";

const { carryOn, chain, freeArrows, generate, make, pick, plan, restart, restore, tap } =
  WayOutEngineFactory();
const levelBoard = (level: number) => generate(level, rng(levelSeed(level, SALT)));

/** Four arrows point right at a fifth, which is free; the last column is empty. */
function blocked() {
  // The heads are cells 1, 5, 9 and 13, each directly left of the fifth arrow's column.
  const rows = [0, 4, 8, 12].map((cell) => ({ d: 1, c: [cell + 1, cell] }));
  return make(4, 4, null, [...rows, { d: 0, c: [2, 6, 10, 14] }]) ?? assert.fail();
}

test("every level has the right size, is nearly full, and can be emptied starting anywhere", () => {
  for (let level = 1; level <= 100; level++) {
    const board = levelBoard(level);
    const { w, h } = plan(level);
    assert.ok(Math.abs(board.w - w) <= 1 && Math.abs(board.h - h) <= 1, `level ${level}`);
    assert.ok(
      board.arrows.flatMap(({ c }) => c).length >= 0.75 * playable(board).length,
      `level ${level}`,
    );
    assert.deepEqual(restore(board), board);
    // If no arrow were free, -1 would be tapped and ignored, so the assertion fails instead of the
    // loop running forever.
    while (!board.done) assert.deepEqual(tap(board, freeArrows(board).pop() ?? -1), { out: true });
  }
});

test("the boards of a level and of a day never change", () => {
  const boards = [levelBoard(12), generate(20, rng("tavrin|wayout|2026-12-26"))];
  // Pins the head cells. An added, removed or reordered random draw shifts the later ones and
  // shows up here.
  assert.equal(
    boards.map(({ arrows }) => arrows.map(({ c }) => c[0]).join()).join(" "),
    "115,57,95,123,72,102,100,38,11,4,70,17,33,96,62,129,9,0,40,87 145,57,99,111,69,80,91,162,3,97,48,27,6,33,2,28,38,63,90,118,43,85,59,74,87",
  );
});

test("an arrow costs only one heart, and a level gives only one extra heart", () => {
  const board = blocked();
  // Three taps cost two hearts, as the second one repeats arrow 0.
  for (const a of [0, 0, 1]) tap(board, a);
  assert.deepEqual([board.hearts, carryOn(board)], [1, false]);
  assert.deepEqual([tap(board, 2), tap(board, 4)], [{ by: 4, cost: true }, { ignored: true }]);
  assert.deepEqual([restore(board)?.over, carryOn(board), board.hearts], [true, true, 1]);
  restart(board);
  for (const a of [0, 1, 2]) tap(board, a);
  // The restart refilled the hearts but kept `cont`, so no second extra heart is given.
  assert.deepEqual([board.over, carryOn(board)], [true, false]);
});

test("a tap near a free arrow picks it, and a chain is timed from the previous exit", () => {
  const points = [
    [1.8, 0.5],
    [1.7, 0.5],
    [3.6, 1],
    [3.8, 1],
    [-0.5, 1],
  ];
  // Arrow 4 fills x from 2 to 3. At 1.8 it is 0.2 away and wins over arrow 0 under the finger; at
  // 1.7 it is too far. The last point lies 0.5 from two arrows, so neither is meant.
  assert.deepEqual(
    points.map(([x, y]) => pick(blocked(), x, y)),
    [4, 0, 4, -1, -1],
  );
  const combo = { n: 0, at: 0 };
  assert.deepEqual(
    [0, 900, 1800, 2700, 2800, 3900].map((time) => chain(combo, time)),
    [-1, 0, 1, 2, 2, -1],
  );
});

test("a damaged board is refused", () => {
  const board = blocked();
  // In turn: too short, cells that don't touch, a cell of arrow 0, and an arrow facing arrow 0 so
  // that neither can leave.
  const lasts = [
    { d: 0, c: [2] },
    { d: 0, c: [2, 7] },
    { d: 0, c: [2, 1] },
    { d: 3, c: [2, 3] },
  ];
  const faults = lasts.map((last) => ({ arrows: [...board.arrows.slice(0, 4), last] }));
  for (const fault of [...faults, { hole: undefined }, { hearts: 4 }, { gone: [] }]) {
    assert.equal(restore({ ...board, ...fault }), null);
  }
});
