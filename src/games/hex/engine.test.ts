/*
 * Tests the Hex engine, its bots and the board's layout, mostly by comparing them with answers
 * reached another way: full random games, a direct solution of the resistance network, and a plain
 * search without shortcuts. Random positions come from seeded generators, so a failure can be
 * repeated. Some tests pin exact moves, which makes them sensitive to the order in which cells are
 * searched as well as to the rules.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { ALL, type HexState, lineOf, other, type Side } from "./board";
import { HexEngineFactory } from "./engine";
import { geo, middleOf, neighbourToward, readTap } from "./layout";

const engine = HexEngineFactory();
const { at } = engine;

/** A position with red to move, in which the last blue stone was placed last. */
function position(red: number[], blue: number[] = []): HexState {
  // A cell listed for both sides becomes red.
  const cells = ALL.map((cell) => (red.includes(cell) ? 0 : blue.includes(cell) ? 1 : -1));
  return { ...engine.newGame(), cells, last: blue[blue.length - 1] ?? -1 };
}

/**
 * The seed fixes both the cells and their order, and the stones alternate between the sides as in
 * a real game.
 */
function atRandom(seed: number, stones: number): HexState {
  const state = engine.newGame();
  for (const cell of rng(seed).shuffle(ALL).slice(0, stones)) engine.play(state, cell);
  return state;
}

test("every game ends with one side's chain, and every state on the way is valid", () => {
  for (let seed = 1; seed <= 10; seed++) {
    const state = engine.newGame();
    // A full Hex board has exactly one side connected, so each game reaches the break before the
    // cells run out.
    for (const cell of rng(seed).shuffle(ALL)) {
      const mover = state.turn;
      // Has to be asked before the move, while the cell is still empty.
      const wins = engine.winningCells(state.cells, mover).includes(cell);
      assert(engine.play(state, cell) && engine.valid(state));
      assert.equal(state.winner, wins ? mover : -1);
      if (wins) break;
    }
    // The turn passes on after the winning stone too, so the winner is the side that is not to
    // move.
    const winner = other(state.turn);
    const chain = engine.path(state, winner);
    assert.deepEqual([lineOf(winner, chain[0]), lineOf(winner, chain[chain.length - 1])], [10, 0]);
    assert(
      chain.every(
        (cell, k) =>
          state.cells[cell] === winner && (k === 0 || engine.NB[cell].includes(chain[k - 1])),
      ),
    );
    // The winner needs no more stones. The loser has no route left, which need reports as 999.
    assert.deepEqual(
      [engine.need(state.cells, winner), engine.need(state.cells, state.turn)],
      [0, 999],
    );
    assert.deepEqual(
      [engine.resistance(state.cells, winner), engine.think(state, "easy")],
      [1e-9, -1],
    );
    // valid must compare the winner with the stones instead of believing the field.
    assert(!engine.valid({ ...state, winner: -1 }));
  }
});

test("the swap mirrors red's first stone, once, and the bot swaps a stone in the middle", () => {
  const opened = (cell: number, rule = true) => {
    const state = engine.newGame(rule);
    engine.play(state, cell);
    return state;
  };
  // Row 2, column 8 is two rings in, just enough for a swap; row 1 is one ring in, so even the
  // hard bot leaves it.
  const swaps = (cell: number, level: string) =>
    engine.think(opened(cell), level, rng(1)) === engine.SWAP;
  assert.deepEqual(
    [swaps(at(2, 8), "medium"), swaps(at(2, 8), "easy"), swaps(at(1, 5), "hard")],
    [true, false, false],
  );
  assert(!engine.swap(opened(60, false)));

  // Row 2, column 7 is cell 29. Its mirror image, row 7, column 2, is 79, where the blue stone
  // must appear.
  const state = opened(at(2, 7));
  assert(engine.swap(state) && !engine.swap(state));
  assert.deepEqual(state, { ...position([], [79]), plies: 2, swap: true, swapped: true });
  assert(engine.valid(state));
  for (const damage of [
    { swap: false },
    { plies: 1 },
    { turn: 1 },
    { last: 0 },
    { n: 9 },
    { cells: [] },
  ]) {
    assert(!engine.valid({ ...state, ...damage }), JSON.stringify(damage));
  }
});

