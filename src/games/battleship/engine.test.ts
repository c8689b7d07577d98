/*
 * Checks the battleship rules through the shared `engine` object, and `density`, `readLists` and
 * `isForeign` directly. The early tests fix exact cells and scores on small hand-made boards. The
 * later ones play whole games from seeded random numbers, so a failure can be repeated with the
 * same seed. `ROWS` is the usual hand-made fleet, and `copy` puts a value through JSON as storage
 * or a message would.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { LEVELS } from "../../game-kit/rules/levels";
import { density } from "./bot";
import { CELLS, FLEET } from "./fleet";
import { engine } from "./match";
import type { NetBattle } from "./net-battle";
import { isForeign, readLists, type ShotMessage } from "./net-shots";

/** A fleet with one ship in every other row, starting at the left edge. */
const ROWS = FLEET.map((len, slot) => ({ r: 2 * slot, c: 0, len, v: false }));
const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value));

/**
 * Builds what a bot knows when nothing has sunk yet: 2 marks a hit, 0 an untried cell.
 */
const knowing = (hits: number[]) => ({
  shots: CELLS.map((cell) => (hits.includes(cell) ? 2 : 0)),
  sunkCells: [],
  remaining: FLEET,
});

test("a fleet is five ships in the sea that don't touch, not even at a corner", () => {
  // The changed ship is the one of length 2. The ship above it covers 60 to 62, so in row 7 column
  // 4 is free, while column 3 touches cell 62 at a corner.
  const withLast = (change: object) => [...ROWS.slice(0, 4), { ...ROWS[4], ...change }];
  assert(engine.validFleet(withLast({ r: 7, c: 4 })));
  const broken = [
    { r: 7, c: 3 },
    { c: 9 },
    { r: 9, v: true },
    { len: 3 },
    { c: 0.5 },
    { c: "0" },
  ].map(withLast);
  for (const fleet of [...broken, null, ROWS.slice(1), [...ROWS.slice(1), null]]) {
    assert(!engine.validFleet(fleet));
  }
  for (let seed = 1; seed <= 50; seed++) assert(engine.validFleet(engine.randomFleet(rng(seed))));
  // With draws of 0 every ship is tried upright at cell 0. The second one always touches the
  // first, so all attempts run out.
  assert.throws(() => engine.randomFleet(() => 0), /fleet/);
});

test("a daily's fleet never changes", () => {
  const fleet = engine.randomFleet(rng("tavrin|battleship|2026-11-20"));
  // The ships come in the order of `FLEET`. One more, one less or a reordered draw in
  // `randomFleet` would change these cells.
  assert.deepEqual(
    fleet.map((ship) => engine.cellsOf(ship).join()),
    ["21,22,23,24,25", "50,51,52,53", "87,88,89", "72,73,74", "17,27"],
  );
});

test("a hit keeps the turn only if the rule is on, and nobody can fire around a wreck", () => {
  const battle = engine.newGame(ROWS, ROWS, "easy", true);
  // Cells 80 and 81 hold the shortest ship. The second 80 is a repeat, 92 touches the wreck at a
  // corner, and the miss at 93 passes the turn, so the shot at 0 is refused although a ship lies
  // there.
  const results = [80, 80, 81, 92, 93, 0].map((cell) => engine.playerFire(battle, cell)?.result);
  assert.deepEqual(results, ["hit", undefined, "sunk", undefined, "miss", undefined]);
  assert.deepEqual(engine.readBattle(copy(battle)), battle);
  const strict = engine.newGame(ROWS, ROWS, "easy", undefined);
  engine.playerFire(strict, 0);
  assert.equal(strict.turn, "ai");
});

