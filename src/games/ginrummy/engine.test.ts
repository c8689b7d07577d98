/*
 * Tests the engine through the object its factory returns, from single positions up to whole hands
 * played by bots. Positions are written as short card strings, which `table` completes to a full
 * pack. The search for melds is compared with a second, slower algorithm, and the scoring cases
 * have their points worked out by hand. Seeded random numbers keep each run the same.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { LEVELS } from "../../game-kit/rules/levels";
import { card, cards, restOfPack } from "../../game-kit/rules/test-cards";
import { GinRummyEngineFactory } from "./engine";
import type { Hand } from "./rules";

const engine = GinRummyEngineFactory();

/** A hand with seat 0 to move: to discard if it has eleven cards, otherwise to draw. */
function table(mine: string, theirs: string, pile = ""): Hand {
  const hands = [cards(mine), cards(theirs)];
  const discard = cards(pile);
  const phase = hands[0].length === 11 ? "discard" : "draw";
  // The stock gets all cards not named, so the position still uses the whole pack.
  const stock = restOfPack(...hands, discard);
  return { ...engine.newHand(rng(1), 1), hands, discard, stock, phase };
}

test("the day's deal is the same for everyone", () => {
  // The expected cards depend on the order of the shuffle and the deal. A change to either gives
  // players a different daily hand and fails here.
  const hand = engine.newHand(daily("ginrummy", "2026-11-04").rng, 1);
  assert.deepEqual(hand.hands[0], cards("2S 6H KC TH 9D 7H 3H 5H TD 4H"));
  assert.deepEqual([engine.top(hand), engine.draw(hand, "stock")], cards("7D AS"));
});

test("edge cases of arranging a hand", () => {
  // In the first case the set and the run 2H 3H 4H are both worth 9. Sets are listed first and
  // `best` replaces its find only with a higher worth, so the set stays. In the second, three
  // sevens and a run save 21 + 18 = 39 points, but four sevens only 28.
  const cases: [hand: string, melds: string[]][] = [
    ["3C 3D 3H 2H 4H", ["3C 3D 3H"]],
    ["7C 7D 7S 7H 5H 6H", ["7C 7D 7S", "5H 6H 7H"]],
    ["AC 2C 3C JC QC KC", ["AC 2C 3C", "JC QC KC"]],
    ["QC KC AC AD 2D", []],
  ];
  for (const [hand, melds] of cases) {
    assert.deepEqual(engine.best(cards(hand)).melds, melds.map(cards), hand);
  }
});

/** Finds the lowest deadwood differently: the lowest card is dead, starts a run, or is in a set. */
function leastDeadwood([low, ...rest]: number[]): number {
  if (low === undefined) return 0;
  const [a, b, c] = rest.filter((other) => other >> 2 === low >> 2);
  // Codes of neighbouring ranks in a suit are 4 apart. Runs of three to five cards are enough,
  // because longer ones can be split into these.
  const runs = [2, 3, 4].map((more) => [4, 8, 12, 16].slice(0, more).map((step) => low + step));
  const melds = [[a, b], [a, c], [b, c], [a, b, c], ...runs];
  // With fewer than three other cards of the rank, some of `a`, `b` and `c` are undefined. The
  // filter drops those melds, as `rest` never includes undefined.
  return Math.min(
    engine.value(low) + leastDeadwood(rest),
    ...melds
      .filter((meld) => meld.every((other) => rest.includes(other)))
      .map((meld) => leastDeadwood(rest.filter((other) => !meld.includes(other)))),
  );
}

test("the deadwood is as low as possible, even in hands with many overlapping melds", () => {
  const random = rng(7);
  for (let i = 0; i < 300; i++) {
    // Eleven cards out of only 20 to 31 make overlapping melds likely.
    const hand = random.shuffle(restOfPack().slice(-20 - (i % 12))).slice(0, 11);
    assert.equal(engine.deadwood(hand), leastDeadwood([...hand].sort((a, b) => a - b)));
  }
});

