/*
 * Tests the bridges engine together with the modules for aiming, keyboard steps and saved games.
 * Most tests draw a small board as text, build its graph and compare results with values that can
 * be worked out by hand, while generated puzzles are checked against the solver and a brute-force
 * count. Islands are numbered in reading order, row by row, and the tests use these numbers to
 * name edges, so changing a drawing can shift them.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { aimOf } from "./aim";
import { BridgesEngineFactory, type Island, type IslandGraph } from "./engine";
import { readGame } from "./saved";
import { stepFrom } from "./steps";

const engine = BridgesEngineFactory();
const { SIZES, build, check, cycle, edgeAt, edgeOf, generate, solve, undo } = engine;

/** Builds a graph from a drawing: digits are islands, anything else is water. */
function draw(...rows: string[]): IslandGraph {
  // Water such as "." becomes NaN, which fails `n > 0` and is dropped; a 0 would be dropped as
  // well.
  const islands = rows.flatMap((row, r) =>
    Array.from(row, (sign, c): Island => ({ r, c, n: Number(sign) })).filter(({ n }) => n > 0),
  );
  return build(rows.length, islands);
}

/** Counts solutions by trying everything. */
function tryAll(graph: IslandGraph, bridges: number[] = []): number {
  // `bridges` holds the counts chosen so far, so its length is the index of the next edge.
  const edge = bridges.length;
  if (edge === graph.edges.length) return check(graph, bridges).solved ? 1 : 0;
  // Zeros for the undecided edges, because `sumAt` reads every edge of an island.
  const rest = new Array(graph.edges.length - edge - 1).fill(0);
  let count = 0;
  for (const value of [0, 1, 2]) {
    const next = [...bridges, value];
    const isTooMuch = graph.islands.some(
      ({ n }, island) => engine.sumAt(graph, [...next, ...rest], island) > n,
    );
    // More bridges can only raise a sum, so a branch that already exceeds an island's number is
    // given up.
    if (!isTooMuch) count += tryAll(graph, next);
  }
  return count;
}

test("every puzzle fits its size and has exactly one solution", () => {
  for (const [size, { min, max }] of Object.entries(SIZES)) {
    for (let seed = 1; seed <= 30; seed++) {
      const puzzle = generate(rng(seed), Number(size));
      assert(puzzle);
      // `solution` is indexed by edge, so the rebuilt graph has to number its edges as the
      // generator did.
      const graph = build(puzzle.size, puzzle.islands);
      assert(graph.islands.length >= min && graph.islands.length <= max);
      assert(
        graph.edges.every(({ cells }) => cells.length > 0),
        "two islands touch",
      );
      assert(check(graph, puzzle.solution).solved);
      assert.equal(solve(graph).count, 1);
      // Brute force may try up to three counts per edge, so it is kept to four seeds of the
      // smallest drawing size tested here.
      if (size === "7" && seed <= 4) assert.equal(tryAll(graph), 1);
    }
  }
});

// Pins one daily: any change to the generator or to its order of random draws fails here. Each
// group is row, column and number, so "134" is an island with 4 at row 1, column 3.
test("a daily's puzzle never changes", () => {
  const puzzle = generate(daily("bridges", "2026-12-26").rng, 9);
  assert.equal(
    puzzle?.islands.map(({ r, c, n }) => `${r}${c}${n}`).join(" "),
    "111 134 165 182 301 333 413 464 482 613 653 761 782 852",
  );
  assert.equal(puzzle?.solution.join(""), "1012220112101121");
});

test("the solver finds every network and nothing else", () => {
  // In the fourth case opposite sides must be equal and neighbouring sides add up to 3, which
  // leaves two answers: double level bridges with single upright ones, or the reverse.
  const counts: [rows: string[], count: number][] = [
    [["1.1", "...", "..."], 1], // two islands may be joined only to each other
    [["1.1", "...", "1.1"], 0], // with more islands, they would be cut off
    [["2.2", "...", "2.2"], 1], // only a ring joins them all
    [["3.3", "...", "3.3"], 2],
    [["3.1", "...", "..."], 0],
    [[".1.", "2.1", ".1."], 0], // the bridges would cross
  ];
  for (const [rows, count] of counts) {
    assert.equal(solve(draw(...rows), 9).count, count, rows.join("/"));
    assert.equal(tryAll(draw(...rows)), count, rows.join("/"));
  }
});

test("moves cycle through the counts, can't cross a bridge and can be undone", () => {
  const graph = draw(".1.", "2.2", ".1.");
  const down = edgeOf(graph, 0, 3);
  const across = edgeOf(graph, 2, 1);
  // The drawing has just two edges, which cross each other.
  const play = { bridges: [0, 0], history: [] };
  assert.deepEqual(
    [across, across, down, across, down, across].map((edge) => cycle(graph, play, edge)),
    [1, 2, -1, 0, 1, -1],
  );
  // Edge 2 doesn't exist, so the move is refused.
  assert.equal(cycle(graph, play, 2), -1);
  // Refused moves left no history, so four are stored. The first undo removes the upright bridge
  // and the second brings the level edge from 0 back to 2, which is read after both undos.
  assert.deepEqual([undo(play), undo(play), play.bridges[across]], [down, across, 2]);
  assert.deepEqual([undo(play), undo(play), undo(play)], [across, across, -1]);
});

