/*
 * Klondike is played in the page with real clicks, drags, taps and keys, and judged by the saved
 * game. For a whole win, `play` lets the engine solve a copy of the deal and repeats each move on
 * the page and on that copy, which must stay in step, because the copy tells where every card
 * lies. The other tests are about timing and focus: taps in quick succession, a card in flight
 * under the mouse, and Enter with or without a marked pile.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { daily } from "../../../src/core/days";
import { KlondikeEngineFactory } from "../../../src/games/klondike/engine";
import type { Klondike } from "../../../src/games/klondike/position";
import { pageTest } from "../../browser";

const engine = KlondikeEngineFactory();
const DAY = "2026-11-04";

type Point = [x: number, y: number];

/** A point near the top edge of an element, where a column's card isn't covered by the next one. */
async function grip(page: Page, selector: string, i: number): Promise<Point> {
  // The index picks among all matches in the page. For cards it is the card's own number, so this
  // relies on the card elements standing in that order.
  const box = await page.locator(selector).nth(i).boundingBox();
  assert.ok(box);
  return [box.x + box.width / 2, box.y + 6];
}

/** Plays the solver's moves with the mouse, until the game finishes itself or `steps` are made. */
async function play(page: Page, game: Klondike, steps = Number.POSITIVE_INFINITY): Promise<void> {
  // The path is worked out once, from the position `game` has on entry. Called again after 40
  // moves, it solves what is left.
  const { path } = engine.solve(game, engine.SOLVE_LIMIT);
  assert.ok(path);
  for (const step of path.slice(0, steps)) {
    // From here the page plays the rest by itself, and a further drag would meet cards that are
    // already moving.
    if (engine.canFinish(game)) return;
    // An empty step means a draw from the stock, which is the first slot.
    if (!step) {
      await page.mouse.click(...(await grip(page, ".kl-slot", 0)));
      engine.drawStock(game);
      continue;
    }
    // Only the first of the moved cards is gripped; those lying on it come along.
    const [card] = engine.cardsAt(game, step.src) ?? [];
    // Slots are numbered in one row: the foundations begin at 2 and the columns at 6, so column 3
    // is slot 9.
    const { dst } = step;
    // a card dropped on any foundation goes to its own
    const slot = dst.k === "found" ? 2 : 6 + dst.col;
    const column = dst.k === "found" ? [] : game.tab[dst.col];
    // A filled column covers its slot, so the drop goes onto its last card, and only an empty
    // column is aimed at by slot.
    const onto = column.length
      ? await grip(page, ".kl-card", column[column.length - 1])
      : await grip(page, ".kl-slot", slot);
    await page.mouse.move(...(await grip(page, ".kl-card", card)));
    await page.mouse.down();
    await page.mouse.move(...onto, { steps: 2 });
    await page.mouse.up();
    // The copy follows the page after each drag. Without this the next grip would look for its
    // target where it no longer is.
    engine.move(game, step.src, dst);
  }
}

pageTest("the day's deal is won with the mouse, in two sittings", { lang: "en" }, async (visit) => {
  const { page, open, stored } = visit;
  const address = `games/klondike/index.html?daily=${DAY}`;
  const game = engine.dailyDeal(daily("klondike", DAY).rng);
  await open(address);
  await play(page, game, 40);
  // Opening the address again loads the page anew, so the second sitting has to continue from the
  // saved game.
  await open(address);
  await play(page, game);
  await page.getByText("You won").waitFor();
  assert.equal(await stored("app.coins"), 22);
  assert.equal(await stored(`klondike.session.daily.${DAY}`), null);
  await open(address);
  await page.getByText("Done today").waitFor();
});

const PLAYER = { lang: "en", clock: true, hasty: true } as const;

pageTest("a double tap sends one card away, not two", PLAYER, async (visit) => {
  const { page, open, stored, clock } = visit;
  // Both aces lie face up in one column, the second on the first. When the upper one leaves, the
  // same point of the screen is over the lower one.
  const [aceOfClubs, aceOfDiamonds, ...stock] = Array.from({ length: 52 }, (_, card) => card);
  const s = {
    ...engine.deal(Math.random, 1),
    tab: [[aceOfClubs, aceOfDiamonds], [], [], [], [], [], []],
    down: [0, 0, 0, 0, 0, 0, 0],
    stock,
  };
  // The script runs before the page's own at each load, so the session is there when the game
  // looks for it.
  await page.addInitScript((session) => {
    localStorage.setItem("tavrin.klondike.session", session);
  }, JSON.stringify({ s }));
  await open("games/klondike/index.html");
  const found = async () => ((await stored("klondike.session")) as { s: Klondike }).s.found;
  const at = await grip(page, ".kl-card", aceOfDiamonds);
  // Each pause comes after its click. The second click, 100 ms after the first, must move nothing;
  // the third, 500 ms later, is a new one and sends the other ace.
  for (const [rest, sent] of [
    [100, [0, 1, 0, 0]],
    [500, [0, 1, 0, 0]],
    [0, [1, 1, 0, 0]],
  ] as const) {
    await page.mouse.click(...at);
    assert.deepEqual(await found(), sent);
    await clock.run(rest);
  }
});

pageTest("quick taps on the stock all draw", { ...PLAYER, touch: true }, async (visit) => {
  const { page, open, stored, clock } = visit;
  await open("games/klondike/index.html");
  const at = await grip(page, ".kl-slot", 0);
  // The gaps are as short as 160 ms, yet no tap may be swallowed as the second half of a double
  // one. A new deal leaves 24 cards in the stock, so twenty draws never have to turn it over.
  for (let taps = 0; taps < 20; taps++) {
    await page.touchscreen.tap(...at);
    await clock.run([160, 250, 330][taps % 3]);
  }
  assert.equal(((await stored("klondike.session")) as { s: Klondike }).s.waste.length, 20);
});

pageTest(
  "a click on the stock draws, even if a card was flying over it when the button was pressed",
  { ...PLAYER, motion: true },
  async (visit) => {
    const { page, open, stored, clock } = visit;
    await open("games/klondike/index.html");
    await clock.run(2000);
    const flights = (act: "pause" | "finish") =>
      page.evaluate((name) => document.getAnimations().map((flight) => flight[name]()), act);
    await flights("finish"); // of the deal
    await page.mouse.click(...(await grip(page, ".kl-slot", 0)));
    // The drawn card is frozen as it leaves the stock, so the button is pressed on the card and
    // released over the stock. A browser then sends the click to an ancestor of both and not to
    // the slot, and the draw must happen all the same: two cards in all.
    await flights("pause");
    await page.mouse.down();
    await flights("finish");
    await page.mouse.up();
    assert.equal(((await stored("klondike.session")) as { s: Klondike }).s.waste.length, 2);
  },
);

pageTest("Enter acts on a pile only while it is marked", PLAYER, async (visit) => {
  const { page, open, stored } = visit;
  await open("games/klondike/index.html");
  // Enter is pressed three times in this test but a single card is drawn: by the second press,
  // after the arrow has marked a pile. The click on the bare table takes the mark away before the
  // third.
  for (const key of ["Enter", "ArrowRight", "Enter"]) await page.keyboard.press(key);
  await page.mouse.click(20, 700); // an empty place of the table
  await page.keyboard.press("Enter");
  assert.equal(((await stored("klondike.session")) as { s: Klondike }).s.waste.length, 1);
});
