import type { DropKind } from "./raid";

/** Paths shared by the field, the row of ships and the tutorial, each centred on 0, 0. */
export const OUTLINES = {
  wings: "M0-12 17 9l-6 4L0 7l-11 6-6-4z",
  hull: "M0-20Q7-6 6 12H-6Q-7-6 0-20z",
  raiderWings: "M0-4-15-10-12 4-3 6zM0-4 15-10 12 4 3 6z",
};

/** The signs on the pick-ups, for a disc of radius 11. Closed paths are filled, open ones stroked. */
export const SIGNS: Record<DropKind, string> = {
  W: "M0 5V-6M-2 5-6-4M2 5 6-4",
  R: "M-5 1 0-4 5 1M-5 6 0 1 5 6",
  S: "M0-6 6-3.5Q6 4 0 7-6 4-6-3.5z",
  L: "M0-7 6.5 5 0 2.5-6.5 5z",
  P: "M0-6.5 1.6-2.3 6.2-2 2.7 0.9 3.8 5.3 0 2.8-3.8 5.3-2.7 0.9-6.2-2-1.6-2.3z",
};
