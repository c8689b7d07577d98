import type { Page } from "playwright-core";
import { rng } from "../../../src/core/random";
import type { Clock } from "../../clock";

/** A match isn't saved before its first goal: moves around in the lower half until there is one. */
export async function begin(page: Page, clock: Clock): Promise<void> {
  const random = rng("airhockey");
  const rink = await page.locator(".ah-canvas").boundingBox();
  if (!rink) throw new Error("no rink");
  const score = async () => String(await page.locator(".ah-player__score").allTextContents());
  const atFirst = await score();
  await clock.until(async () => {
    const across = random();
    const down = 0.5 + random() / 2;
    await page.mouse.move(rink.x + across * rink.width, rink.y + down * rink.height);
    return (await score()) !== atFirst;
  }, 50);
}
