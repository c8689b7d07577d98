/*
 * Saved climbs are put into storage so that each run begins just before the moment under test. The
 * first test bounces on the ground and reads the sideways speed from the session that is stored
 * when the page is hidden. The table further down lets the player fall to an ending, and checks
 * the title, the coins and the record of the day.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { HopEngineFactory } from "../../../src/games/hop/engine";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/hop/index.html";
const DAY = "2026-11-20";
const engine = HopEngineFactory();

/**
 * A climb in which the player is falling from a height, with nothing below but the ground and the
 * summit, if there is one.
 */
function falling(y: number, x: number, summit = 0) {
  // The climb is grown up to `y` first, so that a summit exists if one was asked for, and then the
  // platforms between are filtered out. The camera and the best height are set to match `y`; left
  // at their starting values, they would contradict the player's place.
  const S = engine.newGame(rng(1), summit);
  engine.grow(S, y);
  const plats = S.plats.filter(({ kind }) => kind === "base" || kind === "summit");
  return { ...engine.snapshot(S), plats, x, y, vy: 0, best: y, cam: y - 288, t: 90, top: y + 2000 };
}

/** Nothing but the ground, on which the player bounces for ever. */
const grounded = { ...falling(0, 180), cam: 0 };

pageTest(
  "the halves of the screen, keys and tilting steer, and nothing is held when the page comes back",
  {
    lang: "en",
    clock: true,
    stored: { ...savedRun("hop", grounded), "hop.prefs": { control: "tilt" } },
  },
  async ({ page, open, stored, clock }) => {
    /** Returns the sideways speed after a while. */
    const speed = async () => {
      // Hiding the page makes it store the run, which is the only way the speed is read here. It
      // also drops whatever is held, so the mouse button and the key that the test never releases
      // don't spoil the next reading.
      await clock.run(400, 100);
      await hideAndShow(page);
      return ((await stored("hop.session")) as { s: { vx: number } }).s.vx;
    };
    const tilt = (angle: number, reading: object) =>
      page.evaluate(
        ([value, init]) => {
          // The angle is a read-only property of the browser, so it is defined anew;
          // `configurable` lets the second call define it again.
          Object.defineProperty(screen.orientation, "angle", { value, configurable: true });
          dispatchEvent(new DeviceOrientationEvent("deviceorientation", init));
        },
        [angle, reading] as const,
      );
    await open(GAME);
    await page.keyboard.press("Space");
    // Tilt is the chosen control but no reading has arrived yet. The halves of the screen and the
    // keys must steer all the same.
    await clock.until(page.getByText("This device sends no tilt"), 100);

    await page.mouse.move(30, 500);
    await page.mouse.down();
    assert.equal(await speed(), -300);
    await page.keyboard.down("d");
    assert.equal(await speed(), 300);
    // With the screen upright `gamma` steers: 14 degrees give 150, half the speed of a held key.
    await tilt(0, { gamma: 14, beta: 40 });
    assert.equal(await speed(), 150);
    // With the screen turned to 270 degrees `beta` steers instead, and its sign is reversed: 40
    // gives full speed to the left, while `gamma` is nearly level.
    await tilt(270, { gamma: 2, beta: 40 });
    assert.equal(await speed(), -300);
  },
);

/**
 * Ten units of height make a metre, so 5000 reads as 500 m. The two dailies both start 100 above a
 * summit at 20,000 and differ only in `x`: at 0 the player misses it, at 180 he lands on it.
 */
const ends: [what: string, day: string | null, s: object, title: string, coins: number][] = [
  ["an endless climb pays by its height", null, falling(5000, 180), "Best: 500 m", 5],
  ["a daily that falls records nothing", DAY, falling(20_100, 0, 20_000), "You fell!", 1],
  [
    "the summit is the day's result",
    DAY,
    falling(20_100, 180, 20_000),
    "You reached the summit!",
    23,
  ],
];
for (const [what, day, s, title, coins] of ends) {
  pageTest(
    what,
    { lang: "en", clock: true, stored: savedRun("hop", s, day) },
    async ({ page, open, stored, clock }) => {
      await open(day ? `${GAME}?daily=${day}` : GAME);
      await page.keyboard.press("Space");
      const sheet = page.getByRole("dialog");
      await clock.until(sheet.getByText(title));
      // Of the three titles only that of the reached summit contains the word, so the endless
      // climb and the fall both expect no record of the day and a button to start over.
      const isWon = title.includes("summit");
      const { daily } = (await stored("app.stats")) as { daily: object };
      assert.equal(await stored("app.coins"), coins);
      assert.equal(DAY in daily, isWon);
      assert.equal(await sheet.getByRole("button", { name: "Start over" }).isVisible(), !isWon);
    },
  );
}