test("the hard bot weighs possible positions, and the medium one follows up its hits", () => {
  const scores = (hits: number[], cells: number[]) =>
    cells.map((cell) => density(knowing(hits))[cell]);
  // In open water the score counts placements. Cell 44 is covered by 5+4+3+3+2 = 17 in each
  // direction, so 34; a corner has one per ship and direction, so 10.
  assert.deepEqual(scores([], [44, 55, 0]), [34, 34, 10]);
  assert.deepEqual(scores([44], [34, 45, 33]), [360, 360, 0]);
  assert.deepEqual(scores([44, 45], [43, 46, 34]), [6300, 6300, 0]);
  const cases = [
    [[0], [10, 1]],
    [
      [44, 45],
      [43, 46],
    ],
    [
      [8, 9, 77],
      [7, 7],
    ],
    [
      [9, 19, 20],
      [29, 29],
    ],
    [[], [0, 99]],
  ];
  for (const [hits, ends] of cases) {
    assert.deepEqual(
      [0, 0.99].map((draw) => engine.aiShot(knowing(hits), "medium", () => draw)),
      ends,
    );
  }
});

test("a better bot sinks a fleet in fewer shots", () => {
  const [easy, medium, hard] = LEVELS.map((level) => {
    let shots = 0;
    for (let seed = 1; seed <= 12; seed++) {
      const random = rng(seed);
      // The fleet uses the first draws of each seed, so all three levels face the same twelve
      // fleets.
      const board = engine.makeBoard(engine.randomFleet(random));
      for (; !engine.allSunk(board); shots++) {
        const cell = engine.aiShot(engine.knowledge(board), level, random);
        assert(engine.canFire(board, cell));
        engine.fire(board, cell);
      }
    }
    return shots;
  });
  assert(easy > medium && medium > hard, `${easy}, ${medium}, ${hard}`);
});

test("two phones finish their battle even if messages get lost and the phones restart", () => {
  for (let seed = 1; seed <= 8; seed++) {
    const random = rng(seed);
    const phones = [true, false].map((isHost) =>
      engine.netGame(engine.randomFleet(random), seed % 2 === 0, isHost),
    );
    // Hands a message to phone `to`, losing about 30% of them. The answer to a shot travels back
    // through the same function, so it can get lost too.
    const deliver = (to: number, message: ShotMessage | null): void => {
      if (!message || random() < 0.3) return;
      if (message.t === "reply") engine.netReply(phones[to], message.n, copy(message));
      else deliver(1 - to, engine.netAnswer(phones[to], message.n, message.i));
    };
    for (let step = 0; phones.some(({ winner }) => !winner); step++) {
      assert(step < 5000, "stuck");
      const at = random.int(2);
      deliver(1 - at, engine.netFire(phones[at], random.int(100)));
      // A finished battle can't be restored, so only a phone without a winner restarts.
      if (!phones[at].winner && random() < 0.05) {
        phones[at] = engine.readNetBattle(copy(phones[at])) ?? assert.fail("lost");
      }
      const theirs = readLists(copy(engine.netState(phones[1 - at]))) ?? assert.fail("unread");
      assert(!isForeign(phones[at], theirs));
      // Syncing repairs the losses: it applies the replies this phone missed, answers unanswered
      // shots and repeats its own unknown ones.
      for (const message of engine.netSync(phones[at], theirs)) deliver(1 - at, message);
    }
    const [winner, loser] = phones[0].winner === "me" ? phones : phones.reverse();
    assert.deepEqual([winner.out, winner.inn, loser.winner], [loser.inn, loser.out, "ai"]);
    // `ROWS` is a valid fleet but contradicts the replies that the loser received, so it is
    // refused.
    assert.equal(engine.netReveal(loser, ROWS), false);
    assert(engine.netReveal(loser, winner.me.ships));
  }
});

test("a reported wreck that doesn't match the hits is rejected", () => {
  const afterHit = (): NetBattle => {
    const battle = engine.netGame(ROWS, true, true);
    // Cells 8 and 10 are hit, and the shot at 9 is left waiting for its reply as number 2.
    for (const cell of [8, 10]) {
      engine.netFire(battle, cell);
      engine.netReply(battle, battle.out.length - 1, { i: cell, r: "hit" });
    }
    engine.netFire(battle, 9);
    return battle;
  };
  const takes = (cells?: number[]) => engine.netReply(afterHit(), 2, { i: 9, r: "sunk", cells });
  assert(takes([9, 8]));
  // In turn: no cells, a length no ship has, a ship running over the right edge, 7 never hit, 19
  // never hit, and a gap that leaves out the shot itself.
  for (const cells of [undefined, [9], [9, 10], [7, 8, 9], [9, 19], [8, 10]]) assert(!takes(cells));
});
