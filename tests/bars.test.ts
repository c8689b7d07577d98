/*
 * Plays the browser's part in an installation: a made-up `beforeinstallprompt` event is dispatched
 * on a blank page, and the bar is followed through acceptance, an update and a refusal. The steps
 * share one page, so each starts from the state that the last one left.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest } from "./browser";

declare const Tavrin: Core;

pageTest(
  "the offer to install is shown until the player declines it for good",
  { lang: "en" },
  async (visit) => {
    const { page } = visit;
    await openBlank(visit);
    const bar = page.locator(".tv-install");
    /** Lets the browser offer the installation. Returns whether it may show its own bar. */
    const offer = () =>
      page.evaluate(() => {
        // Puts the promise's resolver on `window`, so that a later `choose()` ends the browser's
        // question.
        const choice = new Promise((done) => Object.assign(window, { choose: done }));
        const event = new Event("beforeinstallprompt", { cancelable: true });
        // `dispatchEvent` returns false when a listener called `preventDefault`, which holds back
        // the browser's own bar.
        return window.dispatchEvent(
          Object.assign(event, { prompt: async () => {}, userChoice: choice }),
        );
      });
    await page.evaluate(() => Tavrin.installOffer(window));

    assert.equal(await offer(), false);
    await bar.getByText("Install", { exact: true }).click();
    assert(await bar.isVisible(), "open while the browser asks");
    await page.evaluate("choose()");
    await bar.waitFor({ state: "detached" });

    await offer();
    await page.evaluate(() => Tavrin.ui.updateBar());
    assert.equal(await bar.count(), 0, "a new version comes first");
    await offer();
    assert.equal(await bar.count(), 0);
    await page.getByLabel("Close").click();

    await offer();
    await bar.getByLabel("Close").click();
    assert.equal(await offer(), true);
    assert.equal(await page.locator(".tv-update").count(), 0);
    assert.equal(await visit.stored("app.installNo"), true);
  },
);
