/*
 * Tests the engine through its public functions, mostly by placing the muncher and beetles just
 * short of an event and then stepping. quietRun prepares a predictable run, and steps advances it
 * and returns the events that came up. Positions use t, the part of the way to the next tile, so
 * 0.99 means that the next step arrives.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { MuncherEngineFactory } from "./engine";
import { indexOf } from "./maze";
import type { MuncherRun } from "./run";

const engine = MuncherEngineFactory();
const { W, MAZES, step, drain, setWant, walk } = engine;

/** A run in play in the first maze. Its beetles stay in the den until a test takes them out. */
function quietRun(): MuncherRun {
  const food = [...MAZES[0].rows.join("")].map((sign) => Math.max(0, " .o".indexOf(sign)));
  // Goes through restore to fix the order of the mazes. The food has to be rebuilt for maze 0,
  // because the seed may have put another maze first and restore refuses food that lies in a
  // hedge.
  const saved = {
    ...engine.snapshot(engine.newGame(1)),
    order: [0, 1, 2, 3, 4],
    food: food.join(""),
  };
  const S = engine.restore(saved) ?? assert.fail("refused");
  // Skips the pause before a life, so that the first step already moves things.
  S.ready = 0;
  for (const beetle of S.ch) beetle.wait = 1e6;
  return S;
}

function steps(S: MuncherRun, count: number) {
  for (let i = 0; i < count; i++) step(S);
  return drain(S);
}

test("every maze has its food, four berries, no dead end and no unreachable tile", () => {
  assert.deepEqual(
    MAZES.map(({ seeds }) => seeds),
    [152, 156, 171, 151, 148],
  );
  for (const M of MAZES) {
    const signs = [...M.rows.join("")];
    assert.equal(signs.filter((sign) => sign === "o").length, 4);
    signs.forEach((sign, tile) => {
      if (!engine.walkable(sign)) return;
      // A tile with a single way out would be a dead end; home is negative where a tile can't be
      // reached.
      const ways = [0, 1, 2, 3].filter((d) => walk(M, tile % W, Math.floor(tile / W), d));
      assert(M.home[tile] >= 0 && ways.length > 1, `maze ${M.i}, tile ${tile}`);
    });
  }
});

test("the same seed and turns give the same run, and nobody ever ends up in a hedge", () => {
  const played = [7, 0, 20261120].map((seed) => {
    const S = engine.newGame(seed, "medium");
    // Every seed gets the same series of turns, as this generator is separate from the run's own.
    const turns = rng(5);
    const story = [S.order.join("")];
    while (!S.over) {
      if (S.tick % 9 === 0) setWant(S, turns.int(4));
      story.push(...steps(S, 1).map(({ t }) => `${S.tick}${t}`));
      for (const walker of [S.p, ...S.ch.filter(({ st }) => st !== "home")]) {
        assert(S.M.home[indexOf(walker)] >= 0);
        // A walker between two tiles must be on an open way; at a centre its direction doesn't
        // matter.
        assert(walker.t === 0 || walk(S.M, walker.x, walker.y, walker.d));
      }
    }
    return story.join();
  });
  // The hash covers the order of the mazes and the tick of every event. A change to a speed, a
  // pause or the number of random draws is likely to alter it.
  assert.equal(hash32(played.join()), 1356882257);
});

test("an early turn is taken as soon as the way is open; turning back is instant", () => {
  const S = quietRun();
  setWant(S, "left");
  steps(S, 4);
  const before = engine.pos(S.p).x;
  setWant(S, "right");
  steps(S, 1);
  // The turn and the move happen in the same step, so the muncher is already one step, 7.4 / 60 of
  // a tile, to the right.
  assert(Math.abs(engine.pos(S.p).x - before - 7.4 / 60) < 1e-9);
  setWant(S, "up");
  steps(S, 60);
  assert.deepEqual([S.p.x, S.p.y, S.p.d], [10, 13, -1]);
  assert(!setWant(S, 4) && !setWant(S, "back"));
});

test("at a fork each kind of beetle goes its own way", () => {
  // each beetle reaches the crossroads at 4, 3; the muncher is below it and faces right
  const ways = [0, 1, 2].map((i) => {
    const S = quietRun();
    Object.assign(S.p, { x: 4, y: 6, face: 1 });
    Object.assign(S.ch[i], { st: "out", x: 4, y: 2, d: 2, t: 0.99, k: 3 });
    if (i === 2) Object.assign(S.ch[i], { x: 4, y: 4, d: 0 });
    step(S);
    return engine.NAMES[S.ch[i].d];
  });
  // The second beetle aims four tiles ahead of the muncher, at 8, 6. Going right leaves 9 + 9 = 18
  // and going down 16 + 4 = 20, so it goes right. The third comes from below and heads for the
  // corner at 1, 19.
  assert.deepEqual(ways, ["down", "right", "left"]);
});

test("each beetle caught on one berry scores double the last, returns to the den and comes out unafraid", () => {
  const S = quietRun();
  Object.assign(S.p, { x: 1, y: 2, d: 0, t: 0.99 });
  for (const beetle of S.ch) Object.assign(beetle, { st: "out", x: 1, y: 1, d: 1, t: 0.1 });
  assert.deepEqual(
    steps(S, 1).map((event) => (event.t === "bug" ? event.pts : event.t)),
    ["berry", 200, 400, 800, 1600, "feast"],
  );
  const states = new Set<string>();
  while (S.fright > 100) {
    step(S);
    states.add(`${S.ch[0].st} ${S.ch[0].fr}`);
  }
  // The loop ends while the fright still lasts, so the last state shows a beetle outside and
  // unafraid under the same berry.
  assert.deepEqual([...states], ["eyes false", "home false", "out false"]);
});

test("collisions work through the tunnel, and the last seed is eaten before they are checked", () => {
  const tunnel = quietRun();
  // Across the edge the two are 0.18 + 0.2 + 0.24 short of nothing less than 0.62 tiles apart,
  // just over the limit of 0.6, until the muncher's step closes the gap.
  Object.assign(tunnel.p, { x: 0, y: 9, d: 3, t: 0.18 });
  Object.assign(tunnel.ch[1], { st: "out", x: 18, y: 9, d: 1, t: 0.2 });
  assert.deepEqual(steps(tunnel, 1), [{ t: "die", by: "ambush" }]);

  const last = Object.assign(quietRun(), { left: 1, stage: 4, lives: 2 });
  Object.assign(last.p, { d: 3, t: 0.99 });
  Object.assign(last.ch[0], { st: "out", x: 8, y: 15 });
  assert.deepEqual(
    steps(last, 1 + engine.CLEAR).map(({ t }) => t),
    ["seed", "clear", "win"],
  );
  // The seed gives 10, the cleared maze 500 and the two lives left 300 each.
  assert.equal(last.score, 10 + 500 + 600);
});

test("a damaged run is refused", () => {
  const saved = engine.snapshot(quietRun());
  // One digit too few, a seed in the corner hedge, and no food at all.
  const foods = [saved.food.slice(1), `1${saved.food.slice(1)}`, "0".repeat(399)];
  const damages = [{ lives: 0 }, { order: [0, 1, 2, 3, 3] }, { level: "expert" }, { rs: "1" }];
  for (const damage of [...damages, ...foods.map((food) => ({ food }))]) {
    assert.equal(engine.restore({ ...saved, ...damage }), null);
  }
});
