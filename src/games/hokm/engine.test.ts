/*
 * Checks the Hokm engine from the first deal to the end of a match. Seeded draws make each deal
 * repeatable, so the expected cards can be worked out or written down. Single situations are built
 * by laying a prepared hand and trick over a new match, and the last test plays whole matches with
 * bots while checking that each position can be saved.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { card, cards } from "../../game-kit/rules/test-cards";
import { toPlay } from "../../game-kit/rules/test-tricks";
import { HokmEngineFactory } from "./engine";
import { isSound } from "./saved";

const engine = HokmEngineFactory();
/**
 * Stands in for the random source where a choice must not depend on chance: a single draw fails
 * the test.
 */
const noDraw = () => assert.fail("a draw was made");

test("the first ace makes the hakem, and the pack is dealt in five, four and four", () => {
  // Repeats the draws of newMatch from the same seed. The order matters: the first shuffle finds
  // the hakem, and the second is the pack that is dealt.
  const twin = rng(7);
  // Codes below 4 are the four aces.
  const hakem = engine.shuffled(twin).findIndex((one) => one < 4) % 4;
  const pack = engine.shuffled(twin);
  const match = engine.newMatch(rng(7), 3);
  assert.equal(match.hakem, hakem);
  // Suit 4 is out of range and must be refused without leaving the trump phase, so even the hakem
  // has no legal card yet.
  assert.deepEqual([engine.chooseTrump(match, 4), engine.legal(match, hakem)], [false, []]);
  assert(engine.chooseTrump(match, 2));
  // Here i counts seats from the hakem, not from seat 0. For i = 1 the packets are cards 5 to 9,
  // 24 to 27 and 40 to 43 of the pack.
  for (const i of [0, 1, 2, 3]) {
    const packets = [
      [5 * i, 5],
      [20 + 4 * i, 4],
      [36 + 4 * i, 4],
    ];
    const dealt = packets.flatMap(([from, count]) => pack.slice(from, from + count));
    assert.deepEqual(match.hands[(hakem + i) % 4], engine.sortHand(dealt));
  }
  assert.deepEqual(engine.sortHand(cards("2H AH KS 3D TC AC")), cards("AC TC 3D KS AH 2H"));
});

test("a day's deal never changes", () => {
  // Fixes the result for one seed. A change in the shuffle or in the number or order of draws
  // shows up here, because it would change the deal of every day.
  const { hakem, hands } = engine.newMatch(rng(hash32("tavrin|hokm|2026-11-20")), 3);
  assert.deepEqual([hakem, hands[hakem]], [1, cards("AC 6C 3S 9H 3H")]);
});

test("the seventh trick scores the hand and may change the hakem", () => {
  // In each row, seat 0 takes the seventh trick for team 0. With hakem 3 and no trick lost, the
  // score is 1 for the hand, 1 for the kot and 1 for shutting out the hakem's team; the next hakem
  // is (3 + 1) % 4 = 0. Three points also reach the target, so that row ends the match.
  for (const [hakem, lost, points, next] of [
    [0, 0, 2, 0],
    [3, 0, 3, 0],
    [2, 2, 1, 2],
    [1, 6, 1, 2],
  ]) {
    // The later spreads and fields replace what newMatch dealt, so their order matters.
    const match = {
      ...engine.newMatch(rng(1), 3),
      ...toPlay("2C 5D", "AH KH AS"),
      hakem,
      tricks: [6, lost],
    };
    const outcome = engine.play(match, 0, card("2C"));
    assert.deepEqual(
      [outcome?.winner, match.score, match.hakem, match.phase],
      [0, [points, 0], next, points === 3 ? "done" : "handover"],
    );
  }
});

test("the trump and cards that bots choose", () => {
  assert.equal(engine.aiTrump(cards("KC 2C AD 4S 3H"), "medium", noDraw), 0);
  assert.equal(engine.aiTrump(cards("2C 3S 4S 3H 4H"), "hard", noDraw), 2);
  // The columns are the level, the hand of seat 0, the trick so far, the cards already gone and
  // the card wanted. The first two rows differ only in level: with the ace of spades gone, hard
  // knows the king is top and leads it, while medium counts only aces as sure and leads its lowest
  // diamond.
  const cases: [Level, hand: string, trick: string, gone: string, wanted: string][] = [
    ["hard", "KS 9D 4D AC", "", "AS", "KS"],
    ["medium", "KS 9D 4D AC", "", "AS", "4D"],
    ["medium", "9C 4C", "", "", "4C"],
    ["hard", "2C 9D", "3H KH 4H", "", "9D"], // last to play, and the partner is winning
    ["hard", "AH 5H", "QH 4H", "", "AH"], // the king is still out
    ["medium", "AH 5H", "QH 4H", "", "5H"],
    ["medium", "AH JH 2H", "9H", "", "AH"],
    ["medium", "AH JH 2H", "3H 4H 9H", "", "JH"],
    ["medium", "9C 4C 2D", "AH", "", "4C"],
  ];
  for (const [level, hand, trick, gone, wanted] of cases) {
    const match = { ...engine.newMatch(rng(1)), ...toPlay(hand, trick, gone) };
    assert.equal(
      engine.aiPlay(match, 0, level, noDraw),
      card(wanted),
      `${level}: ${hand} on ${trick}`,
    );
  }
});

test("bots play matches to their end, and every position on the way can be resumed", () => {
  // Taking seed % 3 gives each of the three levels five matches.
  for (let seed = 1; seed <= 15; seed++) {
    const random = rng(seed);
    const level = LEVELS[seed % 3];
    const match = engine.newMatch(random, 3);
    // The same object goes through the whole match, since newHand, chooseTrump and play change it
    // in place.
    while (!match.done) {
      assert(isSound({ ...match }), `${seed}: ${match.phase}`);
      const { phase, turn, hands } = match;
      if (phase === "handover") engine.newHand(match, random);
      else if (phase === "trump") {
        engine.chooseTrump(match, engine.aiTrump(hands[turn], level, random));
      } else assert(engine.play(match, turn, engine.aiPlay(match, turn, level, random) ?? -1));
    }
    // Exactly one team may have reached the target, because a match stops at the hand that gets
    // there.
    assert(Math.max(...match.score) >= 3 && Math.min(...match.score) < 3);
  }
});
