/*
 * Tests how awards are earned, announced and ordered. The first two tests open whole pages on a
 * new device and compare the notices that `told` returns. The third calls `makeAchievements`
 * directly with invented rows, whose getters count each read, to show that rows are left alone
 * until the table is built.
 */
import assert from "node:assert/strict";
import { afterEach, beforeEach, mock, test } from "node:test";
import type { AwardRow, AwardRows } from "../game/about";
import { newDevice, openPage } from "../test-page";
import { type AwardSources, makeAchievements } from "./achievements";
import type { AppStore } from "./state";

beforeEach(() => void newDevice());
afterEach(() => mock.timers.reset());

test("an award is earned once, and no page overwrites the awards of another", async () => {
  const first = await openPage();
  // Opened before anything is earned, so this page's own copy lacks the first page's award when it
  // unlocks another.
  const second = await openPage();
  assert.equal(first.page.achievements.unlock("play-10"), true);
  assert.equal(first.page.achievements.unlock("play-10"), false);
  assert.equal(first.page.achievements.unlock("no-such"), false);
  assert.deepEqual(first.told(), ["Ten rounds"]);
  second.page.achievements.unlock("sampler");
  assert.deepEqual(Object.keys(second.page.state.achievements), ["play-10", "sampler"]);
});

test("the app's awards follow the records", async () => {
  // Five o'clock is just outside the night award's hours, which end before 5.
  mock.timers.enable({ apis: ["Date"], now: new Date("2026-05-06T05:00") });
  const { page, told } = await openPage();
  for (const id of ["a", "b", "c"]) page.stats.record({ gameId: id, won: false });
  // This brings in a fourth game, but the award for four games only comes with the next check, in
  // `daily` below.
  page.stats.best("d", "score", 1);
  assert.deepEqual(told(), ["First step"]);
  // Two o'clock is the first hour that counts as night.
  mock.timers.setTime(new Date("2026-05-06T02:00").getTime());
  page.stats.daily("a", "2026-05-06", {});
  assert.deepEqual(told(), ["Sampler", "First daily", "Night owl"]);
});

test("the table has the given order, and reads rows only when they are needed", () => {
  let reads = 0;
  const rows = (...ids: string[]) => {
    const group: AwardRows = {};
    for (const id of ids) {
      const get = () => {
        reads++;
        return { icon: "star", title: { pl: id }, sub: { pl: `${id}!` } } as AwardRow;
      };
      // Must be enumerable, or `Object.keys` wouldn't list the award. Listing keys doesn't call
      // the getter.
      Object.defineProperty(group, id, { get, enumerable: true });
    }
    return group;
  };
  const sources: AwardSources = {
    app: rows("first"),
    games: {
      dots: rows("dt-win"),
      newest: rows("nw-win"),
      senet: rows("snt-win", "snt-dry"),
      darts: rows("dr-win", "dt-180"),
    },
    order: "darts senet dots snt-dry not-built",
  };
  // The award is already earned, so `unlock` stops before it needs a row or anything from the
  // empty `core`.
  const state = { achievements: { "dt-180": 1 }, settings: { lang: "pl" } };
  const core = {} as Parameters<typeof makeAchievements>[0];
  const made = makeAchievements(core, { state } as unknown as AppStore, sources);
  const { achievements, achText } = made;

  assert.equal(achievements.unlock("dt-180"), false);
  const owners = ["dt-180", "dt-win", "first", "gone"].map(achievements.game);
  assert.deepEqual([owners, reads], [["darts", "dots", null, null], 0]);
  const ids = achievements.all.map(({ id }) => id);
  // The app's award leads. `snt-dry` has a place of its own, 3, behind `dots` at 2, while
  // `snt-win` takes place 1 from `senet`. The unlisted `newest` comes last.
  const order = ["first", "dr-win", "dt-180", "snt-win", "dt-win", "snt-dry", "nw-win"];
  assert.deepEqual([ids, reads], [order, order.length]);
  assert.deepEqual(achText(achievements.all[0]), { title: "first", sub: "first!" });
});
