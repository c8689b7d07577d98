/*
 * Times three jigsaw jobs in a Playwright page: painting the pictures, laying out a new deal and
 * landing one piece. Each callback returns milliseconds read from the page's own clock, so traffic
 * between the test and the page is not counted. The last two jobs drive the game by keydown
 * events, so they depend on its keys and on the .jg-slot classes.
 */
import type { Page } from "playwright-core";
import { measurePage } from "../../../tools/bench/rows";
import { PICS } from "./fits";
import type { JigsawPictures as Pictures } from "./pictures";

declare const JigsawPictures: typeof Pictures; // a global of the page's picture script

const WIDE = { width: 1280, height: 800, scale: 2 };

async function opened(page: Page): Promise<void> {
  await page.goto("games/jigsaw/index.html");
  await page.locator(".jg-slot").first().waitFor();
}

/** Runs on the page. Returns the time that each picture takes, in ms. */
function paintAll(): number[] {
  const { ids, draw } = JigsawPictures();
  const canvas = Object.assign(document.createElement("canvas"), { width: 1072, height: 1430 });
  const g = canvas.getContext("2d") as CanvasRenderingContext2D;
  return ids.map((id) => {
    const started = performance.now();
    draw(id, g, canvas.width, canvas.height);
    g.getImageData(0, 0, 1, 1); // a canvas postpones its work until it is read
    return performance.now() - started;
  });
}

// each run is one picture, but a single page paints them all
let times: number[] = [];
let turn = 0;
measurePage(
  "jigsaw: painting a picture at 1072 x 1430",
  { limit: 60, worst: 200, runs: PICS.length },
  async (page) => {
    // The first run paints everything; later runs only take the next stored time.
    if (!times.length) times = await opened(page).then(() => page.evaluate(paintAll));
    return times[turn++ % times.length];
  },
);

const withCount = (count: number) => ({ ...WIDE, stored: { "jigsaw.prefs": { count } } });

measurePage(
  "jigsaw: laying out 150 pieces",
  { limit: 500, visitor: withCount(150) },
  async (page) => {
    await opened(page);
    return page.evaluate(async () => {
      await new Promise(requestAnimationFrame);
      const started = performance.now();
      // Nothing has been placed yet, so this deals a new jigsaw without asking first.
      dispatchEvent(new KeyboardEvent("keydown", { key: "r" }));
      // A timeout set in a frame callback fires after that frame, so its layout counts too.
      await new Promise((shown) => requestAnimationFrame(() => setTimeout(shown)));
      return performance.now() - started;
    });
  },
);

measurePage(
  "jigsaw: landing a piece of 96",
  { limit: 10, visitor: withCount(96) },
  async (page) => {
    await opened(page);
    return page.evaluate(async () => {
      const press = (key: string, times = 1) => {
        for (let i = 0; i < times; i++) dispatchEvent(new KeyboardEvent("keydown", { key }));
      };
      await new Promise(requestAnimationFrame);
      press("Enter", 2);
      const piece = Number(document.querySelector<HTMLElement>(".jg-slot--sel")?.dataset.piece);
      // The piece belongs in the cell of its own number. From the top left cell, piece 43 takes 43
      // % 8 = 3 steps right and 5 down.
      press("ArrowLeft", 8);
      press("ArrowUp", 12);
      press("ArrowRight", piece % 8);
      press("ArrowDown", Math.floor(piece / 8));
      const started = performance.now();
      press("Enter");
      const took = performance.now() - started;
      // A miss would otherwise be timed as a landing.
      if (document.querySelector(`[data-piece="${piece}"]`)) throw new Error("It did not land.");
      return took;
    });
  },
);
