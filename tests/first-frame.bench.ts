import { setTimeout as sleep } from "node:timers/promises";
import { rng } from "../src/core/random";
import { GAMES } from "../src/games";
import type { BareTab } from "../tools/bench/bare-tab";
import { type MakeVisitor, measureBare } from "../tools/bench/rows";
import { visit } from "../tools/browser";
import { clockOf, installClock, NOON } from "./clock";
import { MOST_SITTINGS, ownWays, playAndLeave, recordsOf } from "./player";

const HOME = "index.html";
const GAME = "games/lights/index.html";

const REST = 400; // ms for what a page does behind its first frame

const EMPTY = "first frame: empty page";
const visitor = { motion: true };
const LIMITS = { times: 3, beside: EMPTY, visitor, runs: 7 };
/** A game of each kind; the others are measured when they are asked for. */
const HANDFUL = ["sudoku", "reversi", "klondike", "airhockey", "lights"];

/**
 * From navigation to the first frame with the page's content, on a processor slowed 4 times, on the
 * way that players go: from the home page into a game and back. The empty page is what the browser
 * itself takes; twice that is where we want to be, three times the limit.
 */
measureBare(EMPTY, { visitor, runs: 7 }, (tab) => firstFrame(tab, HOME, "empty.html", "p"));
measureBare("first frame: home", LIMITS, (tab) => firstFrame(tab, GAME, HOME, "#app > *"));
// no page of ours has run before it
measureBare("first frame: home, at launch", { beside: EMPTY, visitor }, (tab) =>
  firstFrame(tab, "empty.html", HOME, "#app > *"),
);
for (const { id } of GAMES.map(({ about }) => about)) {
  const path = `games/${id}/index.html`;
  const work = (tab: BareTab) => firstFrame(tab, HOME, path, ".tv-gamemain > *");
  const limits = { ...LIMITS, game: id, onRequest: !HANDFUL.includes(id) };
  measureBare(`first frame: ${id}`, limits, work);
  if ((await ownWays(id)).savesNoGame) continue;
  measureBare(`first frame: ${id}, resumed`, { ...limits, visitor: hasPlayed(id, path) }, work);
}

/** A visitor who left the game in the middle. */
function hasPlayed(id: string, path: string): MakeVisitor {
  return async (browser, url) => {
    const context = await visit(browser, url, { seed: 1, touch: true });
    try {
      await installClock(context, NOON);
      const page = await context.newPage();
      const random = rng(id);
      for (let sitting = 0; sitting < MOST_SITTINGS; sitting++) {
        await page.goto(path);
        await clockOf(page).run(500);
        const saved = await playAndLeave(page, random, `${id}.session`, sitting);
        if (saved) return { ...visitor, stored: await recordsOf(page, id) };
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
