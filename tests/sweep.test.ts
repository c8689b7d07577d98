import assert from "node:assert/strict";
import { availableParallelism } from "node:os";
import { describe, test } from "node:test";
import type { Page } from "playwright-core";
import { type Rng, rng } from "../src/core/random";
import { GAMES } from "../src/games";
import { onPage, type TestVisitor, type Visit } from "./browser";
import { NOON } from "./clock";
import { type Damaged, damages } from "./damage";
import {
  leave,
  MAX_SITTINGS,
  type OwnWays,
  ownWays,
  playAndLeave,
  playAtRandom,
  recordsOf,
} from "./player";
import { tapQuickly, typeQuickly } from "./quick-taps";
import { readable } from "./readable";
import { ONCE, TWICE, tapAround } from "./tap-twice";

/** The names that games use for their mode for two people. */
const FOR_TWO = ["two", "2p", "people"];

/** One way to open a game: as an ordinary one or as a daily. */
interface Door {
  id: string;
  path: string;
  /** The key of its saved game, without the app's prefix. */
  slot: string;
  ways: OwnWays;
}

const DAY = NOON.slice(0, 10);
const PHONE: TestVisitor = {
  clock: true,
  seed: 1,
  lang: "fa",
  width: 390,
  height: 844,
  touch: true,
};
const WIDE: TestVisitor = { clock: true, seed: 2, lang: "en", width: 1280, height: 800 };

/** In these games every tap counts, even the second of a double tap. */
const EVERY_TAP_COUNTS = [
  ...["bridges", "pipes", "territories", "watersort"], // a tap changes or turns something
  ...["mastermind", "shelem", "tanks"], // colours and steps add up
  ...["blockdrop", "breakout", "crossing", "hop", "storekeeper", "towerup", "zizuvizu"], // real time
];

const only = (process.env.TAVRIN_TEST_GAMES ?? "").split(",").filter(Boolean);
const games = GAMES.map(({ about }) => about).filter(({ id }) => !only.length || only.includes(id));

/** Plays every game in the catalogue. New games are included automatically. */
describe("every game", { concurrency: Math.ceil(availableParallelism() / 2) }, () => {
  for (const { id, daily, people } of games) {
    test(id, async () => {
      const ways = await ownWays(id);
      const path = `games/${id}/index.html`;
      const plain: Door = { id, path, slot: `${id}.session`, ways };
      const ofDay = { ...plain, path: `${path}?daily=${DAY}`, slot: `${plain.slot}.daily.${DAY}` };
      const resumed = await Promise.all([
        onPage(PHONE, (visit) => sweep(visit, plain)),
        onPage(WIDE, (visit) => sweep(visit, daily === false ? plain : ofDay)),
      ]);
      assert(
        ways.savesNoGame || resumed.includes(true),
        `no game under way was ever saved: tests/games/${id}/sweep.ts can show the way (OwnWays)`,
      );
      await onPage({ lang: "en" }, ({ page, open }) => open(path).then(() => readable(page)));
      const mode = people > 1 ? await modeForTwo(plain) : "";
      const taps = (page: Page) => tapQuickly(page, rng(path), 25);
      const keys = (page: Page, reopen: () => Promise<void>) =>
        typeInTwoSittings(page, rng(path), reopen);
      for (const quickly of [taps, keys]) {
        const [quick, slow] = await Promise.all([
          tapped(plain, mode, true, quickly),
          tapped(plain, mode, false, quickly),
        ]);
        assert.deepEqual(
          quick,
          slow,
          `quick ${quickly.name} have a different effect from slow ones`,
        );
      }
      if (EVERY_TAP_COUNTS.includes(id)) return;
      const [twice, once] = await Promise.all([
        tapped(plain, mode, true, (page) => tapAround(page, rng(id), TWICE)),
        tapped(plain, mode, true, (page) => tapAround(page, rng(id), ONCE)),
      ]);
      assert.deepEqual(
        twice,
        once,
        "double taps have a different effect from single ones: mark what should act once with data-once, or add the game to EVERY_TAP_COUNTS",
      );
    });
  }
});

/**
 * Finds a game's name for its mode for two. With a name that it doesn't know, a game looks as it
 * does without one.
 */
async function modeForTwo({ id, path }: Door): Promise<string> {
  const looks = await Promise.all(
    ["", ...FOR_TWO].map((mode) =>
      onPage({ ...PHONE, stored: { [`${id}.prefs`]: { mode } } }, async ({ page, open }) => {
        await open(path);
        return page.locator(".tv-gameroot").innerText();
      }),
    ),
  );
  return FOR_TWO.find((_, i) => looks[i + 1] !== looks[0]) ?? "";
}

