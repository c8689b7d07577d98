import type { Page } from "playwright-core";
import { GAMES } from "../src/games";
import { measurePage } from "../tools/bench/rows";
import { settled } from "../tools/browser";

const HOME = "index.html";
const GAME = "games/lights/index.html";

/**
 * From navigation to the first frame with the page's content, on a processor slowed 4 times, on the
 * way that players go: from the home page into a game and back. The empty page is what the browser
 * itself takes; twice that is where we want to be.
 */
measurePage("first frame: empty page", {}, (page) => firstFrame(page, HOME, "empty.html", "p"));
measurePage("first frame: home", { limit: 250 }, (page) =>
  firstFrame(page, GAME, HOME, "#app > *"),
);
for (const { id } of GAMES.map(({ about }) => about)) {
  measurePage(`first frame: ${id}`, { limit: 250 }, (page) =>
    firstFrame(page, HOME, `games/${id}/index.html`, ".tv-gamemain > *"),
  );
}

async function firstFrame(
  page: Page,
  from: string,
  path: string,
  content: string,
): Promise<number> {
  await page.goto(from);
  await settled(page);
  const browser = await page.context().newCDPSession(page);
  await browser.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await page.addInitScript((selector) => {
    const note = () => console.debug("first frame", performance.now());
    // no frame is asked for before the page has something to show: an empty one takes its time too
    const content = new MutationObserver(() => {
      if (!document.querySelector(selector)) return;
      content.disconnect();
      // the next task after the frame; what the page does behind it does not count
      requestAnimationFrame(() => scheduler.postTask(note, { priority: "user-blocking" }));
    });
    content.observe(document, { childList: true, subtree: true });
  }, content);
  // the page itself tells: asking it would take its time
  const told = page.waitForEvent("console", (message) => message.text().startsWith("first frame"));
  await page.goto(path, { waitUntil: "commit" });
  return Number((await told).text().split(" ").pop());
}
