/*
 * Plays eight-ball frames on the page, mostly from a saved frame in which one shot pots a ball.
 * withPot builds such a frame on top of a new one from the engine, saved wraps it as a stored
 * session, and frameOf reads the stored frame back. The tests then compare stored frames, coins
 * and awards with what was on the table. Several of them reload the page in the middle of
 * something, which shows what is stored at the shot and what is forgotten. Time moves only through
 * the test clock, in steps of FRAME_MS while balls roll.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { TavrinCue } from "../../../src/cue/cue";
import { ballAt } from "../../../src/game-kit/rules/shots/pool-frame";
import { EightBallEngineFactory } from "../../../src/games/eightball/engine";
import type { Frame } from "../../../src/games/eightball/frame";
import { awardsOf, pageTest, type Visit } from "../../browser";
import { FRAME_MS, mouseOn, onTable } from "../../cue-games";

const GAME = "games/eightball/index.html";
const DAY = "2026-11-20";
const engine = EightBallEngineFactory(TavrinCue);

/** A frame with an easy pot of this ball. The cue already points at it. */
const withPot = (id: number, more: Partial<Frame>, ...others: number[]): Frame => ({
  ...engine.newFrame({ rnd: rng(1) }),
  balls: [
    ballAt(0, { x: 150, y: 70 }),
    ballAt(id, { x: 185, y: 85 }),
    ...others.map((other) => ballAt(other, { x: 10 * other, y: 10 })),
  ],
  isBreak: false,
  kitchen: false,
  inHand: false,
  shots: 7,
  ...more,
});
/**
 * The frame is marked as in progress, so the page resumes it instead of starting another.
 */
const saved = (f: Frame) => ({ inProgress: true, at: 1, f, elapsed: 60_000 });
const frameOf = async ({ stored }: Visit) =>
  ((await stored("eightball.session")) as { f: Frame }).f;

pageTest(
  "the winning shot counts once, with its awards, even if the page is left while it rolls",
  {
    lang: "en",
    clock: true,
    stored: {
      "eightball.session": saved(withPot(8, { groups: ["solid", "stripe"], level: "hard" }, 9)),
    },
  },
  async (visit) => {
    const { page, open, stored } = visit;
    await open(GAME);
    await page.getByText("Solids · 8").waitFor();
    await page.getByText("Stripes · 1 ball left").waitFor();
    await page.keyboard.press("Space");
    // The page is left while the balls still roll. The fresh frame, the 18 coins and both awards
    // show that the result was stored with the shot, without waiting for the balls to rest.
    await open(GAME);
    await page.getByText("Break: drag the white ball").waitFor();
    assert.equal(await stored("app.coins"), 18);
    assert.deepEqual(await awardsOf(visit, "eb"), ["eb-hard", "eb-win"]);
  },
);

pageTest(
  "the daily table pays by shots and fouls when the balls rest, and a restart lays it out again",
  {
    lang: "en",
    clock: true,
    stored: {
      [`eightball.session.daily.${DAY}`]: saved(
        withPot(3, { mode: "daily", daily: DAY, fouls: [1, 0] }),
      ),
    },
  },
  async ({ page, open, clock, stored }) => {
    await open(`${GAME}?daily=${DAY}`);
    await page.keyboard.press("Enter");
    // After 700 ms the balls are still rolling, so the result mustn't show yet. The saved frame
    // had 7 shots and one foul, and this pot makes it 8 shots and one foul.
    await clock.run(700, FRAME_MS);
    assert.equal(await page.getByText("Table cleared!").count(), 0);
    await clock.until(page.getByText("Table cleared!"), FRAME_MS);
    assert.equal(await stored("app.coins"), 21);
    await open(`${GAME}?daily=${DAY}`);
    await page.getByText("8 Shots · 1 Foul", { exact: true }).waitFor();
    await page.getByText("Shots 0 / 30 · Fouls 0").waitFor();
  },
);

