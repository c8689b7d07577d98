import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { centreOf, SIDE } from "../../../src/games/peg/drawing";

/** The centre of a cell, in window coordinates. */
export async function pointOf(page: Page, cell: number): Promise<[x: number, y: number]> {
  const box = await page.locator(".pg-boardbox").boundingBox();
  assert(box);
  const [x, y] = centreOf(cell);
  return [box.x + (x / SIDE) * box.width, box.y + (y / SIDE) * box.height];
}

/** Taps a peg and then a hole. */
export async function jump(page: Page, from: number, to: number): Promise<void> {
  for (const cell of [from, to]) await page.mouse.click(...(await pointOf(page, cell)));
}
