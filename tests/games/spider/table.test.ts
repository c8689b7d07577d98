/*
 * Drives the spider game with mouse and keys, and reads the saved session to see which moves it
 * accepted. One test builds a position that is two moves from a win; the others start from a fresh
 * deal. Timing matters throughout, because dealt cards take a while to land and the clock moves
 * when a test runs it. The checks therefore depend on where the clock is run between two inputs.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { SpiderEngineFactory } from "../../../src/games/spider/engine";
import { CARDS, COLUMNS, type Spider } from "../../../src/games/spider/position";
import { pageTest } from "../../browser";

const engine = SpiderEngineFactory();

/** A point near a card's upper edge, which the next card doesn't cover. */
async function grip(page: Page, card: number): Promise<[number, number]> {
  const box = await page.locator(".sp-card").nth(card).boundingBox();
  assert.ok(box);
  // Six pixels below the top edge is still on this card in an overlapping column, where its centre
  // could lie under the next card.
  return [box.x + box.width / 2, box.y + 6];
}

pageTest(
  "the last run of four suits is put together by drag and tap",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, open, stored, clock } = visit;
    const [last, ...found] = COLUMNS.slice(0, 8).map((set) =>
      CARDS.slice(13 * set, 13 * set + 13).reverse(),
    );
    // One run of 13, highest index first, is cut into 5, 4 and 4 cards: 12 to 8, 7 to 4 and 3 to
    // 0. The other seven runs are already in `found`, so joining these three wins.
    const columns = [last.slice(0, 5), last.slice(5, 9), last.slice(9)];
    const s: Spider = {
      ...engine.deal(Math.random, 4),
      tab: COLUMNS.map((col) => columns[col] ?? []),
      down: COLUMNS.map(() => 0),
      stock: [],
      found,
    };
    // The script runs again on every page load. `??=` keeps the session that the drag has saved; a
    // plain assignment would put the starting position back on the second load.
    await page.addInitScript((session) => {
      localStorage["tavrin.spider.session"] ??= session;
    }, JSON.stringify({ s }));
    await open("games/spider/index.html");
    await page.keyboard.press("h");
    await page.locator(".sp-ring").nth(1).waitFor({ state: "attached" });
    await page.mouse.move(...(await grip(page, last[5])));
    await page.mouse.down();
    // `last[5]` heads the second column and `last[4]` ends the first, so the drag carries four
    // cards over and makes a run of nine. The tap on `last[9]` later brings the remaining four.
    await page.mouse.move(...(await grip(page, last[4])), { steps: 2 });
    await page.mouse.up();
    await open("games/spider/index.html");
    await page.mouse.click(...(await grip(page, last[9])));
    await clock.until(page.getByText("You won"));
    assert.equal(await stored("app.coins"), 28);
    assert.equal(await stored("spider.session"), null);
    const awards = Object.keys((await stored("app.achievements")) as object);
    assert.equal(awards.filter((id) => id.startsWith("spi-")).length, 3);
  },
);

pageTest(
  "a new number of suits deals again only while the deal is untouched",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, open, stored, clock } = visit;
    await open("games/spider/index.html");
    for (const suits of ["Two suits", "Four suits"]) {
      await page.getByLabel("Settings").click();
      await page.getByText(suits).click();
      await page.keyboard.press("Escape");
      await clock.run(1000); // also lets the previous row land
      await page.locator(".sp-slot--stock").click({ force: true });
    }
    const { s } = (await stored("spider.session")) as { s: Spider };
    // The stock falls from 50 to 40 with the first row, and to 30 with the second. Had "Four
    // suits" dealt again, this would read 4 and 40.
    assert.deepEqual([s.suits, s.stock.length], [2, 30]);
  },
);

pageTest(
  "the next row can't be dealt before the last one has landed",
  { lang: "en", clock: true },
  async ({ page, open, clock, stored }) => {
    await open("games/spider/index.html");
    for (const left of [40, 30]) {
      for (const key of ["Space", "Space"]) await page.keyboard.press(key);
      // The clock doesn't run between the two presses, so the second one must be ignored: one row
      // of ten is gone, not two.
      assert.equal(((await stored("spider.session")) as { s: Spider }).s.stock.length, left);
      await clock.run(1000);
    }
  },
);

pageTest(
  "the first card of a dealt row can be moved before the last one has landed",
  { lang: "en", clock: true, motion: true },
  async ({ page, open, clock, stored }) => {
    await open("games/spider/index.html");
    await page.keyboard.press("Space");
    // Finishing the animations puts the cards where they will rest, so `grip` measures their final
    // places. The game's own clock has still gone on by only 250 ms, which is enough for the first
    // column but not for the tenth.
    await page.evaluate(() => document.getAnimations().map((flight) => flight.finish()));
    await clock.run(250);
    const { tab } = ((await stored("spider.session")) as { s: Spider }).s;
    for (const [column, isFree] of [
      [tab[0], 1],
      [tab[9], 0],
    ] as const) {
      const [x, y] = await grip(page, column[column.length - 1]);
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x, y + 20);
      assert.equal(await page.locator(".sp-card--drag").count(), isFree);
      await page.mouse.up();
    }
  },
);
