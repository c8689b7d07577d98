/*
 * Checks the rules engine through its public object: chains of bursts, elimination and winning,
 * the score of a position, and a whole daily game. Most cases build a small board by hand, make
 * one move and compare the result with values worked out on that board. The last one lets the bot
 * play both colours from a seeded start to the end.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import type { ChainState } from "./board";
import { ChainEngineFactory } from "./engine";

const engine = ChainEngineFactory();

/** A small board on which everyone has started. Cells are given as [colour, orbs]. */
function position(cells: Record<number, [number, number]>, players = 2): ChainState {
  // With eight moves counted, even four players are past their first turn, so a colour without
  // cells can be put out.
  const state = { ...engine.newGame(5, 7, players), moves: 8 };
  for (const [cell, [color, count]] of Object.entries(cells)) {
    state.owner[Number(cell)] = color;
    state.orbs[Number(cell)] = count;
  }
  return state;
}

const play = (state: ChainState, cell: number) =>
  engine.play(state, cell) ?? assert.fail("refused");
const total = ({ orbs }: ChainState) => orbs.reduce((sum, count) => sum + count);

test("bursts spread wave by wave and take over the cells they reach", () => {
  // Cell 0 fills to 2 and bursts, which fills cells 5 and 1 to 3 each; their bursts refill cell 0.
  // That makes 1 + 2 + 1 = 4 bursts. Colour 2 survives on cell 34, so the chain runs to its end.
  const before = position({ 0: [1, 1], 1: [2, 2], 5: [2, 2], 34: [2, 1] });
  const { state, waves, bursts } = play(before, 0);
  assert.deepEqual(
    waves.map(({ burst }) => burst),
    [[0], [5, 1], [0]],
  );
  assert.deepEqual([bursts, state.orbs[6], state.owner[0], state.turn], [4, 2, 0, 2]);
  assert.equal(engine.play(before, 1), null);
  assert.equal(before.orbs[0], 1);
});

test("a colour without a cell is out once all have started, and the last one wins at once", () => {
  assert.deepEqual(play(engine.newGame(5, 7, 3), 0).state.out, [false, false, false, false]);
  const { state } = play(position({ 0: [1, 1], 1: [2, 1], 34: [3, 1] }, 3), 0);
  assert.deepEqual([state.out[2], state.turn, engine.evaluate(state, 2)], [true, 3, -1e7]);
  // The first burst takes colour 2's only cell, so the game ends there: cell 1 keeps 3 orbs
  // although an edge bursts at 3.
  const last = position({ 0: [1, 1], 1: [2, 2], 20: [1, 1] });
  const won = play(last, 0);
  assert.deepEqual([won.state.winner, won.state.turn, won.state.orbs[1], won.bursts], [1, 1, 3, 1]);
  for (const level of ["easy", "medium", "hard"] as const) {
    assert.equal(engine.think(last, level), 0);
  }
});

test("a cell is worth more in a corner or ready to burst, and costs its owner under threat", () => {
  assert.equal(engine.evaluate(position({ 0: [1, 1], 17: [2, 2] }), 1), 3 + 2 + 1 - 1);
  assert.equal(engine.evaluate(position({ 0: [1, 1], 1: [2, 2] }), 1), -3 + 1 - 1);
});

test("a daily always plays the same, and no orb gets lost", () => {
  let state = engine.dailyStart(rng("tavrin|chain|2026-11-20"), 6, 9);
  const start = state.owner.flatMap((color, cell) => (color === 1 ? cell : []));
  assert(start.every((cell) => state.owner[53 - cell] === 2));
  while (!state.winner) {
    const random = rng(`tavrin|chain|2026-11-20|${state.moves}`);
    state = play(state, engine.think(state, state.turn === 1 ? "hard" : "medium", random)).state;
    // The start holds four orbs but counts two moves, and each move adds one orb, hence the
    // difference of 2.
    assert.equal(total(state), state.moves + 2);
  }
  assert.deepEqual([start, state.winner, state.moves], [[43, 50], 1, 93]);
});
