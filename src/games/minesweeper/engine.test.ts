/*
 * Checks the engine through its factory, as the game would use it. The solver and the generator
 * are compared with a slow, simple player written here, which works out boards by its own rules
 * and shares only the flood opening with them. Seeded generators make the random boards
 * repeatable. The remaining tests use small boards and fixed sizes whose results can be worked out
 * by hand.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import { MinesEngineFactory } from "./engine";
import type { Cells, Neighbors } from "./field";

const engine = MinesEngineFactory();

/** Whether a patient player, who looks at everything again after each step, clears the board. */
function clearsPatiently(mine: Cells, num: Cells, nb: Neighbors, first: number): boolean {
  const revealed = nb.map(() => 0);
  const flagged = nb.map(() => 0);
  const isHidden = (cell: number) => !revealed[cell] && !flagged[cell];
  const sum = (list: Cells) => Array.from(list).reduce((a, b) => a + b, 0);

  /** Uses the fact that this many of the cells are mines. Returns whether that shows which ones. */
  function settle(cells: number[], mines: number): boolean {
    // Two cells with 0 mines are opened and two with 2 are flagged, but two with 1 prove nothing.
    // Refusing an empty list matters too: a true result must mean progress, or the loop over
    // `step` would not end.
    if (cells.length === 0 || (mines !== 0 && mines !== cells.length)) return false;
    for (const cell of cells) {
      if (mines) flagged[cell] = 1;
      else engine.floodOpen(cell, mine, num, nb, revealed);
    }
    return true;
  }

  function step(): boolean {
    // For each open number, the cells around it that are still undecided and the mines still to be
    // found among them.
    const numbers = nb
      .map((around, cell) => ({
        cells: revealed[cell] ? around.filter(isHidden) : [],
        mines: num[cell] - around.filter((near) => flagged[near]).length,
      }))
      .filter(({ cells }) => cells.length);
    // Stops at the first success, because settling cells makes the lists in `numbers` out of date.
    // The next step builds them again.
    if (numbers.some(({ cells, mines }) => settle(cells, mines))) return true;
    const within = (a: number[], b: number[]) => a.every((cell) => b.includes(cell));
    // If all cells of one number also belong to another, the difference in mines lies in the cells
    // left over. With 1 mine in {1, 2} and 1 in {1, 2, 3}, cell 3 is free; with 2 in the larger
    // set, it is a mine. A number compared with itself leaves no cells and is refused.
    const learns = numbers.some((a) =>
      numbers
        .filter((b) => within(a.cells, b.cells))
        .some((b) =>
          settle(
            b.cells.filter((cell) => !a.cells.includes(cell)),
            b.mines - a.mines,
          ),
        ),
    );
    const hidden = nb.map((_, cell) => cell).filter(isHidden);
    // Last resort: the mines not yet flagged against all hidden cells. If none remain, everything
    // hidden can be opened.
    return learns || settle(hidden, sum(mine) - sum(flagged));
  }

  engine.floodOpen(first, mine, num, nb, revealed);
  while (step());
  return revealed.every((isOpen, cell) => isOpen || mine[cell]);
}

test("the solver clears exactly the boards that patient reasoning clears", () => {
  const random = rng("patience");
  let cleared = 0;
  for (let i = 0; i < 600; i++) {
    const rows = random.range(2, 12);
    const cols = random.range(1, 12);
    const nb = engine.makeNeighbors(rows, cols);
    const first = random.int(rows * cols);
    const mines = random.int(Math.ceil(0.3 * rows * cols));
    const mine = engine.layMines(rows, cols, mines, first, nb, random);
    const num = engine.counts(mine, nb);
    const expected = clearsPatiently(mine, num, nb, first);
    assert.equal(engine.solvable(mine, num, nb, rows, cols, first), expected, `board ${i}`);
    cleared += Number(expected);
  }
  // Keeps the comparison meaningful: if nearly all boards were cleared, or nearly none, a solver
  // that gives one fixed answer could almost pass.
  assert.ok(cleared > 200 && cleared < 400, `${cleared} cleared`);
});

test("a day's board is the first that needs no guessing, or the very first if there is none", () => {
  const size = { rows: 16, cols: 16, mines: 40 };
  const nb = engine.makeNeighbors(16, 16);
  const { rng: rnd } = daily("minesweeper", "2026-11-27");
  const safe = rnd.int(256);
  const found = engine.generate({ ...size, rnd, safe, budgetMs: 60_000 });

  const again = daily("minesweeper", "2026-11-27").rng;
  // Repeats the draw that chose the safe cell, so that both generators are at the same point
  // before the first board is laid.
  again.int(256);
  const lay = () => engine.layMines(16, 16, 40, safe, nb, again);
  let mine = lay();
  let tries = 1;
  for (; !clearsPatiently(mine, engine.counts(mine, nb), nb, safe); tries++) mine = lay();
  assert.deepEqual([found.noGuess, found.tries, found.mine], [true, tries, mine]);
  // every phone must always have this board on this day
  assert.deepEqual([safe, tries], [161, 6]);
  assert.equal(mine.slice(0, 32).join(""), "00000000001101000000000001001001");

  // The middle cell and its eight neighbours stay free, which leaves 72 cells for 60 mines. After
  // 20 failed tries, the result must equal the first board from the same seed.
  const crowded = { rows: 9, cols: 9, mines: 60, safe: 40 };
  const failed = engine.generate({ ...crowded, rnd: rng("crowd"), maxTries: 20 });
  const plain = engine.generate({ ...crowded, rnd: rng("crowd"), noGuess: false });
  assert.deepEqual([failed.noGuess, failed.failed, failed.mine], [false, true, plain.mine]);
});

