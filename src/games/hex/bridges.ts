import { ALL, at, type Cells, FAR, type HexState, lineOf, other, rc, type Side } from "./board";

/**
 * A bridge is two stones that share two empty neighbours, the carriers, and so can't be cut apart.
 * These are row and column steps from one stone: to its partner, to one carrier and to the other.
 */
export const BRIDGES = [
  [-1, 2, -1, 1, 0, 1],
  [1, 1, 0, 1, 1, 0],
  [2, -1, 1, 0, 1, -1],
  [1, -2, 1, -1, 0, -1],
  [-1, -1, 0, -1, -1, 0],
  [-2, 1, -1, 0, -1, 1],
];

/** The pairs of carriers that connect a stone to its partners, then to an edge one line away. */
function carriersOf(cells: Cells, stone: number, side: Side): number[][] {
  const [row, column] = rc(stone);
  const step = (rows: number, columns: number) => at(row + rows, column + columns);
  const pairs = BRIDGES.filter((to) => cells[step(to[0], to[1])] === side).map((to) => [
    step(to[2], to[3]),
    step(to[4], to[5]),
  ]);
  const line = lineOf(side, stone);
  if (line !== 1 && line !== FAR - 1) return pairs;
  const out = line === 1 ? -1 : 1;
  const toEdge = side === 0 ? [step(out, 0), step(out, -out)] : [step(0, out), step(-out, out)];
  return [...pairs, toEdge];
}

/** If the rival's last stone is on one carrier of a side's bridge, the other carrier; else -1. */
export function bridgeSave({ cells, last }: HexState, side: Side): number {
  if (cells[last] !== other(side)) return -1;
  for (const stone of ALL.filter((cell) => cells[cell] === side)) {
    for (const [first, second] of carriersOf(cells, stone, side)) {
      if (first === last && cells[second] === -1) return second;
      if (second === last && cells[first] === -1) return first;
    }
  }
  return -1;
}
