/*
 * Checks the solver, the puzzle generator and the stars of the lights engine. The solver is first
 * tested on boards with known answers, then used to check generated puzzles, and on the smallest
 * size a search through all press sets confirms it independently.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { type Lights, LightsEngineFactory, type PressSet } from "./engine";

const { solve, press, lit, generate, BAND, SIZES, stars } = LightsEngineFactory();

test("the solver finds the fewest presses", () => {
  const full = (n: number) => new Array(n * n).fill(1);
  // If the solver found nothing, the empty list would count as 0 presses and fail the comparison.
  assert.deepEqual(
    [3, 5, 7].map((n) => lit(solve(full(n), n) ?? [])),
    [5, 15, 33],
  );
  // A dark board needs no press, which differs from a board that can't be solved: that gives null,
  // as a single lit corner on 5×5 does.
  assert.deepEqual(solve(new Array(25).fill(0), 5), new Array(25).fill(0));
  const corner = new Array(25).fill(0);
  corner[0] = 1;
  assert.equal(solve(corner, 5), null);
});

test("every puzzle is solved by the number of presses that it says, and by no fewer", () => {
  for (const n of SIZES) {
    for (let seed = 1; seed <= 40; seed++) {
      const { start, min } = generate(n, rng(seed));
      const presses = solve(start, n) ?? [];
      assert.equal(lit(pressAll(start, n, presses)), 0);
      assert.equal(lit(presses), min);
      assert.ok(min >= BAND[n][0] && min <= BAND[n][1], `${n}: ${min}`);
      // Only the 3×3 board is small enough for this: it has 2^9 = 512 press sets, a 5×5 board
      // 2^25, over 33 million.
      if (n === 3) assert.equal(min, fewestByTrying(start));
    }
  }
});

test("the puzzle of a seed never changes", () => {
  const { start, min } = generate(5, rng("tavrin|lights|2026-12-26"));
  // Pins the start board, row by row, and its fewest presses. A change in the order or number of
  // random draws would show up here.
  assert.equal(`${start.join("")} ${min}`, "0111100110010000000001001 8");
});

test("three stars need the fewest presses, and two stars at most half as many again", () => {
  // Half as many again as 7 is 10.5, and 11 still gets two stars, so the limit is rounded up.
  assert.deepEqual([stars(7, 7), stars(11, 7), stars(12, 7)], [3, 2, 1]);
});

/** The board after all presses of a set. */
function pressAll(start: Lights, n: number, presses: PressSet): Lights {
  // `press` changes the board in place, so it works on a copy. The search below starts from the
  // same board 512 times.
  const board = start.slice();
  for (let i = 0; i < board.length; i++) if (presses[i]) press(board, n, i);
  return board;
}

/** Tries all 512 press sets of a 3 x 3 board. */
function fewestByTrying(board: Lights): number {
  // One more than the nine presses possible, so a board without a solution gives 10.
  let fewest = 10;
  for (let set = 0; set < 512; set++) {
    // Bit i tells whether lamp i is pressed: set 5, binary 101, presses lamps 0 and 2.
    const presses = board.map((_, i) => (set >> i) & 1);
    if (lit(pressAll(board, 3, presses)) === 0) fewest = Math.min(fewest, lit(presses));
  }
  return fewest;
}
