/*
 * Plays matches against the bot on the drawn board and reads the moves back from the saved
 * session. The first test follows one match through sowing, extra turn and undo, with the clock
 * advanced by hand between steps. The others start from a stored position one move before the end,
 * and check the pay both when the page is left during the sowing and when the result is awaited.
 */
import assert from "node:assert/strict";
import type { MatchState } from "../../../src/games/mancala/engine";
import { MancalaEngineFactory } from "../../../src/games/mancala/engine";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";

const PAGE = "games/mancala/index.html";
const PLAYER = { lang: "en", clock: true } as const;

/** Presses a pit of the lower row. */
const tap = (visit: Visit, pit: number) => pressBoard(visit, (1.45 + pit) / 7.9, 0.7);

pageTest("a match is sown by finger and keys, skipped and taken back", PLAYER, async (visit) => {
  const { page, clock } = visit;
  const scores = () => page.locator(".mc-player__score").allInnerTexts();
  const moves = async () => {
    const saved = (await visit.stored("mancala.session")) as { s: MatchState } | null;
    return saved?.s.history.map(({ pit }) => pit) ?? [];
  };
  await visit.open(PAGE);
  // The seeds fall 100 ms apart into pits 3, 4 and 5 and then the store, so the score changes with
  // the fourth.
  await tap(visit, 2);
  await clock.run(300);
  assert.deepEqual(await scores(), ["0", "0"], "three seeds have fallen");
  await clock.run(100);
  assert.deepEqual(await scores(), ["0", "1"]);
  await clock.run(100);
  await page.getByText("Last seed in the store, you move again").waitFor();

  await tap(visit, 2); // it is empty now
  // The first two keys bring the focus to pit 1, and Enter plays it. The keys after that come
  // during the sowing and take nothing back.
  await pressKeys(visit, "1", "ArrowRight", "Enter", "u", "Escape");
  assert.deepEqual(await moves(), [2, 1]);
  await page.getByText("Thinking…").waitFor();
  await pressKeys(visit, "u");
  assert.deepEqual(await moves(), [2]);
  await pressKeys(visit, "Enter");
  await clock.until(async () => (await moves()).length > 2);
  // This takes back the bot's move together with the player's, leaving the first move alone.
  await page.getByLabel("Undo move").click(); // while the bot sows
  assert.deepEqual(await moves(), [2]);
  await page.getByText("Your turn").waitFor();
});

/** A match one move before its end: pit 0 captures everything the rival has left. */
function ending(left: number, stores: [number, number]) {
  const engine = MancalaEngineFactory();
  // Indices 0 to 5 are the player's pits and 6 the store; 7 to 12 and 13 are the rival's. Pit 5 is
  // played first and brings the store from 20 to 21 with another turn. Pit 0 then reaches empty
  // pit 1 and captures `left` plus its own seed: 21 + 9 + 1 = 31 against 17, or 21 + 2 + 1 = 24
  // against 24.
  const start = [1, 0, 0, 0, 0, 1, stores[0], 0, 0, 0, 0, left, 0, stores[1]];
  const state = engine.newState("ai", "hard", start);
  engine.applyMove(state, 5);
  return savedMatch("mancala", "s", { ...state });
}

for (const [title, stored, coins, awards] of [
  ["You won", ending(9, [20, 17]), 18, ["mc-capture", "mc-hard", "mc-win"]],
  ["Draw", ending(2, [20, 24]), 6, []],
] as const) {
  pageTest(
    `${title}: shown after the last sowing, and paid even if the page is left during it`,
    { ...PLAYER, stored },
    async (visit) => {
      await visit.open(PAGE);
      await tap(visit, 0);
      // Another address of the same origin ends the game's code but still gives access to its
      // storage.
      await visit.page.goto("version.js");
      assert.deepEqual(await earned(visit, "mc"), { coins, awards });

      // The first visit finished the stored match, so it is put back for the second.
      await visit.page.evaluate((records) => {
        for (const [key, value] of Object.entries(records)) {
          localStorage.setItem(`tavrin.${key}`, JSON.stringify(value));
        }
      }, stored);
      await visit.open(PAGE);
      await tap(visit, 0);
      assert.equal(await visit.page.getByRole("dialog").count(), 0);
      await visit.clock.until(visit.page.getByRole("heading", { name: title }));
    },
  );
}
