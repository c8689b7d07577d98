/*
 * Tests the engine by playing whole games through its own functions, with the solver supplying the
 * jumps. The expected numbers pin down the rules, the solver's answers, the loading of saved games
 * and the daily draw.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { PegEngineFactory, type PegGame } from "./engine";

const engine = PegEngineFactory();
const { CENTRE, DAILY_HOLES, applyMove, legalMoves, newGame, replay, result, solve, undo } = engine;

/**
 * Plays the solver's jumps through applyMove, so each one is also checked against the rules. If
 * there is no solution the game stays at its start, and the checks on won fail.
 */
function solved(start: number, target?: number): PegGame {
  const game = newGame(start);
  for (const { from, to } of solve(game.board, target) ?? []) assert(applyMove(game, from, to));
  return game;
}

test("the first jumps from the classic start can be played in the known numbers of ways", () => {
  const game = newGame(CENTRE);
  // All depths share one game, so each jump is undone before the next is tried.
  function ways(depth: number): number {
    if (depth === 0) return 1;
    return legalMoves(game.board).reduce((sum, { from, to }) => {
      applyMove(game, from, to);
      const below = ways(depth - 1);
      undo(game);
      return sum + below;
    }, 0);
  }
  assert.deepEqual([1, 2, 3, 4, 5].map(ways), [4, 12, 60, 400, 2960]);
  // Shows that every undo in the walk restored both board and history.
  assert.deepEqual(game, newGame(CENTRE));
  assert.equal(undo(game), false);
});

test("every daily start can be won, and the classic one in the centre", () => {
  for (const hole of DAILY_HOLES) assert(result(solved(hole).board).won, `hole ${hole}`);
  assert.deepEqual(result(solved(CENTRE, CENTRE).board), { pegs: 1, won: true, centre: true });
});

test("the solver reports when there is no solution", () => {
  const pegsOn = (...holes: number[]) =>
    engine.VALID.map((_, cell) => Number(holes.includes(cell)));
  // A single peg needs no jump, so the answer is an empty list, not null.
  assert.deepEqual(solve(pegsOn(17)), []);
  assert.deepEqual(solve(pegsOn(10, 17), CENTRE), [{ from: 10, over: 17, to: 24 }]);
  // No peg at all, one peg off the centre, and two pegs with an empty hole between them.
  for (const board of [pegsOn(), pegsOn(17), pegsOn(10, 24)]) {
    assert.equal(solve(board, CENTRE), null);
  }
});

test("a saved game is replayed, not trusted", () => {
  const game = solved(CENTRE);
  assert.deepEqual(replay(game.start, game.history), game);
  // Each row breaks one rule: a wrong middle cell, a target that still holds a peg, a string for a
  // cell, an entry or a history that is no array, a corner as the start, and a string as the
  // start.
  const damaged: [unknown, unknown][] = [
    [24, [[10, 16, 24]]],
    [23, [[10, 17, 24]]],
    [24, [["10", 17, 24]]],
    [24, [null]],
    [24, {}],
    [0, []],
    ["24", []],
  ];
  for (const [start, history] of damaged) assert.equal(replay(start, history), null);
});

test("a day's empty hole never changes", () => {
  // A random value of 1 gives index 33, which wraps round to the first hole, 2.
  const draws = [() => 0, () => 0.999, () => 1, rng("tavrin|peg|2026-12-26")];
  assert.equal(draws.map(engine.dailyHole).join(" "), "2 46 2 18");
});
