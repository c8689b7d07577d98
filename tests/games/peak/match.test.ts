/*
 * Sets up exact positions and checks what the player is told before and after a card is played,
 * how taps choose a card, and what a won daily pays. The engine builds the positions, so hands,
 * table and pile fit together as in a real match. The daily test runs twice, once for a day not
 * yet won and once for a day with an earlier win.
 */
import assert from "node:assert/strict";
import { takeOut } from "../../../src/game-kit/rules/pack";
import { PeakEngineFactory } from "../../../src/games/peak/engine";
import { awardsOf, pageTest } from "../../browser";
import { savedMatch, statusOf, tapCard } from "../../card-match";

const engine = PeakEngineFactory();
const GAME = "games/peak/index.html";
const DAY = "2026-11-04";

function position(hands: number[][], table: number[]) {
  const pile = engine.deck();
  // Cards in hands and on the table must leave the pile, or they would exist twice. A 0 stands for
  // an empty place on the table and takes nothing out.
  for (const face of [...hands.flat(), ...table]) if (face) takeOut(pile, face);
  return { ...engine.make(hands, pile, table), moves: 9 };
}

pageTest(
  "the preview shows which cards fall and which add up; the fallen card's ghost disappears",
  {
    lang: "en",
    clock: true,
    motion: true,
    stored: savedMatch("peak", { S: position([[5, 5, 9], [20], [2], [2]], [7, 5, 5, 14]) }),
  },
  async ({ page, open, clock }) => {
    await open(GAME);
    assert.equal(await statusOf(page), "Your 7 stayed up and leaves with no new card");
    await tapCard(page, "9");
    assert.equal(await statusOf(page), "Worth 9 · nothing falls");
    await page.keyboard.press("ArrowLeft");
    // The 5 joins the two 5s on the table: 5 × 3 = 15, which is more than the 14 at spot 3, so
    // that one falls. The 9 has no partner and beats nothing but lower cards, and none of those
    // falls.
    assert.equal(await statusOf(page), "Worth 15 · 1 falls");
    assert.equal(await page.locator(".pk-me .pk-val").textContent(), "5×3 = 15");
    assert.equal(await page.locator(".pk-spot--pair").count(), 2);
    assert.equal(await page.locator(".pk-spot--fall").getAttribute("data-spot"), "3");
    await page.keyboard.press("Enter");
    // The 20 in the second hand is higher than 15, so the player's card can be beaten in the same
    // round.
    await clock.until(page.getByText("Your card fell; you drew a new one"));
    await clock.until(async () => (await page.locator(".pk-ghost").count()) === 0);
  },
);

pageTest(
  "of two equal cards, the tapped one is highlighted, and a double tap plays neither",
  {
    lang: "en",
    clock: true,
    hasty: true,
    stored: savedMatch("peak", { S: position([[5, 5, 9], [20], [2]], [0, 0, 0]) }),
  },
  async ({ page, open }) => {
    await open(GAME);
    const cards = page.locator(".pk-hand button");
    await cards.nth(1).click();
    // The clicks go straight to the button, not through tapCard, and follow each other without a
    // wait. All three cards must still be in the hand, with the second 5 chosen and the first one
    // not.
    await cards.nth(1).click();
    const pressed = await cards.evaluateAll((all) => all.map((card) => card.ariaPressed));
    assert.deepEqual(pressed, ["false", "true", "false"]);
  },
);

/**
 * The player holds a single 20, so playing it empties the hand. The daily test takes the match out
 * of this object and stores it under the key of its day.
 */
const lastCard = savedMatch("peak", { daily: DAY, S: position([[20], [2, 2], [3, 3]], [0, 0, 0]) });

// A day that already has a result for this game pays a fifth: 20 / 5 = 4.
for (const [done, coins] of [
  [{}, 20],
  [{ [DAY]: { peak: { at: 1, label: "earlier" } } }, 4],
] as const) {
  pageTest(
    `a won daily pays ${coins} coins, even if a new game cuts off its result`,
    {
      lang: "en",
      clock: true,
      stored: {
        [`peak.session.daily.${DAY}`]: lastCard["peak.session"],
        "app.stats": { daily: done },
      },
    },
    async (visit) => {
      const { page, open, clock, stored } = visit;
      await open(`${GAME}?daily=${DAY}`);
      await tapCard(page, "20");
      await tapCard(page, "20");
      await clock.until(page.getByText("You reached the peak!"));
      // The event is sent to the button directly, so the click doesn't wait for the button to be
      // uncovered.
      await page.getByLabel("New game").dispatchEvent("click");
      await clock.run(3000);
      // Three seconds are enough for a late result to open, and it must not appear over the new
      // deal. The pay and the awards still have to arrive.
      assert.equal(await page.getByRole("dialog").count(), 0);
      assert.equal(await page.locator(".pk-hand").textContent(), "2235613");
      assert.equal(await stored("app.coins"), coins);
      assert.deepEqual(await awardsOf(visit, "pk"), ["pk-daily", "pk-win"]);
    },
  );
}
