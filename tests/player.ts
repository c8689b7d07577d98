import type { CDPSession, Page } from "playwright-core";
import type { Rng } from "../src/core/random";

/** What a player could press right now. */
interface Sight {
  /** The game area. */
  area: Box;
  /** Middles of the open dialog's buttons, empty without a dialog. */
  dialog: Point[];
  /** Middles of the controls on the board. */
  board: Point[];
  /** Middles of the bar's buttons, but for the one that leaves the game. */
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
 * Plays any game without knowing it: taps, drags and keys drawn from `random`. Ends early when one of
 * them leaves the game, as a result's menu button does.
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
    const press = ([x, y]: Point) =>
      touch ? page.touchscreen.tap(x, y) : page.mouse.click(x, y, { delay: 5 });
    const chance = random();
    if (sight.dialog.length) await press(random.pick(sight.dialog));
    else if (chance < 0.55 && sight.board.length) await press(random.pick(sight.board));
    else if (chance < 0.7) await press(anywhere());
    else if (chance < 0.85) await drag(page, touch ? finger : null, anywhere(), anywhere());
    else if (chance < 0.95 || !sight.bar.length) await page.keyboard.press(random.pick(KEYS));
    else await press(random.pick(sight.bar));
    // now and then long enough for a bot's answer
    await page.waitForTimeout(random() < 0.1 ? 400 : 20);
  }
  await finger.detach();
}

/**
 * In real time it may take a moment until there is something to come back to, such as a goal. `key` is
 * the saved game's, without the app's prefix.
 */
export async function letTimePass(page: Page, key: string): Promise<void> {
  if (await page.locator(".tv-scrim").count()) await page.keyboard.press("Escape");
  const isSaved = () => page.evaluate((name) => name in localStorage, `tavrin.${key}`);
  for (let i = 0; i < 20 && !(await isSaved()); i++) await page.waitForTimeout(200);
}

/** What there is to press, or null on a page that is no game. */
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
