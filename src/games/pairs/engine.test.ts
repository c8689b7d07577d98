/*
 * Tests the engine's rules on a table with a known layout: how turns are answered and counted,
 * what a restored table keeps, and which saved tables are refused. A last test pins the exact deal
 * of one seeded table.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { PairsEngineFactory } from "./engine";

const { flip, make, restore } = PairsEngineFactory();

/** A table on which partners are next to each other. */
const inOrder = () => ({
  ...make(16, rng(1)),
  cards: Array.from({ length: 16 }, (_, place) => place >> 1),
});

test("a miss stays face up until the next card, and only counts if the first card's partner was known", () => {
  const table = inOrder();
  const turns = (...places: number[]) => places.map((place) => flip(table, place));
  // Turning an open card again gives null, as do places -1 and 16, which are off the table. The
  // move 0, 2 is no counted miss, as place 1 had not been seen.
  assert.deepEqual(turns(0, 0, 2, 2, -1, 16), ["first", null, "miss", null, null, null]);
  assert.deepEqual([table.open, table.moves, table.misses], [[0, 2], 1, 0]);
  turns(4, 3); // only the second card had a known partner
  assert.equal(table.misses, 0);
  turns(1, 6);
  assert.equal(table.misses, 1);
  assert.deepEqual(turns(0, 1, 0), ["first", "match", null]);
  assert.equal(turns(...Array.from(table.cards.keys()).slice(2)).pop(), "won");
  // Three misses, the match on 0 and 1, and the seven remaining pairs make 11 moves.
  assert.deepEqual([table.moves, table.done], [11, true]);
});

test("a table is restored with no card face up, and a damaged one is refused", () => {
  const table = inOrder();
  for (const place of [0, 1, 5]) flip(table, place);
  assert.deepEqual(restore(table), { ...table, open: [] });
  const repaired = restore({ ...table, seen: null, moves: -1 });
  assert.deepEqual([repaired?.seen, repaired?.moves], [table.found, 0]);
  // In order: a size that doesn't exist, a picture id above 17, a picture on four cards, a pair
  // with only one card found, and a list that is one short.
  const faults = [
    { n: 20 },
    { cards: table.cards.map((card) => card || 18) },
    { cards: table.cards.map((card) => card || 1) },
    { found: [false, ...table.found.slice(1)] },
    { found: table.found.slice(1) },
  ];
  for (const fault of faults) assert.equal(restore({ ...table, ...fault }), null);
});

test("a day's table never changes", () => {
  assert.equal(
    make(24, rng("tavrin|pairs|2026-12-26")).cards.join(" "),
    "6 3 6 3 8 13 10 1 15 0 15 14 17 12 13 12 10 0 4 8 1 4 17 14",
  );
});
