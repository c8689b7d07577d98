/*
 * Tests the circuit engine mostly by stepping whole races with fixed inputs and comparing events,
 * speeds and places with exact numbers. Helpers set up a race without its countdown, put the
 * player's car at a chosen place and return the events of a number of steps. Many expected values
 * follow from the driving constants at 60 steps per second. Others, such as the hash of the daily
 * tracks and the length of a bot race, are recorded results that change with track generation or
 * physics.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { CircuitEngineFactory } from "./engine";
import { KIND, mapPixels, SLACK } from "./pixels";
import type { Car, Input, Race, RaceEvent } from "./race";
import { type Corner, kindAt, surface } from "./track";
import { layTrack } from "./tracks";

const engine = CircuitEngineFactory();
const { TRACKS, VW, VH } = engine;
const oval = layTrack("oval", Math.random);
const idle: Input = { steer: 0, brake: false };

/** A race after its countdown, with the bots out of the way. */
function started(car: Partial<Car> = {}, T = oval): Race {
  const S = engine.race(T, "medium");
  // The bots stand 30 units apart on the centre line. A pace of 0 makes their speed cap 0, so they
  // can't accelerate and get in the way.
  S.cars.slice(1).forEach((bot, i) => {
    const place = engine.at(T, 300 + 30 * i, 0);
    Object.assign(bot, place, { pace: 0 } satisfies Partial<Car>);
  });
  Object.assign(S.cars[0], car);
  // step() counts down only while cd is above 0, so the next step already moves the cars.
  S.cd = 0;
  return S;
}

/** The player's car at a position on the oval, pointing along the track. */
function placed(s: number, d: number, more: Partial<Car> = {}): Partial<Car> {
  return { ...engine.at(oval, s, d), d, ...more };
}

function play(S: Race, steps: number, input = idle): RaceEvent[] {
  for (let i = 0; i < steps; i++) engine.step(S, input);
  // Draining empties the queue, so the next call returns only the events of its own steps.
  return engine.drain(S);
}

/** Plays on with a bot driving the player's car. */
function raceOn(S: Race, steps: number): Race {
  for (let i = 0; i < steps; i++) engine.step(S, engine.botInput(S, 0));
  return S;
}

test("the four tracks have their known lengths and start lines, and can be raced", () => {
  const known = [
    ["oval", 679.8, 227, 200, 140],
    ["kidney", 771, 257, 114, 35],
    ["hook", 928.2, 309, 108, 35],
    ["zigzag", 770.6, 257, 210, 168],
  ];
  // The named tracks don't depend on the random source, which is why fixed numbers can be expected
  // here.
  const built = TRACKS.map(({ id }) => {
    const { L, n, pts, check } = layTrack(id, Math.random);
    assert(check.ok);
    return [id, Math.round(10 * L) / 10, n, Math.round(pts[0].x), Math.round(pts[0].y)];
  });
  assert.deepEqual(built, known);
});

test("tracks that can't be raced are rejected", () => {
  const box = (left: number, top: number, right: number, bottom: number, r: number): Corner[] => [
    [left, top, r],
    [right, top, r],
    [right, bottom, r],
    [left, bottom, r],
  ];
  const bay = TRACKS[1].ctrl.map((corner, i): Corner => (i === 3 ? [75, 160, 36] : corner));
  // The first text is the message of a failed assertion. On a square with edges of 100 units, two
  // corners of radius 60 would need 120 units of an edge. A radius of 35 fits, but the loop is
  // then only about 340 units long.
  const cases: [why: string, ctrl: readonly Corner[]][] = [
    ["two corners in one place", [...box(40, 40, 200, 280, 40), [40, 280, 40]]],
    ["arcs longer than their edge", box(70, 100, 170, 200, 60)],
    ["too short", box(70, 100, 170, 200, 35)],
    ["too near the border", box(20, 40, 200, 280, 40)],
    ["too tight", box(40, 40, 200, 280, 25)],
    ["two stretches side by side", bay],
  ];
  for (const [why, ctrl] of cases) assert.equal(engine.build(ctrl).check.ok, false, why);
});

