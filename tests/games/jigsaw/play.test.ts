/*
 * Jigsaws are played in the page by touch, mouse and keys, mostly from a session prepared with
 * chosen loose pieces. Each gesture is aimed through the helpers of the board module, which turn a
 * piece or a cell into a point of the screen. The outcome is then read from the saved state rather
 * than from the picture: the order of placed pieces, the misses, the coins and the preferences.
 * The daily test starts from no session and so also fixes the deal and the cut of its day.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { JigsawState } from "../../../src/games/jigsaw/engine";
import { pageTest, type Visit } from "../../browser";
import { NOON } from "../../clock";
import { aimByKeys, cellMiddle, middle, type Point, slot } from "./board";

const PAGE = "games/jigsaw/index.html";
const DAY = NOON.slice(0, 10);

/** A saved jigsaw of which these pieces are still loose. */
function session(count: number, tray: number[], misses = 0) {
  // Every piece is either in the tray or placed, so the placed ones are worked out from the tray
  // and the two can't disagree.
  const placed = Array.from({ length: count }, (_, i) => i).filter((i) => !tray.includes(i));
  const s = { count, seed: 7, pic: "lake", tray, placed, misses };
  return { "jigsaw.session": { inProgress: true, s, daily: null, elapsed: 60_000 } };
}

/**
 * The piece placed last stands at the end of `placed`, which is why tests read it with `pop` from
 * this copy.
 */
async function saved({ stored }: Visit, key = "jigsaw.session"): Promise<JigsawState> {
  return ((await stored(key)) as { s: JigsawState }).s;
}

/** Moves a finger from one point through others; `midway` runs before it lifts. */
async function swipe(page: Page, from: Point, way: Point[], midway?: () => Promise<unknown>) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: Point[]) =>
    touch.send("Input.dispatchTouchEvent", { type, touchPoints });
  // The session dispatches raw touches, so the page sees a start, each move and an end as from a
  // real finger. The end is sent with no points, since no finger is left on the screen.
  await send("touchStart", from);
  for (const point of way) await send("touchMove", point);
  await midway?.();
  await send("touchEnd");
}

/**
 * `along` is the way a finger moves to scroll the tray, and `out` the way from the tray to the
 * picture: up on an upright phone, to the right on one that lies on its side.
 */
const PHONES = [
  { name: "upright", width: 360, height: 640, along: { x: -1, y: 0 }, out: { x: 0, y: -1 } },
  { name: "on its side", width: 844, height: 390, along: { x: 0, y: -1 }, out: { x: 1, y: 0 } },
];
for (const { name, width, height, along, out } of PHONES) {
  // Thirty loose pieces are more than the tray can show, so there is something to scroll.
  const stored = session(
    48,
    Array.from({ length: 30 }, (_, i) => i),
  );
  pageTest(
    `${name}, a finger lifts a piece across the tray and scrolls along it`,
    { touch: true, width, height, stored },
    async (visit) => {
      const { page } = visit;
      await visit.open(PAGE);
      const moved = ({ x, y }: Point, step: Point, by: number) => ({
        x: x + by * step.x,
        y: y + by * step.y,
      });
      /**
       * Drags the second piece by a point beside its centre, and drops it with its centre on `to`.
       */
      async function carry(to: Point): Promise<void> {
        const box = await slot(page, 1).boundingBox();
        assert(box);
        // The finger holds the piece a quarter of its size left of and below the centre. The end
        // point below has the same offset from `to`: a piece 40 wide is held 10 left of its
        // centre, so the finger stops 10 left of the target. A piece that jumped to centre itself
        // under the finger would land off the mark.
        const from = { x: box.x + 0.25 * box.width, y: box.y + 0.75 * box.height };
        // The first step goes straight out of the tray, since a move along it would scroll instead
        // of lifting the piece.
        const lifted = moved(from, out, 20);
        await swipe(
          page,
          from,
          [lifted, { x: to.x - 0.25 * box.width, y: to.y + 0.25 * box.height }],
          () => page.locator(".jg-float").waitFor(),
        );
        await page.locator(".jg-float").waitFor({ state: "detached" });
      }

      // A drop above the screen lies outside the picture and costs no miss, and the piece returns
      // to the tray to be carried again.
      await carry({ x: width / 2, y: -40 });
      assert.equal((await saved(visit)).misses, 0, "beside the picture");
      // Cell 8 isn't the place of piece 1, so this drop counts as a miss; the next one, on cell 1,
      // fits.
      await carry(await cellMiddle(page, 48, 8));
      assert.equal((await saved(visit)).misses, 1);
      await carry(await cellMiddle(page, 48, 1));
      assert.equal((await saved(visit)).placed.pop(), 1);

      const from = await middle(slot(page, 3));
      await swipe(
        page,
        from,
        [20, 50, 80].map((by) => moved(from, along, by)),
        async () => {
          await page.waitForFunction(() => {
            // One of the two offsets stays at zero, depending on how the phone is held, so their
            // sum serves both layouts.
            const tray = document.querySelector(".jg-tray");
            return tray && tray.scrollLeft + tray.scrollTop > 0;
          });
          // This is checked before the finger lifts, when a piece wrongly picked up would still be
          // floating.
          assert.equal(await page.locator(".jg-float").count(), 0);
        },
      );
    },
  );
}

