/*
 * Tests the engine through its public factory, without a page. One test plays every level to the
 * end with a simulated paddle; the others place a ball by hand just before a contact, so that one
 * step shows the outcome, or feed in damaged data.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { BreakoutEngineFactory } from "./engine";
import type { Field } from "./field";
import { readProgress } from "./progress";

const engine = BreakoutEngineFactory();

/**
 * Takes the speed from the ball's own velocity, so a rebound from the paddle keeps the pace that
 * the test chose.
 */
const flying = (rows: string[], ball: Field["ball"]): Field => ({
  ...engine.createGame(0, { rows, speed: Math.hypot(ball.vx, ball.vy) }),
  attached: false,
  ball,
});

test("every level can be cleared, and the ball is never inside a brick", () => {
  [48, 54, 72, 48, 46, 72, 66, 100, 128, 72, 82, 122].forEach((hits, level) => {
    assert.deepEqual(engine.parseLevel(engine.LEVELS[level]).errors, []);
    const S = engine.createGame(level);
    engine.launch(S);
    while (S.state === "play" && S.steps < 300_000) {
      // The paddle follows the ball but swings up to 25 units off centre. That is within its reach
      // of 37, so it never misses, yet the rebound angles vary.
      engine.step(S, S.ball.x + 25 * Math.sin(S.steps / 97));
      const { x, y } = S.ball;
      assert(!S.bricks.some((b) => b.hp && x > b.x && x < b.x + b.w && y > b.y && y < b.y + b.h));
    }
    // Each hit scores 5 and each broken brick 10 times its hits, which makes 15 per hit; three
    // remaining lives add 150. Level 0 with 48 hits gives 870.
    assert.deepEqual([S.state, S.hits, S.score], ["won", hits, 15 * hits + 150], `level ${level}`);
  });
});

test("all faults of a level are reported", () => {
  assert.deepEqual(engine.parseLevel(["###", "#4.........."]).errors, [
    "row 0 width",
    'row 1 col 1 "4"',
    "no breakable brick",
  ]);
});

test("a seam counts as the left brick, a corner sends the ball back, a stuck ball is nudged", () => {
  // The seam is at x 30, and the ball, 5 wide on each side, reaches both bricks halfway through
  // the step. The earlier brick in the list wins.
  const seam = flying(["22.........."], { x: 32, y: 58, vx: 0, vy: -240 });
  engine.step(seam);
  assert.deepEqual(
    seam.bricks.map(({ hp }) => hp),
    [1, 2],
  );

  const corner = flying(["#..........1"], { x: 36, y: 58, vx: -240, vy: -240 });
  engine.step(corner);
  assert.deepEqual([corner.ball.vx, corner.ball.vy], [240, 240]);

  const caught = flying(["#..........1"], { x: 15, y: 20, vx: 0, vy: -240 });
  let contacts = 0;
  while (caught.ball.vx === 0 && contacts < 99) contacts += engine.step(caught).length;
  // Contact 41 is the first to exceed the idle limit of 40, and the nudge then gives the ball a
  // sideways speed.
  assert.equal(contacts, 41);
});

test("a paddle that moves sideways onto the ball hits it, and the last miss ends the level", () => {
  const S = flying(engine.LEVELS[0], { x: 300, y: 445, vx: 0, vy: 240 });
  // The centres are 37 apart, exactly the paddle's reach, so the ball hits its very end.
  assert.deepEqual(engine.step(S, 263), [{ type: "paddle", off: 1 }]);
  Object.assign(S, {
    lives: 1,
    ball: { x: 20, y: 484, vx: 0, vy: 240 },
  } satisfies Partial<Field>);
  assert.deepEqual(engine.step(S), [{ type: "lost" }, { type: "over" }]);
});

test("damaged records keep what is usable", () => {
  const saved = engine.serialize(engine.createGame(5));
  // These fail in turn for having no ball left, for a hit list that doesn't fit the level's
  // bricks, and for having nothing left to break.
  for (const damage of [{ lives: 0 }, { level: 4 }, { hp: saved.hp.map(() => 0) }]) {
    assert.equal(engine.restore({ ...saved, ...damage }), null);
  }
  assert.deepEqual(readProgress({ unlocked: 2.5, best: { 0: { stars: 9, score: 70 }, 1: 3 } }), {
    unlocked: 1,
    best: { 0: { stars: 0, score: 70 } },
    complete: false,
  });
});
