import { H } from "./well";

const FLASH_MS = 260;
const COLLAPSE_AT = 110; // ms for which the rows above a clear hang
const COLLAPSE_MS = 170;

/** Rows that were just cleared. */
export interface Flash {
  rows: number[];
  at: number; // ms
  drop: number[]; // by row of the grid after the clear: how far it fell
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

/** From 1 down to 0, when it is gone. */
export const brightness = ({ at }: Flash, now: number): number => 1 - (now - at) / FLASH_MS;

/** The share of their fall that the rows above still have before them. */
export const collapseLeft = ({ at }: Flash, now: number): number =>
  (1 - Math.min(1, Math.max(0, now - at - COLLAPSE_AT) / COLLAPSE_MS)) ** 2;
