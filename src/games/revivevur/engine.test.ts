/*
 * Tests the rules, odds and bots of the dice game through one shared engine. The engine's
 * functions take the game as an argument and change it in place, so tests build a fresh game or
 * clone one before trying two outcomes. All chance comes from seeded generators, which makes every
 * run repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { hash32, rng } from "../../core/random";
import { RevivevurEngineFactory } from "./engine";
import { regionToward } from "./layout";
import type { War } from "./rules";

const engine = RevivevurEngineFactory();
const { LEVELS, pwin } = engine;

const count = (list: number[], item: number) => list.filter((one) => one === item).length;

/** Plays a game to its end, with bots of a level on all sides. */
function playOut(S: War, level: (typeof LEVELS)[number], random: () => number): War {
  // A negative winner means that the game is still going. It ends even if no side conquers the
  // map, because the last round decides it.
  while (S.winner < 0) {
    const move = engine.think(S, level, random);
    if (move) assert(engine.attack(S, ...move, random));
    else engine.endTurn(S, random);
    assert(engine.valid(S));
  }
  return S;
}

test("every map is dealt fairly and connected, and arrow keys reach every region", () => {
  // Gives [1, 0], [0, 1], [-1, 0] and [0, -1]; rounding removes the tiny remainders of the cosine.
  const arrows = [0, 1, 2, 3].map((k) => [Math.round(Math.cos((k * Math.PI) / 2)), (2 - k) % 2]);
  for (let seed = 1; seed <= 60; seed++) {
    // The seeds run through two, three and four sides in turn.
    const S = engine.newGame(2 + (seed % 3), rng(seed));
    assert(engine.valid(S) && S.n >= 24 && S.n <= 32, `seed: ${seed}`);
    const spots = engine.centers(S);
    // The centre at index i must lie in region i, since the checks below look regions up by that
    // index.
    assert.deepEqual(
      spots.map((cell) => S.cells[cell]),
      [...S.dice.keys()],
    );
    for (let side = 0; side < S.sides; side++) {
      assert.equal(count(S.owner, side), S.n / S.sides);
      const dice = S.dice.reduce((sum, more, i) => sum + (S.owner[i] === side ? more : 0), 0);
      // Each side gets two dice per region on average: with 24 regions and three sides, 8 regions
      // and 16 dice.
      assert.equal(dice, (2 * S.n) / S.sides);
    }
    for (let region = 0; region < S.n; region++) {
      const piece = new Set([spots[region]]);
      // A Set also visits members added during the loop, so it serves as the queue of a flood
      // fill. If the fill finds fewer cells than the region has, the region is in pieces.
      for (const cell of piece) {
        for (const next of engine.NB[cell]) if (S.cells[next] === region) piece.add(next);
      }
      assert.equal(piece.size, count(S.cells, region), `seed: ${seed}, region: ${region}`);
    }
    const middles = spots.map((cell) => {
      const [x, y] = engine.px(cell);
      return { x, y };
    });
    const reached = new Set([0]);
    // The same growing Set, now following arrow keys from region 0.
    for (const region of reached) {
      for (const arrow of arrows) reached.add(regionToward({ middles }, region, arrow));
    }
    assert.equal(reached.size, S.n, `seed: ${seed}`);
  }
});

test("the odds are those of real dice", () => {
  // Two dice against two tie in 146 of 1296 rolls; the attacker wins half of the rest, 575 / 1296
  // = 0.4437.
  const table = { "2 1": 0.838, "2 2": 0.4437, "3 3": 0.4536, "4 2": 0.9392, "8 8": 0.4711 };
  for (const [dice, chance] of Object.entries(table)) {
    const [a, b] = dice.split(" ").map(Number);
    assert(Math.abs(pwin(a, b) - chance) < 5e-5, dice);
  }
  // A single die can't attack, no defending dice means certain success, and counts above 8 are
  // treated as 8.
  assert.deepEqual([pwin(1, 1), pwin(2, 0), pwin(99, 8)], [0, 1, pwin(8, 8)]);
});

/** A game in which side 0 holds everything except what `change` gives to others. */
function war(sides: number, change: (S: War) => void): War {
  const S = engine.newGame(sides, rng(7));
  S.owner.fill(0);
  S.dice.fill(1);
  change(S);
  return S;
}

