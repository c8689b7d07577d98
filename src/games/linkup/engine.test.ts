/*
 * Checks the rules, the bots and the board's layout through the engine's public functions. Most
 * cases start from a short list of crossings that are played in turn on the small board. Its 25
 * crossings are numbered row by row, in rows of 4 and 3 by turns, so 0, 7, 14 and 21 lie below one
 * another and join top and bottom.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { LinkUpEngineFactory } from "./engine";
import { crossingAt, pointAt, readTap, stepCursor } from "./layout";

const engine = LinkUpEngineFactory();

/**
 * Each move must be legal, so a wrong list fails here and not in a later check.
 */
function after(cells: number[], seats = 2) {
  const state = engine.newGame("s", seats);
  for (const cell of cells) assert(engine.play(state, cell));
  return state;
}

test("the empty boards are fair", () => {
  // A board has n * n + (n - 1) * (n - 1) crossings: 16 + 9 = 25 for the small one.
  for (const [size, crossings] of Object.entries({ s: 25, m: 41, l: 61 })) {
    const state = engine.newGame(size);
    assert.equal(state.own.length, crossings);
    for (const side of [0, 1]) {
      assert.equal(engine.need(state, side), state.n);
      assert(Math.abs(engine.resistance(state, side) - 1) < 0.01);
    }
  }
});

test("a full board has exactly one winner, and the other team is shut out", () => {
  for (let seed = 1; seed <= 50; seed++) {
    const random = rng(seed);
    const state = engine.newGame("m");
    // Fills the board directly, without play, so turn, plies and winner keep their starting
    // values.
    state.own = state.own.map(() => random.int(2));
    const winner = engine.chain(state, 0) ? 0 : 1;
    assert(engine.chain(state, winner)?.every((cell) => state.own[cell] === winner));
    assert.equal(engine.chain(state, 1 - winner), null);
    assert.equal(engine.need(state, 1 - winner), Number.POSITIVE_INFINITY);
  }
});

test("four seats take turns in two teams, and a team wins", () => {
  const state = after([0, 1, 7, 2, 14, 3], 4);
  assert.equal(state.turn, 2);
  assert.equal(engine.play(state, 7), false);
  assert(engine.valid(state));
  // Each change breaks one rule. Six links were laid, three by each team, so blue can't be next
  // and plies can't be 5; three seats are never offered, and a small board has n = 4.
  for (const damage of [{ turn: 1 }, { plies: 5 }, { seats: 3 }, { n: 5 }]) {
    assert(!engine.valid({ ...state, ...damage }));
  }
  engine.play(state, 21);
  assert.deepEqual([state.winner, engine.chain(state, 0)], [0, [21, 14, 7, 0]]);
});

test("a bot wins before it blocks; the easy one blocks only half the time", () => {
  const threatened = after([0, 1, 7, 2, 14]);
  // Here 21 would complete a path for either team, and orange is to move. At 0.9 the easy bot
  // wouldn't block, yet it must still take its win.
  const both = after([0, 22, 7, 23, 14, 24]);
  for (const level of engine.LEVELS) {
    assert.equal(
      engine.think(threatened, level, () => 0.4),
      21,
    );
    assert.equal(
      engine.think(both, level, () => 0.9),
      21,
    );
  }
  assert.notEqual(
    engine.think(threatened, "easy", () => 0.6),
    21,
  );
});

test("the bots play the same games with the same random numbers", () => {
  const play = (levels: Level[]) => {
    const random = rng(1);
    const state = engine.newGame("m");
    while (state.winner < 0) engine.play(state, engine.think(state, levels[state.turn], random));
    return `${state.winner}:${state.plies}:${state.last}`;
  };
  const games: Level[][] = [
    ["easy", "medium"],
    ["hard", "medium"],
    ["easy", "hard"],
  ];
  // Each text is the winner, the number of plies and the last crossing. A change in the order or
  // number of random draws, or in the rating of crossings, can alter these values.
  assert.deepEqual(games.map(play), ["1:18:14", "1:20:5", "1:14:18"]);
});

test("taps and arrows find crossings, never dots or the other end of a row", () => {
  const board = engine.geom(4);
  assert.equal(readTap(board, crossingAt(board, 12)), 12);
  // Point 39 is in row 4, column 3, so it is a dot. The nearest crossings are a full step away,
  // beyond the 0.75 that a tap may miss by.
  assert.equal(readTap(board, pointAt(board, 39)), -1);
  const steps: [number, number[], number][] = [
    [0, [0, 1], 4],
    [5, [0, -1], 1],
    [1, [0, -1], 1],
    [3, [1, 0], 3],
    [4, [-1, 0], 4],
    [7, [-1, 0], 7],
    [4, [1, 0], 5],
  ];
  for (const [from, step, to] of steps) assert.equal(stepCursor(board, from, step), to);
});
