/*
 * Tests the football engine by playing flicks through the Cue physics and checking the match they
 * leave behind. A table of cases covers scoring and the end of a match; the other tests cover
 * bounces, saving and whole matches between bots. Random choices come from seeded generators, so
 * each run repeats the same flicks.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import { FootballEngineFactory } from "./engine";
import type { Match, Outcome } from "./match";
import { body } from "./pitch";

const engine = FootballEngineFactory(TavrinCue);
const { match, lineup, flick, run, resolve, restore, snapshot } = engine;

/** Team 0 shoots the ball into an open goal from close by, or nudges it in midfield. */
function play(state: Partial<Match>, where: "top" | "bottom" | "middle") {
  const M = { ...match(), kick: false, ...state };
  // `way` is the direction of the shot along y, and the disc starts 10 behind the ball. For "top"
  // the ball is at 15, the disc at 25 and the angle is -π/2.
  const [y, way] = { top: [15, -1], bottom: [160, 1], middle: [80, -1] }[where];
  M.b[0] = body(0, 50, y);
  M.b[1] = body(1, 50, y - 10 * way);
  M.b[6] = body(6, 10, 10);
  const shot = flick(M, 1, (way * Math.PI) / 2, where === "middle" ? 0.1 : 0.5);
  assert(shot);
  return { outcome: resolve(M, run(shot)), M };
}

test("the outcome of a flick: goals, the kick-off, the last turn and the golden goal", () => {
  type Case = [Partial<Match>, Parameters<typeof play>[1], Partial<Outcome>, Partial<Match>];
  // Each case gives the state before, the place, and the expected fields of the outcome and of the
  // match. With `turns` at 39 the flick is the 40th and last: 0–1 is then lost, but a goal makes
  // it 1–1 and starts the golden goal.
  const cases: Record<string, Case> = {
    "no goal": [{ kick: true }, "middle", { goal: -1, first: 0 }, { turn: 1, kick: false }],
    "a goal": [{}, "top", { goal: 0, own: false }, { score: [1, 0], turn: 1, b: lineup(1) }],
    "an own goal": [{}, "bottom", { goal: 1, own: true }, { turn: 0, kick: true, b: lineup(0) }],
    "from the kick-off": [
      { kick: true },
      "bottom",
      { goal: -1, disallowed: true },
      { score: [0, 0], turn: 1, kick: true },
    ],
    "the third of three": [{ score: [2, 2] }, "top", { win: 0 }, { winner: 0 }],
    "the third of five": [{ score: [2, 2], winTo: 5 }, "top", { win: -1 }, {}],
    "behind at the end": [{ score: [0, 1], turns: 39 }, "middle", { win: 1 }, {}],
    "level with the last flick": [
      { score: [0, 1], turns: 39 },
      "top",
      { golden: true, win: -1 },
      { golden: true },
    ],
    "the golden goal": [{ golden: true, turns: 44 }, "top", { win: 0, golden: false }, {}],
    "not from a kick-off": [{ golden: true, turns: 44, kick: true }, "top", { win: -1 }, {}],
  };
  for (const [name, [state, where, wanted, after]] of Object.entries(cases)) {
    const { outcome, M } = play(state, where);
    // The actual values fill in whatever a case does not name, so only the listed fields can fail.
    assert.deepEqual(
      [outcome, M],
      [
        { ...outcome, ...wanted },
        { ...M, ...after },
      ],
      name,
    );
  }
  // Neither the ball, id 0, nor a disc of the team that is not to move can be flicked.
  assert.deepEqual(
    [0, 6].map((id) => flick(match(), id, 0, 1)),
    [null, null],
  );
});

test("a disc bounces off a board equally strongly wherever it hits", () => {
  for (let i = 0; i < 40; i++) {
    const M = match();
    // The shifted start changes how far the disc is from the board when a step ends, so a bounce
    // that depended on this would show.
    M.b[1] = body(1, 80 + i / 7, 87);
    const shot = flick(M, 1, 0.01 * i, 0.9);
    assert(shot);
    let before = 0;
    while (shot.ev.cushions === 0) {
      before = shot.balls[1].vx;
      engine.step(shot);
    }
    // `before` is the speed just ahead of the step with the bounce. The disc must come back with
    // more than 68% of it: 100 must turn into less than -68.
    assert(shot.balls[1].vx < -0.68 * before);
  }
});

test("even with wild flicks nothing leaves the pitch, and every position can be resumed", () => {
  const random = rng(2);
  for (const id of engine.FORM_IDS) {
    const M = match({ form: [id, id], winTo: 5 });
    while (M.winner < 0 && M.turns < 80) {
      assert.deepEqual(restore(JSON.parse(JSON.stringify(snapshot(M)))), M);
      // Angles up to 7 cover the full circle, which is about 6.28.
      const shot = flick(M, random.pick(engine.discs(M, M.turn)).id, random() * 7, 1);
      assert(shot);
      resolve(M, run(shot));
    }
  }
  const saved = snapshot(match());
  const damages = [{ score: [3, 0] }, { turns: 1.5 }, { golden: true }, { b: saved.b.slice(1) }];
  // Each damage changes one field of a sound snapshot, so that field alone must cause the null.
  for (const damage of damages) assert.equal(restore({ ...saved, ...damage }), null);
});

test("a seed always gives the same matches, and the better bot wins them", () => {
  // Both matches share one generator, so the second also depends on how many numbers the first has
  // drawn.
  const random = rng(9);
  const results = ["medium", "hard"].map((level) => {
    const M = match();
    while (M.winner < 0) {
      const { id, angle, power } = engine.choose(M, M.turn === 0 ? "easy" : level, random);
      const shot = flick(M, id, angle, power);
      assert(shot);
      resolve(M, run(shot));
    }
    return `${M.score.join("–")} after ${M.turns}`;
  });
  // These exact scores change with the physics, the bots' settings or the order of their random
  // draws. Team 0 is the easy bot and loses both times.
  assert.deepEqual(results, ["1–2 after 40", "1–3 after 28"]);
});
