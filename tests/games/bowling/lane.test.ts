/*
 * Bowls the tenth frame of stored games by swipe and by keyboard, and checks the pins, the final
 * score and the coins. A swipe is sent as raw touch events, in step with a clock the test
 * controls, because its path and timing shape the roll. One game is hidden while the ball rolls,
 * to see that it ends only once the page is back.
 */
import assert from "node:assert/strict";
import { newGame } from "../../../src/games/bowling/sheet";
import { pageTest, type Visit } from "../../browser";
import { setHidden } from "../../hidden";
import { earned, pressKeys, savedMatch } from "../matches";

const GAME = "games/bowling/index.html";
const DAY = "2026-11-20";

/** Swipes up from right of the middle, in a curve that bulges to the right by `bow` pixels. */
async function swipe({ page, clock }: Visit, bow: number): Promise<void> {
  const box = await page.locator(".tv-canvas").boundingBox();
  assert.ok(box);
  const finger = await page.context().newCDPSession(page);
  // Eleven points lead from 0.668 to 0.622 of the width and from 0.94 to 0.44 of the height. The
  // sine is 0 at both ends and 1 at i = 5, so the bow changes the curve but not where the swipe
  // starts and ends.
  for (let i = 0; i <= 10; i++) {
    const x = box.x + (0.668 - 0.0046 * i) * box.width + bow * Math.sin((i * Math.PI) / 10);
    const touchPoints = [{ x, y: box.y + (0.94 - 0.05 * i) * box.height }];
    const type = i ? "touchMove" : "touchStart";
    // a touch reaches the page with a delay, and the clock must not run ahead of it
    await page.evaluate(
      `void (arrived = new Promise((done) => { onpointerdown = onpointermove = done; }))`,
    );
    // The promise above has to exist before the touch is sent, or a quick event could pass
    // unheard.
    await finger.send("Input.dispatchTouchEvent", { type, touchPoints });
    await page.evaluate("arrived.then(() => {})");
    await clock.run(17);
  }
  // The list names the fingers still down, so it is empty when the last one lifts.
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}

const nine = (balls: number[]) => Array(9).fill(balls);
/**
 * Takes one list of frames per player. Frames are counted from 0, so frame 9 is the tenth.
 */
const tenth = (...frames: number[][][]) => ({ ...newGame(frames.length), frames, frame: 9 });

pageTest(
  "on a small phone a curved swipe hooks into the pocket, and a straight one misses it",
  {
    lang: "en",
    clock: true,
    touch: true,
    width: 360,
    height: 640,
    stored: savedMatch("bowling", "g", {
      level: "hard",
      s: tenth(nine([10]), nine([0, 0])),
      run: 9,
    }),
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    // A strike here follows nine stored ones, and in the tenth frame it earns two more balls: the
    // straight swipe and the one rolled with Space.
    await swipe(visit, 32);
    await page.getByText("Strike!").waitFor();
    await clock.run(1100);
    await swipe(visit, 0);
    await page.getByText(/^\d pins/).waitFor();
    await clock.run(1100);
    await pressKeys(visit, "Space");
    await clock.until(page.getByText("You won"), 100);
    const awards = ["bw-hard", "bw-turkey", "bw-win"];
    assert.deepEqual(await earned(visit, "bw"), { coins: 20, awards });
  },
);

pageTest(
  "between two people the result shows the winner's score",
  {
    lang: "en",
    clock: true,
    stored: savedMatch("bowling", "g", {
      mode: "people",
      s: { ...tenth([...nine([1, 0]), [1, 0]], [...nine([9, 0]), [9]]), turn: 1 },
    }),
  },
  async (visit) => {
    // Player 1 has ten frames of 1, which make 10. Player 2 has 9 × 9 = 81 and a 9 in the tenth,
    // so a last ball without pins leaves 90.
    await visit.open(GAME);
    await pressKeys(visit, ...Array(9).fill("ArrowDown"), "Space"); // a gutter ball
    await visit.clock.until(visit.page.getByText("Player 2 wins"));
    await visit.page.getByText("Score90").waitFor();
  },
);

pageTest(
  "a daily's last ball, hidden while it rolls, ends the game when the page is back",
  {
    lang: "en",
    clock: true,
    motion: true,
    stored: savedMatch("bowling", "g", {
      mode: "solo",
      daily: DAY,
      s: tenth([...nine([9, 0]), [0]]),
    }),
  },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(`${GAME}?daily=${DAY}`);
    await pressKeys(visit, ...Array(9).fill("ArrowDown"), "Space");
    await setHidden(page, true);
    await clock.run(9000, 100);
    // Nine seconds are more than the roll needs, yet the session is still stored: the game hasn't
    // ended behind the player's back.
    assert.ok(await stored(`bowling.session.daily.${DAY}`));
    await setHidden(page, false);
    await page.getByText("Gutter ball").waitFor();
    // Nine frames of 9 make 81, and both balls of the tenth add nothing.
    await clock.until(page.getByRole("heading", { name: "81" }));
    assert.equal(await stored("app.coins"), 4);
  },
);
