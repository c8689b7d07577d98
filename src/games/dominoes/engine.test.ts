/*
 * Checks the dominoes engine, the placing of tiles on the table and the reading of saved matches.
 * Positions come either from handOf(), which sets up a hand from short notation, or from
 * playOut(), which plays seeded hands between bots and shows each position to a check. Hands are
 * changed in place by draw, play and pass, so a check that tries moves works on a clone.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { LEVELS } from "../../game-kit/rules/levels";
import { DominoesEngineFactory } from "./engine";
import { fitPlaces, ghostsOf, nextPlaces, roomFor } from "./fit";
import type { Arm, Hand, Side } from "./hand";
import { readMatch } from "./match";
import { handOf, tiles } from "./test-hands";

const engine = DominoesEngineFactory();

/** Plays a whole hand between two bots, and calls `see` before every move. */
function playOut(seed: number, see: (H: Hand) => void): Hand {
  // One generator serves the deal and the bots, so a seed fixes the whole hand. The level also
  // follows from the seed and is the same for both players.
  const random = rng(seed);
  const H = engine.deal(random);
  while (!H.over) {
    // Drawing has to come first, because pass() refuses while a tile can still be drawn.
    while (engine.draw(H));
    // `see` gets the live hand, not a copy; changing it would change the rest of the game.
    see(H);
    const move = engine.think(H, LEVELS[seed % 3], true, random);
    if (move) engine.play(H, move.i, move.side, true);
    else engine.pass(H);
  }
  return H;
}

test("the day's deal is the same for everyone, and the bot always uses the same number of random numbers", () => {
  const H = engine.deal(daily("dominoes", "2026-11-04|deal0").rng);
  assert.deepEqual(H.hands, [
    tiles("5-5 0-1 1-6 3-3 5-6 1-5 2-2"),
    tiles("6-6 2-4 0-4 1-2 3-4 0-6 0-0"),
  ]);
  // Seven tiles each leave 14 of 28 in the boneyard, so these are its first and last. Player 1
  // leads, because 6-6 beats the other hand's 5-5.
  assert.deepEqual([H.yard[0], H.yard[13], H.turn], [...tiles("1-3 3-5"), 1]);
  // On an empty table each of the seven tiles is one legal move. The easy bot draws one number to
  // choose among them, the others one per move.
  const cases = { easy: 1, medium: 7, hard: 7 };
  for (const level of LEVELS) {
    let draws = 0;
    // Counts the calls while returning numbers below 1, as a random source must.
    engine.think(H, level, true, () => ++draws / 100);
    assert.equal(draws, cases[level]);
  }
});

test("the count of the open ends, and the sides that can be played, after each tile", () => {
  // An open double counts with both halves. After 4-4 l:1-4 the ends are 1 and 8, which makes 9;
  // r:4-6 covers the double, so 1 + 6 = 7 and the upper and lower sides open, though they count
  // nothing until played. With u:3-4 the sum is 10, a multiple of five, and scores 10.
  const cases: [played: string, count: number, got: number, sides: string][] = [
    ["5-5", 10, 10, "lr"],
    ["0-5", 5, 5, "lr"],
    ["0-0", 0, 0, "lr"],
    ["4-4", 8, 0, "lr"],
    ["4-4 l:1-4", 9, 0, "lr"],
    ["4-4 l:1-4 r:4-6", 7, 0, "lrud"],
    ["4-4 l:1-4 r:4-6 u:3-4", 10, 10, "lrud"],
    ["3-6 r:6-6", 15, 15, "lr"],
    ["3-6 r:6-6 l:2-3", 14, 0, "lr"],
  ];
  for (const [played, count, got, sides] of cases) {
    const H = handOf({ mine: "", theirs: "", played });
    const last = H.log[H.log.length - 1];
    // Not every kind of log entry has `got`, so the check is needed before reading it.
    const found = [engine.count(H), "got" in last && last.got, engine.sides(H).join("")];
    assert.deepEqual(found, [count, got, sides], played);
  }
});

