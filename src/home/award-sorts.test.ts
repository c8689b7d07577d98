/*
 * Checks every sort of `orderAwards` on one small list in which many awards tie, so the order by
 * game and then by table place shows.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Award } from "../core/player/achievements";
import { AWARD_SORTS, type AwardFacts, orderAwards } from "./award-sorts";

test("awards that a sort finds equal are ordered by game", () => {
  const OWNERS: Record<string, string | null> = {
    lost: "gone", // a game that isn't in the catalogue
    "b-1": "b",
    "a-1": "a",
    "b-2": "b",
    app: null,
    "a-2": "a",
  };
  // An award with the value 1 counts as earned but has no usable time, so "recent" puts b-2 after
  // a-2 and before the locked ones.
  const EARNED: Record<string, number> = { "a-2": 1.8e12, "b-2": 1, lost: 1.9e12 }; // 1: no date
  const list = Object.keys(OWNERS).map((id) => ({ id }) as Award);
  const facts: AwardFacts = {
    games: [{ id: "a" }, { id: "b" }],
    gameOf: (id) => OWNERS[id] ?? null,
    at: (id) => EARNED[id],
    title: ({ id }) => (id === "app" ? "ź" : id),
    lang: "pl",
  };
  // Runs over `AWARD_SORTS` itself, so a newly added sort fails here until its expected order is
  // listed.
  const orders = AWARD_SORTS.map((by) => {
    const ids = orderAwards(list, by, facts).map(({ id }) => id);
    return `${by}: ${ids.join(" ")}`;
  });
  assert.deepEqual(orders, [
    "game: app a-1 a-2 b-1 b-2 lost",
    "earned: a-2 b-2 lost app a-1 b-1",
    "locked: app a-1 b-1 a-2 b-2 lost",
    "recent: lost a-2 b-2 app a-1 b-1",
    "name: a-1 a-2 b-1 b-2 lost app",
  ]);
});
