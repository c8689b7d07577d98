/*
 * Tests the gomoku engine through the object its factory returns. A board is a flat array with 0
 * for an empty crossing, 1 for black and 2 for white; crossing i is in row i / n, rounded down,
 * and column i % n. Rules and scores are checked against numbers worked out by hand, the hard bot
 * against a plain search written here, and the daily opening against a fixed list of crossings.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { type Board, opponent, type Side } from "./board";
import { GomokuEngineFactory } from "./engine";

const engine = GomokuEngineFactory();

/** A board of 15 by 15 with stones on these crossings. */
function boardOf(black: number[], white: number[] = []): Board {
  return engine.emptyBoard(15).map((_, i) => (black.includes(i) ? 1 : white.includes(i) ? 2 : 0));
}

test("five or more in an unbroken line win", () => {
  // On 15 lines, a step of 1 follows a row, 15 a column and 14 a diagonal, so 14, 28, 42, 56, 70
  // starts in the top right corner. The first case joins two groups into six, and all six are
  // expected. In the last, crossing 0 completes a row and a column at once, and the row is
  // reported.
  const cases: [stones: number[], move: number, line: number[] | null][] = [
    [[0, 1, 2, 4, 5], 3, [0, 1, 2, 3, 4, 5]],
    [[14, 28, 56, 70], 42, [14, 28, 42, 56, 70]],
    [[0, 1, 2, 5], 4, null],
    [[12, 13, 14, 15], 16, null], // rows don't wrap around the edge
    [[1, 2, 3, 4, 15, 30, 45, 60], 0, [0, 1, 2, 3, 4]],
  ];
  for (const [stones, move, line] of cases) {
    // A refused move would give undefined here, so the null cases also show that the move was
    // accepted.
    assert.deepEqual(engine.applyMove(boardOf(stones), 15, move, 1)?.line, line);
  }
  for (const move of [7, -1, 225]) assert.equal(engine.applyMove(boardOf([7]), 15, move, 2), null);
});

test("filling the last crossing is a draw, unless it makes a line", () => {
  // Colours come in pairs along a row and swap from one row to the next, so no direction has more
  // than two alike in a line.
  const board: Board = Array.from({ length: 81 }, (_, i) =>
    (Math.floor((i % 9) / 2) + Math.floor(i / 9)) % 2 ? 1 : 2,
  );
  board[0] = 0;
  const outcome = () => {
    const { won, draw } = engine.applyMove(board, 9, 0, 2) ?? {};
    return { won, draw };
  };
  assert.deepEqual(outcome(), { won: false, draw: true });
  // Crossings 1 to 4 now match the stone played at 0. That stone makes five and fills the board at
  // once, so a win has to take precedence over a draw.
  board.fill(2, 1, 5);
  assert.deepEqual(outcome(), { won: true, draw: false });
});

test("moves are scored by the windows that contain them", () => {
  const empty = engine.emptyBoard(15);
  // Of the windows of five, 20 contain the centre and 3 the corner. Both scores come to 18 a
  // window: 20 * 18 = 360 and 3 * 18 = 54.
  assert.deepEqual(
    [112, 0].map((i) => engine.scoreMove(empty, 15, i, 1)),
    [360, 54],
  );
  const around = engine.candidates(boardOf([112]), 15);
  assert.equal(around.length, 24);
  assert.deepEqual(
    around.filter((i) => engine.scoreMove(boardOf([112]), 15, i, 2) === 608),
    [97, 111, 113, 127, 96, 98, 126, 128],
  );
  assert.deepEqual(
    ([1, 2] as const).map((side) => engine.evaluate(boardOf([112]), 15, side)),
    [200, -300],
  );
});

test("the bots open in the centre, win rather than block, and block nearest to the centre", () => {
  // Black's four can be completed at 109 or 114, and 114 is nearer to the centre, 112.
  const four = [110, 111, 112, 113];
  for (const level of ["easy", "medium", "hard"]) {
    assert.equal(engine.think(boardOf([]), 15, 1, level), 112);
    assert.equal(engine.think(boardOf(four, [0, 1, 2, 3]), 15, 2, level), 4);
    assert.equal(
      engine.think(boardOf(four), 15, 2, level, () => 0.79),
      114,
    );
  }
  // At 0.79 the easy bot still blocks and at 0.8 it plays elsewhere, so its limit lies between
  // these two rolls.
  assert.notEqual(
    engine.think(boardOf(four), 15, 2, "easy", () => 0.8),
    114,
  );
});

/** The best-scored candidates. */
const best = (board: Board, side: Side, count: number) =>
  engine
    .candidates(board, 9)
    .sort((a, b) => engine.scoreMove(board, 9, b, side) - engine.scoreMove(board, 9, a, side))
    .slice(0, count);

const canWin = (board: Board, side: Side) =>
  board.some((stone, i) => stone === 0 && engine.winsAt(board, 9, i, side));

/** The value of a move, calculated without any shortcuts. */
function plainValue(before: Board, side: Side, move: number, depth: number): number {
  const board = before.map((stone, i) => (i === move ? side : stone));
  const rival = opponent(side);
  if (canWin(board, rival)) return -1e9;
  if (depth === 0) return -engine.evaluate(board, 9, rival);
  // What is good for the rival is bad for the side, hence the minus. From depth 2, a move is
  // followed by two rounds of up to eight replies, so ten first moves lead to at most 10 * 8 * 8 =
  // 640 evaluated boards.
  return -Math.max(
    ...best(board, rival, 8).map((reply) => plainValue(board, rival, reply, depth - 1)),
  );
}

test("the hard bot finds the best move, and leaves the board unchanged", () => {
  const { board } = engine.dailyOpening(rng(3), 9);
  // Stops once the side to move can win, because plainValue looks only for the rival's wins and
  // would misjudge a winning move.
  for (
    let side: Side = 1, ply = 0;
    ply < 16 && !canWin(board, side);
    side = opponent(side), ply++
  ) {
    const before = board.slice();
    const move = engine.think(board, 9, side, "hard");
    assert.deepEqual(board, before);
    const moves = best(board, side, 10);
    const values: number[] = moves.map((i): number => plainValue(board, side, i, 2));
    // Under a threat, several moves can share the value -1e9, and the bot's block needn't be the
    // first of them. Otherwise the first of equal values counts, which is the one with the higher
    // score.
    if (!canWin(board, opponent(side))) {
      assert.equal(move, moves[values.indexOf(Math.max(...values))]);
    }
    board[move] = side;
  }
});

test("the day's opening and the bot's replies never change", () => {
  const { board, moves } = engine.dailyOpening(daily("gomoku", "2026-11-20").rng, 15);
  for (const side of [1, 2, 1, 2, 1, 2] as const) {
    moves.push(engine.think(board, 15, side, "medium"));
    board[moves[moves.length - 1]] = side;
  }
  assert.equal(moves.join(), "80,83,140,142,110,125,111,112,127,95");
  // if a crossing is occupied another one is drawn, row first
  const draws = [0, 0, 0, 0, 0, 0.2, 0.2, 0, 0.99, 0.99];
  // The rows and columns start at 5, so 0 gives 5, 0.2 gives 6 and 0.99 gives 9. The second stone
  // first lands on 80 again and is redrawn as row 5, column 6, which is 81. All ten draws are used
  // up.
  assert.deepEqual(engine.dailyOpening(() => draws.shift() ?? 0, 15).moves, [80, 81, 95, 144]);
});
