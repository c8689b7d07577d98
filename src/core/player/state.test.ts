/*
 * Starts whole pages on prepared storage and checks what survives. The tests fill a new device
 * first and open the page afterwards, because settings, profile, coins, league and counters are
 * read as the page's state is made, while the statistics are read on first use. The last test
 * calls the cleanup of dailies directly, without a page.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { dateKey, isDayKey } from "../days";
import { LANGS } from "../language/locale";
import { newDevice, openPage } from "../test-page";
import { dropOldDailies } from "./old-dailies";
import { makeStorage } from "./storage";

test("a page starts on whatever is stored, and keeps what it can use", async () => {
  const damaged: Record<string, unknown> = {
    settings: { lang: "de", pinned: "go", theme: null, gameView: "list" },
    profile: { name: "Sara", country: null },
    coins: "many",
    unlocks: { sea: true },
    achievements: null,
    counters: 5,
    stats: {
      plays: 3,
      byGame: { go: { plays: 3 }, chess: { plays: 2 }, hex: null },
      daily: { "2020-01-04": null, "2020-01-05": 7 },
      days: { [dateKey()]: 7 },
      streak: { count: 2 },
    },
    league: { season: "2020-01-04", points: 900 },
  };
  const device = newDevice();
  for (const [key, value] of Object.entries(damaged)) {
    device.set(`tavrin.app.${key}`, JSON.stringify(value));
  }
  const { page } = await openPage();
  const { settings, profile, stats } = page.state;
  // Theme and pinned have the wrong type and fall back to their defaults. gameView has no default
  // to be compared with, so whatever is stored passes.
  assert.deepEqual([settings.theme, settings.pinned, settings.gameView], ["auto", [], "list"]);
  assert.deepEqual([profile.name, profile.country, profile.uid.length], ["Sara", "", 12]);
  // The missing tier is filled in as 1, and 900 points are beyond the 300 it asks for, so closing
  // that old season promotes.
  assert.deepEqual(page.league.state().history, [
    { season: "2020-01-04", points: 900, tier: 1, result: "promoted" },
  ]);
  assert.deepEqual([stats.byGame.chess?.best, stats.byGame.hex?.plays], [{}, 0]);
  assert.deepEqual([page.stats.dailyOf("2020-01-05"), page.stats.week().plays], [{}, 0]);
  page.stats.record({ gameId: "go", won: false, coins: 4 });
  page.stats.daily("go", "2020-01-04", {});
  assert.deepEqual([stats.plays, stats.byGame.go?.plays, stats.streak.count], [4, 4, 1]);
  assert.equal(page.coins.get(), 4);

  // Saving waits for a microtask. If it were still pending, reloadState would write it out first
  // and replace the damaged text that the next check is about.
  await Promise.resolve(); // the statistics are stored now
  device.set("tavrin.app.stats", "{");
  page.reloadState();
  assert.equal(page.state.stats.plays, 4, "what can't be read leaves the page's own record");
});

test("damage deep in a record costs only the damaged field", async () => {
  const device = newDevice();
  const damaged = {
    settings: { lang: "x_" },
    achievements: ["first-play"],
    counters: { dailyDone: "3", coinsEarned: 9 },
    stats: {
      days: 7,
      byGame: { go: { best: { score: "high", moves: 4 } } },
      daily: { "2020-01-04": { go: null } },
      streak: { count: 5, last: "never" },
    },
    league: { season: "soon", tier: 2, points: 200 },
  };
  for (const [key, value] of Object.entries(damaged)) {
    device.set(`tavrin.app.${key}`, JSON.stringify(value));
  }
  const { page } = await openPage();
  page.reloadState();
  assert(LANGS.includes(page.state.settings.lang));
  page.stats.best("go", "score", 1);
  page.stats.daily("go", "2020-01-05", {});
  page.stats.record({ gameId: "go", won: true });

  const { page: later } = await openPage();
  assert.deepEqual(later.stats.game("go").best, { moves: 4, score: 1 });
  // The text "3" is dropped rather than converted, so this counter starts again from 0.
  assert.deepEqual(later.state.counters, { coinsEarned: 9, dailyDone: 1 });
  assert.deepEqual([later.stats.week().plays, later.stats.get().streak.last], [1, dateKey()]);
  assert.equal(later.stats.dailyOf("2020-01-04").go?.at, 0);
  assert(later.achievements.has("daily-1"));
  // As text, "soon" sorts after keys that start with a digit, so it takes the check of its format
  // to end this season.
  assert(isDayKey(later.league.state().season));
});

test("storage that is full is still read, and can be emptied", async () => {
  const device = newDevice();
  device.set("tavrin.app.coins", "40").set("tavrin.go.session", "{}");
  localStorage.setItem = () => assert.fail("full");
  // A new device has no uid, so opening the page already tries to write and has to survive the
  // failure.
  const { page } = await openPage();
  assert.equal(page.coins.get(), 40);
  Object.assign(globalThis, { location: { reload() {} } });
  page.eraseAll();
  assert.deepEqual([...device.keys()], []);
});

test("of the unfinished dailies, the latest million characters stay", async () => {
  const device = newDevice();
  const save = (at: number) => JSON.stringify({ inProgress: true, at, s: "x".repeat(400_000) });
  device.set("tavrin.go.session", save(1));
  // The days run against the order of saving: 2026-01-03 was saved first, at 2. Counted from the
  // latest, two saves make about 800,000 characters and the third passes the million, so it goes.
  ["2026-01-03", "2026-01-02", "2026-01-01"].forEach((day, i) => {
    device.set(`tavrin.hex.session.daily.${day}`, save(2 + i));
  });
  dropOldDailies(makeStorage());
  assert.deepEqual(
    [...device.keys()],
    [
      "tavrin.go.session",
      "tavrin.hex.session.daily.2026-01-02",
      "tavrin.hex.session.daily.2026-01-01",
    ],
  );
});
