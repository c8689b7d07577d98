/*
 * Each run is restored with its ship just above a pad, so that a landing or a crash comes within
 * moments. One test goes on from a landing to the next pad, steers there with two touches at once,
 * and lets the ship fall to its end; the others finish the third pad of a daily. Pads are built by
 * the same engine as in the game, and the coins show what the run was worth.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { drawSeed } from "../../../src/game-kit/rules/draws";
import { LanderEngineFactory } from "../../../src/games/lander/engine";
import type { Ship } from "../../../src/games/lander/flight";
import type { Level } from "../../../src/games/lander/ground";
import { pageTest } from "../../browser";
import { hideAndShow } from "../runs";

const GAME = "games/lander/index.html";
const DAY = "2026-11-20";
const engine = LanderEngineFactory();

/** A run whose ship is about to touch pad `n`. */
function saved(L: Level, n: number, daily: string | null, how: Partial<Ship> = {}) {
  // The ship is centred over the pad, 1.7 above it and without sideways speed, so it lands if left
  // alone. `how` is spread last and can spoil that, as the downward speed of 4 does for the crash.
  // One landing fewer than the pad's number is recorded, since this pad is still to come.
  const s = engine.snapshot({
    ...engine.ship(L),
    x: L.pad.cx,
    y: L.pad.y + 1.7,
    vx: 0,
    t: 9,
    ...how,
  });
  const run = { inProgress: true, at: 1, s, n, score: 200, landings: n - 1, tries: 2, daily };
  return { [daily ? `lander.session.daily.${daily}` : "lander.session"]: run };
}

pageTest(
  "after a landing the next pad is flown with two thumbs, and its crash pays the run",
  { lang: "en", clock: true, touch: true, stored: saved(engine.newLevel(1, 2), 2, null) },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    await page.keyboard.press("Enter");
    await clock.until(page.getByText("Feather landing! "));
    // Neither of these keys may skip the landing: the prompt must still come, and the run must go
    // on to pad 3.
    await page.keyboard.press("Enter");
    await page.keyboard.press("Control+r");
    await clock.until(page.getByText("Tap for the next pad."), 100);
    await page.locator(".ln-canvas").tap();
    await page.getByText("Pad 3").waitFor();

    const box = await page.locator(".ln-canvas").boundingBox();
    assert(box);
    const device = await page.context().newCDPSession(page);
    // Two fingers are down together, at a tenth and at nine tenths of the width. Each needs its
    // own `id`, or they would count as one.
    const touchPoints = [0.1, 0.9].map((share, id) => ({
      id,
      x: box.x + share * box.width,
      y: box.y + 200,
    }));
    await device.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
    await clock.run(400);
    // Hiding the page stores the run in mid-flight. By then the ship must have both turned and
    // burnt fuel, so neither touch was lost to the other.
    await hideAndShow(page);
    const { s } = (await stored("lander.session")) as { s: Ship & { fuel0: number } };
    assert(s.a < -0.5 && s.fuel < s.fuel0 - 0.25);

    // Nobody steers any more, so the ship comes down by itself and crashes.
    await clock.until(page.getByText("Pads landed"), 100);
    assert.equal(await stored("lander.session"), null);
    assert.equal(await stored("app.coins"), 6);
  },
);

/**
 * The three seeds come from one stream of draws, so the third pad is right only when the first two
 * are drawn before it, in the order of `DAILY`.
 */
const draws = rng(`tavrin|lander|${DAY}`);
const [, , lastPad] = engine.DAILY.map((level) => engine.newLevel(drawSeed(draws), level));

for (const [what, how, title, coins] of [
  ["won on its third pad", {}, "All three pads landed!", 16],
  ["lost by a crash", { vy: -4 }, "Tries", 1],
] as const) {
  pageTest(
    `a daily is ${what}`,
    { lang: "en", clock: true, stored: saved(lastPad, 3, DAY, how) },
    async ({ page, open, clock, stored }) => {
      await open(`${GAME}?daily=${DAY}`);
      await page.getByText("Pad 3 of 3").waitFor();
      await page.keyboard.press("Enter");
      await clock.until(page.getByText(title), 100);
      assert.equal(await stored("app.coins"), coins);
    },
  );
}