test("mines stay away from the first cell, and at most fill the rest", () => {
  const nb = engine.makeNeighbors(5, 6);
  // Asking for 99 mines fills every allowed cell of the 30. A corner keeps 4 cells free, an edge 6
  // and an inner cell 9, hence 26, 24 and 21.
  for (const [safe, free] of [
    [0, 26],
    [3, 24],
    [8, 21],
  ]) {
    const mine = engine.layMines(5, 6, 99, safe, nb, rng(1));
    assert.equal(mine.filter(Boolean).length, free);
    assert.equal(engine.counts(mine, nb)[safe], 0);
  }
});

test("a hint is safe, and next to an open cell if possible", () => {
  const nb = engine.makeNeighbors(1, 6);
  // One row with its mine at 4. The fixed 0.99 makes the pick land on the last candidate.
  const hint = (revealed: number[], flagged: number[]) =>
    engine.safeHint([0, 0, 0, 0, 1, 0], revealed, flagged, nb, () => 0.99);
  assert.equal(hint([0, 0, 0, 0, 0, 0], [0, 0, 0, 0, 0, 0]), 5);
  assert.equal(hint([1, 0, 0, 0, 0, 0], [0, 0, 0, 0, 0, 0]), 1);
  // The flag rules out cell 1, the sole neighbour of the open cell, so the choice falls back to 2,
  // 3 and 5.
  assert.equal(hint([1, 0, 0, 0, 0, 0], [0, 1, 0, 0, 0, 0]), 5);
  assert.equal(hint([1, 1, 1, 1, 0, 0], [0, 0, 0, 0, 0, 1]), -1);
});

test("a board is as large as its room allows, and scrolls before its cells get too small", () => {
  const cases = [
    // width and height of the room, rows, cols, zoom; expected cell size and height limit
    [400, 600, 9, 9, 1, 42, 0],
    [400, 600, 9, 9, 1.5, 63, 0],
    [400, 600, 9, 9, 2, 84, 600],
    [400, 0, 9, 9, 1, 42, 0],
    [360, 640, 16, 30, 1, 26, 0],
    [800, 60, 16, 16, 1, 26, 112],
    [2000, 2000, 9, 9, 3, 160, 0],
  ];
  // In the first case, 9 columns in 400 px give floor((400 - 18) / 9) = 42. At zoom 2, nine rows
  // of 84 + 2 need 774 px, more than 600, so the height is limited.
  for (const [width, height, rows, cols, zoom, cs, maxH] of cases) {
    assert.deepEqual(engine.fit(width, height, rows, cols, zoom), { cs, maxH });
  }
  const steps = [
    [1, 1],
    [3, 1],
    [2.2, -1],
    [1, -1],
    [1.5, 1],
  ].map(([zoom, way]) => engine.zoomStep(zoom, way));
  assert.deepEqual(steps, [1.5, 3, 2, 1, 2]);
  // NaN fails the comparison with 1 and so becomes 1; 2.2 is kept, as a zoom may lie between
  // steps.
  assert.deepEqual([Number.NaN, 0.5, 2.2, 9].map(engine.clampZoom), [1, 1, 2.2, 3]);
});

test("arrow keys and edges follow the page's reading direction", () => {
  // With six columns, 5 ends the first row and 6 starts the second. Moves stop at the edge instead
  // of wrapping into the next row.
  const to = (cell: number, key: string, isRtl: boolean) => engine.step(cell, key, 5, 6, isRtl);
  assert.deepEqual([to(5, "ArrowRight", false), to(5, "ArrowRight", true)], [5, 4]);
  assert.deepEqual([to(6, "ArrowLeft", false), to(6, "ArrowLeft", true)], [6, 7]);
  assert.deepEqual(
    [to(2, "ArrowUp", true), to(2, "ArrowDown", true), to(2, "Enter", true)],
    [2, 8, -1],
  );
  // 100 px of the content are out of view. An offset of 0 is the left end in one direction and the
  // right end in the other.
  const edges = (offset: number, isRtl: boolean) => {
    const { left, right } = engine.scrollEdges(offset, 300, 200, isRtl);
    return [left, right];
  };
  assert.deepEqual(
    [edges(0, false), edges(0, true)],
    [
      [false, true],
      [true, false],
    ],
  );
  assert.deepEqual(
    [edges(50, false), edges(-100, true)],
    [
      [true, true],
      [false, true],
    ],
  );
  // A single hidden pixel doesn't count, so rounding can't mark an edge.
  assert.deepEqual(engine.scrollEdges(0, 201, 200, false), { left: false, right: false });
});
