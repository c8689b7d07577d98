import { Tavrin } from "../../core/tavrin";

const STEPS: Record<string, [columns: number, rows: number]> = {
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
};

export const isArrow = (event: KeyboardEvent): boolean => event.key in STEPS;

/** An arrow key's step, in columns to the right and rows down. */
export const arrowStep = (event: KeyboardEvent): [columns: number, rows: number] =>
  STEPS[event.key];

/**
 * The cell that an arrow key leads to, on a board `side` cells wide whose cells count row by row.
 * The arrows follow what the player sees; most boards run from left to right in every language.
 */
export function arrowTarget(
  event: KeyboardEvent,
  cell: number,
  side: number,
  { height = side, dir = "ltr" } = {},
): number {
  const [columns, rows] = arrowStep(event);
  const column = Tavrin.clamp((cell % side) + (dir === "rtl" ? -columns : columns), 0, side - 1);
  const row = Tavrin.clamp(Math.floor(cell / side) + rows, 0, height - 1);
  return row * side + column;
}
