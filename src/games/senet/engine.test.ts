/*
 * Checks the rules through the engine object, first on positions built by hand and then in whole
 * games. position builds a state from the square numbers players see, and the tests hand it to
 * dest, setRoll, play and valid. The later tests pit the depth-2 search against the easy bot, and
 * compare the hard bot's answer with that search when it has no time.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { seeded } from "../../game-kit/rules/draws";
import { search } from "./bot";
import { SenetEngineFactory } from "./engine";
import type { SenetState } from "./rules";

const engine = SenetEngineFactory();

/** A position with light to throw. The squares are numbered as players see them. */
function position(light: number[], dark: number[]): SenetState {
  // Players' square 1 is index 0 here. A square listed for both sides would go to light.
  const b = Array.from({ length: 30 }, (_, i) =>
    light.includes(i + 1) ? 0 : dark.includes(i + 1) ? 1 : -1,
  );
  // Pieces not listed count as already off, so each side adds up to five, as valid demands.
  return { ...engine.newGame(), b, off: [5 - light.length, 5 - dark.length] };
}

test("where a piece goes with a throw of 1 to 5", () => {
  // Each result reads as kind plus the square players see, with the rebirth square in place of the
  // water. From 26 a throw of 1 gives water13, because 15 and 14 are taken; a throw of 5 gives
  // off31, one past the last square.
  const cases: [string, number[], number[], string][] = [
    ["a lone foe", [5], [7], "step6 swap7 step8 step9 step10"],
    ["a pair, and an own piece", [5, 9], [6, 7], "- - step8 - step10"],
    ["three in a row", [5], [7, 8, 9], "step6 - - - -"],
    ["three beyond a lone one", [5], [6, 8, 9, 10], "swap6 step7 - - -"],
    ["the stop on 26", [24], [1], "step25 step26 - - -"],
    ["26 is safe", [24], [26], "step25 - - - -"],
    ["from 26", [26], [15, 14, 29], "water13 step28 - step30 off31"],
    ["from 28", [28], [1], "- - off31 - -"],
    ["from 30", [30], [1], "off31 - - - -"],
  ];
  for (const [name, light, dark, expected] of cases) {
    const dests = [1, 2, 3, 4, 5].map((roll) =>
      engine.dest(position(light, dark), light[0] - 1, roll),
    );
    assert.equal(
      dests.map((d) => (d ? d.kind + ((d.back ?? d.to) + 1) : "-")).join(" "),
      expected,
      name,
    );
  }
});

test("a 1, 4 or 5 gives another throw, unless it is passed or wins", () => {
  // From 28 a throw of 1 reaches neither a legal square nor the exit, so setRoll already passes
  // the turn and play then returns null.
  const cases = [
    { light: [3], roll: 2, turn: 1, wet: 0, winner: -1 },
    { light: [3], roll: 4, turn: 0, wet: 0, winner: -1 },
    { light: [26], roll: 1, turn: 0, wet: 1, winner: -1 },
    { light: [28], roll: 1, turn: 1, wet: 0, winner: -1 },
    { light: [30], roll: 1, turn: 0, wet: 0, winner: 0 },
  ];
  for (const { light, roll, ...expected } of cases) {
    const state = position(light, [1]);
    engine.setRoll(state, roll);
    const extra = engine.play(state, light[0] - 1)?.extra ?? false;
    assert.deepEqual({ turn: state.turn, wet: state.wet[0], winner: state.winner }, expected);
    assert.equal(extra, expected.turn === 0 && expected.winner < 0);
  }
});

test("impossible states are refused", () => {
  // In order: a piece standing in the water, a light piece unaccounted for, a throw pending after
  // a win, and a throw that no piece can use.
  for (const state of [
    position([27], [1]),
    { ...position([3], [1]), off: [3, 4] },
    { ...position([], [1]), winner: 0, roll: 2 },
    { ...position([28], [1]), roll: 1 },
  ]) {
    assert.equal(engine.valid(state), false);
  }
});

test("games stay valid, and the search beats the easy bot", () => {
  let wins = 0;
  for (let seed = 0; seed < 20; seed++) {
    const random = seeded(seed);
    const state = engine.newGame();
    while (state.winner < 0) {
      // A passed throw has already changed the turn, so there is nothing to play.
      if (engine.setRoll(state, engine.count(engine.sticks(random)))?.passed) continue;
      const from =
        state.turn === 1
          ? search(state, Number.POSITIVE_INFINITY, 2)
          : engine.think(state, "easy", random);
      assert.ok(engine.play(state, from) && engine.valid(state));
    }
    // The search plays dark, side 1, so adding up the winners counts its wins.
    wins += state.winner;
  }
  assert.ok(wins >= 14, `wins: ${wins}`);
});

test("when the time is up, the hard bot uses the answer of its last completed depth", () => {
  // A limit of -1 is used up from the start, yet a move must still come back.
  const state = { ...engine.newGame(), roll: 1 };
  assert.equal(
    engine.think(state, "hard", undefined, -1),
    search(state, Number.POSITIVE_INFINITY, 2),
  );
});
