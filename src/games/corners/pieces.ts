import { MIRRORED, ORIENT, PIECES, TURNED } from "./tables";

export type { Cell, Orientation } from "./tables";
export { ORIENT, PIECES };

/** The squares of a side's pieces. */
export const TOTAL = PIECES.flat().length;

/** The orientation after a quarter turn clockwise. */
export const rot = (p: number, o: number): number => TURNED[p][o];

/** The orientation with left and right exchanged. */
export const flip = (p: number, o: number): number => MIRRORED[p][o];
