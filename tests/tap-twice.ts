import type { Page } from "playwright-core";
import type { Rng } from "../src/core/random";
import { clockOf } from "./clock";
import { closeDialog } from "./quick-taps";

/** The pauses after the taps on one thing, in ms. */
export const ONCE = [650];
export const TWICE = [110, 540];

type Spot = [x: number, y: number];

/**
 * Taps on random buttons and spots of boards, often on the same one again; with `TWICE`, like a
 * player who double-taps everything. Returns the spots.
 */
export async function tapAround(page: Page, random: Rng, rests: number[]): Promise<Spot[]> {
  const clock = clockOf(page);
  const tapped: Spot[] = [];
  while (tapped.length < 20) {
    const spots = await page.evaluate(spotsToTap);
    if (!spots.length) break;
    const last = tapped[tapped.length - 1];
    const spot = last && random() < 0.3 ? last : random.pick(spots);
    tapped.push(spot);
    for (const rest of rests) {
      await page.touchscreen.tap(...spot);
      await clock.run(rest, 50);
    }
    await closeDialog(page);
  }
  return tapped;
}

/** Runs on the page. Returns the centres of the buttons, and four by four points of each board. */
function spotsToTap(): Spot[] {
  // each tap on a card back's button changes the backs, so double taps would differ
  const BUTTONS = "button:not([disabled], .tv-pbackbtn)";
  const BOARDS = "canvas, .tv-cardtable, [data-once]:not(button), .gl-frame, svg[role=img]";
  const spotsIn = (selector: string, shares: number[]) =>
    Array.from(document.querySelectorAll(selector)).flatMap((node) => {
      const { left, top, width, height } = node.getBoundingClientRect();
      const isHit = ([x, y]: Spot) => node.contains(document.elementFromPoint(x, y));
      return shares
        .flatMap((across) =>
          shares.map((down): Spot => [left + across * width, top + down * height]),
        )
        .map(([x, y]): Spot => [Math.round(x), Math.round(y)])
        .filter(isHit);
    });
  const within = (selector: string) => `.tv-gamemain :is(${selector})`;
  return [...spotsIn(within(BUTTONS), [0.5]), ...spotsIn(within(BOARDS), [0.1, 0.37, 0.63, 0.9])];
}
