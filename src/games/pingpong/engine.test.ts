/*
 * Checks the rules of the match without a page. The engine moves by a fixed time step and takes
 * its random numbers as an argument, so fixed or seeded draws make each run repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { seeded } from "../../game-kit/rules/draws";
import { PingPongEngineFactory } from "./engine";
import type { Ball, Match } from "./table";

const engine = PingPongEngineFactory();
/**
 * Makes `2 * random() - 1` zero, so a draw adds no angle and no error.
 */
const half = () => 0.5;

function rally(ball: Partial<Ball>): Match {
  const S = engine.match();
  S.phase = "play";
  Object.assign(S.ball, ball);
  return S;
}

test("the serve changes every second point, and every point from ten all", () => {
  const servers = {
    "0,0": 0,
    "1,0": 0,
    "2,0": 1,
    "1,2": 1,
    "2,2": 0,
    "10,10": 0,
    "11,10": 1,
    "11,11": 0,
  };
  // At 2:0 the turn is floor(2 / 2) = 1, so seat 1 serves; at 11:10 it is the whole sum, 21, which
  // is odd.
  for (const [score, seat] of Object.entries(servers)) {
    const S = engine.restore({ score: score.split(",").map(Number) });
    assert.equal(S && engine.server(S), seat, score);
  }
});

test("a match that is decided or damaged is not resumed", () => {
  // 60:59 is still undecided, but it is above the highest score accepted, 59.
  for (const score of [[11, 9], [3, 12], [60, 59], ["1", 0], [1.5, 0], [1, 2, 3], null]) {
    assert.equal(engine.restore({ score }), null, String(score));
  }
});

test("a paddle returns the ball straight from its centre, at 62 degrees from its edge, and not beyond", () => {
  for (const [off, degrees] of [
    [0, 0],
    [39, 62],
    [-39, -62],
    [39.1, 180],
  ]) {
    // At 39 from the centre the ball just touches the paddle's edge; at 39.1 it flies on, which
    // reads as 180 degrees. It is already at top speed, so the hit adds none.
    const S = rally({ x: 180 + off, y: 586, vy: 700, speed: 700 });
    engine.step(S, null, half);
    assert.equal(Math.round((Math.atan2(S.ball.vx, -S.ball.vy) * 180) / Math.PI), degrees);
    assert.equal(S.ball.speed, 700);
  }
});

test("the ball arrives where predicted, after bouncing off both walls", () => {
  const S = rally({ x: 30, y: 560, vx: -500, vy: -360 });
  const foreseen = engine.predictX(S, 1);
  assert.equal(engine.predictX(S, 0), null);
  while (S.ball.y > 53.001) engine.step(S, null, half);
  assert(Math.abs(S.ball.x - Number(foreseen)) < 0.01);
});

test("a serve draws its angle, then the bot its error, whether it aims, and how far", () => {
  const S = engine.match();
  // In turn: an angle of -25 degrees, an error of 13, a yes to aiming as 0.1 is below 0.8, and 0.8
  // of half a paddle, 25.6. The last two offsets make 38.6. A fifth draw would be NaN.
  const draws = [0, 1, 0.1, 1];
  engine.setBot(S, 1, "hard");
  // Uses up the pause before the serve; a human server still has to give `go`.
  for (let i = 0; i < 200; i++) assert.deepEqual(engine.step(S, null, half), []);
  S.go = true;
  assert.deepEqual(
    engine.step(S, null, () => draws.shift() ?? Number.NaN),
    ["serve"],
  );
  assert.equal(S.ball.vx.toFixed(1), "-126.8");
  assert.equal(S.bot[1]?.off.toFixed(1), "38.6");
});

test("the better bot wins most of its matches, and every match ends two points apart or more", () => {
  for (const levels of [
    ["easy", "medium"],
    ["medium", "hard"],
  ]) {
    const random = seeded(7);
    let wins = 0;
    for (let i = 0; i < 15; i++) {
      const S = engine.match();
      for (const seat of [0, 1]) engine.setBot(S, seat, levels[seat]);
      // A match cut off after an hour of game time has winner -1, and the next check then fails.
      while (S.phase !== "done" && S.t < 3600) engine.step(S, null, random);
      assert(S.score[S.winner] >= Math.max(11, S.score[1 - S.winner] + 2));
      wins += S.winner;
    }
    assert(wins > 7, `${levels[1]} won ${wins} of 15`);
  }
});
