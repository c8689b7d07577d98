/*
 * Checks the snakes rules through the engine's public functions: the layout of the squares, whole
 * moves with their outcomes, and the rolls that are refused. Each move is flattened into one line
 * of text, so a case reads as start, roll, finish rule and expected result.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { SnakesEngineFactory } from "./engine";

const engine = SnakesEngineFactory();

test("the squares run back and forth from the bottom left", () => {
  // Square 20 is the last of the second row, which runs leftwards, so it lies at column 0, row 8.
  assert.equal([1, 10, 11, 20, 100].map(engine.cell).join(" "), "0,9 9,9 9,8 0,8 0,0");
});

test("walks, jumps, sixes and both finishes", () => {
  const cases: [from: number, roll: number, exact: boolean, outcome: string][] = [
    [0, 4, false, "1,2,3,4 > 45 ladder"],
    [0, 6, false, "1,2,3,4,5,6 > 6 again"],
    [24, 6, false, "25,26,27,28,29,30 > 10 snake again"],
    [97, 5, false, "98,99,100 > 100 won"],
    [97, 5, true, "98,99,100,99,98 > 98 bounced"],
    [96, 5, true, "97,98,99,100,99 > 63 snake bounced"],
    [94, 6, true, "95,96,97,98,99,100 > 100 won"],
  ];
  for (const [from, roll, exact, outcome] of cases) {
    // The last of three seats moves, so passing the turn must wrap round to seat 0.
    const S = { ...engine.newGame(3, exact), pos: [1, 2, from], turn: 2 };
    const move = engine.play(S, roll);
    assert.ok(move);
    const { state, steps, jump, bounced, again } = move;
    const marks = [jump?.kind, bounced && "bounced", again && "again", state.winner === 2 && "won"];
    assert.equal(`${steps} > ${state.pos[2]} ${marks.filter(Boolean).join(" ")}`, outcome);
    assert.equal(state.turn, again ? 2 : 0);
    // The state passed in must stay as it was, because the page still draws from it while the
    // token walks.
    assert.equal(S.pos[2], from);
  }
});

test("no move is made with an invalid roll or after a win", () => {
  const S = engine.newGame(2, false);
  const refused = [engine.play(S, 0), engine.play(S, 7), engine.play({ ...S, winner: 1 }, 3)];
  assert.deepEqual(refused, [null, null, null]);
});
