/*
 * Tests the engine on whole deals: free tiles, matching faces, clearing, shuffling, undoing and
 * resuming. Seeded draws repeat the same deals, so exact results can be compared. One engine
 * serves all tests, since the state is in the `S` passed to it.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { seeded } from "../../game-kit/rules/draws";
import { MahjongEngineFactory } from "./engine";
import { LAYOUT_NAMES, LAYOUTS } from "./layouts";
import { readDeal } from "./saved";

const engine = MahjongEngineFactory();
/**
 * Gives -1 for a place that isn't in the layout. `isFree` is false for -1, so a mistyped place
 * would pass as a blocked one.
 */
const inTurtle = (place: string) => LAYOUTS.turtle.findIndex((one) => one.join() === place);

test("a tile is free if nothing is on it and one side is open, also next to tiles offset by half", () => {
  const S = engine.deal("turtle", seeded(1));
  const places = {
    "0,7,0": true,
    "28,7,0": true,
    "13,7,4": true,
    "26,7,0": false,
    "2,8,0": false,
    "12,6,3": false,
  };
  for (const [place, isFree] of Object.entries(places)) {
    assert.equal(engine.isFree(S, inTurtle(place)), isFree, place);
  }
  // Nothing is gone yet, so this count depends on the layout and not on the seed.
  assert.equal(engine.freeTiles(S).length, 35);
  assert.deepEqual(engine.bounds(S), { minX: 0, maxX: 28, minY: 0, maxY: 14, maxZ: 4 });
});

test("flowers match flowers, seasons match seasons, and all other faces match only themselves", () => {
  // These lie at the limits of the kinds: 37 is the last flower, 38 the first season and 33 the
  // last dragon. 5 and 14 have the same count in different suits.
  const pairs = [
    [34, 37],
    [38, 41],
    [33, 33],
    [37, 38],
    [33, 34],
    [5, 14],
  ];
  assert.deepEqual(
    pairs.map(([a, b]) => engine.matches(a, b)),
    [true, true, true, false, false, false],
  );
});

test("every deal and every shuffle can be cleared, and undone completely", () => {
  for (const layout of LAYOUT_NAMES) {
    for (let seed = 0; seed < 12; seed++) {
      const S = engine.deal(layout, seeded(seed));
      const dealt = S.faces.slice();
      for (const pair of S.solution) assert.ok(engine.remove(S, ...pair));
      assert.ok(S.done);
      // Puts back one pair for seed 0 and up to 23 for seed 11, so that tables of different sizes
      // are shuffled.
      for (let i = 0; i <= 2 * seed; i++) engine.undo(S);
      // If the shuffle fails, the loop is empty and the check of `done` below fails, because
      // undoing has reset it.
      for (const pair of engine.reshuffle(S, seeded(seed)) || []) {
        assert.ok(engine.remove(S, ...pair));
      }
      assert.ok(S.done);
      while (engine.undo(S));
      assert.deepEqual([S.faces, engine.left(S), S.shuffles], [dealt, dealt.length, 0]);
    }
  }
});

test("two tiles on top of each other are shuffled to the ground floor", () => {
  const S = engine.deal("turtle", seeded(1));
  const under = inTurtle("8,2,0");
  const over = inTurtle("8,2,1");
  // Only this stack is left. Its upper tile covers the lower one, so no pair is free in place and
  // the shuffle has to move them.
  S.gone = S.gone.map((_, i) => i !== under && i !== over);
  S.faces.fill(7);
  assert.ok(!engine.remove(S, under, over) && !engine.remove(S, over, over));
  assert.ok(engine.reshuffle(S, seeded(1)));
  assert.ok(engine.freePairs(S)[0].includes(under) && S.gone[over]);
});

test("a stored deal is resumed only if all its steps can be undone", () => {
  // A removal, a shuffle and another removal put both kinds of step in the history.
  const { solution, ...S } = engine.deal("small", seeded(1));
  engine.remove(S, ...solution[0]);
  engine.reshuffle(S, seeded(2));
  engine.remove(S, ...engine.freePairs(S)[0]);
  assert.deepEqual(readDeal({ ...S }, null), { ...S, daily: null, timed: false });
  // Every plain object inherits `toString`, so a bare lookup of that layout would find something.
  // With an empty history, the missing tiles have no step that brings them back.
  const damage = [
    { layout: "medium" },
    { layout: "toString" },
    { faces: S.faces.map((_, i) => i % 42) },
    { history: [] },
    { history: [{ pair: solution[5] }] },
    { history: [{ faces: [], gone: [] }] },
  ];
  for (const more of damage) assert.equal(readDeal({ ...S, ...more }, null), null);
});

// The faces depend on the number and order of random draws in dealing. One draw more or less can
// change the board of a day.
test("a day's deal never changes", () => {
  const { faces } = engine.deal("medium", daily("mahjong", "2026-11-20").rng);
  assert.deepEqual(faces.slice(-12), [39, 22, 9, 40, 17, 26, 18, 2, 7, 9, 33, 12]);
});