test("a player draws until a tile fits, passes on an empty boneyard, and two passes block", () => {
  const H = handOf({ mine: "1-1 1-2", theirs: "2-2", played: "5-5" });
  // Passing is refused as long as the boneyard can help.
  assert.equal(engine.pass(H), false);
  let drawn = 0;
  while (engine.draw(H)) drawn++;
  // The hand began with two tiles, so whatever it has beyond them must have been drawn, and
  // drawing must not pass the turn.
  assert.deepEqual(
    [drawn, H.turn, engine.legal(H, 0).length > 0],
    [H.hands[0].length - 2, 0, true],
  );

  // In a blocked hand fewer pips win, and the bonus is the difference: 2-2 against 0-1 is 4 - 1 =
  // 3, which the fives rules round to 5, while a difference of 2 rounds to 0. Equal hands have no
  // winner.
  const cases: [mine: string, theirs: string, winner: number, bonus: number, fives: number][] = [
    ["1-1", "2-2", 0, 2, 0],
    ["2-2", "0-1", 1, 3, 5],
    ["1-1", "0-2", -1, 0, 0],
  ];
  for (const [mine, theirs, winner, bonus, fives] of cases) {
    const blocked = { ...handOf({ mine, theirs, played: "5-5" }), yard: [] };
    // The calls run in the order written: drawing fails, the first pass is accepted, and the
    // second one blocks the hand.
    assert.deepEqual(
      [engine.draw(blocked), engine.pass(blocked), engine.pass(blocked)],
      [false, true, true],
    );
    assert.deepEqual(blocked.result, { winner, how: "blocked", bonus });
    assert.deepEqual(
      [engine.bonusPts(blocked, true), engine.bonusPts(blocked, false)],
      [fives, bonus],
    );
    assert.equal(engine.play(blocked, 0, "l", true), -1);
  }
  // The upper side is closed until both the left and the right are covered, so the first play
  // returns -1 and leaves the tile in the hand. The second is legal but the count is 1 + 10 = 11,
  // hence 0 points. The 13 pips left to the other player give 13, or 15 when rounded to fives.
  const out = handOf({ mine: "1-5", theirs: "6-6 0-1", played: "5-5" });
  assert.equal(engine.play(out, 0, "u", true), -1);
  assert.equal(engine.play(out, 0, "l", true), 0);
  assert.deepEqual([engine.bonusPts(out, true), engine.bonusPts(out, false)], [15, 13]);
});

test("the highest double leads, or the heaviest tile; the player leads in a tie", () => {
  /** Returns the random numbers that shuffle these tiles to the front. */
  function dealing(first: string): () => number {
    // `deck` repeats the swaps of the engine's shuffle, which fills places from the last to the
    // first, so that it shows where the wanted tile is at each call.
    const deck = engine.set().map(String);
    const front = tiles(first).map(String);
    const wanted = [...front, ...deck.filter((name) => !front.includes(name))];
    let place = 28;
    return () => {
      const from = deck.indexOf(wanted[--place]);
      [deck[place], deck[from]] = [deck[from], deck[place]];
      // The shuffle multiplies this by place + 1 and rounds down to `from`; the half keeps it
      // clear of rounding errors. For from = 3 and place = 27, 3.5 / 28 times 28 gives 3.5, so 3.
      return (from + 0.5) / (place + 1);
    };
  }
  // Six light tiles fill up the player's hand and six others the bot's. None is a double or has
  // more than 7 pips, so the tile named in the case decides who leads. 3-6 and 4-5 both have 9
  // pips, which is the tie.
  const light = "0-1 0-2 0-3 0-4 0-5 1-2";
  const cases: [mine: string, theirs: string, leader: number][] = [
    ["3-6", "4-5", 0],
    ["3-6", "5-6", 1],
    ["5-6", "1-1", 1],
  ];
  for (const [mine, theirs, leader] of cases) {
    const H = engine.deal(dealing(`${light} ${mine} ${theirs} 1-3 1-4 1-5 2-3 2-4 2-5`));
    assert.equal(H.turn, leader, `${mine} against ${theirs}`);
  }
});

