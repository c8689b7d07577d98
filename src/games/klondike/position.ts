/** A game of Klondike, with the card numbers of the shared deck. A pile's last card is its top card. */
export interface Klondike {
  tab: number[][]; // the seven columns
  down: number[]; // how many cards at the bottom of each column are face down
  stock: number[];
  waste: number[];
  found: number[]; // by suit, how many cards are home, from the ace upwards
  draw: number; // 1 or 3: how many cards a tap on the stock turns up
  hist: Step[]; // the steps that haven't been taken back, oldest first
  undos: number; // steps taken back; never decreases
  passes: number; // how often the waste has been turned over
}

/** Where cards are taken from. */
export type Source =
  | { k: "waste" }
  | { k: "tab"; col: number; i: number } // the card at `i` and all cards on top of it
  | { k: "found"; s: number };

/** Where cards go: home to the foundation of their suit, or onto a column. */
export type Target = { k: "found" } | { k: "tab"; col: number };

/** What is needed to undo a step. Saved games contain these records. */
export type Step =
  | { t: "draw"; n: number } // cards turned up
  | { t: "rec"; n: number } // the waste of `n` cards was turned over
  | MoveStep;

export interface MoveStep {
  t: "mv";
  from: { k: "waste" } | { k: "tab"; col: number } | { k: "found"; s: number };
  to: Target;
  n: number; // cards moved
  flip: boolean; // whether the card under them was turned face up
  c: number; // the bottom card of those moved
}
