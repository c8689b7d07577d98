export type SuitCount = 1 | 2 | 4;

/** A finished run that was removed from a column. */
export interface Completion {
  col: number;
  flip: boolean; // the card beneath it turned face up
}

export interface MoveStep {
  t: "mv";
  from: number;
  to: number;
  n: number; // cards
  flip: boolean; // the card beneath them turned face up
  done: Completion | null;
}

export type Step = MoveStep | { t: "deal"; done: Completion[] };

/** A game. A card is an id from 0 to 103: eight sets of thirteen, each from its ace to its king. */
export interface Spider {
  suits: SuitCount;
  tab: number[][]; // the columns, bottom card first
  down: number[]; // number of face-down cards in each column
  stock: number[]; // its last card is dealt first
  found: number[][]; // the finished runs, in the order they were completed, king first
  hist: Step[];
  undos: number;
}

/** A card in a column, along with all the cards on top of it. */
export interface Source {
  col: number;
  i: number;
}

export type Hint = { src: Source; dst: number } | { deal: true };

export const COLS = 10;
export const RUNS = 8;
export const RUN_LENGTH = 13;
export const COLUMNS = Array.from({ length: COLS }, (_, col) => col);
export const CARDS = Array.from({ length: RUNS * RUN_LENGTH }, (_, id) => id);

const SUITS = { 1: [3], 2: [2, 3], 4: [0, 1, 2, 3] };

export const rank = (id: number): number => id % RUN_LENGTH;

export const suitOf = (count: SuitCount, id: number): number =>
  SUITS[count][Math.floor(id / RUN_LENGTH) % count];

/** The card of the shared deck that an id shows. */
export const face = ({ suits }: Spider, id: number): number => 4 * rank(id) + suitOf(suits, id);

export const same = ({ suits }: Spider, a: number, b: number): boolean =>
  suitOf(suits, a) === suitOf(suits, b);

export const topOf = ({ tab }: Spider, col: number): number => tab[col][tab[col].length - 1];

/** Index of the first card of the same-suit run at the top of a column; -1 if it is empty. */
export function runStart(state: Spider, col: number): number {
  const cards = state.tab[col];
  const follows = (i: number) =>
    rank(cards[i - 1]) === rank(cards[i]) + 1 && same(state, cards[i - 1], cards[i]);
  let i = cards.length - 1;
  while (i > state.down[col] && follows(i)) i--;
  return i;
}

export const movable = (state: Spider, col: number, i: number): boolean =>
  COLUMNS.includes(col) && i >= Math.max(0, runStart(state, col)) && i < state.tab[col].length;

export const canTab = (state: Spider, id: number, col: number): boolean =>
  !state.tab[col].length || rank(topOf(state, col)) === rank(id) + 1;

export const legal = (state: Spider, src: Source | null, dst: number): boolean =>
  !!src &&
  COLUMNS.includes(dst) &&
  dst !== src.col &&
  movable(state, src.col, src.i) &&
  canTab(state, state.tab[src.col][src.i], dst);

/** A deal needs a card in every column, unless too few are left to fill them all. */
export const canDeal = ({ tab }: Spider): boolean =>
  tab.every((cards) => cards.length) || tab.flat().length < COLS;