pageTest(
  "the last piece pays once, whatever the mouse and the picker do meanwhile",
  { lang: "en", clock: true, motion: true, width: 1280, height: 800, stored: session(48, [5]) },
  async ({ page, open, clock, stored }) => {
    await open(PAGE);
    const from = await middle(slot(page, 5));
    const to = await cellMiddle(page, 48, 5);
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    await page.mouse.move(to.x, to.y);
    await page.locator(".jg-float").waitFor();
    // The keys place the piece while the mouse is still holding it, so the release that follows
    // must not place or pay for it a second time.
    for (const key of ["Enter", "Enter", "Enter"]) await page.keyboard.press(key);
    await page.mouse.up();
    // The clock hasn't been moved since the piece was placed, so these clicks come before the
    // result is shown. They must not deal a new jigsaw: no slot may appear.
    await page.getByRole("tab", { name: "12" }).click();
    await page.getByRole("button", { name: "New picture" }).click();
    assert.equal(await page.locator(".jg-float, .jg-slot").count(), 0);

    // The session was saved with 60,000 ms on its clock, which reads as 1:00.
    await clock.until(page.getByText("Best time: 1:00"));
    assert.equal(await stored("app.coins"), 19);
    assert.equal(await stored("jigsaw.session"), null);
    const awards = Object.keys((await stored("app.achievements")) as object);
    assert.deepEqual(
      awards.filter((id) => id.startsWith("jg-")),
      ["jg-win", "jg-48", "jg-clean"],
    );
    // `count` is still 24, so the click on 12 left no trace, and the picture is noted once under
    // 48, the size that was played.
    assert.deepEqual(await stored("jigsaw.prefs"), {
      count: 24,
      last: null,
      done: { 48: ["lake"] },
    });
    // The new jigsaw has 48 pieces like the one just finished, not the 24 of the preferences or
    // the 12 that was clicked.
    await page.getByRole("dialog").getByRole("button", { name: "New picture" }).click();
    await clock.until(async () => (await page.locator(".jg-slot").count()) === 48);
  },
);

