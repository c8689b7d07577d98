/*
 * Plays Lights Off in a browser as a player would, once from the home page and once as the daily
 * of a fixed date. The presses come from the engine's own solver, fed with the board that the page
 * has saved, so no puzzle is written down here. Coins and statistics are then read back from the
 * storage.
 */
import assert from "node:assert/strict";
import { LightsEngineFactory } from "../src/games/lights/engine";
import { pageTest, type Visit } from "./browser";

const engine = LightsEngineFactory();
const TODAY = "2026-11-20";

/** Presses the first `presses` cells of the solver's answer for the saved board. */
async function solve({ page, stored }: Visit, slot: string, presses = Number.POSITIVE_INFINITY) {
  const saved = await stored(`lights.${slot}`);
  assert.ok(engine.valid(saved));
  // An entry that isn't zero becomes its index: 0, 1, 1 presses cells 1 and 2. Without an answer,
  // nothing is pressed.
  const cells = (engine.solve(saved.cur, saved.n) ?? []).flatMap((press, i) => (press ? [i] : []));
  for (const i of cells.slice(0, presses)) await page.locator(".lt-cell").nth(i).click();
}

const coins = (visit: Visit) => visit.stored("app.coins").then(Number);

pageTest(
  "a game is found, left, resumed, won and paid, and the home page shows it",
  { lang: "en" },
  async (visit) => {
    const { page, open } = visit;
    await open("");
    await page.locator(".tv-game", { hasText: "Lights Off" }).click();
    await page.waitForSelector(".lt-board");
    await solve(visit, "session", 2);
    await page.locator(".tv-gamebar .tv-iconbtn").first().click();

    await page.locator(".tv-game", { hasText: "Lights Off" }).click();
    await page.getByText("Moves: 2").waitFor();
    // The saved board already holds the first two presses, so this answer covers only the rest.
    await solve(visit, "session");
    await page.getByText("All lights out!").waitFor();
    assert.equal(await coins(visit), 6);
    assert.equal(await visit.stored("lights.session"), null);

    await page.getByRole("button", { name: "Menu" }).click();
    await page.locator("[data-coin-view]", { hasText: "6" }).waitFor();
  },
);

pageTest(
  "today's daily is the same for everyone, is won once and counts",
  { lang: "en" },
  async (visit) => {
    const { page, open } = visit;
    await page.clock.setFixedTime(`${TODAY}T23:59`);
    await open(`games/lights/index.html?daily=${TODAY}`);
    await solve(visit, `session.daily.${TODAY}`);
    await page.getByText("All lights out!").waitFor();
    const stats = (await visit.stored("app.stats")) as { daily: Record<string, object> };
    assert.deepEqual(Object.keys(stats.daily[TODAY] ?? {}), ["lights"]);

    // The first win's pay is already in here, so the difference below is what the second win adds.
    const paid = await coins(visit);
    await open(`games/lights/index.html?daily=${TODAY}`);
    await page.getByText("Done today").waitFor();
    await solve(visit, `session.daily.${TODAY}`);
    await page.getByText("All lights out!").waitFor();
    assert.equal((await coins(visit)) - paid, 1); // a fifth
  },
);
