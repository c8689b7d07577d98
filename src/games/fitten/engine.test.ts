/*
 * Checks the Fit Ten engine and its keyboard cursor without any page. Most cases lay a hand-made
 * board or tray over a new game with seed 0, make moves and compare the result. One engine serves
 * all the tests, which works because the state of a game is in the object passed to it. The last
 * test plays a whole daily game and so pins down the order of the shapes and of the random draws.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { drawSeed } from "../../game-kit/rules/draws";
import type { TrayState } from "../../game-kit/rules/tray";
import { makeCursor } from "./cursor";
import { FitTenEngineFactory } from "./engine";

const engine = FitTenEngineFactory();

/**
 * Builds the flat board of 100 cells from a rule: cell 27 is row 2, column 7.
 */
const board = (isFilled: (row: number, column: number) => boolean) =>
  Array.from({ length: 100 }, (_, i) => Number(isFilled(Math.floor(i / 10), i % 10)));
const game = (more: Partial<TrayState>): TrayState => ({ ...engine.newGame(0), ...more });
/**
 * The empty cells lie on the diagonal and none share an edge, while each larger shape has
 * neighbouring squares.
 */
const CROWDED = board((row, column) => row !== column); // only the single square fits

test("a row and a column clear together, and a streak adds to their bonus", () => {
  // Row 0 lacks only its last cell, and column 9 lacks only its first, which is the same cell.
  // Filling it completes both lines, and 10 + 10 - 1 cells are cleared because the corner counts
  // once.
  const g = board((row, column) => (row === 0) !== (column === 9));
  const S = game({ g, tray: [0, 9, 0], streak: 2 });
  const move = engine.place(S, 0, 0, 9);
  assert.deepEqual([move?.rows, move?.cols, move?.cleared.length], [[0], [9], 19]);
  // 1 for the placed cell, 30 for two lines at once and 40 for the streak of 2, which then grows
  // to 3.
  assert.deepEqual([S.score, S.lines, S.streak, Math.max(...S.g)], [1 + 30 + 40, 2, 3, 0]);
  // The 2 by 2 square scores its four cells, and a move that clears nothing sets the streak back
  // to 0.
  assert.deepEqual([engine.place(S, 1, 0, 0)?.gain, S.streak], [4, 0]);
  assert.equal(engine.place(S, 2, 5, 5)?.refilled, true);
});

test("a refused placement changes nothing", () => {
  const made = () => game({ g: board((row, column) => row + column === 0), tray: [1, -1, 2] });
  const S = made();
  // In turn: an occupied cell, past the right edge, past the bottom edge, a negative column, a
  // slot already used, and a slot that doesn't exist.
  for (const [slot, r, c] of [
    [0, 0, 0],
    [0, 3, 9],
    [2, 9, 3],
    [0, 1, -1],
    [1, 5, 5],
    [3, 5, 5],
  ]) {
    assert.equal(engine.place(S, slot, r, c), null);
  }
  // Compared with a second fresh game, since place changes the state it is given.
  assert.deepEqual(S, made());
});

test("a new tray always has a piece that fits", () => {
  for (let seed = 0; seed < 60; seed++) {
    assert.ok(engine.deal(game({ g: CROWDED, seed })).includes(0));
  }
});

test("tapping a cell makes the picked piece cover it, wherever that is possible", () => {
  const cursor = makeCursor(engine);
  const cells = engine.newGame(0).g.map((_, cell) => cell);
  for (const si of engine.SHAPES.keys()) {
    const corners = cells.map((cell) => [Math.floor(cell / 10), cell % 10] as const);
    const lying = corners.filter((at) => engine.canPlace(engine.newGame(0).g, si, ...at));
    // Some cells are out of reach for some shapes. The corner piece "#. ##" can't cover the top
    // right cell: its upper square would need a column to its right, and its lower squares a row
    // above the board.
    const reached = new Set(lying.flatMap((at) => engine.coverage(si, ...at)));
    for (const cell of cells) {
      cursor.moveTo(si, cell);
      const covers = engine.coverage(si, ...cursor.anchor(si)).includes(cell);
      assert.equal(covers, reached.has(cell), `shape ${si}, cell ${cell}`);
    }
  }
});

test("only a valid game with a move left is resumed", () => {
  assert.ok(engine.valid(game({ g: CROWDED, tray: [-1, 0, 18] })));
  // In turn: no piece fits, a full row was left uncleared, a cell has a value above the highest k
  // of 9, a shape index is past the last one, 18, a slot is missing, the streak is negative, and
  // the seed is missing.
  const damage = [
    { g: CROWDED, tray: [-1, 1, 18] },
    { g: board((row) => row === 3) },
    { g: board(() => false).fill(10, 0, 1) },
    { tray: [0, 19, 0] },
    { tray: [0, 0] },
    { streak: -1 },
    { seed: undefined },
  ];
  for (const more of damage) assert.ok(!engine.valid(game(more)), JSON.stringify(more));
});

test("the day's game never changes", () => {
  const S = engine.newGame(drawSeed(daily("fitten", "2026-11-20").rng));
  while (!engine.isOver(S)) {
    // Used slots hold -1, which fits nowhere, so the search passes over them.
    const slot = S.tray.findIndex((si) => engine.fits(S.g, si));
    const cell = engine.firstFit(S.g, S.tray[slot]);
    engine.place(S, slot, Math.floor(cell / 10), cell % 10);
  }
  // A different order of shapes, draws or scoring shows up here as other numbers.
  assert.deepEqual([S.score, S.placed, S.seed], [249, 38, -1636945741]);
});
