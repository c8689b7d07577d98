/*
 * Plays through the welcome and the profile, awards and league tabs as a player would, and
 * compares what is shown with the records in storage. Each test starts from its own stored
 * records, and its steps build on each other: a purchase or an erasure early on decides what later
 * lines expect. Several tests press twice on purpose, to show that the second press does no harm.
 */
import assert from "node:assert/strict";
import type { LeagueRecord } from "../src/core/player/state";
import { pageTest, type Visit } from "./browser";

const tab = ({ page }: Visit, name: string) =>
  page.locator("#navIn").getByRole("tab", { name }).click();

const SMALLEST_PHONE = { newcomer: true, lang: "en", width: 320, height: 568 };

pageTest(
  "the welcome gives away one character and fits in every language",
  SMALLEST_PHONE,
  async (v) => {
    const { page, open, stored } = v;
    await page.addInitScript(() => {
      // the store edition has the longest name
      const userAgent = `${navigator.userAgent} TavrinPlus`;
      // The userAgent property has only a getter, so a plain assignment wouldn't change it.
      Object.defineProperty(navigator, "userAgent", { value: userAgent });
    });
    await open("");
    const next = page.locator(".tv-welcome__foot .tv-btn--primary");
    const back = page.locator(".tv-welcome__foot .tv-btn--ghost");
    const languages = await page.locator(".tv-langs button").count();
    for (let i = 0; i < languages; i++) {
      await page.locator(".tv-langs button").nth(i).click();
      // Two steps forward and two back show the headings of steps 1, 2, 3 and 2, and end on step
      // 1, where the next language can be chosen.
      for (const go of [next, next, back, back]) {
        const head = await page.locator(".tv-welcome h1").evaluate((h1) => ({
          text: h1.textContent,
          cut: h1.scrollWidth > h1.clientWidth,
          size: Number.parseFloat(getComputedStyle(h1).fontSize),
        }));
        // A heading passes only if it isn't wider than its box and its font is still at least 14
        // px, so shrinking the text further is no way to make it fit.
        assert(!head.cut && head.size >= 14, JSON.stringify(head));
        await go.click();
      }
    }

    await page.getByText("English").click();
    // Escape must not close the welcome: the next click still needs its button.
    await page.keyboard.press("Escape");
    await next.click();
    await page.getByPlaceholder("Your name").fill("  Mina ");
    const choose = async (name: string) => {
      await page.locator(".tv-char", { hasText: name }).click();
      return stored("app.unlocks");
    };
    // Each choice takes the place of the one before, so the list never holds two characters. Fox
    // needs no unlock and leaves it empty.
    assert.deepEqual(await choose("Owl"), ["mascot.owl"]);
    assert.deepEqual(await choose("Cat"), ["mascot.cat"]);
    assert.deepEqual(await choose("Fox"), []);
    assert.deepEqual(await choose("Bear"), ["mascot.bear"]);
    await next.click();
    await next.click();
    await page.locator(".tv-game").first().waitFor();
    // The name was typed with spaces around it and is stored without them.
    assert.equal(((await stored("app.profile")) as { name: string }).name, "Mina");
  },
);

pageTest(
  "a double tap skips no step of the welcome and flips no view back",
  { newcomer: true, lang: "en", hasty: true },
  async (visit) => {
    const { page, open } = visit;
    await open("");
    const next = page.locator(".tv-welcome__foot .tv-btn--primary");
    // If both clicks counted, the welcome would be past the step with the name field, and filling
    // it in would fail.
    await next.dblclick();
    await page.getByPlaceholder("Your name").fill("Mina");
    // The label ties each press to its step: "Start" can be pressed only once "Next" has led to
    // the last one.
    for (const label of ["Next", "Start"]) {
      await next.filter({ hasText: label }).dispatchEvent("click");
    }
    await tab(visit, "Awards");
    await page.getByRole("button", { name: "One-column view" }).dblclick();
    await page.locator(".tv-achs--list").first().waitFor();
  },
);

/**
 * The cat costs 200, as 349 coins become 149. It is recorded as the welcome's gift but isn't
 * unlocked, so it has to be bought.
 */
const SHOPPER = {
  lang: "en",
  hasty: true,
  stored: { "app.coins": 349, "app.unlocks": [], "app.mascotGift": "cat" },
};

pageTest("what coins buy is the player's for good", SHOPPER, async (visit) => {
  const { page, open, stored } = visit;
  const tile = (name: string) => page.locator(".tv-char", { hasText: name });
  await open("");
  await tab(visit, "Profile");
  await tile("Cat").click(); // given in the welcome, then taken back
  await page.getByRole("button", { name: "Unlock", exact: true }).dblclick();
  await tile("Cat").and(page.locator("[aria-pressed=true]")).waitFor();
  await tile("Sea").click();
  await page.getByText("Not enough coins").waitFor();
  assert.deepEqual(await stored("app.coins"), 149);

  await page.getByText("Show the welcome again").locator("..").getByRole("button").click();
  await page.getByRole("button", { name: "Next" }).click();
  // A locator that matches several elements can't be clicked, so last() picks one if the profile
  // has an Owl tile too.
  await tile("Owl").last().click();
  // Choosing a new gift would take back the old one, but the cat stays because it was paid for.
  assert.deepEqual(await stored("app.unlocks"), ["mascot.cat", "mascot.owl"]);
});

