/*
 * Checks the rules by playing turns on small hand-made boards and comparing the board, the merges
 * and the score. The engine keeps no state of its own, so one serves all tests; `drop` changes the
 * game it is given, so each case builds a fresh one.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { drawSeed } from "../../game-kit/rules/draws";
import { type NumberDrop, NumberDropEngineFactory } from "./engine";

const engine = NumberDropEngineFactory();

/** Builds a board from its columns, each listed from the bottom up. */
const board = (...columns: number[][]) =>
  Array.from({ length: 35 }, (_, i) => columns[i % 5]?.[6 - Math.floor(i / 5)] ?? 0);
/**
 * The seed is fixed, so the blocks dealt later are the same in every run.
 */
const game = (g: number[], cur = 2): NumberDrop => ({ ...engine.newGame(0), g, cur });
/**
 * Neither column has equal blocks on top of each other, and side by side they share no value, so a
 * board made of them has no merge waiting.
 */
const TALL = [4, 8, 4, 8, 4, 8, 4];
const OTHER = [16, 32, 16, 32, 16, 32, 16];

test("a block absorbs all equal neighbours, and blocks that fall can merge too", () => {
  const cases: [
    before: number[][],
    cur: number,
    column: number,
    after: number[][],
    made: number[],
  ][] = [
    [[[2]], 2, 0, [[4]], [4]],
    [[[4], [2]], 2, 1, [[], [8]], [4, 8]],
    [[[2, 8, 4], [8], [16, 8]], 8, 1, [[2, 4], [64], [16]], [64]],
    // the merged block goes first, and absorbs the fallen 8 before that merges with the one below
    [[[8, 4, 8], [2]], 4, 1, [[8], [2, 16]], [8, 16]],
    // a block that has only fallen causes the next merge
    [[[2, 4, 2], [16]], 4, 1, [[4], [16, 8]], [8, 4]],
  ];
  // In the third case the 8 lands with equal blocks left, right and below, so it doubles three
  // times: 8 * 2 ** 3 = 64.
  for (const [before, cur, column, after, made] of cases) {
    const S = game(board(...before), cur);
    const turn = engine.drop(S, column);
    assert.deepEqual([S.g, turn?.steps.map(({ v }) => v)], [board(...after), made]);
    assert.equal(
      S.score,
      made.reduce((sum, v) => sum + v),
    );
  }
});

test("a full column takes no block, and filling the last cell ends the game unless it merges", () => {
  const crowded = () => board(TALL, OTHER, TALL, OTHER, TALL.slice(0, 6));
  const S = game(crowded());
  for (const column of [0, -1, 5, 0.5]) assert.equal(engine.drop(S, column), null);
  // The seed is compared too, so a refused drop must not use up a random draw.
  assert.deepEqual(S, game(crowded()));
  assert.equal(engine.drop(S, 4)?.over, true);
  assert.ok(!engine.valid(S));
  // The 8 lands on the 8 at the top of the column, and the 16 they make falls one row, which frees
  // the top cell.
  assert.equal(engine.drop(game(crowded(), 8), 4)?.over, false);
});

test("bigger blocks are dealt as the biggest on the board grows", () => {
  for (const [biggest, most] of [
    [0, 8],
    [64, 8],
    [128, 16],
    [512, 64],
    [4096, 64],
  ]) {
    const S = game(board([biggest]));
    // For 128 the exponent is 7 - 3 = 4, hence 16; for 4096 it is 9, held at 6, hence 64. A 64
    // comes up once in 21 draws on average, so 300 are ample.
    assert.equal(Math.max(...Array.from({ length: 300 }, () => engine.pick(S))), most);
  }
});

test("a damaged game is not resumed", () => {
  assert.ok(engine.valid(game(board([2]))));
  // In turn: a gap under a block, a value that is no power of two, a block too big to be dealt,
  // and no next block.
  for (const more of [{ g: board([0, 2]) }, { g: board([3]) }, { cur: 128 }, { next: 0 }]) {
    assert.ok(!engine.valid({ ...game(board([2])), ...more }));
  }
});

test("a day's game stays the same", () => {
  const S = engine.newGame(drawSeed(daily("numberdrop", "2026-11-20").rng));
  for (let i = 0; i < 120; i++) engine.drop(S, i % 5);
  // These numbers pin the order of the draws, the odds in `pick` and the merge order. A change to
  // any of them would alter the daily games.
  assert.deepEqual([S.score, S.drops, S.seed], [1260, 120, -1290707902]);
});
