import { setTimeout as sleep } from "node:timers/promises";
import { rng } from "../src/core/random";
import { GAMES } from "../src/games";
import type { BareTab } from "../tools/bench/bare-tab";
import { type MakeVisitor, measureBare } from "../tools/bench/rows";
import { visit } from "../tools/browser";
import { letTimePass, playAtRandom } from "./player";

const HOME = "index.html";
const GAME = "games/lights/index.html";

const REST = 400; // ms for what a page does behind its first frame

const EMPTY = "first frame: empty page";
const visitor = { motion: true };
const LIMITS = { limit: 250, beside: EMPTY, visitor };

/**
 * From navigation to the first frame with the page's content, on a processor slowed 4 times, on the
 * way that players go: from the home page into a game and back. The empty page is what the browser
 * itself takes; twice that is where we want to be.
 */
measureBare(EMPTY, { visitor }, (tab) => firstFrame(tab, HOME, "empty.html", "p"));
measureBare("first frame: home", LIMITS, (tab) => firstFrame(tab, GAME, HOME, "#app > *"));
// no page of ours has run before it
measureBare("first frame: home, at launch", { beside: EMPTY, visitor }, (tab) =>
  firstFrame(tab, "empty.html", HOME, "#app > *"),
);
for (const { id, daily } of GAMES.map(({ about }) => about)) {
  const path = `games/${id}/index.html`;
  const work = (tab: BareTab) => firstFrame(tab, HOME, path, ".tv-gamemain > *");
  measureBare(`first frame: ${id}`, LIMITS, work);
  if (daily === false) continue; // toys have nothing to come back to
  measureBare(`first frame: ${id}, resumed`, { ...LIMITS, visitor: hasPlayed(id, path) }, work);
}

/** A visitor who left the game in the middle. */
function hasPlayed(id: string, path: string): MakeVisitor {
  return async (browser, url) => {
    const context = await visit(browser, url, { seed: 1, touch: true });
    try {
      const page = await context.newPage();
      const random = rng(id);
      for (let tries = 0; tries < 10; tries++) {
        await page.goto(path);
        await playAtRandom(page, random, 25);
        await letTimePass(page, `${id}.session`);
        await page.goto("empty.html");
        const saved = await page.evaluate(
          (key) => localStorage.getItem(key),
          `tavrin.${id}.session`,
        );
        if (saved) return { ...visitor, stored: { [`${id}.session`]: JSON.parse(saved) } };
      }
      throw new Error(`${id} saved no game.`);
    } finally {
      await context.close();
    }
  };
}

async function firstFrame(
  tab: BareTab,
  from: string,
  path: string,
  content: string,
): Promise<number> {
  await tab.goto(from);
  await sleep(REST);
  await tab.slowDown(4);
  await tab.prepare(noteFirstFrame, content);
  await tab.goto(path);
  await sleep(REST); // a question now could come before the frame
  return tab.evaluate(() => (window as unknown as { firstFrame: Promise<number> }).firstFrame);
}

/** Runs on the page before its scripts. The page itself takes the time: asking it would cost some. */
function noteFirstFrame(selector: string): void {
  const firstFrame = new Promise((resolve) => {
    const note = () => resolve(performance.now());
    // no frame is asked for before the page has something to show: an empty one takes its time too
    const content = new MutationObserver(() => {
      if (!document.querySelector(selector)) return;
      content.disconnect();
      // the next task after the frame; what the page does behind it does not count
      requestAnimationFrame(() => scheduler.postTask(note, { priority: "user-blocking" }));
    });
    content.observe(document, { childList: true, subtree: true });
  });
  Object.assign(window, { firstFrame });
}
