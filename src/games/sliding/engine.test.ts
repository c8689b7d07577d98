/*
 * Checks that deals can be solved and are well mixed, that slides stay within a row or column, and
 * that damaged saves are refused. Solvability is tested by counting swaps, a different method from
 * the engine's inversions, so the two check each other.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { SlidingEngineFactory } from "./engine";

const { make, misplaced, restore, solvedTiles, step, tap } = SlidingEngineFactory();

/** True if the swaps that sort the tray and the gap's steps from home are both even or both odd. */
function canBeSolved(dealt: number[], n: number): boolean {
  const tiles = dealt.map((tile) => (tile || n * n) - 1);
  // This counts from the top left, though the gap's home is the bottom right. The two distances
  // add up to 2(n - 1), so they are both even or both odd. With just 7 and 8 exchanged, the count
  // is 4 plus one swap, which is odd: unsolvable.
  let count = (dealt.indexOf(0) % n) + Math.floor(dealt.indexOf(0) / n);
  for (let cell = 0; cell < n * n; cell++) {
    if (tiles[cell] === cell) continue;
    tiles[tiles.indexOf(cell)] = tiles[cell];
    tiles[cell] = cell;
    count++;
  }
  return count % 2 === 0;
}

test("every deal can be solved and is far from sorted; a day keeps its deal", () => {
  // The least numbers are 60 percent of the tiles, rounded up, as in make(): 4.8 becomes 5, and
  // 14.4 becomes 15.
  for (const [n, least] of [
    [3, 5],
    [4, 9],
    [5, 15],
  ]) {
    for (let seed = 1; seed <= 200; seed++) {
      const { tiles } = make(n, rng(seed));
      assert.ok(canBeSolved(tiles, n) && misplaced(tiles) >= least, tiles.join());
    }
  }
  assert.equal(
    make(4, rng("tavrin|sliding|2026-12-26")).tiles.join(" "),
    "0 11 1 14 10 9 3 12 2 13 8 7 6 15 4 5",
  );
});

test("a tap slides a whole line, and no step wraps around an edge", () => {
  const tray = { ...make(4, rng(1)), tiles: solvedTiles(4) };
  assert.deepEqual(
    tap(tray, 12).moved.map(({ tile }) => tile),
    [15, 14, 13],
  );
  // The gap is at cell 12. The steps aim at cell 11 in another row, at cell 16 outside the tray,
  // and in a direction that doesn't exist; the taps hit the gap itself and a cell out of line with
  // it.
  const refused = [step(tray, 1), step(tray, 0), step(tray, 7), tap(tray, 12), tap(tray, 5)];
  assert.deepEqual([refused.flatMap(({ moved }) => moved), tray.moves], [[], 3]);
  assert.deepEqual(step(tray, 2).moved, [{ tile: 9, from: 8, to: 12 }]);
  step(tray, 0);
  assert.ok(tap(tray, 15).won);
  assert.deepEqual(tap(tray, 14), { moved: [], won: false });
});

test("a damaged tray is refused", () => {
  const tray = make(3, rng(1));
  assert.deepEqual(restore(tray), tray);
  const faults = [
    { moves: 2.5 },
    { n: 4 },
    { tiles: [1, 1, 3, 4, 5, 6, 7, 8, 0] },
    { start: [1, 2, 3, 4, 5, 6, 8, 7, 0] },
  ];
  for (const fault of faults) assert.equal(restore({ ...tray, ...fault }), null);
});
