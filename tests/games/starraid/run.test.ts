/*
 * Checks a raid from stored runs: first the passage from a won stage to the next and back to an
 * empty campaign, then steering by touch. The game advances in clock steps of 100 ms, and its
 * state is read from the stored session. In the second test the page is hidden and shown before
 * that read, which also leaves the game waiting for a tap.
 */
import assert from "node:assert/strict";
import type { Campaign } from "../../../src/games/starraid/campaign";
import type { Raid } from "../../../src/games/starraid/raid";
import { facingFlagship } from "../../../src/games/starraid/test-raids";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/starraid/index.html";

pageTest(
  "a won stage pays, opens the next one with the same ship, and starting over clears everything",
  {
    lang: "en",
    clock: true,
    stored: {
      ...savedRun("starraid", { ...facingFlagship(4), foes: [] }),
      "starraid.camp": { v: 1, unlocked: 4 },
    },
  },
  async ({ page, open, stored, clock }) => {
    // Reads storage on each call, so the check at the end sees the campaign after the reset.
    const camp = async () => (await stored("starraid.camp")) as Campaign;
    await open(GAME);
    await page.keyboard.press("Enter");
    await clock.until(page.getByRole("dialog").getByText("Stage 4 cleared"), 100);
    assert.equal(await stored("app.coins"), 16);
    await page.getByRole("button", { name: "Next stage" }).click();
    await clock.run(3500, 100);
    const { s } = (await stored("starraid.session")) as { s: Raid };
    assert.deepEqual([s.stage, s.up], [5, { wl: 3, rf: 2, sh: 1 }]);

    await page.getByRole("button", { name: "Stages" }).click();
    assert(await page.getByRole("button", { name: "Dark Nebula" }).isDisabled());
    await page.getByRole("button", { name: "Start over" }).click();
    await clock.run(500, 100);
    // One click isn't enough: a second button of the same name has to be pressed before the
    // campaign and the run are cleared.
    await page.getByRole("button", { name: "Start over" }).click();
    assert.deepEqual([(await camp()).unlocked, await stored("starraid.session")], [1, null]);
  },
);

pageTest(
  "a finger steers by sliding, even after a second one, and the ship turns back from a wall at once",
  { lang: "en", clock: true, stored: savedRun("starraid", facingFlagship(1)) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    const { width } = (await page.locator(".sr-canvas").boundingBox()) ?? assert.fail();
    // Finger 7 steers throughout, and finger 8 comes and goes without taking over. Sliding to 300
    // pushes the ship against the wall; sliding back to 200 must move it by 100 at once, without
    // first using up the distance it was pushed too far. The expected 242 is thus 100 back from a
    // limit of 342.
    for (const [type, x, pointerId] of [
      ["pointerdown", 0, 7],
      ["pointerdown", 100, 8],
      ["pointerup", 100, 8],
      ["pointermove", 300, 7],
      ["pointermove", 200, 7],
    ] as const) {
      await page.dispatchEvent(".sr-canvas", type, {
        pointerId,
        pointerType: "touch",
        clientX: (x * width) / 360,
      });
    }
    await clock.run(500, 100);
    await hideAndShow(page);
    const { s } = (await stored("starraid.session")) as { s: Raid };
    assert(Math.abs(s.p.x - 242) < 2 && s.shots > 0);
    assert(await page.getByText("Tap to go on").isVisible());
  },
);
