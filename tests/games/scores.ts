import assert from "node:assert/strict";
import type { Page } from "playwright-core";

/** The stored records of a visitor who left a score game in this state. */
export const savedScore = (id: string, state: object, day: string | null = null) => ({
  [day ? `${id}.session.daily.${day}` : `${id}.session`]: {
    inProgress: true,
    at: 1,
    daily: day,
    elapsed: 60_000,
    ...state,
  },
});

/**
 * Returns a function that finds a point of the board in the window. The point is given in
 * hundredths of the board's shorter side.
 */
export async function boardUnits(page: Page) {
  const box = await page.getByRole("application").boundingBox();
  assert.ok(box);
  const unit = Math.min(box.width, box.height) / 100;
  return (x: number, y: number): [number, number] => [box.x + x * unit, box.y + y * unit];
}

/** Drags a finger through some points of the window. */
export async function swipeThrough(page: Page, ...points: [x: number, y: number][]) {
  const device = await page.context().newCDPSession(page);
  for (const [i, [x, y]] of points.entries()) {
    const type = i === 0 ? "touchStart" : "touchMove";
    await device.send("Input.dispatchTouchEvent", { type, touchPoints: [{ x, y }] });
  }
  await device.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}
