import { type Axial, CELLS, R, STEPS } from "./comb";

/** For each of the three directions, the coordinate that stays the same along a line. */
const directions = ([q, r]: Axial) => [r, q, q + r];

/** The three lines through each cell. */
export const LINES_OF: number[][] = CELLS.map((cell) =>
  directions(cell).map((fixed, direction) => direction * STEPS.length + fixed + R),
);

/** The cells of each line: first the rows, then the lines down to the right, then down to the left. */
export const LINES: number[][] = Array.from({ length: 3 * STEPS.length }, (_, id) =>
  LINES_OF.flatMap((ids, cell) => (ids.includes(id) ? cell : [])),
);
