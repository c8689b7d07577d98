import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest } from "./browser";

declare const Tavrin: Core;

const BUTTON = "[data-fs]";
const BOARD = "#board";

pageTest(
  "fullscreen is taken back on the next page, once a tap",
  { touch: true },
  async (visit) => {
    const { page } = visit;
    const openPage = async () => {
      await openBlank(visit);
      await page.evaluate(() => {
        const board = Tavrin.el("div", { id: "board", style: "height: 300px" });
        document.body.append(Tavrin.fullscreen.button() ?? "no button", board);
        document.title = "";
        document.addEventListener("fullscreenchange", () => {
          document.title += document.fullscreenElement ? "on " : "off ";
        });
      });
    };
    /** What a tap, or a key, does to the display. */
    const changes = async (act: Promise<void>) => {
      await page.evaluate(() => {
        document.title = "";
      });
      await act;
      await page.waitForTimeout(250); // a second change would come now
      return (await page.title()).trim();
    };

    await openPage();
    assert.equal(await changes(page.tap(BOARD)), "");
    assert.equal(await changes(page.tap(BUTTON)), "on");
    assert.equal(await page.locator(BUTTON).getAttribute("aria-pressed"), "true");

    await openPage();
    assert.equal(await changes(page.keyboard.press("Escape")), "");
    assert.equal(await changes(page.tap(BOARD)), "on");

    await openPage();
    assert.equal(await changes(page.tap(BUTTON)), "on", "the button's own tap");
    assert.equal(await changes(page.tap(BUTTON)), "off");

    await openPage();
    assert.equal(await changes(page.tap(BOARD)), "", "the player left it");
  },
);

pageTest("only an app that always opens in fullscreen has no button", {}, async (visit) => {
  await visit.page.addInitScript(() => {
    const ask = window.matchMedia.bind(window);
    window.matchMedia = (query) => ask(query.includes("fullscreen") ? "all" : query);
  });
  await openBlank(visit);
  const available = () => visit.page.evaluate(() => Tavrin.fullscreen.available());
  assert.equal(await available(), false);
  // browsers report that display mode too while the page itself went fullscreen
  await visit.page.evaluate(() =>
    document.addEventListener("click", () => Tavrin.fullscreen.toggle()),
  );
  await visit.page.mouse.click(100, 100);
  await visit.page.waitForFunction(() => document.fullscreenElement);
  assert.equal(await available(), true);
});
