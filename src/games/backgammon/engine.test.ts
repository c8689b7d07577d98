/*
 * Checks the engine through the object that its factory returns. Tables of fixed dice, hand-built
 * positions and expected numbers cover the rules and the bot; the last test plays whole games and
 * compares the turns found by turnPlays with those reached step by step. Player 1's checkers are
 * positive numbers and player 2's negative.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { LEVELS } from "../../game-kit/rules/levels";
import { mix } from "./dice";
import { BackgammonEngineFactory } from "./engine";
import { copy, type Step } from "./position";
import type { GameState } from "./state";

const engine = BackgammonEngineFactory();
const written = (steps: Step[]) =>
  steps.map(({ from, to, die }) => `${from}/${to}:${die}`).join(" ");
const opening = (left: number[]): GameState => ({ ...engine.newGame(0), turn: 1, left });

/** Player 1 to move. Checkers that aren't listed are borne off. */
function position(points: Record<number, number>, left: number[], onBar = 0): GameState {
  // Points are numbered from 1 but stored from 0, so point 24 is pts[23].
  const pts = Array.from({ length: 24 }, (_, i) => points[i + 1] ?? 0);
  const state = { ...opening(left), pts, bar: [0, onBar, 0] };
  // The count includes checkers already off, so the trays must still be empty here. With two
  // checkers on point 13 and one on the bar, player 1 gets 15 - 3 = 12.
  state.off = [0, 15 - engine.count(state, 1), 15 - engine.count(state, 2)];
  return state;
}

test("the dice of a seed are fixed", () => {
  const { opening, turn } = engine.newGame(0);
  assert.deepEqual(
    [mix(0, 0), opening, turn, engine.rollFor(0, 2), engine.rollFor(0, 3)],
    [0x60b89443, [5, 6], 2, [6, 1], [3, 4]],
  );
});

test("the opening has the known numbers of distinct turns", () => {
  const known = { 65: 7, 61: 10, 11: 42, 22: 75, 33: 73, 44: 52, 55: 4, 66: 11 };
  for (const [roll, plays] of Object.entries(known)) {
    const left = engine.diceLeft([...roll].map(Number));
    assert.equal(engine.turnPlays(engine.initial(), 1, left).plays.length, plays, roll);
  }
});

test("whether a step is legal depends on the whole turn", () => {
  // In the third case 24/18 leaves the 5 blocked on 13, and 24/19 leaves the 6 blocked there too,
  // so only the larger die may be played. In the fourth, 24/23 is missing because the 6 would then
  // end on the block at 17.
  const cases: [string, GameState, string][] = [
    ["the bar comes first", position({ 13: 2, 19: -2 }, [6, 2], 1), "25/23:2"],
    ["no entry", position({ 13: 2, 19: -2, 23: -2 }, [6, 2], 1), ""],
    ["one die only: the larger", position({ 24: 1, 13: -2 }, [5, 6]), "24/18:6"],
    ["no step that strands a die", position({ 24: 1, 3: 1, 17: -2 }, [6, 1]), "24/18:6 3/2:1"],
    ["the last checker", position({ 5: 1, 24: -1 }, [5, 6]), "5/0:6"],
    ["a large die bears off only the rearmost", position({ 6: 1, 3: 1, 24: -1 }, [4]), "6/2:4"],
  ];
  for (const [name, state, steps] of cases) assert.equal(written(engine.legal(state)), steps, name);
});

test("a win is single, a gammon or a backgammon, and final", () => {
  // With 14 checkers on the board the loser has borne one off, so the win is single. With none off
  // it is a gammon, and a checker on 6, in the winner's home, makes it a backgammon.
  for (const [loser, kind] of [
    [{ 3: -14 }, 1],
    [{ 7: -15 }, 2],
    [{ 7: -14, 6: -1 }, 3],
  ] as const) {
    const state = position({ 1: 1, ...loser }, [2, 1]);
    engine.play(state, { from: 1, to: 0, die: 2 });
    assert.deepEqual(
      [engine.result(state), engine.undo(state), engine.endTurn(state)],
      [kind, false, false],
    );
  }
});

test("the bot evaluates and plays opening rolls as expected", () => {
  const cases = [
    ["medium", [6, 1], "13/7:6 8/7:1", "16.00"],
    ["hard", [6, 1], "13/7:6 8/7:1", "29.00"],
    ["hard", [6, 5], "13/7:6 7/2:5", "17.85"],
  ] as const;
  for (const [level, dice, expected, worth] of cases) {
    const state = opening([...dice]);
    const steps = engine.aiPlay(state, level);
    for (const step of steps) engine.play(state, step);
    assert.deepEqual(
      [written(steps), engine.evaluate(state, 1, level).toFixed(2)],
      [expected, worth],
    );
  }
});

test("in whole games, the bot considers exactly the turns a person can play and undo", () => {
  function reach(state: GameState, ends: Set<string>): Set<string> {
    const steps = engine.legal(state);
    if (steps.length === 0) ends.add(engine.key(state));
    for (const step of steps) {
      // Playing changes a state in place, so each branch needs its own position. The empty history
      // limits the undo below to this one step.
      const next = { ...state, ...copy(state), hist: [] };
      engine.play(next, step);
      reach(next, ends);
      // A winning step can't be undone, hence the condition.
      if (engine.undo(next)) assert.equal(engine.key(next), engine.key(state));
    }
    return ends;
  }

  for (const [seed, level] of LEVELS.entries()) {
    const game = engine.newGame(seed);
    do {
      const { plays } = engine.turnPlays(game, game.turn, game.left);
      // If no step is legal, reach returns just the current position, so turnPlays must then offer
      // a play that changes nothing.
      assert.deepEqual(new Set(plays.map(({ B }) => engine.key(B))), reach(game, new Set()));
      for (const step of engine.aiPlay(game, level)) assert.ok(engine.play(game, step));
    } while (engine.endTurn(game));
    assert.ok(game.winner);
    assert.deepEqual([engine.count(game, 1), engine.count(game, 2)], [15, 15]);
  }
});
