/*
 * Tests the rules and the solver of the engine without a page. Codes are written as strings of
 * digits, one digit for each slot's colour. The games are played through `submit`, which changes
 * the game it is given, so the order of the calls within a test matters.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { CodebreakerEngineFactory } from "./engine";

const engine = CodebreakerEngineFactory();
const { LEVELS, codeAt, feedback, makeSecret, newState, solve, submit, validCode, validState } =
  engine;
const code = (digits: string) => Array.from(digits, Number);

test("a colour earns one pin for each peg of it that the code and the guess share", () => {
  const cases: [string, string, number, number][] = [
    ["0012", "0100", 1, 2],
    ["1234", "1111", 1, 0],
    ["0011", "1100", 0, 4],
    ["77001", "17777", 1, 2],
  ];
  // The pins don't depend on which of the two codes is the secret. For 0012 and 0100, two 0s and
  // one 1 are shared; one 0 is in place, which leaves w = 2 either way round.
  for (const [secret, guess, b, w] of cases) {
    assert.deepEqual(feedback(code(secret), code(guess)), { b, w });
    assert.deepEqual(feedback(code(guess), code(secret)), { b, w });
  }
});

test("a game ends when the code is found, or with the tenth guess", () => {
  const lost = newState("easy", code("0123"));
  // An empty slot, a colour past the last one (5) and a row that is too short. None of them may
  // use up a guess, or the game would be over before the check below.
  for (const refused of [[0, 1, 2, -1], code("0126"), code("012")]) {
    assert.equal(submit(lost, refused), null);
  }
  // A guess may repeat a colour even on the easy level, whose secret may not.
  for (let i = 0; i < 9; i++) submit(lost, code("5555"));
  // A deep copy, so that the two games have separate rows and can end differently on the tenth
  // guess.
  const won = structuredClone(lost);
  assert.equal(lost.done, false);
  submit(lost, code("3210"));
  submit(won, code("0123"));
  assert.deepEqual([lost.done, lost.won, won.done, won.won], [true, false, true, true]);
  assert.equal(submit(lost, code("0123")), null);
  assert.deepEqual([validState(lost), validState(won)], [false, false]);
});

test("a saved game must be one that could have been played", () => {
  const game = newState("easy", code("0123"));
  submit(game, code("1100"));
  assert(validState(game));
  // Each fault replaces one field of the valid game. "constructor" is a name that every plain
  // object inherits, so looking it up without checking the list of levels would find something.
  // The row 1100 really earns b = 1 and w = 1 against 0123, and a row with four exact pins means
  // that the game is already over.
  const faults = [
    { level: "constructor" },
    { secret: code("0023") },
    { cur: [-1, -1, -1] },
    { cur: [6, -1, -1, -1] },
    { rows: [{ g: code("1100"), b: 1, w: 0 }] },
    { rows: [{ g: code("0123"), b: 4, w: 0 }] },
    { rows: [null] },
  ];
  for (const fault of faults) assert(!validState({ ...game, ...fault }), JSON.stringify(fault));
});

test("the solver finds every code of four slots within nine guesses", () => {
  const guesses = solve("normal", code("3141"))?.map((guess) => guess.join(""));
  assert.deepEqual(guesses, ["0000", "1111", "1122", "1313", "3141"]);
  // The solver tries only codes that the level allows as a secret, so it runs out of them here.
  assert.equal(solve("easy", code("0011")), null);
  const longest = (["easy", "normal"] as const).map((id) => {
    // All 6 ** 4 codes; the filter keeps the 360 without a repeated colour for the easy level.
    const codes = Array.from({ length: 1296 }, (_, n) => codeAt(LEVELS[id], n));
    const secrets = codes.filter((secret) => validCode(LEVELS[id], secret, true));
    // A failed search counts as 99, so it can't go unnoticed in the maximum.
    return Math.max(...secrets.map((secret) => solve(id, secret)?.length ?? 99));
  });
  assert.deepEqual(longest, [6, 9]);
});

test("an easy code never repeats a colour, and a day's code never changes", () => {
  for (let seed = 1; seed <= 100; seed++) {
    assert.equal(new Set(makeSecret(rng(seed), "easy")).size, 4);
  }
  // Fails if the random sequence or the way `makeSecret` draws from it changes, since the same
  // seed would then give another code.
  assert.equal(makeSecret(rng("tavrin|mastermind|2026-12-26"), "normal").join(""), "0435");
});
