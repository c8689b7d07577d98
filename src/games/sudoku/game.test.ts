/*
 * Tests the state of a game apart from the page: moves and undo, reading a saved game, the solved
 * check and the outlines of cages. A stub engine hands out one fixed board, so the expected cells
 * and digits can be written by hand.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { cageLines } from "./cage-lines";
import {
  fillHint,
  isSolved,
  newGame,
  openCells,
  remember,
  type SudokuGame,
  setDigit,
  takeBack,
  toggleNote,
} from "./game";
import { CELLS, columnOf, rowOf } from "./grid";
import { readGame } from "./saved";

/** A solved board. The puzzle is the same board without its first row. */
const solution = Array.from({ length: CELLS }, (_, cell) => {
  // Each row starts 3 digits further on, and each band of three rows one more, which keeps columns
  // and boxes free of repeats. Row 1 has shift 3 and starts with 4; row 3 has shift 9 + 1 = 10 and
  // starts with 2.
  const shift = 3 * rowOf(cell) + Math.floor(rowOf(cell) / 3);
  return ((shift + columnOf(cell)) % 9) + 1;
});
const puzzle = solution.map((digit, cell) => (cell < 9 ? 0 : digit));
const cages = [{ cells: [0, 1], sum: 3 }];
const engine = {
  makePuzzle: () => ({ puzzle, solution, clues: 72, difficulty: "easy" }),
  makeKiller: () => ({ puzzle, solution, cages, killer: true as const }),
};
/**
 * The cast is enough because `newGame` calls only the two methods that the stub has.
 */
const start = (mode: "classic" | "killer" = "classic"): SudokuGame =>
  newGame(engine as unknown as Parameters<typeof newGame>[0], Math.random, "easy", mode, null);

test("undo restores board, notes and mistakes, but a hint still counts", () => {
  const game = start();
  const before = JSON.stringify([game.grid, game.notes, game.mistakes, game.hinted]);
  const moves = [
    () => toggleNote(game, 0, 5),
    () => setDigit(game, 1, 9), // wrong
    () => setDigit(game, 4, 5), // right: removes the note 5 from its row
    () => fillHint(game, 1),
  ];
  for (const move of moves) {
    remember(game);
    move();
  }
  // Cells 1 and 4 are right by now, so 7 of the 9 gaps are open. The mistake still counts after
  // the hint has corrected its cell.
  assert.deepEqual([game.notes[0], game.mistakes, openCells(game).length], [[], 1, 7]);
  for (const _ of moves) assert.ok(takeBack(game));
  assert.equal(JSON.stringify([game.grid, game.notes, game.mistakes, game.hinted]), before);
  assert.equal(game.hints, 1);
  assert.equal(takeBack(game), false);
});

test("a saved game continues as it was, and a damaged one does no harm", () => {
  const game = start("killer");
  remember(game);
  toggleNote(game, 0, 5);
  const saved = JSON.parse(JSON.stringify(game));
  assert.deepEqual(readGame(saved), saved);

  // Damage to these fields costs only their content: each falls back to an empty or zero value,
  // and the game survives.
  const repaired = readGame({ ...saved, undo: "none", notes: [[12]], elapsed: "x", mistakes: -1 });
  assert.deepEqual(
    [repaired?.undo, repaired?.notes[0], repaired?.elapsed, repaired?.mistakes],
    [[], [], 0, 0],
  );
  // Without a sound board, solution or cages there is nothing to resume, and a finished game is
  // refused as well.
  for (const damage of [{ grid: [1, 2] }, { solution: puzzle }, { cages: null }, { done: true }]) {
    assert.equal(readGame({ ...saved, ...damage }), null);
  }
  assert.equal(readGame(null), null);
});

test("the last right digit solves the board", () => {
  const game = start();
  for (let cell = 0; cell < 9; cell++) {
    assert.equal(isSolved(game), false);
    setDigit(game, cell, solution[cell]);
  }
  assert.ok(isSolved(game));
});

test("a cage's outline meets in the gaps between its cells", () => {
  const along = cageLines([{ cells: [0, 1], sum: 3 }]);
  // A side ends 3 inside the cell at an outer corner, but runs on to -1 where the cage continues
  // in the next cell.
  assert.deepEqual(along[0], [
    { side: "top", from: 3, to: -1 },
    { side: "start", from: 3, to: 3 },
    { side: "bottom", from: 3, to: -1 },
  ]);
  const acrossBoxes = cageLines([{ cells: [2, 3], sum: 3 }]);
  // Cells 2 and 3 lie in different boxes, and the line reaches further there: 2.5 instead of 1.
  assert.equal(acrossBoxes[2][0].to, -2.5);
  const bent = cageLines([{ cells: [0, 9, 10], sum: 6 }]); // turns inward beside cell 0
  // At the inward corner, cell 0's end side and cell 10's top both run out to -5, so that they
  // meet.
  assert.deepEqual(bent[0][2], { side: "end", from: 3, to: -5 });
  assert.deepEqual(bent[10][0], { side: "top", from: -5, to: 3 });
});
