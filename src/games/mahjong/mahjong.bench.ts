/*
 * Times a turtle deal, a reshuffle of one, and a click that takes a pair on the real page, each
 * against its own limit. The seed counts up through both engine measures, so their runs differ
 * from each other but repeat from one start to the next.
 */
import { measure, measurePage } from "../../../tools/bench/rows";
import { seeded } from "../../game-kit/rules/draws";
import { MahjongEngineFactory } from "./engine";

const engine = MahjongEngineFactory();
const turtle = engine.deal("turtle", seeded(1));
let seed = 0;

measure("mahjong: a turtle deal", { worst: 40, runs: 200 }, () =>
  engine.deal("turtle", seeded(seed++)),
);
// Each run gets its own empty history, so steps can't pile up in the shared deal.
measure("mahjong: a shuffle of the turtle", { worst: 40, runs: 200 }, () =>
  engine.reshuffle({ ...turtle, history: [] }, seeded(seed++)),
);

const visitor = {
  motion: true,
  scale: 2,
  seed: 1,
  stored: { "mahjong.prefs": { layout: "turtle" } },
};

measurePage(
  "mahjong: a pair off the full turtle, with layout",
  { limit: 16, runs: 7, visitor },
  async (page) => {
    await page.goto("games/mahjong/index.html");
    await page.getByRole("button", { name: "راهنمایی" }).click();
    await page.locator(".is-hint").first().click();
    return page.evaluate(() => {
      const started = performance.now();
      // The first hinted tile is already selected, so this click takes the pair; reading the
      // rectangle then forces the layout into the measured time.
      document.querySelector<HTMLElement>(".is-hint:not(.is-sel)")?.click();
      document.body.getBoundingClientRect();
      return performance.now() - started;
    });
  },
);
