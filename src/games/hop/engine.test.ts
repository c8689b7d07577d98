/*
 * Tests the engine without a page, on seeded courses, with the bot as the player. A climb is
 * changed in place by each step, so every test makes its own.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { type Climb, type Platform, platform } from "./course";
import { HopEngineFactory } from "./engine";

const engine = HopEngineFactory();
const { step, botSteer } = engine;
const SUMMIT = 20_000;

/**
 * Stops early at a fall or on the summit. Sixty steps are one second of play, so 60,000 steps
 * allow 1000 seconds.
 */
function climb(S: Climb, steps: number): Climb {
  for (let i = 0; i < steps && !S.over && !S.won; i++) step(S, botSteer(S));
  return S;
}

test("a day's course never changes", () => {
  const S = engine.newGame(rng("tavrin|hop|2026-11-20"), SUMMIT);
  // One unit past the summit makes `grow` go on until the summit itself is laid.
  engine.grow(S, SUMMIT + 1);
  const laid = S.plats.map(({ kind, x, y, vx }) => [kind, ...[x, y, vx].map(Math.floor)].join());
  assert.equal(hash32(laid.join()), 3586889669);
});

test("every course leads to its one summit by plain jumps, without crumbling platforms", () => {
  let won = 0;
  for (let seed = 1; seed <= 10; seed++) {
    const course = engine.newGame(rng(seed), SUMMIT);
    engine.grow(course, SUMMIT + 1);
    const firm = course.plats.filter(({ kind }) => kind !== "crumble");
    // 200 is the greatest gap at full hardness, 90 + 110, and less than the 204 that `gapRange`
    // allows at most. The ground counts as the first platform.
    for (let i = 1; i < firm.length; i++) assert(firm[i].y - firm[i - 1].y <= 200);
    assert.deepEqual(
      course.plats.filter(({ y }) => y > SUMMIT - 60).map(({ kind }) => kind),
      ["summit"],
    );
    // The bot gets a new game with the same seed, since `course` has already been laid to the end.
    won += Number(climb(engine.newGame(rng(seed), SUMMIT), 60_000).won);
  }
  assert(won >= 9, `the automatic climber reached ${won} of 10 summits`);
});

test("a resumed climb gets the same platforms as an uninterrupted one", () => {
  const unbroken = climb(engine.newGame(rng(3)), 900);
  const resumed = engine.restore(JSON.parse(JSON.stringify(engine.snapshot(unbroken))), rng(3));
  assert(resumed);
  // Read now, because the climbs in the next line move `unbroken` on.
  const { top } = unbroken;
  assert.deepEqual(engine.snapshot(climb(resumed, 3000)), engine.snapshot(climb(unbroken, 3000)));
  assert(resumed.top > top + 3000 && resumed.plats.length <= 80);
});

test("Hop lands only from above, also across the sides, and a crumbling platform carries it once", () => {
  // The platform's middle is at 10 and it catches up to 40.4 away. From 350 the short way round is
  // 20, a hit; from 51 it is 41, a miss.
  const cases: [Platform["kind"], x: number, vy: number, events: string[], vyAfter?: number][] = [
    ["normal", 350, -300, ["jump"], 820],
    ["normal", 51, -300, []],
    ["normal", 10, 300, []],
    ["spring", 10, -300, ["spring"], 1312],
    ["crumble", 10, -300, ["crumble", "jump"], 820],
    ["summit", 10, -300, ["jump", "summit"], 820],
  ];
  for (const [kind, x, vy, events, vyAfter] of cases) {
    // Two units above the top when falling and two below when rising, so a single step crosses the
    // height of 100 either way.
    const start = { x, y: vy < 0 ? 102 : 98, vy };
    const plats = [platform(kind, 10, 100)];
    const S = Object.assign(engine.newGame(rng(1)), { ...start, plats } satisfies Partial<Climb>);
    assert.deepEqual(step(S), events);
    if (vyAfter) assert.equal(S.vy, vyAfter);
    // `start` has no platforms in it, so the broken one stays broken and Hop falls through.
    if (kind === "crumble") assert.deepEqual(step(Object.assign(S, start)), []);
  }
});

test("a damaged climb is refused", () => {
  const saved = engine.snapshot(climb(engine.newGame(rng(3)), 300));
  const damages = [{ plats: [] }, { x: 361 }, { y: saved.cam - 41 }, { draws: -1 }, { t: null }];
  // These would pass as numbers, but lie beyond what a climb can reach, or put the laid course
  // below Hop.
  for (const damage of [...damages, { y: 1e300 }, { vy: 1e300 }, { top: -1e300 }]) {
    assert.equal(engine.restore({ ...saved, ...damage }, rng(3)), null);
  }
});
