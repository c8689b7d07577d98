/*
 * Tests the trio rules on whole games and on small fixed tables. Cards are numbers from 0 to 80,
 * but `take`, `hint` and `trios` deal in places on the table. The games are seeded, so a failure
 * can be repeated.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TrioEngineFactory } from "./engine";

const { feat, hint, isTrio, newGame, take, trios, valid } = TrioEngineFactory();

test("the deck has 1080 trios, each of them all alike or all different in every feature", () => {
  // Every card lies at the place of its own number here, so the places that `trios` returns can be
  // read as cards. Any two cards have exactly one third that fits: 81 * 80 / 6 = 1080.
  const all = trios(Array.from({ length: 81 }, (_, card) => card));
  assert.equal(all.length, 1080);
  for (const cards of all) {
    // Two different values among three cards would mean that two are alike and one is not.
    for (const k of [0, 1, 2, 3]) assert.notEqual(new Set(cards.map((c) => feat(c, k))).size, 2);
  }
  assert.equal(isTrio(5, 5, 5), false);
});

test("cards are replaced in place, a table with extra cards closes up, and no card is lost", () => {
  let grown = 0;
  for (let seed = 1; seed <= 60; seed++) {
    const game = newGame(seed % 2 ? "deck" : "short", rng(seed));
    while (!game.over) {
      const table = game.table.slice();
      // Cards are dealt from the end of the deck. The places are reversed as well, to show that
      // the first card dealt goes to the first place picked and not to the leftmost.
      const next = game.deck.slice(-3).reverse();
      const places = trios(table)[0].reverse();
      assert(take(game, places));
      if (table.length === 12 && next.length === 3) {
        const expected = table.map((card, place) => next[places.indexOf(place)] ?? card);
        assert.deepEqual(game.table.slice(0, 12), expected);
      } else {
        const rest = table.filter((_, place) => !places.includes(place));
        assert.deepEqual(game.table.slice(0, rest.length), rest);
      }
      // A lost or doubled card would make the set smaller and the sum miss 81.
      assert.equal(new Set([...game.deck, ...game.table]).size + 3 * game.found, 81);
    }
    grown += game.added;
    if (game.mode === "short") assert.equal(game.found, 10);
    else assert.deepEqual([game.deck, trios(game.table)], [[], []]);
    assert.deepEqual([take(game, [0, 1, 2]), game.mistakes], [false, 0]);
  }
  // At least one of the 60 games must have needed extra cards.
  assert(grown > 0);
});

test("a wrong pick counts but changes nothing; hints reveal one trio card by card", () => {
  const game = { ...newGame("short", rng(1)), table: [0, 1, 3, 6, 2, 80] };
  // Place 6 doesn't exist on this table of six, yet picking it counts as a mistake too.
  assert.deepEqual(
    [take(game, [0, 1, 2]), take(game, [0, 1, 6]), game.mistakes],
    [false, false, 2],
  );
  // Cards 0 and 1 need card 2, at place 4; places 0 and 2 hold cards 0 and 3, which need card 6,
  // at place 3. A complete trio gives -1.
  const shown = [[], [0], [0, 1], [0, 1, 4], [0, 2]];
  assert.deepEqual(
    shown.map((places) => hint(game, places)),
    [0, 1, 4, -1, 3],
  );
});

test("a saved game has every card at most once", () => {
  const game = newGame("deck", rng(1));
  assert(valid(game));
  // Among them are a card that is both on the table and in the deck, a number above 80, and a
  // found trio that would make 84 cards in all.
  const faults = [
    { mode: "long" },
    { table: [...game.table.slice(1), game.deck[0]] },
    { table: [...game.table.slice(1), 81] },
    { table: game.table.slice(0, 2) },
    { found: 1 },
    { hints: "1" },
  ];
  for (const fault of faults) assert(!valid({ ...game, ...fault }), JSON.stringify(fault));
});

test("a day's deal never changes", () => {
  // These cards hold only while the generator and the order of its draws stay the same.
  assert.equal(
    newGame("short", rng("tavrin|trio|2026-12-26")).table.join(" "),
    "48 11 45 49 17 77 5 75 16 12 50 15",
  );
});
