/*
 * The tests throw in a match between two gorillas by key, slingshot, dials and joystick, and check
 * the stored aims, rounds and pay. For a sure hit, aimedMatch() asks the engine for the best aim
 * and stores it as the left side's last throw, which Space then repeats. The other throws are
 * judged by the angle and power they leave in the session, so it doesn't matter where they land.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { GorillasEngineFactory, type Match } from "../../../src/games/gorillas/engine";
import { pageTest, type Visit } from "../../browser";
import { setHidden } from "../../hidden";
import { earned, pressKeys, savedMatch } from "../matches";
import { dragBoard } from "../throws";

const GAME = "games/gorillas/index.html";
const engine = GorillasEngineFactory();

/** A match in which the left gorilla's stored aim hits. */
function aimedMatch(score: number[]): Match {
  // A fixed seed gives the same city each time, so the aim found for it below stays right.
  const M = { ...engine.match(rng(1)), score, throws: [2, 2], round: 3 };
  const { angle, power } = engine.best(M.city, 0);
  M.last[0] = { angle, power };
  return M;
}

/**
 * Needs a stored match; with no session this throws instead of giving undefined.
 */
const saved = async ({ stored }: Visit) =>
  ((await stored("gorillas.session")) as { g: { M: Match } }).g.M;

pageTest(
  "a first throw that hits wins the last round",
  {
    lang: "en",
    clock: true,
    stored: savedMatch("gorillas", "g", { level: "hard", M: aimedMatch([2, 0]) }),
  },
  async (visit) => {
    await visit.open(GAME);
    await pressKeys(visit, "Space");
    await visit.clock.until(visit.page.getByText("You won"));
    const awards = ["gor-hard", "gor-sharp", "gor-win"];
    assert.deepEqual(await earned(visit, "gor"), { coins: 20, awards });
  },
);

pageTest(
  "the next round is dealt once, whenever the page is hidden",
  {
    clock: true,
    motion: true,
    stored: savedMatch("gorillas", "g", { mode: "people", M: aimedMatch([1, 1]) }),
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await pressKeys(visit, "Space");
    // Each name is a stage of the same hit. The page is hidden for 5 seconds in each, long enough
    // for a pending step to run twice if hiding did not hold or finish it properly.
    for (const _ of ["in the air", "after the hit", "in the new city"]) {
      await clock.run(100);
      await setHidden(page, true);
      await clock.run(5000, 100);
      await setHidden(page, false);
    }
    const { round, score, turn } = await saved(visit);
    // One hit moves round 3 to 4 and the score from 1 to 2. A second deal would show as round 5.
    assert.deepEqual([round, score, turn], [4, [2, 1], 1]);
  },
);

pageTest(
  "the slingshot, the dials and the joystick throw",
  { lang: "en", clock: true, seed: 1, stored: { "gorillas.prefs": { mode: "people" } } },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    async function choose(control: string): Promise<void> {
      // The last throw needs time to finish before the settings are opened, and the dialog must be
      // gone before the next press can reach the controls.
      await clock.run(3000, 100);
      await page.getByRole("button", { name: "Settings" }).click();
      await clock.run(500);
      await page.getByRole("tab", { name: control }).click();
      await page.getByRole("button", { name: "OK" }).click();
      await clock.until(async () => (await page.locator(".tv-scrim").count()) === 0);
    }

    await open(GAME);
    // A pull of 0.01 of the board is too short to count as a throw, so nothing is stored.
    await dragBoard(page, [0.5, 0.5], [0.49, 0.5]);
    assert.equal(await stored("gorillas.session"), null);
    // The slingshot throws against the pull: dragging straight left gives angle 0, to the right.
    await dragBoard(page, [0.5, 0.5], [0.3, 0.5]);
    assert.deepEqual((await saved(visit)).last[0], { angle: 0, power: 50 });

    await choose("Numbers");
    await page.getByRole("button", { name: "Power +" }).hover();
    await page.mouse.down();
    // The button is held for 380 + 210 + 30 = 620 ms. The spare 30 ms keep the release between two
    // repeats, as the next would come at 660 ms.
    await clock.run(380 + 3 * 70 + 30);
    await page.mouse.up();
    await clock.run(500);
    await page.getByRole("button", { name: "Throw" }).click();
    assert.deepEqual((await saved(visit)).last[1], { angle: 45, power: 55 });

    await choose("Joystick");
    const stick = await page.getByRole("img", { name: "Aiming joystick" }).boundingBox();
    assert.ok(stick);
    await page.mouse.move(stick.x + stick.width / 2, stick.y + stick.width / 2);
    await page.mouse.down();
    // The joystick points the way it is pushed, so the top right corner gives 45 degrees, and
    // power stops at 100 there.
    await page.mouse.move(stick.x + stick.width, stick.y);
    await page.mouse.up();
    assert.deepEqual((await saved(visit)).last[0], { angle: 45, power: 100 });
  },
);
