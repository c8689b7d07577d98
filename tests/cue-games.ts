import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { Point } from "../src/cue/records";
import type { Clock } from "./clock";

/** Long frames, in ms: a shot takes the same steps, but is drawn less often. */
export const FRAME_MS = 100;

/**
 * The mouse on an upright board. `share` turns a point of the table into fractions of the canvas.
 */
export async function mouseOn(page: Page, share: (at: Point) => Point) {
  const box = await page.locator(".tv-canvas").boundingBox();
  assert(box && box.height >= box.width);
  const move = (x: number, y: number) => {
    const at = share({ x, y });
    return page.mouse.move(box.x + at.x * box.width, box.y + at.y * box.height);
  };

  /** Presses at the first point and moves on to the others. */
  async function hold(first: [number, number], ...more: [number, number][]): Promise<void> {
    await move(...first);
    await page.mouse.down();
    for (const point of more) await move(...point);
  }

  async function drag(...points: Parameters<typeof hold>): Promise<void> {
    await hold(...points);
    await page.mouse.up();
  }

  return { move, hold, drag };
}

/** Such a `share` for a pool table with rails of this width, whose head is at the bottom. */
export const onTable =
  (rail: number) =>
  ({ x, y }: Point): Point => ({
    x: (y + rail) / (100 + 2 * rail),
    y: (200 - x + rail) / (200 + 2 * rail),
  });

/**
 * Plays a first flick by keys, and waits until the pieces rest: random taps seldom pull a piece.
 */
export async function firstFlick(page: Page, clock: Clock): Promise<void> {
  await page.keyboard.press("ArrowUp");
  await page.keyboard.press("Space");
  await clock.run(3000, FRAME_MS);
}
