/*
 * Checks in a browser when a page asks for fullscreen and when it offers a button for it. The
 * first test wraps the page's own requestFullscreen and exitFullscreen so that a call also writes
 * to document.title, which turns the title into a log of one tap. A new page load loses the
 * wrappers, so openPage loads and installs them together. The second test makes matchMedia claim
 * that the app runs in fullscreen.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest } from "./browser";

declare const Tavrin: Core;

const BUTTON = "[data-fs]";
const BOARD = "#board";

pageTest(
  "the first tap on the next page brings fullscreen back, with one request per tap",
  { touch: true },
  async (visit) => {
    const { page } = visit;
    const openPage = async () => {
      await openBlank(visit);
      await page.evaluate(() => {
        const board = Tavrin.el("div", { id: "board", style: "height: 300px" });
        document.body.append(Tavrin.fullscreen.button() ?? "no button", board);
        const root = document.documentElement;
        // Bound, because these native methods throw when they are called without their own object
        // as `this`.
        const enter = root.requestFullscreen.bind(root);
        const exit = document.exitFullscreen.bind(document);
        root.requestFullscreen = (options) => {
          document.title += "on ";
          return enter(options);
        };
        document.exitFullscreen = () => {
          document.title += "off ";
          return exit();
        };
        // A bubbling click gets to the window last, so the dot closes the log after the handlers
        // on the elements have run.
        addEventListener("click", () => {
          document.title += ".";
        });
      });
    };
    /** Taps, and returns what that asked of the display, once it has happened. */
    const tap = async (target: string) => {
      await page.evaluate(() => {
        document.title = "";
      });
      await page.tap(target);
      await page.waitForFunction(() => document.title.endsWith("."));
      // "on ." becomes "on", and a tap without a request gives "". Two requests would give "on
      // on", which no assertion accepts.
      const asked = (await page.title()).slice(0, -1).trim();
      if (asked) await page.locator(`${BUTTON}[aria-pressed=${asked === "on"}]`).waitFor();
      return asked;
    };

    await openPage();
    assert.equal(await tap(BOARD), "");
    assert.equal(await tap(BUTTON), "on");

    await openPage();
    await page.keyboard.press("Escape");
    // No tap has cleared the title of this page yet, so a request by the key would show up behind
    // the "-".
    assert.equal(await page.title(), "-", "a key doesn't ask for it");
    assert.equal(await tap(BOARD), "on");

    await openPage();
    assert.equal(await tap(BUTTON), "on", "the button's own tap");
    assert.equal(await tap(BUTTON), "off");

    await openPage();
    assert.equal(await tap(BOARD), "", "the player left it");
  },
);

pageTest("only an app that always opens in fullscreen has no button", {}, async (visit) => {
  await visit.page.addInitScript(() => {
    const ask = window.matchMedia.bind(window);
    // The query "all" matches on a screen, so the page is told that it is in fullscreen display
    // mode from the start.
    window.matchMedia = (query) => ask(query.includes("fullscreen") ? "all" : query);
  });
  await openBlank(visit);
  const available = () => visit.page.evaluate(() => Tavrin.fullscreen.available());
  assert.equal(await available(), false);
  // browsers also report that display mode when the page itself has gone fullscreen
  await visit.page.evaluate(() =>
    document.addEventListener("click", () => Tavrin.fullscreen.toggle()),
  );
  // Browsers grant fullscreen only after a real user action, so toggle has to run inside a click.
  await visit.page.mouse.click(100, 100);
  await visit.page.waitForFunction(() => document.fullscreenElement);
  assert.equal(await available(), true);
});
