/*
 * Tests updates and offline play with a real service worker. The site is built once with a single
 * game, and `host` serves it to a browser context from a server whose files, speed and connection
 * a test can change through `state`. `later` makes a newer version of the same site, which a test
 * publishes by assigning it to `state.files`. The tests then check which version the page shows
 * and which caches remain.
 */
import assert from "node:assert/strict";
import { after, type TestContext, test } from "node:test";
import type { Page } from "playwright-core";
import { launchBrowser, visit } from "../tools/browser";
import { markAll } from "../tools/build/parts";
import { type Files, makeSite } from "../tools/build/site";
import { answer, listen } from "../tools/server";

const GAME = "games/lights/index.html";

/**
 * Shared by the tests, so it must not be changed: `later` copies it into a new map.
 */
const site = await makeSite({ minify: true, games: ["lights"] }).all();
const browser = await launchBrowser();
after(() => browser.close());

/**
 * A separate host, which can publish another version and lets browsers cache its files, and a page
 * on it.
 */
async function host(t: TestContext) {
  // Read anew at each request, so a change takes effect while the page is open. `slow` holds back
  // icons until it resolves; null holds back nothing.
  const state = { files: site, down: false, slow: null as Promise<void> | null };
  const files = answer({ read: async (path) => state.files.get(path) }, { isFixed: true });
  const server = await listen(async (request, response) => {
    const { pathname, search } = new URL(request.url ?? "/", "http://localhost");
    // Cuts the connection without an answer, which the browser sees as a network failure and not
    // as an error page.
    if (state.down) return response.destroy();
    if (pathname.endsWith("/icon.svg")) await state.slow;
    // as hosts of static files do
    if (!pathname.endsWith("/index.html")) return files(request, response);
    // Leads "games/lights/index.html?daily=…" to "games/lights/?daily=…": the query has to survive
    // the redirect.
    response.writeHead(302, { location: pathname.replace("index.html", "") + search }).end();
  });
  const context = await visit(browser, server.url, { worker: true });
  const page = await context.newPage();
  page.setDefaultTimeout(30_000);
  t.after(async () => {
    await context.close();
    server.close();
  });
  return { url: server.url, state, page };
}

/** The site as a later version, marked in its home page and in its style sheet. */
function later(version: string): Promise<Files> {
  // The version is put in three places, so that a page of one version with styles or scripts of
  // another can be told apart. In the new map, the later entries replace those of `site` with the
  // same name.
  const home = String(site.get("index.html")).replace("<body", `<body data-version="${version}"`);
  const stamp = `${site.get("version.js")}APP_VERSION = "${version}";`;
  const style = `${site.get("lib/tavrin.css")}body{--version:${version}}`;
  return markAll(
    new Map([...site, ["index.html", home], ["version.js", stamp], ["lib/tavrin.css", style]]),
  );
}

/** The versions of the page's style sheet and of its scripts. */
const versions = (page: Page) =>
  page.evaluate(() => [
    getComputedStyle(document.body).getPropertyValue("--version"),
    (window as { APP_VERSION?: string }).APP_VERSION,
  ]);

/**
 * A controller exists once the worker has taken over this page. Going offline or publishing an
 * update earlier would test a page without it.
 */
const installed = (page: Page) =>
  page.waitForFunction(() => navigator.serviceWorker.controller?.state === "activated");
const caches = (page: Page) => page.evaluate(async () => (await window.caches.keys()).sort());

