import assert from "node:assert/strict";
import { availableParallelism } from "node:os";
import { describe, test } from "node:test";
import type { Page } from "playwright-core";
import { rng } from "../src/core/random";
import type { Visitor } from "../tools/browser";
import { onPage, siteUrl, type Visit } from "./browser";
import { letTimePass, playAtRandom } from "./player";

interface Entry {
  id: string;
  path: string;
  daily?: false;
}

const DAY = "2026-11-20";
/** In real time no seed says whether a round of play leaves something at stake, such as a goal. */
const MOST_ROUNDS = 15;
const PHONE: Visitor = { seed: 1, lang: "fa", width: 390, height: 844, touch: true };
const WIDE: Visitor = { seed: 2, lang: "en", width: 1280, height: 800 };

const only = (process.env.TAVRIN_TEST_GAMES ?? "").split(",").filter(Boolean);
const catalogue = await (await fetch(new URL("games.json", await siteUrl()))).json();
const games = (catalogue.games as Entry[]).filter(({ id }) => !only.length || only.includes(id));

/** Plays the whole catalogue: a game is in it by standing there. */
describe("every game", { concurrency: Math.ceil(availableParallelism() / 2) }, () => {
  for (const game of games) {
    test(game.id, async () => {
      // toys for small children and pets have nothing to come back to, and no daily either
      const check = { isOwed: game.daily !== false };
      const onPhone = onPage(PHONE, (visit) => sweep(visit, game, "session", "", check));
      const onDesk = onPage(WIDE, (visit) =>
        game.daily === false
          ? sweep(visit, game, "session", "", check)
          : sweep(visit, game, `session.daily.${DAY}`, `?daily=${DAY}`, check),
      );
      await Promise.all([onPhone, onDesk]);
      assert(!check.isOwed, "no game in progress was ever saved");
    });
  }
});

/** Opens a game, plays, leaves, comes back and plays on. `check` is owed until some visit has resumed. */
async function sweep(
  visit: Visit,
  game: Entry,
  slot: string,
  query: string,
  check: { isOwed: boolean },
): Promise<void> {
  const { page, open } = visit;
  const random = rng(`${game.id}${query}`);
  await page.addInitScript(stayInWindow);
  await page.addInitScript(stopClocks);

  await open(game.path + query);
  assert.deepEqual(await outside(page), [], "reaches out of the window");

  let resumed = false;
  // when the game ended or nothing was at stake, a short one more, and then as many as it takes
  for (let round = 0; !resumed && round < (check.isOwed ? MOST_ROUNDS : 2); round++) {
    await playAtRandom(page, random, round === 1 ? 5 : 25);
    await letTimePass(page, `${game.id}.${slot}`);
    const left = await leave(visit, `${game.id}.${slot}`);
    if (left && !(query && isOrdinary(left))) {
      resumed = true;
      check.isOwed = false;
      await page.evaluate(() => sessionStorage.setItem("stopped", "yes"));
      await page.goto(game.path + query);
      // what is found afterwards is what the page holds, not what it left untouched
      await page.evaluate((key) => localStorage.removeItem(key), `tavrin.${game.id}.${slot}`);
      assert.deepEqual(await leave(visit, `${game.id}.${slot}`), left, "resumed elsewhere");
      await page.evaluate(() => sessionStorage.removeItem("stopped"));
    }
    await open(game.path + query);
  }
  await playAtRandom(page, random, 10);
}

/** Whether a game is no daily. Started on a daily's page, it makes room when the day is opened again. */
const isOrdinary = (saved: unknown): boolean => JSON.stringify(saved).includes('"daily":null');

/** Leaves the game for a file of the site that runs nothing, and gives the game that it saved. */
async function leave({ page, stored }: Visit, key: string): Promise<unknown> {
  await page.goto("version.js").catch((error: Error) => {
    // the last tap or key may have left the game too, and that navigation cuts ours short
    if (!/ERR_ABORTED|interrupted by another navigation/.test(error.message)) throw error;
    return page.goto("version.js");
  });
  const saved = await stored(key);
  if (typeof saved === "object" && saved !== null && "at" in saved) delete saved.at;
  return saved;
}

/** Runs on the page before its scripts: the device offers no fullscreen. */
function stayInWindow(): void {
  Object.defineProperty(Element.prototype, "requestFullscreen", { value: undefined });
}

/**
 * Runs on the page before its scripts: when told so, no time passes there. A game that is resumed and
 * left at once then saves exactly what it read. The clock creeps on, for searches that wait for it.
 */
function stopClocks(): void {
  if (sessionStorage.getItem("stopped") === null) return;
  const started = Date.now();
  let reads = 0;
  Date.now = () => started + Math.floor(++reads / 1000);
  performance.now = () => ++reads / 1000;
  Object.assign(window, {
    setTimeout: () => 0,
    setInterval: () => 0,
    requestAnimationFrame: () => 0,
  });
}

/** Parts of the board that stand outside the window, unless a part of the board itself cuts them. */
function outside(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const main = document.querySelector(".tv-gamemain");
    if (!main) return ["no game area"];
    const scrolls = main.classList.contains("tv-gamemain--scroll");
    const isCut = (part: Element): boolean => {
      const parent = part.parentElement;
      if (!parent || parent === main) return false;
      return getComputedStyle(parent).overflow !== "visible" || isCut(parent);
    };
    return Array.from(main.querySelectorAll("*"))
      .filter((part) => !part.closest("svg *") && !isCut(part))
      .filter((part) => {
        const { left, right, top, bottom, width, height } = part.getBoundingClientRect();
        if (width <= 1 || height <= 1 || getComputedStyle(part).visibility === "hidden")
          return false;
        const wide = left < -1 || right > innerWidth + 1;
        return wide || (!scrolls && (top < -1 || bottom > innerHeight + 1));
      })
      .map((part) => {
        const { x, y, width, height } = part.getBoundingClientRect();
        return `${part.tagName}.${part.className} ${[x, y, width, height].map(Math.round)}`;
      });
  });
}
