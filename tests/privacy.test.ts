/*
 * Checks that the privacy page follows the settings that the app has stored, and that its back
 * button works with and without a page to return to. Settings go into localStorage before the page
 * loads, and what it then shows is compared with a table.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { onPage, pageTest } from "./browser";

test("the privacy page follows the player's language and colours", async () => {
  const persian = { dir: "rtl", title: "حریم خصوصی", first: "fa", theme: null, colors: null };
  const english = { ...persian, dir: "ltr", title: "Privacy", first: "en" };
  // An unknown language such as tlh gives the English page, while settings that aren't an object,
  // such as 7, give the Persian one. Arabic has its own title, but English comes first in the
  // text. A null means that the attribute is absent, as for the theme "auto".
  const cases = [
    [{ lang: "fa" }, persian],
    [
      { lang: "en", theme: "dark", colors: "rose" },
      { ...english, theme: "dark", colors: "rose" },
    ],
    [
      { lang: "ar", theme: "auto", colors: "default" },
      { ...persian, title: "الخصوصية", first: "en" },
    ],
    [{ lang: "tlh", theme: "blue", colors: "blue" }, english],
    [7, persian],
  ];
  for (const [settings, expected] of cases) {
    await onPage({}, async ({ page, open }) => {
      await page.addInitScript(
        (text) => localStorage.setItem("tavrin.app.settings", text),
        JSON.stringify(settings),
      );
      await open("privacy.html");
      const shown = await page.evaluate(() => ({
        dir: document.getElementById("bar")?.getAttribute("dir"),
        title: document.getElementById("barTitle")?.textContent,
        first: document.querySelector("main")?.firstElementChild?.getAttribute("lang"),
        theme: document.documentElement.getAttribute("data-theme"),
        colors: document.documentElement.getAttribute("data-colors"),
      }));
      assert.deepEqual(shown, expected);
    });
  }
});

pageTest("its back button returns to the app's page, or opens the home page", {}, async (visit) => {
  const { page, open } = visit;
  await open("privacy.html");
  await page.locator("#back").click();
  await page.locator(".tv-nav").waitFor();

  // Marks this history entry, so that the URL tells a return to it from a newly opened home page.
  await page.evaluate(() => history.replaceState(null, "", "?here"));
  await page.evaluate(() => location.assign("privacy-plus.html"));
  await page.locator("#back").click();
  await page.waitForURL(/\?here$/);
});
