/*
 * Checks the Ludo rules and bots through the engine's public functions, on small positions written
 * by hand. The helper starts from a new game and replaces only what a case needs, so seat 0 is to
 * move unless stated otherwise. In these two-seat games seat 1 starts 26 squares after seat 0,
 * which explains the pairs of numbers below.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { seeded } from "../../game-kit/rules/draws";
import { LudoEngineFactory, type LudoState } from "./engine";

const engine = LudoEngineFactory();
const at = (pos: number[][], more: Partial<LudoState> = {}): LudoState => ({
  ...engine.newGame(pos.length, pos[0].length),
  pos,
  ...more,
});

test("every colour walks from its start round the loop and up its own column", () => {
  // The samples are the start, a star, the last loop square, and the first and last squares of the
  // column.
  const ways = [0, 1, 2, 3].map((c) => [0, 8, 50, 51, 55].map((p) => engine.cell(c, p)).join(" "));
  assert.deepEqual(ways, [
    "1,6 6,2 0,7 1,7 5,7",
    "8,1 12,6 7,0 7,1 7,5",
    "13,8 8,12 14,7 13,7 9,7",
    "6,13 2,8 7,14 7,13 7,9",
  ]);
  // Squares are arrays, which a set would compare by identity, so they are turned into strings
  // first.
  assert.equal(new Set(engine.TRACK.map(String)).size, 52);
});

test("moves: coming out, captures, safe squares, home and the win", () => {
  // In the second case seat 1's 30 is loop square (30 + 26) % 52 = 4, where seat 0 lands, so both
  // tokens go back and seat 0 rolls again. In the fourth both tokens meet on square 8, which is
  // safe.
  const cases: [before: string, roll: number, after: string, turn: number, winner: number][] = [
    ["-1,-1 -1,-1", 6, "0,-1 -1,-1", 0, -1],
    ["1,-1 30,30", 3, "4,-1 -1,-1", 0, -1],
    ["1,-1 29,-1", 4, "5,-1 29,-1", 1, -1],
    ["5,-1 34,-1", 3, "8,-1 34,-1", 1, -1],
    ["50,-1 52,-1", 2, "52,-1 52,-1", 1, -1],
    ["53,3 -1,-1", 3, "56,3 -1,-1", 0, -1],
    ["50,56 -1,-1", 6, "56,56 -1,-1", 1, 0],
  ];
  for (const [before, roll, ...expected] of cases) {
    const S = at(before.split(" ").map((own) => own.split(",").map(Number)));
    const state = engine.play(S, 0, roll)?.state;
    assert.deepEqual([state?.pos.join(" "), state?.turn, state?.winner], expected, before);
    // The state passed in must stay unchanged, as callers go on reading it after a move.
    assert.equal(S.pos.join(" "), before);
  }
});

test("a third six or a roll past home can't be played, and a capture restarts the count of sixes", () => {
  const twoSixes = at(
    [
      [1, -1],
      [30, -1],
    ],
    { sixes: 2 },
  );
  assert.equal(engine.dead(twoSixes, 6), "sixes");
  assert.equal(engine.play(twoSixes, 0, 6), null);
  // Moving from 1 to 4 captures the token at 30, so the turn goes on with no sixes counted.
  assert.equal(engine.play(twoSixes, 0, 3)?.state.sixes, 0);
  assert.equal(
    engine.dead(
      at([
        [53, 56],
        [-1, -1],
      ]),
      6,
    ),
    "none",
  );
  assert.deepEqual(
    engine.moves(
      at([
        [4, -1, 4, -1],
        [-1, -1, -1, -1],
      ]),
      6,
    ),
    [0, 1],
  );
});

test("threats reach six squares ahead, but not past the turn into a rival's own column", () => {
  const threat = (p: number, sq: number) =>
    engine.threats(
      at([
        [-1, -1],
        [p, -1],
      ]),
      0,
      sq,
    );
  // A rival at 40 is on square 14, six behind 20. At 39 it is seven behind. At 48 it is three
  // behind 25, but 48 + 3 is past 50, where it turns off. Square 21 is safe.
  assert.deepEqual([threat(40, 20), threat(39, 20), threat(48, 25), threat(41, 21)], [1, 0, 0, 0]);
});

test("the hard bot saves a threatened token where the medium one takes a star", () => {
  const S = at([
    [20, 5],
    [41, -1],
  ]);
  // The rival is on square 15, five behind the token at 20. Hard gives 9.2 + 16 for escaping to 23
  // against 3.2 + 12 for the star; medium gives 9.2 against 3.2 + 8.
  assert.equal(engine.think(S, 3, "hard"), 0);
  assert.equal(engine.think(S, 3, "medium"), 1);
  // A draw of 0 would pick token 0, so the answer 1 shows that the easy bot prefers a capture.
  assert.equal(
    engine.think(
      at([
        [20, 1],
        [30, -1],
      ]),
      3,
      "easy",
      () => 0,
    ),
    1,
  );
});

test("games end, and the hard bot beats the easy one", () => {
  const random = seeded(7);
  let wins = 0;
  for (let game = 0; game < 100; game++) {
    let S = engine.newGame(2, 4);
    while (S.winner < 0) {
      const roll = engine.roll(random);
      const k = engine.think(S, roll, S.turn === 1 ? "hard" : "easy", random);
      // A roll that can't be played gives null, also for token -1, and then the turn passes.
      S = engine.play(S, k, roll)?.state ?? engine.pass(S);
    }
    // The winner is seat 0 or 1 and the hard bot has seat 1, so the sum counts its wins.
    wins += S.winner;
  }
  assert.ok(wins > 60, `${wins} of 100`);
});
