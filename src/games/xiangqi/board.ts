/** Red is at the bottom and moves first. */
export type Side = "r" | "b";

/** 90 letters, rank by rank from Black's back rank: upper case for Red, "." on an empty cell. */
export type Board = string[];

export const FILES = 9;
export const RANKS = 10;
export const EMPTY = ".";

export const START =
  "rnbakabnr" +
  "........." +
  ".c.....c." +
  "p.p.p.p.p" +
  "........." +
  "........." +
  "P.P.P.P.P" +
  ".C.....C." +
  "........." +
  "RNBAKABNR";

export const rank = (cell: number) => Math.floor(cell / FILES);
export const file = (cell: number) => cell % FILES;
export const isRed = (letter: string) => letter >= "A" && letter <= "Z";
export const sideOf = (letter: string): Side => (isRed(letter) ? "r" : "b");
export const other = (side: Side): Side => (side === "r" ? "b" : "r");

export const belongsTo = (letter: string, side: Side) =>
  letter !== EMPTY && sideOf(letter) === side;

/** Whether a cell is on a side's own bank of the river. */
export const isHome = (cell: number, side: Side) => rank(cell) >= 5 === (side === "r");

/** The cell this many files and ranks away; -1 off the board. */
export function shifted(cell: number, files: number, ranks: number): number {
  const f = file(cell) + files;
  const r = rank(cell) + ranks;
  return f < 0 || f >= FILES || r < 0 || r >= RANKS ? -1 : r * FILES + f;
}
