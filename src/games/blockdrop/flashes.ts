import { H } from "./well";

const FLASH_MS = 260;
const COLLAPSE_DELAY_MS = 110; // before the rows above a clear start to fall
const COLLAPSE_MS = 170;

/** Rows that were just cleared. */
export interface Flash {
  rows: number[];
  at: number; // ms
  drop: number[]; // for each row of the grid after the clear: how many rows it fell
}

export function flashOf(rows: number[], at: number): Flash {
  const drop = new Array<number>(H).fill(0);
  let below = 0;
  for (let y = H - 1; y >= 0; y--) {
    if (rows.includes(y)) below++;
    else drop[y + below] = below;
  }
  return { rows, at, drop };
}

/** Returns a flash's brightness, from 1 down to 0 when it is over. */
export const brightness = ({ at }: Flash, now: number): number => 1 - (now - at) / FLASH_MS;

/** Returns the share of their fall that the rows above a clear still have to go. */
export const collapseLeft = ({ at }: Flash, now: number): number =>
  (1 - Math.min(1, Math.max(0, now - at - COLLAPSE_DELAY_MS) / COLLAPSE_MS)) ** 2;
