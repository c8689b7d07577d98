/*
 * Plays the engine without a page and checks that seeds give repeatable roads and drives, that
 * saved runs resume exactly, and that damaged ones are refused. The tests share one engine object,
 * but each makes its own runs, and the state that changes lives in those runs. Where a run has to
 * be played, the local `drive` helper feeds a pedal function into `step` until the run ends or the
 * step limit is reached. It returns the events, so a test can check them as well as the final
 * state.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { drawSeed } from "../../game-kit/rules/draws";
import type { Run } from "./drive";
import { RidavivorEngineFactory } from "./engine";

const engine = RidavivorEngineFactory();
const { newGame, step, ground, snapshot, restore, botControl } = engine;

/** Drives until the run is over, for at most `steps` steps. */
function drive(S: Run, steps: number, control: (S: Run) => number = botControl, mayWait = false) {
  const events = [];
  // The check comes before each step, so a run that is already over or won is left as it is and
  // yields no events.
  for (let i = 0; i < steps && !S.over && !S.won; i++) {
    events.push(...step(S, control(S), false, mayWait));
  }
  return events;
}

const gas = () => 1;
const coast = () => 0;

// The expected numbers pin the road's generation, the physics and the bot together. Comparing x to
// six decimals reveals even a small shift in any of them.
test("a day's road, and how the bot drives it, never change", () => {
  const seed = engine.courseSeed(drawSeed(rng("tavrin|ridavivor|2026-11-20")), 1000);
  const S = newGame(seed, 1000);
  drive(S, 18_000);
  const end = [S.won, S.t.toFixed(2), S.x.toFixed(6), S.coins, S.fuel.toFixed(4)];
  assert.deepEqual([seed, ...end], [1018874192, true, "69.22", "1004.105377", 67, "0.8197"]);
});

test("the bots take the intended time for a race", () => {
  const usual = { easy: 145, medium: 120, hard: 105 };
  for (const level of engine.LEVEL_IDS) {
    const times = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((i) => {
      const S = newGame(engine.courseSeed(1e8 * i, engine.RACE, 12, "sun", "buggy", level), 1500);
      drive(S, 36_000, () => botControl(S, level));
      // `courseSeed` has already seen the bot finish this road, so the same seed and level must
      // win again. If all 12 tries had failed, it would have returned the first seed, and this
      // line would stop the test.
      assert(S.won);
      return S.t;
    });
    // The tolerance of 2 s applies to the mean of the twelve roads, not to a single race.
    const mean = times.reduce((sum, t) => sum + t) / times.length;
    assert(Math.abs(mean - usual[level]) < 2, `${level}: ${mean} s`);
  }
});

test("a resumed run continues exactly like an unbroken one", () => {
  const unbroken = newGame(77, 0, "rain", "jeep");
  drive(unbroken, 1500);
  while (unbroken.touch.includes(true)) drive(unbroken, 1, gas); // so that it is saved in mid-air
  const resumed = restore(JSON.parse(JSON.stringify(snapshot(unbroken))));
  assert(resumed);
  for (const S of [unbroken, resumed]) drive(S, 3000);
  // Without these minimums, two runs that both stopped early would also compare as equal and prove
  // little.
  assert(unbroken.best > 500 && unbroken.coins > 10);
  assert.deepEqual(snapshot(resumed), snapshot(unbroken));
});

test("damaged runs are refused, but lesser faults are put right", () => {
  const S = newGame(5, 1000);
  drive(S, 300);
  const good = snapshot(S);
  const [rear, front] = good.wh;
  // Each entry is laid over the good snapshot by itself, so a refusal comes from that one change.
  // Several sit just past a limit: fuel of 1.01 and -0.01 miss the range of 0 to 1, and 2 ** 32 is
  // the first number too large for an unsigned 32-bit seed.
  const damaged: object[] = [
    { fuel: 1.01 },
    { fuel: -0.01 },
    { seed: -1 },
    { seed: 2 ** 32 },
    { finish: -1 },
    { t: "5" },
    { best: undefined },
    { vx: Number.POSITIVE_INFINITY },
    { got: { f0: 1 } },
    { wh: [rear] },
    { wh: [rear, front, front] },
    { wh: [rear, { ...front, x: "here" }] },
    // generating the road that far would freeze the page
    { x: 1e9, best: 1e9, wh: [rear, front].map((wheel) => ({ ...wheel, x: 1e9 })) },
    { vx: 1e7 },
  ];
  for (const change of damaged) assert.equal(restore({ ...good, ...change }), null);

  // These faults are repaired instead: unknown keys in `got` are dropped, a number written as text
  // is read, and missing or odd values fall back to a default.
  const odd = { got: ["f0", "x5", "c5a", "c12"], scene: "fog", car: undefined, touch: null };
  const read = restore({ ...good, ...odd, wh: [rear, { ...front, x: String(front.x), sp: null }] });
  assert(read);
  assert.deepEqual(
    [Object.keys(read.got), read.scene, read.car, read.touch, read.wh[1].x, read.wh[1].sp],
    [["f0", "c12"], "sun", "buggy", [false, false], front.x, 0],
  );
});

