import assert from "node:assert/strict";
import { test } from "node:test";
import type { Page } from "playwright-core";
import type { LinkOptions } from "../src/core/link";
import type { Tavrin } from "../src/core/tavrin";
import { onPage, siteUrl } from "./browser";

declare global {
  interface Window {
    Tavrin: Tavrin;
    heard: unknown[];
  }
}

const stand = siteUrl()
  .then((url) => fetch(new URL("dev/phone.js", url)))
  .then((response) => response.text());

/** Makes a page's window a phone of the store edition. */
async function becomePhone(page: Page, name: string): Promise<void> {
  await page.addInitScript(`window.name = ${JSON.stringify(name)};`);
  await page.addInitScript(await stand);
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
    await page.waitForFunction(() => window.Tavrin.coins.get() === 500);
  }));

test("two phones keep talking when one of them starts anew", () =>
  onPage({}, async ({ page, open }) => {
    const other = await page.context().newPage();
    const join = (phone: Page, role: LinkOptions["role"]) =>
      phone.evaluate((role) => {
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
    await join(page, "host");
    await join(other, "guest");
    await Promise.all([hears(page, "from the guest"), hears(other, "from the host")]);

    await other.reload();
    await page.waitForFunction(() => window.Tavrin.link.status === "lost");
    await join(other, "guest");
    await page.waitForFunction(() => window.heard.length === 2);
    await page.evaluate(() => window.Tavrin.link.send("again"));
    await hears(other, "again");
    assert.equal(await page.evaluate(() => window.Tavrin.link.status), "connected");
  }));