/** Types before and after reopening the game: some games wait for a press when they are resumed. */
async function typeInTwoSittings(page: Page, random: Rng, reopen: () => Promise<void>) {
  const first = await typeQuickly(page, random, 12);
  await reopen();
  return [...first, ...(await typeQuickly(page, random, 12))];
}

/**
 * Returns what some taps or keys lead to. The guard against double taps only sees how quick they
 * are if `hasty` is set.
 */
function tapped(
  { id, path, slot }: Door,
  mode: string,
  hasty: boolean,
  tap: (page: Page, reopen: () => Promise<void>) => Promise<unknown>,
): Promise<unknown[]> {
  const stored = {
    "app.coins": 500,
    "app.settings": { sfx: false, music: false },
    [`${id}.prefs`]: { mode },
  };
  return onPage({ ...PHONE, lang: "en", stored, hasty }, async ({ page, open, stored }) => {
    await open(path);
    const taps = await tap(page, () => open(path));
    return [taps, { ...(await leave(page, slot)), at: 0 }, await stored("app.coins")];
  });
}

/**
 * Opens a game, plays, leaves, comes back and plays on. Returns whether there was a game to resume.
 */
async function sweep(visit: Visit, door: Door): Promise<boolean> {
  const { page, open } = visit;
  const random = rng(door.path);
  await page.addInitScript(stayInWindow);
  await open(door.path);
  assert.deepEqual(await outside(page), [], "extends beyond the window");

  let resumed = false;
  for (
    let sitting = 0;
    !resumed && sitting < (door.ways.savesNoGame ? 1 : MAX_SITTINGS);
    sitting++
  ) {
    if (sitting > 0) await open(door.path);
    const left = await playAndLeave(page, random, door.slot, sitting);
    if (!left || (door.path.includes("daily=") && isOrdinary(left))) continue;
    await resumesAt(left, visit, door);
    resumed = true;
  }
  const records = await recordsOf(page, door.id);
  await open(door.path);
  await playAtRandom(page, random, 8);
  for (const damaged of damages(records, random)) await opensDamaged(damaged, visit, door);
  return resumed;
}

/**
 * Whether a saved game isn't a daily. If it was started on a daily's page, it is replaced when the
 * day is opened again.
 */
const isOrdinary = (saved: unknown): boolean => JSON.stringify(saved).includes('"daily":null');

/**
 * Checks that a game resumes where it was left. No time passes on the page, so a game that is left
 * at once should save what it has read.
 */
async function resumesAt(
  left: Record<string, unknown>,
  { page }: Visit,
  door: Door,
): Promise<void> {
  const { place = (saved) => ({ ...saved, at: 0 }) } = door.ways;
  await page.goto(door.path);
  // what is found afterwards was then saved by the page, and not just left untouched
  await page.evaluate((key) => localStorage.removeItem(key), `tavrin.${door.slot}`);
  const again = await leave(page, door.slot);
  assert.deepEqual(again && place(again), place(left), "not resumed as it was left");
}

async function opensDamaged(
  { records, what }: Damaged,
  { page, open, clock, faults }: Visit,
  door: Door,
): Promise<void> {
  assert.deepEqual(faults, []);
  await leave(page, door.slot);
  await page.evaluate((all) => {
    for (const [key, value] of Object.entries(all)) {
      localStorage.setItem(`tavrin.${key}`, JSON.stringify(value));
    }
  }, records);
  await open(door.path);
  await clock.run(1000, 250); // it may be a bot's turn
  assert.deepEqual(faults, [], `with ${what}: ${faults.join("\n")}`);
  assert(await page.locator(".tv-gamemain > *").count(), `with ${what} it shows nothing`);
}

/** Runs on the page before its scripts: the device offers no fullscreen. */
function stayInWindow(): void {
  Object.defineProperty(Element.prototype, "requestFullscreen", { value: undefined });
}

/**
 * The parts of the board that are outside the window, unless another part of the board clips them.
 */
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
        if (width <= 1 || height <= 1 || getComputedStyle(part).visibility === "hidden") {
          return false;
        }
        const wide = left < -1 || right > innerWidth + 1;
        return wide || (!scrolls && (top < -1 || bottom > innerHeight + 1));
      })
      .map((part) => {
        const { x, y, width, height } = part.getBoundingClientRect();
        return `${part.tagName}.${part.className} ${[x, y, width, height].map(Math.round)}`;
      });
  });
}
