/*
 * Tests the table simulation through its public library: friction, impacts, pockets, cushions, the
 * step limit and the aim line. Most tests set up balls, run a shot to its end and compare the
 * recorded events; some go tick by tick to stop at the first impact. Expected values come from
 * physics, from symmetry or from known results.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../core/random";
import { TavrinCue as Cue } from "./cue";

const T = Cue.table();
/**
 * Each ball's id is its place in the list, starting at 0.
 */
const at = (...places: [number, number][]) => Cue.clone(places.map(([x, y], id) => ({ id, x, y })));
const near = (is: number, wanted: number, within = 1e-6) =>
  assert(Math.abs(is - wanted) <= within, `${is} is not ${wanted}`);

test("friction stops a lone ball after the known number of steps and distance", () => {
  // Long enough that the ball, which stops near x 920, never meets the far end.
  const endless = Cue.table({ length: 2000 });
  for (const [power, steps, distance] of [
    [0, 103, 2.8],
    [1.5, 1265, 820],
  ]) {
    const run = Cue.simulate(endless, at([100, 500]), { angle: 0, power });
    assert.equal(run.ticks, steps);
    // The distance may be off by 2 percent, about 16 for 820, while the number of steps must match
    // exactly.
    near(run.balls[0].x - 100, distance, distance / 50);
  }
});

test("an impact preserves momentum, and of two balls hit at once the first in the list counts", () => {
  // With next to no friction, the speed at the impact is still the starting speed.
  const field = Cue.walls({ segs: [], rollA: 1e-9, rollB: 1e-9 });
  const heavy = { id: 0, x: 0, y: 0, r: 4, m: 3 };
  const run = Cue.start(field, [heavy, { id: 1, x: 9, y: 2 }], { angle: 0, power: 0.2 });
  // Nothing else ends this loop, so the shot has to hit.
  while (run.hits === 0) Cue.tick(run);
  const [a, b] = run.balls;
  near(3 * a.vx + b.vx, 3 * Cue.speedOf(field, 0.2));
  near(3 * a.vy + b.vy, 0);

  // Balls 7 and 3 lie 3 to either side of the shot's line, so they are hit in the same step. Ball
  // 7 wins by its place in the list, although its id is higher.
  const pair = [
    { id: 7, x: 80, y: 53 },
    { id: 0, x: 50, y: 50 },
    { id: 3, x: 80, y: 47 },
  ];
  assert.equal(Cue.simulate(T, pair, { angle: 0, power: 0.3 }).ev.first, 7);
});

test("each pocket takes a ball, a cushion returns it, and a ball at rest in a corner drops", () => {
  T.pockets.forEach(({ x, y }, pocket) => {
    // Starts 30 inwards on both axes. For a pocket at x 100, Math.sign gives 0, so the ball goes
    // straight at it.
    const from: [number, number] = [x + Math.sign(100 - x) * 30, y + Math.sign(50 - y) * 30];
    const angle = Math.atan2(y - from[1], x - from[0]);
    const { ev } = Cue.simulate(T, at(from), { angle, power: 0.3 });
    assert.deepEqual([ev.potted, ev.pockets, ev.cushions], [[0], [pocket], 0]);
  });
  // Ball 1 drops without being touched. No ball was hit, so the bounce isn't counted in
  // cushionsAfter.
  const { ev } = Cue.simulate(T, at([50, 20], [3, 3]), { angle: -Math.PI / 2, power: 0.1 });
  assert.deepEqual([ev.potted, ev.cushions, ev.cushionsAfter], [[1], 1, 0]);
});

test("balls leave the cloth only through pockets, and the balls passed in stay unchanged", () => {
  // A fixed seed makes the shots the same in every run.
  const random = rng(5);
  for (let shots = 0; shots < 150; shots++) {
    const balls = at();
    while (balls.length < 12) {
      const x = random() * 200;
      const y = random() * 100;
      if (Cue.free(T, balls, x, y)) balls.push(...Cue.clone([{ id: balls.length, x, y }]));
    }
    const before = JSON.stringify(balls);
    const run = Cue.simulate(T, balls, { angle: random() * 7, power: 1 });
    assert.equal(JSON.stringify(balls), before);
    for (const { id, x, y, inPlay } of run.balls) {
      const pocket = T.pockets[Cue.nearestPocket(T, x, y)];
      assert.equal(inPlay, !run.ev.potted.includes(id));
      if (inPlay) assert(x > 0 && x < 200 && y > 0 && y < 100);
      else assert(Math.hypot(x - pocket.x, y - pocket.y) < T.corner);
    }
  }
});

test("a run that never settles is stopped", () => {
  // Without friction or loss at the boards, the ball would go back and forth forever.
  const still = { rollA: 1e-9, rollB: 1e-9, cushion: 1 };
  const lane = Cue.walls({
    ...still,
    segs: [
      [0, 0, 0, 9],
      [90, 0, 90, 9],
    ],
  });
  const run = Cue.simulate(lane, at([40, 5]), { angle: 0, power: 0.3 });
  assert.deepEqual([run.ticks, run.balls[0].vx, run.ev.potted], [Cue.MAX_TICKS, 0, []]);
  assert(run.ev.cushions > 80);
});

test("the aim line predicts the contact and the direction of the ball that is hit", () => {
  // The third ball overlaps the start of the line. It is left out of the run below, where it would
  // be hit at once.
  const balls = at([50, 50], [90, 52], [52, 50]);
  const line = Cue.aim(T, balls, 50, 50, 0);
  assert(line.ball === 1, "a ball that overlaps the start is skipped");
  const run = Cue.start(T, balls.slice(0, 2), { angle: 0, power: 0.1 });
  while (run.hits === 0) Cue.tick(run);
  // The run moves in fixed steps, so it notices the contact slightly off the exact place.
  near(run.balls[0].x, line.x, 0.2);
  near(Math.atan2(run.balls[1].vy, run.balls[1].vx), line.obj, 0.02);
  near(line.cueSpeed, Math.sin(line.cut));
  assert.equal(Cue.aim(T, balls, 50, 50, Math.PI).ball, null);

  assert(!Cue.free(T, at([0, 0], [50, 50]), 55.2, 50));
  // Ball 1 is at x 90, so a path that ends at 89 stops before it is level with the ball, and one
  // to 91 passes it.
  assert(Cue.clear(T, balls, 60, 50, 89, 50) && !Cue.clear(T, balls, 60, 50, 91, 50));
});
