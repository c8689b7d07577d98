/*
 * Checks the rules through the public engine, mostly on the fixed board of level 1, seed 1. Pieces
 * are written straight into the grid, then the water is run to its end and the fill count, spill
 * and score are compared. Exact boards, queues and step numbers are expected, so a change in how
 * random numbers are used or in the timing shows up here.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { FloodEngineFactory } from "./engine";
import type { Level } from "./level";
import type { PieceName } from "./pieces";

const engine = FloodEngineFactory();
const { DT, drain, hurry, params, place, restore, snapshot, step } = engine;

function level(number: number, seed: number): Level {
  const built = engine.level(number, seed, "normal", 0);
  assert(built);
  return built;
}

/** Level 1 of seed 1 with these pieces placed. Its source, in cell 33, flows down into cell 41. */
function laid(pieces: Record<number, PieceName>): Level {
  const built = level(1, 1);
  Object.assign(built.grid, pieces);
  return built;
}

/**
 * Opens the tap first, so that the loop needn't run through the whole countdown, then steps until
 * the water spills.
 */
function rush(built: Level): Level {
  hurry(built);
  while (!built.over) step(built, DT);
  return built;
}

test("a seed always gives the same board and the same pieces", () => {
  const told = ({ src, srcDir, rock, queue }: Level) =>
    `${src} ${srcDir} [${rock.flatMap((isRock, cell) => (isRock ? [cell] : []))}] ${queue}`;
  // Source in cell 17 with its outlet up (1 is `N`), no rocks, then the queue. Below, outlet 4 is
  // `S`.
  assert.equal(told(level(1, 0)), "17 1 [] wn,ne,ts,h,wn");
  const fourth = level(4, 1);
  assert.equal(told(fourth), "33 4 [17,61,62] ne,tn,ne,sw,sw");
  // One placement uses up `ne` and draws one piece, here another `sw`, at the end.
  place(fourth, 0);
  assert.equal(fourth.queue.join(), "tn,ne,sw,sw,sw");
  // the first attempt finds no path, but uses random numbers all the same
  assert.equal(told(level(15, 23)), "13 4 [4,6,8,9,30,31,39,47,53,60] ne,h,sw,h,te");
});

test("levels get harder up to a limit, and halves are rounded up", () => {
  assert.deepEqual(params(4, "calm"), { goal: 14, cd: 28, cellT: 3.2, rocks: 3 });
  assert.deepEqual(params(10, "brisk"), { goal: 26, cd: 10, cellT: 1.1, rocks: 9 });
  // "constructor" is a name that every plain object inherits, so a careless lookup in `SPEEDS`
  // would find a function instead of a factor.
  assert.deepEqual(params(40, "constructor"), { goal: 28, cd: 12, cellT: 1, rocks: 10 });
});

test("every level has room for a pipe that meets its goal", () => {
  for (let seed = 1; seed <= 30; seed++) {
    const built = level(15, seed);
    const { rock, src, srcDir, goal } = built;
    // Asks for one cell more than the goal: the extra cell gets no piece, but tells the last pipe
    // which side to open.
    const search = (n: number) =>
      engine.findPath(rock, src, engine.nb(src, srcDir), goal + 1, engine.mulberry(n));
    const walk = Array.from({ length: 20 }, (_, n) => search(n)).find(Boolean);
    assert(walk, `seed ${seed}`);
    const towards = (cell: number, other: number) =>
      engine.DIRS.find((side) => engine.nb(cell, side) === other) ?? 0;
    walk.slice(0, goal).forEach((cell, k) => {
      // The first cell has no predecessor in the walk, so the source stands in. Sides are bits: a
      // cell entered from the left (8) and left to the right (2) gives 10, which is `h`.
      const sides = towards(cell, walk[k - 1] ?? src) | towards(cell, walk[k + 1]);
      built.grid[cell] = engine.KINDS.find((name) => engine.PIECES[name].m === sides) ?? "";
    });
    assert.deepEqual([rush(built).passed, built.score], [true, 10 * goal + 200]);
  }
});

