/*
 * Builds cars in chosen states with the engine, stores them as saved runs and lets the page carry
 * on from there, so no test has to drive for kilometres to see an ending. Space sets a restored
 * run going, and the test clock moves it. Endings are judged by the result sheet, the coins and
 * the stored records. To look into a ride that is still going on, a test hides and shows the page
 * first and then reads the session.
 */
import assert from "node:assert/strict";
import type { Run } from "../../../src/games/ridavivor/drive";
import { RidavivorEngineFactory } from "../../../src/games/ridavivor/engine";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/ridavivor/index.html";
const DAY = "2026-11-20";
const { newGame, snapshot, world, ANCH } = RidavivorEngineFactory();

/** A run that has already reached the distance `best`, with the car back at the start. */
const after = (best: number, finish: number, change: Partial<Run> = {}) =>
  Object.assign(newGame(1, finish), { best, t: 100, ...change } satisfies Partial<Run>);

/** Moves the wheels to where the body now is. */
function assembled(S: Run): Run {
  // `after` changes the body alone, so without this step the wheels would stay where `newGame` put
  // them, away from a car that is upside down or in the air.
  S.wh.forEach((wheel, i) => {
    [wheel.x, wheel.y] = world(S, ANCH[i]);
  });
  return S;
}

/** A car on its back. */
const crashed = (best: number, finish: number) =>
  assembled(after(best, finish, { a: Math.PI, y: 1.3, coins: 16 }));

interface End {
  what: string;
  S: Run;
  /**
   * Puts the run into that day's slot, and opens the page for that day.
   */
  day?: string;
  /** The bot's run, in a race. */
  b?: Run;
  stored?: object;
  seen: string[];
  coins: number;
}

/**
 * This day is already won, so the 2 + 6 + 8 = 16 coins of the same ride shrink to a fifth: 3,
 * rounded down.
 */
const done = { daily: { [DAY]: { ridavivor: { label: "1000 m", win: true } } } };
/**
 * The sums start with 2 and then add the distance, which fits a coin per 150 m, rounded down: 14
 * for 2100 m, 6 for 1000 m. The 16 coins that a crashed car has picked up add 2, two new
 * kilometres 10, a daily's flag 8 and a won race 5.
 */
const ends: End[] = [
  {
    what: "a free ride pays its distance, its coins and each new kilometre",
    S: crashed(2100, 0),
    seen: ["Head first into the hill!", "Best: 2100 m"],
    coins: 2 + 14 + 2 + 10,
  },
  {
    what: "a daily counts when its flag is reached",
    S: after(1000, 1000),
    day: DAY,
    seen: ["You reached the flag!", "Tries"],
    coins: 2 + 6 + 8,
  },
  {
    what: "a daily that was done before pays a fifth",
    S: after(1000, 1000),
    day: DAY,
    stored: { "app.stats": done },
    seen: ["You reached the flag!"],
    coins: 3,
  },
  {
    what: "a daily that ends before its flag only counts as a try",
    S: crashed(900, 1000),
    day: DAY,
    seen: ["Head first into the hill!", "Start over"],
    coins: 1,
  },
  {
    what: "the first at the flag wins the race",
    S: after(1500, 1500),
    b: after(1480, 1500),
    seen: ["You beat the bot!", "1:40.0"],
    coins: 2 + 10 + 5,
  },
  {
    what: "the bot finishes its race when the player is out, and its time is shown",
    S: crashed(300, 1500),
    b: after(0, 1500, { t: 0 }),
    seen: ["Head first into the hill!", "300 m", "Bot’s time · Medium", "1:59.2"],
    coins: 2 + 2 + 2,
  },
];

for (const { what, S, day = null, b, stored: more, seen, coins } of ends) {
  // `savedRun` gives an object with one entry. Its key is needed again below, to check that the
  // slot is empty after the ride.
  const [[key, run]] = Object.entries(savedRun("ridavivor", snapshot(S), day));
  const saved = { [key]: { ...run, b: b && snapshot(b), lv: "medium" }, ...more };
  pageTest(what, { lang: "en", clock: true, stored: saved }, async ({ page, open, ...visit }) => {
    await open(day ? `${GAME}?daily=${day}` : GAME);
    await page.keyboard.press("Space");
    const sheet = page.getByRole("dialog");
    for (const text of seen) await visit.clock.until(sheet.getByText(text, { exact: true }));
    assert.equal(await visit.stored("app.coins"), coins);
    assert.equal(await visit.stored(key), null);
    const { daily } = (await visit.stored("app.stats")) as { daily: object };
    // Both conditions are needed: a free ride has finish 0, so its distance alone would pass for a
    // reached flag.
    assert.equal(DAY in daily, day !== null && S.best >= S.finish);
    // The bot's remaining race is worked out to show its time, but its distance on the page
    // mustn't jump to the flag.
    assert(await page.getByText("Bot: 1500 m").isHidden(), "the bot stays where it was");
  });
}

