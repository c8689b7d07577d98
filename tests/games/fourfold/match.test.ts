/*
 * Plays fourfold matches on the page, in which one side picks a piece and the other places it.
 * Moves are made by taps and keys, and stateOf reads the match back from the stored session. For
 * the pay of finished matches, beforeTheEnd lets the engine play whole games outside the browser
 * and keeps the state one placement before a wanted end. The last tests save that state and let
 * the page finish it.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { type FourfoldState, over } from "../../../src/games/fourfold/board";
import { FourfoldEngineFactory } from "../../../src/games/fourfold/engine";
import { pageTest, type Visit } from "../../browser";
import { earned, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/fourfold/index.html";
const PLAYER = { lang: "en", clock: true } as const;
const engine = FourfoldEngineFactory();

const cell = ({ page }: Visit, n: number) => page.locator(".fo-cell").nth(n);
const slot = ({ page }: Visit, n: number) => page.locator(".fo-slot").nth(n);
const stateOf = async ({ stored }: Visit) =>
  ((await stored("fourfold.session")) as { g: { S: FourfoldState } } | null)?.g.S;

pageTest("two people hand over by taps, button and keys", PLAYER, async (visit) => {
  const { page, open, clock } = visit;
  await open(PAGE);
  await startWith(visit, "Two players");
  await page.getByText("Player 1: pick a piece for Player 2").waitFor();
  await cell(visit, 0).click(); // there is nothing to place yet
  // A tap on a piece selects it, and a second tap on the same piece gives it: 2 is selected, then
  // 1 in its place, and then 1 is handed over.
  for (const piece of [2, 1, 1]) await slot(visit, piece).click();
  await cell(visit, 4).click();
  await slot(visit, 3).click();
  await page.getByRole("button", { name: "Give" }).click();
  await cell(visit, 7).click();

  // the arrows take the focus off the tapped cell; the tray's cursor is on the last tapped piece
  await pressKeys(visit, "ArrowDown", "ArrowDown", "ArrowDown", "Enter", "g");
  assert.equal((await stateOf(visit))?.hand, 11);
  // Player 2 places piece 11, then picks and gives the next one. Player 1 places that piece and
  // completes the line of four.
  await pressKeys(visit, "Enter", "ArrowRight", "ArrowRight", "Enter", "Enter", "ArrowRight", " ");
  await clock.until(page.getByText("Player 1 wins"));
  assert.equal(await page.locator(".fo-cell--win").count(), 4);
  assert.deepEqual(await earned(visit, "fo"), { coins: 8, awards: [] });
});

pageTest(
  "undo returns to the player's latest choice",
  { ...PLAYER, motion: true },
  async (visit) => {
    const { open, clock } = visit;
    const plies = async () => (await stateOf(visit))?.plies;
    await open(PAGE);
    await clock.run(600);
    await pressKeys(visit, "u");
    // The one ply is the bot's gift of the first piece. The player has made no choice yet, so undo
    // has nothing to take back.
    assert.equal(await plies(), 1);
    await cell(visit, 0).click();
    // The locator is looked up at each use, so it finds the first piece that is free after every
    // undo.
    const free = visit.page.locator(".fo-slot:enabled").first();
    for (const [ms, reached] of [
      [400, 3],
      [500, 4],
      [1100, 5],
    ]) {
      // A gift and a placement are one ply each. From ply 2 the player's gift makes 3, the bot's
      // placement 4 and its gift 5. The three waits stop at these points, and undo must return to
      // 2 from each.
      await free.click();
      await free.click();
      await clock.run(ms);
      assert.equal(await plies(), reached);
      await pressKeys(visit, "u");
      assert.equal(await plies(), 2);
    }
  },
);

/**
 * Plays games between bots until one ends as wanted, and returns its state before the last
 * placement.
 */
function beforeTheEnd(isWanted: (end: FourfoldState) => boolean) {
  // The search has no upper limit, so a wanted end that no seed reaches would keep the file from
  // loading.
  for (let seed = 1; ; seed++) {
    const random = rng(seed);
    const state = engine.newGame(1);
    let before = state;
    while (!over(state)) {
      // give and place change the state itself, so a copy is taken before each step. When the game
      // is over, the last copy is the state to resume from.
      before = engine.clone(state);
      const { cell, give } = engine.think(state, seed % 2 ? "medium" : "easy", random);
      // give fails while a piece is waiting to be placed, and then the step is a placement.
      if (!engine.give(state, give)) engine.place(state, cell);
    }
    if (isWanted(state)) return { S: before, last: state.last };
  }
}

const ENDS = [
  {
    title: "You won",
    coins: 12,
    awards: ["fo-quick", "fo-win"],
    ...beforeTheEnd((end) => end.winner === 0 && end.plies <= 20),
  },
  { title: "Draw", coins: 7, awards: [], ...beforeTheEnd((end) => end.draw) },
];

for (const { title, coins, awards, S, last } of ENDS) {
  pageTest(
    `the pay of a match against the bot: ${title}`,
    { ...PLAYER, stored: savedMatch("fourfold", "g", { S }) },
    async (visit) => {
      await visit.open(PAGE);
      // A game that the player wins has the player's placement left, on the cell where the engine
      // put it. In a draw the last placement may be the bot's, which then follows without a click.
      if (S.turn === 0) await cell(visit, last).click();
      await visit.clock.until(visit.page.getByText(title, { exact: true }));
      assert.deepEqual(await earned(visit, "fo"), { coins, awards });
    },
  );
}
