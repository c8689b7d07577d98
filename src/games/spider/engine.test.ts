/*
 * Plays the rules without a page, on real deals and on small tables laid out by hand. `card`
 * builds an id from a set and a rank, and `table` puts such cards face up in chosen columns.
 * Engine calls change the game passed to them, so tests that compare with an earlier state clone
 * it first. `readGame` must accept what play produced and refuse altered copies.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { SpiderEngineFactory } from "./engine";
import { CARDS, COLUMNS, type Spider } from "./position";
import { readGame } from "./saved";

const engine = SpiderEngineFactory();

/** With two suits, even sets are hearts and odd ones spades. Ranks start at 1 here. */
const card = (set: number, rank: number) => 13 * set + rank - 1;
const kingToTwo = (set: number) => Array.from({ length: 12 }, (_, i) => card(set, 13 - i));

/**
 * The stock stays that of a random deal unless `more` replaces it, so it can repeat cards in the
 * columns. Moves and deals don't mind, but `validState` needs every card exactly once.
 */
const table = (columns: number[][], more: Partial<Spider> = {}): Spider => ({
  ...engine.deal(Math.random, 2),
  tab: COLUMNS.map((col) => columns[col] ?? []),
  down: COLUMNS.map(() => 0),
  ...more,
});

test("a daily is shuffled once from the end of the pack, and dealt column by column", () => {
  const draw = daily("spider", "2026-11-04").rng;
  const pack = CARDS.slice();
  for (let j = 103; j > 0; j--) {
    const k = Math.floor(draw() * (j + 1));
    [pack[j], pack[k]] = [pack[k], pack[j]];
  }
  const dealers = daily("spider", "2026-11-04").rng;
  const game = engine.deal(dealers, 3);
  assert.deepEqual([...game.tab.flat(), ...game.stock], pack);
  assert.deepEqual([game.suits, game.down], [1, [5, 5, 5, 5, 4, 4, 4, 4, 4, 4]]);
  // The next numbers agree only if the deal drew as often as the loop above, 103 times.
  assert.equal(dealers(), draw());
  engine.dealRow(game);
  assert.equal(game.tab[0][6], pack[103]);
});

test("a dealt row finishes two runs and turns cards face up, and undo restores everything", () => {
  const others = [1, 2, 3, 4, 5, 6, 7, 8];
  const game = table(
    [
      [card(2, 5), ...kingToTwo(0)],
      [card(2, 9), ...kingToTwo(1)],
      ...others.map((r) => [card(3, r)]),
    ],
    { stock: [...others.map((r) => card(4, r)), card(1, 1), card(0, 1)] },
  );
  // Hides the 5 and the 9 beneath the runs. The aces at the end of the stock are dealt first, so
  // each lands on its own run, and both hidden cards turn up.
  game.down[0] = game.down[1] = 1;
  const before = engine.clone(game);
  assert.equal(engine.dealRow(game), "deal");
  assert.deepEqual([game.found.length, game.tab[0], game.down[1]], [2, [card(2, 5)], 0]);
  assert.equal(engine.dealRow(game), null);
  engine.undo(game);
  assert.deepEqual(game, { ...before, undos: 1 });
});

test("an empty column forbids a deal, unless the table has fewer than ten cards", () => {
  assert.equal(engine.dealRow(table([kingToTwo(0).slice(0, 10)])), "empty");
  assert.equal(engine.dealRow(table([kingToTwo(0).slice(0, 9)])), "deal");
});

test("only cards of one suit move together, and a tap prefers their own suit", () => {
  const game = table([[card(0, 7), card(1, 6), card(1, 5)], [], [card(2, 7)], [card(3, 7)]]);
  const target = (col: number, i: number) => engine.autoTarget(game, { col, i });
  // Sets 1 and 3 are both spades, so the 6 prefers column 3 to the heart 7 in column 2. The 5
  // finds no other 6 and takes the empty column.
  assert.deepEqual([target(0, 0), target(0, 1), target(0, 2), target(2, 0)], [null, 3, 1, null]);
  assert.deepEqual(engine.hint(game), { src: { col: 0, i: 1 }, dst: 3 });
});

test("hints never go in circles, and every game they lead to resumes and undoes exactly", () => {
  for (let seed = 1; seed <= 30; seed++) {
    const game = engine.deal(rng(seed), [1, 2, 4][seed % 3]);
    const start = engine.clone(game);
    for (let hint = engine.hint(game); hint; hint = engine.hint(game)) {
      if ("deal" in hint) assert.equal(engine.dealRow(game), "deal");
      else assert.ok(engine.move(game, hint.src, hint.dst));
      assert.ok(game.hist.length < 500);
    }
    assert.deepEqual(readGame(engine, JSON.parse(JSON.stringify(game))), game);
    while (engine.undo(game));
    // Each undo raises `undos`, so the counter is left out of the comparison.
    assert.deepEqual({ ...game, undos: 0 }, start);
  }
});

test("a damaged table, or a history that does not fit it, is not resumed", () => {
  const game = engine.deal(rng(1), 4);
  // The last two histories have the right shape and fail only once undone: taking back the deal,
  // for example, leaves five cards in the first column, all five face down.
  const damages = [
    { suits: 3 },
    { stock: game.stock.slice(5) },
    { stock: [game.tab[0][0], ...game.stock.slice(1)] },
    { down: game.tab.map((cards) => cards.length) },
    { hist: [null] },
    { hist: [{ t: "deal", done: [] }] },
    { hist: [{ t: "mv", from: 0, to: 1, n: 3, flip: false, done: { col: 1, flip: false } }] },
  ];
  for (const damage of damages) assert.equal(readGame(engine, { ...game, ...damage }), null);
  assert.deepEqual(readGame(engine, { ...game, hist: undefined, undos: "x" }), game);
});
