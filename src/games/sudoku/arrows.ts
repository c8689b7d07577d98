import { CELLS } from "./grid";

/** The cell that the first arrow key selects. */
export const CENTRE = 40;

/**
 * Returns the cell that an arrow key selects next; null for any other key. Up and down stop at the
 * edges, while left and right continue into the neighbouring row.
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
