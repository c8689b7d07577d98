/*
 * Plays the mahjong page in a browser and compares it with the same engine run here. The engine
 * gives the test a daily deal's solution to click through, and builds nearly finished or stuck
 * sessions that are stored before the page opens. Each test then acts by mouse, touch or keys, and
 * reads the result from the page or its storage. Where a test asks for the clock, timers advance
 * through it, so steps that depend on time need a run or a wait before the check.
 */
import assert from "node:assert/strict";
import { daily } from "../../../src/core/days";
import { seeded } from "../../../src/game-kit/rules/draws";
import { MahjongEngineFactory } from "../../../src/games/mahjong/engine";
import { pageTest } from "../../browser";

const GAME = "games/mahjong/index.html";
const DAY = "2026-11-20";
const engine = MahjongEngineFactory();

/** A timed turtle with one pair left. */
function lastPair(elapsed: number) {
  const { solution, ...S } = engine.deal("turtle", seeded(1));
  // Removing pairs in the order of the solution never meets a blocked tile, so exactly the last
  // pair remains.
  for (const pair of solution.slice(0, -1)) engine.remove(S, ...pair);
  const s = { ...S, hints: 1, timed: true, daily: null, elapsed };
  return { "mahjong.session": { inProgress: true, s } };
}

/** A deal without a free pair and without a shuffle left. */
function stuck(seed = 1): object {
  // The deal and the reshuffles share one generator, so a seed gives the same board on every run.
  const draw = seeded(seed);
  const { solution: _, ...s } = engine.deal("small", draw);
  for (let shuffle = 0; shuffle < 3; shuffle++) engine.reshuffle(s, draw);
  // Each removal can free other tiles, so the pairs are asked for again after every step, and the
  // loop ends when none is left.
  for (let [pair] = engine.freePairs(s); pair; [pair] = engine.freePairs(s)) {
    engine.remove(s, ...pair);
  }
  // Taking the first pair each time may happen to clear the board. Such a deal is no use here, so
  // the next seed is tried until one gets stuck.
  return s.done ? stuck(seed + 1) : { "mahjong.session": { inProgress: true, s } };
}

pageTest(
  "the day's deal is cleared in two sittings, and paid as clean",
  { clock: true },
  async (visit) => {
    const { page, open, stored, clock } = visit;
    // Flattened, the solution is a list of tile indices in which neighbours form a pair: the first
    // four entries are two whole pairs. The indices also serve as element positions, even after
    // the page is reopened with those four gone.
    const order = engine.deal("medium", daily("mahjong", DAY).rng).solution.flat();
    await open(`${GAME}?daily=${DAY}`);
    for (const tile of order.slice(0, 4)) await page.locator(".mj-tile").nth(tile).click();
    await open(`${GAME}?daily=${DAY}`);
    // The clicks are made inside the page in one go, without a round trip for each tile.
    await page.locator(".mj-tile").evaluateAll((tiles: HTMLElement[], rest) => {
      for (const tile of rest) tiles[tile].click();
    }, order.slice(4));
    await clock.until(page.getByText("بردی"));
    assert.deepEqual(
      [await stored("app.coins"), await stored(`mahjong.session.daily.${DAY}`)],
      [26, null],
    );
  },
);

pageTest(
  "a hidden page uses up no time, and keys take the last pair for the speed bonus",
  { lang: "en", clock: true, stored: lastPair(599_000) },
  async ({ page, open, stored, clock }) => {
    const setHidden = (isHidden: boolean) =>
      page.evaluate((value) => {
        // Both properties are inherited and read-only, so own properties are put over them. They
        // must be configurable, or the second call could not redefine them. No event follows from
        // this, so it is dispatched by hand.
        Object.defineProperty(document, "hidden", { value, configurable: true });
        const state = value ? "hidden" : "visible";
        Object.defineProperty(document, "visibilityState", { value: state, configurable: true });
        document.dispatchEvent(new Event("visibilitychange", { bubbles: true }));
      }, isHidden);
    await open(GAME);
    await setHidden(true);
    // If this time counted, the timer would go from 599_000 to 999_000.
    await clock.run(400_000, 1000);
    await setHidden(false);
    assert.equal(await page.getByText("Time is up").count(), 0);
    for (const key of ["ArrowRight", "Enter", "ArrowLeft", "Space"]) await page.keyboard.press(key);
    await clock.until(page.getByText("+50"));
    assert.equal(await stored("app.coins"), 27);
  },
);

pageTest(
  "a stuck deal without a shuffle left isn't thrown away without asking",
  { lang: "en", clock: true, stored: { ...stuck() } },
  async ({ page, open, stored }) => {
    const press = (name: string) => page.getByRole("button", { name }).last().click();
    await open(GAME);
    await press("Hint");
    await page.getByText("Undo a few moves, or take a new deal.").waitFor();
    await press("New deal");
    await press("Cancel");
    assert.notEqual(await stored("mahjong.session"), null);
  },
);

pageTest(
  "zooming and panning pick no tile, and a tap still does",
  { lang: "en", seed: 1 },
  async (visit) => {
    const { page, open } = visit;
    await open(GAME);
    const tile = page.locator(".is-free").last();
    const before = await tile.boundingBox();
    assert.ok(before);
    const x = before.x + 10;
    const y = before.y + 10;
    await page.mouse.move(x, y);
    await page.keyboard.down("Control");
    await page.mouse.wheel(0, -300);
    await page.keyboard.up("Control");
    // The button shows up once the board is zoomed, so the tile is measured again only after that.
    await page.getByRole("button", { name: "Fit board" }).waitFor();

    const zoomed = await tile.boundingBox();
    assert.ok(zoomed);
    await page.mouse.move(zoomed.x + 20, zoomed.y + 20);
    await page.mouse.down();
    // The pointer goes from 20 right of the corner to 20 left of it. The board has to follow by
    // the same 40 pixels, and letting go must not select the tile underneath.
    await page.mouse.move(zoomed.x - 20, zoomed.y + 20);
    await page.mouse.up();
    assert.equal(Math.round(zoomed.x - ((await tile.boundingBox())?.x ?? 0)), 40);
    assert.equal(await page.locator(".is-sel").count(), 0);
    await tile.click();
    assert.equal(await page.locator(".is-sel").count(), 1);

    await page.getByRole("button", { name: "Hint" }).click(); // its pair is out of view
    await page.getByRole("button", { name: "Fit board" }).waitFor({ state: "hidden" });
  },
);

pageTest(
  "a double tap spends one of the three shuffles",
  { lang: "en", clock: true, hasty: true, touch: true },
  async ({ page, open, clock }) => {
    await open(GAME);
    const shuffle = page.getByText("Shuffle (3)");
    // The position is read once, so both taps land on the same spot whatever the first one
    // changes.
    const { x, y } = (await shuffle.boundingBox()) ?? assert.fail();
    // The second tap comes 150 ms after the first and must be ignored. Were both counted, the
    // label would reach 1 instead of 2.
    for (const gap of [150, 1000]) {
      await page.touchscreen.tap(x + 5, y + 5);
      await clock.run(gap);
    }
    await page.getByText("Shuffle (2)").waitFor();
  },
);
