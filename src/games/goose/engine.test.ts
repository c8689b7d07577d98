/*
 * Tests the goose engine through the functions the factory returns. Short races are set up by
 * placing pawns directly, then a throw or a missed turn is played and the resulting state, steps
 * and events are compared. The last test plays whole races and also feeds impossible states to the
 * validity check.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { seeded } from "../../game-kit/rules/draws";
import { GooseEngineFactory, type GooseState } from "./engine";

const engine = GooseEngineFactory();
/**
 * Builds a race with the pawns on the given squares. A pawn on 0 counts as not having thrown yet,
 * so a 9 from there takes the shortcut. Fields in `more` win over the derived ones.
 */
const at = (pos: number[], more: Partial<GooseState> = {}): GooseState => ({
  ...engine.newGame(pos.length),
  pos,
  moved: pos.map((p) => p > 0),
  ...more,
});

test("the squares spiral inwards", () => {
  const rows = Array.from({ length: 8 }, (): number[] => []);
  for (let n = 0; n <= 63; n++) rows[engine.cell(n)[1]][engine.cell(n)[0]] = n;
  assert.deepEqual(rows.map(String), [
    "21,20,19,18,17,16,15,14",
    "22,43,42,41,40,39,38,13",
    "23,44,57,56,55,54,37,12",
    "24,45,58,63,62,53,36,11",
    "25,46,59,60,61,52,35,10",
    "26,47,48,49,50,51,34,9",
    "27,28,29,30,31,32,33,8",
    "0,1,2,3,4,5,6,7",
  ]);
});

test("where throws end, and what happens on the way", () => {
  // The direction survives a chain of geese: from 60 a throw of 12 goes 3 up to 63 and 9 back to
  // 54, a goose, then 12 further back to 42, the maze, which leads to 39.
  const cases: [from: number, a: number, b: number, to: number, events: string][] = [
    [0, 3, 6, 26, "nine"],
    [0, 4, 5, 53, "nine"],
    [1, 4, 5, 10, ""],
    [0, 2, 3, 10, "goose"],
    [0, 3, 3, 12, "bridge"],
    [55, 4, 4, 63, "win"],
    [56, 6, 6, 1, "bounce death"],
    [60, 6, 6, 39, "bounce goose maze"],
    [51, 4, 4, 51, "goose bounce goose"],
    [62, 2, 3, 49, "bounce goose goose"],
    [62, 1, 1, 62, "bounce"],
    [15, 2, 2, 19, "inn"],
  ];
  for (const [from, a, b, to, events] of cases) {
    const move = engine.play(at([from, 2]), a, b);
    assert.ok(move);
    const told = move.events.map(({ type }) => type).join(" ");
    // The last step must be the square in the new state, or the animated pawn would stop somewhere
    // else than the race says.
    assert.deepEqual([move.state.pos[0], move.steps.pop()?.n, told], [to, to, events]);
  }
});

test("the well holds for two turns, or until another pawn falls in", () => {
  const held = at([31, 28], { wait: [2, 0], trap: [31, 0] });
  assert.equal(engine.play(held, 1, 2), null);
  const once = engine.pass(held)?.state ?? held;
  assert.equal(engine.pass(once), null);
  assert.deepEqual(engine.pass({ ...once, turn: 0 })?.state.trap, [0, 0]);
  // Seat 1 throws 3 from 28 and lands on 31, so it takes over the wait and the trap while seat 0
  // is freed at once.
  const swap = engine.play(once, 1, 2);
  assert.deepEqual(swap?.events, [{ type: "well" }, { type: "free", seat: 0 }]);
  assert.equal(`${swap?.state.wait} ${swap?.state.trap}`, "0,2 0,31");
});

test("all states of real races are valid, and impossible ones are not", () => {
  // The fixed seed makes the 200 races, with two to four pawns, the same on each run.
  const random = seeded(3);
  for (let game = 0; game < 200; game++) {
    let S = engine.newGame(2 + (game % 3));
    while (S.winner < 0) {
      const move = engine.pass(S) ?? engine.play(S, ...engine.roll(random));
      assert.ok(move && engine.valid(move.state));
      S = move.state;
    }
  }
  // In order: a single pawn, a pawn on the goal without a winner, a winner who is not on the goal,
  // a wait above 2, a trap at the inn, a trap on another square than the pawn's, and a wait on a
  // plain square.
  const impossible = [
    at([1]),
    at([63, 1]),
    at([5, 1], { winner: 0 }),
    at([31, 1], { wait: [3, 0], trap: [31, 0] }),
    at([19, 1], { wait: [1, 0], trap: [19, 0] }),
    at([30, 1], { wait: [1, 0], trap: [31, 0] }),
    at([20, 1], { wait: [1, 0] }),
  ];
  assert.deepEqual(impossible.filter(engine.valid), []);
});
