/*
 * Opens the home page in two colour settings and the page of components in one, with the same
 * readability check after opening and after each further tab.
 */
import { pageTest } from "./browser";
import { readable } from "./readable";

// the sweep checks the games' pages in the same way
const PAGES = [
  { path: "", colors: "default" },
  { path: "", colors: "contrast" },
  { path: "dev/components.html", colors: "default" },
];

for (const { path, colors } of PAGES) {
  pageTest(
    `screen readers and weak eyes: ${path || "home"}, ${colors} colours`,
    { lang: "en", stored: { "app.settings": { colors }, "app.coins": 500 } },
    async ({ page, open }) => {
      await open(path);
      await readable(page);
      // Starts at the second child; without one, the loop does nothing.
      for (const tab of await page.locator("#navIn > :nth-child(n + 2)").all()) {
        await tab.click();
        await readable(page);
      }
    },
  );
}
