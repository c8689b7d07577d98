/*
 * Checks the bowling engine through its factory, and the reading of swipes. Scoring is tested with
 * given numbers of fallen pins, without physics; the gutter and bot tests run the simulation.
 * Random draws are seeded, so results repeat.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { BowlingEngineFactory } from "./engine";
import { laneView } from "./perspective";
import { readSwipe } from "./swipe";

const engine = BowlingEngineFactory();
const RACK = engine.newGame(1).standing;

/** Bowls alone. Each ball knocks down the given number of standing pins. */
function bowl(balls: number[]) {
  // Each outcome's state replaces `S`, and `calls` gains "X", "/" or "." for each ball.
  let S = engine.newGame(1);
  let calls = "";
  for (const pins of balls) {
    assert.ok(engine.isUnderWay(S, 1));
    let left = pins;
    const outcome = engine.roll(
      S,
      S.standing.map((isStanding) => isStanding && left-- > 0),
    );
    assert.ok(outcome);
    S = outcome.state;
    calls += `${outcome.strike ? "X" : ""}${outcome.spare ? "/" : ""}` || ".";
  }
  return { S, calls };
}

test("the sheet counts and calls strikes and spares, even in the tenth frame", () => {
  // Eighteen balls without a pin fill nine open frames, which brings the game to the tenth with a
  // total of 0.
  const nine = Array(18).fill(0);
  // Frames that still wait for balls don't count: 9, 0, 10, 4 gives 9, as the strike needs one
  // more ball. After 7, 3, 5 the spare is worth 15, and the open second frame adds nothing yet.
  const games: [balls: number[], total: number, lastCalls: string, done: boolean][] = [
    [Array(12).fill(10), 300, "XXX", true],
    [Array(21).fill(5), 150, "./.", true],
    [[7, 3, 5], 15, "./.", false],
    [[9, 0, 10, 4], 9, ".X.", false],
    [[0, 10, 10], 20, "./X", false],
    [[...nine, 7, 2], 9, "...", true],
    [[...nine, 10, 7, 3], 20, "X./", true],
    [[...nine, 10, 0, 10], 20, "X./", true],
    [[...nine, 0, 10, 10], 20, "./X", true],
  ];
  for (const [balls, ...expected] of games) {
    const { S, calls } = bowl(balls);
    assert.deepEqual([engine.total(S.frames[0]), calls.slice(-3), S.done], expected, `${balls}`);
  }
});

test("balls at the edge fall into the gutter, and a crawling ball is stopped", () => {
  const rolled = (x: number, speed: number) =>
    engine.simulate(RACK, { x, angle: 0, speed, spin: 0 });
  // The gutter begins at |x| > 0.47, so 0.48 falls in at once. From 0.46 the ball first hits the
  // corner pin at 0.429, which pushes it over the edge, so one pin counts.
  const ends = [rolled(0.48, 7.5), rolled(0.46, 7.5), rolled(0, 1)];
  assert.deepEqual(
    ends.map(({ count, gutter }) => `${count} ${gutter}`),
    ["0 true", "1 true", "0 false"],
  );
  // At speed 1 the ball is only at y = 7 when the limit of 1680 steps ends the roll; a sample
  // every fourth step makes 420.
  assert.equal(ends[2].frames.length, 420);
});

test("the bot hooks into the pocket, and scores more at higher levels", () => {
  assert.ok(Math.abs(engine.aimAngle(0.3, 0.075, 17, 7.5, 0.5, 1) + 0.00091) < 1e-5);
  const random = rng(1);
  const [easy, medium, hard] = ["easy", "medium", "hard"].map((level) => {
    // Six seats play a game each, and the result is their average, which evens out some of the
    // luck.
    let S = engine.newGame(6);
    while (!S.done) {
      const { down } = engine.simulate(S.standing, engine.think(S.standing, level, random));
      S = engine.roll(S, down)?.state ?? S;
    }
    return S.frames.reduce((sum, frames) => sum + engine.total(frames), 0) / 6;
  });
  assert.ok(easy < medium && medium < hard && hard > 150, `${[easy, medium, hard]}`);
});

test("a swipe sets position, aim, speed and spin", () => {
  const view = laneView(300);
  // The middle of three points is shifted sideways by `bow`, while the first and last share the
  // same x, so the swipe bends without changing direction.
  const swipe = (x: number, up: number, bow: number, ms: number) =>
    readSwipe(
      [0, 0.5, 1].map((way) => ({ x: x + (way % 1) * 2 * bow, y: 380 - way * up, ms: way * ms })),
      view,
    );
  assert.equal(swipe(150, 20, 0, 100), null);
  assert.deepEqual(swipe(150, 180, 0, 100), { x: 0, angle: 0, speed: 9, spin: 0 });
  assert.deepEqual(swipe(150, 180, 30, 2000), { x: 0, angle: 0, speed: 5.5, spin: 0.5 });
  // The left edge of the picture lies at about -0.89 lane widths, so the position is limited to
  // -0.4.
  const wide = swipe(0, 180, -90, 100);
  assert.deepEqual([wide?.x, wide?.angle, wide?.spin], [-0.4, -0.06, -1]);
});
