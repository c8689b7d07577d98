/*
 * Checks Senet matches from the throw to the pay. The daily is played from its first throw, with
 * expected sticks computed from the same seed as the page's; the other tests store a board close
 * to its end. Pages are reopened right after a move to show that its outcome was stored at once,
 * not when an animation or a sheet was over.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import type { Match } from "../../../src/games/senet/match";
import { newGame, sticks } from "../../../src/games/senet/rules";
import { pageTest } from "../../browser";

const PAGE = "games/senet/index.html";
const DAY = "2026-11-20";
const EN = { lang: "en", clock: true } as const;

pageTest(
  "the daily uses the day's throws, and can be played to its end with the keyboard",
  EN,
  async (visit) => {
    const { page, clock } = visit;
    const saved = async () =>
      ((await visit.stored(`senet.session.daily.${DAY}`)) as { g: Match } | null)?.g;
    await visit.open(`${PAGE}?daily=${DAY}`);
    await page.getByRole("button", { name: "Throw", exact: true }).click();
    await visit.open(`${PAGE}?daily=${DAY}`);
    assert.deepEqual((await saved())?.sticks, sticks(rng(`tavrin|senet|${DAY}|0`)));
    // A finished match leaves no session, so `saved()` ends the loop. The limit of 400 turns a
    // match that hangs into a failure at the heading below.
    for (let round = 0; round < 400 && (await saved()); round++) {
      await page.evaluate(() => {
        for (const key of ["t", "ArrowLeft", "Enter"]) {
          dispatchEvent(new KeyboardEvent("keydown", { key }));
        }
      });
      await clock.run(1200, 100);
    }
    await clock.until(page.getByRole("heading", { name: /You (won|lost)/ }));
    const isWon = await page.getByRole("heading", { name: "You won" }).isVisible();
    assert.equal(Number(await visit.stored("app.coins")), isWon ? 20 : 12);
  },
);

for (const [mode, wet, coins, awards] of [
  ["bot", [0, 2], 20, ["snt-dry", "snt-hard", "snt-win"]],
  ["bot", [1, 0], 20, ["snt-hard", "snt-win"]],
  ["two", [0, 0], 8, []],
] as const) {
  // Light (0) has its last piece on square 30, index 29, and dark (1) has one on index 3. With
  // four off on each side that makes five pieces each, and the stored roll of 1 takes light's last
  // one off.
  const b = Array.from({ length: 30 }, (_, i) => (i === 29 ? 0 : i === 3 ? 1 : -1));
  const g = {
    mode,
    level: "hard",
    daily: null,
    S: { ...newGame(), b, off: [4, 4], wet, roll: 1, throws: 90 },
  };
  pageTest(
    `a win (${mode}, falls ${wet}) is paid even if the page is left before its result sheet`,
    { ...EN, stored: { "senet.session": { inProgress: true, at: Date.parse(DAY), g } } },
    async (visit) => {
      await visit.open(PAGE);
      await visit.page.getByRole("button", { name: "Square 30 · light" }).click();
      // Reopened at once, so the result sheet has had no time to do the paying.
      await visit.open(PAGE);
      const won = Object.keys(((await visit.stored("app.achievements")) ?? {}) as object);
      assert.deepEqual(won.filter((id) => id.startsWith("snt-")).sort(), awards);
      assert.equal(Number(await visit.stored("app.coins")), coins);
    },
  );
}

/**
 * Light's last piece is again on square 30, but seed 5 throws a 3, which can't move it, unlike the
 * 1 in the test above.
 */
const b = Array.from({ length: 30 }, (_, i) => (i === 29 ? 0 : i < 4 ? 1 : -1));
const stuck = { mode: "bot", level: "easy", daily: null, S: { ...newGame(), b, off: [4, 1] } };
pageTest(
  "the note about a throw without a move stays until the player throws again",
  {
    ...EN,
    seed: 5,
    stored: { "senet.session": { inProgress: true, at: Date.parse(DAY), g: stuck } },
  },
  async ({ page, clock, open }) => {
    await open(PAGE);
    const throwButton = page.getByRole("button", { name: "Throw", exact: true });
    await throwButton.click();
    // The button is enabled again once the turn is back with the player; the note has to outlast
    // the bot's move.
    await clock.until(() => throwButton.isEnabled());
    await page.getByRole("status").getByText("You: 3, no move").waitFor();
  },
);
