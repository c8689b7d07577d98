/*
 * Checks the rules, the bots and the test for stored deals through the one object that the engine
 * factory returns. A small builder makes nearly finished three-player deals, so that a few plays
 * end a sequence or the deal. Other tests let bots play whole deals on seeded random numbers,
 * which makes the results repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { LEVELS } from "../../game-kit/rules/levels";
import { card, cards, restOfPack } from "../../game-kit/rules/test-cards";
import { NainJauneEngineFactory } from "./engine";
import type { Deal } from "./rules";

const engine = NainJauneEngineFactory();

/** Three players with these cards left. The ace of clubs is set aside, all others are played. */
function table(...names: string[]): Deal {
  const hands = names.map(cards);
  const gone = restOfPack(...hands, [0]);
  // `playedBy` is indexed by card number, so the full pack has to come in ascending order here.
  // Seat 1 counts as the player of every card that is gone.
  const playedBy = restOfPack().map((other) => (gone.includes(other) ? 1 : -1));
  return { ...engine.newDeal(rng(1), 3, 0), hands, playedBy, dead: 0 };
}

test("the day's deal and the bots' leads are the same for everyone", () => {
  const deal = engine.newDeal(daily("nainjaune", "2026-11-04").rng, 3, 0);
  assert.deepEqual(deal.hands[0], cards("AD AS 2S 3H 4D 5C 5D 5H 5S 7H 7S 9H TS JC JD KC KH"));
  const random = daily("nainjaune", "2026-11-04|bots").rng;
  const leads: number[] = [];
  while (deal.winner < 0) {
    const next = engine.botMove(deal, deal.turn === 0 ? "hard" : "medium", random);
    if (deal.last < 0) leads.push(next);
    engine.play(deal, next);
  }
  assert.deepEqual(leads, cards("3H AD JC AS 6C KD AH 2C"));
  // Three stakes of 6 put 18 tokens into the boxes, and 9 + 3 + 6 = 18, so every box was won.
  assert.deepEqual([deal.winner, deal.take], [2, [9, 3, 6]]);
});

test("an honour wins its box only within a sequence, even as its last card", () => {
  const deal = table("6D 7D TD JS", "2C 3C JD KC", "4C 5C QS");
  const play = (name: string) => engine.play(deal, card(name));
  assert.deepEqual(play("JS"), { box: -1, pot: 0, ended: false, out: false });
  assert.equal(play("4C"), false);
  assert.deepEqual(play("QS"), { box: 3, pot: 3, ended: true, out: false });
  assert.equal(deal.turn, 2);

  deal.turn = 0;
  deal.hands[0].pop(); // drops the ten of diamonds, so that the seven is the last card
  play("6D");
  assert.deepEqual(play("7D"), { box: 0, pot: 3, ended: true, out: true });
  // Seat 1 owes 8: 5 for the jack of diamonds and 1 for each of its three other cards. Seat 0
  // takes 3 from a box, pays its stake of 6 and collects 8 + 2, which makes 7.
  const settled = { pen: [0, 8, 2], delta: [7, -14, -5], carry: [0, 3, 6, 0, 3] };
  assert.deepEqual(engine.settle(deal), settled);
  assert.deepEqual(engine.newDeal(rng(1), 4, 1, settled.carry).pots, [4, 7, 14, 4, 7]);

  const opened = engine.play(table("7D KC", "2C", "3C"), card("7D"));
  assert.deepEqual(opened, { box: -1, pot: 0, ended: true, out: false });
});

test("no token is lost, every position can be resumed, and no bot sees the other hands", () => {
  const sum = (numbers: number[]) => numbers.reduce((all, number) => all + number);
  for (let seed = 1; seed <= 30; seed++) {
    const deal = engine.newDeal(rng(seed), 3 + (seed % 2), 0, [1, 0, 5, 0, 0]);
    const level = LEVELS[seed % 3];
    const swapped = { ...deal, hands: [deal.hands[0], ...deal.hands.slice(1).reverse()] };
    // Both calls get a fresh generator with the same seed, so only the order of the rivals' hands
    // could change the answer.
    assert.equal(engine.botMove(deal, level, rng(1)), engine.botMove(swapped, level, rng(1)));
    while (deal.winner < 0) {
      assert.ok(engine.play(deal, engine.botMove(deal, level, rng(seed))));
      assert.ok(engine.validRound(deal));
    }
    const { delta, carry } = engine.settle(deal);
    // The boxes began with 6 carried tokens. Stakes, winnings and penalties only move tokens
    // around, so the total is still 6.
    assert.equal(sum(delta) + sum(carry), 6);
  }
});

test("damaged deals are refused", () => {
  const deal = table("6D 7D", "2C", "3C");
  const damages = [
    { hands: ["6D 7D", "2C", "2C"].map(cards) },
    { hands: ["6D 7D 3C", "2C", ""].map(cards) },
    { dead: -1 },
    { pots: [3, 3, 6.5, 3, 3] },
    { last: card("4D") },
    { last: card("5D"), turn: 1 },
  ];
  // Seat 0 holds the six of diamonds that must follow the five, so this deal is valid; with seat 1
  // to play, the same `last` is refused.
  assert.ok(engine.validRound({ ...deal, last: card("5D") }));
  for (const damage of damages) {
    assert.ok(!engine.validRound({ ...deal, ...damage }), JSON.stringify(damage));
  }
});
