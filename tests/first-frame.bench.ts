import type { Page } from "playwright-core";
import { GAMES } from "../src/games";
import { measurePage } from "../tools/bench/rows";

/**
 * From navigation to the first frame with the page's content, on a processor slowed 4 times. The
 * empty page is what the browser itself takes; twice that is where we want to be.
 */
measurePage("first frame: empty page", {}, (page) => firstFrame(page, "empty.html", "p"));
measurePage("first frame: home", { limit: 250 }, (page) => firstFrame(page, "", "#app > *"));
for (const { id } of GAMES.map(({ about }) => about)) {
  measurePage(`first frame: ${id}`, { limit: 250 }, (page) =>
    firstFrame(page, `games/${id}/index.html`, ".tv-gamemain > *"),
  );
}

async function firstFrame(page: Page, path: string, content: string): Promise<number> {
  await page.goto("version.js"); // players come from another page of the site, so its process runs
  const browser = await page.context().newCDPSession(page);
  await browser.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await page.addInitScript((selector) => {
    const look = () => {
      if (!document.querySelector(selector)) return void requestAnimationFrame(look);
      // a message arrives once this frame has been drawn
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => Object.assign(window, { shownAfter: performance.now() });
      port2.postMessage("drawn");
    };
    requestAnimationFrame(look);
  }, content);
  await page.goto(path);
  const shown = await page.waitForFunction(() => (window as { shownAfter?: number }).shownAfter);
  return Number(await shown.jsonValue());
}
