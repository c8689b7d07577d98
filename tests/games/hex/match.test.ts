/*
 * The tests play Hex in portrait and landscape, with the swap rule, in a daily and against the
 * hard bot. Cells are numbered row by row on a board of 11 by 11, and place() turns a number into
 * a press with the game's own layout code, so it follows the board's shape. Stored states show
 * what a swap, an undo or a win has done.
 */
import assert from "node:assert/strict";
import type { HexState } from "../../../src/games/hex/board";
import { HexEngineFactory } from "../../../src/games/hex/engine";
import { geo, middleOf } from "../../../src/games/hex/layout";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/hex/index.html";
const DAY = "2026-11-20";
const PLAYER = { lang: "en", clock: true } as const;

const boardBox = async ({ page }: Visit) =>
  (await page.locator(".hx-canvas").boundingBox()) ?? assert.fail("no board");

/**
 * The board is measured before each press, and the cell's middle becomes a fraction of that box,
 * so a changed size or direction needs no new numbers.
 */
async function place(visit: Visit, cell: number): Promise<void> {
  const box = await boardBox(visit);
  const { x, y } = middleOf(geo(box), cell);
  await pressBoard(visit, x / box.width, y / box.height);
}

/**
 * Gives undefined when no game is stored, which is how the tests recognise an empty board after an
 * undo.
 */
const stateOf = async ({ stored }: Visit, slot = "session") =>
  ((await stored(`hex.${slot}`)) as { g: { S: HexState } } | null)?.g.S;

pageTest(
  "blue swaps by button, by key and as the bot",
  { ...PLAYER, width: 360, height: 640 },
  async (visit) => {
    const { page, open, clock } = visit;
    const swapButton = page.getByRole("button", { name: "Swap", exact: true });
    await open(PAGE);
    await startWith(visit, "Two players", "On");
    const box = await boardBox(visit);
    assert(box.height > box.width);
    await place(visit, 29);
    // The Swap button appears now, and the board must not shift or shrink for it, or a next tap
    // would hit another cell.
    assert.deepEqual(await boardBox(visit), box);
    await swapButton.click();
    // The swap mirrors the stone over the diagonal: 29 is row 2, column 7, and 79 is row 7, column
    // 2.
    assert.equal((await stateOf(visit))?.last, 79);
    await pressKeys(visit, "u", "s");
    assert.equal((await stateOf(visit))?.swapped, true);
    assert.equal(await swapButton.count(), 0);

    await startWith(visit, "Against the bot");
    await place(visit, 29);
    // The choice to swap is the bot's here, so the player gets no button.
    assert.equal(await swapButton.count(), 0);
    await clock.until(page.getByText("Bot swapped"));
    await pressKeys(visit, "u");
    assert.equal(await stateOf(visit), undefined, "the board is empty again");
  },
);

pageTest("after an undo in a daily, the bot gives the same first reply", PLAYER, async (visit) => {
  const slot = `session.daily.${DAY}`;
  await visit.open(`${PAGE}?daily=${DAY}`);
  for (let round = 0; round < 2; round++) {
    assert.equal(await stateOf(visit, slot), undefined);
    // No stone is pressed in this test. The bot moves once time passes, and after the undo it
    // moves again, so the second round must repeat cell 10.
    await visit.clock.run(500);
    const state = await stateOf(visit, slot);
    assert.deepEqual([state?.cells[53], state?.last, state?.plies], [0, 10, 2]);
    await pressKeys(visit, "u");
  }
});

/** Red needs only the cell above the centre. */
function almostWon() {
  const engine = HexEngineFactory();
  const S = engine.newGame();
  // Red fills column 5 except row 4, and blue answers in column 0. After ten stones each it is
  // red's turn.
  for (const row of [0, 1, 2, 3, 5, 6, 7, 8, 9, 10]) {
    engine.play(S, engine.at(row, 5));
    engine.play(S, engine.at(row, 0));
  }
  return savedMatch("hex", "g", { level: "hard", swap: false, S });
}

pageTest(
  "a short chain against the hard bot, finished by keys in landscape, earns all awards",
  { ...PLAYER, width: 844, height: 390, stored: almostWon() },
  async (visit) => {
    await visit.open(PAGE);
    // The keys end on row 4, column 5, the one gap in red's column. Its eleventh stone completes a
    // chain with one stone in each row, the fewest that can cross the board.
    await pressKeys(visit, "Enter", "ArrowUp", "ArrowUp", "ArrowLeft", "Enter");
    await visit.clock.until(visit.page.getByText("11 / 10"));
    assert.deepEqual(await earned(visit, "hx"), {
      coins: 20,
      awards: ["hx-hard", "hx-lean", "hx-win"],
    });
  },
);
