/*
 * Checks the engine's rules by stepping real matches without a page: limits of movement, the wait,
 * goals, the bot's foresight, the lost puck and saved scores. The tests share one engine, but each
 * makes its own match and changes it in place to set up a situation. Random numbers come from
 * seeded generators, so a failure repeats exactly.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { AirHockeyEngineFactory } from "./engine";
import { makePuckFinder } from "./lost-puck";
import type { Body, Match, Point } from "./rink";

const engine = AirHockeyEngineFactory();
const { W, H, DT, RP, RM, VMAX, match, step, setBot, crossX } = engine;

/**
 * Passed where no bot plays: the test fails as soon as the engine draws a number.
 */
const noChance = () => assert.fail("only bots use random numbers");

/** Steps a match with constant input until `until` returns true. */
function play(S: Match, aims: (Point | null)[], until: (events: readonly string[]) => boolean) {
  // Counts from 1, so `steps` is the number of `step` calls made, including the one that satisfied
  // `until`.
  for (let steps = 1; steps < 10_000; steps++) {
    const events = step(S, aims, noChance);
    if (until(events)) return { steps, events };
  }
  return assert.fail("it never happened");
}

test("the puck never leaves the table, however hard it is hit", () => {
  // One generator serves all 40 matches, so each match depends on the draws of those before it.
  const random = rng(7);
  let hits = 0;
  for (let seed = 0; seed < 40; seed++) {
    const S = match();
    // Copies, so that changing an aim doesn't move the mallet itself.
    const aims = [S.mal[0], S.mal[1]].map(({ x, y }) => ({ x, y }));
    for (let i = 0; i < 3000 && S.winner < 0; i++) {
      // two people move wildly, mostly around the puck, and press it against the boards
      for (const aim of aims) {
        // Each seat keeps its old aim in about four steps out of five.
        if (random() > 0.2) continue;
        const nearPuck = random() < 0.7;
        // Near the puck means within 30 units on each axis; otherwise the aim may lie up to half a
        // table outside.
        aim.x = nearPuck ? S.puck.x + 60 * (random() - 0.5) : 2 * W * (random() - 0.25);
        aim.y = nearPuck ? S.puck.y + 60 * (random() - 0.5) : 2 * H * (random() - 0.25);
      }
      step(S, aims, noChance);
      const { x, y, vx, vy } = S.puck;
      const inMouth = Math.abs(x - W / 2) < 73.8;
      // Only in the mouth may the puck's centre pass the goal line, by at most its radius.
      const end = inMouth ? -RP : RP;
      assert(x >= RP && x <= W - RP && y >= end && y <= H - end, `${x}, ${y}`);
      assert(Math.sqrt(vx * vx + vy * vy) <= VMAX + 1e-9);
      S.mal.forEach((mallet, seat) => {
        assert(seat === 0 ? mallet.y >= H / 2 + RM : mallet.y <= H / 2 - RM);
      });
    }
    hits += S.hits;
  }
  // Without enough contact, the checks above would prove little.
  assert(hits > 5000, `${hits} hits`);
});

test("the puck rests until a mallet reaches it or the wait is over", () => {
  const alone = match();
  const { steps } = play(alone, [], () => alone.wait <= 0);
  assert.deepEqual([steps, alone.puck.x, alone.puck.y], [97, W / 2, H / 2]);

  const reached = match();
  // The aim is beyond the centre line, which the mallet can't cross, yet it still gets close
  // enough to hit.
  const up = { x: W / 2, y: 0 };
  const hit = play(reached, [up, null], (events) => events.includes("hit"));
  // Under 20 steps is well before the 97 of the full wait, so the hit set the puck moving.
  assert(hit.steps < 20 && reached.puck.vy < 0);
  assert.equal(reached.touched, 0);
});

