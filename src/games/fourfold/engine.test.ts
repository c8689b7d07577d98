/*
 * Plays whole games and single positions through the object that the engine factory returns. The
 * helper `after` makes one move on a copy, so a test can branch from a position or compare it with
 * the next. The bots run on seeded generators and, except in the timeout test, with an infinite
 * budget, so that results don't depend on the speed of the machine. The hard bot is judged by
 * `plainValue`, an exhaustive search that shares the engine's rules but none of the bot's
 * shortcuts.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { type Rng, rng } from "../../core/random";
import { bits, emptyCells, type FourfoldState, over, SIXTEEN } from "./board";
import { FourfoldEngineFactory } from "./engine";

const engine = FourfoldEngineFactory();

/** The state after the next move, which places a piece or hands one over. */
function after(state: FourfoldState, move: number): FourfoldState {
  const next = engine.clone(state);
  assert((state.phase === "give" ? engine.give : engine.place)(next, move));
  return next;
}

/**
 * The phase decides what a move number means: a piece while giving, a cell while placing.
 */
const movesOf = (state: FourfoldState) =>
  state.phase === "give" ? engine.avail(state) : emptyCells(state.board);

function botMove(state: FourfoldState, level: string, random: Rng): number {
  // With an infinite budget the deadline is infinite too, so a hard search stops only when the
  // game is decided or the maximum depth is reached.
  const { cell, give } = engine.think(state, level, random, { budget: Number.POSITIVE_INFINITY });
  return state.phase === "give" ? give : cell;
}

test("four pieces win with a trait that all have or all lack", () => {
  const lines = [
    [1, 7, 11, 13],
    [0, 2, 4, 6],
    [0, 15, 3, 12],
    [1, 3, 5, -1],
    [1, 3, 5],
  ];
  assert.deepEqual(lines.map(engine.shares), [true, true, false, false, false]);
});

test("games follow the rules to the end, and the danger set contains the pieces that win", () => {
  const random = rng(1);
  const ends = new Set<number>();
  for (let game = 0; game < 200; game++) {
    let state = engine.newGame(game % 2);
    while (!over(state)) {
      // `danger` handles all pieces at once and `winsAt` one piece at a time, so each checks the
      // other in every position reached.
      assert.deepEqual(
        bits(engine.danger(state.board)),
        SIXTEEN.filter((piece) => engine.winsAt(state.board, piece).length > 0),
      );
      const before = state;
      state = after(
        state,
        game % 4 < 2 ? random.pick(movesOf(state)) : botMove(state, "medium", random),
      );
      assert(engine.valid(state));
      // Handing over passes the turn, while placing keeps it, because the same seat gives next.
      assert.equal(state.turn === before.turn, before.phase === "place");
    }
    ends.add(state.winner);
    // After the winning placement `turn` still names the seat that placed.
    assert.equal(state.winner, engine.winningLine(state.board) ? state.turn : -1);
    assert(SIXTEEN.every((move) => !engine.give(state, move) && !engine.place(state, move)));
  }
  // Guards the test itself: -1 for a draw, 0 and 1 must all have come up.
  assert.equal(ends.size, 3);
});

test("wrong moves and damaged states are refused", () => {
  // Moves alternate between a piece and a cell: piece 0 goes to cell 5 and piece 1 to cell 6. That
  // makes 4 plies, and seat 0 gives again.
  const giving = [0, 5, 1, 6].reduce(after, engine.newGame(0));
  const placing = after(giving, 2);
  for (const piece of [0, 2.5, 16, -1]) assert(!engine.give(giving, piece));
  assert(!engine.give(placing, 3) && !engine.place(placing, 5) && !engine.place(giving, 0));
  // Piece 0 stands on the board twice and piece 1 is missing, so the count is still right but the
  // pieces aren't distinct.
  const twice = placing.board.map((piece) => (piece === 1 ? 0 : piece));
  for (const damage of [
    { board: twice },
    { plies: 4 },
    { turn: 0 },
    { hand: 1 },
    { winner: 0 },
    { draw: true },
    { last: 0 },
    { phase: "x" },
  ]) {
    assert(!engine.valid({ ...placing, ...damage }), JSON.stringify(damage));
  }
  // Pieces 1, 3, 5 and 7 fill cells 0 to 3 and share bit 1. Cell 15 holds a piece too, but it
  // isn't on the winning line, so it can't be the last move.
  const won = [1, 0, 3, 1, 5, 2, 0, 15, 7, 3].reduce(after, engine.newGame(0));
  assert(engine.valid(won) && !engine.valid({ ...won, last: 15 }) && !engine.valid(null));
});

/** The value of a move for the seat that makes it, if both play perfectly. */
function plainValue(state: FourfoldState, move: number): number {
  const next = after(state, move);
  // Only a placement can end the game, so a win belongs to the seat that moved. The empty cells
  // are counted before the move, as in the bot.
  if (over(next)) return next.draw ? 0 : 100 + emptyCells(state.board).length;
  const best = Math.max(...movesOf(next).map((reply) => plainValue(next, reply)));
  // After a placement the same seat moves on, so the sign stays. Subtracting from 0 instead of
  // negating keeps a draw at 0, since strict equality tells 0 from -0.
  return next.turn === state.turn ? best : 0 - best;
}

test("the hard bot plays the end of a game perfectly", () => {
  const random = rng(2);
  const values = new Set<number>();
  for (let game = 0; game < 30; game++) {
    for (
      let state = engine.newGame(0);
      !over(state);
      state = after(state, botMove(state, "medium", random))
    ) {
      // At 22 plies a piece is to be given and at 23 one is to be placed, both with 11 pieces down
      // and 5 cells empty, which is few enough to search without pruning.
      if (state.plies !== 22 && state.plies !== 23) continue;
      const best = Math.max(...movesOf(state).map((move) => plainValue(state, move)));
      // Values are compared instead of moves, because several moves can be equally good.
      assert.equal(plainValue(state, botMove(state, "hard", random)), best);
      values.add(Math.sign(best));
    }
  }
  assert.equal(values.size, 3);
});

test("when out of time, the hard bot still returns a move and leaves the state unchanged", () => {
  const state = [0, 5, 1].reduce(after, engine.newGame(0));
  const before = engine.clone(state);
  const { cell } = engine.think(state, "hard", rng(1), { budget: 1 });
  // An aborted search leaves pieces on the board it was working on, so this holds only while the
  // bot searches a copy.
  assert.deepEqual(state, before);
  assert(engine.place(state, cell));
});

test("the day's position and the bots' moves never change", () => {
  let state = engine.dailyPosition(daily("fourfold", "2026-11-20").rng);
  assert(state && engine.valid(state) && state.plies === 9 && state.turn === 0);
  const record = [...state.board, state.hand];
  while (!over(state)) {
    // A new generator for each ply keeps the number of draws in one move from shifting the moves
    // after it.
    const random = daily("fourfold", `2026-11-20|${state.plies}`).rng;
    const move = botMove(state, state.turn === 0 ? "easy" : "medium", random);
    record.push(move);
    state = after(state, move);
  }
  // The first 16 numbers are the board and the next is the piece in hand; then cells and pieces
  // alternate. At the end piece 15 goes to cell 14 and completes the bottom row 11, 14, 15, 8,
  // which all contain bit 8.
  assert.equal(
    record.join(),
    "13,-1,6,4,-1,-1,-1,-1,-1,-1,-1,-1,-1,14,-1,-1,1,4,8,15,0,5,2,1,11,12,15,14",
  );
});
