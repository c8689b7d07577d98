/*
 * Plays the wall game through taps, tool buttons and keys, then reads walls and pawn positions
 * from the saved session. Cells count from 0 along rows of nine, so cell 30 is row 3, column 3.
 * The second test starts from a saved position one step from a win.
 */
import assert from "node:assert/strict";
import type { CorridorState } from "../../../src/games/corridor/board";
import { CorridorEngineFactory } from "../../../src/games/corridor/engine";
import { CELL, cellXY, SIDE } from "../../../src/games/corridor/layout";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/corridor/index.html";
const PLAYER = { lang: "en", clock: true, width: 360, height: 640 } as const;

/** Presses a point of a cell, given as fractions of its side from its top left corner. */
async function press(visit: Visit, cell: number, right = 0.5, down = 0.5): Promise<void> {
  const { x, y } = cellXY(cell);
  await visit.clock.run(400);
  await pressBoard(visit, (x + right * CELL) / SIDE, (y + down * CELL) / SIDE);
}

const stateOf = async ({ stored }: Visit) =>
  ((await stored("corridor.session")) as { g: { S: CorridorState } } | null)?.g.S;

pageTest(
  "walls are aimed and then laid, by taps, tools and keys, on a board that stays",
  PLAYER,
  async (visit) => {
    const { page } = visit;
    const boardBox = () => page.locator(".cr-canvas").boundingBox();
    await visit.open(PAGE);
    await startWith(visit, "Two players");
    const box = await boardBox();
    // 1.1 down lies just past the cell's lower edge and only aims: no session is saved yet. The
    // press at 0.9 is still inside the cell and lays the same wall, h33.
    await press(visit, 30, 0.8, 1.1);
    assert.equal(await stateOf(visit), undefined);
    assert.deepEqual(await boardBox(), box);
    await press(visit, 30, 0.7, 0.9); // a thumb that misses the groove

    await press(visit, 30, 1.1, 0.8);
    assert(await page.getByRole("button", { name: "Place" }).isDisabled());
    // Cell 31 is row 3, column 4. Its lower groove gives a level wall, and Turn makes that v34
    // before it is placed.
    await press(visit, 31, 0.7, 1.1);
    await page.getByRole("button", { name: "Turn" }).click();
    await page.getByRole("button", { name: "Place" }).click();

    await pressKeys(visit, "w", "Escape", "w", "ArrowLeft", "r", "Enter", "ArrowDown", "Enter");
    const state = await stateOf(visit);
    assert.deepEqual(
      state?.walls.map(({ o, r, c }) => `${o}${r}${c}`),
      ["h33", "v34", "v73"],
    );
    assert.deepEqual(state?.pos, [76, 13]);
    await pressKeys(visit, "u");
    assert.deepEqual((await stateOf(visit))?.pos, [76, 4]);
  },
);

/**
 * Cell 58 is row 6, column 4. The press on 49 goes up to row 5, next to the centre cell 40, and
 * that is enough to win.
 */
const S = { ...CorridorEngineFactory().newGame("centre"), pos: [58, 0], plies: 10, flags: null };

pageTest(
  "a flag game is won beside the flag, and paid once",
  { ...PLAYER, stored: savedMatch("corridor", "g", { level: "hard", flag: "centre", S }) },
  async (visit) => {
    await visit.open(PAGE);
    await press(visit, 49);
    await visit.clock.until(visit.page.getByText("You won"));
    await visit.open(PAGE);
    assert.deepEqual(await earned(visit, "cor"), {
      coins: 20,
      awards: ["cor-flag", "cor-hard", "cor-win"],
    });
    assert.equal(await stateOf(visit), undefined);
  },
);
