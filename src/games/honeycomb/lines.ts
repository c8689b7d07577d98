import { type Axial, CELLS, R, STEPS } from "./comb";

/** What stays the same along a line, for each of the three directions. */
const directions = ([q, r]: Axial) => [r, q, q + r];

/** The three lines through each cell. */
export const LINES_OF: number[][] = CELLS.map((cell) =>
  directions(cell).map((fixed, direction) => direction * STEPS.length + fixed + R),
);

/** The cells of each line: the rows, the runs down to the right, the runs down to the left. */
export const LINES: number[][] = Array.from({ length: 3 * STEPS.length }, (_, id) =>
  LINES_OF.flatMap((ids, cell) => (ids.includes(id) ? cell : [])),
);
