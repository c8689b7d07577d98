/*
 * Drives the dots page in a browser and checks the lines it has stored. Each test begins with
 * stored settings, a saved match or nothing, draws lines by mouse or keys, and reads their numbers
 * back through linesOf. The stored history is the witness for drawing, for undo and for the end of
 * a match, when the session is gone.
 */
import assert from "node:assert/strict";
import { pageTest, type Visit } from "../../browser";
import { earned, pressKeys, savedMatch } from "../matches";

const PAGE = "games/dots/index.html";
const PLAYER = { lang: "en", clock: true, width: 360, height: 640 } as const;

/**
 * A session that isn't stored gives undefined, not an empty list, so a removed session can't be
 * mistaken for one without lines.
 */
const linesOf = async ({ stored }: Visit, slot = "session") =>
  ((await stored(`dots.${slot}`)) as { s: { history: { e: number }[] } } | null)?.s.history.map(
    ({ e }) => e,
  );

pageTest(
  "a finger beside a line of the largest board draws it; keys turn the cursor and undo",
  { ...PLAYER, stored: { "dots.prefs": { size: 8, mode: "2p", level: "none" } } },
  async (visit) => {
    await visit.open(PAGE);
    const box = (await visit.page.locator(".dt-svg").boundingBox()) ?? assert.fail("no board");
    const unit = box.width / 868;
    await visit.page.mouse.click(box.x + 184 * unit, box.y + (134 + 33) * unit);
    await pressKeys(visit, "Enter"); // there is no cursor yet
    await pressKeys(visit, "ArrowRight", "Tab", "Enter", "Enter", "r", " ");
    assert.deepEqual(await linesOf(visit), [9, 73, 1]);
    await pressKeys(visit, "u");
    assert.deepEqual(await linesOf(visit), [9, 73]);
    assert.equal(await visit.page.locator(".dt-line").count(), 2);
  },
);

// three rows that are open to the right and then joined into one chain, which the bot has opened
const SNAKE = [0, 1, 2, 9, 10, 11, 3, 4, 7, 8, 15, 16, 19, 20, 23, 12];

pageTest(
  "a run of all nine boxes wins, and pays by the board's size",
  {
    ...PLAYER,
    stored: savedMatch("dots", "s", { size: 3, level: "hard", history: SNAKE.map((e) => ({ e })) }),
  },
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    for (const line of [13, 14, 5, 18, 17, 6, 21, 22]) {
      await page.locator(".dt-hit path").nth(line).click();
    }
    await clock.until(page.getByText("You won"));
    assert.deepEqual(await earned(visit, "dt"), {
      coins: 11,
      awards: ["dt-chain", "dt-hard", "dt-shutout", "dt-win"],
    });
    assert.equal(await linesOf(visit), undefined);
  },
);

pageTest(
  "a daily that the bot opens has the same line again after an undo",
  PLAYER,
  async (visit) => {
    const day = "2026-11-15";
    const lines = () => linesOf(visit, `session.daily.${day}`);
    await visit.open(`${PAGE}?daily=${day}`);
    await visit.clock.run(400);
    assert.deepEqual(await lines(), [53]);
    await pressKeys(visit, "u");
    assert.equal(await lines(), undefined);
    await visit.clock.run(400);
    assert.deepEqual(await lines(), [53]);
  },
);