test("a shot scores through the mouth and bounces beside it; the seventh goal ends the match", () => {
  const S = match();
  S.wait = 0;
  Object.assign(S.puck, { x: W / 2 + 80, y: 60, vy: -600 } satisfies Partial<Body>);
  assert.deepEqual(play(S, [], (events) => events.length > 0).events, ["wall"]);
  assert(S.puck.vy > 0 && S.puck.y === RP);

  S.score = [6, 3];
  Object.assign(S.puck, { x: W / 2 + 70, y: 60, vy: -600 } satisfies Partial<Body>);
  // Moves the defender out of the shot's way.
  S.mal[1].x = 40;
  assert.deepEqual(play(S, [], (events) => events.length > 0).events, ["goal0", "win"]);
  // After the goal the puck lies in the half of the seat that conceded.
  assert.deepEqual([S.score, S.winner, S.puck.y], [[7, 3], 0, H / 4]);
  const end = JSON.stringify(S);
  assert.deepEqual(step(S, null, noChance), []);
  assert.equal(JSON.stringify(S), end);
});

test("the bot predicts where the puck will cross, including bounces", () => {
  const random = rng(3);
  for (let i = 0; i < 200; i++) {
    const puck = { x: 14 + 332 * random(), y: 100, vx: 1600 * (random() - 0.5), vy: 200 };
    // small steps between two mirrors
    let { x, vx } = puck;
    for (let moved = 0; moved < 400; moved += 0.05) {
      // At the top speed of 800 sideways, x changes by 0.2 per increment. A bounce may overshoot
      // by that much and shift the end by 0.4; with up to five bounces, that explains the
      // tolerance of 2.
      x += (vx * 0.05) / puck.vy;
      if (x < RP || x > W - RP) vx = -vx;
    }
    const foreseen = crossX(puck, 500) ?? assert.fail();
    assert(Math.abs(foreseen - x) < 2, `${foreseen} for ${x}`);
  }
  assert.equal(crossX({ x: 100, y: 100, vx: 50, vy: -10 }, 500), null);
  assert.equal(crossX({ x: 100, y: 100, vx: 50, vy: 0 }, 500), null);
});

test("a seed always plays the same match, and the better bot wins", () => {
  const S = match();
  setBot(S, 0, "hard");
  setBot(S, 1, "medium");
  const random = rng("tavrin|airhockey|2026-12-26|g0");
  while (S.winner < 0) step(S, null, random);
  // These numbers depend on the physics, the bots' skills and the order of their draws, so a
  // change to any of them can alter the result.
  assert.deepEqual([S.score, S.hits, Math.round(S.t)], [[7, 3], 564, 451]);
});

test("a puck stuck out of the bot's reach returns to the middle without a goal", () => {
  const S = match();
  setBot(S, 1, "hard");
  const findPuck = makePuckFinder(engine);
  S.wait = 0;
  Object.assign(S.puck, { x: 30, y: RP } satisfies Partial<Body>);
  const random = rng(1);
  const after = (seconds: number) => {
    for (let i = 0; i < seconds / DT; i++) {
      step(S, null, random);
      findPuck(S);
    }
    return S.puck.y;
  };
  // The calls add up: this is 9.9 seconds in, the next about 10.1.
  assert.equal(after(9.9), RP);
  assert.equal(after(0.2), H / 2);
  assert.deepEqual([S.score, S.hits], [[0, 0], 0]);
});

test("a saved score is restored, but not a damaged or final one", () => {
  const { snapshot, restore } = engine;
  const S = { ...match(), score: [6, 6] as [number, number], hits: 9, t: 80 };
  // Only the score survives: `hits` and `t` are back at a new match's values.
  assert.deepEqual(restore(JSON.parse(JSON.stringify(snapshot(S)))), { ...match(), score: [6, 6] });
  // 7 is refused because that match is already over; "11" has two characters, so checking the
  // length alone would let it through.
  for (const score of [
    [7, 0],
    [-1, 0],
    [1.5, 0],
    ["1", 0],
    [1, 2, 3],
    [1],
    "11",
    null,
    undefined,
  ]) {
    assert.equal(restore({ score }), null, JSON.stringify(score));
  }
  assert.equal(restore(null), null);
});