test("a new version waits for the player's tap, then takes over and leaves nothing old", async (t) => {
  const { state, page } = await host(t);
  await page.goto("");
  await installed(page);
  // Stands for another app on the same host. Its cache must outlive the update.
  await page.evaluate(() => window.caches.open("another-app"));
  assert.deepEqual(await caches(page), ["another-app", "tavrin-v0.34.0"]);

  const whole = await later("0.35.0");
  // A copy, so that the deletion leaves `whole` complete for the second attempt.
  state.files = new Map(whole);
  state.files.delete("games/lights/icon.svg");
  const failed = await page.evaluate(async () => {
    const registration = await navigator.serviceWorker.ready;
    // Listens before it asks for the update; otherwise the event could pass unheard.
    const found = new Promise((done) => registration.addEventListener("updatefound", done));
    await registration.update();
    await found;
    const worker = registration.installing as ServiceWorker;
    // The first change after installing is either to "installed" or, on failure, to "redundant".
    await new Promise((done) => worker.addEventListener("statechange", done));
    return worker.state;
  });
  assert.equal(failed, "redundant", "a missing file fails the install");

  state.files = whole;
  await page.reload();
  const bar = page.locator(".tv-update:not(.tv-install)");
  await bar.waitFor();
  // The new version is ready, but the page must still be the old one until the player taps.
  assert.equal(await page.locator("body[data-version]").count(), 0);
  const meetsGame = await bar.locator(".tv-btn--primary").evaluate((button: HTMLElement) => {
    const { x = 0, y = 0 } = document.querySelector(".tv-game")?.getBoundingClientRect() ?? {};
    // Tells whether a tap just inside the corner of the first game would reach it.
    const look = () => document.elementFromPoint(x + 30, y + 30)?.closest(".tv-game") != null;
    const before = look();
    // Both looks happen in one go, with no chance for the page to load in between. Accepting the
    // update must cover the games at once.
    button.click();
    return { before, after: look() };
  });
  assert.deepEqual(meetsGame, { before: true, after: false }, "a tap beside the bar");
  await page.locator("body[data-version='0.35.0']").waitFor();
  assert.deepEqual(await caches(page), ["another-app", "tavrin-v0.35.0"]);
  assert.equal(await bar.count(), 0);

  // the browser caches some files from page to page: none may be of the old version
  await page.goto(GAME);
  assert.deepEqual(await versions(page), ["0.35.0", "0.35.0"]);
});

test("a new page never runs with cached parts of an old one", async (t) => {
  const { state, page } = await host(t);
  await page.goto(GAME);
  // This test doesn't wait for the worker, so the browser's own cache is what could bring back old
  // parts.
  state.files = await later("0.35.0");
  await page.reload(); // requests only the page itself again
  assert.deepEqual(await versions(page), ["0.35.0", "0.35.0"]);
});

test("an update accepted while a newer one arrives leaves the games available offline", async (t) => {
  const { state, page } = await host(t);
  const update = page.locator(".tv-update .tv-btn--primary");
  const shows = (version: string) => page.locator(`body[data-version='${version}']`).waitFor();
  await page.goto("");
  await installed(page);
  state.files = await later("0.35.0");
  await page.reload();
  await update.waitFor();

  let arrive = () => {};
  // A promise runs its function at once, so `arrive` is the real resolver from here on. This has
  // to be set before the new files are published, or the install could get its icon and finish.
  state.slow = new Promise((done) => (arrive = done));
  state.files = await later("0.36.0");
  await page.evaluate(async () => {
    const registration = await navigator.serviceWorker.ready;
    await registration.update();
    // The cache of 0.36.0 appears once its install has begun. It can't be completed while the icon
    // is held back.
    while (!(await window.caches.has("tavrin-v0.36.0"))) await new Promise(requestAnimationFrame);
  });
  // Accepts 0.35.0, which is waiting, while 0.36.0 is still being installed.
  await update.click();
  await shows("0.35.0");
  // Lets the newer install finish. The next click waits until the button for it is shown.
  arrive();
  await update.click();
  await shows("0.36.0");
  assert.deepEqual(await caches(page), ["tavrin-v0.36.0"]);

  // With one cache left and no connection, the game can come from that cache alone.
  state.down = true;
  await page.goto(GAME);
  await page.locator(".tv-gamebar").waitFor();
});

test("everything opens without a connection", async (t) => {
  const { url, state, page } = await host(t);
  await page.goto("");
  await installed(page);
  state.down = true;
  const cases = [
    { address: "", shows: ".tv-nav" },
    { address: GAME, shows: ".tv-gamebar" },
    { address: `${GAME}?daily=2026-11-01`, shows: ".tv-gamebar" },
    { address: "games/lights/", shows: ".tv-gamebar" },
    { address: "privacy.html", shows: "#barTitle" },
    { address: "games/nothing/here.html", shows: ".tv-nav", becomes: "" },
  ];
  // `becomes` is the address expected at the end. It differs just for the page that doesn't exist,
  // which has to lead to the start page.
  for (const { address, shows, becomes = address } of cases) {
    await page.goto(address);
    await page.locator(shows).first().waitFor();
    assert.equal(page.url(), url + becomes);
  }
});
