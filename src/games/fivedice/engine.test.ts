/*
 * Checks the rules of the dice game without any page: which faces a seed gives, when rolling and
 * holding are allowed, what each row scores and which stored sheets are accepted. The tests share
 * one engine, which is possible because each game's state is a separate object.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { FiveDiceEngineFactory } from "./engine";

const engine = FiveDiceEngineFactory();

test("the seed determines every face, and holding only decides which dice change", () => {
  const faces = (seed: number, round: number, roll: number) =>
    [0, 1, 2, 3, 4].map((i) => engine.die(seed, round, roll, i)).join("");
  // Fixed results for four seeds and places; a change in the hash would alter saved games, and it
  // shows up here.
  assert.deepEqual(
    [faces(0, 0, 2), faces(0, 1, 0), faces(1, 0, 0), faces(-1, 0, 0)],
    ["52236", "65115", "23533", "11356"],
  );
  const S = engine.newGame(0);
  assert.deepEqual([engine.toggle(S, 0), engine.place(S, "ones")], [false, null]);
  engine.roll(S);
  // With all five dice held there is nothing to roll, so roll returns null and the count stays at
  // 1.
  for (const i of [0, 1, 2, 3, 4]) engine.toggle(S, i);
  assert.deepEqual([engine.roll(S), S.rolls], [null, 1]);
  for (const i of [3, 4]) engine.toggle(S, i);
  assert.deepEqual(
    [engine.roll(S), S.dice],
    [
      [3, 4],
      [4, 4, 4, 2, 2],
    ],
  );
  engine.roll(S);
  assert.deepEqual([engine.roll(S), engine.toggle(S, 0)], [null, false]);
});

test("rows score by their own pattern; five alike is no joker for other rows", () => {
  // Each list follows the order of CATS. For 33333 the threes, three, four and chance give 15 and
  // yacht 50, while full stays 0.
  const cases = {
    44433: "0 0 6 12 0 0 18 0 25 0 0 0 18",
    33333: "0 0 15 0 0 0 15 15 0 0 0 50 15",
    13456: "1 0 3 4 5 6 0 0 0 30 0 0 19",
    12345: "1 2 3 4 5 0 0 0 0 30 40 0 15",
    12456: "1 2 0 4 5 6 0 0 0 0 0 0 18",
    44442: "0 2 0 16 0 0 18 18 0 0 0 0 18",
  };
  for (const [faces, scores] of Object.entries(cases)) {
    const dice = [...faces].map(Number);
    assert.equal(engine.CATS.map((cat) => engine.score(cat, dice)).join(" "), scores);
  }
});

test("a stored sheet is valid only with possible scores, and one row per round", () => {
  const fresh = engine.newGame(1);
  const isValid = (rows: object) =>
    engine.valid({ ...fresh, round: 1, sheet: { ...fresh.sheet, ...rows } });
  assert(isValid({ chance: 0 }));
  // Rejected in turn: no row filled in round 1, an odd score for twos, a full house that isn't 0
  // or 25, a sum below 5, and a fourteenth key.
  for (const rows of [{}, { twos: 7 }, { full: 20 }, { three: 4 }, { ones: 1, extra: null }]) {
    assert(!isValid(rows), JSON.stringify(rows));
  }
});
