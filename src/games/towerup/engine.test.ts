/*
 * Checks the tower rules by playing towers through the engine: the random draws of a day, the
 * limits of a drop, regrowth, and saving and resuming. `dropAt` overwrites the slider's speed and
 * time to land at an exact offset, so only the first test has to wait for the block with `aimIn`.
 * Towers from `perfectTower` share one default seed, on which the comparison with a resumed tower
 * relies.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { seeded } from "../../game-kit/rules/draws";
import { TowerUpEngineFactory } from "./engine";
import { dropAt, perfectTower } from "./test-towers";

const engine = TowerUpEngineFactory();

test("a day's tower draws its hue first, then a side and a speed for every floor", () => {
  const draws = rng("tavrin|towerup|2026-11-20");
  const tower = engine.newGame(rng("tavrin|towerup|2026-11-20"));
  assert.equal(tower.hue0, draws.int(360));
  // Seventy floors go past the speed limit: 115 + 2 * 63 is 241, so from floor 63 on the limit of
  // 240 applies.
  for (let floor = 0; floor < 70; floor++) {
    assert.equal(tower.cur.side, draws() < 0.5 ? -1 : 1);
    assert.equal(tower.cur.v, Math.min(240, 115 + 2 * floor) * (0.92 + 0.16 * draws()));
    engine.advance(tower, 7.3 * floor);
    engine.advance(tower, engine.aimIn(tower));
    assert.equal(engine.drop(tower)?.kind, "perfect");
  }
});

test("how far off a drop is perfect, is cut and misses", () => {
  const cases: [mode: string, offset: number, kind: string][] = [
    ["normal", 6, "perfect"],
    ["normal", -6.01, "cut"],
    ["hard", -3.5, "perfect"],
    ["hard", 3.51, "cut"],
    ["normal", 99.4, "cut"],
    ["normal", -99.5, "miss"],
  ];
  for (const [mode, offset, kind] of cases) {
    assert.equal(dropAt(perfectTower(0, mode), offset)?.kind, kind, `${mode} ${offset}`);
  }

  const tower = perfectTower(0);
  const first = dropAt(tower, 20);
  assert.deepEqual(first?.placed, { x: 10, z: 0, w: 80, d: 100 });
  assert.deepEqual(first?.cut, { x: 60, z: 0, w: 20, d: 100 });
  assert.deepEqual(dropAt(tower, -96)?.cut, { x: 10, z: -98, w: 80, d: 96 });
  dropAt(tower, 0);
  // The tolerance of 6 is checked before the limit for a miss, which would be 3.5 for a depth of
  // 4.
  assert.equal(dropAt(tower, 5)?.kind, "perfect", "though the top is only 4 deep");
});

test("from the third perfect drop on, the block grows back along its axis, and then across it", () => {
  const tower = perfectTower(1);
  dropAt(tower, 14);
  // The cut leaves a depth of 86. The third and fifth drops slide along x, where the block already
  // measures 100, so they add to the depth instead: 86, 92, 98, 100.
  const grown = [0, 0, 0, 0, 0, 0].map(() => dropAt(tower, 0)?.grew);
  assert.deepEqual(grown, [0, 0, 6, 6, 2, 0]);
  assert.deepEqual(engine.top(tower), { x: 0, z: 7, w: 100, d: 100 });
});

test("a resumed tower continues like an uninterrupted one, and a damaged one is refused", () => {
  const uninterrupted = perfectTower(5, "hard");
  engine.advance(uninterrupted, 0.4);
  const saved = JSON.parse(JSON.stringify(engine.snapshot(uninterrupted)));
  const resumed = engine.restore(saved, seeded(1)) ?? assert.fail("refused");
  assert.deepEqual(engine.curPos(resumed), engine.curPos(uninterrupted));
  // This drop makes both towers spawn another floor, so the comparison below also covers the
  // random numbers drawn after resuming.
  for (const tower of [resumed, uninterrupted]) dropAt(tower, 9);
  assert.deepEqual(engine.snapshot(resumed), engine.snapshot(uninterrupted));

  const [plinth] = saved.blocks;
  // In turn: no floor above the plinth, a side over 100, and an entry that is no block.
  const blocks = [[plinth], [plinth, { ...plinth, w: 100.5 }], [plinth, null]];
  const damages = [{ mode: "easy" }, { draws: 20_001 }, { cur: { ...saved.cur, side: 0 } }];
  for (const damage of [...damages, ...blocks.map((list) => ({ blocks: list }))]) {
    assert.equal(engine.restore({ ...saved, ...damage }, seeded(1)), null);
  }
});
