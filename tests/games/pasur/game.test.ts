/*
 * Builds positions from the last deal and plays them to check the choice of captures, undo, the
 * layout on a small screen and the pay. A position is given by three strings of cards, and the
 * rest of the pack goes to the player's captures, so that no card is missing or doubled. Undo is
 * tested against the clock: the key comes while a move is still being shown, and the position is
 * read after everything late has had time to happen.
 */
import assert from "node:assert/strict";
import { cards, restOfPack } from "../../../src/game-kit/rules/test-cards";
import type { Game } from "../../../src/games/pasur/game";
import { awardsOf, pageTest } from "../../browser";
import { savedGame } from "../tricks";

const GAME = "games/pasur/index.html";

/** The player leads in the last deal, and has captured all other cards. */
function visitor(lying: string, mine: string, rivals: string, more: object = {}) {
  const [table, ...hands] = [lying, mine, rivals].map(cards);
  // Both hands and the table are left out of the pack here. The empty second pile belongs to the
  // rival.
  const caps = [restOfPack(table, ...hands), []];
  const position = { deck: [], table, hands, caps, surs: [2, 0], turn: 0, lastCap: 0, done: false };
  // The log starts with the position itself as text, so a log of one entry means that there is
  // nothing to undo.
  const s = { ...position, first: 0, log: [JSON.stringify(position)], level: "hard" };
  return {
    lang: "en",
    clock: true as const,
    stored: { "pasur.session": { inProgress: true, s } },
    ...more,
  };
}

pageTest(
  "choosing between captures; undo while cards slide and while the bot's capture is shown",
  visitor("2C 4D 6H QD", "5S 9S", "QS KS", { motion: true }),
  async (visit) => {
    const { page, open, clock } = visit;
    const lying = () => page.locator(".ps-table > button").count();
    await open(GAME);
    for (const key of ["1", "Escape", "1", "ArrowRight", "Enter"]) await page.keyboard.press(key);
    // The 5 needs cards that add up to 6, as 5 + 6 = 11: either the 2 and the 4, or the 6 alone.
    await page.getByLabel("6♥").click(); // there is no capture with both, so this replaces the two
    assert.equal(
      await page.locator(".ps-table > .ps-raised").getAttribute("aria-label"),
      "6♥\uFE0E",
    );
    // Takes the 2 and the 4 this time and undoes it at once, before the clock has run.
    for (const key of ["Escape", "1", "ArrowRight", "Enter", "ArrowRight", "Enter", "u"]) {
      await page.keyboard.press(key);
    }
    await clock.run(3000);
    // All four cards lie on the table again and it is the player's turn, so no late step of the
    // capture or the bot's answer went through.
    assert.deepEqual([await lying(), (await savedGame<Game>(visit, "pasur")).turn], [4, 0]);

    await page.keyboard.press("1");
    await page.getByLabel("6♥").click();
    // The bot's queen takes the queen on the table, the one card it can capture.
    await clock.until(page.getByText("took 1 card"));
    assert.equal(await page.locator(".ps-rivals").count(), 2);
    await page.keyboard.press("u");
    await clock.run(3000);
    // One undo takes back the bot's capture and the player's own, which leaves just the first
    // entry in the log.
    assert.deepEqual([await lying(), (await savedGame<Game>(visit, "pasur")).log.length], [4, 1]);
  },
);

pageTest(
  "on a small phone in landscape nothing covers the cards to choose from",
  visitor("AC AD AH AS 2C 2D 2H 2S 3C 3D 3H 3S", "5S", "KS", {
    lang: "de",
    width: 568,
    height: 320,
  }),
  async ({ page, open }) => {
    await open(GAME);
    await page.keyboard.press("1");
    // Each of the 12 cards belongs to some capture that adds up to 6, such as 3 + 3, 2 + 2 + 2 or
    // A + 2 + 3, so all have to be offered.
    const free = await page.locator(".ps-option").evaluateAll((options) => {
      const isFree = (card: Element) => {
        const { x, y, width, height } = card.getBoundingClientRect();
        // The topmost element at the card's centre must be the card or something inside it;
        // otherwise another element covers it.
        return card.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      };
      return options.filter(isFree).length;
    });
    assert.equal(free, 12);
  },
);

pageTest(
  "the last card ends the game, which pays once",
  visitor("6H", "5S", "KS"),
  async (visit) => {
    const { page, open, clock, stored } = visit;
    await open(GAME);
    await page.keyboard.press("1");
    await clock.until(page.getByText("35 - 0"));
    // Loading the page again after the end must not count the game a second time: the coins and
    // the number of games are read after this.
    await open(GAME);
    assert.equal(await stored("app.coins"), 18);
    assert.deepEqual(await awardsOf(visit, "ps"), ["ps-hard", "ps-surs", "ps-win"]);
    assert.deepEqual(await stored("pasur.prefs"), { games: 1, next: 0 });
  },
);
