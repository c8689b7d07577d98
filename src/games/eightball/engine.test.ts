/*
 * Checks the rules of 8-ball, the daily table and the bot. `play` takes the ball hit first and the
 * balls potted instead of an angle and a power, so a case can name the exact outcome to be judged.
 * The last test plays whole frames with real shots.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import type { Ball } from "../../cue/records";
import { stagedShots, without } from "../../game-kit/rules/shots/test-shots";
import { EightBallEngineFactory } from "./engine";
import type { Frame, Verdict } from "./frame";

const engine = EightBallEngineFactory(TavrinCue);
const play = stagedShots(engine);
const racked = engine.newFrame({ rnd: rng(1) });
/**
 * `open` and `solids` are shallow copies that share the `balls` of `racked`. A test that moves a
 * ball must work on `engine.copy`, or it would disturb the other cases.
 */
const open: Frame = { ...racked, isBreak: false, kitchen: false };
const solids: Frame = { ...open, groups: ["solid", "stripe"] };
/**
 * Seat 0 has the solids and none are left, so the 8 is its next ball.
 */
const cleared = without(solids, 1, 2, 3, 4, 5, 6, 7);

test("an engine needs the cue library", () => {
  assert.throws(() => EightBallEngineFactory(), /cue library is not loaded/);
});

test("every rack has the 8 in the centre and one ball of each group in the back corners", () => {
  for (let seed = 1; seed < 30; seed++) {
    const ids = engine.rack(rng(seed)).map(({ id }) => id);
    assert.equal(new Set(ids).size, 16);
    assert.deepEqual([ids[0], ids[5]], [0, 8]);
    // After the cue ball the list goes through the rack row by row, with rows of 1 to 5 balls.
    // Index 5 is thus the middle of the third row, and 11 and 15 are the ends of the last. Sorting
    // allows either group in either corner.
    assert.deepEqual([ids[11], ids[15]].map(engine.group).sort(), ["solid", "stripe"]);
  }
});

test("the verdict on a shot, and the frame after it", () => {
  // The frame before, the ball hit first, the balls potted, then the expected parts of the verdict
  // and of the next frame.
  type Case = [Frame, number | null, number[], Partial<Verdict>, Partial<Frame>];
  const cases: Record<string, Case> = {
    "the 8 first on the break": [racked, 8, [], { foul: null }, { turn: 1, inHand: false }],
    "the 8 first on an open table": [open, 8, [], { foul: "wrongFirst" }, { inHand: true }],
    "nothing hit": [solids, null, [], { foul: "noHit" }, { turn: 1, fouls: [1, 0] }],
    "a scratch on a wrong ball": [solids, 9, [0, 1], { foul: "scratch" }, { potted: [1, 0] }],
    "the first ball down decides": [
      racked,
      1,
      [12, 3],
      { opp: 1 },
      { groups: ["stripe", "solid"], turn: 0 },
    ],
    "a foul decides nothing": [open, 1, [1, 0], { own: 0 }, { groups: [null, null] }],
    "only theirs": [solids, 1, [9], { foul: null }, { turn: 1, visit: 0 }],
    "mine and theirs": [solids, 1, [9, 2, 3], { continues: true }, { visit: 2, bestRun: [2, 0] }],
    "the 8 on the break": [racked, 1, [8, 0], { respot: true }, { over: false, kitchen: false }],
    "the 8 with the last ball": [
      without(solids, 2, 3, 4, 5, 6, 7),
      1,
      [1, 8],
      { lose: true },
      { winner: 1 },
    ],
    "the 8 with a scratch": [cleared, 8, [8, 0], { lose: true }, { winner: 1 }],
    "the 8 off a stripe": [cleared, 9, [8], { foul: "wrongFirst" }, { winner: 1 }],
    "the 8 cleanly": [cleared, 8, [8], { win: true }, { winner: 0, over: true }],
  };
  for (const [name, [before, first, potted, verdict, after]] of Object.entries(cases)) {
    const { res, F } = play(before, first, ...potted);
    // The expected side is the actual result with the listed fields written over it. Only those
    // fields can differ, and a failure still prints the whole verdict and frame.
    assert.deepEqual(
      [res, F],
      [
        { ...res, ...verdict },
        { ...F, ...after },
      ],
      name,
    );
  }
});

test("the 8 and the cue ball come back to a free spot", () => {
  // Ball 2 is moved first, so the returning balls must find their place among the others.
  const crowded = engine.copy(racked);
  Object.assign(crowded.balls[2], { x: 40, y: 50 } satisfies Partial<Ball>);
  const { F } = play(crowded, 1, 8, 0);
  for (const id of [0, 8]) {
    const ball = engine.ball(F, id);
    assert(ball?.inPlay && TavrinCue.free(engine.T, F.balls, ball.x, ball.y, id));
  }
  assert(!engine.placeCue(engine.copy(racked), 51, 50), "beyond the head string");
  assert(engine.placeCue(F, 100, 20));
});

test("the daily table never changes, and ends when cleared or after thirty shots", () => {
  // The layout is pinned for one seed. A change in how many random numbers are drawn, or in which
  // order, would show up here.
  const daily = engine.newDaily(rng("tavrin|eightball|2026-11-20"), "2026-11-20");
  const layout = daily.balls.map(({ id, x, y }) => `${id}:${Math.round(x)},${Math.round(y)}`);
  assert.equal(
    layout.join(" "),
    "0:40,50 11:29,38 1:118,35 7:136,46 12:66,37 10:66,24 4:144,68 6:151,16",
  );

  // Potting all seven targets wins even though the cue ball goes down too; that only counts as a
  // foul.
  const ids = engine.targets(daily, 0);
  const { F: won } = play(daily, ids[0], ...ids, 0);
  assert.deepEqual([won.winner, won.fouls, won.potted], [0, [1, 0], [7, 0]]);
  // With 29 shots behind it, this one is the thirtieth, and it ends the frame without a winner.
  const { F: lost } = play({ ...daily, shots: 29 }, ids[0]);
  assert.deepEqual([lost.over, lost.winner, lost.turn], [true, null, 0]);
});

test("the hard bot beats the easy one, and the frame can be saved at any time", () => {
  const random = rng(3);
  let wins = 0;
  for (let frames = 0; frames < 6; frames++) {
    // `first` alternates between the seats, while the hard bot always has seat 0.
    let F = engine.newFrame({ first: frames % 2, rnd: random });
    while (!F.over) {
      assert(engine.isFrame(engine.copy(F)));
      // Thinking tries out many shots, and none may leave a trace in the real frame.
      const before = JSON.stringify(F);
      const shot = engine.think(F, F.turn === 0 ? "hard" : "easy", random);
      assert.equal(JSON.stringify(F), before);
      if (shot.place) assert(engine.placeCue(F, shot.place.x, shot.place.y));
      F = engine.shoot(F, shot).F;
    }
    if (F.winner === 0) wins++;
  }
  // Leaves room for one lost frame. The seed is fixed, so the outcome is the same on each run.
  assert(wins >= 5, `${wins} of 6`);
});
