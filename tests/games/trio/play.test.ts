/*
 * Plays the card game through its page while an engine in the test works out which cards to pick.
 * The daily test deals the same game as the page from the same seed and keeps both in step, trio
 * by trio. The other tests start from a seeded deal or from a stored session, to check mistakes,
 * the end of a deck and the refusal of a broken save.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { TrioEngineFactory } from "../../../src/games/trio/engine";
import { pageTest, type Visit } from "../../browser";

const PAGE = "games/trio/index.html";
const DAY = "2026-11-20";
const { newGame, take, trios } = TrioEngineFactory();

/**
 * Places are positions on the table, counted from 0, not card numbers. They are clicked one after
 * another, because a pick is judged once the third card is chosen.
 */
async function pick({ page }: Visit, places: number[]): Promise<void> {
  for (const place of places) await page.locator(".tr-card").nth(place).click();
}

pageTest(
  "a daily is played to its tenth trio, and only new cards are animated",
  { lang: "en", clock: true, stored: { "app.coins": 40 } },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    // The seed text must match the one the page uses for this day. Otherwise the places found here
    // would belong to another table.
    const game = newGame("short", rng(`tavrin|trio|${DAY}`));
    await open(`${PAGE}?daily=${DAY}`);
    for (let i = 0; i < 4; i++) await page.keyboard.press("h"); // the fourth has nothing to show
    // The three cards shown cost 30 coins together, 40 down to 10, and the fourth press takes
    // nothing.
    assert.deepEqual(
      [await page.locator(".tr-card--hint").count(), await stored("app.coins")],
      [3, 10],
    );
    // Two cards are chosen and then let go with Escape. If they stayed chosen, the first trio of
    // the loop would be judged with the wrong cards.
    await pick(visit, [0, 1]);
    await page.keyboard.press("Escape");
    await clock.run(61_000, 1000);
    await page.getByRole("timer").getByText("1:01").waitFor();

    while (!game.over) {
      const places = trios(game.table)[0];
      // Read before take, which changes the game in place. The drop in deck size is the number of
      // cards dealt, so it must equal the number of animated cards, down to 0 when no cards are
      // dealt.
      const left = game.deck.length;
      take(game, places);
      await pick(visit, places);
      assert.equal(await page.locator(".tr-card--in").count(), left - game.deck.length);
    }
    await clock.until(page.getByText("New record!"));
    assert.equal(await stored("app.coins"), 10 + 3); // one star
    const awards = Object.keys((await stored("app.achievements")) as object);
    assert.deepEqual(
      awards.filter((id) => id.startsWith("tri-")),
      ["tri-fast", "tri-daily"],
    );
  },
);

pageTest("keys pick cards, and a wrong pick is counted", { lang: "en", seed: 1 }, async (visit) => {
  const { page, open, stored } = visit;
  await open(PAGE);
  const { table } = (await stored("trio.session")) as { table: number[] };
  // Guards the premise of the test: if the first three cards were a trio, the keys below would
  // score instead of making a mistake.
  assert.notDeepEqual(trios(table)[0], [0, 1, 2]);
  for (const key of ["ArrowUp", "Space", "ArrowRight", "Enter", "ArrowRight", "Space"]) {
    await page.keyboard.press(key);
  }
  await page.getByText("Mistakes: 1").waitFor();
  assert.equal(await page.getByRole("button", { pressed: true }).count(), 0);
});

/**
 * The end of a full deck. With 25 trios found, 25 × 3 + 6 on the table makes 81 cards. With 3
 * found the sum is 9 + 6 = 15, so cards are missing and the save must be refused.
 */
const spent = {
  mode: "deck",
  deck: [],
  table: [0, 1, 3, 4, 9, 10],
  mistakes: 0,
  hints: 0,
  daily: null,
};

pageTest(
  "a saved game without a trio left is counted",
  { lang: "en", clock: true, stored: { "trio.session": { ...spent, found: 25, elapsed: 9000 } } },
  async ({ page, open, clock, stored }) => {
    await open(PAGE);
    await clock.until(page.getByText("Done!"));
    assert.equal(await stored("app.coins"), 20);
  },
);

pageTest(
  "a saved game with missing cards is replaced by a new deal",
  { lang: "en", stored: { "trio.session": { ...spent, found: 3 } } },
  async ({ page, open }) => {
    await open(PAGE);
    await page.getByText("Found: 0 of 10").waitFor();
  },
);