pageTest(
  "pointing: the ball in hand is placed or pulled by the first move, and a shot ends a drag",
  {
    lang: "en",
    clock: true,
    stored: {
      "eightball.prefs": { aim: "point" },
      "eightball.session": saved(withPot(3, { mode: "2p", inHand: true }, 8, 9)),
    },
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    const mouse = await mouseOn(page, onTable(7));
    // The drag takes hold of the white ball, which is in hand, and ends beyond the table at y =
    // -6. The ball stops at the cushion, with y exactly engine.R, while x comes from pixels and is
    // rounded before it is compared.
    await mouse.drag([150, 70], [150, 50], [100, -6]);
    const placed = await frameOf(visit);
    assert.deepEqual([Math.round(placed.balls[0].x), placed.balls[0].y], [100, engine.R]);

    await mouse.drag([190, 2.6]); // aims along the cushion
    await mouse.drag([100, 2.6], [96, 2.6]);
    assert.deepEqual(await frameOf(visit), placed, "a pull too short to shoot");
    // The button stays down while Space shoots. The late move and release after the foul must
    // neither shoot nor shift a ball, so the final frame is compared with the one read right after
    // the shot.
    await mouse.hold([100, 2.6], [100, 40]);
    await page.keyboard.press("Space");
    const judged = await frameOf(visit);
    await clock.until(page.getByText("Foul: no ball was hit"), FRAME_MS);
    await mouse.move(60, 60);
    await page.mouse.up();
    await open(GAME);
    assert.deepEqual(await frameOf(visit), judged);
  },
);

pageTest(
  "turning: only the bar shoots, to the right even in Persian; the bot breaks in the next frame",
  { lang: "fa", clock: true, seed: 1 },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    const mouse = await mouseOn(page, onTable(7));
    await mouse.drag([20, 50], [-5, 50]);
    const bar = await page.getByRole("slider").boundingBox();
    assert(bar);
    // Drags the bar by a number of pixels, starting 30 inside its left edge, and lets go. A
    // negative number pulls to the left: -25 leaves no session behind, while the full width to the
    // right counts as one shot.
    const pull = async (by: number) => {
      await page.mouse.move(bar.x + 30, bar.y + 20);
      await page.mouse.down();
      await page.mouse.move(bar.x + 30 + by, bar.y + 20);
      await page.mouse.up();
    };
    await pull(-25);
    assert.equal(await stored("eightball.session"), null);
    await pull(bar.width);
    assert.equal((await frameOf(visit)).shots, 1);

    await page.getByRole("button", { name: "دست تازه" }).click();
    await page.getByRole("button", { name: "شروع", exact: true }).click();
    // A new frame has no session before its first shot, so this wait ends with the break. Its last
    // shot must be by 1, the bot, and not by 0, the player.
    await clock.until(() => stored("eightball.session"), FRAME_MS);
    assert.equal((await frameOf(visit)).last?.by, 1);
  },
);

pageTest(
  "the bot takes no shot behind the help or after a reload, and then begins its swing again",
  {
    lang: "en",
    clock: true,
    stored: {
      "eightball.session": saved(withPot(3, { turn: 1, level: "easy", inHand: true }, 8, 9)),
    },
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await clock.run(600, FRAME_MS);
    await page.getByRole("button", { name: "Help" }).click();
    // The bot was about to shoot when the help opened. Five seconds are far more than it needs, so
    // a count that is still 7 means that its turn stands still under the dialog.
    await clock.run(5000, FRAME_MS);
    assert.equal((await frameOf(visit)).shots, 7);
    await page.keyboard.press("Escape");
    await clock.run(600, FRAME_MS);
    await open(GAME);
    // The bot has the ball in hand and may have begun to move it before the reload. The stored
    // frame must still have it at 150, 70, so that the swing can begin again from the same table.
    const { shots, balls } = await frameOf(visit);
    assert.deepEqual([shots, balls[0].x, balls[0].y], [7, 150, 70], "not left on its way");
    await clock.until(async () => (await frameOf(visit)).shots > 7, FRAME_MS);
  },
);