test("the countdown ticks three times, and the water starts with its last step", () => {
  const built = level(1, 1);
  const heard: string[] = [];
  // 1560 steps of 1/60 second are 26 seconds. The ticks come at 23, 24 and 25 seconds.
  for (let steps = 1; steps <= 1560; steps++) {
    step(built, DT);
    heard.push(...drain(built).map((event) => `${event.t} ${steps}`));
  }
  assert.deepEqual(heard, ["count 1380", "count 1440", "count 1500", "go 1560"]);
});

test("the water flows through each piece correctly, and spills where it can't continue", () => {
  // Expected values are the completed passes, the cell that the water would have entered (-1 is
  // off the board) and the score. In "a cross twice" the water goes down through 41, loops through
  // 49, 50 and 42, and crosses 41 again towards 40: five passes at 10 points, plus 50 for the
  // crossing.
  const cases: [string, Record<number, PieceName>, filled: number, into: number, score: number][] =
    [
      ["no outlet", { 41: "h" }, 0, 41, 0],
      ["off the board", { 41: "v", 49: "te", 57: "x" }, 3, -1, 30],
      ["a stem turns to the right", { 41: "tn" }, 1, 40, 10],
      ["a tee's closed side", { 41: "ts" }, 0, 41, 0],
      ["back into the source", { 41: "ne", 42: "wn", 34: "sw" }, 3, 33, 30],
      ["a tee takes water once", { 41: "te", 49: "ne", 50: "wn", 42: "sw" }, 4, 41, 40],
      ["a cross twice", { 41: "x", 49: "ne", 50: "wn", 42: "sw" }, 5, 40, 100],
      [
        "past the goal",
        { 41: "ne", 42: "h", 43: "h", 44: "h", 45: "h", 46: "h", 47: "sw", 55: "v", 63: "v" },
        9,
        -1,
        160,
      ],
    ];
  for (const [name, pieces, ...expected] of cases) {
    const { filled, spill, score } = rush(laid(pieces));
    assert.deepEqual([filled, spill?.into, score], expected, name);
  }
});

test("a swap costs points and locks the board for a moment; wet pieces can't be swapped", () => {
  const built = { ...laid({ 41: "v" }), score: 3 };
  const tries = (...cells: number[]) => cells.map((cell) => place(built, cell)).join();
  // The order matters: 64 is one past the last cell, 33 is the source, and the swap on cell 0
  // causes the lock that refuses cell 1.
  assert.equal(tries(64, 33, 0, 0, 1), "off,blocked,placed,replaced,busy");
  // A swap costs 5 points, but the score stops at 0 instead of going from 3 to -2.
  assert.equal(built.score, 0);
  // Exactly the length of the lock, so the next placements aren't refused as busy.
  step(built, 0.6);
  hurry(built);
  step(built, 0.1);
  assert.equal(tries(41, 49), "wet,placed");
  rush(built);
  // Cell 64 now gives "over" rather than "off", because the end of the level is checked first.
  assert.deepEqual([tries(64), hurry(built)], ["over", false]);
});

test("a level is restored while water flows, with the same upcoming pieces; a damaged one is refused", () => {
  const built = laid({ 41: "x", 49: "ne", 50: "wn", 42: "sw" });
  hurry(built);
  step(built, 0.6);
  drain(built);
  const saved = snapshot(built);
  const back = restore(saved);
  assert(back && back.segs[41].length === 2);
  // The same placement on both draws a new piece, so the comparison also covers the state of the
  // random numbers.
  for (const one of [built, back]) place(one, 0);
  assert.deepEqual(back, built);

  const at = <T>(list: T[], cell: number, entry: unknown) =>
    Object.assign(list.slice(), { [cell]: entry });
  // Each entry spoils one field of a good snapshot. Several are plausible alone and wrong only
  // beside the rest, such as a `v` in cell 49, where the water has turned from top to right.
  const faults = [
    { cd: 3 },
    { head: null },
    { head: { ...saved.head, i: 0 } },
    { cellT: 0 },
    { queue: saved.queue.slice(1) },
    { grid: at(saved.grid, 33, "h") },
    { grid: at(saved.grid, 49, "v") },
    { grid: at(saved.grid, 0, "constructor") },
    { segs: at(saved.segs, 0, [[0, 2]]) },
  ];
  for (const fault of faults) {
    assert.equal(restore({ ...saved, ...fault }), null, Object.keys(fault)[0]);
  }
});