test("laying off takes several passes, and runs don't wrap around from king to ace", () => {
  const melds = ["5H 6H 7H", "JC QC KC", "2C 2D 2H"].map(cards);
  // 9H fits nothing in the first pass. Once 8H has extended the heart run, the second pass can
  // place it.
  const { left, off } = engine.layOff(melds, cards("9H 8H AC 2S KS"));
  assert.deepEqual([off, left], [cards("8H 2S 9H"), cards("AC KS")]);
  // The caller's melds must keep their length, since `layOff` works on copies.
  assert.equal(melds[0].length, 3);
});

test("knock, undercut and gin", () => {
  const melds = "2C 3C 4C 9D 9H 9S JH QH KH";
  const defence = "5D 6D 7D 6S 7S 8S JS QS";
  // Knocking with TC leaves 10 against KD's 10, and a tie is an undercut for 25. AD leaves 1
  // against 3, so the knocker gets 2. With 4H, the defender lays off 5C and has 0, which gives 25
  // + 4 = 29. AC completes a gin, so 5C can't be laid off and counts: 5 + 25 = 30.
  const cases: [last: string, theirs: string, winner: number, points: number][] = [
    ["TC", "KS KD", 1, 25],
    ["AD", "KS 3H", 0, 2],
    ["4H", "KS 5C", 1, 29],
    ["AC", "KS 5C", 0, 30],
  ];
  for (const [last, theirs, winner, points] of cases) {
    const hand = table(`${melds} ${last} 8C`, `${defence} ${theirs}`);
    assert.ok(engine.discard(hand, card("8C"), true));
    assert.deepEqual([hand.result?.winner, hand.result?.points], [winner, points], last);
  }
  // Without 8H, the king and the ace leave 11 points, one too many to knock.
  const eleven = table("2C 3C 4C 5C 9D 9H 9S 9C KH AD 8H", `${defence} KS KD`);
  assert.ok(!engine.discard(eleven, card("8H"), true));
});

test("the upcard can't be discarded right away, and the last two cards of the stock are never drawn", () => {
  const hand = engine.newHand(rng(3), 1);
  assert.ok(!engine.discard(hand, engine.draw(hand, "discard")));
  // Leaves three cards in the stock. The next draw brings it down to two, and the discard after it
  // ends the hand as a draw.
  hand.discard.push(...hand.stock.splice(3));
  engine.discard(hand, hand.hands[0][0]);
  assert.ok(engine.discard(hand, engine.draw(hand, "stock")));
  assert.deepEqual(hand.result, { draw: true, points: 0, winner: -1 });
});

test("the levels differ in what they draw, what they discard and when they knock", () => {
  const theirs = "AH 2H 3H 4H 5H 6H 7H 8H 9H TH";
  const low = table("2C 4S 6S 8S TS QS 5D 7D 9D JD", theirs, "2D");
  assert.deepEqual(
    LEVELS.map((level) => engine.botDraw(low, level)),
    ["stock", "discard", "discard"],
  );
  const close = table("2C 3C 4C 5S 6S 7S 8D 9D TD KC QS", theirs);
  close.seen[1] = cards("QH");
  assert.deepEqual(
    LEVELS.map((level) => engine.botDiscard(close, level, () => 0)),
    [
      { c: card("KC"), knock: false },
      { c: card("QS"), knock: true },
      { c: card("KC"), knock: true },
    ],
  );
});

test("bots finish every hand; every position can be resumed, except damaged ones", () => {
  for (let seed = 1; seed <= 30; seed++) {
    const random = rng(seed);
    const hand = engine.newHand(random, seed % 2);
    while (hand.phase !== "over") {
      const level = LEVELS[seed % 3];
      if (hand.phase === "draw") assert.ok(engine.draw(hand, engine.botDraw(hand, level)) >= 0);
      else {
        const { c, knock } = engine.botDiscard(hand, level, random);
        assert.ok(engine.discard(hand, c, knock));
      }
      assert.ok(engine.validHand(hand));
    }
  }
  const hand = engine.newHand(rng(1));
  const phases = ["play", "discard", "over"].map((phase) => ({ phase }));
  // A hand fresh from the deal fails as "discard" because nobody has eleven cards, and as "over"
  // because it has no result. The changed discard pile holds a card twice.
  for (const damage of [...phases, { turn: 2 }, { seen: [] }, { discard: [hand.stock[0]] }]) {
    assert.ok(!engine.validHand({ ...hand, ...damage }), JSON.stringify(damage));
  }
});
