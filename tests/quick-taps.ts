import type { Page } from "playwright-core";
import type { Rng } from "../src/core/random";
import { clockOf } from "./clock";

/**
 * The time between two taps: short enough for a double tap anywhere, but not so short that Echo
 * forgives pressing a wrong pad twice.
 */
const QUICK_MS = 250;

/** Something to press that was already there before the last press. */
interface Thing {
  x: number;
  y: number;
  name: string;
  isLast: boolean; // it was the last thing pressed
}

declare const quickTaps: { things(): Thing[]; hasFocus(): boolean; isSpent(): boolean };

/**
 * Taps on visible things as quickly as a hand can, often on the same one again, and sometimes by
 * key. Things that act only once on a double tap are pressed once. Returns the names of what was
 * pressed, which tell the state of the game.
 */
export async function tapQuickly(page: Page, random: Rng, taps: number): Promise<string[]> {
  const clock = clockOf(page);
  const pressed: string[] = [];
  await page.evaluate(watchThings);
  while (pressed.length < taps) {
    const things = await page.evaluate(() => quickTaps.things());
    if (!things.length) break;
    const last = things.find(({ isLast }) => isLast);
    const thing = last && random() < 0.5 ? last : random.pick(things);
    const isKey =
      thing.isLast && random() < 0.4 && (await page.evaluate(() => quickTaps.hasFocus()));
    pressed.push(`${isKey ? "Space" : "tap"} on ${thing.name}`);
    if (isKey) await page.keyboard.press("Space");
    else await page.touchscreen.tap(thing.x, thing.y);
    await clock.run(QUICK_MS, 50);
    await closeDialog(page);
  }
  return pressed;
}

const KEYS = [
  "ArrowLeft",
  "ArrowRight",
  "ArrowUp",
  "ArrowDown",
  "Space",
  "Space",
  "Space",
  "Enter",
];

/**
 * Plays by keys. Space and Enter are pressed twice, unless what they press acts only once or is
 * replaced by something else.
 */
export async function typeQuickly(page: Page, random: Rng, keys: number): Promise<string[]> {
  const clock = clockOf(page);
  const pressed: string[] = [];
  await page.evaluate(watchThings);
  while (pressed.length < keys) {
    const key = pressed.length ? random.pick(KEYS) : "Space"; // a game may need it to start
    pressed.push(key);
    await page.keyboard.press(key);
    if (!key.startsWith("Arrow") && !(await page.evaluate(() => quickTaps.isSpent()))) {
      await clock.run(QUICK_MS, 50);
      pressed.push(key);
      await page.keyboard.press(key);
    }
    await clock.run(2 * QUICK_MS, 50);
    await closeDialog(page);
  }
  return pressed;
}

export async function closeDialog(page: Page): Promise<void> {
  if (!(await page.locator(".tv-scrim").count())) return;
  await clockOf(page).run(1000, 50);
  await page.keyboard.press("Escape");
  await clockOf(page).run(1000, 50);
}

/** Runs on the page. */
function watchThings(): void {
  const CONTROLS = ".tv-gamemain button, .tv-gamemain [role=button]";
  let before = new Set<unknown>();
  let last: unknown[] = [];
  let wasOnce = false;
  let keyTarget: EventTarget | null = null;

  const nameOf = (node: Element) => node.getAttribute("aria-label") ?? node.textContent ?? "";
  const isOnce = (node: Element) =>
    node.closest("[data-once], [aria-pressed=true], [aria-checked=true], [aria-selected=true]") !==
    null;

  function middleOf(node: Element) {
    const { x, y, width, height } = node.getBoundingClientRect();
    return { x: Math.round(x + width / 2), y: Math.round(y + height / 2) };
  }

  /** What identifies a thing to a player: its element, or how it looks and where it is. */
  function marksOf(node: Element): unknown[] {
    const { x, y } = middleOf(node);
    return [node, [node.classList[0], nameOf(node), x, y].join()];
  }

  function onPress({ target }: Event): void {
    const node = target instanceof Element && target.closest(CONTROLS);
    last = node ? marksOf(node) : [];
    wasOnce = node !== false && node !== null && isOnce(node);
  }

  function onKey({ target }: Event): void {
    keyTarget = target;
    wasOnce = target instanceof Element && isOnce(target);
  }

  function things(): Thing[] {
    const now = new Set<unknown>();
    const found: Thing[] = [];
    for (const node of document.querySelectorAll(CONTROLS)) {
      const { x, y } = middleOf(node);
      const top = document.elementFromPoint(x, y);
      if (node.matches("[disabled]") || !top || !node.contains(top)) continue;
      const marks = marksOf(node);
      for (const mark of marks) now.add(mark);
      const isLast = marks.some((mark) => last.includes(mark));
      const isSpent = isLast && (wasOnce || isOnce(node));
      const wasThere = !before.size || marks.some((mark) => before.has(mark));
      if (wasThere && !isSpent) found.push({ x, y, name: nameOf(node), isLast });
    }
    before = now;
    return found;
  }

  addEventListener("pointerdown", onPress, true);
  addEventListener("keydown", onKey, true);
  const hasFocus = () => last.includes(document.activeElement);
  /** Whether what the last key has pressed acts only once, or was replaced by something else. */
  function isSpent(): boolean {
    const { activeElement } = document;
    const hasLeft = activeElement !== keyTarget || document.querySelector(".tv-scrim") !== null;
    return hasLeft || wasOnce || activeElement === null || isOnce(activeElement);
  }
  Object.assign(window, { quickTaps: { things, hasFocus, isSpent } });
}