test("a daily's track never changes, and a day without one uses the oval", () => {
  const days = Array.from({ length: 28 }, (_, i) => `2026-11-${String(i + 1).padStart(2, "0")}`);
  const laid = days.map((day) => engine.generate(rng(`tavrin|circuit|${day}`)));
  assert(laid.every((track) => track?.check.ok));
  // One hash covers the corners of all 28 tracks, so a single moved corner changes it.
  assert.equal(hash32(JSON.stringify(laid.map((track) => track?.ctrl))), 3937969252);
  assert.equal(
    engine.generate(() => 0),
    null,
  );
  // Where generate() returns null, layTrack() falls back to the oval, which the equal length
  // shows.
  assert.equal(layTrack("daily", () => 0).L, oval.L);
});

test("the fast pixel map matches a search of the whole track for every pixel", () => {
  for (const { id } of TRACKS) {
    const track = layTrack(id, Math.random);
    const { kinds, arcs } = mapPixels(track);
    for (let pixel = 0; pixel < VW * VH; pixel++) {
      // Adding 0.5 measures at the middle of the pixel, not at its corner.
      const spot = surface(track, (pixel % VW) + 0.5, Math.floor(pixel / VW) + 0.5);
      // The map marks the start line as a kind of its own, but for the search it is plain road.
      const kind = kinds[pixel] === KIND.start ? KIND.road : kinds[pixel];
      assert.equal(kind, KIND[kindAt(spot.d - SLACK)]);
      if (![KIND.kerb, KIND.wall, KIND.start].includes(kinds[pixel])) continue;
      // Adding the track's length before the remainder keeps a place just before the start
      // positive: on the oval, -1 becomes 678.8.
      const arc = (track.pts[spot.i].s + spot.a + track.L) % track.L;
      assert(Math.abs(arcs[pixel] - arc) < track.step / 2);
    }
  }
});

test("after the countdown, a race of bots always ends the same, even if it is resumed", () => {
  const unbroken = engine.race(oval, "hard");
  // The countdown takes exactly 150 steps, with an event whenever 100, 50 or 0 are left. The race
  // clock t stands still until it is over.
  assert.deepEqual(play(unbroken, 150), [
    { t: "count", n: 2 },
    { t: "count", n: 1 },
    { t: "go", n: 0 },
  ]);
  assert.equal(unbroken.t, 0);
  raceOn(unbroken, 700);
  // The trip through JSON does what storage would do: a value that JSON can't hold would be lost
  // and make the two races differ.
  const resumed = engine.restore(JSON.parse(JSON.stringify(engine.snapshot(unbroken))), oval);
  assert(resumed);
  raceOn(resumed, 5000);
  assert.deepEqual(engine.snapshot(raceOn(unbroken, 5000)), engine.snapshot(resumed));
  const { t, cars } = unbroken;
  // The race stops when the player finishes, here at step 2082 in third place. Car 1 is still
  // driving then and keeps place 0. Steps after that change nothing, so 5000 is simply more than
  // enough.
  assert.deepEqual([t, ...cars.map(({ place }) => place)], [2082, 3, 0, 1, 2]);
});

test("faster bots overtake slower ones", () => {
  const S = engine.race(oval, "easy");
  S.cd = 0;
  assert.deepEqual(engine.order(S), [1, 2, 3, 0]);
  // The player brakes throughout and stays last, so the new order comes from the bots alone.
  play(S, 900, { steer: 0, brake: true });
  assert.deepEqual(engine.order(S), [2, 3, 1, 0]);
});

test("a lap counts only once, and the fourth ends the race", () => {
  const S = started();
  /** Drives across the start line, forwards from 4 units before it or backwards from 4 behind it. */
  const cross = (way: 1 | -1) => {
    // At 95 units per second, six steps cover about 9.5 units, enough to cross the line from 4
    // units away.
    const place = engine.at(oval, -4 * way, 0);
    const ang = way > 0 ? place.ang : place.ang - Math.PI;
    Object.assign(S.cars[0], place, { ang, v: 95 } satisfies Partial<Car>);
    return play(S, 6);
  };
  // The first crossing only starts the lap clock, as the cars start behind the line.
  assert.deepEqual(cross(1), []);
  assert.deepEqual(cross(1), [{ t: "lap", car: 0, k: 1, time: 6, clean: true }]);
  // Backing over the line lowers k from 1 to 0, and returning raises it to 1 again. One lap is
  // already recorded, so no second one is earned.
  assert.deepEqual([cross(-1), cross(1)], [[], []]);
  S.cars[0].off = true;
  // The clock kept running through the last three calls of six steps each, hence 18.
  assert.deepEqual(cross(1), [{ t: "lap", car: 0, k: 2, time: 18, clean: false }]);
  cross(1);
  assert.deepEqual(
    cross(1).map(({ t }) => t),
    ["finish", "over", "lap"],
  );
  assert.equal(S.cars[0].place, 1);
});

