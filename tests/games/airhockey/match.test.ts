import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { pageTest } from "../../browser";

const GAME = "games/airhockey/index.html";
const CYAN = [45, 226, 230];
const MAGENTA = [255, 63, 216];
const WHITE = [244, 247, 255];
/** A bit longer than the light of a goal takes to fade, which it does even in a paused match. */
const GOAL_LIGHT_MS = 1000;

const saved = (mode: string, score: number[]) => ({
  "airhockey.session": {
    inProgress: true,
    at: 1,
    g: { mode, level: "hard", daily: null, s: { score }, elapsed: 60_000 },
  },
});

/** The colour of the rink at a point, in its own units. */
const colorAt = (page: Page, x: number, y: number): Promise<number[]> =>
  page.locator(".ah-canvas").evaluate(
    (node, [x, y]) => {
      const canvas = node as HTMLCanvasElement;
      const left = (x * canvas.width) / 360;
      const top = (y * canvas.height) / 640;
      const pixel = canvas.getContext("2d")?.getImageData(left, top, 1, 1).data ?? [];
      return Array.from(pixel).slice(0, 3);
    },
    [x, y],
  );

pageTest(
  "two people play at once: each finger keeps its seat, and the last goal pays",
  { lang: "en", clock: true, touch: true, stored: saved("people", [6, 5]) },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    const box = await page.locator(".ah-canvas").boundingBox();
    assert(box);
    const device = await page.context().newCDPSession(page);
    /** Puts the fingers on these points of the rink, in the order in which they came down. */
    const touch = async (type: "touchStart" | "touchMove", ...points: [number, number][]) => {
      const touchPoints = points.map(([x, y], id) => ({
        id,
        x: box.x + (x * box.width) / 360,
        y: box.y + (y * box.height) / 640,
      }));
      await device.send("Input.dispatchTouchEvent", { type, touchPoints });
      await page.evaluate("new Promise(realFrame)"); // a busy browser delivers moves late
      await clock.run(250);
    };

    await touch("touchStart", [180, 560]);
    await touch("touchStart", [180, 560], [60, 70]);
    await touch("touchMove", [100, 100], [60, 600]);
    assert.deepEqual(await colorAt(page, 100, 346), CYAN);
    assert.deepEqual(await colorAt(page, 60, 294), MAGENTA);

    await touch("touchMove", [180, 500], [60, 100]);
    await touch("touchMove", [180, 350], [60, 100]);
    await clock.until(page.getByText("Player 1 wins"));
    assert.equal(await stored("app.coins"), 6);
    assert.equal(await stored("airhockey.session"), null);
    // the light of the last goal has faded, so both halves are equally dark
    assert.deepEqual(await colorAt(page, 340, 220), await colorAt(page, 340, 420));
  },
);

pageTest(
  "a resumed match waits for a tap, and stands still under a dialog",
  { lang: "en", clock: true, stored: saved("bot", [2, 3]) },
  async ({ page, open, clock }) => {
    await open(GAME);
    const picture = () =>
      page.locator(".ah-canvas").evaluate((canvas) => (canvas as HTMLCanvasElement).toDataURL());
    let x = 60;
    /** Whether the rink changes: the mallet follows the mouse while the match runs. */
    const moves = async () => {
      const before = await picture();
      x += 70;
      await page.mouse.move(x, 700);
      await clock.run(300);
      return before !== (await picture());
    };

    await page.getByText("Tap to go on").waitFor();
    await clock.run(1000);
    assert.deepEqual(await colorAt(page, 180, 320), WHITE);

    await page.locator(".ah-canvas").click({ position: { x: 20, y: 20 } });
    await page.getByText("Drag your mallet").waitFor();
    assert(await moves());
    await page.getByRole("button", { name: "New match" }).click();
    await page.getByText("This cannot be undone.").waitFor();
    await clock.run(GOAL_LIGHT_MS);
    assert(!(await moves()));
    await page.getByRole("button", { name: "Cancel" }).click();
    await clock.run(200);
    assert(await moves());
  },
);
