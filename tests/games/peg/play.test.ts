/*
 * Plays on the board by touch points and keys, then finishes a solved game and opens a daily that
 * doesn't fit its board. The solver supplies a full solution once for the whole module, and the
 * later tests cut off its last jump to get a game that is one step from its end. Cells are
 * numbered row by row on a grid 7 wide, with the centre at 24.
 */
import assert from "node:assert/strict";
import { PegEngineFactory } from "../../../src/games/peg/engine";
import { pageTest } from "../../browser";
import { jump, pointOf } from "./board";

const PAGE = "games/peg/index.html";
const DAY = "2026-11-20";
const { CENTRE, solve, startBoard } = PegEngineFactory();
/**
 * From 32 pegs to one takes 31 jumps, so the last is way[30]. Without a solution the list would be
 * empty, and the tests that use it would fail.
 */
const way = (solve(startBoard(CENTRE), CENTRE) ?? []).map(({ from, over, to }) => [from, over, to]);

pageTest(
  "pegs jump by taps, drags and keys",
  { lang: "en", motion: true },
  async ({ page, open, stored }) => {
    const history = async () =>
      ((await stored("peg.session")) as { s: { history: number[][] } }).s.history;
    async function drag(from: number, to: number): Promise<void> {
      await page.mouse.move(...(await pointOf(page, from)));
      await page.mouse.down();
      await page.mouse.move(...(await pointOf(page, to)), { steps: 3 });
      await page.mouse.up();
    }
    await open(PAGE);
    await drag(10, 0); // dropped outside the board
    // The drag to cell 0 changed nothing: the centre hole can still be reached from its four
    // sides.
    await page.getByText("4 jumps possible").waitFor();
    await drag(10, 24);
    await jump(page, 15, 17);
    for (const key of [
      "ArrowRight",
      "Space",
      "Escape",
      "Enter",
      "ArrowLeft",
      "ArrowLeft",
      "Enter",
    ]) {
      await page.keyboard.press(key);
    }
    // The cursor starts at 17, where the last tap landed. One step right picks up 18, Escape lets
    // it go, Enter picks it up again, and two steps left reach the hole at 16.
    assert.equal((await history()).join(" "), "10,17,24 15,16,17 18,17,16");
    // There are three jumps to take back; the fourth press finds nothing to undo. A board without
    // jumps isn't kept as a saved game.
    for (let i = 0; i < 4; i++) await page.keyboard.press("u");
    assert.equal(await stored("peg.session"), null);
  },
);

const s = { start: CENTRE, history: way.slice(0, -1), undos: 1 };

pageTest(
  "the last peg in the centre is perfect, but not clean after an undo",
  { lang: "en", clock: true, stored: { "peg.session": { s: { ...s, daily: null } } } },
  async ({ page, open, clock, stored }) => {
    await open(PAGE);
    // Two pegs side by side are left, and each can jump over the other. Just one of these jumps
    // ends in the centre.
    await page.getByText("2 jumps possible").waitFor();
    await jump(page, way[30][0], CENTRE);
    await clock.until(page.getByText("Perfect! Last peg in the centre"));
    const awards = Object.keys((await stored("app.achievements")) as object);
    assert.deepEqual(
      awards.filter((id) => id.startsWith("pg-")),
      ["pg-win", "pg-centre"],
    );
    assert.equal(await stored("app.coins"), 14);
  },
);

pageTest(
  "a daily that was saved with another start is started over",
  { lang: "en", stored: { [`peg.session.daily.${DAY}`]: { s: { ...s, daily: DAY } } } },
  async ({ page, open }) => {
    await open(`${PAGE}?daily=${DAY}`);
    // A fresh board has 32 pegs, while the saved game would show 2.
    assert.equal(await page.locator(".pg-peg:visible").count(), 32);
  },
);
