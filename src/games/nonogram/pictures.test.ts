/*
 * Checks the built-in pictures for their shape, names, colours and unique ids, and has the engine
 * solve each one from its own clues.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { NonogramEngineFactory } from "./engine";
import { NONOGRAM_PICTURES } from "./pictures";

const { cluesOf, solve } = NonogramEngineFactory();

test("every picture is complete and can be solved line by line", () => {
  const ids = new Set<string>();
  for (const { id, name, rows, col } of NONOGRAM_PICTURES) {
    const n = rows.length;
    assert.ok([5, 10, 15].includes(n), `${id} has ${n} rows`);
    // Names are assigned by position, so one left out of a title shows up as an undefined value at
    // the end.
    assert.ok(Object.keys(name).length === 9 && Object.values(name).every(Boolean), `${id}: names`);
    const letters = Array.from(rows.join(""));
    assert.ok(rows.every((row) => row.length === n) && letters.length === n * n, `${id}: rows`);
    assert.deepEqual(
      letters.filter((letter) => letter !== "." && !col[letter]),
      [],
      id,
    );

    const grid = letters.map((letter) => (letter === "." ? 0 : 1));
    const clues = cluesOf(grid, n);
    // A cell that the solver can't settle stays -1, which never equals the drawn 0 or 1.
    assert.deepEqual(solve(clues.rows, clues.cols).grid, grid, `${id} needs a guess`);
    ids.add(id);
  }
  assert.equal(ids.size, NONOGRAM_PICTURES.length, "an id is used twice");
});
