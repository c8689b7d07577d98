/*
 * Checks the rules through the engine alone, without page or drawing. Most tests take a run from
 * fixed seeds, put it just before the moment of interest, call `hop` or `step`, and compare the
 * state and the drained events. One test searches for routes and plays whole runs, and another
 * pins the generated lanes with a hash.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { type Crossing, CrossingEngineFactory } from "./engine";
import type { Lane } from "./lanes";

const engine = CrossingEngineFactory();
const { step, hop, drain, clone } = engine;

/**
 * `more` replaces whole fields after the level is built, so `fresh({ lv: 5 })` still has the lanes
 * of level 1.
 */
const fresh = (more: Partial<Crossing> = {}) => ({ ...engine.fromSeeds([1, 2, 3, 4, 5]), ...more });

/** A run with the hedgehog in a river lane. The only thing there has its left edge at column `x`. */
function afloat(row: number, px: number, x: number, lane: Partial<Lane>, dive = {}): Crossing {
  const S = fresh({ row, px, reach: row });
  // `leftEdge` subtracts the 6 cells before column 0, hence `x + 6`: for `x` 2, `s` is 8 and the
  // edge is 8 - 6 = 2. With `v` 0 it stays there at every tick, unless `lane`, spread last, sets a
  // speed.
  S.lanes[row] = { ...S.lanes[row], v: 0, objs: [{ s: x + 6, len: 3, ...dive }], ...lane };
  return S;
}

function steps(S: Crossing, count: number): void {
  for (let i = 0; i < count; i++) step(S);
}

test("the day's lanes never change", () => {
  const { seeds } = engine.newGame(rng("tavrin|crossing|2026-11-20"));
  const levels = seeds.map((seed, i) => engine.makeLevel(i + 1, seed));
  const figures = levels
    .flat()
    .flatMap(({ dir, v, paint, objs }) => [
      ...[dir, v, paint],
      ...objs.flatMap(({ s, len, D = 0, ph = 0 }) => [s, len, D, ph]),
    ]);
  // Covers direction, speed, paint and the figures of each thing, cut to thousandths, but not
  // `kind`. Drawing the random numbers in another order changes the hash, and with it the lanes of
  // the dailies.
  assert.equal(hash32(figures.map((figure) => Math.floor(figure * 1000)).join()), 620656414);
});

test("a player who plans ahead wins all five levels, even if the game is resumed after every burrow", () => {
  /** The hops that reach a burrow fastest, one every 8 ticks; null waits. */
  function way(S: Crossing) {
    let open = [{ S, hops: [] as ("up" | "down" | "left" | "right" | null)[] }];
    while (open.length > 0) {
      // One layer of a breadth-first search. Every state in a layer has had the same number of
      // ticks, so the lanes stand alike and row plus half-cell position is enough to merge
      // duplicates.
      const next = new Map<string, (typeof open)[number]>();
      for (const from of open) {
        for (const direction of ["up", null, "left", "right", "down"] as const) {
          const tried = clone(from.S);
          const hops = [...from.hops, direction];
          if (direction) hop(tried, direction);
          // Entering a burrow happens inside `hop`, so this is checked before any steps are made.
          if (tried.homes > S.homes) return hops;
          steps(tried, engine.HOP);
          if (!tried.deaths) {
            next.set(`${tried.row} ${Math.round(tried.px * 2)}`, { S: tried, hops });
          }
        }
      }
      open = [...next.values()];
    }
    return assert.fail("no way across");
  }

  for (const seed of [1, 2, 3]) {
    let S = engine.newGame(rng(seed));
    while (!S.over) {
      for (const direction of way(S)) {
        if (direction) hop(S, direction);
        steps(S, engine.HOP);
      }
      S = engine.restore(JSON.parse(JSON.stringify(engine.snapshot(S)))) ?? assert.fail("refused");
    }
    // Five levels of five burrows make 25, with no life lost.
    assert.deepEqual([S.won, S.homes, S.lives, S.lv], [true, 25, 3, 5]);
  }
});

test("a burrow can be entered once, from within 0.65 cells, and pays for the time left", () => {
  const S = afloat(1, 3.7, 2, {});
  assert(!hop(S, "up"));
  // From 3.6, column 3 is 0.6 away and accepted; 3.7 was 0.7 away. At 3599 ticks there are 59
  // whole seconds left, so the score is 60 + 2 * 59 = 178.
  Object.assign(S, { px: 3.6, time: 3599 } satisfies Partial<Crossing>);
  assert(hop(S, "up"));
  assert.deepEqual([S.score, S.filled, S.row, S.time], [178, [0, 1, 0, 0, 0], 12, 3600]);
  assert(!hop(Object.assign(S, { row: 1, px: 3 } satisfies Partial<Crossing>), "up"));

  const last = fresh({ lv: 5, row: 1, px: 9, time: 1, filled: [1, 1, 1, 1, 0] });
  hop(last, "up");
  assert.equal(last.score, 60 + 500 + 600);
  assert.deepEqual(
    drain(last).map(({ t }) => t),
    ["home", "level", "win"],
  );
});

test("the river: where a hop ashore lands, when the hedgehog is swept away, and when turtles drop it", () => {
  // Landing on the verge rounds to a whole column, halves upwards: floor(4.5 + 0.5) is 5 and
  // floor(-0.5 + 0.5) is 0.
  for (const [px, column] of [
    [4.5, 5],
    [-0.5, 0],
  ]) {
    const S = afloat(5, px, px - 1, {});
    assert(hop(S, "down"));
    assert.equal(S.px, column);
  }

  const carried = afloat(3, 10, 9, { dir: 1, v: 1 });
  // Each tick carries it 1/60 of a cell, so 31 ticks bring `px` to about 10.517, past the limit of
  // 10.5. The float moves along, which rules out "water".
  steps(carried, 31);
  assert.deepEqual(drain(carried), [{ t: "die", cause: "swept" }]);

  const diving = afloat(2, 4, 3, {}, { D: 100, ph: 0 });
  // In a cycle of 100 ticks the turtles are under water from phase 0.72 up to, but not including,
  // 0.92.
  const holds = [71, 72, 91, 92].map((tick) => engine.onPlatform({ ...diving, tick }));
  assert.deepEqual(holds, [true, false, false, true]);
});

test("after the last life the run ends only once the pause is over", () => {
  const S = fresh({ lives: 1, time: 1 });
  // The first step takes the life and sets the pause to 54; the other 53 leave 1, so the run isn't
  // over yet.
  steps(S, engine.DYING);
  assert.deepEqual([S.lives, S.over, drain(S)], [0, false, [{ t: "die", cause: "time" }]]);
  step(S);
  assert.deepEqual([S.over, drain(S)], [true, [{ t: "over" }]]);
});

test("a damaged run is refused", () => {
  const damages = [{ lives: 4 }, { row: 13 }, { lv: 1.5 }, { px: null }, { filled: [0, 0, 0, 0] }];
  for (const damage of [...damages, { seeds: [1, 2, 3, 4, "5"] }]) {
    assert.equal(engine.restore({ ...engine.snapshot(fresh()), ...damage }), null);
  }
});
