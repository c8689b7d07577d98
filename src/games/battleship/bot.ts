import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { CELLS, cellsOf, fits, halo, N, rowOf } from "./fleet";
import { type Board, HIT, MISS, UNFIRED, wrecksOf } from "./sea";

/** All that a shooter may know of a sea. Its lists are sorted, so that their order tells nothing. */
export interface Knowledge {
  shots: number[];
  sunkCells: number[];
  remaining: number[]; // lengths of the ships afloat
}

const HIT_WEIGHT = 30; // a place for a ship counts so much more for each hit that it explains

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

/** The cells that would lengthen the first run of open hits; they may lie outside the sea. */
function beyond(open: number[]): number[] {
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

/** Follows its hits; without any it hunts on a chequerboard, which no ship can slip through. */
function huntTarget(open: number[], free: number[]): number[] {
  const targets = open.length > 0 ? beyond(open).filter((cell) => free.includes(cell)) : [];
  const even = free.filter((cell) => (rowOf(cell) + (cell % N)) % 2 === 0);
  return [targets, even].find((cells) => cells.length > 0) ?? free;
}

/** For each cell: the weight of all places of the ships afloat that cover it. */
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

/** The bot's cell, by one draw; -1 when none is left. */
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
