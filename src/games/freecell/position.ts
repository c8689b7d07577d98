import { isRed, rank, suit } from "../../core/cards/code";

/** Places on the table are numbered: the eight columns, then the free cells, then the foundations. */
export const CELL = 8;
export const FOUND = 12;

export const COLUMNS = [0, 1, 2, 3, 4, 5, 6, 7];
export const CELLS = [8, 9, 10, 11];
export const SUITS = [0, 1, 2, 3];

/** The places that cards can be taken from. */
export const SOURCES = [...COLUMNS, ...CELLS];

export type Step = [from: number, to: number, cards: number, isAutomatic: number];

export interface Freecell {
  deal: number;
  cols: number[][]; // the exposed card of each column is last
  cells: number[]; // -1 if empty
  found: number[]; // by suit: how many cards are on its foundation
  hist: Step[];
  moves: number; // moves in the history made by the player
  undos: number;
}

/** The last `n` cards of a place. */
export interface Source {
  src: number;
  n: number;
}

/** The cards of a column or of a free cell. */
export function pileAt({ cols, cells }: Freecell, place: number): number[] {
  if (place < CELL) return cols[place];
  return cells[place - CELL] < 0 ? [] : [cells[place - CELL]];
}

export const canStack = (card: number, onto: number): boolean =>
  rank(onto) === rank(card) + 1 && isRed(card) !== isRed(onto);

export function runLength(col: number[]): number {
  let n = Math.min(1, col.length);
  while (n < col.length && canStack(col[col.length - n], col[col.length - n - 1])) n++;
  return n;
}

/** Whether the cards from an index to the end form a run. */
export const isRun = (col: number[], i: number): boolean =>
  i < col.length && i >= col.length - runLength(col);

export const freeCells = ({ cells }: Freecell): number => cells.filter((card) => card < 0).length;

export const emptyCols = ({ cols }: Freecell): number => cols.filter((col) => !col.length).length;

/** How many cards can move together. An empty column can't hold any of them if it is the target. */
export const maxMove = (state: Freecell, toEmpty: boolean): number =>
  (freeCells(state) + 1) * 2 ** Math.max(0, emptyCols(state) - (toEmpty ? 1 : 0));

export function canMove(state: Freecell, from: number, n: number, to: number): boolean {
  if (from === to || from < 0 || from >= FOUND || to < 0 || to >= FOUND + 4) return false;
  const pile = pileAt(state, from);
  if (!isRun(pile, pile.length - n)) return false;
  const card = pile[pile.length - n];
  if (to >= FOUND) return n === 1 && to === FOUND + suit(card) && isNext(state, card);
  const onto = pileAt(state, to);
  if (to >= CELL) return n === 1 && from < CELL && !onto.length;
  if (onto.length) return canStack(card, onto[onto.length - 1]) && n <= maxMove(state, false);
  // moving a whole column into an empty one would change nothing
  return (from >= CELL || n < pile.length) && n <= maxMove(state, true);
}

/** Whether a card is the next one for its foundation. */
export const isNext = ({ found }: Freecell, card: number): boolean =>
  found[suit(card)] === rank(card);
