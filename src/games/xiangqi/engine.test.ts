/*
 * Tests the rules, the bot and the restoring of saved games through the engine object. Positions
 * come either from a map of cells to letters or from moves played from the opening; cells run from
 * 0 at Black's back rank to 89 at Red's. Move counts and bot replies are compared with fixed
 * values, so a change in move order can fail a test even when the rules still hold.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Side } from "./board";
import { XiangqiEngineFactory } from "./engine";
import type { XiangqiState } from "./state";

const engine = XiangqiEngineFactory();

/**
 * Only the board and the turn are replaced; the rest is as in a fresh deal, so the history doesn't
 * lead to this board.
 */
function position(turn: Side, pieces: Record<number, string>): XiangqiState {
  const board = Array.from({ length: 90 }, (_, cell) => pieces[cell] ?? ".");
  return { ...engine.deal(), board, turn };
}

function played(moves: string): XiangqiState {
  const state = engine.deal();
  for (const [from, to] of moves.split(" ").map((move) => move.split("-").map(Number))) {
    engine.make(state, { from, to });
  }
  return state;
}

/**
 * All depths share one state, so each `make` needs its `undo` before the next move is tried. The
 * last level counts the legal moves without playing them.
 */
function leaves(state: XiangqiState, depth: number): number {
  const moves = engine.legal(state);
  if (depth === 1) return moves.length;
  return moves.reduce((sum, move) => {
    engine.make(state, move);
    const below = leaves(state, depth - 1);
    engine.undo(state);
    return sum + below;
  }, 0);
}

test("the number of move sequences from the opening is as published", () => {
  const state = engine.deal();
  assert.deepEqual(
    [1, 2, 3].map((depth) => leaves(state, depth)),
    [44, 1920, 79666],
  );
  // Every move above was undone, so `u` must be as in a fresh deal.
  assert.deepEqual(state.u, engine.deal().u);
});

test("what checks a general, and what does not", () => {
  const cases: [string, Record<number, string>, boolean][] = [
    ["the other general on an open file", { 3: ".", 4: "k" }, true],
    ["a pawn ahead", { 67: "p" }, true],
    ["a pawn beside", { 75: "p" }, true],
    ["a pawn behind", { 85: "p" }, false],
    ["a horse", { 57: "n" }, true],
    ["a horse with a piece at its leg", { 57: "n", 66: "A" }, false],
    ["a cannon without a screen", { 40: "c" }, false],
    ["a cannon behind one", { 40: "c", 58: "p" }, true],
    ["a cannon behind two", { 40: "c", 49: "P", 58: "p" }, false],
  ];
  for (const [name, pieces, checks] of cases) {
    // The case's pieces are spread last so that they can replace the defaults: the first case
    // clears cell 3 and puts Black's general on 4, on the same file as Red's on 76.
    assert.equal(engine.inCheck(position("r", { 76: "K", 3: "k", ...pieces }), "r"), checks, name);
  }
});

test("the river stops an elephant and frees a pawn", () => {
  // From 47 the elephant can only go back, as the cells ahead lie across the river. The pawn on 49
  // hasn't crossed, the one on 43 has, and the one on 0 is in a corner with only 1 left.
  const state = position("r", { 47: "B", 49: "P", 43: "P", 0: "P" });
  assert.deepEqual(
    [47, 49, 43, 0].map((cell) => engine.movesFrom(state, cell)),
    [[67, 63], [40], [34, 42, 44], [1]],
  );
});

test("a side that can't move loses, even without check; a third repetition draws until undone", () => {
  // Black's general has two cells in the palace: 12 is on the chariot's rank, and 4 would face
  // Red's general on an open file.
  const stuck = position("b", { 3: "k", 85: "K", 9: "R" });
  assert.equal(engine.inCheck(stuck, "b"), false);
  assert.deepEqual(engine.status(stuck), { over: true, winner: "r", reason: "mate" });
  assert.equal(engine.ai(stuck, 3), null);

  // Four moves bring the opening back, so eight make it occur for the third time, counting the
  // start.
  const state = played("82-65 1-20 65-82 20-1 82-65 1-20 65-82 20-1");
  assert.deepEqual(engine.status(state), { over: true, winner: null, reason: "repetition" });
  engine.undo(state);
  engine.make(state, { from: 7, to: 24 });
  assert.equal(engine.status(state).over, false);
});

test("the bot's replies, which make up the daily game, never change", () => {
  const replies = (level: number) => {
    const state = engine.deal();
    return Array.from({ length: 8 }, () => {
      const moves = engine.legal(state);
      // Red takes the middle of the list, index 22 of 44 at first, so the expected replies depend
      // on the order of `legal` too.
      engine.make(state, moves[moves.length >> 1]);
      const { from, to } = engine.make(state, engine.ai(state, level) ?? assert.fail());
      return `${from}-${to}`;
    }).join(" ");
  };
  assert.deepEqual([1, 2, 3].map(replies), [
    "4-13 2-18 1-12 19-22 22-24 24-23 25-24 23-21",
    "25-88 19-82 88-86 86-89 89-84 35-44 1-20 44-53",
    "25-88 19-82 88-86 86-89 1-18 82-64 89-84 84-81",
  ]);
});

test("a saved game is resumed only if its moves lead to its position", () => {
  const state = played("70-67 7-24 67-31 24-31 54-45");
  engine.undo(state);
  assert.deepEqual(engine.restore(engine.clone(state)), state);
  assert.equal(engine.restore({ ...state, level: 7 })?.level, 2);
  // Each entry spoils one thing. In the second, `board` and `u` agree with each other but not with
  // the moves in `hist`; in the sixth, the turn is wrong because after four moves Red is to move.
  const damaged = [
    { board: state.board.slice(1) },
    { board: engine.deal().board, u: engine.deal().u },
    { u: state.u.map((id) => id && "same") },
    { hist: state.hist.slice(1) },
    { hist: [null] },
    { turn: "b" },
    { undos: undefined },
  ];
  for (const damage of damaged) assert.equal(engine.restore({ ...state, ...damage }), null);
});
