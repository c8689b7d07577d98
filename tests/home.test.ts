/*
 * Checks the home page with a fixed list of games: filters, search, the daily calendar, the arrow
 * keys, pinning, and what is kept when a player leaves and returns. Most tests go through
 * openHome, which sets the date and serves the list before the page loads. They then compare what
 * is drawn with the same list and the same date arithmetic. Tests without a lang run in Persian,
 * which also decides the calendar and the direction of the arrow keys.
 */
import assert from "node:assert/strict";
import type { Locator, Page } from "playwright-core";
import { dateKey } from "../src/core/days";
import { hash32 } from "../src/core/random";
import { pageTest, type Visit } from "./browser";
import { collection, serveCollection } from "./collection";
import { setHidden } from "./hidden";

/**
 * Months count from 0, so 10 is November. Noon keeps the date clear of midnight.
 */
const DAY = new Date(2026, 10, 20, 12); // 29 Aban 1405
/**
 * A game without a daily field counts as having one; just an explicit false leaves it out.
 */
const dailies = collection.filter(({ daily }) => daily !== false);

/**
 * The date and the list must be in place before the page is opened, as it uses both while it
 * loads.
 */
async function openHome({ page, open }: Visit, games?: unknown): Promise<void> {
  await page.clock.setFixedTime(DAY);
  await serveCollection(page, games);
  await open("");
  await page.locator(".tv-head").waitFor();
}

/** The names on the cards of the games list. */
const listed = (page: Page) => page.locator(".tv-cats__games .tv-game__name").allTextContents();

/** Waits for the last card: while the page loads, some cards come a few frames later. */
const allListed = (page: Page) =>
  page
    .locator(".tv-cats__games .tv-game")
    .nth(collection.length - 1)
    .waitFor();

/**
 * Returns what follows the games folder in the address, with any query, so a test can also check
 * the date that was passed on.
 */
