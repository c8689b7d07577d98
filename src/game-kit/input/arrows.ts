import { Tavrin } from "../../core/tavrin";

const STEPS: Record<string, [columns: number, rows: number]> = {
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
};

export const isArrow = (event: KeyboardEvent): boolean => event.key in STEPS;

/**
 * The cell that an arrow key leads to on a square board, row by row. Boards lie from left to right
 * in every language, and so do the arrows.
 */
export function arrowTarget(event: KeyboardEvent, cell: number, side: number): number {
  const [columns, rows] = STEPS[event.key];
  const column = Tavrin.clamp((cell % side) + columns, 0, side - 1);
  const row = Tavrin.clamp(Math.floor(cell / side) + rows, 0, side - 1);
  return row * side + column;
}
