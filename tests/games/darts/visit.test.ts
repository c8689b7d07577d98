/*
 * Throws darts in saved or new games and checks the stored counts per player, the coins and the
 * awards. Positions close to the end are built from a new engine game with a few fields replaced.
 * Two tests hide the page at a chosen moment of the controlled clock, while a dart is in the air,
 * and show it again to see what has been counted.
 */
import assert from "node:assert/strict";
import { DartsEngineFactory } from "../../../src/games/darts/engine";
import { pageTest, type Visit } from "../../browser";
import { setHidden } from "../../hidden";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";

const GAME = "games/darts/index.html";
const DAY = "2026-11-20";
const { newGame } = DartsEngineFactory();

const thrown = async ({ stored }: Visit) =>
  ((await stored("darts.session")) as { g: { s: { thrown: number[] } } }).g.s.thrown;

/**
 * 50 left is just the bull, so one dart in the middle of the board ends the game for the first
 * player.
 */
const nearEnd = { ...newGame(2, 501), rem: [50, 300], thrown: [20, 21], turnStart: 50 };

pageTest(
  "the bull finishes a game, which is paid once even if the page is hidden before its result",
  {
    lang: "en",
    clock: true,
    stored: savedMatch("darts", "g", { level: "hard", start: 501, s: nearEnd }),
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.getByText(/Finish: Bull/).waitFor();
    await clock.run(100);
    // This has to follow open, since a page that loads gets its own Math.random back.
    await page.evaluate("Math.random = () => 0.25"); // no scatter
    await pressBoard(visit, 0.5, 0.5);
    await clock.run(100);
    await setHidden(page, true);
    await clock.run(2000);
    await setHidden(page, false);
    await clock.until(page.getByText("You won"));
    assert.deepEqual(await earned(visit, "dr"), { coins: 24, awards: ["dr-hard", "dr-win"] });
  },
);

pageTest(
  "between two people the result shows the winner's darts",
  {
    lang: "en",
    clock: true,
    stored: savedMatch("darts", "g", {
      mode: "people",
      start: 501,
      s: { ...nearEnd, rem: [300, 50], turn: 1 },
    }),
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.evaluate("Math.random = () => 0.25"); // no scatter
    await pressBoard(visit, 0.5, 0.5);
    await clock.until(page.getByText("Player 2 wins"));
    // Player 2 had thrown 21, and the last dart makes 22.
    await page.getByText("22 darts").waitFor();
  },
);

pageTest(
  "two stopped lines throw a dart; a pause holds the dart in the air and the bot",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.getByRole("button", { name: "Aim: Drag" }).press("Enter");
    for (let dart = 0; dart < 3; dart++) {
      await clock.run(500);
      await pressKeys(visit, "Space");
      await page.getByText("Tap again to stop the level line").waitFor();
      await pressKeys(visit, "Space");
    }
    await setHidden(page, true);
    await clock.run(9000, 100);
    // The third dart is thrown but not yet counted, though nine seconds go by with the page
    // hidden. It counts once the page is back, and the bot's three follow as the clock runs.
    assert.deepEqual(await thrown(visit), [2, 0]);
    await setHidden(page, false);
    assert.deepEqual(await thrown(visit), [3, 0]);
    await clock.run(9000, 100);
    assert.deepEqual(await thrown(visit), [3, 3]);
    await page.getByRole("status").filter({ hasText: /^Tap/ }).waitFor(); // not the bot's darts
  },
);

/**
 * With 301 still to score no single dart can finish, so the sixtieth loses wherever it lands.
 */
const lastDart = { ...newGame(1, 301), thrown: [59] };

pageTest(
  "the daily's sixtieth dart ends it",
  {
    lang: "en",
    clock: true,
    stored: savedMatch("darts", "g", { mode: "solo", start: 301, daily: DAY, s: lastDart }),
  },
  async (visit) => {
    await visit.open(`${GAME}?daily=${DAY}`);
    await pressKeys(visit, "Space", "Space");
    await visit.clock.until(visit.page.getByText("You lost"));
    assert.equal(await visit.stored("app.coins"), 3);
  },
);
