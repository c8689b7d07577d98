/*
 * Tests the rules of play and the saving of games on one small board with known mines. Each test
 * builds a fresh game, since opening and flagging change it in place. The calls within a test
 * therefore depend on the ones before them.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { counts, makeNeighbors } from "./field";
import { isCleared, layField, newGame, openAround, openFrom, toggleFlag } from "./game";
import { readCustom, readGame, storedGame } from "./saved";

/** A started game of five rows and six columns with its only mines at 4 and 5. */
function twoMines() {
  const game = newGame("custom", { rows: 5, cols: 6, mines: 3 }, null);
  const nb = makeNeighbors(5, 6);
  // The mines fill the top right corner, so 3 and 9 are 1s, 10 and 11 are 2s, and every other free
  // cell is 0.
  const mine = game.mine.map((_, cell) => Number(cell === 4 || cell === 5));
  layField(game, { mine, num: counts(mine, nb), noGuess: true });
  return { game, nb };
}

test("an opening spreads from its cell and stops at numbers and flags", () => {
  const { game, nb } = twoMines();
  toggleFlag(game, 6);
  const opened = openFrom(game, nb, 12);
  assert.deepEqual(opened.slice(0, 5), [12, 7, 13, 18, 19]);
  assert.deepEqual([game.revealed[6], game.revealed[4], game.revealed[3]], [0, 0, 1]);
  assert.equal(isCleared(game), false);
  toggleFlag(game, 6);
  // The order counts: 6 is the last free cell, so the board is cleared only after the first entry
  // has opened it.
  assert.deepEqual([openFrom(game, nb, 6), isCleared(game), game.flags], [[6], true, 0]);
});

test("a number with all its flags opens the cells around it, even if a flag is wrong", () => {
  const { game, nb } = twoMines();
  openFrom(game, nb, 10); // a 2
  assert.equal(openAround(game, nb, 10), null);
  toggleFlag(game, 4);
  // This wrong flag brings the count to 2, which matches the number. Mine 5 has no flag and is
  // hit, while both flagged cells stay closed.
  toggleFlag(game, 3);
  assert.equal(openAround(game, nb, 10)?.mine, 5);
  assert.deepEqual(
    [3, 4, 5, 9, 11].map((cell) => game.revealed[cell]),
    [0, 0, 0, 1, 1],
  );
});

test("a saved game is restored as it was; a damaged one is refused", () => {
  const { game, nb } = twoMines();
  openFrom(game, nb, 12);
  toggleFlag(game, 5);
  // Going through JSON text compares what would survive storage, not the live objects.
  const saved = JSON.parse(JSON.stringify(storedGame({ ...game, elapsed: 1234 })));
  assert.deepEqual(readGame(saved), { ...game, elapsed: 1234 });
  // Each entry spoils one field of a save that is otherwise valid.
  for (const damage of [
    { started: false },
    { done: true },
    { mine: saved.mine.slice(1) },
    { num: null },
    { revealed: saved.revealed.map(String) },
    { spec: { rows: 5, cols: 1e9, mines: 3 } },
  ]) {
    assert.equal(readGame({ ...saved, ...damage }), null, Object.keys(damage)[0]);
  }
  assert.equal(readGame(null), null);
  const usual = { rows: 12, cols: 12, mines: 24 };
  assert.deepEqual(readCustom({ rows: 5, cols: 5, mines: 16 }), usual);
});
