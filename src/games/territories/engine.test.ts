/*
 * Tests the engine on seeded puzzles, so that a failure can be repeated from its size and seed.
 * Most tests start from make, which adds the full board of marks to a generated puzzle, and then
 * compare it with what the solver, the counter and the clash checks report, or damage a copy of
 * it.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TerritoriesEngineFactory } from "./engine";

const engine = TerritoriesEngineFactory();
const { SIZES, EMPTY, CROSS, ANIMAL, generate, solve, valid } = engine;

const make = (n: number, seed: number | string) => {
  const puzzle = generate(n, rng(seed));
  assert(puzzle);
  // The solution holds one column per row. With n = 6 and column 3 in row 1, cell 9 becomes the
  // animal; the cells without one become crosses, as on a board that the solver has finished.
  const answer = puzzle.reg.map((_, i) =>
    puzzle.sol[Math.floor(i / n)] === i % n ? ANIMAL : CROSS,
  );
  return { ...puzzle, answer };
};

test("every puzzle has one solution, and deduction alone finds it", () => {
  for (const n of SIZES) {
    for (let seed = 1; seed <= 15; seed++) {
      const { reg, answer } = make(n, seed);
      assert.deepEqual(solve(n, reg).g, answer);
      assert.equal(engine.count(n, reg), 1);
      assert(engine.won(n, reg, answer));
      for (let region = 0; region < n; region++) {
        const cells = answer.filter((_, i) => reg[i] === region);
        assert.equal(cells.filter((mark) => mark === ANIMAL).length, 1);
        // The limit is 15 cells for size 6, 17 for size 7 and 20 for size 8.
        assert(cells.length <= 2.5 * n && engine.connected(n, reg, region));
      }
    }
  }
});

test("a seed always gives the same puzzle", () => {
  const { reg, sol, levels } = make(7, "tavrin|territories|2026-12-26");
  // Pins the exact output. A change in the order of random draws, such as that of neighbours,
  // fails here even if the puzzles are still correct.
  assert.equal(reg.join(""), "1222200111220044220004442223444552544555256445555");
  assert.equal(`${sol.join("")} ${levels}`, "5136240 7,2,2");
});

test("the solver treats marks as facts and never guesses", () => {
  const { reg, answer } = make(8, 1);
  const wrong = answer.map(() => EMPTY);
  // This animal contradicts the only solution, yet the solver must leave it in place and end
  // unsolved.
  wrong[answer.indexOf(CROSS)] = ANIMAL;
  const { g, solved } = solve(8, reg, wrong);
  assert(!solved && g[answer.indexOf(CROSS)] === ANIMAL);
  const open = solve(
    6,
    new Array(36).fill(0).map((_, i) => Math.floor(i / 6)),
  );
  assert(!open.solved && !open.broken); // with rows as regions, there are many solutions
});

test("animals clash in a row, a column, a region and at a corner", () => {
  const { n, reg, answer } = make(6, 2);
  const alone = answer.map((mark) => (mark === CROSS ? EMPTY : mark));
  assert(!engine.conflicts(n, reg, alone).includes(true));
  const corner = new Array(36).fill(EMPTY);
  // Cells 0 and 7 are at row 0, column 0 and row 1, column 1, so they touch only at a corner.
  corner[0] = corner[7] = ANIMAL;
  // Gives each cell a region of its own, so that regions can't cause a clash.
  const apart = Array.from(corner.keys());
  assert.deepEqual(engine.conflicts(n, apart, corner).indexOf(true), 0);
  assert.deepEqual(engine.conflicts(n, apart, corner).lastIndexOf(true), 7);
  const seen = engine.seen(n, apart, corner);
  assert.deepEqual(
    [seen[0], seen[5], seen[30], seen[14], seen[21]],
    [false, true, true, true, false],
  );
});

test("a damaged saved game is refused", () => {
  const { n, reg } = make(6, 3);
  // The extra field must not make the game invalid.
  const game = { n, reg, g: reg.map(() => EMPTY), mistakes: 0, more: "kept" };
  assert(valid(game));
  const damaged: object[] = [
    { n: 5 },
    { g: [3, ...game.g.slice(1)] },
    { g: game.g.slice(1) },
    { reg: [1.5, ...reg.slice(1)] },
    { reg: reg.map((region) => (region === 5 ? 4 : region)) }, // one is missing
    { reg: reg.map((_, i) => (i + Math.floor(i / 6)) % 6) }, // in pieces
    { mistakes: -1 },
    { mistakes: undefined },
  ];
  // The message names the damaged part, except for the undefined mistakes, which JSON leaves out
  // and shows as {}.
  for (const part of damaged) assert(!valid({ ...game, ...part }), JSON.stringify(part));
  assert(!valid(undefined));
});
