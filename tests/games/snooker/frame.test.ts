/*
 * Plays the end of a snooker frame in a browser page, resumed from a stored session in which one
 * easy pot of the black decides what comes next. The scores handed to the helper choose between a
 * win and a tie. The test drives the clock, so a shot has to be run to its end before its result
 * is read. Coins, settings and the white's place are then read from storage, not from the canvas.
 */
import assert from "node:assert/strict";
import { TavrinCue } from "../../../src/cue/cue";
import { ballAt } from "../../../src/game-kit/rules/shots/pool-frame";
import { SnookerEngineFactory } from "../../../src/games/snooker/engine";
import type { Frame } from "../../../src/games/snooker/frame";
import { awardsOf, pageTest } from "../../browser";
import { FRAME_MS, mouseOn, onTable } from "../../cue-games";

const GAME = "games/snooker/index.html";
const engine = SnookerEngineFactory(TavrinCue);

/** Only the black is left, and the cue points at an easy pot of it. */
function onBlack(more: Partial<Frame>) {
  // `more` is spread last, so a test's scores or mode replace what is set here, and the new frame
  // supplies the rest.
  const f: Frame = {
    ...engine.newFrame({ reds: 10, level: "hard" }),
    balls: [ballAt(0, { x: 150, y: 70 }), ballAt(27, { x: 185, y: 85 })],
    phase: "order",
    next: 7,
    isBreak: false,
    inHand: false,
    shots: 30,
    ...more,
  };
  return { "snooker.session": { inProgress: true, at: 1, f, elapsed: 60_000 } };
}

pageTest(
  "the last black wins a frame of ten reds, and the next frame has ten again",
  { lang: "en", clock: true, stored: onBlack({ scores: [40, 44], brk: 13, best: [13, 9] }) },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    await page.getByText("Ball on: black · 7 points on the table").waitFor();
    await page.keyboard.press("Space");
    // 40 plus 7 for the black makes 47, three more than the other side's 44.
    await clock.until(page.getByText("47 – 44"), FRAME_MS);
    assert.equal(await stored("app.coins"), 23);
    assert.deepEqual(await awardsOf(visit, "sn"), ["sn-break", "sn-hard", "sn-win"]);
    await page.getByRole("button", { name: "Again" }).click();
    const prefs = { mode: "ai", level: "hard", reds: 10, breaker: 1, aim: "turn", turn: "normal" };
    assert.deepEqual(await stored("snooker.prefs"), prefs);
  },
);

pageTest(
  "level scores bring the black back, and the white in hand slides along the edge of the D",
  { lang: "en", clock: true, stored: onBlack({ mode: "2p", scores: [40, 47] }) },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    await page.keyboard.press("Space");
    await clock.until(page.getByText("the black is re-spotted"), FRAME_MS);
    const mouse = await mouseOn(page, onTable(6));
    const white = async () => {
      const { x, y } = ((await stored("snooker.session")) as { f: Frame }).f.balls[0];
      return [Math.round(x), Math.round(y)];
    };
    await mouse.drag([36.3, 57], [10, 50]);
    // Both expected points lie 16 from (41, 50): this one 16 less in x, the later (41, 34) 16 less
    // in y. A drag that ends outside, as at x = 10, leaves the white on that edge.
    assert.deepEqual(await white(), [25, 50]);
    await page.getByText("Ball in hand").waitFor();
    await mouse.drag([25, 50], [120, 5]);
    assert.deepEqual(await white(), [41, 34]);
  },
);
