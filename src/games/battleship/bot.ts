import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { CELLS, cellsOf, fits, halo, N, rowOf } from "./fleet";
import { type Board, HIT, MISS, UNFIRED, wrecksOf } from "./sea";

/** What a shooter may know about a sea. Its lists are sorted, so their order reveals nothing. */
export interface Knowledge {
  shots: number[];
  sunkCells: number[];
  remaining: number[]; // lengths of the ships afloat
}

const HIT_WEIGHT = 30; // multiplies a ship position's weight for each hit that it covers

export const knowledge = (board: Board): Knowledge => ({
  shots: board.shots.slice(),
  sunkCells: wrecksOf(board)
    .flatMap(cellsOf)
    .sort((a, b) => a - b),
  remaining: board.ships
    .flatMap(({ len }, slot) => (board.sunk[slot] ? [] : len))
    .sort((a, b) => b - a),
});

const inRow = (cell: number, step: number) =>
  rowOf(cell + step) === rowOf(cell) ? cell + step : -1;

/** Returns the cells that would extend the first run of open hits; some may be outside the sea. */
function extensionsOf(open: number[]): number[] {
  const first = open[0];
  const isUpright = open.includes(first + N);
  if (!isUpright && !open.includes(inRow(first, 1))) {
    return [first - N, first + N, inRow(first, -1), inRow(first, 1)];
  }
  const next = (cell: number) => (isUpright ? cell + N : inRow(cell, 1));
  let end = first;
  while (open.includes(end)) end = next(end);
  return [isUpright ? first - N : inRow(first, -1), end];
}

/** Follows up open hits. Without any, it searches a chequerboard, which no ship can avoid. */
function huntTarget(open: number[], free: number[]): number[] {
  const targets = open.length > 0 ? extensionsOf(open).filter((cell) => free.includes(cell)) : [];
  const even = free.filter((cell) => (rowOf(cell) + (cell % N)) % 2 === 0);
  return [targets, even].find((cells) => cells.length > 0) ?? free;
}

/** Returns for each cell the total weight of all positions of the remaining ships that cover it. */
export function density({ shots, sunkCells, remaining }: Knowledge): number[] {
  const block = halo(sunkCells);
  const open = CELLS.filter((cell) => shots[cell] === HIT && !block[cell]);
  const scores = CELLS.map(() => 0);

  function weightOf(cells: number[]): number {
    if (cells.some((cell) => shots[cell] === MISS || block[cell])) return 0;
    if (open.length === 0) return 1;
    const covers = cells.filter((cell) => shots[cell] === HIT).length;
    if (covers === 0) return 0;
    const near = halo(cells);
    return open.some((hit) => near[hit] && !cells.includes(hit)) ? 0 : HIT_WEIGHT ** covers;
  }

  const places = remaining.flatMap((len) =>
    [false, true].flatMap((v) => CELLS.map((cell) => ({ r: rowOf(cell), c: cell % N, len, v }))),
  );
  for (const cells of places.filter(fits).map(cellsOf)) {
    const weight = weightOf(cells);
    for (const cell of cells) if (shots[cell] === UNFIRED) scores[cell] += weight;
  }
  return scores;
}

/** Chooses the cell to fire at, with a single random draw; -1 if none is left. */
export function aiShot(known: Knowledge, level: Level, random: () => number = Math.random): number {
  const block = halo(known.sunkCells);
  const marked = (mark: number) =>
    CELLS.filter((cell) => known.shots[cell] === mark && !block[cell]);
  const free = marked(UNFIRED);
  if (free.length === 0) return -1;
  const { pick } = withDraws(random);
  if (level === "easy") return pick(free);
  if (level === "medium") return pick(huntTarget(marked(HIT), free));
  const scores = density(known);
  const best = Math.max(...free.map((cell) => scores[cell]));
  return pick(free.filter((cell) => scores[cell] === best));
}
