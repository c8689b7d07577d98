import type { Page } from "playwright-core";
import { siteUrl } from "./browser";

const stand = siteUrl()
  .then((url) => fetch(new URL("dev/phone.js", url)))
  .then((response) => response.text());

/** Makes a page's window a phone of the store edition. Each name has a storage of its own. */
export async function becomePhone(page: Page, name: string): Promise<void> {
  await page.addInitScript(`window.name = ${JSON.stringify(name)};`);
  await page.addInitScript(await stand);
}

/** Opens a game in English on a phone of its own. */
export async function openOnPhone(page: Page, name: string, id: string): Promise<void> {
  await becomePhone(page, name);
  await page.addInitScript((game) => {
    localStorage.setItem("tavrin.app.settings", '{"lang":"en"}');
    localStorage.setItem(`tavrin.${game}.tutSeen`, "true");
  }, id);
  await page.goto(`games/${id}/index.html`);
}

/** Presses a button. A real click would wait for frames, which a page in the background lacks. */
export const press = (page: Page, name: string) =>
  page.locator("button", { hasText: name }).dispatchEvent("click");

/** What all phones of a page's profile meet: a press on "Bluetooth off" parts them. */
export async function openAir(page: Page): Promise<(press: string) => Promise<void>> {
  const stand = await page.context().newPage();
  await stand.goto("dev/phones.html");
  return (name) => press(stand, name);
}

/** A record in a phone's own storage. */
export const stored = (page: Page, name: string) =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(`tavrin.${key}`) ?? "null"), name);

export const isConnected = (page: Page) => page.getByText("Connected", { exact: true }).waitFor();
