/*
 * Checks that the region list follows the language setting and that only two-letter codes give a
 * flag.
 */
import assert from "node:assert/strict";
import { beforeEach, test } from "node:test";
import { newDevice, openPage } from "../test-page";

beforeEach(() => void newDevice());

test("regions are sorted by name", async () => {
  const { page } = await openPage();
  const germany = () => page.countries().findIndex(({ code }) => code === "DE");
  // Taken before the language changes: "Deutschland" must sort earlier than "Germany".
  const english = germany();
  page.state.settings.lang = "de";
  assert.deepEqual([page.countries()[germany()].name, english > germany()], ["Deutschland", true]);
  assert.deepEqual(["xk", "", "D", "DEU"].map(page.flag), ["🇽🇰", "", "", ""]);
});