test("things on a road keep their distances, whatever order it is generated in", () => {
  for (const seed of [1, 2, 3, 4_000_000_000]) {
    const S = newGame(seed);
    const far = newGame(seed);
    engine.height(far, 2900);
    const things = [engine.pickups(far, 0, 3000), engine.bumps(far, 0, 3000)];
    const parts = [];
    // Asks for the road from its far end back to the start, in windows such as 2901 to 2998, then
    // 2801 to 2898. `unshift` puts the pieces back in ascending order, so they can be compared
    // with the single request on `far`.
    for (let x = 2950; x > 0; x -= 100) parts.unshift(...engine.bumps(S, x - 49, x + 48));
    assert.deepEqual(parts, things[1]);
    assert.deepEqual(engine.pickups(S, 0, 3000), things[0]);

    const cans = engine.pickups(S, 0, 3000).filter(({ kind }) => kind === "fuel");
    const coins = engine.pickups(S, 0, 3000).filter(({ kind }) => kind === "coin");
    const fromCan = (x: number) => Math.min(...cans.map((can) => Math.abs(can.x - x)));
    assert(coins.length > 200 && coins.every(({ x }) => fromCan(x) >= 3));
    const bumps = engine.bumps(S, 0, 2900);
    assert(bumps.length > 10);
    for (const { x } of bumps) {
      assert(fromCan(x) >= 10);
      // Samples the slope at seven points, from 3 m before the bump to 3 m after it.
      for (let near = x - 3; near <= x + 3; near++) assert(Math.abs(ground(S, near).s) <= 0.3);
    }
    for (let x = -11; x < 9; x++) assert.equal(engine.height(S, x), 0);
  }
});

/** A car that has just come down at this angle and height on the flat road at the start. */
function fallen(a: number, y: number): Run {
  const S = Object.assign(newGame(1), { a, y });
  // The wheels have positions of their own, so they must be moved to their anchors on the turned
  // body. Otherwise they would stay where the new run put them.
  S.wh.forEach((wheel, i) => {
    [wheel.x, wheel.y] = engine.world(S, engine.ANCH[i]);
  });
  return S;
}

test("every new car starts settled on its springs, in any weather", () => {
  for (const scene of engine.SCENE_IDS) {
    for (const id of engine.CAR_IDS) {
      const dropped = Object.assign(newGame(9, 0, scene, id), { y: engine.WR + 0.52, vy: 0 });
      dropped.wh.forEach((wheel, i) => {
        [wheel.x, wheel.y] = engine.world(dropped, engine.ANCH[i]);
      });
      // After 90 such steps from a slightly different height, the snapshot must equal that of a
      // fresh run, so no other saved value may have moved either.
      for (let i = 0; i < 90; i++) step(dropped, 0, true);
      assert.deepEqual(snapshot(dropped), snapshot(newGame(9, 0, scene, id)));
    }
  }
});

test("an empty tank, a car on its tail and a head on the ground end a run", () => {
  // A function, because driving changes the run and two cases need a nearly empty tank of their
  // own.
  const dry = () => Object.assign(newGame(1), { fuel: 0.001 });
  const cases: [S: Run, mayWait: boolean, cause: string, events: string[]][] = [
    [dry(), false, "fuel", ["empty", "stall"]],
    [dry(), true, "", ["empty"]],
    [fallen(1.8, 1.5), true, "stuck", ["crash"]],
    [fallen(Math.PI, 1.3), true, "head", ["crash"]],
  ];
  for (const [S, mayWait, cause, events] of cases) {
    assert.deepEqual([drive(S, 1200, coast, mayWait), S.cause], [events, cause]);
  }
});

test("a refill gets a stranded car going again", () => {
  const S = Object.assign(newGame(1), { fuel: 0.001 });
  drive(S, 600, gas, true);
  assert.equal(S.fuel, 0);
  // The second call follows at once and must be refused, so one purchase cannot fill the tank
  // twice.
  assert(engine.refuel(S) && !engine.refuel(S));
  const { best } = S;
  drive(S, 300, gas);
  assert(S.best > best + 20);
});
