/*
 * Checks the carrom engine on the real cue: the rules of a shot, placing the striker, restoring
 * saved boards and a full game between two bot levels. The rule cases skip the physics and hand
 * `resolve` a made-up result, which it applies to the board it is given. The ray and the seeded
 * game compare exact numbers, so changes to the physics or the bot's random draws can show up
 * there.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import { TavrinCue } from "../../cue/cue";
import type { Board } from "./board";
import { CarromEngineFactory } from "./engine";
import type { Outcome } from "./rules";

const engine = CarromEngineFactory(TavrinCue);
const { board, body, left, restore, snapshot } = engine;

const drop = (M: Board, ids: number[]) =>
  M.b.map((one) => (ids.includes(one.id) ? { ...one, inPlay: false } : one));

/** A board with the given numbers of coins, keeping those with the lowest ids. */
function boardOf(white: number, black: number, more: Partial<Board> = {}): Board {
  const M = { ...board(), ...more };
  // White has ids 2 to 10 and black 11 to 19, so 6 white coins means that 8, 9 and 10 go.
  const gone = M.b.map(({ id }) => id).filter((id) => (id > 10 ? id > 10 + black : id > 1 + white));
  return { ...M, b: drop(M, M.queenBy < 0 && M.pending < 0 ? gone : [1, ...gone]) };
}

test("the rules of a shot: coins, the queen, fouls, debts and the end", () => {
  type Case = [Board, number[], Partial<Outcome>, left: number[], Partial<Board>];
  // A foul brings back the shooter's potted coins plus one as a penalty: 6 white coins less two,
  // plus three, leave 7. At the limit the side with fewer coins left wins, and the queen only
  // breaks a tie, so 3 against 4 beats the side that has her.
  const cases: Record<string, Case> = {
    "only theirs": [boardOf(9, 9), [11], { foul: false }, [9, 8], { turn: 1 }],
    "the striker and two": [boardOf(6, 9), [2, 0, 3, 11], { striker: true }, [7, 8], { turn: 1 }],
    "nothing to return": [boardOf(9, 9), [0], { owe: true }, [9, 9], { debt: [1, 0] }],
    "a debt of one": [
      boardOf(9, 9, { debt: [1, 0] }),
      [2, 3],
      { paid: 1 },
      [8, 9],
      { debt: [0, 0] },
    ],
    "a debt of two": [
      boardOf(9, 9, { debt: [2, 0] }),
      [2],
      { again: true },
      [9, 9],
      { debt: [1, 0] },
    ],
    "the queen and a coin": [
      boardOf(9, 9),
      [1, 2],
      { covered: true },
      [8, 9],
      { queenBy: 0, turn: 0 },
    ],
    "the queen alone": [boardOf(9, 9), [1], { again: true }, [9, 9], { pending: 0 }],
    "the queen in a foul": [boardOf(9, 9), [1, 2, 0], { queenBack: true }, [9, 9], { queenBy: -1 }],
    "her cover": [boardOf(9, 9, { pending: 0 }), [2], { covered: true }, [8, 9], { queenBy: 0 }],
    "no cover": [boardOf(9, 9, { pending: 0 }), [11], { queenBack: true }, [9, 8], { turn: 1 }],
    "a fouled cover": [
      boardOf(5, 9, { pending: 0 }),
      [2, 0],
      { queenBack: true },
      [6, 9],
      { pending: -1 },
    ],
    "the last too soon": [
      boardOf(1, 9, { debt: [1, 0] }),
      [2],
      { early: true },
      [2, 9],
      { debt: [1, 0] },
    ],
    "their last too soon": [boardOf(5, 1), [11, 2], { earlyOp: true }, [6, 1], { turn: 1 }],
    "their last and the striker": [
      boardOf(5, 1),
      [11, 0],
      { striker: true },
      [6, 1],
      { over: false },
    ],
    "both last ones too soon": [boardOf(1, 1), [2, 11], { early: true }, [2, 1], { over: false }],
    "the last as her cover": [boardOf(1, 4), [1, 2], { win: 0, points: 7 }, [0, 4], { over: true }],
    "the last, the queen theirs": [
      boardOf(1, 4, { queenBy: 1 }),
      [2],
      { win: 0, points: 4 },
      [0, 4],
      {},
    ],
    "their last in a foul": [boardOf(3, 1, { queenBy: 0 }), [11, 0], { win: 1 }, [4, 0], {}],
    "both cleared": [boardOf(1, 1, { queenBy: 0 }), [2, 11], { win: 1 }, [0, 0], {}],
    "the limit": [boardOf(3, 4, { shots: 199, queenBy: 1 }), [], { win: 0 }, [3, 4], {}],
    "level at the limit": [boardOf(4, 4, { shots: 199, queenBy: 1 }), [], { win: 1 }, [4, 4], {}],
    "a draw": [
      boardOf(4, 4, { shots: 199 }),
      [],
      { draw: true, points: 0 },
      [4, 4],
      { over: true },
    ],
  };
  for (const [name, [M, potted, wanted, coins, after]] of Object.entries(cases)) {
    const outcome = engine.resolve(M, { balls: drop(M, potted), potted });
    // Only the fields named in a case are compared; the rest are filled in from the actual result
    // and match themselves.
    assert.deepEqual(
      [outcome, M],
      [
        { ...outcome, ...wanted },
        { ...M, ...after },
      ],
      name,
    );
    assert.deepEqual([left(M, 0), left(M, 1)], coins, name);
    // The queen lies on the board exactly while nobody has covered her or has to; `restore`
    // demands the same.
    assert.equal(engine.queenOn(M), M.queenBy < 0 && M.pending < 0, name);
  }
});

