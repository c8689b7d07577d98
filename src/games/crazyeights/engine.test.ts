/*
 * Checks the rules engine by putting rounds in chosen positions, making moves and comparing what
 * changed. `table` builds a position from card names, and a move alters that round in place, so
 * the order of calls within a test matters. Later tests let bots play whole rounds and feed
 * altered rounds to the resume check.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { LEVELS } from "../../game-kit/rules/levels";
import { card, cards, restOfPack } from "../../game-kit/rules/test-cards";
import { CrazyEightsEngineFactory } from "./engine";
import type { Round } from "./rules";

const engine = CrazyEightsEngineFactory();
/**
 * `table` deals without naming rules, so a test of Iranian rules must bring in these three fields
 * together.
 */
const IRAN = { rules: "iran", dir: 1, pending: 0 } as const;

/** A round with these hands, the five of hearts on the pile and seat 0 to move. */
function table(names: string[], more: Partial<Round> = {}): Round {
  const hands = names.map(cards);
  const discard = cards("5H");
  const stock = restOfPack(...hands, discard);
  // The dealt hands, stock and starter are replaced; only the other fields of the new round
  // remain. Suit 2 is hearts, to match the five, and `more` comes last so that it can override
  // anything.
  return { ...engine.newRound(rng(1), hands.length), hands, discard, stock, suit: 2, ...more };
}

test("the day's deal is the same for everyone", () => {
  const round = engine.newRound(daily("crazyeights", "2026-11-04").rng, 3, 0, "iran");
  assert.deepEqual(round.hands[0], cards("5D 2H TD AH 6C QH 9H"));
  assert.deepEqual(round.discard, cards("6H"));
  // Three hands of 7 leave 31 cards, so special cards are buried at index floor(31 / 2) = 15. This
  // slice spans that spot.
  assert.deepEqual(round.stock.slice(12, 18), cards("4D 5C KD 8D QD 9S"));
});

test("a deck whose back half is all special still gets a plain starter", () => {
  const special = restOfPack().filter((c) => [0, 6, 7, 9, 10].includes(engine.rank(c)));
  const wanted = [...restOfPack(special), ...special];
  const deck = restOfPack();
  let place = 52;
  /** Returns the random numbers that shuffle the pack into the wanted order. */
  function random(): number {
    // Runs a shuffle backwards: it finds where the wanted card is now and makes the same swap on
    // its own copy. The added half keeps rounding from changing the index: 3.5 / 52 times 52
    // rounds down to 3.
    const from = deck.indexOf(wanted[--place]);
    [deck[place], deck[from]] = [deck[from], deck[place]];
    return (from + 0.5) / (place + 1);
  }
  // The 28 dealt cards are all plain, leaving 4 plain ones and then 20 special. The back half,
  // from index 12, has no plain card to rotate to the end, so the last plain card of the whole
  // deck is taken.
  const round = engine.newRound(random, 4, 0, "iran");
  assert.deepEqual(round.discard, cards("KS"));
  assert.ok(engine.validRound(round));
});

test("the effect of each special card on the turn, under both sets of rules", () => {
  const cases: [played: string, seats: number, iran: Partial<Round>][] = [
    ["8H", 3, { turn: 0 }],
    ["7H", 3, { turn: 1, pending: 2 }],
    ["TH", 3, { turn: 2, dir: -1 }],
    ["TH", 2, { turn: 1 }],
    ["AH", 3, { turn: 2 }],
    ["AH", 2, { turn: 0 }],
    ["JH", 3, { turn: 1, suit: 0 }],
  ];
  for (const [played, seats, expected] of cases) {
    const hands = [`${played} 2C`, "3C", "4C"].slice(0, seats);
    const iran = table(hands, IRAN);
    assert.ok(engine.play(iran, card(played), 0));
    // Spreading the round itself first means that only the expected fields are really compared.
    assert.deepEqual(iran, { ...iran, ...expected }, played);
    const intl = table(hands);
    assert.ok(engine.play(intl, card(played), 0));
    assert.deepEqual([intl.turn, intl.suit], [1, played === "8H" ? 0 : 2], played);
    // Going out ends the round before any effect is applied, so the turn stays at 0 and a seven
    // leaves nothing to take.
    const last = table([played, "3C"], IRAN);
    engine.play(last, card(played));
    assert.deepEqual([last.winner, last.turn, last.pending], [0, 0, 0], played);
  }
});

