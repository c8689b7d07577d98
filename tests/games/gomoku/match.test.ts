/*
 * These tests play five in a row on boards of 9 and 15 cells, with two people, with the bot and in
 * a daily. They press cells or keys, then read the stored moves, preferences and earnings. A
 * cell's index is row × size + column, so the same index means another cell on another board size.
 * The winning position is built from a move list, which keeps board and history in agreement.
 */
import assert from "node:assert/strict";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";

const PAGE = "games/gomoku/index.html";
const DAY = "2026-11-20";
const PLAYER = { lang: "en", clock: true } as const;

/**
 * The board is size cells plus a margin of 0.1 cell on each side, and 0.6 is that margin plus half
 * a cell.
 */
const place = (visit: Visit, size: number, row: number, column: number) =>
  pressBoard(visit, (column + 0.6) / (size + 0.2), (row + 0.6) / (size + 0.2));

/**
 * Gives the cells in the order they were played, or an empty list when nothing is stored.
 */
async function movesOf({ stored }: Visit, slot = "session"): Promise<number[]> {
  const saved = (await stored(`gomoku.${slot}`)) as { s: { history: { i: number }[] } } | null;
  return saved?.s.history.map(({ i }) => i) ?? [];
}

pageTest("two people play on a small board, and the second has a name", PLAYER, async (visit) => {
  const { page, open, clock } = visit;
  await open(PAGE);
  for (const name of ["Two players", "9×9"]) await page.getByRole("tab", { name }).click();
  await page.getByRole("button", { name: "Player 2" }).click();
  // The spaces around the name are dropped, and the tag must show as plain text instead of
  // becoming markup.
  await page.getByRole("textbox").fill(" <b>Sara ");
  await pressKeys(visit, "Enter");
  await clock.run(500);
  // Player 1 takes every second cell of the top row, which never makes five. Player 2 climbs a
  // diagonal from the bottom left corner: (8,0), (7,1), (6,2), (5,3).
  for (let k = 0; k < 4; k++) {
    await place(visit, 9, 0, 2 * k);
    await place(visit, 9, 8 - k, k);
  }
  await open(PAGE);
  await place(visit, 9, 0, 8);
  // Left and right cancel out, so the stone lands on (4,4) and completes the diagonal.
  await pressKeys(visit, "Enter", "ArrowLeft", "ArrowRight", "Enter"); // the centre
  await page.getByText("<b>Sara wins").waitFor();
  assert.deepEqual(await earned(visit, "gk"), { coins: 8, awards: [] });
});

pageTest(
  "playing white, the bot's first stone stays; damaged prefs fall back to their defaults",
  {
    ...PLAYER,
    stored: { "gomoku.prefs": { mode: 7, level: "x", size: 11, color: 2, p2name: "Sara" } },
  },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(PAGE);
    await clock.run(600);
    await pressKeys(visit, "u");
    // On 15 cells the centre is 7 × 15 + 7 = 112. A size of 11 is not kept, so the default of 15
    // applies.
    assert.deepEqual(await movesOf(visit), [112]);
    await place(visit, 15, 0, 0);
    await clock.run(600);
    assert.equal((await movesOf(visit)).length, 3);
    await pressKeys(visit, "u");
    assert.deepEqual(await movesOf(visit), [112]);

    await page.getByRole("tab", { name: "9×9" }).click();
    await clock.run(500);
    await page.getByRole("button", { name: "Cancel" }).click();
    // Cancel leaves the size at 15. The valid colour and name survive beside the three replaced
    // values.
    assert.deepEqual(await stored("gomoku.prefs"), {
      mode: "ai",
      level: "medium",
      size: 15,
      color: 2,
      p2name: "Sara",
    });
  },
);

pageTest("a daily's opening doesn't count as moves, and can't be undone", PLAYER, async (visit) => {
  const slot = `session.daily.${DAY}`;
  await visit.open(`${PAGE}?daily=${DAY}`);
  await place(visit, 15, 5, 5); // a stone of the opening
  assert.deepEqual(await movesOf(visit, slot), []);
  await place(visit, 15, 7, 5);
  await visit.clock.run(600);
  // The player's stone is 7 × 15 + 5 = 110, and the bot answers just below it, at 125.
  assert.deepEqual(await movesOf(visit, slot), [110, 125]);
  await pressKeys(visit, "u", "u");
  // The cell is still taken after two undos, so this press stores no game.
  await place(visit, 15, 5, 5);
  assert.equal(await visit.stored(`gomoku.${slot}`), null);
  assert.equal(await visit.stored("gomoku.prefs"), null);
});

/**
 * Player 1 holds cells 0 to 3 of the top row and player 2 four scattered cells. Cell 4 then makes
 * five in a row with a fifth stone.
 */
const history = [0, 30, 1, 32, 2, 34, 3, 36].map((i, k) => ({ i, p: 1 + (k % 2), last: -1 }));
const board = Array.from({ length: 81 }, (_, i) => history.find((move) => move.i === i)?.p ?? 0);

pageTest(
  "a win against the hard bot earns its pay, awards and best",
  {
    ...PLAYER,
    stored: savedMatch("gomoku", "s", { level: "hard", n: 9, human: 1, turn: 1, board, history }),
  },
  async (visit) => {
    await visit.open(PAGE);
    await place(visit, 9, 0, 4);
    await visit.page.getByText("You won").waitFor();
    assert.deepEqual(await earned(visit, "gk"), { coins: 18, awards: ["gk-hard", "gk-win"] });
    const stats = (await visit.stored("app.stats")) as { byGame: { gomoku: { best: object } } };
    assert.deepEqual(stats.byGame.gomoku.best, { stones: 5 });
  },
);
