import { MIRRORED, ORIENT, PIECES, TURNED } from "./tables";

export type { Cell, Orientation } from "./tables";
export { ORIENT, PIECES };

/** How many squares a side's pieces have in all. */
export const TOTAL = PIECES.flat().length;

/** The orientation after a quarter turn clockwise. */
export const rot = (p: number, o: number): number => TURNED[p][o];

/** The orientation mirrored left to right. */
export const flip = (p: number, o: number): number => MIRRORED[p][o];
