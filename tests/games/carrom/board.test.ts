/*
 * Starts from saved boards that hold just the bodies a test needs, and plays them with a mouse
 * that is given board coordinates. The first test goes through what a drag can do and ends with a
 * winning shot. The second compares two runs of the bot from one stored position, so it has to put
 * that position back between them.
 */
import assert from "node:assert/strict";
import { board, snapshot } from "../../../src/games/carrom/board";
import { awardsOf, pageTest } from "../../browser";
import { FRAME_MS, mouseOn } from "../../cue-games";

const GAME = "games/carrom/index.html";
const DAY = "2026-11-20";

/** A saved game with only these bodies on the board, by id. */
function saved(lying: Record<number, [number, number]>, game: object, more: object = {}) {
  // A real snapshot supplies the shape of the record, and its bodies are then replaced. Bodies
  // listed in `lying` get 1 as their third value, on the board; the others get 0.
  const fresh = snapshot(board());
  const b = fresh.b.map((_, id) => (lying[id] ? [...lying[id], 1] : [4, 4, 0]));
  const m = { ...fresh, b, shots: 20, ...more };
  // `game` is spread last, so a test can replace the level or the daily.
  const g = { mode: "bot", level: "hard", daily: null, m, elapsed: 60_000, ...game };
  return { inProgress: true, at: 1, g };
}

pageTest(
  "a finger slides the striker or pulls it; on a coin it can't shoot; the last coin wins",
  {
    lang: "en",
    clock: true,
    stored: {
      "carrom.session": saved({ 2: [8, 20], 11: [70, 86], 12: [60, 30] }, {}, { queenBy: 0 }),
    },
  },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    // The picture reaches 8 units beyond the board on both sides: -8 maps to 0, 50 to 0.5 and 108
    // to 1.
    const mouse = await mouseOn(page, ({ x, y }) => ({ x: (x + 8) / 116, y: (y + 8) / 116 }));
    // This slides the striker to x 68, onto coin 11 at x 70, so the pull that follows must be
    // refused.
    await mouse.drag([30, 88], [68, 60]);
    await mouse.drag([68, 86], [68, 100]);
    await page.getByText("The striker is on a coin").waitFor();
    await mouse.drag([40, 86]);
    await mouse.drag([40, 86], [24.5, 85]); // a press on the striker itself slides it, too
    // A pull of about two units must leave the turn with the player.
    await mouse.drag([24.5, 86], [25, 88]);
    await page
      .getByRole("status")
      .filter({ hasText: /^Your turn/ })
      .waitFor();
    // The shot goes against the pull. Pulled 3.85 right and 16 down, the striker drifts about 16
    // left on the 66 units up to y 20, so it comes to x 8.6, where coin 2 lies at x 8.
    await mouse.drag([24.5, 86], [28.35, 102]);
    await clock.until(page.getByText("You won"), FRAME_MS);
    await page.getByText("9–7").waitFor();
    assert.equal(await stored("app.coins"), 20);
    assert.deepEqual(await awardsOf(visit, "cm"), ["cm-hard", "cm-queen", "cm-win"]);
  },
);

/**
 * Six coins at x 25, 35 and so on to 75 leave no gap on the line that is wide enough for the
 * striker.
 */
const covering = Object.fromEntries([0, 1, 2, 3, 4, 5].map((i) => [11 + i, [25 + 10 * i, 86]]));

pageTest(
  "a line covered by coins passes the turn, and in a resumed daily the bot shoots the same",
  {
    lang: "en",
    clock: true,
    stored: {
      [`carrom.session.daily.${DAY}`]: saved(
        { 1: [50, 50], 2: [8, 20], ...covering },
        { daily: DAY, level: "medium" },
      ),
    },
  },
  async ({ page, open, clock, stored }) => {
    const key = `carrom.session.daily.${DAY}`;
    type Saved = { g: { m: { shots: number } } };
    const position = async () => ((await stored(key)) as Saved).g.m;
    const afterBot = async () => {
      // The saved game starts at 20 shots; 22 is reached when the line has been passed and the bot
      // has shot.
      await clock.until(async () => (await position()).shots === 22, FRAME_MS);
      return position();
    };

    await open(`${GAME}?daily=${DAY}`);
    await clock.until(page.getByText("Coins covered the whole line"), FRAME_MS);
    const before = JSON.stringify(await stored(key));
    const first = await afterBot();
    // Leaves the game for a plain file of the same origin, where `localStorage` is the same but no
    // game is running that could save over the restored record.
    await page.goto("version.js");
    await page.evaluate(
      ([name, game]) => localStorage.setItem(name, game),
      [`tavrin.${key}`, before],
    );
    await open(`${GAME}?daily=${DAY}`);
    assert.deepEqual(await afterBot(), first);
  },
);