test("the car: steering, grass, brake and tyre wall", () => {
  const turning = started(placed(0, 0, { v: 95 }));
  // The wheel turns 5 / 60 of full lock per step, so it reaches full lock in the twelfth step.
  play(turning, 11, { steer: 1, brake: false });
  assert(turning.cars[0].st < 1);
  play(turning, 1, { steer: 1, brake: false });
  assert.equal(turning.cars[0].st, 1);

  const speedAfter = (car: Partial<Car>, steps: number, input = idle) => {
    const S = started(car);
    play(S, steps, input);
    return Math.round(100 * S.cars[0].v) / 100;
  };
  // 60 steps at 70 / 60 each give 70. Six steps of braking take off 6 * 150 / 60 = 15. On grass, a
  // step takes off 130 / 60 = 2.17, but never goes below half the top speed, 47.5.
  assert.equal(speedAfter(placed(0, 0), 60), 70);
  assert.equal(speedAfter(placed(0, 0, { v: 50 }), 6, { steer: 0, brake: true }), 35);
  assert.equal(speedAfter(placed(0, 16, { v: 95 }), 1), 92.83);
  assert.equal(speedAfter(placed(0, 16, { v: 95 }), 30), 47.5);

  const { ang } = oval.pts[0];
  // The car points straight at the wall from half a unit away and moves about one unit per step.
  const S = started(placed(0, 19.5, { v: 60, ang: ang + Math.PI / 2 }));
  const walls = play(S, 10).filter(({ t }) => t === "wall");
  // No hit is reported because the clock hasn't passed 20 steps yet, though the wall already holds
  // the car at 20.
  assert.deepEqual([walls, S.cars[0].d], [[], 20]);
  S.t = 50;
  S.cars[0].v = 60;
  // At 51, the last contact is more than 20 steps ago, so this hit is reported. The contacts that
  // follow come too soon for another event.
  assert.deepEqual(play(S, 5), [{ t: "wall", car: 0 }]);
  assert(S.cars[0].v < 33);
});

test("touching cars are pushed apart, and only the one behind loses speed", () => {
  const meet = (d: number, s: number, v: number) => {
    const S = started(placed(100, 0, { v: 90 }));
    const rival: Partial<Car> = { v, pace: 0.5, k: -1 };
    Object.assign(S.cars[1], engine.at(oval, 100 + s, d), rival);
    const events = play(S, 1);
    const [me, other] = S.cars;
    assert.deepEqual(events, [{ t: "bump" }]);
    assert(Math.hypot(me.x - other.x, me.y - other.y) > 8.99);
    return me.v;
  };
  // The player runs into a slower car and drops to 0.95 of its speed. Side by side, 7 units apart,
  // the player even goes on accelerating.
  assert(meet(0, 6, 40) < 40);
  assert(meet(7, 0, 90) > 90);
  // Here the player advances about 1.52 units and the rival 0.02, so both end up in almost the
  // same place and still have to come apart.
  meet(0, 1.5, 0);
});

test("a damaged race is rejected", () => {
  const saved = engine.snapshot(raceOn(engine.race(oval, "easy"), 800));
  // The undamaged race has to be accepted, or the rejections below would prove nothing.
  assert(engine.restore(saved, oval));
  const [me, ...bots] = saved.cars;
  // Each entry spoils one field of the player's car, for example with an index just past the last
  // sample, a lap that starts after the current time, or a place before the finish.
  const cars = [
    { k: 5 },
    { i: oval.n },
    { i: 0.5 },
    { x: 1e300 },
    { v: 999 },
    { lapAt: 1e6 },
    { place: 1 },
  ];
  const damages = [
    ...[{ cars: bots }, { t: -1 }, { level: "expert" }, { cd: null }, { finished: 4 }],
    ...cars.map((damage) => ({ cars: [{ ...me, ...damage }, ...bots] })),
    { cars: [{ ...me, laps: null }, ...bots] },
  ];
  for (const damage of damages) {
    assert.equal(engine.restore({ ...saved, ...damage }, oval), null, JSON.stringify(damage));
  }
});
