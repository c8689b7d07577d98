import { type Board, HOLES, isLegal, type Jump, pegCount, toggle } from "./board";

/** How many positions a search may visit, in each round of searches. */
const SEARCH_CAPS = [20_000, 400_000, Number.POSITIVE_INFINITY];

/** The jumps to one last peg, null if there are none, or "capped" if the search gave up. */
type Answer = Jump[] | null | "capped";

export function makeSolver(jumps: Jump[], symmetries: number[][]) {
  function dfs(start: Board, target: number, cap: number): Answer {
    const board = start.slice();
    // a position's key has 33 bits, too many for the bitwise operators
    const bit = (cell: number) => 2 ** HOLES.indexOf(cell);
    const gains = jumps.map(({ from, over, to }) => bit(to) - bit(from) - bit(over));
    const deadEnds = new Set<number>();
    const path: Jump[] = [];
    let nodes = 0;

    function search(key: number, pegs: number): boolean {
      if (pegs === 1) return target < 0 || board[target] === 1;
      if (deadEnds.has(key) || ++nodes > cap) return false;
      for (let i = 0; i < jumps.length; i++) {
        if (!isLegal(board, jumps[i])) continue;
        toggle(board, jumps[i]);
        path.push(jumps[i]);
        if (search(key + gains[i], pegs - 1)) return true;
        path.pop();
        toggle(board, jumps[i]);
        if (nodes > cap) return false;
      }
      deadEnds.add(key);
      return false;
    }

    const key = HOLES.reduce((sum, hole) => sum + board[hole] * bit(hole), 0);
    if (search(key, pegCount(board))) return path;
    return nodes > cap ? "capped" : null;
  }

  /**
   * Returns jumps that leave one peg, on `target` if given; null if there are none. A search can
   * take a hundred times longer than on the mirrored or turned board, so all eight versions get a
   * short try first.
   */
  return function solve(board: Board, target = -1): Jump[] | null {
    for (const cap of SEARCH_CAPS) {
      for (const image of symmetries) {
        const back = (cell: number) => image.indexOf(cell);
        const turned = image.map((_, cell) => board[back(cell)]);
        const answer = dfs(turned, image[target] ?? target, cap);
        if (answer === "capped") continue;
        return (
          answer?.map(({ from, over, to }) => ({
            from: back(from),
            over: back(over),
            to: back(to),
          })) ?? null
        );
      }
    }
    return null;
  };
}
