/*
 * Plays domino hands laid out in advance, with few enough tiles in most places that the moves and
 * the score can be worked out by hand. A table becomes a saved match that the page resumes; taps
 * or keys then play, and the tests read the match, the coins or the rack. Deals for a daily are
 * worked out again with the engine from the same seed and compared with what the page shows or
 * saves.
 */
import assert from "node:assert/strict";
import { daily } from "../../../src/core/days";
import { DominoesEngineFactory } from "../../../src/games/dominoes/engine";
import { fitPlaces, ghostsOf, nextPlaces, roomFor } from "../../../src/games/dominoes/fit";
import type { Match } from "../../../src/games/dominoes/match";
import { handOf, type Table, tiles } from "../../../src/games/dominoes/test-hands";
import { pageTest, type Visit } from "../../browser";
import { NOON } from "../../clock";
import { earned, pressKeys } from "../matches";

const GAME = "games/dominoes/index.html";
const DAY = NOON.slice(0, 10);
const engine = DominoesEngineFactory();

/** A visitor who has left this hand of a match. */
function visitor(table: Table, match: Partial<Match> = {}) {
  // Fields given in match win over these. The stored preferences say goal 200 and plain rules
  // where the match says 100 and fives, so a check can tell which of the two was followed. A daily
  // goes under its own key, with the day at the end.
  const saved = { level: "hard", goal: 100, rules: "fives", daily: null, score: [0, 0], ...match };
  const slot = `dominoes.session${match.daily ? `.daily.${match.daily}` : ""}`;
  const stored = {
    [slot]: { inProgress: true, H: handOf(table), hands: 2, ...saved },
    "dominoes.prefs": { level: "hard", goal: 200, rules: "plain" },
  };
  return { lang: "en", clock: true as const, stored };
}

const matchOf = async ({ stored }: Visit, slot = "session"): Promise<Match> =>
  (await stored(`dominoes.${slot}`)) as Match;

const SPINNER: Table = { mine: "5-6 0-5 1-2", theirs: "0-1 0-2 0-3", played: "5-5" };

pageTest(
  "a lifted tile goes where its ghost is tapped",
  { ...visitor(SPINNER), touch: true, width: 390, height: 844 },
  async (visit) => {
    const { page, open } = visit;
    await open(GAME);
    await page.locator(".dm-tile").nth(1).tap();
    const box = await page.locator(".dm-canvas").boundingBox();
    assert.ok(box);
    const H = handOf(SPINNER);
    // The scale depends on what the board must fit, so the places open to the next tile are fitted
    // along with the tiles played. Without them u, ox and oy could differ from the page's, and the
    // tap could miss.
    const places = [...engine.layout(H, roomFor(box)).tiles, ...nextPlaces(engine, H, box)];
    const { u, ox, oy } = fitPlaces(places, box);
    const [{ rect }] = ghostsOf(engine, H, box, [0, 5], ["r"]);
    await page.touchscreen.tap(box.x + ox + u * (rect.x + 1), box.y + oy + u * (rect.y + 0.5));
    assert.deepEqual((await matchOf(visit)).H.arms.r, [{ t: [0, 5], out: 0, dbl: false }]);
  },
);

/**
 * No tile here has a five, so even with 6-6 added, 21 in hand, nothing fits the 5-5 on the table
 * and the player has to draw.
 */
const LIGHT = "0-0 0-1 0-2 0-3 0-4 0-6 1-1 1-2 1-3 1-4 1-6 2-2 2-3 2-4 2-6 3-3 3-4 3-6 4-4 4-6";

pageTest(
  "the longest hand is in two rows, with its button below",
  visitor({ mine: `${LIGHT} 6-6`, theirs: "0-5 1-5", played: "5-5" }),
  async ({ page, open }) => {
    const tops = () =>
      page.$$eval(
        ".dm-tile",
        (tiles) => new Set(tiles.map((tile) => tile.getBoundingClientRect().top)).size,
      );
    for (const [width, height] of [
      [360, 640],
      [390, 844],
      [844, 390],
    ]) {
      await page.setViewportSize({ width, height });
      await open(GAME);
      assert.equal(await tops(), 2, `${width} by ${height}`);
      const button = await page.getByRole("button", { name: "Draw a tile" }).boundingBox();
      assert.ok(button && button.y + button.height <= height);
    }
  },
);

pageTest(
  "a player who must draw is told so, whatever the bot has just done",
  visitor({ mine: "1-1 2-2 1-3", theirs: "0-5 3-3", played: "5-5", turn: 1 }),
  async ({ page, open, clock }) => {
    await open(GAME);
    // The bot's 0-5 leaves 0 at one end and the double five at the other, 0 + 10 = 10 points, and
    // the player has no tile with a 0 or a 5.
    await clock.until(page.getByText("Bot 10"));
    await page.getByText("No tile fits: draw from the boneyard").waitFor();
  },
);

