/*
 * Plays whole raids through the engine without a screen and compares the results with fixed
 * numbers. Some tests run from a seed, others start from a prepared raid and change its fields.
 * Because the random draws are part of the state, a changed order of draws shows up here as a
 * different score.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32 } from "../../core/random";
import { readCamp, recordStage } from "./campaign";
import { StarRaidEngineFactory } from "./engine";
import type { Raid } from "./raid";
import { facingFlagship } from "./test-raids";

const engine = StarRaidEngineFactory();

/** Fires at the place where the last raider is about to be. */
function chase(S: Raid) {
  // Aims at the slot 0.8 seconds ahead, on a copy with a later `t`, so the raid itself is
  // untouched. With no foes left it heads for the first pick-up.
  const prey = S.foes[S.foes.length - 1];
  return engine.step(S, {
    x: prey ? engine.slot({ ...S, t: S.t + 0.8 }, prey).x : S.drops[0]?.x,
    fire: true,
  });
}

test("formations have the expected weights, and attacks get harder in the expected waves", () => {
  assert.deepEqual(
    engine.WEIGHT,
    [10, 12, 12, 14, 15, 18, 20, 20, 28, 24, 27, 20, 30, 25, 25, 28, 28],
  );
  assert.deepEqual(
    [1, 2, 7].map((stage) => engine.bossWave(stage).length),
    [7, 9, 13],
  );
  // A second diver needs `x` to reach 0.4, and a second shooter needs it above 0.85.
  assert.deepEqual([engine.knobs(5, 2).divers, engine.knobs(5, 3).divers], [1, 2]);
  assert.deepEqual([engine.knobs(8, 1).volley, engine.knobs(8, 2).volley], [1, 2]);
});

test("a day's raid never changes for a ship that stays in place and fires", () => {
  const S = engine.newRun(hash32("tavrin|starraid|2026-11-20"), { daily: true });
  while (!S.over) engine.step(S, { fire: true });
  assert.deepEqual([S.used, S.score, S.kills], [[6], 240, 9]);
});

test("every stage can be won with four formations, and a saved run continues identically", () => {
  for (let stage = 1; stage <= 9; stage++) {
    const S = engine.newRun(stage, { stage });
    S.p.inv = 9999;
    // Plays on before saving, so that the snapshot is taken in the middle of a run.
    while (S.t < 15) chase(S);
    const resumed = engine.restore(engine.snapshot(S)) ?? assert.fail();
    // The limit of 900 seconds ends the loop if a stage cannot be won, and the next assertion then
    // fails.
    for (const run of [S, resumed]) while (!run.over && run.t < 900) chase(run);
    assert.deepEqual([S.won, S.top, new Set(S.used).size], [true, 5, 4]);
    assert.deepEqual(engine.clone(resumed), engine.clone(S));
  }
});

test("the last flagship fires a fan of seven, then sweeps ten shots from side to side", () => {
  const S = facingFlagship(9);
  S.foes.length = 1;
  const angles: number[][] = [];
  while (angles.length < 11) {
    // Emptied before each step, so whatever is in the list afterwards was fired in that step.
    S.eb = [];
    engine.step(S);
    if (S.eb.length > 0) angles.push(S.eb.map(({ vx, vy }) => Math.atan2(vx, vy)));
  }
  assert.equal(angles[0].length, 7);
  // The sweep may start on either side, but its first and last angles always multiply to -0.7 *
  // 0.7 = -0.49.
  assert(Math.abs(angles[1][0] * angles[10][0] + 0.49) < 1e-9);
});

test("a collision costs the shield but not the clean wave; without a shield, it ends the run", () => {
  for (const [sh, events] of [
    [1, ["kill", "shield", "clean", "cleared"]],
    [0, ["kill", "die", "over"]],
  ] as const) {
    const S = facingFlagship(2);
    S.foes = [{ ...S.foes[1], st: "dive", dt: 1, x: S.p.x, y: engine.PY }];
    Object.assign(S, {
      lives: 1,
      eb: [],
      up: { ...S.up, sh },
      p: { ...S.p, inv: 0 },
    } satisfies Partial<Raid>);
    assert.deepEqual(
      engine.step(S).map(({ e }) => e),
      events,
    );
    assert.equal(S.score, 40 + sh * 350);
  }
});

test("a damaged run is refused, a damaged campaign is repaired, and a win passes the ship on", () => {
  const S = facingFlagship(2);
  // Each entry spoils one thing. `toString` is a name that plain objects inherit, so a careless
  // key lookup would accept it.
  for (const damage of [
    { daily: true },
    { used: [1, 1] },
    { kit: { ...S.kit, sh: true } },
    { drops: [{ x: 1, y: 1, k: "toString" }] },
  ]) {
    assert.equal(engine.restore({ ...S, ...damage }), null);
  }
  const camp = readCamp({
    v: 1,
    unlocked: 7,
    cur: 8,
    best: [-3, 900],
    kits: { 3: { rf: 3 }, 8: {} },
  });
  // `cur` 8 lies beyond `unlocked` and falls back to 7, the negative score becomes 0, and the kit
  // for locked stage 8 is dropped.
  assert.deepEqual([camp.cur, camp.best[0], Object.keys(camp.kits)], [7, 0, ["3"]]);
  recordStage(camp, { ...S, won: true, lives: 1 });
  assert.deepEqual([camp.cur, camp.unlocked, camp.best[1]], [3, 7, 900]);
  // The stored `rf` of 3 is replaced by the 2 of the ship that won.
  assert.deepEqual(camp.kits[3], { wl: 3, rf: 2, sh: 1, lives: 3 });
});
