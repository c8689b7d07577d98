/*
 * Tests the Pasur rules and the bot through the engine alone, with no page. Small fixed positions
 * show which captures are allowed and what play reports; whole seeded games then check scoring,
 * saved positions, undo and the bot's choices. Since play changes the game it is given, a copy of
 * the deal is kept to compare with after undoing.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { LEVELS } from "../../game-kit/rules/levels";
import { card, cards } from "../../game-kit/rules/test-cards";
import { PasurEngineFactory } from "./engine";
import { isSound } from "./game";
import type { Pasur } from "./rules";

const engine = PasurEngineFactory();

const position = (table: string, mine: string, rivals = "KD"): Pasur => ({
  ...engine.newDeal(rng(1)),
  table: cards(table),
  hands: [cards(mine), cards(rivals)],
});

test("what a card can take, in order", () => {
  // Numbers must add up to 11: 5 + 2 + 4, 5 + 6 or 10 + 1. A jack takes everything but queens and
  // kings, and a queen takes one queen at a time.
  const cases: [table: string, played: string, sets: string[]][] = [
    ["4D 2C 6H", "5S", ["2C 4D", "6H"]],
    ["AC KD AH", "TS", ["AC", "AH"]],
    ["JC QD KH", "AS", []],
    ["JC QD 9H KH", "JS", ["9H JC"]],
    ["QD KH", "JS", []],
    ["QD KH QC", "QS", ["QD", "QC"]],
  ];
  for (const [table, played, sets] of cases) {
    assert.deepEqual(
      engine.options(cards(table), card(played)),
      sets.map(cards),
      `${played} on ${table}`,
    );
  }
  assert.deepEqual(["10D", "1D", "AX", ""].map(engine.parse), [37, -1, -1, -1]);
});

test("a card that can take must; a jack makes no sur; the last taker gets the rest", () => {
  const game = position("4D 2C 6H", "5S KS");
  // 5S could take 2C 4D or 6H, so it needs a choice, and all three cards together match neither
  // set. KS takes nothing here, and KD is the rival's. A refused play changes nothing, so one game
  // serves for all four.
  for (const [played, set] of [
    ["5S", ""],
    ["5S", "4D 2C 6H"],
    ["KS", "6H"],
    ["KD", ""],
  ]) {
    assert.equal(engine.play(game, card(played), cards(set)), null);
  }
  assert.equal(engine.play(position("6H", "JS"), card("JS"))?.sur, false);
  assert.equal(engine.play(position("QH", "QS"), card("QS"))?.sur, true);

  // 2 + 6 is not 11, so 2S is laid down. With both hands and the deck used up, the two table cards
  // go to player 1, and this counts as no sur.
  const last = { ...position("6H", "2S", ""), deck: [], lastCap: 1 };
  assert.deepEqual(engine.play(last, card("2S"))?.sweep, cards("6H 2S"));
  assert.deepEqual([last.done, last.caps[1], last.surs], [true, cards("6H 2S"), [0, 0]]);
});

test("whole games: twenty points, every position can be resumed, and undo leads back to the deal", () => {
  for (let seed = 1; seed <= 30; seed++) {
    const random = rng(seed);
    const game = engine.newDeal(random, seed % 2);
    const dealt = structuredClone(game);
    assert(!game.table.some(engine.isJ));
    while (!game.done) {
      const move = engine.aiMove(game, LEVELS[seed % 3], random);
      assert(move && engine.play(game, move.card, move.set));
      assert.equal(isSound({ ...game }), !game.done);
    }
    const [ours, theirs] = engine.score(game);
    // Clubs give 7, aces 4, jacks 4, 2C 2 and 10D 3. Of thirteen clubs, one side must have at
    // least seven.
    assert.equal(ours.total + theirs.total - ours.surPts - theirs.surPts, 20);
    // When player 1 led, the last undo ends at the deal with an empty log, although it isn't
    // player 0's turn there.
    while (engine.undoTo(game, 0)) assert(game.turn === 0 || !game.log.length);
    assert.deepEqual(game, dealt);
  }
});

test("the medium bot avoids giving away a sur, and no bot looks at the rival's cards", () => {
  // Neither card can take 5H. 2S would leave 7 on the table, which a 4 clears; 5 + 9 is already
  // over 11.
  assert.equal(engine.aiMove(position("5H", "2S 9S"), "medium", () => 0.9)?.card, card("9S"));
  assert.equal(engine.aiMove(position("5H", "2S 9S"), "easy", () => 0.9)?.card, card("2S"));
  for (let seed = 1; seed <= 20; seed++) {
    const game = engine.newDeal(rng(seed));
    const other = { ...game, hands: [game.hands[0], game.deck.slice(0, 4)], deck: [] };
    assert.deepEqual(engine.aiMove(other, "hard", rng(5)), engine.aiMove(game, "hard", rng(5)));
  }
});

test("the day's game stays the same, played by the hard bot on both sides", () => {
  const draws = (tag = "") => rng(hash32(`tavrin|pasur|2026-11-20${tag}`));
  const game = engine.newDeal(draws());
  const played: number[] = [];
  while (!game.done) {
    const move = engine.aiMove(game, "hard", draws(`|${played.length}`));
    assert(move && engine.play(game, move.card, move.set));
    played.push(move.card);
  }
  assert.deepEqual(
    played,
    cards(
      "2C 6H AD 3H TD 9C 5C 2D 5S 6C 6S 4D 7H KH TH TC JD 9H 6D QH 5H 4S KC 3C 4C JC 9D QS KD 8S TS 8H JH 7D 7S 3D 8C 3S 7C AH QD 8D 2H AS AC 2S QC JS",
    ),
  );
});
