/*
 * Tests the weekly league under a faked clock: how a season is judged, when the next one starts,
 * how rivals behave and what a wrong clock does. Each test starts at local midnight on a Saturday,
 * the first moment of a season. The tests move the clock with `at` and then call the league again,
 * which brings its state up to date.
 */
import assert from "node:assert/strict";
import { afterEach, beforeEach, mock, test } from "node:test";
import { newDevice, openPage } from "../test-page";

// Fixes what local midnight means, so the results don't depend on the machine. The season that
// starts on `SATURDAY` is an hour longer than seven days here.
process.env.TZ = "Europe/Berlin";

const SATURDAY = "2026-10-24"; // the clocks change on the next day

beforeEach(() => {
  newDevice();
  mock.timers.enable({ apis: ["Date"] });
  at(`${SATURDAY}T00:00`);
});
afterEach(() => mock.timers.reset());

/**
 * A time without a zone is read as local time.
 */
const at = (time: string) => mock.timers.setTime(new Date(time).getTime());

test("a season ends in promotion, demotion or neither", async () => {
  const { page } = await openPage();
  // Each row has the tier, the points, the result and the next tier. Tier 2 is tried on both sides
  // of its limits, 150 and 700. The lowest tier can't be left downwards with 0 points, nor the
  // highest upwards with 5000.
  const cases = [
    [1, 0, "stayed", 1],
    [1, 300, "promoted", 2],
    [2, 149, "demoted", 1],
    [2, 150, "stayed", 2],
    [2, 699, "stayed", 2],
    [2, 700, "promoted", 3],
    [4, 949, "demoted", 3],
    [5, 5000, "stayed", 5],
    [5, 1899, "demoted", 4],
  ] as const;
  for (const [tier, points, result, next] of cases) {
    const season = "2026-10-03"; // three weeks ago: only the last one played is judged
    page.state.league = { season, tier, points, history: [], lastResult: null };
    const league = page.league.state();
    assert.deepEqual(league.lastResult, { result, tier: next, season }, `${tier} with ${points}`);
    assert.deepEqual(league.history, [{ season, points, tier, result }]);
    assert.deepEqual([league.season, league.points], [SATURDAY, 0]);
  }
  // Awards add up over the cases, because the loop replaces only the league.
  assert.deepEqual(Object.keys(page.state.achievements), [
    "tier-silver",
    "tier-gold",
    "tier-diamond",
    "tier-legend",
  ]);
});

test("a new season starts on Saturday at local midnight", async () => {
  const { page } = await openPage();
  // `add` returns the rounded amount that was added, not the total.
  assert.equal(page.league.add(2.5), 3);
  assert.equal(page.league.add(-4), 0);
  at("2026-10-30T23:59:59");
  assert.deepEqual([page.league.endsIn(), page.league.state().points], [1000, 3]);
  at("2026-10-31T00:00");
  // The old season is closed before the point is added, so the total is 1 and not 4.
  assert.deepEqual([page.league.add(1), page.league.state().points], [1, 1]);
  assert.equal(page.league.endsIn(), 7 * 24 * 3600_000);
});

test("rivals keep their names through the week while their points grow", async () => {
  const { page } = await openPage();
  // Sorted by id because the table's own order changes with the points, and the rows are compared
  // by index.
  const byId = () => page.league.table().sort((a, b) => a.id.localeCompare(b.id));
  const before = byId();
  at("2026-10-29T12:00");
  const after = byId();
  assert.equal(after.length, 20);
  after.forEach((row, i) => {
    assert.deepEqual([row.name, row.country], [before[i].name, before[i].country]);
    assert(row.me ? row.points === 0 : row.points > before[i].points);
  });

  // the player comes after all rivals with the same points; there can be two of them by chance
  const { points } = page.league.table()[4];
  // The player had 0 points and now ties with the row that was fifth.
  page.league.add(points);
  const table = page.league.table();
  const me = table.findIndex((row) => row.me);
  assert.deepEqual(
    [table[me].points, table[me - 1].points, table[me].rank],
    [points, points, me + 1],
  );
  // Together with the check above, this puts the player last among equals: the row before has the
  // same points, the row after has fewer.
  assert(table[me + 1].points < points);
});

test("a clock that is set back to before the season's start doesn't close the season", async () => {
  const { page } = await openPage();
  const league = { season: SATURDAY, tier: 4, points: 30, history: [], lastResult: null };
  // A copy, so that changes by the page can't reach the object that it is compared with.
  page.state.league = structuredClone(league);
  at("2026-10-23T22:00");
  assert.deepEqual(page.league.state(), league);
  // The season's end stays where it was, so setting the clock back makes the wait longer than a
  // week.
  assert(page.league.endsIn() > 7 * 24 * 3600_000);
  at(`${SATURDAY}T08:00`);
  assert.deepEqual(page.league.state(), league);
});

test("a season that began a year ahead, by a wrong clock, is corrected and keeps its points", async () => {
  const { page } = await openPage();
  at("2027-10-24T12:00");
  page.league.add(30);
  // Unlike the few hours in the test before, a year is too far ahead to wait for. The season moves
  // to the current week and its 30 points stay.
  at("2026-10-26T12:00");
  assert.deepEqual([page.league.add(5), page.league.state().points], [5, 35]);
  assert.equal(page.league.state().season, SATURDAY);
  // The corrected season then ends at its normal time, with all 35 points in the history.
  at("2026-10-31T00:00");
  assert.deepEqual([page.league.state().points, page.league.state().history[0].points], [0, 35]);
});
