/*
 * Follows one seeded puzzle from a deliberate mistake through undo, a reload and the solution. The
 * engine that reads the saved game also solves it, so the expected marks are worked out here
 * rather than written down. The mistake has to outlast all of this and cost a star at the end.
 */
import assert from "node:assert/strict";
import { TerritoriesEngineFactory } from "../../../src/games/territories/engine";
import { pageTest } from "../../browser";

const { ANIMAL, EMPTY, seen, solve, valid } = TerritoriesEngineFactory();
const PAGE = "games/territories/index.html";

pageTest("a mistake still counts after an undo", { lang: "en", seed: 1 }, async (visit) => {
  const { page, open } = visit;
  const saved = async () => {
    const game = await visit.stored("territories.session");
    assert(valid(game));
    return game;
  };
  await open(PAGE);
  const cells = page.locator(".tr-cell");
  // Two taps make an empty cell an animal, so this puts animals in two neighbouring cells, which
  // clash.
  for (const i of [0, 0, 1, 1]) await cells.nth(i).click();
  await page.getByText("Animals: 2 of 6 · Mistakes: 1").waitFor();
  assert.equal(await page.locator(".tr-cell--clash").count(), 2);

  await page.getByText("Clear the board").click();
  assert(!(await saved()).g.includes(ANIMAL));
  await page.keyboard.press("u");
  // The first undo brings the cleared board back; this one takes back only the last tap on cell 1.
  // The undo after the reload empties that cell.
  await page.keyboard.press("Control+z");
  await page.getByText("Animals: 1 of 6 · Mistakes: 1").waitFor();

  await open(PAGE); // left and resumed
  await page.keyboard.press("u");
  const { n, reg, g } = await saved();
  assert.deepEqual(g.slice(0, 2), [ANIMAL, EMPTY]);
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("switch", { name: "Auto-cross" }).click();
  assert.equal(
    await page.locator(".tr-cell--faint").count(),
    seen(n, reg, g).filter(Boolean).length,
  );
  await page.getByRole("button", { name: "OK" }).click();

  const answer = solve(n, reg).g;
  for (const [i, mark] of answer.entries()) {
    // An empty cell needs two taps to become an animal, one with the mark in between needs one,
    // and an animal none. A wrongly placed animal is tapped once more to remove it; other marks
    // can stay.
    const taps = mark === ANIMAL ? ANIMAL - g[i] : Number(g[i] === ANIMAL);
    for (let tap = 0; tap < taps; tap++) await cells.nth(i).click();
  }
  await page.getByText("Everyone has a home!").waitFor();
  assert.equal(await visit.stored("app.coins"), 3); // two stars of three
});
