/*
 * Checks the rules through the object from `TanksEngineFactory`, without a page. `on` builds a
 * match on plain ground, and `fire` shoots from its first tank. The last two tests play a whole
 * seeded match and feed damaged payloads to `readSync` and `readTurn`.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TanksEngineFactory } from "./engine";
import type { Arm, Match } from "./match";
import { readSync, readTurn } from "./payloads";

const engine = TanksEngineFactory();

/** A match without wind, on ground with the given heights. */
const on = (height: (x: number) => number, left = 100, right = 540): Match => ({
  ...engine.match(rng(1)),
  h: Array.from({ length: 641 }, (_, x) => height(x)),
  tanks: [{ x: left }, { x: right }],
  wind: 0,
});

/**
 * Seat 0 fires whatever `M.turn` says, so a test can shoot twice in a row.
 */
const fire = (M: Match, arm: Arm, angle: number, power: number) =>
  engine.fire(M, 0, arm, angle, power, null, () => 0.5);

test("a shot straight up scores for the other side; one that misses the field still uses the weapon", () => {
  const M = on(() => 100);
  fire(M, "heavy", 90, 50);
  assert.ok(M.score[0] === 0 && M.score[1] > 35 && M.h[106] < 100);
  // This shot leaves no blast, but it takes the second and last heavy, so the next call returns
  // null.
  assert.deepEqual(fire(M, "heavy", 45, 100)?.sim.blasts, []);
  assert.equal(fire(M, "heavy", 45, 50), null);
  assert.deepEqual([M.shots, M.n, M.turn], [[8, 10], 2, 1]);
});

test("a triple fans out, a roller runs downhill, dirt piles up, and a deep blast lets earth fall in", () => {
  const level = on(() => 100);
  const blasts = (M: Match, arm: Arm) => engine.simulate(M, 0, arm, 30, 40).blasts;
  const [shell] = blasts(level, "shell");
  assert.equal(new Set(blasts(level, "triple").map(({ x }) => x)).size, 3);
  assert.ok(Math.abs(blasts(level, "roller")[0].x - shell.x - 220) < 1e-6);
  const uphill = on((x) => Math.min(300, x));
  assert.ok(blasts(uphill, "roller")[0].x < blasts(uphill, "shell")[0].x - 10);
  // Firing changes `level`, so this comes after the measurements on it. The dirt's radius of 34
  // goes on top of 100.
  assert.equal(fire(level, "dirt", 30, 40)?.sim.h[Math.round(shell.x)], 134);
  const { h } = on(() => 100);
  engine.dig(h, 300, 400, 20);
  engine.dig(h, 400, 300, 20);
  // The surface is at y = 440 - 100 = 340. The first circle spans 380 to 420, so 40 of 100 units
  // go; the second ends at 320, in the air.
  assert.deepEqual([h[300], h[400]], [60, 100]);
});

test("a tank stops at the edge, at a cliff and at the other tank, and has four steps", () => {
  // Steps are 24 long. The first tank goes from 50 to 26 and then 20; the second refuses a climb
  // of 41, over the limit of 40; the third would end 31 from the other tank, where 32 is the
  // least.
  const walks: [M: Match, way: number, x: number, movesLeft: number][] = [
    [on(() => 100, 50), -1, 20, 2],
    [on((x) => (x > 130 ? 141 : 100)), 1, 124, 3],
    [on(() => 100, 100, 179), 1, 124, 3],
    [on(() => 100), 1, 196, 0],
  ];
  for (const [M, way, ...expected] of walks) {
    for (let i = 0; i < 6; i++) engine.move(M, 0, way);
    assert.deepEqual([M.tanks[0].x, M.moves[0]], expected);
  }
});

test("a day's match between bots stays valid and never changes, and the hard one wins", () => {
  const M = engine.match(rng("tavrin|tanks|2026-11-20|field"));
  while (!engine.over(M)) {
    assert.ok(engine.validMatch({ ...M }));
    const { arm, angle, power } = engine.botPlan(M, M.turn, M.turn ? "hard" : "easy", rng(M.n + 1));
    assert.ok(engine.fire(M, M.turn, arm, angle, power, null, rng(`wind${M.n}`)));
  }
  assert.ok(engine.validMatch(M, true) && M.n === 20);
  // The digest can reveal a changed terrain, flight or order of random draws even when the winner
  // stays the same.
  assert.deepEqual([engine.winner(M), engine.digest(M)], [1, "081158b9"]);
});

test("every field that the other phone sends is checked", () => {
  const M = on(() => 100);
  const sync = { g: 1, n: 0, seed: "a", sum: "b", M, sent: null };
  const turn = { g: 1, n: 0, m: [1], arm: "dirt", angle: 45, power: 50, sum: "b" };
  assert.ok(readSync(engine, sync) && readTurn(engine, turn));
  for (const bad of [null, {}, [null, null], -31]) {
    for (const key of Object.keys(M)) {
      assert.equal(readSync(engine, { ...sync, M: { ...M, [key]: bad } }), null, key);
    }
    for (const key of ["g", "n", "seed", "sum"]) {
      assert.equal(readSync(engine, { ...sync, [key]: bad }), null, key);
    }
  }
  for (const key of Object.keys(turn)) {
    // Plain objects inherit the name "constructor", so a weapon lookup by key would find it. As a
    // string it is a valid `sum`, which therefore gets a number.
    assert.equal(
      readTurn(engine, { ...turn, [key]: key === "sum" ? 1 : "constructor" }),
      null,
      key,
    );
  }
});