test("sevens stack, must be answered, and cost at most the cards that are left", () => {
  const round = table(["7H 2C", "7S JC", "JH 3H"], IRAN);
  engine.play(round, card("7H"));
  assert.deepEqual(engine.takePenalty(round), []);
  // A jack is wild, yet only a seven may answer a seven. The second one raises the debt to 4 and
  // passes it to seat 2, which has none.
  assert.ok(!engine.play(round, card("JC")) && engine.play(round, card("7S")));
  assert.ok(engine.draw(round) < 0 && !engine.pass(round));
  // Leaves one card in the stock. With the 5H and 7H under the top discard, that makes 3 cards for
  // a debt of 4.
  round.hands[0].push(...round.stock.splice(1));
  assert.equal(engine.takePenalty(round, rng(1)).length, 3);
  assert.deepEqual([round.discard, round.pending, round.turn], [cards("7S"), 0, 0]);
});

test("a seat draws once per turn, only if nothing fits; passes without a draw block the round", () => {
  assert.equal(engine.draw(table(["2H", "3C"])), -1);
  const round = table(["KC", "4D 6D", "2C 9C"], { stock: cards("QD") });
  assert.ok(!engine.pass(round));
  assert.equal(engine.draw(round), card("QD"));
  assert.equal(engine.draw(round), -1);
  // The first pass follows a draw and keeps the count at 0. The next two raise it to 2, and the
  // fourth makes it 3, the number of seats. Seat 1 then has the lowest hand, 10 against 20 and 11,
  // and scores 31.
  for (let i = 0; i < 3; i++) assert.ok(engine.pass(round) && round.winner < 0);
  engine.pass(round);
  assert.deepEqual([round.blocked, round.winner, engine.roundPoints(round)], [true, 1, 31]);
  const hand = cards("AC 7C 8C 9C TC JC QC");
  assert.deepEqual([engine.handPoints(hand), engine.handPoints(hand, "iran")], [97, 149]);
});

test("bots keep wild cards, and the hard bot plays the suit that the next seat lacks", () => {
  const short = [null, 0];
  // Each pair is a card and the suit it names, -1 for none. Seat 1 is noted as short of clubs,
  // suit 0. In the first two cases only the size of its hand differs, 2 or 3 cards, and that alone
  // changes the hard bot's choice.
  const cases: [Round, medium: [string, number], hard: [string, number]][] = [
    [table(["8C KH 5C", "2D 3D"], { short }), ["KH", -1], ["5C", -1]],
    [table(["8C KH 5C", "2D 3D 4D"], { short }), ["KH", -1], ["KH", -1]],
    [table(["8D 2S 3S 4C", "2D"], { short }), ["8D", 3], ["8D", 0]],
    [table(["7H 9H", "2D 3D 4D"], IRAN), ["9H", -1], ["9H", -1]],
    [table(["7H 9H", "2D 3D"], IRAN), ["7H", -1], ["7H", -1]],
  ];
  for (const [round, ...moves] of cases) {
    assert.deepEqual(
      [engine.botMove(round, "medium"), engine.botMove(round, "hard")],
      moves.map(([name, suit]) => ({ play: card(name), suit })),
    );
  }
});

test("bots finish every round, and every position can be resumed", () => {
  for (let seed = 1; seed <= 90; seed++) {
    const random = rng(seed);
    const round = engine.newRound(random, 2 + random.int(3), 0, seed % 2 ? "iran" : "intl");
    while (round.winner < 0) {
      const move = engine.botMove(round, LEVELS[seed % 3], random);
      if ("play" in move) assert.ok(engine.play(round, move.play, move.suit));
      else if ("draw" in move) assert.ok(engine.draw(round, random) >= 0);
      else if ("take" in move) engine.takePenalty(round, random);
      else assert.ok(engine.pass(round));
      // Checked after each move and on a JSON copy, because a round may be saved at any of these
      // points.
      assert.ok(engine.validRound(JSON.parse(JSON.stringify(round))), `seed ${seed}`);
    }
  }
});

test("damaged rounds are refused", () => {
  const round = table(["2C 3C", "4C"], IRAN);
  const damages = [
    { stock: round.stock.slice(1) },
    { discard: cards("2C") },
    { dir: 0 },
    { pending: 3 },
    { n: 3 },
    { drawn: card("4C") },
    { winner: 1 },
    { winner: 2 },
    { short: 1 },
  ];
  // The unaltered round must pass, or the refusals below would prove nothing.
  assert.ok(engine.validRound(round));
  for (const damage of damages) {
    assert.ok(!engine.validRound({ ...round, ...damage }), Object.keys(damage)[0]);
  }
});
