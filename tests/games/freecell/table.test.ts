/*
 * One test plays a nearly finished deal to its end with mouse and keyboard, and the other picks
 * deals by typed number. The first puts a prepared position in local storage, then reads the move
 * history back from storage after each way of moving. It finds the cards on the canvas with the
 * game's own layout functions, so a change of layout moves the test's pointer too.
 */
import assert from "node:assert/strict";
import { FreecellEngineFactory } from "../../../src/games/freecell/engine";
import { layoutOf, positions } from "../../../src/games/freecell/layout";
import type { Freecell } from "../../../src/games/freecell/position";
import { pageTest } from "../../browser";

const engine = FreecellEngineFactory();
const PAGE = "games/freecell/index.html";

pageTest("a game is played to its end by drag and keys", { lang: "en" }, async (visit) => {
  const { page, open, stored } = visit;
  const columns = ["JS KD QC JH", "KH", "JC KS", "JD QS", "QD", "QH", "KC", ""];
  // The foundations stand at ten, so the twelve jacks, queens and kings are what is left.
  // Splitting "" gives one empty name, which filter(Boolean) removes to leave an empty column.
  const s: Freecell = {
    ...engine.newGame(1),
    cols: columns.map((names) => names.split(" ").filter(Boolean).map(engine.parse)),
    found: [10, 10, 10, 10],
  };
  // The script runs at each page load. With a plain assignment the second open would put the first
  // position back and lose the move.
  await page.addInitScript((session) => {
    localStorage["tavrin.freecell.session"] ??= session;
  }, JSON.stringify({ s }));
  const history = async () => ((await stored("freecell.session")) as { s: Freecell }).s.hist;
  await open(PAGE);

  // the king is held by its right edge, with the finger over the next column, where it doesn't fit
  const box = await page.locator(".fc-canvas").boundingBox();
  assert.ok(box);
  const layout = layoutOf(box);
  const king = positions(s, layout)[engine.parse("KD")];
  const x = box.x + king.x + layout.cw - 2;
  const y = box.y + king.y + 5;
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + 1.4 * layout.cw, y, { steps: 2 });
  await page.mouse.up();
  // The drag holds KD QC JH, but KH in column 1 takes the black queen, so two cards go: from
  // column 0, to column 1, count 2.
  assert.deepEqual((await history())[0], [0, 1, 2, 0]);

  await open(PAGE);
  // The undo still works after the reload. Two steps up from the jack reach the king, so Space
  // picks up all three cards, which fit in empty column 7.
  for (const key of ["u", "ArrowUp", "ArrowUp", "Space"]) await page.keyboard.press(key);
  for (let col = 0; col < 7; col++) await page.keyboard.press("ArrowRight");
  await page.keyboard.press("Space");
  assert.deepEqual((await history())[0], [0, 7, 3, 0]);

  // Five steps lead back to column 2, where KS covers JC.
  for (let col = 7; col > 2; col--) await page.keyboard.press("ArrowLeft");
  for (const key of ["Space", "ArrowUp", "Space"]) await page.keyboard.press(key);
  for (const key of ["ArrowDown", "ArrowRight", "Enter"]) await page.keyboard.press(key);
  await page.getByText("You won").waitFor();
  assert.equal(await stored("app.coins"), 12);
  assert.equal(await stored("freecell.session"), null);
});

pageTest(
  "a deal is chosen by its number, in any digits",
  { lang: "en", clock: true },
  async ({ page, open, clock }) => {
    await open(PAGE);
    // The first entry mixes Persian, Arabic and Latin digits and reads as 123. The others leave
    // that deal in place, although Number("1e3") would be 1000.
    for (const typed of [" ۱٢3", "11982", "1e3"]) {
      await page.keyboard.press("n");
      await page.getByLabel("Deal number").fill(typed);
      await page.getByText("Play this deal").click();
      await clock.run(500); // the dialog fades, so the next tap is no double tap
      assert.equal(await page.locator(".tv-scrim").count(), 0);
      await page.getByText("Deal 123", { exact: true }).waitFor();
    }
    await page.getByText("That is not a deal number").first().waitFor();
  },
);
