import { clamp } from "../../../core/random";
import type { Point, Size } from "../../boards/canvas";

/**
 * Where the three slots of a tray lie, in hundredths of the board's width: in a row under the board
 * or, on a phone on its side, one under the other to the right of it.
 */
export interface TrayPlace {
  isBeside: boolean;
  /** Where the slots begin and end, seen from the board. */
  band: [near: number, far: number];
  /** All three, along the board's edge. */
  length: number;
}

const REACH = 2; // a slot can be touched this far beyond its ends

export function slotMiddle(
  { isBeside, band: [near, far], length }: TrayPlace,
  slot: number,
): Point {
  const along = (length * (slot + 0.5)) / 3;
  const away = (near + far) / 2;
  return isBeside ? { x: away, y: along } : { x: along, y: away };
}

/** The slot under a point; -1 beside the tray. */
export function slotAt(
  { isBeside, band: [near, far], length }: TrayPlace,
  { x, y }: Point,
): number {
  const [along, away] = isBeside ? [y, x] : [x, y];
  const isInTray = away >= near - REACH && away <= far + REACH;
  return isInTray ? clamp(Math.floor((along * 3) / length), 0, 2) : -1;
}

/**
 * How far from a finger the middle of a piece is carried, which the finger must not hide: the piece
 * keeps to the side where the board lies as seen from the tray, `gap` away.
 */
export const clearOfFinger = (
  { isBeside }: TrayPlace,
  { width, height }: Size,
  gap: number,
): Point => (isBeside ? { x: -width / 2 - gap, y: 0 } : { x: 0, y: -height / 2 - gap });
