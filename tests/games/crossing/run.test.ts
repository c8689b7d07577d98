/*
 * Resumes runs from engine snapshots and checks the hops, the wait after a resume, and what is
 * paid when a run ends. The snapshots come from fixed seeds, with single fields overridden to put
 * a run near its end. A resumed run stands still until a first tap or key, so the tests spend one
 * input on that before they play.
 */
import assert from "node:assert/strict";
import { CrossingEngineFactory } from "../../../src/games/crossing/engine";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/crossing/index.html";
const DAY = "2026-11-20";
const engine = CrossingEngineFactory();
const run = (more: object) => ({ ...engine.snapshot(engine.fromSeeds([1, 2, 3, 4, 5])), ...more });

pageTest(
  "a resumed run waits; a swipe hops before the finger lifts, and a hop requested during it is kept",
  { lang: "en", clock: true, stored: savedRun("crossing", run({})) },
  async ({ page, open, stored, clock }) => {
    // The page is hidden first so that the stored snapshot is the present one. The run waits again
    // afterwards, and the next input has to end that wait.
    const saved = async () => {
      await hideAndShow(page);
      const { s } = (await stored("crossing.session")) as { s: Record<string, number> };
      return s;
    };
    await open(GAME);
    await clock.run(1000);
    await page.mouse.click(200, 400);
    assert.deepEqual(await saved(), run({}), "it stood still, and the tap only ended the wait");

    await page.getByText("Tap to go on.").click();
    await page.mouse.move(200, 400);
    await page.mouse.down();
    // A swipe to the right in two moves, with the button never released, makes one hop. The key d
    // comes before the clock runs, so it falls within that hop and has to be kept for after it.
    await page.mouse.move(222, 400);
    await page.mouse.move(300, 400);
    await page.keyboard.press("d");
    await clock.run(400);
    await page.getByRole("button", { name: "Help" }).press("Enter");
    await clock.run(5000);
    const { px, row, tick } = await saved();
    assert.deepEqual([px, row], [7, 12]);
    assert(tick < 30, "no time passes under a dialog");
  },
);

pageTest(
  "thumbs that tap in turn and overlap make a hop each",
  { lang: "en", clock: true, stored: savedRun("crossing", run({})) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.keyboard.press("Space");
    // The second pointer goes down before the first is up, and both must count: the row falls by
    // two, since going forward lowers it.
    for (const [type, pointerId] of [
      ["pointerdown", 1],
      ["pointerdown", 2],
      ["pointerup", 1],
      ["pointerup", 2],
    ] as const) {
      await page.dispatchEvent(".cx-wrap", type, { pointerId });
      await clock.run(50);
    }
    await clock.run(400);
    await hideAndShow(page);
    const { s } = (await stored("crossing.session")) as { s: { row: number } };
    assert.equal(s.row, run({}).row - 2);
  },
);

pageTest(
  "the last burrow wins the daily, and a second try pays a fifth",
  {
    lang: "en",
    clock: true,
    stored: savedRun("crossing", run({ lv: 5, row: 1, px: 9, filled: [1, 1, 1, 1, 0] }), DAY),
  },
  async ({ page, open, stored, clock }) => {
    await open(`${GAME}?daily=${DAY}`);
    // The first Space only ends the wait; the second hops from row 1 into the one burrow that is
    // still empty.
    await page.keyboard.press("Space");
    await page.keyboard.press("Space");
    await clock.until(page.getByRole("dialog").getByText("All home!"));
    assert.equal(await stored("app.coins"), 30);
    const { daily } = (await stored("app.stats")) as {
      daily: Record<string, { crossing: object }>;
    };
    assert.deepEqual(
      { ...daily[DAY].crossing, at: 0 },
      { at: 0, label: "Score: 1280", win: true, tries: 2 },
    );

    await page.getByRole("dialog").getByRole("button", { name: "New run" }).click();
    await clock.until(async () => {
      await page.keyboard.press("ArrowUp");
      return page.getByText("Lives: 0").isVisible();
    }, 100);
    await clock.until(page.getByRole("dialog").getByText("Out of lives"));
    assert.equal(await stored("app.coins"), 31);
    assert.equal(await stored(`crossing.session.daily.${DAY}`), null);
  },
);

pageTest(
  "a new run during the last life's pause counts the old one, once",
  { lang: "en", clock: true, stored: savedRun("crossing", run({ lives: 1, time: 5, homes: 7 })) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.keyboard.press("Space");
    await clock.until(page.getByText("Lives: 0"));
    // The key comes after the last life is lost but before a result is shown. The old run must
    // still be paid, 8 coins, with no dialog over the new one.
    await page.keyboard.press("r");
    await clock.run(3000);
    assert.equal(await stored("app.coins"), 8);
    assert.equal(await page.getByRole("dialog").count(), 0);
    assert(await page.getByText("Lives: 3").isVisible());
  },
);