pageTest(
  "keys lift a tile, choose its end and keep the focus on the rack",
  visitor(SPINNER),
  async (visit) => {
    const { page, open } = visit;
    await open(GAME);
    await page.locator(".dm-tile").first().focus();
    await pressKeys(visit, "Enter", "ArrowRight", "Enter");
    const { H } = await matchOf(visit);
    assert.deepEqual([H.arms.r[0]?.t, H.hands[0]], [[5, 6], tiles("0-5 1-2")]);
    // The focus was on 5-6, which has left the rack, so it has to pass to the tile that is now
    // first.
    assert.equal(await page.locator(".dm-tile:focus").getAttribute("aria-label"), "Tile 0 and 5");
  },
);

pageTest(
  "a hand that is left at its end counts once, and its winner leads the next one",
  visitor({ mine: "5-6", theirs: "6-6 0-1", played: "1-5" }, { score: [20, 0] }),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await pressKeys(visit, "1");
    for (let visits = 0; visits < 2; visits++) {
      await open(GAME);
      // The other hand holds 6-6 and 0-1, 13 pips, which count as 15 to the nearest five. From 20
      // the score becomes 35, and opening the result twice must not make it 50.
      await clock.until(page.getByText("Tiles left in the other hand: +15"));
    }
    await pressKeys(visit, "Escape", "Escape");
    const { score, hands, leader, H } = await matchOf(visit);
    assert.deepEqual([score, hands, leader, H.turn, H.log.length], [[35, 0], 3, 0, 0, 0]);
  },
);

/**
 * The saved match counts 2 hands and the one that ends makes 3, the number in this seed. The bot
 * wins that hand and so leads the next, hence the 1.
 */
const NEXT = engine.deal(daily("dominoes", `${DAY}|deal3`).rng, 1).hands[0];

// The player is left holding the tile that comes seventh in the next hand, so that tile has to
// move from first place to seventh.
pageTest(
  "a tile that is dealt again in the next hand is in its new place",
  visitor(
    { mine: NEXT[6].join("-"), theirs: "5-6", played: "1-5", turn: 1 },
    { level: "medium", daily: DAY },
  ),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(`${GAME}?daily=${DAY}`);
    await clock.until(page.getByRole("button", { name: "Next hand" }));
    await pressKeys(visit, "Escape");
    await clock.until(page.locator(".dm-tile").nth(6));
    const names = await page
      .locator(".dm-tile")
      .evaluateAll((all) => all.map((tile) => tile.getAttribute("aria-label")));
    assert.deepEqual(
      names,
      NEXT.map(([a, b]) => `Tile ${a} and ${b}`),
    );
  },
);

pageTest(
  "the bot makes no move behind a dialog",
  visitor({ mine: "3-4", theirs: "5-6", played: "1-5", turn: 1 }),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await page.getByRole("button", { name: "Settings" }).click();
    await clock.run(5000);
    // The bot's 5-6 ends the hand, so a move made behind the dialog would already show in this
    // count.
    const { hands } = await matchOf(visit);
    await page.keyboard.press("Escape");
    await clock.until(async () => (await matchOf(visit)).hands === hands + 1);
  },
);

/**
 * Playing 4-4 leaves two doubles as ends, 8 + 12 = 20, which takes 80 to the goal of 100 with a
 * tile still in hand.
 */
const LAST_PLAY: Table = { mine: "4-4 0-1", theirs: "0-0 0-2", played: "4-6 r:6-6" };

pageTest(
  "points that reach the goal end the match in mid-hand, and pay even if the page is left",
  visitor(LAST_PLAY, { score: [80, 95] }),
  async (visit) => {
    const { open } = visit;
    await open(GAME);
    await pressKeys(visit, "1");
    await open(GAME);
    assert.deepEqual(await earned(visit, "dom"), {
      coins: 24,
      awards: ["dom-big", "dom-hard", "dom-win"],
    });
    const { score, goal, rules } = await matchOf(visit);
    assert.deepEqual([score, goal, rules], [[0, 0], 200, "plain"]);
  },
);

pageTest(
  "a daily has its own rules, is recorded, and starts over with the same deal",
  visitor(LAST_PLAY, { score: [80, 95], level: "medium", daily: DAY }),
  async (visit) => {
    const { page, open, clock } = visit;
    await open(`${GAME}?daily=${DAY}`);
    assert.equal(await page.getByLabel("New match").count(), 0);
    // The key n must not start another match in a daily; 1 then plays the 4-4.
    await pressKeys(visit, "n", "1");
    await clock.until(page.getByText("You won the match!"));
    assert.deepEqual((await earned(visit, "dom")).coins, 16);
    await open(`${GAME}?daily=${DAY}`);
    await page.getByText("100 – 95").waitFor();
    const { level, goal, rules, H } = await matchOf(visit, `session.daily.${DAY}`);
    assert.deepEqual([level, goal, rules], ["medium", 100, "fives"]);
    assert.deepEqual(H, engine.deal(daily("dominoes", `${DAY}|deal0`).rng));
  },
);
