import { GAMES } from "../src/games";
import type { BareTab } from "../tools/bench/bare-tab";
import { measureBare } from "../tools/bench/rows";

const HOME = "index.html";
const GAME = "games/lights/index.html";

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
for (const { id } of GAMES.map(({ about }) => about)) {
  measureBare(`first frame: ${id}`, LIMITS, (tab) =>
    firstFrame(tab, HOME, `games/${id}/index.html`, ".tv-gamemain > *"),
  );
}

async function firstFrame(
  tab: BareTab,
  from: string,
  path: string,
  content: string,
): Promise<number> {
  await tab.goto(from);
  await tab.slowDown(4);
  await tab.prepare(noteFirstFrame, content);
  await tab.goto(path);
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
