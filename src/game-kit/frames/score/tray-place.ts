import { clamp } from "../../../core/random";
import type { Point, Size } from "../../boards/canvas";

/**
 * Where the three slots of a tray are, in hundredths of the board's width: in a row below the board
 * or, on a phone in landscape, in a column to its right.
 */
export interface TrayPlace {
  isBeside: boolean;
  /** Where the slots begin and end, going away from the board. */
  band: [near: number, far: number];
  /** The length of all three slots, along the board's edge. */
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

/** The slot under a point; -1 outside the tray. */
export function slotAt(
  { isBeside, band: [near, far], length }: TrayPlace,
  { x, y }: Point,
): number {
  const [along, away] = isBeside ? [y, x] : [x, y];
  const isInTray = away >= near - REACH && away <= far + REACH;
  return isInTray ? clamp(Math.floor((along * 3) / length), 0, 2) : -1;
}

/**
 * Offset from a finger to the centre of the piece that it drags. The finger must not hide the piece,
 * so it stays `gap` away, on the side that leads from the tray to the board.
 */
export const clearOfFinger = (
  { isBeside }: TrayPlace,
  { width, height }: Size,
  gap: number,
): Point => (isBeside ? { x: -width / 2 - gap, y: 0 } : { x: 0, y: -height / 2 - gap });
