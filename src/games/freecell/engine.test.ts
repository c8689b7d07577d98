/*
 * Checks dealing, moves, undo, saved games and the table's layout against small positions written
 * as card names. Places are single numbers: columns from 0, cells from 8, foundations from 12. The
 * hand-made positions needn't hold a whole pack, so only games from `newGame` go through
 * `readGame`.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { FreecellEngineFactory } from "./engine";
import { layoutOf, overlap, topTarget } from "./layout";
import { CELL, COLUMNS, type Freecell, pileAt, SOURCES } from "./position";
import { readGame } from "./saved";

const engine = FreecellEngineFactory();

/**
 * The filter turns "" into no cards, which gives `table` an empty column; a column left out gets a
 * king instead.
 */
const cards = (names: string) => names.split(" ").filter(Boolean).map(engine.parse);

/** A game with these cards. Columns not given contain a king. */
const table = (cols: string[], cells = "", found = [0, 0, 0, 0]): Freecell => ({
  ...engine.newGame(1),
  cols: COLUMNS.map((col) => cards(cols[col] ?? "KS")),
  cells: [0, 1, 2, 3].map((cell) => cards(cells)[cell] ?? -1),
  found,
});

test("a number always gives the same deal, and the deal that can't be won is never picked", () => {
  // The last four columns have six cards, so row 6 yields only four names.
  const row = (k: number) => engine.deal(1).flatMap((col) => col[k] ?? []);
  assert.deepEqual(row(0), cards("JD 2D 9H JC 5D 7H 7C 5H"));
  assert.deepEqual(row(1), cards("KD KC 9S 5S AD QC KH 3H"));
  assert.deepEqual(row(6), cards("6S 9C 2H 6H"));
  assert.deepEqual([0, 1, 2.5, "7", 11982, 32000, 32001].filter(engine.validDeal), [1, 32000]);
  // This source gives 1 + floor(11981.5) = 11982 on every try, so the loop runs out and falls back
  // to 1.
  assert.equal(
    engine.pickDeal(() => 11981.5 / 32000),
    1,
  );
});

test("as many cards of a run move as free cells and empty columns allow", () => {
  // All cells are taken and column 2 is empty, so two cards can move: 7H and 6S onto 8C.
  const game = table(["2C 9H 8S 7H 6S", "8C", "", "5H"], "KC KD KH QS");
  const moves = [
    [0, 4, 1, 2],
    [0, 4, 2, 1], // an empty column can't hold cards temporarily if it is the target
    [3, 1, 2, 0], // a whole column into an empty one
    [8, 1, 2, 1],
    [12, 1, 2, 0],
  ];
  for (const [from, n, to, fits] of moves) assert.equal(engine.fitCount(game, from, n, to), fits);
  assert.deepEqual(engine.bestMove(game, 0, 4), { to: 1, n: 2 });
  assert.equal(engine.hasMoves(game), true);
  assert.equal(engine.hasMoves(table(["9H 8S", "9D"], "KC KD KH 5S")), true);
  // 9H would fit on TC, but 8S covers it and there is no room to move both.
  assert.equal(engine.hasMoves(table(["9H 8S", "TC"], "KC KD KH 5S")), false);
});

test("safe cards move up after a move, from left to right, and one undo takes everything back", () => {
  const game = table(["3H", "2S", "AS 9D", "4H"], "2C", [1, 0, 2, 0]);
  const before = engine.clone(game);
  engine.move(game, 2, 1, 9);
  const sources = engine.autoAll(game).map(([from]) => from);
  // AS frees 2S; 3H has to wait until both black twos are up, so column 0 comes last.
  assert.deepEqual(sources, [2, 1, 8, 0]);
  assert.equal(engine.undo(game), 5);
  assert.equal(engine.undo(game), 0);
  assert.deepEqual(game, { ...before, undos: 1 });
});

test("every game resumes and undoes exactly, and one with the wrong history is refused", () => {
  for (let deal = 1; deal <= 30; deal++) {
    const random = rng(deal);
    const game = engine.newGame(deal);
    for (let tries = 0; tries < 200; tries++) {
      const from = random.pick(SOURCES);
      const best = engine.bestMove(game, from, engine.runLength(pileAt(game, from)));
      if (best) assert.ok(engine.move(game, from, best.n, best.to));
      engine.autoAll(game);
    }
    assert.deepEqual(readGame(engine, JSON.parse(JSON.stringify(game))), game);
    // The first step is well formed, so `validState` alone would accept it; only the history gives
    // it away.
    const damages = [
      { hist: [...game.hist, [0, 12, 2, 0]] },
      { hist: [[0, 1, 0, 0]] },
      { cells: [null, -1, -1, -1] },
      { found: game.found.map((n) => n + 1) },
    ];
    for (const damage of damages) assert.equal(readGame(engine, { ...game, ...damage }), null);
    // Undo returns 0 once only the deal's own automatic moves are left, which `newGame` makes too.
    while (engine.undo(game));
    assert.deepEqual({ ...game, undos: 0 }, engine.newGame(deal));
  }
});

test("the table fits a phone, and long columns are compressed on a low board", () => {
  const { cw, ch, x0, cy, ov } = layoutOf({ width: 360, height: 560 });
  assert.deepEqual([cw, ch, x0, cy, ov], [39, 55, 7, 70, 19]);
  assert.equal(overlap(layoutOf({ width: 1200, height: 300 }), 13).toFixed(2), "12.58");
});

test("a card dropped on a taken cell goes to a free one, but one dropped on its own stays", () => {
  const game = table([], "KS QH");
  // Both aim at cell 0: the king is already there, and the queen gets the first free cell, 2.
  const [king, queen] = game.cells;
  const cells = [king, queen].map((card) => topTarget(game, 0, card) - CELL);
  assert.deepEqual(cells, [0, 2]);
});