pageTest(
  "a race starts once its road has been tested, and sliding a finger across changes the pedal",
  { lang: "en", clock: true, seed: 1, stored: { "ridavivor.prefs": { mode: "race" } } },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.mouse.move(370, 800); // below the road, where its halves still work as pedals
    await page.mouse.down();
    await clock.until(page.getByText(/Bot: [1-9]/));
    await page.mouse.move(20, 800);
    await clock.run(3000);
    await hideAndShow(page);
    const { s } = (await stored("ridavivor.session")) as { s: Run };
    // The distance shows that the car drove forward first, and the negative speed that it then
    // went backward, though the finger was never lifted.
    assert(s.best > 1 && s.vx < -1);
  },
);

/**
 * The turn lacks 0.305 radians. At 0.5 radians a second that takes about 0.6 s, so the award must
 * still be hidden after 200 ms.
 */
const flying = assembled(after(100, 0, { y: 3, air: 1, spin: 2 * Math.PI - 0.305, w: 0.5 }));
pageTest(
  "a full turn in the air counts once the car has landed",
  { lang: "en", clock: true, stored: savedRun("ridavivor", snapshot(flying)) },
  async ({ page, open, clock }) => {
    const award = page.getByText("Full turn");
    await open(GAME);
    await page.keyboard.press("Space");
    await clock.run(200);
    assert(await award.isHidden());
    await clock.until(award);
  },
);

const stranded = snapshot(after(600, 0, { fuel: 0, fuelOut: true }));
// Buying fuel leaves 40 - 15 = 25 coins. Ending the ride pays 2 + 4 for its 600 m, which makes 46.
for (const [what, button, answer, coins] of [
  ["buy some", "Fuel · 15 coins", "A quarter tank added", 25],
  ["end the ride, and are paid", "Start over", "Out of fuel!", 46],
] as const) {
  pageTest(
    `players with enough coins may stand without fuel until they ${what}`,
    {
      lang: "en",
      clock: true,
      stored: { "app.coins": 40, ...savedRun("ridavivor", stranded) },
    },
    async ({ page, open, stored, clock }) => {
      await open(GAME);
      await page.keyboard.press("Space");
      // Nobody chooses for five seconds, and the button has to be there still.
      await clock.run(5000, 50);
      await page.getByRole("button", { name: button }).click();
      await clock.until(page.getByText(answer));
      assert.equal(await stored("app.coins"), coins);
    },
  );
}

pageTest(
  "changing the weather asks before it ends a ride; Cancel keeps both as they were",
  { lang: "en", clock: true, stored: savedRun("ridavivor", snapshot(after(600, 0))) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Settings" }).click();
    await page.getByRole("tab", { name: "Snowy" }).click();
    await page.getByRole("button", { name: "OK" }).click();
    await clock.until(page.getByText("This cannot be undone."));
    await page.getByRole("button", { name: "Cancel" }).click();
    await hideAndShow(page);
    const { s } = (await stored("ridavivor.session")) as { s: Run };
    const prefs = (await stored("ridavivor.prefs")) as { scene: string };
    // A distance of 600 m or more shows that it is the same ride, and “sun” that the weather
    // picked before Cancel wasn't kept.
    assert.deepEqual([s.best >= 600, prefs.scene], [true, "sun"]);
  },
);

pageTest(
  "a car is bought once, and can be driven right away",
  { lang: "en", clock: true, stored: { "app.coins": 300 } },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Settings" }).click();
    const buy = page.getByRole("button", { name: "Buy the Jeep?" });
    await buy.click();
    // The question that follows has a button of the same name. A locator is looked up anew for
    // each click, so `last()` now finds the one that confirms.
    await buy.last().click();
    await clock.until(page.getByText("The Jeep is yours"));
    await page.getByRole("button", { name: "OK" }).click();
    await clock.run(500);
    await page.keyboard.down("ArrowRight");
    await clock.run(2000);
    await hideAndShow(page);
    const { s } = (await stored("ridavivor.session")) as { s: Run };
    assert.deepEqual(
      [s.car, await stored("app.coins"), await stored("ridavivor.cars")],
      ["jeep", 0, ["buggy", "jeep"]],
    );
  },
);
