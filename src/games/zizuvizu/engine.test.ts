/*
 * Runs whole rides through the engine's public object and checks their outcome: survival, scoring,
 * nitro, lane changes, races, saving and the fall after a crash. Every test builds its own ride,
 * from a seed or with a hand-made row of traffic, and the engine changes that ride in place. Time
 * passes only through steps, so a test sets up the state, takes a number of steps, then reads the
 * drained events or the fields. Expected numbers are exact, because a seed fixes the ride.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { ZizuVizuEngineFactory } from "./engine";
import { fallen } from "./fall";
import type { Ride, Vehicle } from "./ride";
import { rideOn } from "./test-rides";

const engine = ZizuVizuEngineFactory();
const { DIFF, SCENES, BIKE_L, BIKE_IDS, DT, RACE_P } = engine;

/** A ride on a road that is empty except for a row of traffic just ahead. */
function meeting(cars: Partial<Vehicle>[], more: Partial<Ride> = {}): Ride {
  // A car stands in the middle of its lane unless the case gives its own x, so `{ x: 0.2 }` is a
  // car of lane 0 that is a fifth of a lane off centre.
  const row = cars.map(({ lane = 0, ...rest }) => ({
    lane,
    x: lane,
    o: 0,
    len: 4.4,
    kind: "car" as const,
    paint: 0,
    md: 9,
    done: false,
    ...rest,
  }));
  // Without cars there is no row at all, since even an empty row could count as traffic ahead.
  const waves = cars.length > 0 ? [{ y: 1, span: 10, f: 3, cars: row }] : [];
  return { ...engine.fromSeed(1), waves, items: [], ny: 5000, ...more };
}

function play(S: Ride, steps: number) {
  // Draining after the steps means that a second call returns just the events of its own steps.
  for (let i = 0; i < steps; i++) engine.step(S);
  return engine.drain(S);
}

/** Rides with gas and nitro all the time, and reacts to each new row as late as the gaps allow. */
function survives(S: Ride, until: number): boolean {
  // Counted in steps. The step that first sees a row only sets the wait, so one is taken off to
  // steer exactly the rounded-up number of steps later.
  const reaction = Math.ceil((DIFF[S.diff].react + SCENES[S.scene].react) / DT) - 1;
  let [row] = S.waves;
  let wait = 0;
  while (!S.over && S.p < until) {
    // A row counts until its far end is behind the bike's tail. With no row left, the last one
    // stays the goal.
    const next = S.waves.find(({ y, span }) => y + span > S.p - BIKE_L) ?? row;
    if (next !== row) wait = reaction;
    else if (wait > 0) wait--;
    else if (S.tl !== row.f) engine.steer(S, row.f - S.tl);
    row = next;
    engine.gas(S, true);
    // Topped up before every step, so the nitro can't run out and the gaps are tested at the
    // highest speed.
    S.boostT = 2;
    engine.step(S);
  }
  return !S.over;
}

test("every row can be passed at top speed, on every bike and in every weather", () => {
  for (const diff of Object.keys(DIFF)) {
    for (const scene of Object.keys(SCENES)) {
      for (const bike of BIKE_IDS) {
        const S = engine.fromSeed(7, false, diff, scene, bike);
        assert(survives(S, 12_000), `${diff} ${scene} ${bike} at ${S.p}`);
      }
    }
  }
});

test("gaps and warnings have the expected lengths", () => {
  const { need, warnAt } = engine;
  // Each lane to cross adds 6.7 metres here: 16.9 for none, 23.6 for one and 37.0 for three.
  const lengths = [
    ...[3, 1, 0].map((lanes) => need(0, lanes, 100, "medium", "sunny", "courier")),
    need(3, 0, 0, "hard", "snowy", "arrow"),
    warnAt(2000, "medium", "sunny", "courier"),
  ];
  assert.deepEqual(
    lengths.map((metres) => metres.toFixed(1)),
    ["37.0", "23.6", "16.9", "54.3", "89.3"],
  );
});

