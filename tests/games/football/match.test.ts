/*
 * Plays single flicks on the football page from a saved match in which the next one scores.
 * beforeGoal sets up the pitch and wraps it as a session, and the tests change its score, its goal
 * limit or the kick-off flag. The first checks that leaving the page during a flick neither loses
 * nor doubles a goal. The second checks when changed settings take effect.
 */
import assert from "node:assert/strict";
import { type Match, match, snapshot } from "../../../src/games/football/match";
import { body } from "../../../src/games/football/pitch";
import { awardsOf, pageTest } from "../../browser";
import { FRAME_MS, mouseOn } from "../../cue-games";

const GAME = "games/football/index.html";

/** A saved match with a red disc behind the ball, in front of the open top goal. */
function beforeGoal(more: Partial<Match>) {
  const M = { ...match(), kick: false, turns: 12, ...more };
  // Ball and disc share x = 50, so a pull straight back from 27 to 50 sends both up the middle.
  // Disc 6 is put aside at 10, 10, out of the way to the goal.
  M.b[0] = body(0, 50, 15);
  M.b[1] = body(1, 50, 27);
  M.b[6] = body(6, 10, 10);
  const g = { mode: "bot", level: "hard", daily: null, m: snapshot(M), flicks: 6, elapsed: 60_000 };
  return { "football.session": { inProgress: true, at: 1, g } };
}

pageTest(
  "a flick is played again if the page was left during it; the last goal pays once",
  { lang: "en", clock: true, stored: beforeGoal({ score: [2, 0] }) },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    const flick = async () => {
      await open(GAME);
      // Turns pitch units into fractions of the canvas, which has a margin around the pitch: x =
      // 50 gives 53 / 106, the middle.
      const mouse = await mouseOn(page, ({ x, y }) => ({ x: (x + 3) / 106, y: (y + 12) / 199 }));
      await mouse.drag([50, 27], [50, 50]);
    };
    await flick();
    await clock.run(300, FRAME_MS);
    // The same drag works again because the reload brings back the positions from before the
    // flick.
    await flick();
    await clock.until(page.getByText("You scored!"), FRAME_MS);
    await page.getByRole("button", { name: "New match" }).press("Enter"); // notices of awards cover it
    await page.getByRole("button", { name: "Start" }).click();
    await clock.run(1500, FRAME_MS);
    await page.getByText("Turn 1 of 40").waitFor();
    assert.equal(await stored("app.coins"), 20);
    assert.deepEqual(await awardsOf(visit, "fb"), ["fb-hard", "fb-shut", "fb-win"]);
  },
);

pageTest(
  "settings apply to the match as soon as that is fair, and a goal from the kick-off doesn't count",
  {
    lang: "en",
    clock: true,
    stored: {
      ...beforeGoal({ score: [3, 1], winTo: 5, kick: true }),
      "football.prefs": { winTo: 5 },
    },
  },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Settings" }).click();
    // The player already has 3 goals, so a limit of 3 would end this match at once; it has to wait
    // for the next one.
    await page.getByRole("tab", { name: "3", exact: true }).click();
    await page.getByText("From the next match").waitFor();
    await page.getByRole("tab", { name: "1-3" }).click();
    await page.getByText("From the next kick-off").waitFor();
    await page.getByRole("button", { name: "OK" }).click();
    await clock.run(300, FRAME_MS);

    await page.locator(".tv-canvas").click({ position: { x: 20, y: 20 } });
    await page.keyboard.press("Space"); // shows the arrow
    await page.keyboard.press("Space");
    await clock.until(page.getByText("does not count: Bot kicks off"), FRAME_MS);
    const { g } = (await stored("football.session")) as { g: { m: object } };
    // The goal is followed by a kick-off for the bot. The new formation is in use by then, but the
    // limit is still 5, the score still 3 to 1, and the turn has gone from 12 to 13.
    const linedUp = snapshot(match({ kicker: 1, form: ["1-3", "2-2"], winTo: 5 }));
    assert.deepEqual(g.m, { ...linedUp, score: [3, 1], turns: 13 });
  },
);
