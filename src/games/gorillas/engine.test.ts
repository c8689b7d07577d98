/*
 * Runs the engine without a page, on cities from fixed seeds, so that each result can be repeated.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { GorillasEngineFactory } from "./engine";

const engine = GorillasEngineFactory();

test("new cities are valid, and both gorillas can hit each other", () => {
  for (let seed = 1; seed <= 30; seed++) {
    const M = engine.match(rng(seed));
    // The trip through JSON gives the match the form of a stored record, which is what
    // `validMatch` judges.
    assert.ok(engine.validMatch(JSON.parse(JSON.stringify(M))));
    for (const seat of [0, 1]) {
      const { angle, power } = engine.best(M.city, seat);
      assert.equal(engine.shoot(M.city, seat, angle, power).end.who, 1 - seat, `seed ${seed}`);
    }
  }
});

test("a banana can hit its thrower, leave the world, or dig deeper through an earlier hole", () => {
  const c = { ...engine.city(rng(1)), wind: 0 };
  assert.equal(engine.shoot(c, 1, 90, 100).end.who, 1);
  const dropped = engine.shoot(c, 0, 0, 1);
  // The 13 points are the start and 12 steps, so the hit comes at step index 11, after the 9 steps
  // in which a banana passes through its thrower.
  assert.deepEqual([dropped.end.who, dropped.path.length], [0, 13]);
  engine.apply(c, engine.shoot(c, 0, 55, 100).end);
  // The throw at full power left the world, and `apply` digs nothing for that.
  assert.deepEqual(c.holes, []);
  const first = engine.shoot(c, 0, 45, 35);
  engine.apply(c, first.end);
  assert.equal(first.end.kind, "building");
  assert.ok(engine.shoot(c, 0, 45, 35).path.length > first.path.length);
});

test("hitting oneself loses the round, openers alternate, and three rounds win", () => {
  const M = engine.match(rng(2));
  const told: string[] = [];
  while (M.winner < 0) {
    if (M.roundWinner >= 0) engine.nextRound(M, rng(M.round));
    M.city.wind = 0;
    // A weak throw straight up without wind falls back on its thrower, so the point goes to the
    // other seat.
    told.push(`${M.turn} ${engine.record(M, M.turn, engine.shoot(M.city, M.turn, 90, 9), 90, 9)}`);
  }
  assert.deepEqual(told, ["0 round", "1 round", "0 round", "1 round", "0 match"]);
  // A finished match isn't valid as a stored one, since `winner` must still be -1.
  assert.deepEqual([M.score, M.winner, engine.validMatch(M)], [[2, 3], 1, false]);
});

test("the day's city and its bot's aim never change", () => {
  const { city } = engine.match(rng("tavrin|gorillas|2026-11-20|city1"));
  const aim = engine.botAim(city, 1, "medium", 0, rng("tavrin|gorillas|2026-11-20|bot1.0"));
  // These values depend on the number and order of the random draws, so an extra draw in `city`
  // would change them.
  assert.deepEqual(
    [city.g, city.wind, aim],
    [
      [
        { x: 102.5, y: 352 },
        { x: 533, y: 368 },
      ],
      6,
      { angle: 42.5, power: 73 },
    ],
  );
});