test("rows turn back where their space ends", () => {
  const H = handOf({ mine: "", theirs: "", played: "1-2 r:2-3 r:3-4 r:4-5 r:5-6" });
  // With room up to x = 3, the tile 2-3 fits from 1 to 3 but another would reach 5, so the line
  // turns down and stays a column.
  const column = [
    { x: 1, y: -0.5, w: 2, h: 1, a: 2, b: 3 },
    { x: 2, y: 0.5, w: 1, h: 2, a: 3, b: 4 },
    { x: 2, y: 2.5, w: 1, h: 2, a: 4, b: 5 },
    { x: 2, y: 4.5, w: 1, h: 2, a: 5, b: 6 },
  ];
  // With room up to 6, the row turns one tile later and then has space to run back to the left.
  // There 5-6 lies the other way round, with `a` as its left half, hence a: 6 and b: 5.
  const rows = [
    { x: 1, y: -0.5, w: 2, h: 1, a: 2, b: 3 },
    { x: 3, y: -0.5, w: 2, h: 1, a: 3, b: 4 },
    { x: 4, y: 0.5, w: 1, h: 2, a: 4, b: 5 },
    { x: 2, y: 1.5, w: 2, h: 1, a: 6, b: 5 },
  ];
  // slice(1) drops the first tile, which lies in the middle whatever the room is.
  assert.deepEqual(engine.layout(H, 3).tiles.slice(1), column);
  assert.deepEqual(engine.layout(H, 6).tiles.slice(1), rows);

  // the left line and the upper one, a double before a turn, and a ghost
  const cross = "5-5 l:4-5 r:5-6 u:3-5 l:4-4 l:1-4";
  // The left line turns up, not down, after the 4-4. Tiles are listed arm by arm rather than in
  // the order played, so the upper 3-5 has index 5. The ghost of 3-3 lies across the vertical
  // line, as doubles do.
  const { tiles: laid, ghost } = engine.layout(
    handOf({ mine: "", theirs: "", played: cross }),
    3.5,
    { t: [3, 3], side: "u" },
  );
  assert.deepEqual(laid.slice(1, 4), [
    { x: -2.5, y: -0.5, w: 2, h: 1, a: 4, b: 5 },
    { x: -3.5, y: -1, w: 1, h: 2, a: 4, b: 4 },
    { x: -3.5, y: -3, w: 1, h: 2, a: 1, b: 4 },
  ]);
  assert.deepEqual(laid[5], { x: -0.5, y: -3, w: 1, h: 2, a: 3, b: 5 });
  assert.deepEqual(ghost, { x: -1, y: -4, w: 2, h: 1, a: 3, b: 3 });
});

test("no tile or ghost overlaps another or leaves the table, and lifting a tile moves nothing", () => {
  const surfaces = [
    { width: 336, height: 300 },
    { width: 366, height: 520 },
    { width: 1256, height: 450 },
    { width: 160, height: 700 },
  ];
  for (let seed = 1; seed <= 40; seed++) {
    // 40 seeds over four surfaces give ten hands for each.
    const size = surfaces[seed % surfaces.length];
    playOut(seed, (H) => {
      if (!H.root) return;
      const { tiles: laid } = engine.layout(H, roomFor(size));
      // The scale and offset take in the places that the next tile may get as well as the laid
      // tiles, so showing a ghost needs no new fit.
      const { u, ox, oy } = fitPlaces([...laid, ...nextPlaces(engine, H, size)], size);
      for (const t of H.hands[H.turn]) {
        const ghosts = ghostsOf(engine, H, size, t, engine.moves(H, t) as Arm[]);
        for (const { rect } of ghosts) {
          assert.equal(engine.overlaps([...laid, rect]), false);
          // A place in tile units becomes pixels by scaling with `u` and adding the offset.
          assert.ok(ox + u * rect.x >= 0 && ox + u * (rect.x + rect.w) <= size.width);
          assert.ok(oy + u * rect.y >= 0 && oy + u * (rect.y + rect.h) <= size.height);
        }
      }
    });
  }
});