test("a day's ride never changes, and ends on a free stretch", () => {
  // The level, weather, bike and race asked for here must all be ignored, as the ride is a daily
  // one.
  const S = engine.newGame(rng("tavrin|zizuvizu|2026-11-20"), true, "hard", "night", "arrow", true);
  while (!S.over) rideOn(S);
  const { won, tick, score, picks, scene, bike, waves } = S;
  assert.deepEqual([won, tick, Math.floor(score), picks], [true, 15626, 930, 17]);
  assert.deepEqual([scene, bike], ["sunny", "courier"]);
  assert(waves.every(({ y }) => y < engine.DAILY_P - 40));
});

test("a near miss pays by its combo, a car farther off pays nothing, a touch ends the ride", () => {
  // The bike waits in lane 1, so these cars are 0.8, 0.5, 0.9 and 0.49 lanes away: 0.5 still
  // passes, 0.49 hits, and 0.9 is too far to pay. The points are 25 times 1.25 for the first near
  // miss and 25 times 1.5 for the second, and a combo of 30 gets no more than 25 times 3.
  const cases: [x: number, combo: number, outcome: string][] = [
    [0.2, 0, "near 31.25"],
    [0.2, 1, "near 37.5"],
    [1.8, 30, "near 75"],
    [0.5, 0, "near 31.25"],
    [0.1, 0, ""],
    [0.51, 0, "crash"],
  ];
  for (const [x, combo, outcome] of cases) {
    // A combo needs time left to survive until the car is passed; without a combo the time stays
    // 0.
    const S = meeting([{ x }], { combo, comboT: combo && 200 });
    const [event] = play(S, 60);
    const seen = event?.t === "near" ? `near ${event.pts}` : (event?.t ?? "");
    assert.equal(seen, outcome, `${x} lanes`);
    assert.equal(S.over, outcome === "crash");
  }
  const S = meeting([{ x: 0.2 }]);
  play(S, 60);
  // The elements are evaluated from left to right, so the combo is read before and after the 240
  // steps in which it runs out.
  assert.deepEqual([S.combo, play(S, 240), S.combo, S.bestCombo], [1, [], 0, 1]);
});

test("cans fill the bar and start the nitro; a refill is for sale only on a free road", () => {
  // The fourth can fills the bar, so the boost event comes before that can's own pick, which then
  // reports an empty bar.
  const items = [1, 3, 5, 7].map((y) => ({ lane: 1, y, got: false }));
  const S = meeting([], { items });
  const picked = play(S, 60).map((event) => (event.t === "pick" ? event.n : event.t));
  assert.deepEqual([picked, S.bar, S.picks], [[1, 2, 3, "boost", 0], 0, 4]);

  // A car two lanes away is enough to refuse the sale, until the bike has passed its row.
  const offers: [boolean, Ride][] = [
    [true, meeting([])],
    [false, meeting([{ lane: 3 }])],
    [true, meeting([{ lane: 3 }], { p: 13 })],
    [false, meeting([], { bar: 0.34 })],
    [false, meeting([], { boostT: 1 })],
    [false, meeting([], { over: true })],
    [false, meeting([], { daily: true })],
  ];
  for (const [isOffered, ride] of offers) assert.equal(engine.buyNitro(ride), isOffered);
});

test("a car blinks for a second before it takes half a second to change lanes", () => {
  const S = meeting([{ lane: 2, to: 3, ph: 0, k: 0, at: 200 }], { x: 0, tl: 0, p: -100 });
  const [{ cars }] = S.waves;
  // After 61 steps the car is still in lane 2, 15 more take it halfway and the next 15 into lane
  // 3. The last 60 show that it stays there.
  const places = [61, 15, 15, 60].map((steps) => {
    play(S, steps);
    return cars[0].x;
  });
  assert.deepEqual(places, [2, 2.5, 3, 3]);
});

