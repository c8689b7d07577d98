/*
 * Plays real games through the object from `PeakEngineFactory`, so rules, bot and stored-game
 * check are tested together. Most positions are built with `make`, which puts seat 0 on move; the
 * others are dealt from a seeded generator, which makes exact cards and counts repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { PeakEngineFactory } from "./engine";

const engine = PeakEngineFactory();

test("the day's deal and the bots' choices are the same for everyone", () => {
  const game = engine.newGame(4, daily("peak", "2026-11-04").rng, 0);
  assert.deepEqual(game.hands[0], [2, 13, 3, 5, 2, 6]);
  const random = rng("hard");
  const mine: number[] = [];
  // `begin` has to run before each `over` check, because a win is recorded there and not by
  // `play`.
  for (engine.begin(game); !engine.over(game); engine.begin(game)) {
    const face = engine.botMove(game, game.turn === 0 ? "hard" : "medium", random) ?? 0;
    if (game.turn === 0) mine.push(face);
    assert.ok(engine.play(game, face) && engine.valid(game));
  }
  // Seat 0 starts among four seats and makes plays 1, 5, 9 and so on up to 57, which gives 15
  // faces. Seat 1 then wins in `begin`, without another play.
  assert.deepEqual(mine, [2, 6, 2, 2, 5, 2, 11, 3, 6, 4, 7, 2, 3, 7, 7]);
  assert.deepEqual([game.winners, game.moves], [[1], 57]);
});

test("equal cards add up, cards of equal worth stay, and the preview matches the play", () => {
  const cases: [face: number, v: number, beaten: number[], partners: number[]][] = [
    [9, 9, [], []],
    [10, 10, [], []],
    [11, 11, [1, 2], []],
    [5, 15, [3], [1, 2]],
    [14, 28, [1, 2], [3]],
  ];
  // The two 5s are worth 10 together: a 9 or 10 leaves them standing, an 11 fells both. A third 5
  // makes 15 and beats the 14.
  for (const [face, v, beaten, partners] of cases) {
    const game = engine.make([[face], [], [], []], [2, 2], [0, 5, 5, 14]);
    assert.deepEqual(engine.preview(game, face), { v, beaten, partners });
    const fell = engine.play(game, face)?.flatMap((event) => (event.t === "beat" ? event.p : []));
    assert.deepEqual(fell, beaten);
  }
});

test("an empty pile is rebuilt from the discards, including the cards just beaten", () => {
  const game = engine.make([[20, 2], [2], [2], [2]], [], [0, 3, 4, 0]);
  // `play` counts the move before the shuffle, so the hash starts from 77. The order of the
  // discards matters to the result as well.
  Object.assign(game, { discard: [5, 6, 7, 8, 9, 10], moves: 76 });
  const kinds = engine.play(game, 20)?.map(({ t }) => t);
  assert.deepEqual(kinds, ["play", "beat", "beat", "reshuffle", "draw", "draw"]);
  assert.deepEqual(game.pile, [9, 7, 5, 8, 4, 6]);
  // Seat 2 draws the 3 that was knocked down in front of seat 1 a moment earlier.
  assert.deepEqual([...game.hands[1], ...game.hands[2]], [2, 10, 2, 3]);
});

test("a last card wins only if it survives a whole round", () => {
  for (const answer of [3, 12]) {
    const game = engine.make([[9], [answer, 2], [2, 2]], [4, 4]);
    for (const face of [9, answer, 2]) engine.play(game, face);
    // After a 3 the 9 still stands, so seat 0 can't play until `begin`. A 12 fells it, and seat 0
    // holds one drawn card.
    assert.equal(engine.legal(game).length, answer === 3 ? 0 : 1);
    engine.begin(game);
    assert.deepEqual(game.winners, answer === 3 ? [0] : []);
  }
});

test("damaged games are refused", () => {
  const game = engine.newGame(3, rng(1));
  const [first, second, third] = game.hands;
  // The last entry keeps the deck complete but leaves a seat with no cards that hasn't won.
  const damages = [
    { pile: game.pile.slice(1) },
    { pile: [game.pile[0] + 1, ...game.pile.slice(1)] },
    { turn: 0.5 },
    { hands: [first, [...second, ...third]] },
    { hands: [first, [...second, ...third], []] },
  ];
  assert.ok(engine.valid(game));
  for (const [i, damage] of damages.entries()) {
    assert.ok(!engine.valid({ ...game, ...damage }), `damage ${i}`);
  }
});
