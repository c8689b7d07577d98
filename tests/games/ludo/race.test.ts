/*
 * Races are restored shortly before a capture or a win, and a daily is played from its first throw
 * to its result. The tests interrupt the page on purpose, by a reload after the die has landed and
 * by hiding it during a walk and after the win. They then compare the saved positions, coins and
 * awards, so that nothing is lost, skipped or paid twice.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { LudoEngineFactory } from "../../../src/games/ludo/engine";
import type { Game } from "../../../src/games/ludo/game";
import { pageTest } from "../../browser";
import { setHidden } from "../../hidden";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";
import { loadDice, savedRace } from "../races";

const GAME = "games/ludo/index.html";
const DAY = "2026-11-20";
const { newGame } = LudoEngineFactory();

/**
 * The number of tokens follows from `own`, so `rival` must be equally long. A token at -1 is still
 * in its base. `more` adds to the match around the game, such as a die already thrown.
 */
const saved = (own: number[], rival: number[], more = {}) =>
  savedMatch("ludo", "g", {
    players: 2,
    mode: "bots",
    tokens: own.length,
    s: { ...newGame(2, own.length), pos: [own, rival], rolls: 9 },
    ...more,
  });

pageTest(
  "a landed die outlives a reload; keys choose the capture, and a tap on the base brings a token out",
  { lang: "en", clock: true, stored: saved([20, 1, -1, -1], [30, -1, -1, -1], { captures: 2 }) },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await loadDice(visit, 3);
    await page.locator(".lu-die").click();
    await clock.until(page.getByText("Pick a token"));
    // The throw is already saved, so the page must ask for a token again without another roll.
    await page.reload();
    await page.getByText("Pick a token").waitFor();
    // The arrow moves the choice to the second token, which goes from 1 to 4. The rival's 30,
    // counted on its own path, is that same square, so it returns to -1. This capture follows the
    // two saved ones and brings the award.
    await pressKeys(visit, "ArrowRight", "Enter");
    await clock.until(page.getByText("Captured! · Roll the die"));
    assert.deepEqual((await earned(visit, "lu")).awards, ["lu-hunter"]);
    await loadDice(visit, 6);
    await pressKeys(visit, "r");
    await clock.until(page.getByText("Pick a token"));
    // The six lets a token out, and the tap is on the base rather than on a token: the third goes
    // from -1 to 0.
    await pressBoard(visit, 4 / 15, 4 / 15);
    const game = await savedRace<Game>(visit, "ludo");
    assert.equal(game?.s.pos.join(" "), "20,4,0,-1 -1,-1,-1,-1");
  },
);

pageTest(
  "a walk that a pause interrupted is played again, and the win is paid once even if the page is hidden",
  { lang: "en", clock: true, stored: saved([51, 56], [3, -1], { level: "hard", roll: 5 }) },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await clock.run(400);
    await setHidden(page, true);
    await clock.run(3000, 100);
    // The walk of 5 had begun but wasn't finished, so the die must still be saved as thrown. If it
    // were cleared at the start of the walk, the move would be lost.
    assert.equal((await savedRace<Game>(visit, "ludo"))?.roll, 5);
    await setHidden(page, false);
    // The token at 51 needs exactly 5 to reach 56, where the other one already stands, so this
    // walk wins the race.
    await clock.until(page.locator(".lu-status", { hasText: "You won" }));
    await setHidden(page, true);
    await clock.run(3000, 100);
    await setHidden(page, false);
    await clock.until(page.getByText("Tokens you captured"));
    assert.deepEqual(await earned(visit, "lu"), { coins: 18, awards: ["lu-hard", "lu-win"] });
  },
);

pageTest(
  "a daily throws the dice of its day, and is played to its end",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(`${GAME}?daily=${DAY}`);
    await pressKeys(visit, "Space");
    await clock.until(() => savedRace(visit, "ludo", `session.daily.${DAY}`).then(Boolean));
    const game = await savedRace<Game>(visit, "ludo", `session.daily.${DAY}`);
    // `int(6)` gives 0 to 5, so one is added to make a die.
    assert.equal(game?.roll, 1 + rng(`tavrin|ludo|${DAY}|0`).int(6));
    await page.evaluate(
      `setInterval(() => dispatchEvent(new KeyboardEvent("keydown", { key: "Enter" })), 300)`,
    );
    const result = page.getByText("Tokens you captured");
    // The pressed Enter plays every turn, and the page's time advances by 20 seconds a round, 800
    // at most. If no result has come by then the loop just ends, and the check of the day's record
    // fails.
    for (let i = 0; i < 40 && (await result.count()) === 0; i++) await clock.run(20_000, 500);
    const { daily } = (await stored("app.stats")) as { daily: Record<string, object> };
    assert.ok("ludo" in daily[DAY]);
  },
);
