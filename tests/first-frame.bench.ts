import { setTimeout as sleep } from "node:timers/promises";
import { rng } from "../src/core/random";
import { GAMES } from "../src/games";
import type { BareTab } from "../tools/bench/bare-tab";
import { type MakeVisitor, measureBare } from "../tools/bench/rows";
import { visit } from "../tools/browser";
import { clockOf, installClock, NOON } from "./clock";
import { MAX_SITTINGS, ownWays, playAndLeave, recordsOf } from "./player";

const HOME = "index.html";
const GAME = "games/lights/index.html";

const REST_MS = 400; // for what a page does after its first frame

const EMPTY = "first frame: empty page";
const visitor = { motion: true };
const LIMITS = { times: 3, beside: EMPTY, visitor, runs: 7 };
/** One game of each kind; the others are measured only on request. */
const HANDFUL = ["sudoku", "reversi", "klondike", "airhockey", "lights"];

/**
 * The time from navigation to the first frame that shows the page's content, on a processor slowed
 * down 4 times. Pages are opened as players open them: a game from the home page, the home page
 * from a game. The empty page shows how long the browser itself takes; the goal is twice that, the
 * limit three times.
 */
measureBare(EMPTY, { visitor, runs: 7 }, (tab) => firstFrame(tab, HOME, "empty.html", "p"));
measureBare("first frame: home", LIMITS, (tab) => firstFrame(tab, GAME, HOME, "#app > *"));
// at launch, none of our pages has run before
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

/** A visitor who left the game unfinished. */
function hasPlayed(id: string, path: string): MakeVisitor {
  return async (browser, url) => {
    const context = await visit(browser, url, { seed: 1, touch: true });
    try {
      await installClock(context, NOON);
      const page = await context.newPage();
      const random = rng(id);
      for (let sitting = 0; sitting < MAX_SITTINGS; sitting++) {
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
  await sleep(REST_MS);
  await tab.slowDown(4);
  await tab.prepare(noteFirstFrame, content);
  await tab.goto(path);
  await sleep(REST_MS); // evaluating now could get in before the frame
  return tab.evaluate(() => (window as unknown as { firstFrame: Promise<number> }).firstFrame);
}

/**
 * Runs on the page before its scripts. The page itself notes the time: asking it would take some.
 */
function noteFirstFrame(selector: string): void {
  const firstFrame = new Promise((resolve) => {
    const note = () => resolve(performance.now());
    // don't request a frame before there is something to show: an empty frame takes time, too
    const content = new MutationObserver(() => {
      if (!document.querySelector(selector)) return;
      content.disconnect();
      // the first task after the frame, so that what the page does later doesn't count
      requestAnimationFrame(() => scheduler.postTask(note, { priority: "user-blocking" }));
    });
    content.observe(document, { childList: true, subtree: true });
  });
  Object.assign(window, { firstFrame });
}