test("the bike slides past its lane on snow, and does not leave the road", () => {
  const S = meeting([], { scene: "snowy" });
  assert.deepEqual([engine.steer(S, -1), engine.steer(S, -1)], [true, false]);
  const places: number[] = [];
  // Single steps are needed to catch the lowest point, 0.24 lanes past the target, before the bike
  // settles on exactly 0.
  for (let i = 0; i < 60; i++) {
    play(S, 1);
    places.push(S.x);
  }
  assert.deepEqual([Math.min(...places), S.x], [-0.24, 0]);
});

test("the first at the finish wins a race, on a tie the player; a crashed rival stays behind", () => {
  const cases: [me: number, rival: number, more: Partial<Ride>, won: boolean, lost?: true][] = [
    [RACE_P - 0.1, RACE_P - 0.1, {}, true],
    [RACE_P - 9, RACE_P - 0.1, {}, false, true],
    [RACE_P - 9, RACE_P - 0.1, { over: true }, true],
  ];
  for (const [p, rivalP, more, won, lost] of cases) {
    const S = engine.fromSeed(1, false, "easy", "sunny", "arrow", true);
    assert(S.rival);
    Object.assign(S, { p, waves: [] } satisfies Partial<Ride>);
    Object.assign(S.rival, { p: rivalP, waves: [], ...more } satisfies Partial<Ride>);
    play(S, 100);
    assert.deepEqual([S.won, S.lost], [won, lost]);
  }
});

test("a saved race continues as it would have; a damaged one is refused or repaired", () => {
  const S = engine.fromSeed(3, false, "hard", "rainy", "gale", true);
  for (let i = 0; i < 3000; i++) rideOn(S);
  assert(!S.over);
  // The trip through JSON makes the copy share no objects with the ride that goes on.
  const saved = JSON.parse(JSON.stringify(engine.snapshot(S)));
  const again = engine.restore(saved);
  assert(again);
  for (let i = 0; i < 1500; i++) [S, again].forEach(rideOn);
  assert.deepEqual(engine.snapshot(again), { ...engine.snapshot(S), lost: false });

  const { rival } = saved;
  const changer = { ...saved.waves[0].cars[0], lane: 0, to: 2, ph: 0, k: 0, at: 1 };
  for (const damage of [
    ...[{ x: -0.6 }, { tl: 1.5 }, { ny: -1e9 }, { p: 1e9 }, { v: 1e6 }, { waves: [{}] }],
    ...[{ daily: true }, { race: "easy" }, { rival: null }, { rival: { ...rival, bot: null } }],
    { waves: [{ ...saved.waves[0], cars: [changer] }] },
  ]) {
    // One change at a time on an intact save, so that a refusal can only come from that change.
    assert.equal(engine.restore({ ...saved, ...damage }), null, JSON.stringify(damage));
  }
  // These fields have a fallback: the seed takes the current `r`, the speed its target, and an
  // unknown bike becomes the courier.
  const repaired = engine.restore({ ...saved, sd: null, v: 0, top: "9", bike: "rocket" });
  assert(repaired);
  assert.deepEqual([repaired.sd, repaired.top, repaired.bike], [saved.r, 26, "courier"]);
  assert.equal(repaired.v, engine.target(repaired));
});

test("a bike falls away from what it hit, but stays between the edge lines", () => {
  const cases: [x: number, way: 1 | -1, falls: 1 | -1][] = [
    [180, 1, 1],
    [180, -1, -1],
    [260, 1, -1],
    [90, -1, 1],
  ];
  // A fallen bike is almost 80 pixels long. From 260 it would reach 340, past the edge at 330, so
  // it falls to the left instead; from 90 it would reach 10, so it falls to the right.
  for (const [x, way, falls] of cases) {
    const fall = fallen(1, way, x, 30, 330);
    const tip = x + fall.dx + 80 * fall.way;
    assert(fall.way === falls && tip > 30 && tip < 330, `${x} ${way}`);
  }
});
