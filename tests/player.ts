import { existsSync } from "node:fs";
import type { CDPSession, Page } from "playwright-core";
import type { Rng } from "../src/core/random";
import { type Clock, clockOf } from "./clock";

/** Help for a game that random play doesn't suit: the exports of `games/<id>/sweep.ts`. */
export interface OwnWays {
  /** Plays on a new page until there is a game worth saving, if random taps don't get that far. */
  begin?(page: Page, clock: Clock): Promise<void>;
  /** The part of a saved game that must be the same after a resume; by default all of it. */
  place?(saved: Record<string, unknown>): unknown;
  /** The game is a toy that has nothing to resume. */
  savesNoGame?: true;
}

export async function ownWays(id: string): Promise<OwnWays> {
  const file = new URL(`games/${id}/sweep.ts`, import.meta.url);
  return existsSync(file) ? import(file.href) : {};
}

/** Long frames: a real-time game takes the same steps, but draws only a third as often. */
const FRAME_MS = 50;

/**
 * Several ways to get into the middle of a game: the number of actions, and the ms that pass after
 * them. A slow game needs many moves, a run is over after a few, and a match in real time may take
 * a while until its first goal.
 */
const SITTINGS = [
  [20, 1500],
  [4, 1200],
  [40, 0],
  [8, 6000],
  [2, 1200],
];
/** The number of sittings after which random play gives up. */
export const MAX_SITTINGS = 3 * SITTINGS.length;

/** What a player could press right now. */
interface Sight {
  /** The game area. */
  area: Box;
  /** Centres of the open dialog's buttons; empty without a dialog. */
  dialog: Point[];
  /** The dialog has just opened by itself, and doesn't accept presses yet. */
  isUnseen: boolean;
  /** Centres of the controls on the board. */
  board: Point[];
  /** Centres of the bar's buttons, except the one that leaves the game. */
  bar: Point[];
}

type Point = [x: number, y: number];

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const KEYS = [
  ...["ArrowLeft", "ArrowRight", "ArrowUp", "ArrowDown", "Space", "Enter"],
  ...["1", "2", "5", "u", "h", "Control+z"],
];

/**
 * Plays any game without knowing its rules, with random taps, drags and keys. Stops early if one of
 * them leaves the game, as a result's menu button does. The page must have a test clock.
 */
export async function playAtRandom(page: Page, random: Rng, actions: number): Promise<void> {
  const touch = await page.evaluate(() => navigator.maxTouchPoints > 0);
  const finger = await page.context().newCDPSession(page);
  for (let i = 0; i < actions; i++) {
    const sight = await look(page);
    if (!sight) break;
    const anywhere = (): Point => [
      sight.area.x + random() * sight.area.width,
      sight.area.y + random() * sight.area.height,
    ];
    const press = ([x, y]: Point) => (touch ? page.touchscreen.tap(x, y) : page.mouse.click(x, y));
    const chance = random();
    if (sight.isUnseen) await clockOf(page).run(700, FRAME_MS);
    if (sight.dialog.length) await press(random.pick(sight.dialog));
    else if (chance < 0.55 && sight.board.length) await press(random.pick(sight.board));
    else if (chance < 0.7) await press(anywhere());
    else if (chance < 0.85) await drag(page, touch ? finger : null, anywhere(), anywhere());
    else if (chance < 0.95 || !sight.bar.length) await page.keyboard.press(random.pick(KEYS));
    else await press(random.pick(sight.bar));
    // sometimes long enough for a bot's reply
    await clockOf(page).run(random() < 0.2 ? 1200 : 100, FRAME_MS);
  }
  await finger.detach();
}

/**
 * Plays the open game for a while, in a different way for each `sitting`, and leaves it. Returns
 * what it saved under `key`, which is without the app's prefix.
 */
export async function playAndLeave(page: Page, random: Rng, key: string, sitting: number) {
  const [actions, rest] = SITTINGS[sitting % SITTINGS.length];
  const { begin } = await ownWays(key.split(".")[0]);
  await begin?.(page, clockOf(page));
  // random play may undo what the game's own `begin` has achieved
  if (!begin || sitting === 0) {
    await playAtRandom(page, random, actions);
    if (await page.locator(".tv-scrim--unseen").count()) await clockOf(page).run(700, FRAME_MS);
    if (await page.locator(".tv-scrim").count()) await page.keyboard.press("Escape");
    await clockOf(page).run(rest, FRAME_MS);
  }
  return leave(page, key);
}

/** Leaves the game by opening a file that runs no code, and returns the game that was saved. */
export async function leave(page: Page, key: string): Promise<Record<string, unknown> | null> {
  await page.goto("version.js").catch((error: Error) => {
    // the last tap or key may have left the game, too, and that navigation interrupts this one
    if (!/ERR_ABORTED|interrupted by another navigation/.test(error.message)) throw error;
    return page.goto("version.js");
  });
  return page.evaluate((name) => JSON.parse(localStorage.getItem(name) ?? "null"), `tavrin.${key}`);
}

/**
 * Everything that a game has stored, except for its tutorial's flag, by key without the app's
 * prefix.
 */
export function recordsOf(page: Page, id: string): Promise<Record<string, unknown>> {
  return page.evaluate(
    (prefix) =>
      Object.fromEntries(
        Object.entries(localStorage)
          .filter(([key]) => key.startsWith(prefix) && !key.endsWith(".tutSeen"))
          .map(([key, text]) => [key.slice("tavrin.".length), JSON.parse(text)]),
      ),
    `tavrin.${id}.`,
  );
}

/** Returns what there is to press, or null if the page isn't a game's. */
async function look(page: Page): Promise<Sight | null> {
  try {
    return await page.evaluate(see);
  } catch {
    await page.waitForLoadState(); // the page was just being left
    return page.evaluate(see);
  }
}

/** Runs on the page. */
function see(): Sight | null {
  const CONTROLS = "button, [role=button], [role=gridcell], [tabindex], input, select, canvas";
  const middles = (selector: string): Point[] =>
    Array.from(document.querySelectorAll(selector))
      .filter((control) => !control.matches("[disabled], [inert] *"))
      .map((control) => control.getBoundingClientRect())
      .filter(({ width, height }) => width > 0 && height > 0)
      .map(({ x, y, width, height }): Point => [x + width / 2, y + height / 2])
      .filter(([x, y]) => x > 0 && y > 0 && x < innerWidth && y < innerHeight);
  const main = document.querySelector(".tv-gamemain");
  return (
    main && {
      area: main.getBoundingClientRect().toJSON(),
      dialog: middles(".tv-scrim button"),
      isUnseen: document.querySelector(".tv-scrim--unseen") !== null,
      board: middles(`.tv-gamemain :is(${CONTROLS})`),
      bar: middles(".tv-gamebar button").slice(1),
    }
  );
}

async function drag(page: Page, finger: CDPSession | null, from: Point, to: Point): Promise<void> {
  const steps = [0.3, 0.6, 1].map(
    (part): Point => [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part],
  );
  if (!finger) {
    await page.mouse.move(...from);
    await page.mouse.down();
    for (const step of steps) await page.mouse.move(...step);
    await page.mouse.up();
    return;
  }
  const send = (type: "touchStart" | "touchMove" | "touchEnd", at?: Point) =>
    finger.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: at ? [{ x: at[0], y: at[1] }] : [],
    });
  await send("touchStart", from);
  for (const step of steps) await send("touchMove", step);
  await send("touchEnd");
}
