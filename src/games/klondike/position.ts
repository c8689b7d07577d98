/** A game of Klondike, in the card numbers of the shared deck. The last card of a pile is its top. */
export interface Klondike {
  tab: number[][]; // the seven columns
  down: number[]; // how many cards at the bottom of each column lie face down
  stock: number[];
  waste: number[];
  found: number[]; // by suit, how many cards are home: those from the ace upwards
  draw: number; // 1 or 3: cards that a tap on the stock turns up
  hist: Step[]; // the steps that stand, oldest first
  undos: number; // steps taken back; never falls
  passes: number; // how often the waste was turned over
}

/** Where cards are taken from. */
export type Source =
  | { k: "waste" }
  | { k: "tab"; col: number; i: number } // the card at `i` with all that lie on it
  | { k: "found"; s: number };

/** Where cards go: home to their own suit's foundation, or onto a column. */
export type Target = { k: "found" } | { k: "tab"; col: number };

/** What it takes to undo a step. Saved games hold these records. */
export type Step =
  | { t: "draw"; n: number } // cards turned up
  | { t: "rec"; n: number } // the waste of `n` cards was turned over
  | MoveStep;

export interface MoveStep {
  t: "mv";
  from: { k: "waste" } | { k: "tab"; col: number } | { k: "found"; s: number };
  to: Target;
  n: number; // cards moved
  flip: boolean; // the card under them turned face up
  c: number; // the lowest of them
}
