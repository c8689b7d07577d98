/*
 * Tests the go engine through its factory, mostly on small boards drawn as text. The cases cover
 * captures, ko, eyes, final scoring and the bot's passes. Fixed seeds make the random parts
 * repeatable, which also lets two kinds of playout be compared move by move.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { POINTS } from "./board";
import { GoEngineFactory } from "./engine";
import type { GoState } from "./state";

const engine = GoEngineFactory();
const { PASS } = engine;

/** A state from a picture of its top left: X is black, O white. */
function stateOf(picture: string, more: Partial<GoState> = {}): GoState {
  // Spaces separate the rows. The index in ".XO" is the value on the board: 0, 1 or 2. Points that
  // the picture leaves out are empty.
  const rows = picture.split(" ");
  const board = POINTS.map((point) =>
    ".XO".indexOf(rows[Math.floor(point / 9)]?.[point % 9] ?? "."),
  );
  return { ...engine.newState(), board, ...more };
}

/** Black has the left four columns, white the right five. Both have eyes. */
const DIVIDED = ".XXXOOOO. XXXXOOOOO .XXXOOOO. XXXXOOOOO XXXXOOOOO XXXXOOOOO XXXXOOOOO XXXXOOOOO";

test("captures, suicide and ko", () => {
  // `taken` is null if the move must be refused. In the first case black plays 11 and captures the
  // single stone at 10, where white may not retake at once, so the ko point is 10.
  const cases: [picture: string, point: number, taken: number | null, ko: number][] = [
    [".XO. XO.O .XO.", 11, 1, 10],
    ["O.OX X.X", 1, 2, -1],
    ["OX .X", 9, 1, -1], // the stone joins others
    [".O O", 0, null, -1],
    ["X.O OO", 1, null, -1],
    ["", 81, null, -1],
  ];
  for (const [picture, point, taken, ko] of cases) {
    const state = stateOf(picture);
    assert.equal(engine.play(state, point), taken !== null, picture);
    // A refused move must leave the whole state as it was.
    if (taken === null) assert.deepEqual(state, stateOf(picture));
    else assert.deepEqual([state.caps[1], state.ko], [taken, ko], picture);
  }
  // Black takes the ko and white can't retake at 10. After a white pass and a black move at 80,
  // the same point is allowed.
  const fight = stateOf(".XO. XO.O .XO.");
  assert.deepEqual(
    [11, 10, PASS, 80, 10].map((point) => engine.play(fight, point)),
    [true, false, true, true, true],
  );
});

test("an eye may have one enemy stone on its diagonals, but none at the edge", () => {
  // Point 10 has four diagonals and tolerates one white stone, at 0, but not a second at 20. Point
  // 0 has a single diagonal, so one white stone there spoils the eye.
  const cases = [
    ["OX. X.X .X.", 10, true],
    ["OX. X.X .XO", 10, false],
    [".X X.", 0, true],
    [".X XO", 0, false],
  ] as const;
  for (const [picture, point, isEye] of cases) {
    assert.equal(engine.isEye(stateOf(picture).board, point, 1), isEye, picture);
  }
});

test("a hopeless stone counts as dead, unless the game has lasted too long", () => {
  // The last row puts a lone black stone at 79, inside white's area.
  const state = stateOf(`${DIVIDED} XXXXOOOX.`, { passes: 2 });
  // With that stone dead, black has 9 × 4 = 36 points and white 45 + 6.5 = 51.5.
  const { dead, black, white, winner } = engine.finalScore(state, rng(1));
  assert.deepEqual(
    { dead, black, white, winner },
    { dead: [79], black: 36, white: 51.5, winner: 2 },
  );
  // After 243 moves nothing is removed. The stone at 79 then counts for black, and 80 borders both
  // sides and belongs to nobody: 37 against 43 + 6.5 = 49.5.
  const late = engine.finalScore({ ...state, moves: 243 }, rng(1));
  assert.deepEqual([late.dead, late.black, late.white, late.owner[80]], [[], 37, 49.5, 0]);
});

/** A playout with the normal rules. */
function plainPlayout(state: GoState, random: () => number): void {
  while (state.passes < 2 && state.moves < 243) {
    const empties = POINTS.filter((point) => state.board[point] === 0);
    let isPlayed = false;
    while (!isPlayed && empties.length > 0) {
      // Picks a point and fills its place with the last one, so no point is tried twice. The order
      // of the random draws matters: another way of picking would give a different game from the
      // same seed.
      const k = Math.floor(random() * empties.length);
      const point = empties[k];
      empties[k] = empties[empties.length - 1];
      empties.pop();
      isPlayed = !engine.isEye(state.board, point, state.turn) && engine.play(state, point);
    }
    if (!isPlayed) engine.play(state, PASS);
  }
}

test("the fast board for playouts plays the same games as the normal rules", () => {
  const start = engine.newState();
  for (let seed = 1; seed < 200; seed++) {
    // The start is never reset, so the positions fill up from seed to seed. A refused move just
    // leaves it unchanged.
    engine.play(start, rng(seed).int(81));
    const fast = engine.clone(start);
    const plain = engine.clone(start);
    engine.playout(fast, rng(seed));
    plainPlayout(plain, rng(seed));
    assert.deepEqual([fast.board, fast.moves], [plain.board, plain.moves]);
  }
});

test("the bot answers a pass with a pass only if it leads, and never fills an eye", () => {
  const open = `${DIVIDED} XXX..OOOO`;
  // White leads on this board and answers a pass with a pass, but plays on if nobody has passed.
  // Black is behind and plays on. In the last case black has only its own eyes and suicide left,
  // so it must pass.
  const cases: [GoState, passes: boolean][] = [
    [stateOf(open, { turn: 2, passes: 1 }), true],
    [stateOf(open, { turn: 2 }), false],
    [stateOf(open, { turn: 1, passes: 1 }), false],
    [stateOf(`${DIVIDED} XXXXOOOOO`), true],
  ];
  for (const [state, passes] of cases) {
    assert.equal(engine.think(state, "easy", rng(1)) === PASS, passes);
  }
});

// The expected numbers pin down the random draws of both the opening and the bot. A change in how
// either uses them shows up here.
test("the daily's opening and its bot's reply never change", () => {
  const state = engine.dailyOpening(daily("go", "2026-11-20").rng);
  const stones = [1, 2].map((side) => POINTS.filter((point) => state.board[point] === side));
  engine.play(state, 10);
  assert.deepEqual(
    [stones, engine.think(state, "medium", daily("go", "2026-11-20|5").rng)],
    [
      [
        [32, 57],
        [58, 60],
      ],
      15,
    ],
  );
});
