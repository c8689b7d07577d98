/*
 * Tests the Klondike rules through the engine's own functions, with seeded random numbers so that
 * a failure can be repeated. Positions come from `deal`, or from `table` when a test needs exact
 * cards. The engine changes the game passed to it, so tests compare with clones taken beforehand
 * or deal afresh for each case.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { KlondikeEngineFactory } from "./engine";
import type { Klondike, Source, Step, Target } from "./position";

const engine = KlondikeEngineFactory();
const { deal, clone, move, drawStock, undo, validState, solve, dailyDeal } = engine;

/** "QH" is the queen of hearts. */
const card = (name: string) => 4 * "A23456789TJQK".indexOf(name[0]) + "CDHS".indexOf(name[1]);

/** A table with these columns, all face up, and nothing else. */
const table = (...tab: number[][]): Klondike => ({
  tab: [...tab, ...Array.from({ length: 7 - tab.length }, () => [])],
  down: [0, 0, 0, 0, 0, 0, 0],
  stock: [],
  waste: [],
  found: [0, 0, 0, 0],
  draw: 1,
  hist: [],
  undos: 0,
  passes: 0,
});

test("any play keeps the pack whole, and undo takes it back step by step", () => {
  for (let seed = 1; seed <= 40; seed++) {
    const random = rng(seed);
    const game = deal(random, seed % 2 ? 3 : 1);
    const before = [clone(game)];
    // Many of these moves are meant to be refused: `i` may point at a face-down card or past the
    // end of a column, and the target may be a column that doesn't exist.
    for (let i = 0; i < 300; i++) {
      const source = random.pick<Source>([
        { k: "waste" },
        { k: "found", s: random.int(4) },
        { k: "tab", col: random.int(7), i: random.int(14) },
      ]);
      const target: Target = random() < 0.3 ? { k: "found" } : { k: "tab", col: random.int(8) };
      const now = clone(game);
      const step = random() < 0.2 ? drawStock(game) : move(game, source, target);
      // Only a step that happened adds a snapshot, so `before` stays one longer than `game.hist`.
      // A refused step must leave the game untouched.
      if (step) before.push(now);
      else assert.deepEqual(game, now);
      assert.ok(validState(game));
    }
    // Fails if nearly every step was refused, as the undo loop would then prove little.
    assert.ok(before.length > 30);
    while (before.length > 1) {
      assert.ok(undo(game));
      // `undo` counts itself in `undos`, while the snapshots were all taken at 0, so the count is
      // left out of the comparison.
      assert.deepEqual({ ...game, undos: 0 }, before.pop());
    }
    assert.equal(undo(game), null);
  }
});

test("the stock turns up one or three cards, and comes back in the same order", () => {
  const game = deal(rng(5), 3);
  // Cards are drawn from the end of the stock, so the reversed stock is the order in which they
  // turn up.
  const order = game.stock.slice().reverse();
  // Of the 24 cards in the stock this leaves the top two, fewer than the three that a draw asks
  // for.
  game.stock.splice(0, 22);
  assert.deepEqual([drawStock(game), game.waste], ["draw", order.slice(0, 2)]);
  assert.deepEqual(
    [drawStock(game), drawStock(game), game.waste],
    ["recycle", "draw", order.slice(0, 2)],
  );
  // The three steps are draw, recycle and draw; only the recycle counts as a pass.
  assert.deepEqual([game.passes, game.hist.length], [1, 3]);
  game.waste = [];
  assert.equal(drawStock(game), null);
});

