/*
 * Checks the piece list, the rules, the layout and the cursor against one shared engine. A game
 * lives in its state object, which `place` changes directly, so the order of moves within a test
 * matters. Much of what is compared is a position in `SHAPES`, `CELLS` or `LINES`, so reordering
 * one of those lists breaks these tests.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { drawSeed } from "../../game-kit/rules/draws";
import { makeCursor } from "./cursor";
import { HoneycombEngineFactory } from "./engine";
import { cellNear, cellXY } from "./layout";

const engine = HoneycombEngineFactory();
const { SHAPES, CELLS } = engine;

test("the pieces are in a fixed order, with 1, 3, 11 and 44 pieces of one to four cells", () => {
  const counts = [1, 2, 3, 4, 5, 7].map((cells) => SHAPES.filter(({ n }) => n === cells).length);
  assert.deepEqual(counts, [1, 3, 11, 44, 3, 1]);
  assert.equal(Math.round(SHAPES.reduce((sum, { w }) => sum + w, 0) * 1e6), 100e6);
  const known = {
    3: "0,0 -1,1",
    6: "0,0 0,1 1,1",
    10: "0,0 -2,1 -1,1",
    13: "0,0 0,1 -1,2",
    16: "0,0 1,0 2,0 0,1",
    61: "0,0 -1,1 -2,2 -3,3 -4,4",
    62: "0,0 1,0 -1,1 0,1 1,1 -1,2 0,2",
  };
  for (const [si, cells] of Object.entries(known)) assert.equal(SHAPES[+si].c.join(" "), cells);
  const family = (k: number) => SHAPES.flatMap((shape, si) => (shape.k === k ? si : []));
  assert.deepEqual([3, 5, 7, 8].map(family), [[4, 11, 14], [15, 51, 58], [59, 60, 61], [62]]);
  assert.deepEqual(
    [1, 4, 62].map((si) => String(SHAPES[si].hd)),
    ["0,0", "1,0", "0,1"],
  );
});

test("lines clear in all three directions, and no piece hangs off the board", () => {
  // Fills the three lines through the centre but not the centre itself, where all three
  // coordinates are 0. One cell placed there completes all three: 3 * 9 cells, less the centre
  // counted twice too often, makes 25.
  const g = CELLS.map(([q, r]) =>
    Number([q, r, q + r].filter((fixed) => fixed === 0).length === 1),
  );
  const S = { ...engine.newGame(0), g, tray: [0, 59, 0] };
  const move = engine.place(S, 0, 0, 0);
  assert.deepEqual([move?.lines, move?.cleared.length, move?.gain], [[4, 13, 22], 25, 61]);
  assert.equal(engine.place(S, 1, 1, 0), null);
  // Row 0 has room for five cells only because the first move cleared it.
  assert.deepEqual(engine.place(S, 1, 0, 0)?.cells, [30, 31, 32, 33, 34]);
});

test("every cell is found from its centre", () => {
  assert.deepEqual(
    CELLS.map((cell) => cellNear(cellXY(cell))),
    [...CELLS.keys()],
  );
  assert.equal(cellNear(cellXY([4, 1])), -1);
});

test("the cursor zigzags up and down, and picking a piece moves it to the nearest place with room", () => {
  const cursor = makeCursor(engine);
  // Neighbouring rows are shifted by half a cell. From 0,0 the two cells above are equally near,
  // and the right one, 1,-1, wins.
  const walk = [-1, -1, -1, -1, -1, 1, 1].map((rows) => {
    cursor.step(0, 0, rows);
    return cursor.anchor(0).join();
  });
  assert.deepEqual(walk, ["1,-1", "1,-2", "2,-3", "2,-4", "2,-4", "2,-3", "1,-2"]);
  cursor.settle(
    CELLS.map(([, r]) => Number(Math.abs(r) < 4)),
    0,
  );
  assert.deepEqual(cursor.anchor(0), [2, -4]);
});

test("a day's game never changes", () => {
  const S = engine.newGame(drawSeed(daily("honeycomb", "2026-11-20").rng));
  while (!engine.isOver(S)) {
    // Makes one move per round: the first slot and cell that work, since `place` returns null for
    // the others.
    [0, 1, 2].some((slot) => CELLS.some((at) => engine.place(S, slot, ...at)));
  }
  assert.deepEqual([S.score, S.placed, S.seed], [180, 28, -1854068008]);
});
