/*
 * Turns and locks the first tile with a finger and with the keyboard, and compares the drawn angle
 * with the saved game. The two differ on purpose: the drawing counts turns without end, while the
 * save keeps just the direction. The number of moves is carried through the test and shows which
 * touches and keys counted as a turn.
 */
import assert from "node:assert/strict";
import { PipesEngineFactory } from "../../../src/games/pipes/engine";
import { pageTest, type Visit } from "../../browser";

const engine = PipesEngineFactory();
const TILE = ".pw-cell:nth-child(1)";

pageTest(
  "tiles always turn the same way round, and a long press locks them",
  { lang: "en", touch: true, seed: 1, clock: true },
  async (visit) => {
    const { page, open, stored } = visit;
    const saved = async () => {
      const game = await stored("pipes.session");
      // Besides checking the save, this tells the compiler its type, so that the fields can be
      // read below.
      assert(engine.valid(game));
      return game;
    };
    await open("games/pipes/index.html");
    const { rot } = await saved();
    for (let i = 0; i < 4; i++) await page.tap(TILE);
    const turned = await page.locator(`${TILE} .pw-pipe`).getAttribute("style");
    // A tile saved with 1 now stands at 90 × (1 + 4) = 450 degrees. Going back to 90 would make it
    // spin the wrong way on the last tap, although the saved direction is again 1.
    assert.equal(turned, `transform: rotate(${90 * (rot[0] + 4)}deg);`);
    assert.deepEqual((await saved()).rot, rot);

    await longPress(visit);
    await page.tap(TILE);
    // The tap on the locked tile isn't counted, so there are still the 4 moves from before.
    assert.deepEqual([(await saved()).locked[0], (await saved()).moves], [true, 4]);
    await longPress(visit);
    await page.keyboard.down("Enter");
    await page.keyboard.down("Enter"); // repeats
    await page.keyboard.up("Enter");
    // Lifting the finger after the long press doesn't turn the tile, and the repeated Enter adds
    // nothing: 4 + 1 = 5.
    assert.deepEqual([(await saved()).locked[0], (await saved()).moves], [false, 5]);
  },
);

/** Rests a finger on the tile, long enough to bring up the system's context menu too. */
async function longPress({ page, clock }: Visit): Promise<void> {
  const box = await page.locator(TILE).boundingBox();
  assert(box);
  // A tap through the page would lift the finger at once, so the touch is sent in two halves with
  // time in between.
  const finger = await page.context().newCDPSession(page);
  const touchPoints = [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }];
  await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
  await clock.run(900);
  // The menu event comes after the hold has already switched the lock. If it switched the lock
  // too, the tile would end up as it was before.
  await page.locator(TILE).dispatchEvent("contextmenu");
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}