test("the striker finds the closest free place, and a covered line allows no shot", () => {
  const M = board();
  // Coin 14 lies two gaps of 4.84 below the centre, at y 59.68. The striker touches it 5.6
  // earlier, at 65.28, which is 20.72 from 86.
  const ray = engine.ray(M, 50, 86, -Math.PI / 2);
  assert.deepEqual([ray.id, ray.t.toFixed(2)], [14, "20.72"]);

  M.b[2] = body(2, 50, 86);
  // A distance of 5.6 is needed and the search moves by 0.25, so 50 goes to 44.25, left being
  // tried first. From 51 the right side is closer.
  assert.deepEqual([engine.freeX(M, 50), engine.freeX(M, 51)], [44.25, 55.75]);
  assert(engine.canPlace(M, 55.6) && !engine.canPlace(M, 19.9));
  // With coins at 25 to 75, every place on the line is at most 5 from one, less than the 5.6
  // needed.
  for (let i = 0; i < 6; i++) M.b[2 + i] = body(2 + i, 25 + 10 * i, 86);
  assert.equal(engine.shoot(M, engine.freeX(M, 50), 0, 1), null);
  assert.deepEqual([engine.resolve(M, engine.noShot(M)).foul, M.turn, M.shots], [false, 1, 1]);
});

test("a damaged board is rejected; a large debt isn't", () => {
  const saved = snapshot(board());
  assert.deepEqual(restore({ ...saved, debt: [12, 0] })?.debt, [12, 0]);
  // Here `queenBy` 0 clashes with a queen still in play, and a coin at 2.3 would overlap the edge,
  // as its radius is 2.4.
  const damages = [
    { turn: 2 },
    { shots: 200 },
    { queenBy: 0 },
    { sx: [19.9, 50] },
    { b: saved.b.slice(1) },
    { b: [...saved.b.slice(0, 19), [2.3, 50, 1]] },
    { ...snapshot(boardOf(9, 9, { pending: 0 })), turn: 1 },
  ];
  for (const damage of damages) assert.equal(restore({ ...saved, ...damage }), null);
});

test("a seed always plays the same game, even if it is resumed before every shot", () => {
  const random = rng(11);
  let M: Board | null = board();
  while (M && !M.over) {
    const { x, angle, power } = engine.choose(M, M.turn === 0 ? "easy" : "medium", random);
    const strike = engine.shoot(M, x, angle, power);
    assert(strike);
    engine.resolve(M, engine.run(strike));
    // A finished board stays as it is, since a snapshot holds neither `over` nor `winner`.
    if (!M.over) M = restore(JSON.parse(JSON.stringify(snapshot(M))));
  }
  assert(M);
  assert.deepEqual([M.winner, M.shots, left(M, 0)], [1, 19, 6]);
});
