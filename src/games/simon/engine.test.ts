/*
 * Checks the engine's rules for presses, its last round, its tempo and its daily draw, with seeded
 * generators so that each run sees the same sequences.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { SimonEngineFactory } from "./engine";

const { game, press, noteMs, gapMs } = SimonEngineFactory();

test("a round adds one note, and a wrong press ends the game at the note that was due", () => {
  const echo = game(rng(7), 3);
  const [a, b, c] = echo.seq;
  assert.deepEqual([press(echo, a), press(echo, b), press(echo, c)], ["ok", "ok", "round"]);
  assert.deepEqual(
    [press(echo, a), press(echo, (b + 1) % 4), press(echo, b)],
    ["ok", "wrong", "over"],
  );
  // The 3 is the round completed before the mistake, and the 1 is the note after `a`, which was
  // still due.
  assert.deepEqual([echo.best, echo.len, echo.pos], [3, 4, 1]);
});

test("the last round is repeated endlessly", () => {
  const echo = game(rng(7), 400);
  for (const pad of [...echo.seq, ...echo.seq]) press(echo, pad);
  assert.deepEqual([echo.best, echo.len, echo.over], [400, 400, false]);
});

// Round 16 gives 560 - 288 = 272 ms. Round 17 would give 254, so the floor of 260 takes over.
test("the beat quickens until round 17", () => {
  const beats = [1, 5, 16, 17, 90].map((round) => `${noteMs(round)}+${gapMs(round)}`);
  assert.deepEqual(beats, ["542+244", "470+212", "272+122", "260+117", "260+117"]);
});

test("a day's sequence never changes", () => {
  assert.equal(game(rng("tavrin|simon|2026-12-26")).seq.slice(0, 16).join(""), "2322000032103011");
});
