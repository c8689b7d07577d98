/*
 * Checks that a roll in snakes and ladders is carried out once, whatever interrupts it. A stored
 * match can contain a `roll` that is still to be played, and the page then moves the piece by
 * itself after opening. The tests use this to reach a ladder, a snake or the last square in one
 * move.
 */
import assert from "node:assert/strict";
import type { Game } from "../../../src/games/snakes/game";
import { pageTest } from "../../browser";
import { earned, pressKeys, savedMatch } from "../matches";
import { loadDice, savedRace } from "../races";

const GAME = "games/snakes/index.html";

const saved = (pos: number[], more = {}) =>
  savedMatch("snakes", "g", {
    players: pos.length,
    mode: "bots",
    s: { pos, turn: 0, winner: -1, rolls: 9 },
    ...more,
  });

pageTest(
  "reloading on the ladder repeats the same roll, and the climb counts once",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await loadDice(visit, 4);
    await pressKeys(visit, "Space");
    await clock.run(620); // the die, four squares and a few rungs
    // The roll is stored while the piece is still moving, so the reload can repeat the move from
    // square 0: 4 squares, then the ladder to 45.
    assert.equal((await savedRace<Game>(visit, "snakes"))?.roll, 4);
    await page.reload();
    await clock.until(page.getByText("A ladder: up!"));
    const game = await savedRace<Game>(visit, "snakes");
    assert.deepEqual([game?.s.pos[0], game?.ladders, game?.myRolls], [45, 1, 1]);
    assert.deepEqual((await earned(visit, "sl")).awards, ["sl-ladder"]);
  },
);

// 41 + 6 = 47 is the head of the snake, and the six also gives another roll.
pageTest(
  "the longest snake is remembered",
  { lang: "en", clock: true, stored: saved([41, 3], { roll: 6 }) },
  async (visit) => {
    await visit.open(GAME);
    await visit.clock.until(visit.page.getByText("A snake: down! · A six: roll again · Your turn"));
    assert.equal((await savedRace<Game>(visit, "snakes"))?.bigSnake, true);
  },
);

for (const [mode, expected, turn] of [
  ["bots", { coins: 6, awards: ["sl-snake", "sl-win"] }, "Your turn"],
  ["people", { coins: 3, awards: [] }, "Player 1’s turn"],
] as const) {
  // 97 + 5 = 102 goes past the last square, which wins here because the match doesn't ask for an
  // exact roll.
  pageTest(
    `a win of four ${mode} is paid, and the next game has the same seats`,
    { lang: "en", clock: true, stored: saved([97, 3, 3, 0], { mode, roll: 5, bigSnake: true }) },
    async (visit) => {
      const { page, open, clock } = visit;
      await open(GAME);
      await clock.until(page.getByText("Ladders climbed"));
      assert.deepEqual(await earned(visit, "sl"), expected);
      await clock.run(500);
      await page.getByRole("button", { name: /again/i }).click();
      await clock.until(page.getByText(`${turn} · Roll the die`));
      // No preferences were stored before, so the four seats and the mode come from the finished
      // match.
      assert.deepEqual(await visit.stored("snakes.prefs"), { players: 4, mode, exact: false });
    },
  );
}
