import { withDraws } from "../../core/random";
import { isList, isWhole } from "../../game-kit/rules/checks";

/** A square board, row by row: 1 for a lit light, 0 for a dark one. */
export type Lights = number[];

/** Which lights to press, in board order: 1 for pressed. The order of the presses doesn't matter. */
export type PressSet = number[];

export interface LightsPuzzle {
  n: number; // lights along a side
  start: Lights;
  min: number; // the fewest presses that turn all lights off
}

type Random = () => number;

const TRIES = 400;

export function LightsEngineFactory() {
  const SIZES = [3, 5, 7];
  /** By size, the range for the fewest presses that solve a puzzle. */
  const BAND: Record<number, [number, number]> = { 3: [3, 6], 5: [7, 12], 7: [12, 22] };

  /** The lights that a press switches, which are also the presses that switch this light. */
  function cross(n: number, i: number): number[] {
    const row = Math.floor(i / n);
    const col = i % n;
    const cells = [i];
    if (row > 0) cells.push(i - n);
    if (row < n - 1) cells.push(i + n);
    if (col > 0) cells.push(i - 1);
    if (col < n - 1) cells.push(i + 1);
    return cells;
  }

  /** Presses a light, changing the board in place. */
  function press(board: Lights, n: number, i: number): Lights {
    for (const cell of cross(n, i)) board[cell] ^= 1;
    return board;
  }

  const lit = (board: Lights): number => board.reduce((sum, light) => sum + light, 0);

  /**
   * Solves one equation for each light. The unknowns are which lights are pressed. The rows are reduced
   * in place until every pivot column has a single 1. Returns the row of each column's pivot, or -1 for
   * a free column; null if the lights can't all be turned off.
   */
  function eliminate(rows: number[][], cells: number): number[] | null {
    const pivotRow = new Array<number>(cells).fill(-1);
    let top = 0;
    for (let col = 0; col < cells && top < cells; col++) {
      const found = rows.findIndex((row, r) => r >= top && row[col] === 1);
      if (found < 0) continue;
      [rows[top], rows[found]] = [rows[found], rows[top]];
      for (let r = 0; r < cells; r++) {
        if (r === top || rows[r][col] === 0) continue;
        for (let c = col; c <= cells; c++) rows[r][c] ^= rows[top][c];
      }
      pivotRow[col] = top++;
    }
    return rows.slice(top).some((row) => row[cells] === 1) ? null : pivotRow;
  }

  /** The fewest presses that turn all lights off; null if that is impossible. */
  function solve(board: Lights, n: number): PressSet | null {
    const cells = n * n;
    const rows = board.map((light, i) => {
      const row = new Array<number>(cells + 1).fill(0);
      for (const cell of cross(n, i)) row[cell] = 1;
      row[cells] = light;
      return row;
    });
    const pivotRow = eliminate(rows, cells);
    if (!pivotRow) return null;

    const free = pivotRow.flatMap((row, col) => (row < 0 ? [col] : []));
    let best: PressSet | null = null;
    for (let mask = 0; mask < 1 << free.length; mask++) {
      const presses: PressSet = new Array(cells).fill(0);
      free.forEach((col, k) => {
        presses[col] = (mask >> k) & 1;
      });
      for (let col = 0; col < cells; col++) {
        if (pivotRow[col] < 0) continue;
        const row = rows[pivotRow[col]];
        presses[col] = free.reduce((sum, f) => sum ^ (row[f] & presses[f]), row[cells]);
      }
      if (!best || lit(presses) < lit(best)) best = presses;
    }
    return best;
  }

  /** Each try draws the number of presses, then a shuffle of all lights. */
  function generate(n: number, random: Random): LightsPuzzle {
    const draw = withDraws(random);
    const [low, high] = BAND[n];
    let puzzle: LightsPuzzle;
    let tries = 0;
    do {
      const start: Lights = new Array(n * n).fill(0);
      const presses = draw.range(low, high);
      const order = draw.shuffle(Array.from(start.keys()));
      for (const i of order.slice(0, presses)) press(start, n, i);
      puzzle = { n, start, min: lit(solve(start, n) ?? []) };
      tries++;
    } while ((puzzle.min < low || puzzle.min > high || lit(puzzle.start) === 0) && tries < TRIES);
    return puzzle;
  }

  function stars(moves: number, min: number): number {
    if (moves <= min) return 3;
    return moves <= Math.ceil(1.5 * min) ? 2 : 1;
  }

  /** Whether a stored game has all its fields, with possible values. */
  function valid(saved: unknown): saved is LightsPuzzle & { cur: Lights; moves: number } {
    const { n, start, cur, moves, min } = (saved ?? {}) as Record<string, unknown>;
    const isLight = (light: unknown): light is number => isWhole(light, 0, 1);
    const isBoard = (board: unknown) => isList(board, isLight) && board.length === Number(n) ** 2;
    return (
      SIZES.includes(n as number) &&
      isBoard(start) &&
      isBoard(cur) &&
      typeof moves === "number" &&
      moves >= 0 &&
      typeof min === "number" &&
      min >= 1
    );
  }

  return { SIZES, BAND, press, lit, solve, generate, stars, valid };
}
