/*
 * Exercises pages that share stored data: two tabs at once, a tab that was hidden, and a page
 * brought back from the cache. The tests change storage from one side, then fire or await the
 * event by which the other side should notice, and check that it merges, reloads or refreshes.
 * Order matters throughout: one tab's write has to arrive before the other acts, and a reload is
 * awaited from before its trigger.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { Tavrin as Core } from "../src/core/tavrin";
import { pageTest, type Visit } from "./browser";
import { setHidden } from "./hidden";

declare const Tavrin: Core;

const GAME = "games/lights/index.html";

/**
 * Pages of one browser context share localStorage, which makes this a second tab of the same
 * visitor.
 */
async function secondTab({ page }: Visit, path: string): Promise<Page> {
  const tab = await page.context().newPage();
  await tab.goto(path);
  return tab;
}

pageTest("an older tab adds to what a newer one has stored", { lang: "en" }, async (visit) => {
  const { page: older, open, stored } = visit;
  await open(GAME);
  const newer = await secondTab(visit, "");
  // Runs inside a tab, where variables of the test don't exist, so the day is passed as an
  // argument.
  const win = (day: string) => {
    Tavrin.stats.daily("lights", day, { label: "won" });
    Tavrin.stats.record({ gameId: "lights", won: true, points: 10, coins: 5 });
  };
  await newer.evaluate(win, "2026-11-01");
  // The older tab must have taken in the first win before it adds its own.
  await older.waitForFunction(() => Tavrin.stats.get().plays === 1);
  await older.evaluate(win, "2026-11-02");

  // Two wins of 5 coins each, one from either tab.
  await newer.locator("[data-coin-view]", { hasText: "10" }).waitFor();
  const stats = (await stored("app.stats")) as { plays: number; daily: object };
  assert.deepEqual([stats.plays, Object.keys(stats.daily)], [2, ["2026-11-01", "2026-11-02"]]);
  assert.equal(((await stored("app.league")) as { points: number }).points, 20);

  // The wait for the load starts first, so a quick reload can't slip past it.
  await Promise.all([older.waitForEvent("load"), newer.evaluate(() => Tavrin.eraseAll())]);
  assert.equal(await older.evaluate(() => Tavrin.stats.get().plays), 0, "erased stays erased");
});

pageTest(
  "two tabs buy two things, and none of them twice",
  { lang: "en", stored: { "app.coins": 1000 } },
  async (visit) => {
    await visit.open("");
    const tabs = [visit.page, await secondTab(visit, "")];
    for (const tab of tabs) await tab.getByRole("tab", { name: "Profile" }).click();
    /** Opens the question in both tabs, then confirms it in one after the other. */
    async function buy(...names: string[]): Promise<void> {
      // Both questions are open before either is confirmed, so the second answer is given to an
      // offer made before the first purchase.
      for (const [i, tab] of tabs.entries()) {
        await tab.locator(".tv-char", { hasText: names[i] }).click();
      }
      for (const [i, tab] of tabs.entries()) {
        await tab.locator(".tv-scrim .tv-btn--primary").click();
        // The other tab has to show this purchase before it confirms its own.
        await tabs[1 - i].locator(".tv-char[aria-pressed=true]", { hasText: names[i] }).waitFor();
        await tab.locator(".tv-scrim").waitFor({ state: "detached" });
      }
    }
    await buy("Owl", "Cat");
    await buy("Bear", "Bear");
    assert.deepEqual(await visit.stored("app.unlocks"), [
      "mascot.owl",
      "mascot.cat",
      "mascot.bear",
    ]);
    // Three purchases take 640 of the 1000 coins; paying twice for the bear would leave less.
    assert.equal(await visit.stored("app.coins"), 360);
  },
);

pageTest(
  "a hidden tab reloads if its game was continued in another tab",
  { lang: "en", seed: 1 },
  async (visit) => {
    const { page: older, open } = visit;
    await open(GAME);
    await older.locator(".lt-cell").first().click();
    await setHidden(older, true);
    const newer = await secondTab(visit, GAME);
    await newer.locator(".lt-cell").last().click();
    await newer.close();
    await older.waitForFunction(() => /"moves":2/.test(localStorage["tavrin.lights.session"]));

    // This tab still holds the game after one move. If it saved that now, the reload would not
    // show two.
    await older.evaluate(() => dispatchEvent(new PageTransitionEvent("pagehide")));
    await Promise.all([older.waitForEvent("load"), setHidden(older, false)]);
    await older.getByText("Moves: 2").waitFor();
  },
);

pageTest(
  "a tab that was loaded while hidden reloads as well, and so does one with a killer Sudoku",
  { lang: "en", stored: { "sudoku.prefs": { mode: "killer" }, "sudoku.tutSeen": true } },
  async ({ page, open }) => {
    /** Shows the tab after another one has saved the same game again, and expects it to reload. */
    async function givesWay(key: string): Promise<void> {
      await page.evaluate((key) => {
        // Puts a digit before the stored time, so 500 becomes 1500 and the save looks newer than
        // the tab's own.
        localStorage[key] = localStorage[key].replace('"at":', '"at":1');
      }, key);
      await Promise.all([page.waitForEvent("load"), setHidden(page, false)]);
    }
    await open("games/sudoku/index.html");
    await page.locator(".sd-cell").first().click();
    await page.keyboard.press("5");
    await setHidden(page, true);
    await givesWay("tavrin.sudoku.killer");

    await open(GAME);
    await page.locator(".lt-cell").first().click();
    // Takes effect at the reload below, so the page finds itself hidden from its first script on.
    // Being configurable, the property can be redefined afterwards.
    await page.addInitScript(() =>
      Object.defineProperty(document, "hidden", { value: true, configurable: true }),
    );
    await page.reload();
    await givesWay("tavrin.lights.session");
  },
);

pageTest("the home page shows today's challenge in the morning", { clock: true }, async (visit) => {
  const { page, open, clock } = visit;
  await open("");
  await clock.until(page.locator(".tv-head"));
  const card = () => page.locator(".tv-today").innerText();
  // the phone was put away in the evening, and the next time after midnight
  for (const [left, back] of [
    ["2026-11-20T23:00", "2026-11-21T08:00"],
    ["2026-11-22T00:10", "2026-11-22T08:00"],
  ]) {
    // In the second round the card still shows the 21st when the page is hidden on the 22nd.
    // Comparing just the dates of hiding and returning would find no change.
    const yesterday = await card();
    await clock.setDate(left);
    await setHidden(page, true);
    await clock.setDate(back);
    await setHidden(page, false);
    assert.notEqual(await card(), yesterday, left);
  }
});

pageTest(
  "a page from the back/forward cache notices that music was switched off meanwhile",
  {},
  async (visit) => {
    const { page, open } = visit;
    await open(GAME);
    await page.locator(".lt-cell").first().click();
    const starts = await page.evaluate(() => {
      let count = 0;
      // Counts the requests for music instead of playing it. The count runs on over both trips:
      // none with music off, then one with it on.
      Tavrin.audio.music = () => void count++;
      const awayAndBack = (music: boolean) => {
        dispatchEvent(new PageTransitionEvent("pagehide", { persisted: true }));
        // Written to the store while the page counts as away, as another page would do it; the
        // state in memory is not set here.
        Tavrin.store.set("settings", { ...Tavrin.state.settings, music });
        document.dispatchEvent(new Event("visibilitychange")); // Chromium sends this before `pageshow`
        dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
        return count;
      };
      return [awayAndBack(false), awayAndBack(true)];
    });
    assert.deepEqual(starts, [0, 1]);
  },
);
