import { ALL, CELLS, type Cells, edge, FAR, type HexState, lineOf, NB, type Side } from "./board";

/** The cost of a cell that can't be reached. */
const NO_ROUTE = 999;

/**
 * Searches a side's connected stones from one of its edges, breadth first. Maps each stone, in the
 * order found, to the stone from which it was reached, or to -1 on the edge.
 */
function reach(cells: Cells, side: Side, fromFar: boolean): Map<number, number> {
  const cameFrom = new Map<number, number>();
  for (const cell of edge(side, fromFar)) if (cells[cell] === side) cameFrom.set(cell, -1);
  // the map is its own queue: the loop also visits keys that are added on the way
  for (const cell of cameFrom.keys()) {
    for (const next of NB[cell]) {
      if (cells[next] === side && !cameFrom.has(next)) cameFrom.set(next, cell);
    }
  }
  return cameFrom;
}

/** A shortest chain of a side's stones from its far edge back to its first; empty if there is none. */
export function path({ cells }: Pick<HexState, "cells">, side: Side): number[] {
  const cameFrom = reach(cells, side, false);
  const chain: number[] = [];
  let cell = Array.from(cameFrom.keys()).find((stone) => lineOf(side, stone) === FAR) ?? -1;
  for (; cell >= 0; cell = cameFrom.get(cell) ?? -1) chain.push(cell);
  return chain;
}

export const connected = (cells: Cells, side: Side): boolean => path({ cells }, side).length > 0;

/** The empty cells where one stone would connect a side's edges. */
export function winningCells(cells: Cells, side: Side): number[] {
  const [touchesFirst, touchesFar] = [0, FAR].map((line) => {
    const joined = reach(cells, side, line === FAR);
    return (cell: number) =>
      lineOf(side, cell) === line || NB[cell].some((next) => joined.has(next));
  });
  return ALL.filter((cell) => cells[cell] === -1 && touchesFirst(cell) && touchesFar(cell));
}

/** For each cell, the fewest empty cells on a side's way there from its edge, the cell included. */
export function distances(cells: Cells, side: Side, fromFar = false): Int16Array {
  const costs = new Int16Array(CELLS).fill(NO_ROUTE);
  const queue: number[] = []; // cheapest first: a stone costs nothing, so it goes to the front

  function enter(cell: number, before: number): void {
    const isOwn = cells[cell] === side;
    const cost = isOwn ? before : before + 1;
    if ((!isOwn && cells[cell] !== -1) || cost >= costs[cell]) return;
    costs[cell] = cost;
    if (isOwn) queue.unshift(cell);
    else queue.push(cell);
  }

  for (const cell of edge(side, fromFar)) enter(cell, 0);
  for (let cell = queue.shift(); cell !== undefined; cell = queue.shift()) {
    for (const next of NB[cell]) enter(next, costs[cell]);
  }
  return costs;
}

/** The fewest stones that a side still needs to connect its edges. */
export function need(cells: Cells, side: Side): number {
  const costs = distances(cells, side);
  return Math.min(...edge(side, true).map((cell) => costs[cell]));
}