const PLAYER = {
  lang: "en",
  stored: {
    "app.coins": 50,
    "app.profile": { name: "Mina", uid: "abcdefghijkl" },
    "app.stats": {
      plays: 9,
      timeMs: 0,
      byGame: { lights: { plays: 9, wins: 4, timeMs: 0, best: {} } },
      daily: {},
      streak: { count: 3, best: 3, last: "2026-01-01" },
    },
    "lights.prefs": { n: 5 },
    "a-game-of-old.session": {},
  },
};

pageTest("a game's data is erased alone, or everything at once", PLAYER, async (visit) => {
  const { page, open, stored } = visit;
  const confirm = () => page.getByRole("button", { name: "Confirm" }).click();
  const keys = () => page.evaluate(() => Object.keys(localStorage).sort());

  // This page keeps the old records in memory while the other one erases them. Its listener is
  // added before the page's own scripts run, so it gets each storage event first and stops it
  // there.
  const game = await page.context().newPage();
  // a page in the browser's history isn't told of changes
  await game.addInitScript(() =>
    addEventListener("storage", (event) => event.stopImmediatePropagation()),
  );
  await game.goto("games/lights/index.html");
  await open("");
  await tab(visit, "Profile");
  await page.getByText("played 9 times").click();
  await page.getByText("Erase this game’s data").click();
  await confirm();
  await page
    .locator(".tv-pergame__row", { hasText: "Lights Off" })
    .getByText("Nothing yet")
    .waitFor();
  const stats = (await stored("app.stats")) as { plays: number; byGame: object };
  // Erasing one game empties its entry in byGame, but the total of 9 plays stays.
  assert.deepEqual([stats.plays, stats.byGame], [9, {}]);
  assert(!(await keys()).some((key) => key.startsWith("tavrin.lights.")));

  await page.getByRole("button", { name: "Erase everything" }).click();
  await confirm();
  await page.locator(".tv-welcome").waitFor();
  const left = ["tavrin.app.league", "tavrin.app.profile"];
  // The keys are sorted, so the order of writing doesn't matter. The records of lights and of
  // a-game-of-old must both be gone.
  assert.deepEqual(await keys(), left);

  // the game comes back from the browser's history, with its old data in memory
  await Promise.all([
    game.waitForEvent("load"),
    game.evaluate(() =>
      ["pagehide", "pageshow"].map((type) =>
        window.dispatchEvent(new PageTransitionEvent(type, { persisted: true })),
      ),
    ),
  ]);
  // The page has to load again instead of keeping its 9 plays. The wait for that load starts
  // before the events are sent, so it can't be missed.
  assert.equal(await game.evaluate(() => window.Tavrin.stats.get().plays), 0);
});

pageTest(
  "who asks how a game is played sees it, even with a game under way",
  { lang: "en" },
  async (visit) => {
    const { page, open, stored } = visit;
    await open("games/minesweeper/index.html");
    // A move by key puts a game under way, so that there is a session to compare later.
    await page.keyboard.press("ArrowRight");
    await page.keyboard.press("Enter");
    await page.getByText("No guessing").waitFor();
    await open("");
    const session = await stored("minesweeper.session");
    assert(session);
    await tab(visit, "Profile");
    await page.locator(".tv-pergame__row", { hasText: "Minesweeper" }).click();
    await page.getByRole("button", { name: "How to play" }).click();
    await page.locator(".tv-tut").waitFor();
    // Reading the rules must leave the saved game exactly as it was.
    assert.deepEqual(await stored("minesweeper.session"), session);
  },
);

pageTest(
  "awards open by key, and the league shows what promotion takes",
  { lang: "en" },
  async (visit) => {
    const { page, open } = visit;
    await open("");
    await tab(visit, "Awards");
    for (const key of ["Enter", "Space"]) {
      await page.getByRole("button", { name: "First step" }).focus();
      await page.keyboard.press(key);
      await page.getByText("Play your first game").waitFor();
      await page.keyboard.press("Escape");
      // The next round presses a key on the award again, so the dialog has to be gone first.
      await page.locator(".tv-scrim").waitFor({ state: "detached" });
    }

    // Tier, points, and the texts expected for them. In tier 5 the aim is to stay above 1900, and
    // 4000 points still show 100, not more.
    const seasons = [
      [1, 350, "0 to promotion", "100٪"],
      [5, 0, "stay above 1900", "0٪"],
      [5, 4000, "stay above 1900", "100٪"],
    ] as const;
    for (const [tier, points, aim, share] of seasons) {
      await page.evaluate(
        ([tier, points]) =>
          Object.assign(window.Tavrin.league.state(), {
            tier,
            points,
          } satisfies Partial<LeagueRecord>),
        [tier, points],
      );
      // The record is changed directly in memory, so leaving the League tab and coming back makes
      // it show the new values.
      await tab(visit, "Awards");
      await tab(visit, "League");
      await page.getByText(aim).waitFor();
      await page.getByText(share, { exact: true }).waitFor();
    }
  },
);
