/*
 * Checks the puzzle data against the real engine and pins how sets are built from it. The first
 * two tests cover the data itself: tier sizes, order, rating bands and uniqueness, then every
 * line, played move by move from its position. The last one pins a daily's draw, the wrap-around
 * of progress and the refusal of damaged saves.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { LEVELS } from "../../game-kit/rules/levels";
import { ChessEngineFactory } from "./engine";
import { dailySet, isOwnList, nextSet, readProgress, readSet } from "./puzzle-set";
import { CHESS_PUZZLES } from "./puzzles";

const engine = ChessEngineFactory();
const BANDS = { easy: [800, 1299], medium: [1300, 1699], hard: [1700, 2299] };
/** By castling right: the squares of its king and rook. */
const HOMES = { K: [60, 63], Q: [60, 56], k: [4, 7], q: [4, 0] };

test("each tier has 200 different puzzles in its rating band, in order", () => {
  for (const tier of LEVELS) {
    const rows = CHESS_PUZZLES[tier];
    // Padding makes text order equal to rating order, with ties broken by id: 950 becomes "0950"
    // and sorts before "1000".
    const places = rows.map(([id, , , rating]) => `${String(rating).padStart(4, "0")} ${id}`);
    assert.equal(rows.length, 200);
    assert.deepEqual(places, [...places].sort());
    assert(rows[0][3] >= BANDS[tier][0] && rows[199][3] <= BANDS[tier][1], tier);
  }
  const all = Object.values(CHESS_PUZZLES).flat();
  // Ids and positions must be unique across the tiers too: 3 tiers of 200 rows give 600.
  for (const field of [0, 1]) assert.equal(new Set(all.map((row) => row[field])).size, 600);
});

test("every line can be played, and ends as its tag says", () => {
  for (const [id, fen, solution, , tag] of Object.values(CHESS_PUZZLES).flat()) {
    assert.match(id, /^[0-9A-Za-z]{5}$/);
    assert.match(fen, /^\S+ [wb] (-|K?Q?k?q?) -$/, id);
    const start = engine.parse(fen);
    // Rows omit the move counters, so the parser's defaults, 0 and 1, appear when the position is
    // written back.
    assert.equal(engine.fen(start), `${fen} 0 1`, id);
    assert.equal(start.board.length, 64, id);
    assert.equal(
      start.board
        .filter((p) => /k/i.test(p))
        .sort()
        .join(""),
      "Kk",
      id,
    );
    for (const [right, squares] of Object.entries(HOMES)) {
      const pieces = squares.map((square) => start.board[square]).join("");
      // Capitals sort before "a", so K and Q require white's king and rook at home, k and q
      // black's.
      assert(!start.castle.includes(right) || pieces === (right < "a" ? "KR" : "kr"), id);
    }

    const moves = solution.split(" ");
    // The opponent moves first, so an even count leaves the last move to the solver.
    assert([2, 4, 6, 8].includes(moves.length), id);
    let line = engine.newLine(fen);
    for (const uci of moves) {
      const move = engine.moveOf(engine.current(line), uci);
      assert(move && !move.epCapture && /^\w{4}q?$/.test(uci), `${id} ${uci}`);
      line = engine.withMove(line, move);
    }
    // A line of 4 moves that ends in mate must be tagged "m2", the solver's own moves.
    assert.equal(line.sans[moves.length - 1].endsWith("#") ? `m${moves.length / 2}` : "", tag, id);
  }
});

test("a daily's set never changes; other sets continue from the stored progress, even a damaged one", () => {
  const day = dailySet(CHESS_PUZZLES, "2026-11-20", daily("chess", "2026-11-20").rng);
  assert.deepEqual(
    day.items.map(([, index]) => index),
    [180, 46, 98],
  );
  const ids = day.items.map(([tier, index]) => CHESS_PUZZLES[tier][index][0]).join(" ");
  if (isOwnList(CHESS_PUZZLES)) assert.equal(ids, "TV09g TV0GQ TV0LV");

  const rows = (easy: unknown) =>
    nextSet(CHESS_PUZZLES, "easy", readProgress({ easy })).items.map(([, index]) => index);
  // With 200 rows, 398 wraps to 198, and the set runs on past the end to row 0.
  assert.deepEqual(rows(398), [198, 199, 0, 1, 2]);
  for (const damaged of [-3, 1.5, "7", null]) assert.deepEqual(rows(damaged), [0, 1, 2, 3, 4]);

  const saved = { ...day, k: 1, results: [1, 0] };
  assert.deepEqual(readSet(CHESS_PUZZLES, saved, null)?.results, [1]);
  // Each damage breaks one rule: `k` past the last of 3 items, fewer results than `k`, and a row
  // index above 199.
  for (const damage of [{ k: 3 }, { results: [] }, { items: [...day.items, ["hard", 200]] }]) {
    assert.equal(readSet(CHESS_PUZZLES, { ...saved, ...damage }, null), null);
  }
});
