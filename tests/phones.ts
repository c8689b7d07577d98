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
