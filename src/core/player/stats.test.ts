/*
 * Plays games at chosen moments on a new device and checks the counts, streaks, weeks, best values
 * and payments that result. The clock is replaced before each test and put back after it, so a
 * test has to move it itself when the date matters. Pages opened later in a test read what the
 * first one stored.
 */
import assert from "node:assert/strict";
import { afterEach, beforeEach, mock, test } from "node:test";
import { newDevice, openPage } from "../test-page";

process.env.TZ = "Europe/Berlin"; // where the clocks change on 29 March and 25 October 2026

beforeEach(() => {
  newDevice();
  mock.timers.enable({ apis: ["Date"] });
});
afterEach(() => mock.timers.reset());

/**
 * A time without an offset is read in the time zone set above, so 00:10 means just after midnight
 * there.
 */
const at = (time: string) => mock.timers.setTime(new Date(time).getTime());
const game = (gameId: string, more = {}) => ({ gameId, won: false, ...more });

test("a play counts for the game, the day and the total, and pays", async () => {
  at("2026-05-06T12:00");
  const { page, told } = await openPage();
  const { stats } = page;
  const paid = stats.record(game("dots", { won: true, timeMs: 900, points: 3.6, coins: 7 }));
  stats.record(game("dots", { won: true, continued: true, timeMs: -5, points: -5 }));
  assert.deepEqual(paid, { points: 4, coins: 7 });
  assert.deepEqual(stats.game("dots"), { plays: 1, wins: 1, timeMs: 900, best: {} });
  assert.deepEqual(stats.get().days, { "2026-05-06": { p: 1, t: 900, w: 1, g: ["dots"] } });
  assert.equal(page.coins.get(), 7);
  assert.equal(page.league.state().points, 4);
  assert.deepEqual(told(), ["First step"]);
});

test("the streak follows the calendar, even when the clocks change", async () => {
  const { page } = await openPage();
  const days: [string, number][] = [
    ["2026-03-27T23:50", 1],
    ["2026-03-28T00:10", 2],
    ["2026-03-28T18:00", 2],
    ["2026-03-27T23:00", 2], // a flight west
    ["2026-03-29T23:30", 3], // 23 hours long
    ["2026-03-30T00:30", 4],
    ["2026-04-01T08:00", 1],
    ["2026-10-24T12:00", 1],
    ["2026-10-25T00:10", 2], // 25 hours long
    ["2026-10-26T23:50", 3],
    ["2027-10-26T12:00", 1], // a wrong clock
    ["2026-10-27T12:00", 1],
    ["2026-10-28T12:00", 2],
  ];
  // Setting the clock back to 27 March leaves 28 March as the last day, so 29 March still
  // continues the streak. On the return from 2027 the last day is far ahead, so it becomes
  // 2026-10-27 while the count stays at 1, and the next day makes 2.
  for (const [time, count] of days) {
    at(time);
    page.stats.record(game("dots"));
    assert.equal(page.stats.get().streak.count, count, time);
  }
  assert.equal(page.stats.get().streak.best, 4);
});

test("the totals of days are kept for 14 days and add up to weeks", async () => {
  const { page } = await openPage();
  // a Thursday, a Friday, a Saturday, a Monday, and a Friday after the clocks have changed
  for (const day of ["10-15", "10-16", "10-24", "10-26", "10-30"]) {
    at(`2026-${day}T00:20`);
    page.stats.record(game(day, { timeMs: 1000 }));
  }
  // Counted back from 30 October, 14 days reach 16 October, which is still kept, while the 15th is
  // dropped.
  const kept = ["2026-10-16", "2026-10-24", "2026-10-26", "2026-10-30"];
  assert.deepEqual(Object.keys(page.stats.get().days ?? {}), kept);

  const week = (back: number) => {
    const { from, plays, days, games } = page.stats.week(back);
    return [from, plays, days, games];
  };
  page.state.settings.lang = "ar";
  assert.deepEqual(
    [week(0), week(1)],
    [
      ["2026-10-26", 2, 2, 2],
      ["2026-10-19", 1, 1, 1],
    ],
  );
  // With fa the week starts on Saturday the 24th instead of Monday the 26th, which moves one more
  // play into the current week.
  page.state.settings.lang = "fa";
  assert.deepEqual(
    [week(0), week(1)],
    [
      ["2026-10-24", 3, 3, 3],
      ["2026-10-17", 0, 0, 0],
    ],
  );
});

test("only the first result of a daily challenge is kept", async () => {
  const { page } = await openPage();
  // The second key is one that ordinary objects inherit, so only a lookup of own properties can
  // tell that the day has no result yet.
  for (const day of ["2026-05-06", "__proto__"]) {
    assert.equal(page.stats.daily("dots", day, { label: "first" }), true);
    assert.equal(page.stats.daily("dots", day, { label: "second" }), false);
    const { page: later } = await openPage();
    assert.equal(later.stats.dailyOf(day).dots?.label, "first");
    assert.equal(later.stats.dailyDone("chess", day), false);
  }
  assert.equal(page.counter("dailyDone"), 2);
  assert.deepEqual(page.stats.dailyOf("2026-05-07"), {});
});

test("only a better value becomes the best", async () => {
  const { stats } = (await openPage()).page;
  const tried = [5, 5, 4, 6].map((value) => stats.best("dots", "score", value));
  const lower = [5, 5, 4, 6].map((value) => stats.best("dots", "moves", value, true));
  assert.deepEqual(
    [tried, lower],
    [
      [true, false, false, true],
      [true, false, true, false],
    ],
  );
  assert.deepEqual(stats.game("dots").best, { score: 6, moves: 4 });
});

test("milestones pay for each step beyond the previous best", async () => {
  const { stats } = (await openPage()).page;
  // The columns are the previous best, the new value, the step and the coins due. From 950 to 2100
  // in steps of 500, the passed steps go from 1 to 4, so 3 times 5 coins are paid.
  const cases = [
    [950, 2100, 500, 15],
    [0, 499, 500, 0],
    [600, 400, 500, 0],
    [undefined, 1000, 500, 10],
    [0, 900, 0, 0],
  ] as const;
  for (const [before, now, step, coins] of cases) {
    assert.equal(stats.milestoneCoins(before, now, step), coins);
  }
});

test("the end of a game writes the statistics only once", async (t) => {
  const { stats } = (await openPage()).page;
  const writes = t.mock.method(localStorage, "setItem").mock;
  // Each change asks for a save, but all three happen before the next await, so the first save
  // stores everything and the others find nothing left to write.
  stats.best("dots", "score", 5);
  stats.daily("dots", "2026-05-06", {});
  stats.record(game("dots"));
  const later = (await openPage()).page.stats;
  assert.equal(writes.calls.filter(({ arguments: [key] }) => key.endsWith(".stats")).length, 1);
  assert.deepEqual([later.getBest("dots", "score"), later.get().plays], [5, 1]);
});
