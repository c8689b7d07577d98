/*
 * Checks the deal, the auction, the cards put back and the scoring, then the bots' choices, and
 * finally whole matches between bots. The auction helper supplies the starting state for the
 * smaller tests, which spread it and replace the fields they care about. Their bots run at the
 * medium and hard levels, which need no random numbers, so the answers are exact.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { card, cards } from "../../game-kit/rules/test-cards";
import { toPlay } from "../../game-kit/rules/test-tricks";
import { ShelemEngineFactory } from "./engine";
import type { Shelem } from "./rules";
import { isSound } from "./saved";

const engine = ShelemEngineFactory();
/**
 * Passed where a bot must not use chance: a single call fails the test.
 */
const noDraw = () => assert.fail("a draw was made");

/** An auction that seat 0 opens; a call of 0 passes. */
function auction(...calls: number[]): Shelem {
  // Dealer 3 puts seat 0 first to speak. The fixed seed gives the same cards on each call of the
  // helper.
  const match = engine.newMatch(rng(1), 505, 3);
  for (const value of calls) {
    // Speaks for whichever seat has the turn, so a list skips the seats that have already passed.
    assert(value ? engine.bid(match, match.turn, value) : engine.pass(match, match.turn));
  }
  return match;
}

test("packets of four come from the end of the pack; the day's deal never changes", () => {
  const pack = engine.shuffled(rng(1));
  const { hands, widow } = auction();
  assert.deepEqual(widow, pack.slice(0, 4));
  // Seat 0 gets packets 1, 5 and 9. Counted from the end of 52 cards, they start at 48, 32 and 16.
  assert.deepEqual(hands[0], engine.sortHand([48, 32, 16].flatMap((at) => pack.slice(at, at + 4))));
  // Pins the cards that one seed text gives. A change to the hash, the generator, the shuffle or
  // the order of draws shows up here.
  assert.deepEqual(
    engine.newMatch(rng(hash32("tavrin|shelem|2026-11-20")), 505, 3).widow,
    cards("TC 3D 3S 6C"),
  );
});

test("the auction", () => {
  // A bid of 165 ends the auction at once. Three passes don't, since the last seat may still bid.
  // In the fourth case seat 0 is out, so the turn goes from 3 to 1.
  const cases: [calls: number[], phase: string, turn: number][] = [
    [[165], "widow", 0],
    [[0, 0, 0], "bid", 3],
    [[0, 0, 0, 100], "widow", 3],
    [[0, 100, 105, 0], "bid", 1],
    [[0, 100, 105, 0, 110, 0], "widow", 1],
  ];
  for (const [calls, phase, turn] of cases) {
    assert.deepEqual(
      [auction(...calls).phase, auction(...calls).turn],
      [phase, turn],
      String(calls),
    );
  }
  // Over a bid of 110 these are, in order, below the minimum, not higher, not a multiple of 5 and
  // above the maximum.
  for (const value of [95, 110, 117, 170]) assert(!engine.bid(auction(110), 1, value));
  // Four passes move the deal from seat 3 to seat 0, so seat 1 opens, and the hand keeps its
  // number.
  const again = engine.newHand(auction(0, 0, 0, 0), rng(2), true);
  assert.deepEqual([again.handNo, again.dealer, again.turn], [1, 0, 1]);
});

test("four different cards of the declarer go back, and score for the team", () => {
  const match = { ...auction(165), hands: [cards("AC TD 2H 3H 4H"), [], [], []] };
  // Too few cards, the same card twice, a card that isn't held, and too many cards.
  for (const wrong of ["AC TD 2H", "AC TD 2H 2H", "AC TD 2H KS", "AC TD 2H 3H 4H"]) {
    assert(!engine.bury(match, cards(wrong)), wrong);
  }
  assert(engine.bury(match, cards("AC TD 2H 3H")));
  // 5 for the pile, 10 for the ace and 10 for the ten make 25, while the count of tricks stays at
  // zero.
  assert.deepEqual([match.taken, match.tricks, match.hands[0]], [[25, 0], [0, 0], cards("4H")]);
});

