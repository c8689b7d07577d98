/*
 * Checks the engine against independent yardsticks, with seeded random numbers so that each run
 * sees the same boards. `countPlainly` is a second, simple solver whose solutions and step counts
 * are compared with those of the engine, while `cutCages` supplies cages for it. The other tests
 * check the rules of finished puzzles, small hand-made boards, and fixed hashes of generated ones.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { hash32, rng } from "../../core/random";
import { type Cage, type Grid, SudokuEngineFactory } from "./engine";

const engine = SudokuEngineFactory();
const { PEERS, TARGET, KILLER } = engine;
const LEVELS = Object.keys(TARGET);

/** Repeats until the board can be divided into cages. */
function cutCages(solved: Grid, random: () => number, level: (typeof KILLER)[string]): Cage[] {
  return engine.makeCages(solved, random, level) ?? cutCages(solved, random, level);
}

/** A plain search, cell by cell, that counts solutions and steps to compare with the engine's. */
function countPlainly(start: Grid, cages: Cage[] | null, limit: number, nodeLimit: number) {
  const grid = start.slice();
  const solutions: Grid[] = [];
  let nodes = 0;

  // Without a cage the mask is ~0, which has every bit set and so leaves the candidates as they
  // are.
  function digitsFor(cell: number): number[] {
    const cage = cages?.find(({ cells }) => cells.includes(cell));
    const digits = engine.candidates(grid, cell) & (cage ? engine.cageMask(grid, cage) : ~0);
    return [1, 2, 3, 4, 5, 6, 7, 8, 9].filter((digit) => digits & (1 << digit));
  }

  // Returns true when the whole search should stop, and false when the caller should try its next
  // digit. Each call counts as one step, even the one that exceeds the limit, so a search that
  // gives up reports nodeLimit + 1 steps.
  function explore(): boolean {
    if (++nodes > nodeLimit) return true;
    // The ten dummy entries lose to any real cell, which has nine digits at most. On a tie the
    // earlier cell stays, and the scan ends at the first cell with a single digit. Both rules
    // decide the order of steps, so they must match the engine's for the counts to agree.
    let next = { cell: -1, digits: new Array<number>(10) };
    for (let cell = 0; cell < 81 && next.digits.length > 1; cell++) {
      if (grid[cell]) continue;
      const digits = digitsFor(cell);
      if (!digits.length) return false;
      if (digits.length < next.digits.length) next = { cell, digits };
    }
    // No empty cell is left, so the board is a solution. `push` returns the new length, which ends
    // the search once `limit` solutions are found.
    if (next.cell < 0) return solutions.push(grid.slice()) >= limit;
    const isOver = next.digits.some((digit) => {
      grid[next.cell] = digit;
      return explore();
    });
    grid[next.cell] = 0;
    return isOver;
  }

  explore();
  return { count: solutions.length, solutions, gaveUp: nodes > nodeLimit, nodes };
}

test("the search takes the same steps as a plain one, even when it gives up", () => {
  const outcomes = new Set<string>();
  for (let seed = 1; seed <= 8; seed++) {
    const random = rng(seed);
    const solved = engine.generateSolved(random);
    const cages = cutCages(solved, random, KILLER.hard);
    const shown = random.shuffle(solved.map((_, cell) => cell)).slice(0, 12);
    const grid = solved.map((digit, cell) => (shown.includes(cell) ? digit : 0));
    const found = engine.killerCount(grid, cages, 2, 1500);
    assert.deepEqual(found, countPlainly(grid, cages, 2, 1500));
    outcomes.add(found.gaveUp ? "gave up" : String(found.count));
  }
  // All three outcomes have to occur among the eight seeds, or the comparison would leave a case
  // untested.
  assert.deepEqual([...outcomes].sort(), ["1", "2", "gave up"]);
});

test("a classic puzzle has one solution and the clues of its difficulty", () => {
  for (const difficulty of LEVELS) {
    for (let seed = 1; seed <= 8; seed++) {
      const { puzzle, solution, clues, level } = engine.makePuzzle(rng(seed), difficulty);
      assert.deepEqual(engine.conflicts(solution), {});
      assert.ok(puzzle.every((digit, cell) => digit === 0 || digit === solution[cell]));
      assert.equal(clues, puzzle.filter((digit) => digit).length);
      // Only the lower bound holds for certain: when every attempt misses the grade, `makePuzzle`
      // returns its closest puzzle, which may have more clues than `most`.
      assert.ok(clues >= TARGET[difficulty].least);
      assert.equal(level, engine.rate(puzzle));
      // A limit of 2 is enough to prove uniqueness, since a second solution would make the list
      // longer.
      assert.deepEqual(countPlainly(puzzle, null, 2, 1e6).solutions, [solution]);
    }
  }
});

