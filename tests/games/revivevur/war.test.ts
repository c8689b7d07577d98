/*
 * Each test stores a match that is one step from an event, opens the page on it, and checks what
 * is shown and stored. The matches share one map, made from a fixed seed when the module loads, so
 * region numbers mean the same throughout. Sides count from 0 in the state, while the page calls
 * side 1 “Player 2”. Turns and attacks take time on the test clock, so a test has to run it or
 * wait through it.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { RevivevurEngineFactory } from "../../../src/games/revivevur/engine";
import { regionToward } from "../../../src/games/revivevur/layout";
import type { War } from "../../../src/games/revivevur/rules";
import { pageTest } from "../../browser";
import { earned, pressKeys, savedMatch, startWith } from "../matches";

const PAGE = "games/revivevur/index.html";
const DAY = "2026-11-20";
const EN = { lang: "en", clock: true } as const;

const engine = RevivevurEngineFactory();
const MAP = engine.newGame(2, rng(3));
const middles = engine.centers(MAP).map((cell) => {
  const [x, y] = engine.px(cell);
  return { x, y };
});
const right = regionToward({ middles }, 0, [1, 0]); // touches region 0

/** Side `winner` holds all but the region right of its eight dice, so its attack can't fail. */
const lastAttack = (sides: number, winner: number, loser: number, more: Partial<War> = {}) => ({
  ...MAP,
  sides,
  owner: MAP.owner.map((_, region) => (region === right ? loser : winner)),
  dice: MAP.dice.map((_, region) => (region === 0 ? 8 : 1)),
  reserve: new Array(sides).fill(0),
  turn: winner,
  moves: 40,
  ...more,
});

/**
 * Each row has words for the title, the stored match, the result's heading, the coins, and the
 * awards without their `dl-` prefix. `as const` keeps the rows' types apart, so `"daily" in game`
 * can pick out the one with a day.
 */
const wins = [
  ["the hard bot", { level: "hard", S: lastAttack(2, 0, 1) }, "You won", 20, ["hard", "win"]],
  [
    "three bots, on a daily",
    { daily: DAY, S: lastAttack(4, 0, 2) },
    "You won",
    26,
    ["crowd", "win"],
  ],
  ["another person", { mode: "two", S: lastAttack(2, 1, 0) }, "Player 2 wins", 8, []],
] as const;

for (const [whom, game, title, coins, awards] of wins) {
  const address = "daily" in game ? `${PAGE}?daily=${game.daily}` : PAGE;
  pageTest(
    `taking the last region from ${whom} with the keyboard pays, even if the page is left at once`,
    { ...EN, stored: savedMatch("revivevur", "g", game) },
    async (visit) => {
      const { page, open, clock } = visit;
      await open(address);
      // The first Enter has to pick region 0 with its eight dice; ArrowRight then leads to
      // `right`, the last region of the other side.
      await pressKeys(visit, "ArrowUp", "Enter", "ArrowRight", "Enter");
      await clock.until(page.getByText("Taken!"));
      const pay = { coins, awards: awards.map((award) => `dl-${award}`) };
      // Checked before waiting for the heading, since the pay must be stored by the time the
      // capture is announced.
      assert.deepEqual(await earned(visit, "dl"), pay);
      await clock.until(page.getByRole("heading", { name: title }));
      await open(address);
      await clock.run(2000);
      assert.deepEqual(await earned(visit, "dl"), pay);
    },
  );
}

// `right` is tested first because it touches region 0 too. The other neighbours belong to side 1
// itself, so its eight dice have a single target: the player's last region. Side 2 gets the rest.
pageTest(
  "a player driven off the map has lost, even if two bots are left",
  {
    ...EN,
    stored: savedMatch("revivevur", "g", {
      S: lastAttack(3, 1, 0, {
        owner: MAP.owner.map((_, region) =>
          region === right ? 0 : MAP.adj[0].includes(region) || region === 0 ? 1 : 2,
        ),
      }),
    }),
  },
  async (visit) => {
    await visit.open(PAGE);
    await visit.clock.until(visit.page.getByRole("heading", { name: "You lost" }));
    assert.deepEqual(await earned(visit, "dl"), { coins: 5, awards: [] });
  },
);

pageTest(
  "a held key ends a single turn, and a new game replaces a running attack",
  { ...EN, stored: savedMatch("revivevur", "g", { mode: "two", S: { ...MAP, moves: 1 } }) },
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(PAGE);
    await page.keyboard.down("e");
    await clock.run(600);
    // A second `down` without an `up` arrives as a key repeat. If it counted, Player 2's turn
    // would end as well.
    await page.keyboard.down("e");
    await clock.run(600);
    await page.getByText("Player 2’s turn").waitFor();
    await open(PAGE);
    await page.getByText("Player 2’s turn").waitFor();

    await startWith(visit, "Against bots", "3", "Easy");
    await page.getByText("Against bots · 3 · Easy").waitFor();
    assert.equal(await stored("revivevur.session"), null); // nothing has been played yet
    await page.getByRole("button", { name: "End turn" }).click();
    await clock.until(async () => (await stored("revivevur.session")) !== null);
    await startWith(visit, "Two players");
    // Gives the old game's bots time to show up again: a late save of theirs would fill the slot
    // that has to stay empty.
    await clock.run(3000);
    assert.equal(await stored("revivevur.session"), null);
    await page.getByText("Player 1’s turn").waitFor();
  },
);

// Side 1 ends round 60. Odd regions are its own and have three dice each against one on the even
// regions, so it wins the tie.
pageTest(
  "after the last round the dice break a tie, and the result says so",
  {
    ...EN,
    stored: savedMatch("revivevur", "g", {
      mode: "two",
      S: {
        ...MAP,
        owner: MAP.owner.map((_, region) => region % 2),
        dice: MAP.dice.map((_, region) => (region % 2 ? 3 : 1)),
        turn: 1,
        round: 60,
        moves: 40,
      },
    }),
  },
  async ({ page, open, clock }) => {
    await open(PAGE);
    await page.getByRole("button", { name: "End turn" }).click();
    await clock.until(page.getByRole("heading", { name: "Player 2 wins" }));
    await page.getByText("equal regions; most dice wins").waitFor();
  },
);

pageTest(
  "double taps end a single turn, not the other player's too",
  { ...EN, hasty: true, stored: savedMatch("revivevur", "g", { mode: "two", S: MAP }) },
  async ({ page, open, clock }) => {
    await open(PAGE);
    for (const gap of [350, 1000]) {
      await page.getByText("End turn").click();
      // The second tap comes 350 ms after the first. If it counted, the turn would be back with
      // Player 1.
      await clock.run(gap);
    }
    await page.getByText("Player 2’s turn").waitFor();
  },
);
