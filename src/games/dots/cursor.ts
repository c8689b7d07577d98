import { clamp } from "../../core/random";

/** The line selected with the keyboard, given by the dot where it begins. */
export interface Cursor {
  isUpright: boolean;
  row: number;
  column: number;
}

export const HOME: Cursor = { isUpright: false, row: 0, column: 0 };

/** The nearest line that is on a board with n boxes per side. */
export const onBoard = (n: number, { isUpright, row, column }: Cursor): Cursor => ({
  isUpright,
  row: clamp(row, 0, isUpright ? n - 1 : n),
  column: clamp(column, 0, isUpright ? n : n - 1),
});

export const curEdge = (n: number, { isUpright, row, column }: Cursor): number =>
  isUpright ? (n + row) * (n + 1) + column : row * n + column;
