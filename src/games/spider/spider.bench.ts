import { measurePage } from "../../../tools/bench/rows";
import { settled } from "../../../tools/browser";

// within this limit, even a phone four times slower responds in 100 ms, which feels instant
measurePage("spider: a dealt row, from the tap to the save", { limit: 25 }, async (page) => {
  await page.addInitScript(() => localStorage.removeItem("tavrin.spider.session"));
  await page.goto("games/spider/index.html");
  await settled(page);
  // the page's first gesture also starts the device's audio, which later rows don't wait for
  await page.keyboard.press("Space");
  await page.waitForTimeout(1000);
  await page.evaluate(() => localStorage.removeItem("tavrin.spider.session"));
  return page.locator(".sp-slot--stock").evaluate((stock) => {
    const started = performance.now();
    stock.dispatchEvent(new MouseEvent("click", { bubbles: true }));
    stock.getBoundingClientRect(); // forces the layout that places the cards
    const ms = performance.now() - started;
    if (!localStorage.getItem("tavrin.spider.session")) throw new Error("no row was dealt");
    return ms;
  });
});
