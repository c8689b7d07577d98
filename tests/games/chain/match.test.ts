/*
 * Plays on the small board by taps and keys, and reads the stored state next to what the page
 * shows. The two differ while bursts are on show: the state already holds the result of the move,
 * and the page catches up as the clock is run. The tests rely on that gap for undo, for players
 * who drop out and for the pay of a win.
 */
import assert from "node:assert/strict";
import { type ChainState, newGame } from "../../../src/games/chain/board";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/chain/index.html";
const PLAYER = { lang: "en", clock: true, motion: true } as const;

/** Taps cells of the small board. */
async function tap(visit: Visit, ...cells: number[]): Promise<void> {
  for (const cell of cells) {
    // Cells are numbered row by row, five to a row, and tapped in the middle. Cell 34 is column 4,
    // row 6, so the tap is at 0.9 across and 0.93 down.
    await pressBoard(visit, ((cell % 5) + 0.5) / 5, (Math.floor(cell / 5) + 0.5) / 7);
  }
}

const stateOf = async ({ stored }: Visit) =>
  ((await stored("chain.session")) as { g: { s: ChainState } } | null)?.g.s;

pageTest(
  "taps and undo wait for the bursts; a colour that is out is passed over",
  PLAYER,
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    await startWith(visit, "3 players", "Pass and play", "Small 5×7");
    // The second tap on corner 0 bursts it into cell 1 and puts Player 2 out. The tap on 20 and
    // the undo come during the burst and must be ignored, so four moves stay and Player 3 is next.
    await tap(visit, 0, 1, 34, 0, 20);
    await pressKeys(visit, "u");
    assert.deepEqual([(await stateOf(visit))?.moves, (await stateOf(visit))?.turn], [4, 3]);
    assert.match(await page.locator(".cr-player--on").innerText(), /Player 1/);
    await clock.run(300);
    assert.match(await page.locator(".cr-player--on").innerText(), /Player 3/);
    assert.match(await page.locator(".cr-player--out").innerText(), /Player 2/);
    await visit.open(PAGE);
    // With the bursts over, undo works: three moves are left and Player 2 is back in.
    await pressKeys(visit, "u");
    assert.equal((await stateOf(visit))?.moves, 3);
    assert.equal(await page.locator(".cr-player--out").count(), 0);
  },
);

pageTest("an undo goes back over the moves of all bots", PLAYER, async (visit) => {
  await visit.open(PAGE);
  await startWith(visit, "4 players");
  await pressKeys(visit, "ArrowUp", "Enter");
  await visit.clock.until(async () => (await stateOf(visit))?.moves === 4);
  // One undo takes back the player's move and those of three bots. No move is left then, and no
  // session is stored.
  await pressKeys(visit, "u");
  assert.equal(await stateOf(visit), undefined);
});

const s = { ...newGame(5, 7, 2), moves: 2 };
// Both sides have one orb, in neighbouring cells. A tap on corner 0 bursts it into cell 1 and
// takes the rival's last orb.
[s.owner[0], s.orbs[0], s.owner[1], s.orbs[1]] = [1, 1, 2, 1];
const stored = savedMatch("chain", "g", {
  players: 2,
  mode: "bots",
  level: "hard",
  size: "small",
  s,
  history: [],
});

pageTest(
  "a win counts with its move, even if the page is left during the bursts",
  { ...PLAYER, stored },
  async (visit) => {
    await visit.open(PAGE);
    await tap(visit, 0);
    assert.equal(await visit.page.getByText("You won").count(), 0);
    // Opening the page again cuts the bursts short, so the pay must have been stored with the
    // move.
    await visit.open(PAGE);
    assert.deepEqual(await earned(visit, "cr"), { coins: 18, awards: ["cr-hard", "cr-win"] });
    assert.equal(await stateOf(visit), undefined);
  },
);