test("a hand's score, and the end of the match", () => {
  // In turn: made; short with fewer points than the defenders, which costs double; short with more
  // points; every trick taken; a tie above the target, which plays on; and a win by the defenders,
  // 480 + 45 = 525 against 520.
  const cases: [
    bid: number,
    made: number,
    tricks: number,
    before: number[],
    after: number[],
    winner: number,
  ][] = [
    [120, 120, 8, [0, 0], [120, 45], -1],
    [150, 80, 6, [0, 0], [-300, 85], -1],
    [120, 90, 7, [0, 0], [-120, 75], -1],
    [165, 165, 12, [200, 0], [530, 0], 0],
    [100, 120, 8, [400, 475], [520, 520], -1],
    [100, 120, 8, [400, 480], [520, 525], 1],
  ];
  for (const [high, made, won, score, after, winner] of cases) {
    const match = {
      ...auction(165),
      high,
      score,
      taken: [made, 165 - made],
      tricks: [won, 12 - won],
    };
    engine.score(match);
    assert.deepEqual([match.score, match.winner, match.done], [after, winner, winner >= 0]);
  }
});

test("a bot's bid and the cards that it puts back", () => {
  const hand = cards("AC KC QC 7C 4C 2C AD TD 3D TS 9S 5H");
  assert.equal(engine.handValue(hand), 72 + 18 + 1 + 30 + 9 + 4 + 3);
  // The hand is worth 137, so the limit is 127 at medium, 130 at hard and 112 over the partner's
  // bid.
  const bids = (high: number, declarer: number, level: Level) =>
    engine.aiBid({ ...auction(), hands: [hand], high, declarer }, 0, level, noDraw);
  assert.deepEqual(
    [bids(120, 1, "medium"), bids(125, 1, "medium"), bids(125, 1, "hard"), bids(110, 2, "medium")],
    [{ bid: 125 }, { pass: true }, { bid: 130 }, { pass: true }],
  );
  // Their costs are 3, 8, 12 and 19. The next one, 3D, costs 6 * 4 + 1 = 25.
  assert.deepEqual(engine.aiBury([...hand, ...cards("3C 5C KD 2H")], 0), cards("5H TS 2H 9S"));
});

test("a bot's cards", () => {
  const cases: [Level, hand: string, trick: string, gone: string, wanted: string][] = [
    ["hard", "KC 9C AD", "", "AC QC JC TC 8C 7C 6C 5C 4C", "KC"], // draws the last trumps
    ["medium", "KC 9C AD", "", "AC QC JC TC 8C 7C 6C 5C 4C", "AD"],
    ["medium", "5D 9D 2S", "", "", "9D"], // keeps its points
    ["medium", "TH 2H", "AH 3H", "", "TH"],
    ["medium", "AD 5D 2C", "AH 3H", "", "5D"],
    ["medium", "KH 2H", "9H 3H", "", "2H"],
    ["hard", "KH 2H", "9H 3H", "", "KH"],
    ["medium", "QH 2H", "9H", "", "2H"], // nothing to win
    ["medium", "QH 2H", "TH", "", "QH"],
  ];
  for (const [level, hand, trick, gone, wanted] of cases) {
    // Seat 0 plays next, so with two cards on the table the first is its partner's, and a single
    // card is an opponent's.
    const match = { ...auction(165), ...toPlay(hand, trick, gone) };
    assert.equal(
      engine.aiPlay(match, 0, level, noDraw),
      card(wanted),
      `${level}: ${hand} on ${trick}`,
    );
  }
});

test("bots play matches to their end, 165 points a hand, and every position can be resumed", () => {
  for (let seed = 1; seed <= 12; seed++) {
    const random = rng(seed);
    const level = LEVELS[seed % 3];
    const match = engine.newMatch(random, 505);
    while (!match.done) {
      // Each position is checked before the move, including a redeal and the pause between hands.
      assert(isSound({ ...match }), `${seed}: ${match.phase}`);
      const { phase, turn, hands } = match;
      if (phase === "bid") {
        const call = engine.aiBid(match, turn, level, random);
        assert("bid" in call ? engine.bid(match, turn, call.bid) : engine.pass(match, turn));
      } else if (phase === "widow") {
        const trump = engine.aiTrump(hands[turn]);
        assert(
          engine.bury(match, engine.aiBury(hands[turn], trump)) && engine.chooseTrump(match, trump),
        );
      } else if (phase === "play") {
        const outcome = engine.play(match, turn, engine.aiPlay(match, turn, level, random) ?? -1);
        // The cards hold 100 points, and twelve tricks and the pile add 13 * 5 = 65, so both sides
        // together make 165.
        assert(outcome && (!outcome.hand || outcome.hand.made + outcome.hand.other === 165));
      } else {
        engine.newHand(match, random, phase === "redeal");
      }
    }
  }
});
