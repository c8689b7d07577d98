/*
 * Matches on the small board are played to a win, one by four people sharing the screen and one
 * against the hard bot. Cells are pressed through `lay`, and the outcome is read from the page's
 * text, the coins and the awards. The second match is prepared by the engine up to one move before
 * its end.
 */
import assert from "node:assert/strict";
import { geom, type LinkUpState } from "../../../src/games/linkup/board";
import { LinkUpEngineFactory } from "../../../src/games/linkup/engine";
import { crossingAt, SIDE } from "../../../src/games/linkup/layout";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/linkup/index.html";
const PLAYER = { lang: "en", clock: true } as const;

/** Places links on the small board. */
async function lay(visit: Visit, ...cells: number[]): Promise<void> {
  for (const cell of cells) {
    // The layout measures in its own units, so dividing by `SIDE` gives the share of the board
    // that `pressBoard` takes.
    const { x, y } = crossingAt(geom(4), cell);
    await pressBoard(visit, x / SIDE, y / SIDE);
  }
}

const stateOf = async ({ stored }: Visit) =>
  ((await stored("linkup.session")) as { g: { S: LinkUpState } } | null)?.g.S;

pageTest("four people play by keys and taps, and two of them win", PLAYER, async (visit) => {
  await visit.open(PAGE);
  await startWith(visit, "Four players", "Small");
  await pressKeys(visit, "ArrowLeft", "Enter");
  assert.equal((await stateOf(visit))?.last, 12);
  await pressKeys(visit, "u");
  // The second 7 falls on a taken point and must not use up a turn. The others go round the four
  // players in order: 0, 1, 7, 2, then 14 and 3, which leaves the third player to move. His 21
  // completes 0, 7, 14 and 21, links he shares with the first player, so both win.
  await lay(visit, 0, 1, 7, 7, 2, 14, 3);
  await visit.page.getByText("Player 3’s turn (orange)").waitFor();
  await lay(visit, 21);
  await visit.clock.until(visit.page.getByText("Player 1 and Player 3 win"));
  assert.deepEqual(await earned(visit, "lnk"), { coins: 8, awards: ["lnk-four"] });
});

const engine = LinkUpEngineFactory();
const S = engine.newGame("s");
// The moves alternate, so the player holds 0, 7 and 14, the bot 1, 2 and 3, and it is the player's
// turn. Cell 21 wins before the bot can answer.
for (const cell of [0, 1, 7, 2, 14, 3]) engine.play(S, cell);

pageTest(
  "a resumed match against the hard bot is won",
  { ...PLAYER, stored: savedMatch("linkup", "g", { level: "hard", size: "s", S }) },
  async (visit) => {
    await visit.open(PAGE);
    await lay(visit, 21);
    await visit.clock.until(visit.page.getByText("You won"));
    assert.deepEqual(await earned(visit, "lnk"), { coins: 20, awards: ["lnk-hard", "lnk-win"] });
  },
);