const opened = async (page: Page): Promise<string> => {
  await page.waitForURL("**/games/**");
  return page.url().replace(/^.*\/games\//, "");
};

pageTest(
  "games are found by name, kind, number of players and order",
  { lang: "en" },
  async (v) => {
    const { page } = v;
    await openHome(v);
    const chip = (name: string) => page.locator(".tv-cats").getByText(name, { exact: true });
    const sort = page.locator(".tv-sort");
    // Waits for as many cards as the collection has, so it can be used only while no filter or
    // search hides a game.
    await allListed(page);
    assert.equal((await listed(page)).length, 87);
    assert.equal(await page.locator(".tv-cat__head").count(), 4);

    await chip("3–4 players").click();
    assert.deepEqual(await listed(page), [
      "Chain Reaction",
      "Ludo",
      "Snakes and Ladders",
      "Link Up",
      "Goose Race",
    ]);
    // The player filter and the kind filter work together. No card game is for two players, so the
    // list is empty until the first is lifted, and then the 11 card games remain.
    await chip("2 players").click();
    assert.equal((await listed(page)).length, 32);
    await chip("Cards").click();
    assert.deepEqual(await listed(page), []);
    await page.getByText("No game fits this choice.").waitFor();
    await chip("Any number").click();
    assert.equal((await listed(page)).length, 11);

    // a search covers all games and leaves the filters as they are
    const search = page.getByPlaceholder("Search games by name");
    // A Persian name is found on the English page, even with a space in the middle of the word.
    await search.fill("شطر نج");
    assert.deepEqual(await listed(page), ["Chess", "Chinese chess"]);
    // The outer spaces are dropped before the text is searched and quoted.
    await search.fill(" play ");
    await page.getByText("No game called “play”").waitFor();
    await search.press("Escape");
    // Back to the 11 card games, which shows that the search did not touch the filters.
    assert.equal((await listed(page)).length, 11);

    await chip("All").click();
    await sort.selectOption("Newest");
    assert.equal((await listed(page))[0], "Hamlet");
    await sort.selectOption("Name");
    // The chosen order has to survive this.
    await page.reload();
    await allListed(page);
    assert.deepEqual((await listed(page)).slice(0, 3), ["8-Ball Pool", "Air Hockey", "Backgammon"]);
  },
);

pageTest(
  "today's challenge is on the home page, all others are in the calendar",
  {
    stored: {
      "app.stats": {
        plays: 1,
        timeMs: 0,
        byGame: {},
        daily: { "2026-10-23": { sudoku: { at: 1, label: "۵:۱۲" }, chess: { at: 1 } } },
        streak: { count: 1, best: 1, last: "2026-10-23" },
      },
    },
  },
  async (v) => {
    const { page } = v;
    await openHome(v);
    assert.equal(await page.locator(".tv-badge--warn").count(), 0, "the streak of last month");
    // The same choice as the page makes: a hash of the date, reduced to a place in the list of
    // dailies. The order of the collection therefore matters.
    const featured = dailies[hash32(dateKey(DAY)) % dailies.length];
    await page.getByRole("link", { name: `چالش روز — ${featured?.name.fa}` }).click();
    assert.equal(await opened(page), `${featured?.id}/index.html?daily=2026-11-20`);

    await page.goBack();
    await page.getByRole("tab", { name: "روزانه" }).click();
    const month = page.locator(".tv-day:not(.tv-day--empty)");
    // The mark is joined to the class name, so "--on" selects the dots of games that were played.
    const dots = (day: number, mark = "") => month.nth(day - 1).locator(`.tv-day__dot${mark}`);
    await page.getByText("آبان ۱۴۰۵").waitFor();
    // Aban has 30 days. Places count from 0, so 28 is the 29th, which is today.
    assert.deepEqual(
      [await month.count(), await month.locator("nth=28").getAttribute("class")],
      [30, "tv-day tv-day--today"],
    );
    // One dot for each of the 83 dailies, with two lit for the sudoku and the chess in the stored
    // statistics.
    assert.deepEqual([await dots(1).count(), await dots(1, "--on").count()], [83, 2]);
    await page.getByLabel("بعدی").click();
    await page.getByText("آبان ۱۴۰۵").waitFor(); // the future can't be played yet

    await month.first().click(); // 1 Aban is 23 October
    const rows = page.locator(".tv-modal .tv-item");
    assert.equal(await rows.count(), 83);
    assert.match((await rows.nth(1).textContent()) ?? "", /^سودوکو۵:۱۲$/);
    await rows.nth(0).getByRole("button").click();
    assert.equal(await opened(page), "tower-defence/index.html?daily=2026-10-23");
  },
);

pageTest("players who come back find the home page as they left it", { lang: "en" }, async (v) => {
  const { page } = v;
  await serveCollection(page);
  await v.open("");
  await allListed(page);
  const search = page.getByPlaceholder("Search games by name");
  // What a returning player should find again: the text of the search and how far the page was
  // scrolled.
  const place = async () => [await search.inputValue(), await page.evaluate(() => window.scrollY)];
  await search.fill("an");
  // Leaves the field before scrolling, so that the focus does not hold the page there.
  await search.blur();
  await page.evaluate(() => window.scrollTo(0, 200));

  // Keeps the node itself, not a locator. A locator would find the new card after a redraw, while
  // the old node shows by isConnected whether one took place.
  const card = await page.locator(".tv-today").elementHandle();
  const isThere = () => card?.evaluate((node) => node.isConnected);
  const lookAway = async (meanwhile: () => void) => {
    await setHidden(page, true);
    await page.evaluate(meanwhile);
    await setHidden(page, false);
  };
  await lookAway(() => {});
  assert.equal(await isThere(), true, "nothing has changed, so nothing is drawn");
  // Changes the coins behind the page's back, as a game in another tab would. The page must draw
  // itself again and still keep the search and the scroll position.
  await lookAway(() => localStorage.setItem("tavrin.app.coins", "70"));
  assert.equal(await isThere(), false);
  await page.locator("[data-coin-view]", { hasText: "70" }).waitFor();
  assert.deepEqual(await place(), ["an", 200]);

  // browsers may discard the page when a game is opened, as they do here
  const playAndComeBack = async (way: Locator) => {
    await way.click();
    await opened(page);
    await page.goBack();
    await way.waitFor();
  };
  await playAndComeBack(page.getByRole("link", { name: "Tanks" }));
  assert.deepEqual(await place(), ["an", 200]);

  await page.getByRole("tab", { name: "Daily" }).click();
  await page.getByLabel("قبلی").click();
  await page.locator(".tv-day:not(.tv-day--empty)").first().click();
  // The date is not set in this test, so the title is remembered and compared with itself instead
  // of with a fixed day.
  const title = await page.locator(".tv-modal h2").textContent();
  await playAndComeBack(page.locator(".tv-modal .tv-item button").last());
  assert.equal(await page.locator(".tv-modal h2").textContent(), title);

  // A reload starts afresh, unlike coming back from a game.
  await page.reload();
  await allListed(page);
  assert.deepEqual(await place(), ["", 0]);
});

pageTest("arrow keys move through the games, and Enter opens one", {}, async (v) => {
  const { page } = v;
  await openHome(v);
  await allListed(page);
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute("aria-label"));
  const walk = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(`Arrow${key}`);
    return focused();
  };
  assert.match((await walk("Down")) ?? "", /^چالش روز/);
  // when the page is scrolled down, as after a game, the arrows start there
  await page.locator(":focus").blur();
  await page.evaluate(() => window.scrollTo(0, 600));
  await walk("Down");
  // If the focus had gone to the top card instead, the page would have scrolled back above 600.
  assert.ok((await page.evaluate(() => window.scrollY)) >= 600);
  // Persian reads from the right: the first game is at the right end of its row
  await page.getByRole("link", { name: "سودوکو" }).focus();
  // The calls run in order and share the focus. A row holds three cards, so the third step to the
  // left stays where it is. One down and one to the right then give the middle card of the next
  // row.
  assert.deepEqual(
    [await walk("Left"), await walk("Left"), await walk("Left"), await walk("Down", "Right")],
    ["مین‌روب", "نونوگرام", "نونوگرام", "پل‌ها"],
  );
  // True when the focused control ends above the navigation bar. A missing box gives no true
  // value, so the check fails then too.
  const clearOfBar = async () => {
    const nav = await page.locator("#nav").boundingBox();
    const control = await page.locator(":focus").boundingBox();
    return control && nav && control.y + control.height <= nav.y;
  };
  assert.ok(await clearOfBar(), "the bar covers the card");

  await page.keyboard.press("Enter");
  assert.equal(await opened(page), "bridges/index.html");
  await page.goBack();
  await page.getByRole("tab", { name: "نشان‌ها" }).click();
  // Far enough down the list that the page has to scroll to show it.
  await page.locator(".tv-ach").nth(30).focus();
  assert.ok(await clearOfBar(), "the bar covers the award");
});

