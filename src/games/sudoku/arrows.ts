import { CELLS } from "./grid";

/** Where the first arrow key leads. */
export const CENTRE = 40;

/**
 * Where an arrow key leads from the selected cell, null for another key. Up and down stop at the
 * edges; along the line the way goes on into the next row.
 */
export function arrowTarget(key: string, selected: number, isRtl: boolean): number | null {
  const onward = isRtl ? -1 : 1;
  const steps: Record<string, number> = {
    ArrowUp: -9,
    ArrowDown: 9,
    ArrowRight: onward,
    ArrowLeft: -onward,
  };
  if (!(key in steps)) return null;
  if (selected < 0) return CENTRE;
  const cell = selected + steps[key];
  return cell >= 0 && cell < CELLS ? cell : selected;
}