test("the defender wins a tie, a win moves all dice but one, and the last region ends the game", () => {
  const S = war(2, (S) => {
    S.owner[S.adj[0][0]] = 1;
    S.dice[0] = 8;
  });
  const target = S.adj[0][0];
  const tie = engine.clone(S);
  // The roll is passed in, so the outcome is fixed: 1 + 2 only equals 3 and the attacker drops to
  // one die, while 1 + 3 beats it and moves seven of the eight dice.
  assert(!engine.resolve(tie, 0, target, { a: [1, 2], d: [3] }).win);
  assert.deepEqual([tie.dice[0], tie.dice[target], tie.owner[target], tie.winner], [1, 1, 1, -1]);
  engine.resolve(S, 0, target, { a: [1, 3], d: [3] });
  assert.deepEqual([S.dice[0], S.dice[target], S.winner, S.capped], [1, 7, 0, false]);
  assert(engine.valid(S) && !engine.attacks(S).length && !engine.endTurn(S, rng(1)));
});

test("new dice fill the regions, the rest go to the reserve, and a side without regions is skipped", () => {
  // Side 1 owns nothing, so the turn goes from 0 straight to 2. Region 0 has room for one die and
  // the reserve stops at 64. Side 2 then has 4 + 1 dice: two fill region 5 from 6 to 8, and three
  // are kept.
  const S = war(3, (S) => {
    S.dice.fill(8);
    S.owner[5] = 2;
    S.dice[5] = 6;
    S.dice[0] = 7;
    S.reserve = [60, 0, 4];
  });
  const end = engine.endTurn(S, rng(1));
  assert.deepEqual([end?.placed, end?.kept, S.turn, S.round], [[0], 64, 2, 1]);
  assert.deepEqual(engine.endTurn(S, rng(1)), { side: 2, gain: 1, placed: [5, 5], kept: 3 });
  assert.deepEqual([S.turn, S.round], [0, 2]);
});

test("after the last round regions decide, then dice, then the order of the sides", () => {
  const halves = (S: War) => {
    S.owner = S.owner.map((_, region) => (region < S.n / 2 ? 0 : 1));
    // Side 1 is the last to move in round 60, so ending its turn takes the game past the limit.
    Object.assign(S, { turn: 1, round: 60 });
    S.dice.fill(8);
  };
  const cases: [number, (S: War) => void][] = [
    [1, (S) => S.owner.fill(1, 1)],
    [1, (S) => S.reserve.fill(0) && S.dice.fill(1, 0, S.n / 2)],
    [0, () => {}],
  ];
  for (const [winner, change] of cases) {
    const S = war(2, halves);
    change(S);
    engine.endTurn(S, rng(1));
    assert.deepEqual([S.winner, S.capped, S.round], [winner, true, 61]);
    assert(engine.valid(S));
  }
});

test("a damaged game is refused", () => {
  // Some of these values are fine in another state: round 61 is valid once the game has ended at
  // the limit, but not while it is under way. Even the order of the neighbours counts.
  const damages: Partial<Record<keyof War, unknown>>[] = [
    { adj: engine.newGame(2, rng(7)).adj.map((others) => [...others].reverse()) },
    { cells: new Array(460).fill(0) },
    { dice: [] },
    { reserve: [0, 65] },
    { round: 61 },
    { capped: true },
    { winner: 0 },
    { turn: 0.5 },
    { n: 1e9 },
  ];
  const S = engine.newGame(2, rng(7));
  // Shows that the undamaged game passes, so each refusal below is due to its one changed field.
  assert(engine.valid(S));
  for (const damage of damages) {
    assert(!engine.valid({ ...S, ...damage }), Object.keys(damage).join());
  }
  assert(!engine.valid(null) && !engine.valid([]));
});

test("a daily is the same game for everyone", () => {
  const { rng: random } = daily("revivevur", "2026-11-20");
  const S = engine.newGame(4, random);
  const start = [S.n, hash32(JSON.stringify([S.cells, S.owner, S.dice]))];
  const ends = LEVELS.map((level) => {
    const { round, moves, winner } = playOut(engine.clone(S), level, rng(level));
    return [round, moves, winner];
  });
  assert.deepEqual(start, [24, 3365829050]);
  // Rounds, moves and winner for each level. An added, dropped or reordered random draw, in the
  // rules or in a bot, can change them.
  assert.deepEqual(ends, [
    [19, 104, 0],
    [10, 146, 2],
    [13, 187, 3],
  ]);
});
