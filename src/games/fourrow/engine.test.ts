/*
 * Checks the rules, the validation of stored states, the search and the bots by playing short
 * games through the engine. Games are written as strings of column digits, with the seats taking
 * turns from seat 0. The search is compared with a slow second calculation, built from worth and
 * plainValue. Where an expected move depends on random numbers, these come from seeded or constant
 * sources.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import type { FourRowState } from "./board";
import { FourRowEngineFactory } from "./engine";
import { rate, WIN } from "./search";

const engine = FourRowEngineFactory();

/** A game from the columns played, given as digits. */
function played(columns: string): FourRowState {
  const state = engine.newGame(0);
  for (const column of columns) assert.notEqual(engine.play(state, Number(column)), -1);
  return state;
}

function after(state: FourRowState, column: number): FourRowState {
  const next = engine.clone(state);
  engine.play(next, column);
  return next;
}

test("the numbers of positions after the first discs match the published ones", () => {
  let layer = [engine.newGame(0)];
  const counts = Array.from({ length: 7 }, () => {
    // Finished games drop out, since legal gives them no columns. Boards reached by different
    // orders of moves are then merged by their cells: the 49 boards after two discs have 343
    // continuations, but only 238 different ones.
    const next = layer.flatMap((state) =>
      engine.legal(state).map((column) => after(state, column)),
    );
    layer = [...new Map(next.map((state) => [state.b.join(), state])).values()];
    return layer.length;
  });
  assert.deepEqual(counts, [7, 49, 238, 1120, 4263, 16422, 54859]);
  assert.equal(layer.filter(({ winner }) => winner === 0).length, 728);
  assert.equal(engine.LINES.length, 69);
});

test("a game ends with complete winning runs, or in a draw with a full board", () => {
  const five = played("001133442");
  assert.deepEqual(engine.winLines(five), [[35, 36, 37, 38, 39]]);

  const drawn = played("010101101010232323323232454545545454666666");
  assert.deepEqual([drawn.winner, drawn.turn, engine.winLines(drawn)], [2, 1, []]);

  // This board is set by hand, with floating discs, because winLines looks only at the runs
  // through the last cell. Cell 17 ends a diagonal and starts a row.
  const b = Array.from({ length: 42 }, (_, cell) =>
    [17, 18, 19, 20, 23, 29, 35].includes(cell) ? 0 : -1,
  );
  assert.deepEqual(engine.winLines({ ...five, b, last: 17 }), [
    [17, 18, 19, 20],
    [17, 23, 29, 35],
  ]);

  for (const column of [0, -1, 7, 1.5, "1"]) {
    assert.equal(engine.play(played("000000"), column as number), -1);
  }
  assert.deepEqual([engine.play(five, 6), engine.think(five, "hard")], [-1, -1]);
});

test("only states that can be reached by playing are valid", () => {
  const good = played("334");
  assert(engine.valid(JSON.parse(JSON.stringify(good))));
  // Moves seat 1's disc from cell 31 to the top of column 3. The counts stay right, so only the
  // gap gives the state away.
  const floating = good.b.map((disc, cell) => (cell === 31 ? -1 : cell === 3 ? 1 : disc));
  const damages = [
    { b: floating },
    { h: [0, 0, 0, 1, 1, 0, 0] },
    { first: 1 },
    { turn: 0 },
    { plies: 4 },
    { winner: 3 },
    { b: "x" },
  ];
  for (const damage of damages) {
    assert(!engine.valid({ ...good, ...damage }), JSON.stringify(damage));
  }
  // Seat 0 has four in column 0 here. With the winner erased, the counts and the turn still agree,
  // so the check for completed runs has to reject it.
  assert(!engine.valid({ ...played("0101010"), winner: -1, turn: 1 }));
  assert(!engine.valid(null));
});

/** The value of a board, calculated line by line. */
function worth(board: number[], seat: number): number {
  let sum = 0;
  for (const line of engine.LINES) {
    const [mine, theirs] = [seat, 1 - seat].map(
      (who) => line.filter((cell) => board[cell] === who).length,
    );
    if (theirs === 0) sum += mine === 3 ? 5 : mine === 2 ? 2 : 0;
    if (mine === 0) sum -= theirs === 3 ? 6 : theirs === 2 ? 2 : 0;
  }
  for (let cell = 3; cell < 42; cell += 7) {
    if (board[cell] >= 0) sum += board[cell] === seat ? 3 : -3;
  }
  return sum;
}

/** The value of a column, calculated without any shortcuts. */
function plainValue(state: FourRowState, column: number, depth: number): number {
  const next = after(state, column);
  if (next.winner !== -1) return next.winner === 2 ? 0 : WIN - next.plies;
  // A reply that wins at once counts even at depth 1, as a loss with one more disc on the board.
  if (engine.winning(next, next.turn).length > 0) return next.plies + 1 - WIN;
  // Subtracting from 0 turns the opponent's value round without producing -0, which the strict
  // deepEqual tells apart from 0.
  if (depth === 1) return 0 - worth(next.b, next.turn);
  return 0 - Math.max(...engine.legal(next).map((reply) => plainValue(next, reply, depth - 1)));
}

test("the search returns the exact value of every column", () => {
  const random = rng(1);
  for (let game = 0; game < 3; game++) {
    for (let state = engine.newGame(game % 2); state.winner === -1; ) {
      const columns = engine.legal(state);
      const clock = { nodes: 0, deadline: Number.POSITIVE_INFINITY, out: false };
      assert.deepEqual(
        rate(state, columns, 4, clock),
        columns.map((column) => plainValue(state, column, 4)),
      );
      state = after(state, engine.think(state, game ? "medium" : "easy", random));
    }
  }
});

test("the bots win rather than block, and the hard bot sees a double threat", () => {
  for (const level of engine.LEVELS) assert.equal(engine.think(played("060606"), level), 0);
  const threatened = played("11223");
  assert.equal(engine.think(threatened, "medium"), 4);
  // 0.54 is under the 0.55 for a block. With 0.99 there is no block and no safe column, so all
  // seven stay in the pool. Their weights sum to 16, and 15.84 is used up only at the last one,
  // column 6.
  assert.deepEqual(
    [0.54, 0.99].map((draw) => engine.think(threatened, "easy", () => draw)),
    [4, 6],
  );
  assert([1, 4].includes(engine.think(played("2233"), "hard", rng(1), { ms: 60_000, depth: 4 })));
  // when out of time it still has a move
  assert(engine.canDrop(played("3"), engine.think(played("3"), "hard", rng(1), { ms: 1 })));
});

test("the bots' moves in a daily never change", () => {
  const state = engine.newGame(0);
  let columns = "";
  while (state.winner === -1) {
    // Each move gets its own generator, seeded with the number of discs, so it doesn't depend on
    // how many random numbers earlier moves used.
    const random = daily("fourrow", `2026-11-20|${state.plies}`).rng;
    const column = engine.think(state, state.turn === 0 ? "easy" : "medium", random);
    engine.play(state, column);
    columns += column;
  }
  assert.equal(columns, "53512233021363322100");
});
