/*
 * Checks the blackjack rules on hands built from card names: how a hand ends, what the advice says
 * at its turning points, and what a seeded deal gives. The hands are set up directly where exact
 * cards matter and dealt by the engine where the seed matters.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { card, cards } from "../../game-kit/rules/test-cards";
import { BlackjackEngineFactory, type Hand, type Result } from "./engine";

const engine = BlackjackEngineFactory();

test("how hands end", () => {
  const cases: [
    mine: string,
    theirs: string,
    next: string,
    move: "hit" | "stand" | "settle",
    Result,
    drawn: number,
  ][] = [
    ["AS KS", "AH TH", "", "settle", "push", 0],
    ["AS KS", "9H TH", "", "settle", "blackjack", 0],
    ["KS QS", "AH TH", "", "settle", "lose", 0],
    ["AS AD", "6H TH", "9C 5C", "hit", "push", 1], // a total of 21 stands automatically
    ["KS 6S", "6H TH", "9C KC", "hit", "bust", 0],
    ["KS 8S", "AH 6H", "4C", "stand", "win", 0], // a soft 17 stands
    ["KS 2S", "AH 5H", "TC KC", "stand", "win", 2],
    ["KS 7S", "TH 6H", "2C", "stand", "lose", 1],
  ];
  // The engine draws from the end of the deck, so the cards are reversed to be drawn in the order
  // written.
  for (const [mine, theirs, next, move, result, drawn] of cases) {
    const hand: Hand = {
      player: cards(mine),
      dealer: cards(theirs),
      deck: cards(next).reverse(),
      done: false,
      result: null,
    };
    engine[move](hand);
    // The dealer starts with two cards, so the rest were drawn during the move.
    assert.deepEqual(
      [hand.result, hand.dealer.length - 2],
      [result, drawn],
      `${mine} against ${theirs}`,
    );
    // A settled hand must refuse both moves, or it could be counted twice.
    assert(!engine.hit(hand) && !engine.stand(hand));
  }
});

test("advice at the edges of basic strategy", () => {
  // Each row holds a hand, the dealer's cards to stand against and those to hit against. A hard 12
  // stands against 4 to 6 but hits against 3 and 7.
  const cases = [
    ["TS 2S", "4H 6H", "3H 7H"],
    ["TS 3S", "2H 6H", "7H AH"],
    ["TS 6S", "6H", "7H AH"],
    ["AS 6S TS", "AH", ""],
    ["AS 6S", "", "6H"],
    ["AS 7S", "2H 8H", "9H AH"],
    ["AS 8S", "AH", ""],
  ];
  for (const [hand, stands, hits] of cases) {
    for (const up of cards(stands)) assert.equal(engine.advice(cards(hand), up), "stand", hand);
    for (const up of cards(hits)) assert.equal(engine.advice(cards(hand), up), "hit", hand);
  }
  assert.equal(engine.advice(cards("5S 6S"), card("5H")), "hit");
});

test("a daily's first hand never changes, and a blackjack is settled at the deal", () => {
  const { player, dealer } = engine.deal(rng(hash32("tavrin|blackjack|2026-11-20|1")));
  assert.deepEqual([player, dealer], [cards("4S 5S"), cards("TS 5C")]);
  for (let seed = 1; seed <= 200; seed++) {
    const hand = engine.deal(rng(seed));
    assert.equal(hand.done, [hand.player, hand.dealer].some(engine.isBlackjack));
  }
});
