/*
 * Checks the engine through the object its factory returns, first on positions built by hand and
 * then on whole bot games. Cells are numbered row by row, nine to a row, so 40 is row 4, column 4.
 * Seat 0 is to move in the hand-built positions and heads for row 0.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import type { CorridorState, Wall } from "./board";
import { CorridorEngineFactory } from "./engine";

const engine = CorridorEngineFactory();

/** Walls are written as "h32": orientation, row, column. */
const wall = ([o, r, c]: string) => ({ o, r: Number(r), c: Number(c) }) as Wall;

/**
 * Charges every wall to seat 1, so seat 0 keeps its ten and the stocks still match the walls on
 * the board, as valid demands.
 */
const position = (pos: number[], walls: string[] = [], flag = "none"): CorridorState => ({
  ...engine.newGame(flag),
  pos,
  walls: walls.map(wall),
  left: [10, 10 - walls.length],
});

test("a pawn steps, jumps over the other pawn, and goes beside it if it can't jump", () => {
  // From 49 the jump over 40 lands on 31. Wall h34 stops it, which opens 39 and 41, and v33 then
  // closes 39. In the last case the flag on 36 stops the jump as a wall would.
  const cases: [CorridorState, number[]][] = [
    [engine.newGame(), [67, 75, 77]],
    [position([49, 40]), [31, 58, 48, 50]],
    [position([49, 40], ["h34"]), [39, 41, 58, 48, 50]],
    [position([49, 40], ["h34", "v33"]), [41, 58, 48, 50]],
    [position([49, 40], ["h44"]), [58, 48, 50]],
    [position([13, 4]), [3, 5, 22, 12, 14]],
    [position([38, 37], [], "both"), [29, 47, 28, 46, 39]],
  ];
  for (const [state, cells] of cases) assert.deepEqual(engine.pawnMoves(state, 0), cells);
});

test("a wall may not cross or overlap another, or shut a pawn in", () => {
  const state = position([72, 4], ["h32", "v70"]);
  // h60 overlaps nothing, but together with v70 it would seal in cells 63 and 72, where a pawn
  // stands. h80 is off the board, since wall rows end at 7.
  const cases = {
    h32: false,
    v32: false,
    h33: false,
    h31: false,
    v60: false,
    h60: false,
    h80: false,
    h34: true,
    v33: true,
    v22: true,
    h42: true,
  };
  for (const [name, fits] of Object.entries(cases)) {
    assert.equal(engine.wallOk(state, wall(name)), fits, name);
  }
  assert.equal(engine.wallOk({ ...state, left: [0, 10] }, wall("h00")), false);
});

test("reaching the far row wins, or with flags a cell next to one; the 300th move draws", () => {
  // Wall h44 parts 49 from the flag on 40, so that neighbour doesn't count. On the 300th move a
  // win goes before the draw.
  const cases: [CorridorState, number, number][] = [
    [position([9, 4]), 0, 0],
    [position([9, 4], [], "centre"), 0, -1],
    [position([58, 4], [], "centre"), 49, 0],
    [position([58, 4], ["h44"], "centre"), 49, -1],
    [{ ...position([9, 4]), plies: 299 }, 10, 2],
    [{ ...position([9, 4]), plies: 299 }, 0, 0],
  ];
  for (const [state, to, winner] of cases) {
    assert(engine.play(state, { t: "m", to }));
    assert.equal(state.winner, winner);
  }
});

test("stored states that no game can reach are refused", () => {
  assert(engine.valid(position([9, 4], ["h32"])));
  // The last state has one wall on the board, but its stocks say that two were used: 20 - 9 - 9.
  const damaged = [
    null,
    position([4, 4]),
    position([9, 4], ["h32", "h33"]),
    { ...position([9, 4], ["h32"]), left: [9, 9] },
  ];
  for (const state of damaged) assert.equal(engine.valid(state), false);
});

test("the bots play legal games, and the same games from the same random numbers", () => {
  const play = (levels: Level[], flag: string) => {
    const random = rng(flag);
    const state = engine.newGame(flag);
    while (state.winner < 0) {
      assert(engine.play(state, engine.think(state, levels[state.turn], random)));
    }
    return `${state.winner}:${engine.stepsOf(state)}`;
  };
  // "1:17,9" means that seat 1 won, after 17 pawn moves by seat 0 and 9 by seat 1. Different bot
  // choices or extra random draws can change these strings.
  assert.deepEqual(
    [
      play(["easy", "medium"], "none"),
      play(["hard", "easy"], "edge"),
      play(["medium", "hard"], "both"),
    ],
    ["1:17,9", "0:11,18", "1:16,11"],
  );
});
