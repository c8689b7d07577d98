import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { CUTS } from "../../../src/games/jigsaw/sizes";

export interface Point {
  x: number;
  y: number;
}

export const slot = (page: Page, piece: number) => page.locator(`[data-piece="${piece}"]`);

/** A point of an element, given as fractions of its width and height; by default its centre. */
export async function middle(element: Locator, across = 0.5, down = 0.5): Promise<Point> {
  const box = await element.boundingBox();
  assert(box);
  return { x: box.x + across * box.width, y: box.y + down * box.height };
}

export function cellMiddle(page: Page, count: number, cell: number): Promise<Point> {
  const [cols, rows] = CUTS[count];
  return middle(
    page.locator(".jg-frame"),
    ((cell % cols) + 0.5) / cols,
    (Math.floor(cell / cols) + 0.5) / rows,
  );
}

/** Lifts the picked piece, which then hovers over `from`, and puts it down on `to`. */
export async function aimByKeys(page: Page, from: number, to: number, cols: number): Promise<void> {
  const dx = (to % cols) - (from % cols);
  const dy = Math.floor(to / cols) - Math.floor(from / cols);
  const keys = [
    ...Array(Math.abs(dx)).fill(dx < 0 ? "ArrowLeft" : "ArrowRight"),
    ...Array(Math.abs(dy)).fill(dy < 0 ? "ArrowUp" : "ArrowDown"),
  ];
  for (const key of ["Enter", ...keys, "Space"]) await page.keyboard.press(key);
}
