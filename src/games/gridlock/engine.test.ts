/*
 * Checks the engine through the functions its factory returns, on generated levels and on a
 * three-car board that can be followed by hand. A separate search confirms the solver's shortest
 * lengths, and fixed strings pin down the plans and generated boards. The later tests change one
 * board step by step, so their assertions depend on the calls before them.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { levelSeed } from "../../game-kit/rules/hint-stock";
import { GridlockEngineFactory } from "./engine";
import { canSlide, type Lot, placesOf, withPlaces } from "./lot";
import { SALT } from "./plan";

const {
  generate,
  make,
  move,
  nextMove,
  pick,
  plan,
  progress,
  restore,
  solved,
  step,
  undo,
  useHint,
} = GridlockEngineFactory();
const levelBoard = (level: number) => generate(level, rng(levelSeed(level, SALT)));

/** A board that takes three moves, with a block in the top left corner. */
function small() {
  const cars = [
    { h: 1, n: 2, l: 2, p: 0 },
    { h: 0, n: 2, l: 3, p: 1 },
    { h: 0, n: 2, l: 4, p: 2 },
  ];
  return make(5, 5, [0], cars) ?? assert.fail();
}

/** A plain breadth-first search to check the solver against. */
function fewestMoves(start: Lot): number {
  const seen = new Map([[placesOf(start).join(), { lot: start, moves: 0 }]]);
  // A Map's iterator also visits entries added during the loop, so `seen` serves as the queue too.
  // Insertion order makes the search breadth-first, so the first solved position has the fewest
  // moves.
  for (const { lot, moves } of seen.values()) {
    if (solved(lot)) return moves;
    for (let i = 0; i < 6 * lot.cars.length; i++) {
      const v = Math.floor(i / 6);
      const to = i % 6;
      const places = Object.assign(placesOf(lot), { [v]: to });
      if (!seen.has(places.join()) && canSlide(lot, v, to)) {
        seen.set(places.join(), { lot: withPlaces(lot, places), moves: moves + 1 });
      }
    }
  }
  return -1;
}

test("the plan of a level", () => {
  // Level 80 reads: 7 by 7 cells, 1 block, 11 to 14 moves, 21 to 22 cars, 1 stuck car allowed,
  // `climb` 6.
  const plans = {
    0: "5 5 0 2 2 4 5 0 0",
    3: "6 5 0 2 3 5 7 0 0",
    10: "6 6 0 5 6 7 10 0 0",
    12: "7 6 1 5 7 13 14 0 0",
    80: "7 7 1 11 14 21 22 1 6",
    120: "7 6 1 12 15 17 18 2 6",
    200: "7 7 1 15 18 21 22 2 6",
    201: "7 7 0 13 16 21 22 2 6",
  };
  for (const [level, expected] of Object.entries(plans)) {
    const { rows, cols, walls, lo, hi, nlo, nhi, stuck, climb } = plan(Number(level));
    assert.equal([rows, cols, walls, lo, hi, nlo, nhi, stuck, climb].join(" "), expected);
  }
});

test("a level needs as many moves as it says, within its range, and the hints take that many", () => {
  for (const level of [1, 3, 10, 12, 44, 80, 201]) {
    const board = levelBoard(level);
    assert.ok(board.best >= plan(level).lo && board.best <= plan(level).hi, `level ${level}`);
    if (level <= 12 || level === 80) assert.equal(fewestMoves(board), board.best);
    for (let next = nextMove(board); next; next = nextMove(board)) {
      assert.ok(move(board, next.v, next.to).moved);
    }
    assert.deepEqual([board.done, board.moves], [true, board.best]);
  }
});

test("the board of a level or a day never changes", () => {
  const boards = [levelBoard(30), generate(0, rng("tavrin|gridlock|2026-12-26"), true)];
  assert.equal(
    boards.map(({ start, look }) => `${start.join("")} ${look.join("")}`).join(" "),
    "001011131345341 113560527474506 41133405342512533205 77213064443224506103",
  );
});

test("key steps join into one move, an undone move counts, and a hint locks the others for two moves", () => {
  const board = small();
  // Car 1 goes 1, 2, 1, 2, 3. Returning to 1 cancels the first move; the last two steps count as
  // one move from place 1.
  for (const by of [1, -1, 1, 1]) step(board, 1, by);
  assert.deepEqual([board.moves, board.stack], [1, [[1, 1]]]);
  assert.deepEqual([undo(board), undo(board), board.moves], [{ v: 1, from: 3, to: 1 }, null, 1]);
  assert.deepEqual(move(board, 0, 3), { ignored: true, blocked: true });

  const stock = progress();
  assert.deepEqual([useHint(board, stock), useHint(board, stock), stock.hints], [1, -1, 2]);
  assert.deepEqual(step(board, 2, 1), { locked: true });
  move(board, 1, 0);
  assert.deepEqual(board.hint, { v: 2, to: 0, left: 1 });
  move(board, 2, 0);
  assert.equal(board.hint, null);
  // The red car now covers x from 0 to 2. A press 0.3 cells beyond its end is within reach, one
  // 0.4 beyond is not, and the last point lies on the block.
  assert.deepEqual(
    [pick(board, 2.3, 2.5), pick(board, 2.4, 2.5), pick(board, 0.5, 0.5)],
    [0, -1, -1],
  );
});

test("a stored board is restored only if play could have led to it", () => {
  const board = small();
  move(board, 1, 0);
  useHint(board, progress());
  // Looks end at 15, so 16 is replaced by the plain looks that `small()` has anyway; bad looks
  // alone don't reject a board.
  assert.deepEqual(restore({ ...board, look: [16, 0, 0] }), board);
  // The first stack leads back to place 2, not to the start at 1. The second claims extra moves,
  // which excuses it from reaching the start, but car 2 blocks that slide. Cell 12 is in row 2,
  // between the red car and the exit.
  const faults = [
    { stack: [[1, 2]] },
    { stack: [[0, 3]], moves: 5 },
    { moves: 0 },
    { hint: { ...board.hint, left: 3 } },
    { walls: [12] },
    { cars: [null] },
  ];
  for (const fault of faults) assert.equal(restore({ ...board, ...fault }), null);
});
