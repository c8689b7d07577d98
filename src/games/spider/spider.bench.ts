import { measurePage } from "../../../tools/bench/rows";
import { settled } from "../../../tools/browser";

// on a phone that is four times slower the tap is answered within 100 ms: none seems late
measurePage("spider: a dealt row, from the tap to the save", { limit: 25 }, async (page) => {
  await page.addInitScript(() => localStorage.removeItem("tavrin.spider.session"));
  await page.goto("games/spider/index.html");
  await settled(page);
  // the page's first gesture starts the device's audio, which no later row waits for
  await page.keyboard.press("Space");
  await page.waitForTimeout(1000);
  await page.evaluate(() => localStorage.removeItem("tavrin.spider.session"));
  return page.locator(".sp-slot--stock").evaluate((stock) => {
    const started = performance.now();
    stock.dispatchEvent(new MouseEvent("click", { bubbles: true }));
    stock.getBoundingClientRect(); // the cards are placed once the page is laid out
    const ms = performance.now() - started;
    if (!localStorage.getItem("tavrin.spider.session")) throw new Error("no row was dealt");
    return ms;
  });
});
