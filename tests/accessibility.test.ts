import { pageTest } from "./browser";
import { readable } from "./readable";

// the games' pages are held to the same by the sweep
for (const path of ["", "dev/components.html"]) {
  pageTest(
    `screen readers and weak eyes: ${path || "home"}`,
    { lang: "en" },
    async ({ page, open }) => {
      await open(path);
      await readable(page);
      for (const tab of await page.locator("#navIn > :nth-child(n + 2)").all()) {
        await tab.click();
        await readable(page);
      }
    },
  );
}
