/*
 * Runs the recent list and the pins through whole pages, two of them sharing one device's storage.
 */
import assert from "node:assert/strict";
import { beforeEach, test } from "node:test";
import { newDevice, openPage } from "../test-page";

beforeEach(() => void newDevice());

test("the list has the last 200 games, each once, the latest first", async () => {
  const { page } = await openPage();
  const { page: other } = await openPage();
  for (let i = 0; i < 200; i++) page.recent.touch(`game${i}`);
  other.recent.touch("game7");
  other.recent.touch("new");
  const list = page.recent.list();
  // The 202 touches name 201 games: game7 only moves to the front, so it is "new" that pushes out
  // game0.
  assert.deepEqual([list.length, ...list.slice(0, 3)], [200, "new", "game7", "game199"]);
  assert.equal(list.includes("game0"), false);
  page.store.set("recent", "unreadable");
  page.recent.touch("dots");
  assert.deepEqual(page.recent.list(), ["dots"]);
});

test("pins keep their order", async () => {
  const { pins } = (await openPage()).page;
  // The second b unpins it, and the third pins it again, behind c.
  const pinned = ["a", "b", "c", "b", "b"].map(pins.toggle);
  assert.deepEqual(pinned, [true, true, true, false, true]);
  assert.deepEqual((await openPage()).page.pins.list(), ["a", "c", "b"]);
});
