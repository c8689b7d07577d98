import { measureFrames } from "../../../tools/bench/frames";

measureFrames("freecell", "one frame of the deal", {
  limit: 4,
  count: 50,
  // a deal takes a second, and on a busy machine a single one has too few frames
  async begin(page) {
    for (let deals = 0; deals < 3; deals++) {
      await page.keyboard.press("n");
      await page.locator(".fc-input").fill("617");
      await page.keyboard.press("Enter");
      await page.waitForTimeout(1100);
    }
  },
});