test("the cages of a killer puzzle cover the board and leave one solution", () => {
  for (const difficulty of LEVELS) {
    const made = engine.makeKiller(rng(`killer ${difficulty}`), difficulty);
    assert.ok(made);
    const { puzzle, solution, cages } = made;
    // Sorted, the cells must be exactly 0 to 80, so none is missing and none lies in two cages.
    assert.deepEqual(
      cages.flatMap(({ cells }) => cells).sort((a, b) => a - b),
      solution.map((_, cell) => cell),
    );
    for (const { cells, sum } of cages) {
      // Single cells are merged into cages of two to four, so five is the largest size possible.
      assert.ok(cells.length >= 2 && cells.length <= 5);
      assert.equal(new Set(cells.map((cell) => solution[cell])).size, cells.length);
      assert.equal(
        sum,
        cells.reduce((total, cell) => total + solution[cell], 0),
      );
      assert.ok(isConnected(cells));
    }
    assert.deepEqual(engine.killerConflicts(solution, cages), {});
    assert.deepEqual(engine.killerCount(puzzle, cages, 2).solutions, [solution]);
  }
});

function isConnected(cells: number[]): boolean {
  const reached = new Set([cells[0]]);
  // A Set also visits members added during the loop, so this spreads from the first cell until
  // nothing new is reached.
  for (const cell of reached) {
    for (const other of cells) {
      // A difference of 1 also occurs across a row end, as with cells 8 and 9. Those two are not
      // peers, so the next check rejects them.
      const touches = Math.abs(cell - other) === 9 || Math.abs(cell - other) === 1;
      if (touches && PEERS[cell].includes(other)) reached.add(other);
    }
  }
  return reached.size === cells.length;
}

test("the grade is that of the hardest step that a puzzle needs", () => {
  const solved = engine.generateSolved(rng(3));
  const gaps = solved.map((digit, cell) => (cell % 10 === 0 ? 0 : digit)); // one in each row
  assert.deepEqual([engine.rate(solved), engine.rate(gaps)], [0, 0]);
  assert.equal(engine.rate(new Array(81).fill(0)), 3);
  // The first row holds 1 to 8 beside the empty cell 0.
  const dead = new Array(81).fill(0).map((_, cell) => (cell > 0 && cell < 9 ? cell : 0));
  dead[9] = 9; // no digit is left for the first cell
  assert.equal(engine.rate(dead), 3);
});

test("a cage accepts the digits that can still make its sum, and shows what can't", () => {
  const cage = { cells: [0, 1], sum: 3 };
  const withDigits = (...digits: number[]) => digits.concat(new Array(81 - digits.length).fill(0));
  const masks = [[], [1], [3], [1, 2]].map((digits) =>
    engine.cageMask(withDigits(...digits), cage),
  );
  // An empty cage of sum 3 accepts 1 and 2, which are bits 1 and 2. After a 1 only the 2 fits;
  // after a 3, or when the cage is full, nothing does.
  assert.deepEqual(masks, [0b110, 0b100, 0, 0]);
  // Each number is a set of two digits that make 10: 80 is 16 + 64, the bits of 4 and 6, and then
  // come 3 and 7, 2 and 8, 1 and 9.
  assert.deepEqual(engine.COMBOS[2][10], [80, 136, 260, 514]);
  const clashes = [[1], [1, 2], [4], [1, 1], [1, 3]].map((digits) =>
    Object.keys(engine.killerConflicts(withDigits(...digits), [cage])).map(Number),
  );
  // A 4 already exceeds the sum, although the cage isn't full. 1 and 1 repeat a digit, and 1 and 3
  // make 4, so both cells clash.
  assert.deepEqual(clashes, [[], [], [0], [0, 1], [0, 1]]);
});

test("a seed always gives the same puzzle", () => {
  const days = ["2026-12-24", "2026-12-25", "2026-12-26"].map((day) => {
    const { seed, rng } = daily("sudoku", day);
    const level = ["medium", "hard", "expert"][seed % 3];
    return hash32(engine.makePuzzle(rng, level).puzzle.join(""));
  });
  // These hashes pin the exact digits. Drawing random numbers in another order can change them,
  // and with them the puzzle that a day gives to its players.
  assert.deepEqual(days, [3520840973, 3110666994, 3148131285]);
  const killers = LEVELS.map((level) => hash32(JSON.stringify(engine.makeKiller(rng(7), level))));
  assert.deepEqual(killers, [1081929399, 3627446950, 2037277140, 2189669221]);
});
