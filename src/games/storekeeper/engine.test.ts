/*
 * Tests the warehouse puzzle's engine from the outside: generated levels are solved and played
 * through, one fixed seed is compared with its known result, and a small hand-made level checks
 * steps, dead ends, stars and the restoring of stored games.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { StorekeeperEngineFactory } from "./engine";

const { build, generate, off, ORDER, restore, snap, solve, stars, start, step, stuck, walk, won } =
  StorekeeperEngineFactory();

/**
 * Cells count from 0 at the top left, six to a row, so the goals are 14 and 22.
 */
const map = ["######", "#    #", "# .  #", "#   .#", "######"].join("");
const lv = {
  size: "small" as const,
  w: 6,
  h: 5,
  map,
  goals: [14, 22],
  boxes: [8, 9],
  player: 7,
  best: 1,
};

test("generator and solver agree on the fewest pushes, and the solution can be played", () => {
  for (const size of ORDER) {
    for (let seed = 1; seed <= 4; seed++) {
      const level = generate(size, rng(seed)) ?? assert.fail();
      const play = start(level);
      for (const [box, direction] of solve(level, level.boxes, level.player)?.path ?? []) {
        // To push a crate, the keeper must stand on the opposite side of it, one step against the
        // direction of the push.
        const way =
          walk(level, play.boxes, play.player, box - off(level, direction)) ?? assert.fail();
        for (const next of way) assert.equal(step(level, play, next), "move");
        assert.equal(step(level, play, direction), "push");
      }
      assert.deepEqual([won(level, play), play.pushes], [true, level.best]);
      assert.equal(solve(level, level.boxes, level.player, 3), null);
    }
  }
});

test("a day's warehouse never changes", () => {
  const level = build("medium", rng("tavrin|storekeeper|2026-12-26"));
  // Any change to the order or number of random draws shows up here.
  assert.equal(
    [level?.goals, level?.boxes, level?.player, level?.best].join(" "),
    "18,19,51 35,44,52 27 16",
  );
});

test("two crates in a row don't move, only corners are dead ends, and stars have their limits", () => {
  const play = start(lv);
  assert.deepEqual([step(lv, play, 0), step(lv, play, 1)], ["wall", "blocked"]);
  // A refused step still turns the keeper, but moves nothing and counts nothing.
  assert.deepEqual(play, { ...start(lv), face: 1 });
  // Cell 10 is a corner; 9 lies along a wall but not in a corner; 22 is a corner with a goal.
  assert.deepEqual(
    [10, 9, 22].map((box) => stuck(lv, start(lv), box)),
    [true, false, false],
  );
  assert.deepEqual([stars(14, 14), stars(17, 14), stars(18, 14), stars(10, 8)], [3, 2, 1, 2]);
});

test("a damaged puzzle is refused, a damaged undo entry is dropped", () => {
  const entry = snap(start(lv));
  const saved = { lv, ...start(lv), stack: [null, [[8, 8], 7, 0, 0, 0], entry] };
  assert.deepEqual(restore(saved)?.stack, [entry]);
  // Opens the outer wall at cell 11, the right end of the second row.
  const holed = { ...lv, map: `${map.slice(0, 11)} ${map.slice(12)}` };
  for (const fault of [
    { lv: holed },
    { face: 4 },
    { player: 8 },
    { boxes: [8, 0] },
    { moves: -1 },
  ]) {
    assert.equal(restore({ ...saved, ...fault }), null);
  }
});