test("a tap sends cards home, else onto cards, else into an empty column", () => {
  // By `card`, QH is 4 * 11 + 2 = 46 and KS is 4 * 12 + 3 = 51.
  const [ace, jack, queen, king] = ["AH", "JC", "QH", "KS"].map(card);
  const cases: [string, Klondike, Source, Target | null][] = [
    ["an ace goes home", table([jack, ace]), { k: "tab", col: 0, i: 1 }, { k: "found" }],
    [
      "cards before gaps",
      table([], [king], [queen]),
      { k: "tab", col: 2, i: 0 },
      { k: "tab", col: 1 },
    ],
    ["a king finds the gap", table([jack, king]), { k: "tab", col: 0, i: 1 }, { k: "tab", col: 1 }],
    ["but not from the bottom", table([king, queen]), { k: "tab", col: 0, i: 0 }, null],
    ["no queen in a gap", table([jack, queen]), { k: "tab", col: 0, i: 1 }, null],
    ["a run stays together", table([ace, jack]), { k: "tab", col: 0, i: 0 }, null],
  ];
  for (const [name, game, source, target] of cases) {
    assert.deepEqual(engine.autoTarget(game, source), target, name);
  }
});

test("the solver's moves are legal, and once all cards are open they go home by themselves", () => {
  const random = rng(1);
  let won = 0;
  for (let i = 0; i < 30; i++) {
    const game = deal(random, i % 2 ? 3 : 1);
    for (const step of solve(game, 3000).path ?? []) {
      if (engine.canFinish(game)) break;
      // A falsy step in the solver's path stands for a turn of the stock.
      assert.ok(step ? move(game, step.src, step.dst) : drawStock(game));
    }
    if (!engine.canFinish(game)) continue;
    for (let next = engine.nextHome(game); next; next = engine.nextHome(game)) {
      assert.ok(move(game, next, { k: "found" }));
    }
    assert.ok(engine.won(game));
    won++;
  }
  // Deals without a usable path are skipped above, so without this the test could pass having won
  // nothing.
  assert.ok(won > 5);
});

test("a day's deal never changes, even if the first deals tried couldn't be won", () => {
  const tops = (day: string) =>
    dailyDeal(rng(`tavrin|klondike|${day}`)).tab.map((cards) => cards[cards.length - 1]);
  assert.deepEqual(tops("2026-12-26"), [34, 25, 49, 7, 46, 9, 38]);
  // All tries draw on one random sequence, and `deal` takes 51 numbers, so the eighth deal starts
  // after 7 * 51 = 357. A change to the shuffle, or to which deals the solver wins, can therefore
  // change the day's cards.
  assert.deepEqual(tops("2026-11-05"), [29, 33, 44, 10, 45, 2, 14]); // the eighth deal tried
});

test("a damaged save is refused, and a damaged history does no harm", () => {
  const damage: ((game: Klondike) => unknown)[] = [
    (game) => game.stock.pop(),
    (game) => game.stock.splice(0, 1, game.stock[1]),
    (game) => game.stock.splice(0, 1, game.stock[0] + 0.5),
    (game) => game.tab.pop(),
    (game) => (game.down[6] = 7),
    (game) => (game.found[0] = 14),
    (game) => Object.assign(game, { waste: null }),
  ];
  // Some damage keeps the count at 52: a doubled card or a fraction is noticed only because
  // another card is then absent. `down[6] = 7` would leave all seven cards of the last column face
  // down.
  for (const harm of damage) {
    const game = deal(rng(3), 1);
    assert.ok(validState(game));
    harm(game);
    assert.ok(!validState(game), String(harm));
  }
  // `validState` doesn't look at `hist`, so `undo` has to cope with any step it finds there.
  const from = { k: "tab", col: 0 };
  const steps: unknown[] = [
    null,
    5,
    { t: "mv" },
    { t: "mv", from, to: { k: "tab", col: 9 }, n: 1, c: 3 },
    { t: "mv", from, to: { k: "tab", col: 1 }, n: 9, c: 3 },
    { t: "mv", from: { k: "found", s: 1 }, to: { k: "tab", col: 1 }, n: 1, c: 3 },
    { t: "mv", from, to: { k: "found" }, n: 1, c: 51 },
    { t: "draw", n: 99 },
  ];
  for (const step of steps) {
    const game = deal(rng(3), 1);
    game.hist.push(step as Step);
    // The result isn't checked, because not every step is refused: drawing 99 back from an empty
    // waste moves nothing and still counts as an undo.
    undo(game);
    assert.ok(validState(game), JSON.stringify(step));
  }
});
