/*
 * Checks the engine on generated puzzles and on small handmade ones: unique solutions, deduction,
 * rings, saved games and a fixed daily puzzle. The generated ones come from seeded random numbers,
 * so each run sees the same boards.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { SumsEngineFactory } from "./engine";
import { allLines, noMarks, rightMark, type SumsPuzzle } from "./lines";

const engine = SumsEngineFactory();
const { NEED, SIZES, count, deduce, hint, line, ringDone, solved, targets, valid, ways } = engine;

function generate(n: number, seed: number | string): SumsPuzzle {
  const puzzle = engine.generate(n, rng(seed));
  assert(puzzle);
  return puzzle;
}

/**
 * Reads both texts row by row, ignoring spaces, and takes the side from the root of the digit
 * count. "123 415 246" with "110 101 011" gives n = 3, rows 3, 9, 10 and columns 5, 6, 11.
 */
function puzzleOf(digits: string, kept: string): SumsPuzzle {
  const [d, keep] = [digits, kept].map((text) => Array.from(text.replace(/ /g, ""), Number));
  const n = Math.sqrt(d.length);
  return { n, d, keep, ...targets(n, d, keep) };
}

test("every puzzle has one solution, is as hard as its size requires, and can be solved by hints", () => {
  for (const n of SIZES) {
    for (let seed = 1; seed <= 15; seed++) {
      const puzzle = generate(n, seed);
      assert.equal(count(puzzle, 2), 1);
      assert(deduce(puzzle).worst >= NEED[n]);
      for (const k of allLines(n)) {
        // A set of size 2 means that the line has both a digit that stays and an extra one.
        assert.equal(new Set(line(n, k).map((cell) => puzzle.keep[cell])).size, 2);
      }
      const marks = noMarks(n);
      // Each hint is fed back into the marks, so the next one builds on it; if hints ran out
      // early, the check after the loop would fail.
      for (let next = hint(puzzle, marks); next; next = hint(puzzle, marks)) {
        assert.equal(next[1], rightMark(puzzle, next[0]));
        marks[next[0]] = next[1];
      }
      assert(solved(puzzle, marks));
    }
  }
});

test("deduction takes the line with the fewest ways, and stops at a guess or a contradiction", () => {
  const puzzle = puzzleOf("123 415 246", "110 101 011");
  // The first row can reach 3 as 1 + 2 or as 3 alone. The two ways share no cell, so this row
  // decides nothing yet.
  assert.deepEqual(ways(puzzle, noMarks(3), 0), [0b011, 0b100]);
  assert.deepEqual(hint(puzzle, noMarks(3)), [3, 1]); // the second row, before the third
  assert.equal(deduce(puzzle).solved, true);
  // With the 4 erased, the second row has only 1 and 5 left for its target of 9, a contradiction.
  assert.equal(deduce(puzzle, [0, 0, 0, 2, 0, 0, 0, 0, 0]).solved, false);

  // Either diagonal of ones fits all targets, so no line decides a cell.
  const twoAnswers = puzzleOf("11 11", "10 01");
  assert.deepEqual([deduce(twoAnswers).solved, count(twoAnswers, 5)], [false, 2]);
});

test("only a line without extra digits is ringed, and a puzzle isn't solved without its rings", () => {
  const puzzle = puzzleOf("123 415 246", "110 101 011");
  // Erasing the 3 clears the extras of the first row and the last column, so both get rings.
  assert.deepEqual(ringDone(puzzle, [0, 0, 2, 0, 0, 0, 0, 0, 0]), [1, 1, 2, 0, 0, 1, 0, 0, 1]);
  const erased = [0, 0, 2, 0, 2, 0, 2, 0, 0];
  assert.deepEqual(
    [solved(puzzle, erased), solved(puzzle, ringDone(puzzle, erased))],
    [false, true],
  );
});

test("a saved game must add up and contain no wrong mark", () => {
  const puzzle = generate(5, 1);
  const game = { ...puzzle, st: noMarks(5), mistakes: 0, hints: 0 };
  assert(valid(game));
  const first = (list: number[], value: number) => [value, ...list.slice(1)];
  const faults = [
    { n: 6 },
    { d: first(game.d, 2.5) },
    { cols: first(game.cols, game.cols[0] + 1) },
    { st: first(game.st, 3 - rightMark(puzzle, 0)) },
    { mistakes: -1 },
    { hints: undefined },
  ];
  for (const fault of faults) assert(!valid({ ...game, ...fault }), JSON.stringify(fault));
});

test("a day's puzzle never changes", () => {
  const { d, rows } = generate(6, "tavrin|sums|2026-12-26");
  assert.equal(`${d.join("")} ${rows}`, "736271379197252915518159357837868983 20,7,13,9,15,16");
});
