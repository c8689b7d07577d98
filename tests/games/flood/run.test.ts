/*
 * Runs the flood page from saved levels whose pipe is already laid, so that the outcome doesn't
 * depend on building one. savedRun makes the stored session, tap works on a cell of the board, and
 * the test clock moves the water. The first test follows a run through pauses and reloads, from a
 * cleared level to a spill in the next. The second does the same for a daily, where the third
 * level decides the win. The last one changes the speed.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { FloodEngineFactory } from "../../../src/games/flood/engine";
import type { Level } from "../../../src/games/flood/level";
import { pageTest, type Visit } from "../../browser";
import { hideAndShow } from "../runs";

const PAGE = "games/flood/index.html";
const DAY = "2026-11-20";
const engine = FloodEngineFactory();

/** A run whose source, in cell 33, feeds a pipe of nine cells, more than its goal needs. */
function savedRun(number: number, daily: string | null) {
  const level = engine.level(1, 1, "normal", 0);
  assert(level);
  // Seven cells replace seven, so the grid keeps its length. In rows of eight, the water goes down
  // from 33 into 41, right along that row to 47, and down through 55 and 63 to the lower edge.
  level.grid.splice(41, 7, "ne", "h", "h", "h", "h", "h", "sw");
  Object.assign(level.grid, { 55: "v", 63: "v" });
  const run = { daily, speed: "normal", cleared: number - 1 };
  const S = { ...engine.snapshot(level), level: number, placed: 9 };
  return { [daily ? `flood.session.daily.${daily}` : "flood.session"]: { run, S, between: false } };
}

/**
 * Clicks the middle of a cell. With eight cells to a row, cell 57 is in row 7 and column 1, so the
 * click is at 1.5 eighths of the side across and 7.5 down.
 */
async function tap({ page }: Visit, cell: number): Promise<void> {
  const board = page.locator(".fl-board");
  const side = (await board.boundingBox())?.width ?? 0;
  const at = (line: number) => ((line + 0.5) * side) / 8;
  await board.click({ position: { x: at(cell % 8), y: at(cell >> 3) } });
}

pageTest(
  "the water waits for a tap, stops under a dialog, and runs on after a reload",
  { lang: "en", clock: true, stored: savedRun(1, null) },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    // Hiding the page makes it store the level as it is now, so the session read afterwards is up
    // to date. The run is paused after that, which is why Resume has to be pressed further down.
    async function level(): Promise<Level> {
      await hideAndShow(page);
      return ((await stored("flood.session")) as { S: Level }).S;
    }
    await open(PAGE);
    await clock.run(2000, 100);
    // the taps continue the run, lay a pipe, swap it, and meet the lock
    for (const cell of [56, 57, 57, 58]) await tap(visit, cell);
    // Cell 56 is still empty, as its tap only set the run going, and 58 is empty because of the
    // lock. The swap in 57 counts as one replaced pipe.
    const { grid, cd, replaced } = await level();
    assert.deepEqual([grid.slice(56, 59), cd, replaced], [["", "tn", ""], 26, 1]);

    await page.getByRole("button", { name: "Resume" }).click();
    // The countdown takes 26 of these 32 seconds. The other 6 are enough for the water to fill
    // cell 41 and enter 42, and the 9 seconds under the help must add nothing.
    await clock.run(32_000, 100);
    await page.getByRole("button", { name: "Help" }).click();
    await clock.run(9000, 100);
    const flowing = await level();
    assert.deepEqual([flowing.filled, flowing.head?.i], [1, 42]);

    await open(PAGE);
    await clock.run(9000, 100);
    // After a reload the run waits for the player again, so 9 more seconds change nothing until a
    // key is pressed.
    assert.deepEqual(await level(), flowing);
    await page.keyboard.press("f");
    await clock.until(page.getByText("Level 1 cleared!"));
    await open(PAGE);
    await page.getByRole("button", { name: "Level 2" }).click();
    await page.getByText("Level 2 · Water: 0 of 10 · Score: 160").waitFor();

    await page.keyboard.press("f");
    await clock.until(page.getByText("The water spilled"));
    await page.keyboard.press("n"); // no new run before the result
    await clock.until(page.getByText("New best: 160"));
    assert.deepEqual([await stored("app.coins"), await stored("flood.session")], [6, null]);
  },
);

pageTest(
  "a daily is won with its third level, and its levels are the day's",
  { lang: "en", clock: true, stored: savedRun(3, DAY) },
  async ({ page, open, clock, stored }) => {
    await open(`${PAGE}?daily=${DAY}`);
    await page.keyboard.press("f");
    await clock.until(page.getByText("Level 3 cleared!"));
    assert("fl-daily" in ((await stored("app.achievements")) as object));
    await page.keyboard.press("Space"); // ignored, since it was meant for the pipe
    await page.getByText("Level 3 cleared!").waitFor();
    await clock.run(500);
    await page.keyboard.press("Space");
    // Array.from calls the generator once for each level, so index 3 holds the number drawn for
    // level 4. It is a fraction of 2 ** 32, and the shift by 0 reads the stored seed as unsigned
    // to match it.
    const fourth = Array.from({ length: 4 }, rng(`tavrin|flood|${DAY}`))[3];
    const { S } = (await stored(`flood.session.daily.${DAY}`)) as { S: Level };
    assert.equal(S.seed >>> 0, fourth * 2 ** 32);

    // No pipe has been laid in level 4, so the water spills and the run ends. The day is still
    // stored as a win, since three levels were cleared.
    await page.keyboard.press("f");
    await clock.until(page.getByRole("heading", { name: "Levels cleared: 3" }));
    const { daily } = (await stored("app.stats")) as { daily: Record<string, { flood: object }> };
    assert.deepEqual(
      { ...daily[DAY].flood, at: 0 },
      { at: 0, label: "Level 4 · 180", win: true, tries: 1 },
    );
  },
);

pageTest(
  "another speed begins a new run",
  { lang: "en", clock: true },
  async ({ page, open, stored }) => {
    await open(PAGE);
    await page.getByRole("button", { name: "Settings" }).click();
    await page.getByRole("tab", { name: "Brisk" }).click();
    await page.getByRole("dialog").getByRole("button", { name: "Start" }).click();
    await page.getByText("Water in 21 s").waitFor();
    assert.deepEqual(await stored("flood.prefs"), { speed: "brisk" });
  },
);
