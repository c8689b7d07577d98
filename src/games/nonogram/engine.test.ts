/*
 * Checks the nonogram rules through the object that the engine factory returns. The line solver is
 * compared with a brute-force search, and generated puzzles go back through the full solver.
 * Strokes, commit and undo run in sequence on one small board per case.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { NonogramEngineFactory } from "./engine";
import type { Known } from "./solver";

const engine = NonogramEngineFactory();
const { BLANK, FILL, MARK, clueOf, cluesOf, solveLine, solve, generate } = engine;

test("a line is filled in exactly where all its arrangements agree", () => {
  const random = rng("lines");
  const n = 8;
  // Bit i of `set` decides cell i, which lists all 256 lines of 8 cells: 5 fills cells 0 and 2.
  const all = Array.from({ length: 2 ** n }, (_, set) =>
    Array.from({ length: n }, (_, i) => (set >> i) & 1),
  );
  for (let round = 0; round < 500; round++) {
    const line = all[random.int(all.length)];
    const known = line.map((cell): Known => (random() < 0.3 ? (cell as 0 | 1) : -1));
    // sometimes the clue of another line, which may not fit
    const clue = clueOf(random() < 0.2 ? all[random.int(all.length)] : line);
    const fitting = all.filter(
      (cells) =>
        String(clueOf(cells)) === String(clue) &&
        cells.every((cell, i) => known[i] === -1 || known[i] === cell),
    );
    const [first] = fitting;
    // If nothing fits, `first` and `agreed` are undefined and the solver has to return null.
    // Otherwise a cell is -1 as soon as two fitting lines differ there.
    const agreed = first?.map((cell, i) =>
      fitting.every((cells) => cells[i] === cell) ? cell : -1,
    );
    assert.deepEqual(solveLine(clue, known), agreed ?? null, `${clue} in ${known}`);
  }
});

test("every puzzle can be solved without guessing, and a seed always gives the same one", () => {
  for (const n of [5, 10, 15]) {
    for (let seed = 1; seed <= 40; seed++) {
      const { solution, rows, cols } = generate(rng(seed), n);
      assert.deepEqual(solve(rows, cols), { grid: solution, solved: true, contradiction: false });
    }
  }
  // Pins the exact grid and try count, so a change to the order or number of random draws fails
  // here: it would give existing seeds other puzzles.
  const { solution, tries } = generate(rng("tavrin|nonogram|2026-12-26"), 5);
  assert.equal(`${solution.join("")} ${tries}`, "0111110011000110000111000 12");
  // The rows need four filled cells, but the columns allow only two.
  const { solved, contradiction } = solve([[2], [2]], [[1], [1]]);
  assert.deepEqual([solved, contradiction], [false, true]);
  // with no cell filled, every try fails
  assert.equal(generate(() => 0.9, 5).tries, 601);
});

test("a stroke is straight and only changes cells like its first one", () => {
  const o = FILL;
  const x = MARK;
  const _ = BLANK;
  const cases = [
    // start, end, kind, the middle row before and after
    [10, 14, "fill", [_, x, _, o, _], [o, x, o, o, o]],
    [13, 10, "fill", [_, x, o, o, _], [_, x, _, _, _]],
    [11, 14, "fill", [_, x, _, o, x], [_, o, _, o, o]],
    [12, 14, "mark", [_, x, o, o, _], [_, x, x, x, _]],
    [11, 11, "mark", [_, x, _, _, _], [_, _, _, _, _]],
  ] as const;
  for (const [start, end, kind, before, after] of cases) {
    const state = engine.newState({ n: 5, ...cluesOf(new Array(25).fill(0), 5) });
    const base = state.cells.slice();
    // Only `base` gets the middle row, cells 10 to 14; `state.cells` is still blank, so cells the
    // stroke leaves alone must come from `base`.
    base.splice(10, 5, ...before);
    const stroke = engine.strokeCells(5, start, end);
    const to = engine.targetFor(base[start], kind);
    engine.applyStroke(state, base, stroke, base[start], to);
    assert.deepEqual(state.cells.slice(10, 15), after);
    assert.ok(engine.commit(state, base) > 0);
    // A commit without changes must add no history entry, or the second undo below would succeed.
    assert.equal(engine.commit(state, state.cells.slice()), 0);
    assert.equal(engine.undo(state), true);
    assert.deepEqual(state.cells, base);
    assert.equal(engine.undo(state), false);
  }
  // Cell 24 is two rows and two columns away from 12, and such a tie goes vertical.
  assert.deepEqual(engine.strokeCells(5, 12, 24), [12, 17, 22]);
  assert.deepEqual(engine.strokeCells(5, 12, 15), [12, 11, 10]);
});

test("any grid that matches every clue wins; crosses don't count", () => {
  const state = engine.newState({ n: 2, rows: [[1], [1]], cols: [[1], [1]] });
  state.cells = [FILL, MARK, FILL, BLANK];
  assert.deepEqual(engine.linesDone(state), { rows: [true, true], cols: [false, false] });
  for (const cells of [
    [FILL, MARK, BLANK, FILL],
    [BLANK, FILL, FILL, MARK],
  ]) {
    assert.ok(engine.isSolved({ ...state, cells }));
  }
});

test("the filled cells decide the colours of a finished grid", () => {
  // With nothing filled the hash stays 7, and 7 % 6 is 1. Two filled cells give 217, then 6728,
  // and 6728 % 6 is 2.
  assert.equal(engine.PALETTES.indexOf(engine.paletteFor([BLANK, MARK])), 1);
  assert.equal(engine.PALETTES.indexOf(engine.paletteFor([FILL, FILL])), 2);
  const colours = [0, 9, 99].map((i) => engine.cellColour(10, i, engine.PALETTES[0]));
  assert.deepEqual(colours, ["#F2994A", "#C77595", "#9B51E0"]);
});
