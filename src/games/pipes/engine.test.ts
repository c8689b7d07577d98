/*
 * Checks the rules of the pipes game through the object that the factory returns. Generated
 * puzzles come from fixed seeds, so a failure can be repeated. The water is checked on small
 * boards written by hand, where wet tiles and leaks can be counted by eye.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { PipesEngineFactory } from "./engine";

const pipes = PipesEngineFactory();
const { N, E, S, W, SIZES, flow, fillDelays, generate, stars, valid } = pipes;

/** A 3 x 3 board whose middle row is one pipe, closed at both ends. */
const ROW = [0, 0, 0, E, E | W, W, 0, 0, 0];
const STRAIGHT = new Array(9).fill(0);

test("every puzzle connects all tiles without a loop, and its taps solve it", () => {
  for (const n of SIZES) {
    for (let seed = 1; seed <= 40; seed++) {
      const puzzle = generate(n, rng(seed));
      assert(puzzle);
      const { base, rot, par } = puzzle;
      // Adds the missing taps to each tile's turns; a straight pipe turned 3 times needs 1 more
      // and ends at 4, which looks like 0.
      const turned = rot.map((turn, i) => turn + pipes.taps(base[i], turn));
      const ends = base.reduce((sum, mask) => sum + pipes.degree(mask), 0);
      // A tree over n * n tiles has n * n - 1 joints with two ends each, so 48 ends for n = 5. As
      // all tiles are also wet, this rules out a loop.
      assert.equal(ends, 2 * (n * n - 1));
      assert(pipes.won(n, base, turned) && !pipes.won(n, base, rot) && par >= n);
      assert.equal(
        par,
        turned.reduce((sum, turn, i) => sum + turn - rot[i], 0),
      );
    }
  }
});

test("a seed always gives the same puzzle", () => {
  const puzzle = generate(5, rng("tavrin|pipes|2026-12-26"));
  assert(puzzle);
  const answer = puzzle.base.map((mask) => mask.toString(16)).join("");
  assert.equal(answer, "2c6c4695553c5792bd782a938");
  assert.equal(`${puzzle.rot.join("")} ${puzzle.par}`, "2303311101303010232223100 31");
});

test("water runs from the middle, and an open end leaks while it is wet", () => {
  const { wet, dist, from, count, leaks } = flow(3, ROW, STRAIGHT);
  assert.deepEqual([count, leaks], [3, 0]);
  assert.deepEqual([dist[3], dist[4], dist[5]], [1, 0, 1]);
  assert.deepEqual([from[3], from[4], from[5]], [1, -1, 3]); // through the right and the left side
  assert(!wet[0]);
  const turned = [0, 0, 0, 0, 1, 0, 0, 0, 0]; // the middle tile now opens up and down
  assert.deepEqual([flow(3, ROW, turned).count, flow(3, ROW, turned).leaks], [1, 2]);
  // Only the middle tile's left end leaks; tile 1 is dry, so its open end doesn't count.
  assert.equal(flow(3, [0, S, 0, 0, E | W, W, 0, 0, 0], STRAIGHT).leaks, 1);
});

test("new water fills ring by ring", () => {
  const dist = [0, 1, 2, 3, 4, -1];
  const after = { dist, wet: dist.map((d) => d >= 0), from: dist, count: 5, leaks: 0 };
  // Tile 5 was wet and is now dry, so it gets no delay. The nearest new tile is 2 steps away, and
  // its ring starts at 0.
  const before = [true, true, false, false, false, true];
  assert.deepEqual(fillDelays(before, after, 70), [0, 0, 0, 70, 140, 0]);
  assert.deepEqual(fillDelays(after.wet, after, 70), [0, 0, 0, 0, 0, 0]);
});

test("stars are lost beyond the fewest turns, and beyond half as many again", () => {
  assert.deepEqual([stars(5, 5), stars(8, 5), stars(9, 5)], [3, 2, 1]);
});

test("a saved game is refused if it is damaged or could never be won", () => {
  const puzzle = generate(5, rng(1));
  assert(puzzle);
  const game = { ...puzzle, locked: puzzle.base.map(() => false), moves: 3, more: "kept" };
  assert(valid(game));
  const first = <T>(entry: T, list: unknown[]) => [entry, ...list.slice(1)];
  // Each entry spoils one field. A board of nothing but N has valid masks, yet it can't be won.
  const damaged: object[] = [
    { n: 6 },
    { base: first(0, game.base) },
    { base: game.base.map(() => N) },
    { base: game.base.slice(1) },
    { rot: first(4, game.rot) },
    { locked: first("no", game.locked) },
    { moves: -1 },
    { par: null },
  ];
  for (const part of damaged) assert(!valid({ ...game, ...part }), JSON.stringify(part));
  assert(!valid(null));
});
