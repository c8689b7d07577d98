/*
 * Checks the flight rules through the engine object alone, from making levels to landing, running
 * dry and saving. The cases sit close to the limits, so small changes to the physics or to the
 * order of random draws show up here.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { LanderEngineFactory } from "./engine";
import type { Ship } from "./flight";

const engine = LanderEngineFactory();

test("every level can be landed with the fuel that it comes with", () => {
  for (let seed = 0; seed < 150; seed++) {
    // Runs through levels 1 to 15 ten times, each time with other seeds.
    const L = engine.newLevel(seed, 1 + (seed % 15));
    const S = engine.fly(engine.ship(L), engine.MAX_T);
    assert(S.landed && S.fuel > 3.99, `seed ${seed}`);
    // `height` walks the points from left to right and relies on this order.
    assert(L.pts.every(({ x }, i) => i === 0 || x > L.pts[i - 1].x));
    assert.deepEqual([L.pts[0].x, L.pts.at(-1)?.x], [0, 48]);
  }
});

test("the level of a seed never changes", () => {
  const { seed, fuel, pad } = engine.newLevel(2026, 7);
  assert.deepEqual([seed, fuel, pad.x0], [2026, 10.9, 14.436999]);
});

test("touching the ground is a landing, or a crash caused by the first rule that is broken", () => {
  const L = engine.newLevel(1, 1);
  // One step of gravity adds about 0.027 m/s before the check, so -2.47 ends just within the limit
  // of 2.5 and -2.48 just beyond it. Several cases break two or more rules to test which comes
  // first.
  const cases: [Partial<Ship>, string | null][] = [
    [{ a: engine.LIM.a, vx: 1.5, vy: -2.47 }, null],
    [{ a: 0.27, vx: 2, vy: -3 }, "tilt"],
    [{ vx: 2, vy: -2.48 }, "fast"],
    [{ vx: -1.51 }, "drift"],
    [{ x: L.pad.x1 - 1.5, vy: -3 }, "rough"],
    [{ y: L.pad.y + 1 }, "rough"],
  ];
  for (const [how, cause] of cases) {
    // 1.6 m is the depth of the feet, so an upright ship starts exactly on the pad.
    const S = { ...engine.ship(L), x: L.pad.cx, y: L.pad.y + 1.6, ...how };
    assert.deepEqual(engine.step(S, 0, false), [cause ? "crash" : "land"]);
    assert.equal(S.cause, cause);
    assert.equal(engine.grade(S) === null, cause !== null);
  }
});

test("a tank runs dry once, and then the engine stays off", () => {
  // Less fuel than one step burns, which is 1/60 s.
  const S = { ...engine.ship(engine.newLevel(1, 1)), fuel: 0.01 };
  assert.deepEqual([engine.step(S, 0, true), S.burn], [["empty"], true]);
  assert.deepEqual([engine.step(S, 0, true), S.burn], [[], false]);
});

test("a restored flight continues as it would have; a damaged one is refused", () => {
  const S = engine.fly(engine.ship(engine.newLevel(5, 9)), 3);
  const saved = JSON.parse(JSON.stringify(engine.snapshot(S)));
  const again = engine.restore(saved);
  assert(again);
  assert.deepEqual(engine.fly(again, 45), engine.fly(S, 45));
  for (const damage of [{ y: 1 }, { fuel: 999 }, { level: 10_000 }, { x: "9" }, { seed: -1 }]) {
    assert.equal(engine.restore({ ...saved, ...damage }), null, JSON.stringify(damage));
  }
});
