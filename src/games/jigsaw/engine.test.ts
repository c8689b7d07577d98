/*
 * Checks the jigsaw's rules without a page: how cuts fit together, which sizes are chosen, how
 * pictures are drawn, when a piece lands and which stored records are accepted. The tests can
 * share one engine because each game is a separate object that is dealt and then passed in. Random
 * sources are seeded or constant, so a failure repeats.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { hash32, rng } from "../../core/random";
import { JigsawEngineFactory } from "./engine";
import { readDone } from "./prefs";

const engine = JigsawEngineFactory();

test("a piece's outline goes clockwise along its knobs and holes", () => {
  const way = engine.outline({ top: 1, right: -1, bottom: 0, left: 0 }, 100, 80);
  // Rounding removes floating-point noise, and the plus sign drops the trailing zeros that
  // `toFixed` adds.
  const rounded = way.flat().map((part) => (typeof part === "string" ? part : +part.toFixed(6)));
  assert.equal(
    rounded.join(" "),
    "M 0 0 L 36 0 C 40 0 42 -8 38 -14 C 32 -24 40 -30 50 -30 C 60 -30 68 -24 62 -14 " +
      "C 58 -8 60 0 64 0 L 100 0 L 100 28.8 C 100 32 93.6 33.6 88.8 30.4 C 80.8 25.6 76 32 76 40 " +
      "C 76 48 80.8 54.4 88.8 49.6 C 93.6 46.4 100 48 100 51.2 L 100 80 L 0 80 L 0 0",
  );
});

test("the pieces of every cut fit: each point off the border is on at least two outlines", () => {
  for (const count of engine.COUNTS) {
    const { w, h, cols, rows, cw, ch } = engine.layout(600, 800, count);
    const cut = engine.cut(cols, rows, rng(count));
    const owners = new Map<string, Set<number>>();
    for (let piece = 0; piece < count; piece++) {
      const points = engine.outline(engine.edges(cut, piece), cw, ch).flatMap(([, ...at]) => at);
      for (let i = 0; i < points.length; i += 2) {
        const x = points[i] + (piece % cols) * cw;
        const y = points[i + 1] + Math.floor(piece / cols) * ch;
        const fromBorder = Math.min(x, y, w - x, h - y);
        assert(fromBorder > -1e-6, `piece ${piece} of ${count} reaches out of the picture`);
        // Neighbours work out a shared point from different corners, so only rounded coordinates
        // give both the same key.
        const key = `${x.toFixed(3)} ${y.toFixed(3)}`;
        if (fromBorder > 1e-6) owners.set(key, (owners.get(key) ?? new Set<number>()).add(piece));
      }
    }
    for (const [point, pieces] of owners) assert(pieces.size >= 2, `${point} of ${count}`);
  }
});

test("the picture gets the larger of two spaces, and 150 pieces need a large one", () => {
  const rooms = [
    [390, 780],
    [768, 960],
    [800, 600],
    [1280, 650],
    [300, 300],
  ];
  assert.deepEqual(
    rooms.map(([w, h]) => Object.values(engine.room(w, h, 232, 96)).join()),
    ["false,366,574", "false,744,754", "true,532,576", "true,876,626", "false,276,200"],
  );
  assert.deepEqual(engine.layout(360, 480, 24), {
    w: 360,
    h: 480,
    cols: 4,
    rows: 6,
    cw: 90,
    ch: 80,
    m: 29,
  });
  // Both sides must be long enough for 150 pieces: 490 is too narrow despite its height, and 660
  // too low despite its width.
  const largest = [
    [500, 667],
    [490, 1000],
    [600, 660],
  ].map(([w, h]) => engine.offered(w, h).pop());
  assert.deepEqual(largest, [150, 96, 96]);
});

test("every picture for a count comes once before any is repeated, and never twice in a row", () => {
  for (const [count, size] of [
    [24, 70],
    [96, 67],
  ]) {
    const random = rng(count);
    const seen: string[] = [];
    let kept = [count === 24 ? "carpet" : "dunes", "no picture"]; // neither belongs to this count
    for (let game = 0; game < 3 * size; game++) {
      const { id, finished } = engine.pick(count, kept, seen[game - 1] ?? null, random);
      // `pick` leaves the drawn picture out of `finished`, so the caller adds it. With 70
      // pictures, game 69 starts with 69 finished, and game 70 starts over with none.
      assert.equal(finished.length, game % size);
      assert.notEqual(id, seen[game - 1]);
      seen.push(id);
      kept = [...finished, id];
    }
    assert.equal(new Set(seen.slice(size, 2 * size)).size, size);
  }
  const [only, ...others] = engine.picsFor(12);
  // With a single open picture, `last` is not filtered out, as that would leave nothing to draw
  // from.
  assert.equal(engine.pick(12, others, only, () => 0.9).id, only);
});

test("a piece lands within three tenths of a cell, and only once", () => {
  const game = engine.deal(24, 107, rng(1), "no picture");
  // An unknown picture falls back to the seed: 107 % 100 pictures is 7, the index of the
  // lighthouse.
  assert.equal(game.pic, "lighthouse");
  const drops = [
    [27, 24],
    [-27, -24],
    [28, 0],
    [0, -25],
  ];
  // Piece 6 of 4 columns belongs in column 2, row 1, so at 180, 80. The limits, 27 across and 24
  // down, still count as near.
  assert.deepEqual(
    drops.map(([dx, dy]) => engine.fits(game, 6, 180 + dx, 80 + dy, 90, 80)),
    [true, true, false, false],
  );
  assert.deepEqual([engine.place(game, 6), engine.place(game, 6)], [true, false]);
});

test("the order of the pictures, which dailies depend on, never changes", () => {
  assert.equal(hash32(engine.picsFor(24).join()), 953563741);
});

test("damaged records are refused or repaired", () => {
  const game = engine.deal(12, 5, rng(5), "owl");
  engine.place(game, 3);
  assert.deepEqual(engine.restore({ ...game, cols: 9, done: true, other: 1 }), game);
  // In turn: a duplicate, a number past 11, a fraction, a missing piece and no list at all.
  // "toString" would pass a check that also looked at inherited properties.
  const damages = [
    ...[[game.tray[0]], [12], [2.5], [], "3"].map((placed) => ({ placed })),
    ...[{ seed: -1 }, { seed: 0.5 }, { misses: undefined }, { pic: "toString" }, { count: 36 }],
  ];
  for (const damage of damages) {
    assert.equal(engine.restore({ ...game, ...damage }), null, JSON.stringify(damage));
  }

  const done = { 12: 7, 24: ["owl"], 36: ["owl"], 48: ["owl", 3] };
  // Only the bad entry goes from the list for 48. The owl stays there, although `picsFor` doesn't
  // offer it for 48; `pick` filters such ids itself.
  assert.deepEqual(readDone(done, engine.COUNTS), { 24: ["owl"], 48: ["owl"] });
});
