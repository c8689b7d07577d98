/*
 * Checks the engine's scoring, fouls, re-spotting, daily table and bot through its public
 * functions. Most tests use `play`, which is told the ball hit first and the balls potted, so a
 * case names its outcome instead of aiming for it. The frames built at the top are shared starting
 * points, from which the tests derive their own. The last test plays whole frames with shots that
 * the bot chose.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import { stagedShots, without } from "../../game-kit/rules/shots/test-shots";
import { SnookerEngineFactory } from "./engine";
import type { Frame, Verdict } from "./frame";

const engine = SnookerEngineFactory(TavrinCue);
const { SPOT } = engine;
const play = stagedShots(engine);
const onRed = engine.newFrame();
const onColour: Frame = { ...onRed, phase: "colour" };
/**
 * A new frame has six reds by default, so taking away balls 1 to 6 leaves just the colours, with
 * the yellow on.
 */
const onYellow: Frame = { ...without(onRed, 1, 2, 3, 4, 5, 6), phase: "order" };
const onBlack = (...scores: [number, number]): Frame => ({
  ...without(onYellow, 22, 23, 24, 25, 26),
  next: 7,
  scores,
});

test("fifteen reds, each with the black, and the colours make 147", () => {
  // The table allows at most 15 reds, so 20 becomes 15.
  let F = engine.newFrame({ reds: 20 });
  while (!F.over) {
    // Holds before each shot because the black follows each red: 15 × 8 + 27 = 147 at the start,
    // and 1 + 14 × 8 + 7 + 27 = 147 after the first red.
    assert.equal(F.scores[0] + engine.remaining(F), 147);
    const ball = F.phase === "colour" ? 27 : engine.targets(F)[0];
    F = play(F, ball, ball).F;
  }
  // 15 reds, 15 blacks and 6 colours take 36 shots, all in one break.
  assert.deepEqual([F.scores, F.best, F.shots, F.winner], [[147, 0], [147, 0], 36, 0]);
});

test("the rules judge a shot", () => {
  type Case = [Frame, number | null, number[], Partial<Verdict>, Partial<Frame>];
  // Each case gives the frame, the ball hit first, the balls potted, and the fields expected in
  // the verdict and in the next frame. In "another colour" the penalty is 7, not 2, because the
  // black was hit first.
  const cases: Record<string, Case> = {
    "two reds": [onRed, 1, [1, 2], { points: 2 }, { phase: "colour", turn: 0 }],
    "nothing hit": [onRed, null, [], { foul: "noHit" }, { scores: [0, 4], inHand: false }],
    "the pink first": [onRed, 26, [], { foul: "wrongFirst" }, { scores: [0, 6], turn: 1 }],
    "a red and the blue": [onRed, 1, [1, 25], { foul: "wrongPot" }, { scores: [0, 5] }],
    "in-off": [onRed, 1, [1, 0], { foul: "inOff" }, { scores: [0, 4], inHand: true }],
    "another colour": [onColour, 27, [22], { foul: "wrongPot", penalty: 7 }, { phase: "red" }],
    "a colour missed": [
      { ...onYellow, phase: "colour" },
      25,
      [],
      { foul: null },
      { phase: "order", next: 2 },
    ],
    "out of order": [onYellow, 22, [22, 23], { foul: "wrongPot" }, { next: 2, turn: 1 }],
    "the black missed": [onBlack(9, 0), 27, [], { ends: false }, { over: false, turn: 1 }],
    "the black too late": [onBlack(0, 9), 27, [27], { ends: true }, { winner: 1 }],
    "a foul on the black": [onBlack(6, 0), null, [], { penalty: 7 }, { winner: 1 }],
    "level by the black": [
      onBlack(0, 7),
      27,
      [27],
      {},
      { shootout: true, turn: 1, inHand: true, brk: 0, next: 7 },
    ],
    "level by a foul": [onBlack(7, 0), 27, [27, 0], {}, { shootout: true, turn: 1, over: false }],
  };
  for (const [name, [before, first, potted, verdict, after]] of Object.entries(cases)) {
    const { res, F } = play(before, first, ...potted);
    // The expected fields are laid over the actual result, so a case checks the fields it names
    // and no others.
    assert.deepEqual(
      [res, F],
      [
        { ...res, ...verdict },
        { ...F, ...after },
      ],
      name,
    );
    // While the frame goes on, the colours potted in these cases must be back on the table.
    if (!F.over) assert.deepEqual(engine.colours(F), engine.colours(before), name);
  }
});

test("a colour whose spot is covered takes the highest free one, else a place up its line", () => {
  const blueAfter = (...covered: number[]) => {
    // The cue ball has index 0 and the colours 1 to 6, so the reds that cover spots start at 7 and
    // the blue is at 4.
    const F = engine.copy(without(onRed, ...engine.COLOURS));
    covered.forEach((value, i) => {
      Object.assign(F.balls[7 + i], SPOT[value]);
    });
    engine.respot(F, 25);
    return { x: F.balls[4].x, y: F.balls[4].y };
  };
  assert.deepEqual(blueAfter(), SPOT[5]);
  assert.deepEqual(blueAfter(5, 7, 6), SPOT[4]);
  // With all six spots covered, the blue moves towards the top cushion in steps of 0.25 until it
  // clears the red on its own spot.
  assert.deepEqual(blueAfter(2, 3, 4, 5, 6, 7), { x: 104.25, y: 50 });
});

test("the daily table never changes; its fouls score for nobody and do not end it", () => {
  const daily = engine.newDaily(rng("tavrin|snooker|2026-11-20"), "2026-11-20");
  const reds = daily.balls.slice(7).map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`);
  assert.equal(reds.join(" "), "68,61 113,60 56,21");

  const last: Frame = { ...onBlack(20, 0), mode: "daily" };
  const { F } = play(last, 27, 27, 0);
  assert.deepEqual([F.over, F.turn, F.scores, engine.targets(F)], [false, 0, [20, 0], [27]]);
  assert.equal(play(F, 27, 27).F.winner, 0);
  // This miss is the 40th shot, which ends a daily frame without a winner.
  const { over, winner } = play({ ...F, shots: 39 }, 27).F;
  assert.deepEqual([over, winner], [true, null]);
});

test("the hard bot beats the easy one, and every frame along the way can be saved", () => {
  const random = rng(4);
  // Each side starts once, so the hard bot cannot owe its win to the first shot.
  for (const first of [0, 1]) {
    let F = engine.newFrame({ first });
    while (!F.over) {
      assert(engine.isFrame(engine.copy(F)));
      const shot = engine.think(F, F.turn === 0 ? "hard" : "easy", random);
      if (F.inHand) assert(shot.place && engine.placeCue(F, shot.place.x, shot.place.y));
      F = engine.shoot(F, shot).F;
    }
    assert.equal(F.winner, 0);
  }
});
