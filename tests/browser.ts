import assert from "node:assert/strict";
import { after, test } from "node:test";
import type { Browser, Page } from "playwright-core";
import { launchBrowser, settled, type Visitor, visit, watchFaults } from "../tools/browser";
import { makeSite } from "../tools/build/site";
import { answer, type Listening, listen } from "../tools/server";
import { type Clock, clockOf, installClock, NOON } from "./clock";

export interface TestVisitor extends Visitor {
  /** The page's time passes only through the visit's `clock`. A string says when it starts. */
  clock?: true | string;
}

/** Time for a page's first frame and for what it defers until after that frame. */
const FIRST_FRAMES_MS = 50;

/** What a test gets to work with. */
export interface Visit {
  page: Page;
  /** Opens a page of the site by its path, `""` for the home page, and waits until it is shown. */
  open(path: string): Promise<void>;
  /** A stored record by its key without the app's prefix, such as `lights.session`. */
  stored(key: string): Promise<unknown>;
  /** Moves the page's time, for a visitor with `clock`. */
  clock: Clock;
  /** The errors of the pages so far. Any that are left at the end fail the test. */
  faults: string[];
}

/** A test in a fresh browser profile. */
export function pageTest(
  name: string,
  visitor: TestVisitor,
  run: (visit: Visit) => Promise<void>,
): void {
  test(name, () => onPage(visitor, run));
}

/** Runs `run` in a fresh browser profile; several may run at the same time. */
export async function onPage<T>(
  visitor: TestVisitor,
  run: (visit: Visit) => Promise<T>,
): Promise<T> {
  const context = await visit(await browser(), await siteUrl(), visitor);
  try {
    if (visitor.clock) await installClock(context, visitor.clock === true ? NOON : visitor.clock);
    const page = await context.newPage();
    const clock = clockOf(page);
    if (visitor.clock) await passUnseen(page, clock);
    page.setDefaultTimeout(30_000); // a busy machine is slow
    const faults = watchFaults(page);
    const result = await run({
      page,
      clock,
      faults,
      async open(path) {
        const response = await page.goto(path);
        if (response?.status() === 500) throw new Error(await page.innerText("body")); // a build error
        await settled(page);
        if (!visitor.clock) return;
        await clock.run(FIRST_FRAMES_MS);
        await settled(page);
      },
      stored: (key) =>
        page.evaluate((name) => JSON.parse(localStorage.getItem(name) ?? "null"), `tavrin.${key}`),
    });
    assert.deepEqual(faults, []);
    return result;
  } finally {
    await context.close();
  }
}

/**
 * A sheet that opened by itself ignores presses at first. This lets that time pass before a click.
 */
const passUnseen = (page: Page, clock: Clock) =>
  page.addLocatorHandler(page.locator(".tv-scrim--unseen").last(), () => clock.run(700));

let launched: Promise<Browser> | undefined;
let served: Promise<Listening> | undefined;

const browser = () => (launched ??= launchBrowser());

/** The address of the site that the whole test run shares, or else of this file's own. */
export async function siteUrl(): Promise<string> {
  if (process.env.TAVRIN_TEST_SITE) return process.env.TAVRIN_TEST_SITE;
  served ??= listen(answer(makeSite({ minify: true, dev: true })));
  return (await served).url;
}

after(async () => {
  await (await launched)?.close();
  (await served)?.close();
});

/** The ids of the awards earned in a game. */
export async function awardsOf({ stored }: Visit, prefix: string): Promise<string[]> {
  const earned = Object.keys((await stored("app.achievements")) ?? {});
  return earned.filter((id) => id.startsWith(`${prefix}-`)).sort();
}
