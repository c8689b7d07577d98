import type { Page } from "playwright-core";
import { siteUrl } from "./browser";

const phoneScript = siteUrl()
  .then((url) => fetch(new URL("dev/phone.js", url)))
  .then((response) => response.text());

/** Turns a page into a phone with the store edition. Each name has its own storage. */
export async function becomePhone(page: Page, name: string): Promise<void> {
  await page.addInitScript(`window.name = ${JSON.stringify(name)};`);
  await page.addInitScript(await phoneScript);
}

/** Turns a page into the phone `name`, and opens a game on it in English. */
export async function openOnPhone(page: Page, name: string, id: string): Promise<void> {
  await becomePhone(page, name);
  await page.addInitScript((game) => {
    localStorage.setItem("tavrin.app.settings", '{"lang":"en"}');
    localStorage.setItem(`tavrin.${game}.tutSeen`, "true");
  }, id);
  await page.goto(`games/${id}/index.html`);
}

/** Presses a button. A real click would wait for frames, which a background page doesn't get. */
export const press = (page: Page, name: string) =>
  page.locator("button", { hasText: name }).dispatchEvent("click");

/**
 * Opens the page that controls the connection between the phones of a profile. Returns a function
 * that presses one of its buttons: "Bluetooth off" disconnects them.
 */
export async function openAir(page: Page): Promise<(press: string) => Promise<void>> {
  const controls = await page.context().newPage();
  await controls.goto("dev/phones.html");
  let changes = 0;
  return async (name) => {
    await press(controls, name);
    // a page learns with a delay what another one has stored, but in the right order
    const change = `${name} ${++changes}`;
    await controls.evaluate((mark) => {
      for (const phone of ["phone 1", "phone 2"]) localStorage.setItem(`${phone}: air`, mark);
    }, change);
    const phones = page
      .context()
      .pages()
      .filter((one) => one.url().includes("/games/"));
    const hasHeard = (mark: string) => localStorage.getItem("air") === mark;
    for (const phone of phones) await phone.waitForFunction(hasHeard, change, { polling: 50 });
  };
}

/** A record in a phone's own storage. */
export const stored = (page: Page, name: string) =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(`tavrin.${key}`) ?? "null"), name);

export const isConnected = (page: Page) => page.getByText("Connected", { exact: true }).waitFor();

/** Loses the phone's messages from now on, until it looks for the other phone again. */
export const loseMessages = (page: Page) =>
  page.evaluate(`{
    const { send, open } = Tavrin.link;
    Tavrin.link.send = () => true;
    Tavrin.link.open = (options) => {
      Object.assign(Tavrin.link, { send, open });
      return open(options);
    };
  }`);

/**
 * Disconnects the phones, starts the next match on one, and lets them look for each other again.
 */
export async function playAgainApart(again: Page, phones: Page[]): Promise<void> {
  const air = await openAir(again);
  await air("Bluetooth off");
  await again.getByRole("button", { name: "Again", exact: true }).dispatchEvent("click");
  for (const phone of phones) await phone.getByText("Bluetooth is off").waitFor();
  await air("in reach");
  for (const phone of phones) await press(phone, "Bluetooth is off");
}