pageTest(
  "holding a game pins it, and the next tap plays",
  { lang: "en", touch: true },
  async (v) => {
    const { page } = v;
    await openHome(v);
    const finger = await page.context().newCDPSession(page);
    const closed = () => page.locator(".tv-scrim").waitFor({ state: "detached" });
    const hold = async (name: string) => {
      // The scrim of an earlier dialog would catch the touch.
      await closed();
      // A pinned game may be on the page twice, so the first link is taken.
      const box = await page.getByRole("link", { name, exact: true }).first().boundingBox();
      const x = (box?.x ?? 0) + 30;
      const y = (box?.y ?? 0) + 30;
      await finger.send("Input.dispatchTouchEvent", {
        type: "touchStart",
        touchPoints: [{ x, y }],
      });
      // The finger stays down until the dialog shows, since lifting it earlier would be a tap that
      // opens the game.
      await page.locator(".tv-modal").waitFor();
      await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    };
    const pinned = page.locator(".tv-section--pinned .tv-game");

    await hold("Sudoku");
    await page.getByRole("button", { name: "Pin" }).tap();
    assert.deepEqual(await pinned.allTextContents(), ["Sudoku"]);
    await hold("Sudoku");
    await page.getByRole("button", { name: "Cancel" }).tap();
    await closed();
    // A right click opens the same dialog. Neither this nor a hold may swallow the tap that
    // follows.
    await pinned.first().click({ button: "right" });
    await page.keyboard.press("Escape");
    await closed();
    await pinned.first().tap();
    assert.equal(await opened(page), "sudoku/index.html");
  },
);

pageTest("a list without games says why", { lang: "en" }, async (v) => {
  const { page } = v;
  await openHome(v, []);
  await page.getByText("No games yet").waitFor();
  // The route added last is tried first, so this one replaces the served list, and the call below
  // replaces it in turn.
  await page.route("**/games.json", (route) => route.fulfill({ status: 500 }));
  await v.open("");
  await page.getByText("Could not load the game list").waitFor();
  // Emptied in place, so that whoever holds the same array sees it empty too.
  v.faults.length = 0; // the browser reports the refused file

  // without any dailies there is no card for today's challenge
  await serveCollection(
    page,
    collection.filter(({ daily }) => daily === false),
  );
  await v.open("");
  // Of the 87 games 83 have a daily, so 4 cards remain. A card for today's challenge would make it
  // 5.
  assert.equal(await page.locator(".tv-kbnav").count(), 4);
});
