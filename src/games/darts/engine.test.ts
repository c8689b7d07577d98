/*
 * Checks the darts engine from the board up: which bed a point hits, which finishes it suggests,
 * when a visit ends, and how well the bot plays. The bot's games use a seeded random source, so
 * the results are repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { THROWS } from "./board";
import { DartsEngineFactory } from "./engine";

const engine = DartsEngineFactory();

test("every aim point is inside its bed, and each wire belongs to the right bed", () => {
  for (const { label } of THROWS) assert.equal(engine.hit(...engine.aimPoint(label)).label, label);
  // Negative y is above the centre. A point exactly on the outer wire still counts as D20, and one
  // exactly on the outer bull's edge as 25.
  const edges = [-1, -1.0001, 0.6, -engine.R.outer].map((y) => engine.hit(0, y).label);
  assert.deepEqual(edges, ["D20", "MISS", "T3", "25"]);
});

test("finishes are the usual ones, and only the bogey numbers have none", () => {
  const known = {
    170: "T20 T20 BULL",
    101: "T17 BULL",
    99: "T19 S2 D20",
    90: "BULL D20",
    3: "S1 D1",
  };
  for (const [rem, way] of Object.entries(known)) {
    assert.equal(engine.checkout(Number(rem), 3)?.join(" "), way);
  }
  // Covers 0 to 171. The highest finish is 170, from 60 + 60 + 50.
  const none = Array.from({ length: 172 }, (_, rem) => rem).filter((n) => !engine.checkout(n, 3));
  assert.deepEqual(none, [0, 1, 159, 162, 163, 165, 166, 168, 169, 171]);
});

test("a visit ends with its third dart, a bust, or a winning double", () => {
  // T11 scores 33 and overshoots 32, two S15 leave 1, and S2 reaches 0 without a double. All three
  // are busts, so the score goes back to the start of the visit.
  const visits: [start: number, darts: string, left: number, turn: number, winner: number][] = [
    [501, "T20 T20 T20", 321, 1, -1],
    [32, "S16 MISS", 16, 0, -1],
    [32, "T11", 32, 1, -1],
    [31, "S15 S15", 31, 1, -1],
    [2, "S2", 2, 1, -1],
    [50, "BULL", 0, 0, 0],
  ];
  for (const [start, darts, ...expected] of visits) {
    let S = engine.newGame(2, start);
    for (const label of darts.split(" ")) S = engine.throwDart(S, engine.bedOf(label))?.state ?? S;
    assert.deepEqual([S.rem[0], S.turn, S.winner], expected, darts);
  }
});

test("the bot leaves a double with its last dart, and harder levels need fewer darts", () => {
  const last = (rem: number) => engine.think({ ...engine.newGame(1, rem), darts: ["S1", "S1"] });
  // With one dart left, T9 takes 59 to 32, S15 takes 55 to 40 and S20 takes 52 to 32, each an even
  // number that one double can finish. No single dart takes 99 to a double.
  assert.deepEqual([501, 59, 55, 52, 99].map(last), ["T20", "T9", "S15", "S20", "25"]);
  // The levels draw from one random sequence in turn, so changing their order or the number of
  // games changes the later results.
  const random = rng(1);
  for (const [level, usual] of [
    ["easy", 55],
    ["medium", 33],
    ["hard", 22],
  ] as const) {
    const games = Array.from({ length: 101 }, () => {
      let S = engine.newGame(1, 501);
      while (S.winner < 0) {
        const dart = engine.land(...engine.aimPoint(engine.think(S)), engine.SPREAD[level], random);
        S = engine.throwDart(S, dart.hit)?.state ?? S;
      }
      return S.thrown[0];
    });
    // With 101 games, index 50 is the exact middle.
    const median = games.sort((a, b) => a - b)[50];
    // The median may differ by less than a quarter: for 22 darts it must lie between 16.5 and
    // 27.5.
    assert.ok(Math.abs(median / usual - 1) < 0.25, `${level}: ${median}`);
  }
});
