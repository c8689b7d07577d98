/*
 * Tests the battle rules through the engine's public methods, with fixed seeds so that exact
 * numbers can be expected. Battles run on a straight path down column 5, where the distance along
 * the path equals the row. `shot` checks single hits on hand-made enemies, and `playOut` runs a
 * battle to its end.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import type { Battle } from "./battle";
import { TdEngineFactory } from "./engine";
import { MAP_IDS, pathOf, waveDraws } from "./maps";
import { fortified } from "./test-battles";
import type { Kind } from "./towers";

const engine = TdEngineFactory();
/**
 * A walk goes down at least one of its 14 rows before a sideways run and stops at the bottom, so
 * it has at most 13 runs. Asking for 14 forces the straight fallback.
 */
const straight = engine.genPath(rng(1), { minTurns: 14 });

test("the six maps never change, and every path is valid", () => {
  assert.deepEqual(
    MAP_IDS.map(pathOf).map((path) => [path.length, path[0].c, path[path.length - 1].c]),
    [
      [50, 2, 7],
      [46, 2, 1],
      [46, 8, 5],
      [53, 3, 3],
      [28, 1, 4],
      [64, 8, 9],
    ],
  );
  for (let seed = 1; seed < 300; seed++) {
    assert.equal(engine.validatePath(engine.genPath(rng(seed))), null);
  }
  assert.deepEqual(
    straight.map(({ c }) => c),
    new Array(15).fill(5),
  );
  assert.equal(engine.validatePath(straight.filter(({ r }) => r !== 1)), "پرش در گام 1");
});

test("waves have the expected strength and swarms, and prices round halves up", () => {
  assert.deepEqual([1, 7, 20].map(engine.waveBudget), [
    { hp: 132, count: 6 },
    { hp: 2005, count: 43 },
    { hp: 40552, count: 28 },
  ]);
  const groups = [7, 8, 9].map(
    (wave) => engine.waveComposition(wave, waveDraws("m1", null, wave)).length,
  );
  assert.deepEqual(groups, [4, 3, 4]);
  const prices = (["cannon", "frost", "tesla"] as const).flatMap((kind) =>
    [0, 1].map((level) => engine.upgradeCost(kind, level)),
  );
  assert.deepEqual(prices, [104, 196, 86, 162, 140, 264]);
});

/** Fires a new tower once at armoured enemies, each the given distance down a straight path. */
function shot(kind: Kind, places: number[]): [damage: number[], Battle] {
  const S = engine.createGame({ path: straight });
  engine.build(S, 5, 4, kind);
  S.enemies = places.map((t, id) => ({
    id,
    type: "armor",
    t,
    hp: 100,
    max: 100,
    sp: 1,
    ar: 0.15,
    slow: 0.6,
    slowT: 0.1,
  }));
  // A step of 0 moves nobody and lets no slowing run out, but a new tower has a cooldown of 0 and
  // still fires.
  engine.step(S, 0);
  return [S.enemies.map(({ hp }) => Number((100 - hp).toFixed(3))), S];
}

test("each kind of tower hits the enemy that has come farthest, in its own way", () => {
  assert.deepEqual(shot("archer", [5, 6, 6, 9])[0], [0, 4.125, 0, 0]);
  // The enemy at 7.9 is out of range as a target, but only 0.9 cells from the one at 7, so it
  // takes the splash share: 0.6 x 25.5 = 15.3.
  assert.deepEqual(shot("cannon", [5.5, 7, 7.9])[0], [0, 25.5, 15.3]);
  // The enemy at 5.3 is 1.7 cells from the target, beyond the reach of about 1.61. The one at 6.5
  // is near enough, but those at 5.5 and 6 come earlier in the list and use up the chain.
  assert.deepEqual(shot("tesla", [5.3, 5.5, 7, 6, 6.5])[0], [0, 15.912, 22.1, 15.912, 0]);
  const [{ slow, slowT }] = shot("frost", [6])[1].enemies;
  assert.deepEqual([slow, slowT], [0.6, 1.6]);
});

function playOut(S: Battle): Battle {
  while (!S.over) {
    // Refused while a wave is running, so it can be called before every step.
    engine.startWave(S, waveDraws("m1", null, S.wave + 1));
    engine.step(S, 0.05);
  }
  return S;
}

test("without towers, the third wave is lost; with many, all are won, even if resumed in a wave", () => {
  const bare = playOut(engine.createGame({ path: straight }));
  assert.deepEqual([bare.wave, bare.lives, bare.money, engine.stars(bare)], [3, 0, 264, 0]);

  const S = fortified(19, 40, 4);
  engine.startWave(S, () => 0);
  while (S.time < 6) engine.step(S, 0.05);
  const saved = JSON.parse(JSON.stringify(engine.snapshot(S)));
  for (const damage of [
    { lives: 0 },
    { path: straight.slice(1) },
    { towers: [{ ...S.towers[0], level: 5 }] },
  ]) {
    assert.equal(engine.restore({ ...saved, ...damage }), null);
  }
  // Both must reach the same end, so a snapshot has to keep everything that affects the fight.
  assert.deepEqual(playOut(engine.restore(saved) ?? assert.fail()), playOut(S));
  assert.deepEqual(
    [18, 17, 10, 9].map((lives) => engine.stars({ ...S, lives })),
    [3, 2, 2, 1],
  );
});
