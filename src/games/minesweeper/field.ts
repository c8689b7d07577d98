import { withDraws } from "../../core/random";

/** One number per cell, row by row from the top. */
export type Cells = ArrayLike<number>;

/** For each cell, the up to eight cells around it, in ascending order. */
export type Neighbors = number[][];

export function makeNeighbors(rows: number, cols: number): Neighbors {
  return Array.from({ length: rows * cols }, (_, cell) => {
    const row = Math.floor(cell / cols);
    const col = cell % cols;
    const around: number[] = [];
    for (let r = row > 0 ? row - 1 : row; r <= row + 1 && r < rows; r++) {
      for (let c = col > 0 ? col - 1 : col; c <= col + 1 && c < cols; c++) {
        if (r !== row || c !== col) around.push(r * cols + c);
      }
    }
    return around;
  });
}

/**
 * Lays mines anywhere except on the safe cell and around it; fewer if they don't all fit. `random` is
 * used to shuffle the free cells.
 */
export function layMines(
  rows: number,
  cols: number,
  mines: number,
  safe: number,
  nb: Neighbors,
  random: () => number,
): Uint8Array {
  const mine = new Uint8Array(rows * cols);
  const free: number[] = [];
  for (let cell = 0; cell < mine.length; cell++) {
    if (cell !== safe && !nb[safe].includes(cell)) free.push(cell);
  }
  for (const cell of withDraws(random).shuffle(free).slice(0, mines)) mine[cell] = 1;
  return mine;
}

/** The numbers of a board: how many mines touch each cell, or 9 for a mine. */
export function counts(mine: Cells, nb: Neighbors): Uint8Array {
  const num = new Uint8Array(mine.length);
  nb.forEach((around, cell) => {
    if (mine[cell]) for (const near of around) num[near]++;
  });
  return num.map((count, cell) => (mine[cell] ? 9 : count));
}

/** Opens a cell and, if it is a 0, all cells around it, and so on. Never opens a mine. */
export function floodOpen(
  cell: number,
  mine: Cells,
  num: Cells,
  nb: Neighbors,
  revealed: Uint8Array | number[],
): void {
  const stack = [cell];
  for (let next = stack.pop(); next !== undefined; next = stack.pop()) {
    if (revealed[next] || mine[next]) continue;
    revealed[next] = 1;
    if (num[next] === 0) stack.push(...nb[next].filter((near) => !revealed[near]));
  }
}

/**
 * A closed cell without a mine or a flag, next to an open cell if possible; -1 for none. It may be a
 * cell that the open numbers don't prove to be safe.
 */
export function safeHint(
  mine: Cells,
  revealed: Cells,
  flagged: Cells,
  nb: Neighbors,
  random: (() => number) | null,
): number {
  const safe = nb.map((_, cell) => cell).filter((i) => !mine[i] && !revealed[i] && !flagged[i]);
  const edge = safe.filter((cell) => nb[cell].some((near) => revealed[near]));
  const choice = edge.length ? edge : safe;
  return choice.length ? withDraws(random ?? Math.random).pick(choice) : -1;
}