test("the bots finish a chain, and save a bridge that was cut into", () => {
  // Red fills rows 0 to 9 of column 5. Both 113 and 114 would finish the chain, and each level is
  // expected to take 114.
  const column = position(Array.from({ length: 10 }, (_, row) => at(row, 5)));
  for (const level of engine.LEVELS) assert.equal(engine.think(column, level, rng(1)), 114);

  // Each entry has red's stones, the cell where blue cuts in, and the saving reply. In the last
  // one the other carrier would be off the board, so there is none.
  const cuts = [
    [[at(5, 5), at(4, 7)], at(4, 6), at(5, 6)],
    [[at(1, 4)], at(0, 4), at(0, 5)],
    [[at(9, 4)], at(10, 4), at(10, 3)],
    [[at(1, 10)], at(0, 10), -1],
  ] as [number[], number, number][];
  // Exchanging row and column turns a red position into the same one for blue.
  const mirror = (cell: number) => (cell < 0 ? -1 : at(cell % 11, Math.floor(cell / 11)));
  for (const [stones, cut, answer] of cuts) {
    assert.equal(engine.bridgeSave(position(stones, [cut]), 0), answer);
    // position takes the last blue stone as the latest move, but here red made the cut, so last is
    // set again.
    const forBlue = { ...position([mirror(cut)], stones.map(mirror)), last: mirror(cut) };
    assert.equal(engine.bridgeSave(forBlue, 1), mirror(answer));
  }
});

/** Solves the network cell by cell, by elimination. A side's own stones have almost no resistance. */
function exactResistance(cells: number[], side: Side): number {
  const own = (cell: number) => (cells[cell] === side ? 1e-7 : 1);
  // The conductance between a cell and an edge of its side: zero for a rival stone or a cell on
  // another line.
  const toEdge = (cell: number, line: number) =>
    cells[cell] !== other(side) && lineOf(side, cell) === line ? 1 / own(cell) : 0;
  const rows = ALL.map((cell) => {
    const row: number[] = [...ALL.map(() => 0), toEdge(cell, 10)]; // the far edge has potential 1 here
    // The tiny extra term keeps the pivot above zero for rival stones and cut-off cells, which
    // would otherwise cause a division by zero.
    row[cell] = toEdge(cell, 0) + toEdge(cell, 10) + 1e-9;
    for (const next of engine.NB[cell]) {
      if ([cells[cell], cells[next]].includes(other(side))) continue;
      // The two cells' resistances add up, so two empty neighbours are joined by a conductance of
      // 1/2. The next line adds the same amount to the diagonal.
      row[next] = -1 / (own(cell) + own(next));
      row[cell] -= row[next];
    }
    return row;
  });
  for (const k of ALL) {
    for (const row of rows.filter((_, r) => r !== k)) {
      const factor = row[k] / rows[k][k];
      // Starting at k is enough, because earlier passes have cleared the columns before it in row
      // k. Column 121 is the right-hand side.
      for (let c = k; c <= 121; c++) row[c] -= factor * rows[k][c];
    }
  }
  // With a potential difference of 1 between the edges, the resistance is one over the current
  // that reaches the first edge.
  return (
    1 / ALL.reduce((sum, cell) => sum + (toEdge(cell, 0) * rows[cell][121]) / rows[cell][cell], 0)
  );
}

