/*
 * Opens pages of one browser context as separate phones and checks what reaches them: progress
 * through the cloud, ranks after signing in, and messages over the link. becomePhone has to come
 * before the navigation, because its scripts only run on pages loaded afterwards. The tests then
 * drive window.Tavrin or press what a player would, and wait for the effect on the page that
 * should show it.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Page } from "playwright-core";
import type { LinkOptions } from "../src/core/device/link";
import type { Tavrin } from "../src/core/tavrin";
import { onPage } from "./browser";
import { becomePhone } from "./phones";

declare global {
  interface Window {
    Tavrin: Tavrin;
    heard: unknown[];
  }
}

test("a new phone finds the progress of the old one", () =>
  onPage({ newcomer: true }, async ({ page, open }) => {
    const old = await page.context().newPage();
    await becomePhone(old, "phone 1");
    await old.goto("");
    await old.evaluate(async () => {
      await window.Tavrin.cloud?.ready;
      window.Tavrin.coins.add(500);
    });
    await old.goto("about:blank"); // leaving the page saves

    await becomePhone(page, "phone 2");
    await open("");
    // The two names keep separate storage, so these 500 coins can't simply be read from what the
    // first phone stored.
    await page.waitForFunction(() => window.Tavrin.coins.get() === 500);
  }));

test("signing in shows the week's players, and the name that they see", () =>
  onPage({ lang: "en" }, async ({ page, open }) => {
    await page.addInitScript(() => {
      // An init script runs on every load, so without this check a reload would sign the player
      // out again.
      if (localStorage.getItem("games service")) return;
      localStorage.setItem("games service", JSON.stringify({ signedIn: false }));
      localStorage.setItem("phone 1: tavrin.app.welcomeSeen", "true");
    });
    await becomePhone(page, "phone 1");
    await open("");
    await page.evaluate(() => window.Tavrin.league.add(120));
    await page.getByRole("tab", { name: "League" }).click();
    await page.getByRole("button", { name: "Sign in" }).click();
    await page.getByText("See all in Play Games").waitFor();
    const ranks = await page.locator(".tv-rank").allInnerTexts();
    // After eight rows come ranks 9 and 10, a gap, and rank 57 at index 11, the row with the 120
    // points.
    assert.deepEqual(
      ranks.slice(8).map((rank) => rank.split("\n")[0]),
      ["9", "10", "⋯", "57"],
    );
    assert.match(ranks[11] ?? "", /120$/, "with the points of this minute");
    await page.getByRole("tab", { name: "Profile" }).click();
    await page.getByText("Play Games: Developer").waitFor();
    assert.equal(await page.getByPlaceholder("Name").isVisible(), false);
  }));

test("two phones keep talking when one of them reloads", () =>
  onPage({}, async ({ page, open }) => {
    const other = await page.context().newPage();
    const join = (phone: Page, role: LinkOptions["role"]) =>
      phone.evaluate((role) => {
        // A reload discards the window's variables, so each join starts a new list and opens the
        // link again.
        window.heard = [];
        const onMessage = (payload: unknown) => window.heard.push(payload);
        window.Tavrin.link.open({ role, game: "reversi", onMessage });
        window.Tavrin.link.send(`from the ${role}`);
      }, role);
    const hears = (phone: Page, payload: string) =>
      phone.waitForFunction((payload) => window.heard.includes(payload), payload);

    await becomePhone(page, "phone 1");
    await becomePhone(other, "phone 2");
    await open("");
    await other.goto("");
    // The host sends before the guest has opened its link, so its greeting has to last until they
    // connect.
    await join(page, "host");
    await join(other, "guest");
    await Promise.all([hears(page, "from the guest"), hears(other, "from the host")]);

    await other.reload();
    await page.waitForFunction(() => window.Tavrin.link.status === "lost");
    await join(other, "guest");
    // The host's page didn't reload: its list still holds the first greeting, and the second one
    // makes two.
    await page.waitForFunction(() => window.heard.length === 2);
    await page.evaluate(() => window.Tavrin.link.send("again"));
    await hears(other, "again");
    assert.equal(await page.evaluate(() => window.Tavrin.link.status), "connected");
  }));