test("the hard bot considers the best reply, and never looks at the player's tiles", () => {
  /** The bot's rating, calculated the slow way by actually playing every reply. */
  function rate(H: Hand, i: number, side: Side): number {
    // play() changes the hand it is given, and H is still needed for the other moves and for the
    // game itself.
    const after = engine.clone(H);
    const got = engine.play(after, i, side, true);
    const left = after.hands[H.turn];
    // What the bot can't see is the boneyard and the other hand together, so a reply with any of
    // these tiles has to be considered.
    const hidden = [...after.yard, ...after.hands[1 - H.turn]];
    const answers = hidden.flatMap((t) =>
      engine.moves(after, t).map((end) => {
        const next = engine.clone(after);
        // The spare 0-0 keeps the hand from ending with this reply, since the test wants just the
        // points for the tile.
        next.hands[next.turn] = [t, [0, 0]];
        return engine.play(next, 0, end, true);
      }),
    );
    // -500 becomes +1000 through the factor -2 below, the same bonus that the bot gives for going
    // out. The 0 covers the case that no reply scores.
    const threat = after.over ? -500 : Math.max(0, ...answers);
    const suits = new Set(left.flat()).size;
    return 10 * got + engine.pips(H.hands[H.turn][i]) - 2 * threat + 2 * suits;
  }
  // Steps of three keep seed % 3 at 2, so these 20 hands are played at one level.
  for (let seed = 2; seed < 60; seed += 3) {
    playOut(seed, (H) => {
      const open = engine.legal(H, H.turn);
      const chosen = engine.think(H, "hard", true, () => 0);
      const rates = open.map(({ i, side }) => rate(H, i, side));
      // With random numbers of 0 nothing blurs the ratings, and both the bot and indexOf keep the
      // first of equal moves. Without a legal move, indexOf gives -1 and the result is null.
      assert.deepEqual(chosen, open[rates.indexOf(Math.max(...rates))] ?? null);

      const swapped = engine.clone(H);
      const other = 1 - H.turn;
      // Exchanging the hidden hand with the boneyard leaves the set of unseen tiles as it was, so
      // a bot that doesn't look must choose the same move.
      [swapped.hands[other], swapped.yard] = [swapped.yard, swapped.hands[other]];
      assert.deepEqual(
        engine.think(swapped, "hard", true, () => 0),
        chosen,
      );
    });
  }
});

test("a damaged hand or match is refused", () => {
  const H = handOf({ mine: "1-2 3-4", theirs: "0-0", played: "5-5 l:4-5 r:5-6 u:3-5" });
  const saved = { level: "hard", goal: 100, rules: "plain", score: [5, 0], H };
  // The undamaged hand and match must pass first; otherwise the refusals below would prove
  // nothing.
  assert.ok(engine.valid(H));
  assert.equal(readMatch(engine, saved, null)?.rules, "plain");

  // In turn: a tile that exists twice, halves in the wrong order, a half that isn't whole, a
  // missing tile, a third player, arms without a first tile although the set is complete, an arm
  // that isn't a list, and an arm with an empty entry.
  const hands: object[] = [
    { hands: [[...H.hands[0], [0, 0]], H.hands[1]] },
    {
      hands: [
        [
          [2, 1],
          [3, 4],
        ],
        H.hands[1],
      ],
    },
    {
      hands: [
        [
          [1, 2.5],
          [3, 4],
        ],
        H.hands[1],
      ],
    },
    { yard: H.yard.slice(1) },
    { turn: 2 },
    { root: null, yard: [...H.yard, [5, 5]] },
    { arms: { ...H.arms, d: null } },
    { arms: { ...H.arms, u: [null] } },
  ];
  for (const change of hands) assert.equal(engine.valid({ ...H, ...change }), false);

  // The left 4-5 touches the 5-5 with its 5, so its open half is 4, and a stored `out` of 5
  // contradicts the tile.
  const [entry] = H.arms.l;
  const matches: object[] = [
    { H: { ...H, arms: { ...H.arms, l: [{ ...entry, out: 5 }] } } },
    { H: { ...H, over: true } },
    { H: { ...H, log: null } },
    { H: { ...H, hands: [[], H.hands[1]], yard: [...H.yard, ...H.hands[0]] } },
    { score: [1] },
    { goal: 150 },
    { level: "expert" },
  ];
  for (const change of matches) {
    assert.equal(readMatch(engine, { ...saved, ...change }, null), null);
  }
});