test("matching numbers aren't enough: the network must be connected", () => {
  const graph = draw("2.2", "...", "2.2");
  const top = edgeOf(graph, 0, 1);
  const left = edgeOf(graph, 0, 2);
  const right = edgeOf(graph, 1, 3);
  const bottom = edgeOf(graph, 2, 3);
  const bridges = [0, 0, 0, 0];
  // Every island now has its 2 bridges, but the upper pair isn't joined to the lower one.
  bridges[top] = bridges[bottom] = 2;
  const apart = { counts: true, crossing: false, connected: false, solved: false };
  assert.deepEqual(check(graph, bridges), apart);
  for (const edge of [top, left, right, bottom]) bridges[edge] = 1;
  assert(check(graph, bridges).solved);
});

test("a touch means the nearest edge, except close to an island", () => {
  const graph = draw("1..1", "....", "....", "1..1");
  // Edge 0 runs along the top and edge 1 down the left. The points test the limit of half a cell
  // beside a line, then the area around an island, where 0.3 is too close and 0.41 isn't, and last
  // the open middle.
  const edges = [
    [1.5, 0],
    [1.5, 0.49],
    [1.5, 0.5],
    [0.3, 0],
    [0, 0.41],
    [1.5, 1.5],
  ].map(([x, y]) => edgeAt(graph, x, y));
  assert.deepEqual(edges, [0, 0, -1, -1, 1, -1]);
});

test("a tap where edges cross means the one with a bridge, even if the other is nearer", () => {
  const graph = draw(".1.", "1.1", ".1.");
  const level = graph.edges.findIndex(({ h }) => h);
  const upright = graph.edges.findIndex(({ h }) => !h);
  const tap = (x: number, y: number, built: number) => {
    // One bridge on the edge `built` and none elsewhere; -1 matches no edge and leaves the board
    // empty.
    const bridges = graph.edges.map((_, edge) => Number(edge === built));
    return aimOf(engine, graph, bridges, { pointer: 1, at: { x, y }, island: -1 }, { x, y });
  };
  // The first two taps lie on one line and 0.2 from the other, yet the built one wins. Without
  // bridges the tapped line is kept.
  assert.deepEqual(
    [tap(1.2, 1, upright), tap(1, 1.2, level), tap(1.2, 1, -1)],
    [upright, level, level],
  );
});

test("a tap where edges cross means the one that can take a bridge", () => {
  const graph = draw("..1.1.", "1....1", "......", "..1.1.", "1.....", "......");
  const edge = (a: number, b: number) =>
    graph.edges.findIndex((line) => line.a === a && line.b === b);
  // The level edge crosses both `upright` and `across`, while `left` shares its first island,
  // which has room for a single bridge.
  const level = edge(2, 3);
  const upright = edge(0, 4);
  const left = edge(2, 6);
  const across = edge(1, 5);
  const tap = (x: number, y: number, built: number) => {
    const bridges = graph.edges.map((_, line) => Number(line === built));
    return aimOf(engine, graph, bridges, { pointer: 1, at: { x, y }, island: -1 }, { x, y });
  };
  // The level edge is free at first, then its island is full, then a bridge crosses it, so the
  // second and third taps mean the upright edge 0.1 away. The last is 0.4 away, beyond the reach
  // of 0.3, and stays with the level edge.
  const meant = [tap(2.1, 1, -1), tap(2.1, 1, left), tap(2.1, 1, across), tap(2.4, 1, left)];
  assert.deepEqual(meant, [level, upright, upright, level]);
});

test("arrows lead to the next island in line, or else to the nearest ahead", () => {
  const graph = draw("1..1.", ".....", ".1...", "....1", ".....");
  // Way 1 is right and 2 is down. From island 3 nothing lies to the right, so the cursor stays
  // where it is.
  const ways: [from: number, way: number, to: number][] = [
    [0, 1, 1],
    [2, 1, 3], // 3 ahead and 1 aside, nearer than 2 ahead and 2 aside
    [1, 2, 3],
    [3, 1, 3],
  ];
  for (const [from, way, to] of ways) assert.equal(stepFrom(graph, from, way), to);
});

test("a damaged game loses what doesn't fit, or isn't resumed", () => {
  const { size, islands } = generate(rng(5), 7) ?? { size: 0, islands: [] };
  const { edges } = build(size, islands);
  const bridges = edges.map((_, edge) => (edge === 1 ? 1 : 0));
  // Says that edge 1 had no bridge before the move, which fits its single bridge now.
  const history = [{ e: 1, v: 0 }];
  const s = {
    size,
    islands,
    bridges,
    history,
    daily: null,
    undos: 3,
    touched: true,
    elapsed: 9000,
  };
  const read = (part: object) => readGame(engine, { ...s, ...part });
  assert.deepEqual(read({}), s);
  // Too few entries, a count above 2 and a wrong type: each time all bridges are cleared, and the
  // history goes with them.
  for (const bad of [bridges.slice(1), bridges.map(() => 3), ["1"]]) {
    const left = read({ bridges: bad });
    assert.deepEqual([left?.bridges, left?.history], [edges.map(() => 0), []]);
  }
  assert.deepEqual(read({ history: [{ e: 99, v: 0 }] })?.history, []);
  // Without a usable size, islands or bridges there is no board to rebuild. Column 7 is just
  // outside a board of 7, whose columns end at 6.
  const refused = [
    { size: 8 },
    { islands: undefined },
    { islands: [] },
    { bridges: undefined },
    { islands: [{ r: 0, c: 7, n: 1 }] },
    { islands: [{ r: 0, c: 0, n: "<b>" }] },
  ];
  for (const part of refused) assert.equal(read(part), null, JSON.stringify(part));
  assert.equal(readGame(engine, undefined), null);
});
