/*
 * Finishes tank matches from a stored position with a single shot left. Since the aim is worked
 * out by the engine and stored with the match, the tests only have to press keys to fire it. One
 * test interrupts the flight by hiding the page; the other resumes a match between two phones with
 * no second phone there.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { TanksEngineFactory } from "../../../src/games/tanks/engine";
import { pageTest } from "../../browser";
import { setHidden } from "../../hidden";
import { earned, pressKeys, savedMatch } from "../matches";

const GAME = "games/tanks/index.html";
const engine = TanksEngineFactory();

/** One shot is left. It is the player's, and its stored aim hits with the heavy weapon. */
function lastShot(score: number[]) {
  // Flat ground and a fixed seed make the position the same on each run. Only player 0 has a shot
  // left.
  const M = { ...engine.match(rng(1)), h: Array(641).fill(100), shots: [1, 0], n: 19, score };
  const { angle, power } = engine.aim(M, 0, "heavy");
  // The aim was worked out for the heavy weapon, so a test has to press Tab before Space for it to
  // hold.
  M.last[0] = { angle, power };
  return M;
}

pageTest(
  "a last shot that was in the air when the page was hidden flies again, lands once and wins",
  {
    lang: "en",
    clock: true,
    motion: true,
    stored: savedMatch("tanks", "g", { level: "hard", M: lastShot([0, 30]) }),
  },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    await page.getByText("1 shot", { exact: true }).waitFor();
    await pressKeys(visit, "Tab", "Space");
    await clock.run(500);
    await setHidden(page, true);
    await clock.run(9000, 100);
    await setHidden(page, false);
    await clock.run(500);
    // Nine seconds passed while the page was hidden, yet the match is still stored: the shot has
    // not been counted in the meantime.
    assert.ok(await stored("tanks.session"));
    await clock.until(page.getByText("You won"), 100);
    const awards = ["tnk-big", "tnk-hard", "tnk-win"];
    assert.deepEqual(await earned(visit, "tnk"), { coins: 20, awards });
  },
);

pageTest(
  "a match between two phones continues on one phone if there is no link",
  {
    lang: "en",
    clock: true,
    stored: savedMatch("tanks", "g", { mode: "net", side: 1, seed: "a", M: lastShot([0, 200]) }),
  },
  async (visit) => {
    await visit.open(GAME);
    // The string is spread into five presses of the comma key. They move the tank off the spot its
    // aim was made for, but the other side leads by 200 anyway.
    await pressKeys(visit, ...",,,,,");
    await visit.page.getByText("Can’t go there.").waitFor();
    await pressKeys(visit, "Space");
    await visit.clock.until(visit.page.getByText("Player 2 wins"));
    assert.equal(await visit.stored("app.coins"), 6);
  },
);
