/*
 * Checks the falling-block rules by putting a game into an exact position, making one move or a
 * few ticks, and comparing the state after it. It covers the order of pieces, kicks, lock delay,
 * soft drops, scoring and the ways a game ends.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { drawSeed } from "../../game-kit/rules/draws";
import { BlockDropEngineFactory } from "./engine";
import { flashOf } from "./flashes";
import { beforeClear } from "./test-wells";

const engine = BlockDropEngineFactory();

test("a daily's pieces come in shuffled bags of seven, even across a save", () => {
  const seed = drawSeed(rng("tavrin|blockdrop|2026-11-20"));
  let S = engine.create("sprint", seed);
  const met: number[] = [];
  while (met.length < 21) {
    met.push(S.cur.t);
    engine.hardDrop(S);
    // Emptying the grid keeps 21 dropped pieces from piling up to the top, while the queue and the
    // draws go through a restore each time.
    S = engine.restore({ ...S, grid: S.grid.map(() => 0) }) ?? assert.fail();
  }
  const draws = rng(seed);
  assert.deepEqual(
    met,
    [1, 2, 3].flatMap(() => draws.shuffle([0, 1, 2, 3, 4, 5, 6])),
  );
});

test("a rotation kicks the piece off walls and the floor, in both directions", () => {
  for (const [from, dir, to] of [
    [{ t: 5, r: 1, x: -1, y: 5 }, 1, { t: 5, r: 2, x: 0, y: 5 }],
    [{ t: 5, r: 1, x: -1, y: 5 }, -1, { t: 5, r: 0, x: 0, y: 5 }],
    [{ t: 5, r: 0, x: 3, y: 20 }, 1, { t: 5, r: 1, x: 2, y: 19 }],
    [{ t: 5, r: 0, x: 3, y: 20 }, -1, { t: 5, r: 3, x: 4, y: 19 }],
    [{ t: 0, r: 0, x: 3, y: 20 }, 1, { t: 0, r: 1, x: 4, y: 18 }],
    [{ t: 0, r: 1, x: -2, y: 5 }, -1, { t: 0, r: 0, x: 0, y: 5 }],
    [{ t: 3, r: 0, x: 3, y: 20 }, 1, { t: 3, r: 0, x: 3, y: 20 }],
  ] as const) {
    // In the last row the piece has nothing to turn: `rotate` still reports success and leaves it
    // where it is.
    const S = { ...engine.create("sprint", 1), cur: { ...from } };
    assert(engine.rotate(S, dir));
    assert.deepEqual(S.cur, to);
  }
});

test("moving a resting piece delays its lock at most fifteen times", () => {
  const S = engine.create("sprint", 1);
  S.cur.y = engine.ghostY(S);
  let shifts = 0;
  // Each tick adds 0.3 s of the 0.5 s delay. Fifteen moves set it back to 0; the sixteenth
  // doesn't, so the next tick reaches 0.6 s and locks.
  while (engine.tick(S, 0.3, false).length === 0) engine.move(S, shifts++ % 2 ? 1 : -1);
  assert.equal(shifts, 16);
});

test("a short soft drop just before the piece falls moves it only one row", () => {
  const S = engine.create("sprint", 1);
  engine.tick(S, 0.9, false);
  // A soft drop takes 0.05 s a row at level 1. The 0.9 s already gathered is cut to 0.05, so the
  // piece falls one row instead of eighteen.
  engine.tick(S, 1 / 60, true);
  assert.deepEqual([S.cur.y, S.score], [2, 1]);
});

test("a clear scores by the level before it, with bonuses for repeated fours and combos", () => {
  for (const [rows, before, points, after] of [
    [4, {}, 800, { b2b: true, level: 1 }],
    [4, { b2b: true, combo: 0 }, 1250, { b2b: true, level: 1 }],
    [4, { b2b: true }, 1200, { b2b: true, level: 1 }],
    [2, { b2b: true, lines: 19, level: 2 }, 600, { b2b: false, level: 3 }],
  ] as const) {
    // The second row gives 1.5 × 800 + 50 = 1250. The last gives 300 × 2 = 600, as the level rises
    // to 3 only after scoring.
    const S = { ...beforeClear("marathon", rows), ...before };
    assert.equal(engine.hardDrop(S)?.points, points);
    assert.deepEqual({ b2b: S.b2b, level: S.level }, after);
  }
  assert.deepEqual(flashOf([19, 21], 0).drop.slice(18), [2, 2, 2, 1]);
});

test("a game ends at its goal, on a lock above the board, or when a held piece has no room", () => {
  const won = { ...beforeClear("sprint", 1), lines: 39 };
  assert(engine.hardDrop(won)?.won);
  assert.equal(engine.hardDrop(won), null);

  const high = { ...engine.create("sprint", 1), cur: { t: 3, r: 0, x: -1, y: 0 } };
  // This cell stops the piece while it is still wholly in the hidden rows.
  high.grid[20] = 1;
  assert(engine.hardDrop(high)?.over);

  const blocked = beforeClear("sprint", 1);
  blocked.grid[14] = 1;
  // The swap itself succeeds, so `hold` returns true even though it ends the game.
  assert(engine.hold(blocked) && blocked.over);
});
