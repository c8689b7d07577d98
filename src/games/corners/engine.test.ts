/*
 * Tests the engine through its factory, and the hand on top of it. Most positions come from
 * `played`, where bots choose with a fixed seed, so the same arguments give the same game. The
 * legal placements are compared with a slower search written separately, and other tests compare
 * with recorded results, which shift when the order of moves or the use of random numbers changes.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import type { CornersState } from "./board";
import { CornersEngineFactory } from "./engine";
import { makeHand } from "./hand";

const engine = CornersEngineFactory();
const { ORIENT } = engine;

/**
 * Lets the bots play until `plies` is reached or the game ends; `levels` is indexed by side. The
 * long budget keeps the hard bot's choice from depending on the speed of the machine.
 */
function played(plies: number, levels = ["easy", "easy"]): CornersState {
  const state = engine.newGame();
  const random = rng(7);
  while (state.plies < plies && !state.over) {
    assert.ok(engine.play(state, engine.think(state, levels[state.turn], random, 60_000)));
  }
  return state;
}

test("the pieces have the right numbers of squares and orientations, in the order that saved games use", () => {
  assert.deepEqual([ORIENT.length, engine.TOTAL, ORIENT.flat().length], [21, 89, 91]);
  // A log entry stores an orientation as an index, so in another order an old entry would mean
  // another shape.
  assert.deepEqual(
    ORIENT[3].map(({ cells }) => cells.join(" ")),
    ["0,0 1,0 1,1", "0,0 0,1 1,0", "0,0 0,1 1,1", "0,1 1,0 1,1"],
  );
  // Turning runs through 0, 1, 2, 3 and back to 0; mirroring swaps 0 with 3 and 1 with 2.
  assert.deepEqual(
    [engine.rot, engine.flip].map((how) => [0, 1, 2, 3].map((o) => how(3, o))),
    [
      [1, 2, 3, 0],
      [3, 2, 1, 0],
    ],
  );
  assert.equal(engine.moves(engine.newGame(), 0).length, 58); // ways to cover a corner
});

/** Every legal placement, found by checking each square against the rules. */
function plainMoves({ cells, used, turn }: CornersState): string[] {
  // Whether one of the squares lies exactly `down` rows and `across` columns from a square of the
  // side to move: 1 and 1 is a shared corner, 0 and 1 or 1 and 0 a shared edge.
  const meets = (squares: number[], down: number, across: number) =>
    squares.some((a) =>
      cells.some(
        (owner, b) =>
          owner === turn &&
          Math.abs(Math.floor(a / 14) - Math.floor(b / 14)) === down &&
          Math.abs((a % 14) - (b % 14)) === across,
      ),
    );
  const all = ORIENT.flatMap((ways, p) =>
    ways.flatMap((_, o) => cells.map((_, k) => ({ p, o, r: Math.floor(k / 14), c: k % 14 }))),
  );
  return all
    .filter(({ p, o, r, c }) => {
      const squares = engine.cellsOf({ p, o, r, c });
      // The width needs its own check, as a piece past the right edge would wrap onto the next
      // row. Past the bottom, `cells[square]` is undefined, which the last condition turns down.
      if (
        used[turn][p] ||
        c + ORIENT[p][o].w > 14 ||
        squares.some((square) => cells[square] !== -1)
      ) {
        return false;
      }
      return meets(squares, 1, 1) && !meets(squares, 0, 1) && !meets(squares, 1, 0);
    })
    .map((placement) => JSON.stringify(placement));
}

test("pieces of one side touch only at corners", () => {
  // Starts at 2 so that both sides have a piece down: `plainMoves` knows nothing of the starting
  // corners.
  for (const plies of [2, 9, 20]) {
    const state = played(plies);
    const found = engine.moves(state, state.turn).map((placement) => JSON.stringify(placement));
    assert.deepEqual(found.sort(), plainMoves(state).sort());
  }
});

test("a side without a move passes for the rest of the game, and the other plays on to win", () => {
  // Two sets of 21 pieces allow 42 placements at most, so 99 lets the game run to its end.
  const state = played(99, ["easy", "hard"]);
  assert.deepEqual(
    [state.passed, state.log.slice(-2).map(([side]) => side), engine.winner(state)],
    [[true, true], [1, 1], 1],
  );
  assert.ok(engine.valid(state));
});

test("a stored game must match its log", () => {
  const state = played(6);
  const withEntry = (entry: unknown) => ({ log: [...state.log.slice(0, 5), entry] });
  // Each fault spoils one field of a game in which side 0 is to move. Piece 21 is one past the
  // last, and the final entry credits side 1's placement to side 0.
  const faults = [
    { turn: 1 },
    { cells: state.cells.map(() => -1) },
    { passed: [true, false] },
    { used: null },
    withEntry(null),
    withEntry([1, 21, 0, 0, 0]),
    withEntry([0, ...state.log[5].slice(1)]),
  ];
  // `valid` doesn't look at `last`, so whoever loads a game must check that field, as the page
  // does.
  assert.ok(engine.valid({ ...state, last: "?" }));
  for (const fault of faults) assert.equal(engine.valid({ ...state, ...fault }), false);
});

test("a tap finds the intended placement, and a piece turns around its centre", () => {
  const hand = makeHand(engine, engine.newGame);
  hand.take(10); // five in a row
  hand.putAt([5, 5]);
  hand.reorient(engine.rot);
  // Upright, the line covers rows 3 to 7, so its middle cell stays on row 5.
  assert.deepEqual(hand.ghost(), { p: 10, o: 1, r: 3, c: 5 });

  const state = engine.newGame();
  for (const [r, c] of [
    [13, 0],
    [0, 13],
  ]) {
    engine.play(state, { p: 0, o: 0, r, c });
  }
  const second = makeHand(engine, () => state);
  second.take(2);
  second.fitAt([12, 1]); // centred there, it would share an edge with the first piece
  assert.deepEqual(second.fitting(), { p: 2, o: 0, r: 12, c: 1 });
});

test("the daily's bot always plays the same moves", () => {
  const state = engine.newGame();
  while (!state.over) {
    engine.play(
      state,
      engine.think(state, "medium", daily("corners", `2026-11-20|${state.plies}`).rng),
    );
  }
  assert.deepEqual(
    [state.log[1], state.log[15], engine.score(state)],
    [
      [1, 17, 1, 0, 11],
      [1, 13, 4, 1, 6],
      [72, 68],
    ],
  );
});
