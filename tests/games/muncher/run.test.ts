/*
 * Runs the maze game from stored runs that are a seed or a life away from a turning point, and
 * checks that leaving or hiding the page at that moment loses nothing. The helper takes a fresh
 * snapshot from the engine and replaces the maze, the seeds and whatever else a test needs. The
 * clock then carries the run to the moment in question.
 */
import assert from "node:assert/strict";
import { MuncherEngineFactory } from "../../../src/games/muncher/engine";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/muncher/index.html";
const engine = MuncherEngineFactory();

/** A saved run whose current maze, at index `stage`, is maze 0, with seeds only on these tiles. */
function run(stage: number, seeds: [x: number, y: number][], more = {}) {
  const food = new Array(399).fill(0);
  // The 399 tiles are 21 rows of 19, stored row by row, so tile [8, 13] has index 19 * 13 + 8 =
  // 255.
  for (const [x, y] of seeds) food[19 * y + x] = 1;
  const order = [1, 2, 3, 4];
  // Maze 0 is inserted at the current stage and the others keep their order: stage 1 gives 1, 0,
  // 2, 3, 4.
  order.splice(stage, 0, 0);
  const saved = engine.snapshot(engine.newGame(1));
  return savedRun("muncher", {
    ...saved,
    stage,
    cleared: stage,
    order,
    food: food.join(""),
    ...more,
  });
}

pageTest(
  "one finger turns twice; leaving right after a maze is cleared keeps the run",
  { lang: "en", clock: true, stored: run(1, [[8, 13]]) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.mouse.click(200, 400);
    await page.mouse.down();
    await page.mouse.move(182, 400);
    await clock.run(1950, 50);
    // The button is still down, so this upward turn is measured from where the finger was after
    // the first one.
    await page.mouse.move(182, 382);
    await clock.until(page.getByText("Score: 510"));
    await open(GAME);
    // Stages count from 0 but are shown from 1: clearing stage 1 leads to stage 2, shown as maze
    // 3.
    assert(await page.getByText("Maze 3 of 5").isVisible());
    assert.equal(((await stored("muncher.session")) as { tries: number }).tries, 2);
  },
);

pageTest(
  "a hard run won with the arrow pad counts even if the page is hidden during the last pause",
  {
    lang: "en",
    clock: true,
    stored: {
      ...run(4, [[8, 15]], { level: "hard" }),
      "muncher.prefs": { level: "hard", ctrl: "pad" },
    },
  },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Left" }).click();
    await clock.until(page.getByText("Score: 510"), 50);
    await hideAndShow(page);
    // Hiding the page has already paid the run, before its result is shown.
    assert.equal(await stored("app.coins"), 30);
    const badge = page.locator(".tv-badge", { hasText: "Best: 1410" });
    assert.equal(await badge.count(), 0, "it would move the maze before the result");
    await clock.until(page.getByRole("dialog").getByText("Best: 1410"));
    assert.equal(await badge.count(), 1);
    const awards = Object.keys((await stored("app.achievements")) as object);
    assert.deepEqual(
      awards.filter((id) => id.startsWith("mu-")),
      ["mu-clear", "mu-hard"],
    );
    // The result must not pay a second time.
    assert.equal(await stored("app.coins"), 30);
  },
);

pageTest(
  "leaving while the last life is being lost still counts the run",
  { lang: "en", clock: true, stored: run(2, [[1, 1]], { lives: 1 }) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.keyboard.press("Space");
    await clock.until(page.getByText("Lives: 0"), 100);
    // Reopening cuts off the loss in progress. The run must have been paid by then, and a new one
    // begins at the first maze.
    await open(GAME);
    assert.equal(await stored("app.coins"), 10);
    assert(await page.getByText("Maze 1 of 5").isVisible());
  },
);
