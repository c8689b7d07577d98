import type { Page } from "playwright-core";
import type { Clock } from "../../clock";

/** Plays one round by watching it, as a game is only saved from its second round on. */
export async function begin(page: Page, clock: Clock): Promise<void> {
  await page.locator(".sm-hub").click();
  const lit = page.locator(".sm-pad--lit");
  await clock.until(lit);
  const name = await lit.getAttribute("aria-label");
  await clock.run(1000);
  await page.locator(`.sm-pad[aria-label="${name}"]`).click();
}