pageTest(
  "the daily is the same for all, can be played by keys alone, and pays a fifth the second time",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    // The expected deal of the day, in tray order. It serves both as the check and as the list of
    // moves for `solve`.
    const tray = [
      10, 23, 21, 17, 3, 13, 20, 7, 6, 12, 16, 11, 8, 22, 19, 0, 14, 15, 18, 2, 5, 1, 9, 4,
    ];
    async function solve(): Promise<void> {
      // Pieces are taken in tray order, so the first one left is lifted each time. It hovers over
      // the lowest empty cell, which is the lowest number still in the tray, as piece and cell
      // share their number. At first that is cell 0, and piece 10 needs two steps right and two
      // down in four columns; once piece 0 is placed, the hover starts from cell 1.
      for (const [i, piece] of tray.entries()) {
        await aimByKeys(page, Math.min(...tray.slice(i)), piece, 4);
      }
      await clock.until(page.getByRole("heading", { name: "Jigsaw complete!" }));
    }

    await open(`${PAGE}?daily=${DAY}`);
    assert.equal(await knobsBelow(page), "11011001011000101011");
    // A piece is lifted and put back here, and `r` is pressed; none of it may count as a miss or
    // change the deal.
    for (const key of ["ArrowLeft", "ArrowUp", "Enter", "Escape", "r"]) {
      await page.keyboard.press(key);
    }
    // Piece 10 is put on cell 11, a wrong one, for exactly one miss. The tray must keep its order,
    // or `solve` would lift other pieces than it expects.
    await aimByKeys(page, 0, (tray[0] + 1) % 24, 4);
    const { pic, misses, ...dealt } = await saved(visit, `jigsaw.session.daily.${DAY}`);
    assert.deepEqual([pic, misses, dealt.tray], ["comet", 1, tray]);
    await solve();
    assert.equal(await stored("app.coins"), 17);

    await open(`${PAGE}?daily=${DAY}`);
    // `solve` counts on a fresh deal, so the finished day is opened up for another game first.
    await page.keyboard.press("Enter");
    await solve();
    assert.equal(await stored("app.coins"), 17 + 4);
  },
);

/**
 * Reads the cut from the loose pieces: 1 for each that has a knob at its bottom. The last row is
 * left out.
 */
function knobsBelow(page: Page): Promise<string> {
  return page.evaluate(() => {
    // With 24 pieces in four columns the first 20 are the rows that have a neighbour below.
    const knobs = Array.from({ length: 20 }, (_, piece) => {
      const canvas = document.querySelector<HTMLCanvasElement>(`[data-piece="${piece}"] canvas`);
      // The sample lies low in the middle of the piece's canvas, where only a knob reaches. Its
      // alpha value tells paint from emptiness, and a canvas that isn't there counts as 0.
      const pixel = canvas
        ?.getContext("2d")
        ?.getImageData(canvas.width / 2, 0.9 * canvas.height, 1, 1);
      return pixel?.data[3] ? 1 : 0;
    });
    return knobs.join("");
  });
}

pageTest(
  "another window size keeps the pieces, and a new count asks before it drops them",
  { lang: "en", clock: true, width: 600, height: 960, stored: session(24, [3, 2, 1, 0, 9, 8]) },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(PAGE);
    const held = await middle(slot(page, 3));
    await page.mouse.move(held.x, held.y);
    await page.mouse.down();
    await page.mouse.move(held.x, held.y - 40);
    // The layout changes while the mouse still holds piece 3. The 18 placed pieces are the 24 less
    // the six loose ones, so the release must not have placed it.
    await page.setViewportSize({ width: 1100, height: 960 });
    await clock.until(page.locator(".jg-aside"));
    await page.mouse.up();
    assert.equal(await page.locator(".jg-piece").count(), 18, "the piece in the hand went back");
    // there are three or four in a row, so down from its end leads to the very last
    for (const key of ["Enter", ...Array(5).fill("ArrowRight"), "ArrowDown"]) {
      await page.keyboard.press(key);
    }
    assert.equal(await page.locator(".jg-slot--sel").getAttribute("data-piece"), "8");

    await page.getByRole("tab", { name: "150" }).click();
    // The picker goes on marking 24 until the question is confirmed.
    assert.equal(await page.getByRole("tab", { selected: true }).textContent(), "24");
    await page.getByRole("button", { name: "Confirm" }).click();
    await clock.until(async () => (await page.locator(".jg-slot").count()) === 150);
    await page.locator(".jg-slot").last().scrollIntoViewIfNeeded();
    await page.locator(".jg-slot:last-child canvas").waitFor();
    await page.setViewportSize({ width: 390, height: 844 });
    await open(PAGE);
    // The 150 pieces were dealt in a window 1100 wide; opened again at 390, the page has 96
    // instead.
    assert.equal(await page.locator(".jg-slot").count(), 96);
  },
);
