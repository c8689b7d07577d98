/*
 * Plays whole steps through the functions that the factory returns, and checks the events and the
 * arena afterwards. All tests share one engine and therefore its grids; `step` rebuilds the body
 * grid when it belongs to another arena. Most cases start from `bare`, which leaves only the
 * snakes and food that matter.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import type { Arena, Snake } from "./arena";
import { WrigglersEngineFactory } from "./engine";

const engine = WrigglersEngineFactory();

/** An arena without food, and with at most one bot. */
function bare(level: string, bot?: [x: number, y: number, ang: number, len: number]): Arena {
  // `baseFood` keeps its 420 from the new game, so `step` sows no pellets into the emptied list.
  const S = { ...engine.newGame(1, level), food: [] };
  for (const snake of S.snakes.slice(1)) {
    Object.assign(snake, { alive: false, wait: 9999 } satisfies Partial<Snake>);
  }
  if (bot) S.snakes[1] = engine.makeSnake(S, ...bot, true);
  return S;
}

test("a day's arena starts with four draws per pellet, and keeps up its pellets and bots", () => {
  const seed = hash32("tavrin|wrigglers|2026-11-20");
  const S = engine.newGame(seed, "medium");
  const draws = rng(seed);
  for (const { x, y, v, c } of S.food) {
    // 1470 is R - 30. The draws must come in the order of the engine: distance, angle, value,
    // colour.
    const distance = 1470 * Math.sqrt(draws());
    const angle = 2 * Math.PI * draws();
    const place = [distance * Math.cos(angle), distance * Math.sin(angle)];
    assert.deepEqual([x, y, v, c], [...place, 1 + draws.int(3) / 2, draws.int(8)]);
  }
  // At 2.5 units a step, the wall is less than 600 steps away; the bots play on after the player's
  // death.
  for (let i = 0; i < 3600; i++) engine.step(S);
  assert(S.over, "straight on leads into the wall");
  assert.equal(S.food.filter(({ k }) => k === 0).length, 420);
  assert(
    S.snakes.some(({ len }) => len > 90),
    "bots find food and survive",
  );
});

test("a coil is harmless, and boost ends below a length of 12", () => {
  const S = bare("easy");
  // The 64 points span 378 units, but the head's circle measures only about 266, so the body
  // overlaps itself.
  S.snakes[0].len = 100;
  for (let i = 0; i < 400; i++) engine.step(S, { aim: null, turn: 1, boost: false });
  assert(!S.over);
  // The first boost costs 3.2 / 60, which leaves about 11.947, too little for a second.
  S.snakes[0].len = 12;
  const boosts = [1, 2].map(() => {
    engine.step(S, { aim: null, turn: 0, boost: true });
    return S.snakes[0].boost;
  });
  assert.deepEqual(boosts, [true, false]);
});

test("two heads that collide both die, the kill counts, and the bot returns after 89 steps", () => {
  // The heads face each other. After one step they are 11 apart, less than their two radii of
  // about 8.6 together.
  const S = bare("easy", [0, -16, Math.PI / 2, 10]);
  assert.deepEqual(engine.step(S), ["die", "botdie", "kill"]);
  while (!S.snakes[1].alive) engine.step(S);
  assert.deepEqual([S.t, S.kills], [90, 1]);
});

test("a bot prefers food ahead, a hard one cuts the player off, and dodges a body", () => {
  function aimOf(S: Arena): number {
    // `step` raises `t` first, so `t` plus the id is 60, a multiple of 10, 6 and 4.
    S.t = 59 - S.snakes[1].id; // it decides in the next step, on every level
    engine.step(S);
    return S.snakes[1].ctl.aim;
  }
  const fed = bare("medium", [600, 0, 0, 10]);
  // Behind the bot, 2 * 0.4 / (70 + 30) = 0.008 loses to 1 / (70 + 30) = 0.01 ahead.
  engine.addFood(fed, 530, 0, 2, 0);
  engine.addFood(fed, 670, 0, 1, 0);
  assert.equal(aimOf(fed), 0);
  // At a distance of 400, the bot aims 50 + 0.45 * 400 = 230 units ahead of the player, who is
  // heading up.
  assert.equal(aimOf(bare("hard", [-400, 0, 0, 20])), Math.atan2(-230, 400));

  // This bot is too short to hunt, so it wants the food. The player's body, at x = 0 from y = 0 to
  // 54, is in its way.
  const blocked = bare("hard", [-100, 30, 0, 10]);
  engine.addFood(blocked, 100, 30, 1, 0);
  assert(Math.abs(aimOf(blocked)) >= 0.45);
});

test("a saved arena is restored as it was saved, and a damaged one is refused", () => {
  const S = engine.newGame(5, "hard");
  for (let i = 0; i < 100; i++) engine.step(S);
  const saved = JSON.parse(JSON.stringify(engine.snapshot(S)));
  assert.deepEqual(engine.snapshot(engine.restore(saved) ?? assert.fail()), saved);
  for (const damage of [
    { level: "easy" },
    { food: [[1, null, 1]] },
    { snakes: [...saved.snakes].reverse() },
  ]) {
    assert.equal(engine.restore({ ...saved, ...damage }), null);
  }
});
