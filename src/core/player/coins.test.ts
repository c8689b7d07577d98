/*
 * Tests the balance across pages that share one device's storage, the amounts that `add` and
 * `spend` accept, and a damaged stored balance. Each test starts on a new device.
 */
import assert from "node:assert/strict";
import { beforeEach, mock, test } from "node:test";
import { newDevice, openPage } from "../test-page";

beforeEach(newDevice);

test("two pages share the player's coins", async () => {
  const { page: home } = await openPage();
  const { page: game } = await openPage();
  game.coins.add(40);
  assert.equal(home.coins.can(30), false); // `can` only looks at the page's own copy
  // `spend` reads the stored 40 first and leaves 10, to which the other page then adds 5.
  assert.equal(home.coins.spend(30), true);
  assert.equal(game.coins.add(5), 15);
  assert.equal(game.coins.spend(15), true);
  assert.equal(home.coins.spend(1), false);
});

test("earned coins are rounded, and only whole prices can be paid", async (t) => {
  mock.timers.enable({ apis: ["Date"], now: new Date(2026, 9, 14, 12) }); // not at night: no extra award
  t.after(() => mock.timers.reset());
  const { page, told } = await openPage();
  // 2.4 gives 2 and 2.5 gives 3, together 5. The others add nothing.
  for (const n of [2.4, 2.5, 0, -3, Number.NaN, Number.POSITIVE_INFINITY]) page.coins.add(n);
  assert.deepEqual([page.coins.get(), page.counter("coinsEarned")], [5, 5]);
  for (const n of [0, -5, 2.5, Number.NaN, Number.POSITIVE_INFINITY, "5" as unknown as number]) {
    assert.equal(page.coins.can(n) || page.coins.spend(n), false, String(n));
  }
  // Reaches exactly 100, the level of the award.
  page.coins.add(95);
  assert.deepEqual(told(), ["Hundred coins"]);
});

test("a stored balance that isn't a number counts as 0", async () => {
  // Has to be stored before the page opens and reads it.
  newDevice().set("tavrin.app.coins", '"many"');
  const { page } = await openPage();
  assert.equal(page.coins.spend(1), false);
  assert.equal(page.coins.add(3), 3);
});
