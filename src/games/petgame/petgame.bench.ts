import { measureFrames } from "../../../tools/bench/frames";

measureFrames("petgame", "one frame with 7 critters and 240 flecks, 1280 x 800", {
  limit: 4,
  stored: { "petgame.prefs": { sound: false } },
  async begin(page) {
    await page.setViewportSize({ width: 1280, height: 800 });
    await page.getByRole("button", { name: "تنظیمات" }).click();
    await page.evaluate(scatterFlecks);
  },
});

/**
 * Runs on the page. Pops all the critters three times over, waits until the next ones have grown,
 * then almost stops the clock. Choosing a kind brings new critters at once, and the button still
 * works after its sheet is closed.
 */
function scatterFlecks(): void {
  const canvas = document.querySelector("canvas");
  const kind = document.querySelector<HTMLElement>(".tv-seg--wrap button");
  document.querySelector<HTMLElement>(".tv-modal__actions button")?.click();
  const touch = (type: string, clientX = 0, clientY = 0) =>
    canvas?.dispatchEvent(
      new PointerEvent(type, { pointerId: 1, clientX, clientY, bubbles: true }),
    );
  for (let times = 0; times < 3; times++) {
    touch("pointerdown");
    for (let x = 40; x < innerWidth; x += 80) {
      for (let y = 80; y < innerHeight; y += 80) touch("pointermove", x, y);
    }
    touch("pointerup");
    kind?.click();
  }

  const ask = window.requestAnimationFrame.bind(window);
  const began = performance.now();
  let frames = 0;
  window.requestAnimationFrame = (callback) =>
    ask(() => {
      frames++;
      // by then the rings are gone, but every fleck is still flying
      callback(began + 16 * Math.min(frames, 24) + frames / 1000);
    });
}
