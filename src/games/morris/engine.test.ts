/*
 * Exercises the rules, undo, the bot and the daily start through the object from the engine's
 * factory. The rule tests set up positions by hand and compare the moves or the result with fixed
 * values; the bot tests play on from a start position with seeded random numbers, so that each run
 * repeats the same game.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { POINTS } from "./board";
import { MorrisEngineFactory } from "./engine";
import type { MorrisState } from "./state";

const engine = MorrisEngineFactory();

/** A game with side 1 to move and no pieces left to place. */
function stateOf(first: number[], second: number[], more: Partial<MorrisState> = {}): MorrisState {
  const board = POINTS.map((point) => (first.includes(point) ? 1 : second.includes(point) ? 2 : 0));
  const state = { ...engine.newState("2p"), board, hand: [0, 0, 0], ...more };
  // The position itself counts as its first occurrence, as in a new game. The repeat case depends
  // on this: its eight slides return to the start twice, which brings the count from 1 to 3.
  return { ...state, reps: { [engine.key(state)]: 1 } };
}

test("the lines connect neighbouring points", () => {
  // Each of the 32 connections is listed at both of its ends.
  assert.equal(engine.ADJ.flat().length, 2 * 32);
  assert.deepEqual(
    [7, 10, 23].map((point) => engine.ADJ[point]),
    [
      [4, 6, 8],
      [3, 9, 11, 18],
      [14, 22],
    ],
  );
});

test("a mill takes a loose piece, or any piece if all are in mills", () => {
  const cases: [MorrisState, from: number, to: number, removals: number[]][] = [
    [stateOf([0, 1, 14, 6], [21, 22, 23, 16]), 14, 2, [16]],
    [stateOf([0, 1, 14, 6], [21, 22, 23]), 14, 2, [21, 22, 23]],
    [stateOf([0, 1, 14, 6], [21, 22, 23]), 1, 2, [-1]], // along its own line
    [stateOf([0, 1, 6], [21, 22, 16]), 6, 2, [16, 21, 22]], // three pieces fly
    [stateOf([0, 1, 6, 8], [21, 22, 16]), 6, 2, []],
    [stateOf([0, 1], [], { hand: [0, 1, 3] }), -1, 2, [-1]],
  ];
  // An empty list means that the step itself is illegal: with four pieces, 6 can't fly to 2. The
  // order of the removals matters too.
  for (const [{ board, hand }, from, to, removals] of cases) {
    const moves = engine
      .movesOf(board, hand, 1)
      .filter((move) => move.from === from && move.to === to);
    assert.deepEqual(
      moves.map(({ remove }) => remove),
      removals,
    );
  }
});

test("a game ends for the right reason, and undo restores everything", () => {
  const apart = (more = {}) => stateOf([0, 3, 6, 8], [23, 20, 17, 15], more);
  const shuffle = [
    [0, 1],
    [23, 22],
    [1, 0],
    [22, 23],
  ];
  // The blocked case also reaches 50 quiet moves, so it shows that a win comes before a draw. In
  // the last case the placement leaves the count at 49 and only the slide makes it 50.
  const cases: [MorrisState, number[][], winner: number, string][] = [
    [stateOf([0, 1, 14, 6], [21, 22, 16]), [[14, 2, 16]], 1, "pieces"],
    [stateOf([1, 9, 14, 19], [0, 2, 21, 23], { quiet: 49 }), [[19, 22]], 1, "blocked"],
    [apart(), [...shuffle, ...shuffle], 0, "repeat"],
    [
      apart({ quiet: 49, hand: [0, 1, 0] }),
      [
        [-1, 10],
        [23, 22],
      ],
      0,
      "fifty",
    ],
  ];
  for (const [state, moves, winner, why] of cases) {
    const before = structuredClone(state);
    for (const [from, to, remove = -1] of moves) {
      assert.ok(engine.isLegal(state, { from, to, remove }), why);
      engine.apply(state, { from, to, remove });
    }
    assert.deepEqual(state.result, { winner, why });
    // These games are for two people, so each call takes back exactly one move.
    for (const _ of moves) engine.takeBack(state);
    assert.deepEqual(state, before);
  }
});

test("the hard bot beats the easy one with legal moves", () => {
  const state = engine.newState();
  const random = rng(3);
  while (!state.result) {
    const move = engine.aiMove(state, state.turn === 1 ? "easy" : "hard", random);
    assert.ok(move && engine.isLegal(state, move));
    engine.apply(state, move);
  }
  assert.equal(state.result.winner, 2);
});

test("a day's opening and the bot's choices never change", () => {
  const day = "2026-11-19";
  const state = engine.dailyStart(daily("morris", day).rng);
  // Each ply has its own seed, so its draws don't depend on how many the earlier moves used.
  for (let ply = 0; ply < 24; ply++) {
    const move = engine.aiMove(state, "hard", daily("morris", `${day}|${ply}`).rng);
    assert.ok(move);
    engine.apply(state, move);
  }
  assert.deepEqual(
    [state.history[0].b, engine.key(state)],
    ["000000000020000000100102", "122002010221211100121120|2|0,0"],
  );
});