test("the resistance matches that of the network, computed another way", () => {
  for (const stones of [0, 7, 25, 50]) {
    const { cells } = atRandom(stones, stones);
    for (const side of [0, 1] as const) {
      const ratio = engine.resistance(cells, side) / exactResistance(cells, side);
      assert(Math.abs(ratio - 1) < 0.02, `${stones} stones: ${ratio}`);
    }
  }
});

test("the hard bot plays the best worst case among its ten cells", () => {
  for (const seed of [1, 2, 3]) {
    // With last at -1 there is no bridge to save, so the bot can't leave by that shortcut.
    const state = { ...atRandom(seed, 20), last: -1 };
    const rating = (red: number, blue = -1) =>
      engine.score(
        state.cells.map((stone, cell) => (cell === red ? 0 : cell === blue ? 1 : stone)),
        0,
      );
    const ratings = new Map(engine.free(state).map((cell) => [cell, rating(cell)]));
    const ranking = [...ratings]
      .sort((a, b) => b[1] - a[1])
      .map(([cell]) => cell)
      .slice(0, 14);
    // Ten candidates and fourteen answers match the bot's own limits. This tries every pair, while
    // the bot stops early on a candidate that can't win.
    const worst = ranking
      .slice(0, 10)
      .map((cell) =>
        Math.min(
          ...ranking.filter((answer) => answer !== cell).map((answer) => rating(cell, answer)),
        ),
      );
    // assert.fail takes the place of the random source, so a single draw by the hard bot fails the
    // test. indexOf picks the first of equal candidates, as the bot does by asking for a real
    // improvement.
    assert.equal(
      engine.think(state, "hard", assert.fail),
      ranking[worst.indexOf(Math.max(...worst))],
    );
  }
});

test("a day's opening and the bots' choices never change", () => {
  // The lowest draw gives row 1, column 1 and the highest row 9, column 9.
  assert.deepEqual(
    [0, 0.999].map((draw) => engine.dailyOpening(() => draw)),
    [12, 108],
  );
  const state = engine.newGame();
  const moves = [engine.dailyOpening(daily("hex", "2026-11-20").rng)];
  // Plays the newest move before asking for the next. A refused move ends the loop early, and the
  // shorter list then fails the comparison.
  while (engine.play(state, moves[moves.length - 1]) && moves.length < 12) {
    const random = daily("hex", `2026-11-20|${state.plies}`).rng;
    moves.push(engine.think(state, state.turn === 0 ? "easy" : "medium", random));
  }
  assert.equal(moves.join(), "53,10,115,20,83,19,8,29,84,39,28,38");
});

test("taps and arrows find the right cells in landscape and in portrait", () => {
  const ARROWS = [
    [0, -1],
    [0, 1],
    [-1, 0],
    [1, 0],
  ];
  // The steps follow the order of ARROWS, from the centre cell 60 at row 5, column 5.
  const rooms = [
    { width: 600, height: 350, steps: [at(4, 6), at(6, 4), at(5, 4), at(5, 6)] },
    { width: 340, height: 600, steps: [at(5, 4), at(5, 6), at(6, 4), at(4, 6)] },
  ];
  const random = rng(1);
  for (const room of rooms) {
    const layout = geo(room);
    assert.deepEqual(
      ARROWS.map((arrow) => neighbourToward(layout, 60, arrow)),
      room.steps,
    );
    for (let k = 0; k < 500; k++) {
      const point = { x: random() * room.width, y: random() * room.height };
      const distances = ALL.map((cell) => middleOf(layout, cell)).map(
        ({ x, y }) => Math.hypot(x - point.x, y - point.y) / layout.d,
      );
      const least = Math.min(...distances);
      const cell = readTap(layout, point);
      // In a grid of hexagons with middles d apart, sides lie 0.5 d from the middle and corners
      // about 0.577 d. A miss must therefore be at least 0.5 from every cell, and a hit under 0.58
      // from the nearest.
      if (cell < 0) assert(least >= 0.5);
      else assert(distances[cell] === least && least < 0.58);
    }
  }
});
