/*
 * Drives the arrow board with synthetic pointers, keys and real touch input. The first two tests
 * store small hand-made boards, so it is known which arrow is blocked and which can leave. The
 * first follows one level through lost hearts, a reload and a win, and its steps depend on the
 * order and on the pauses between them. The others check two fingers at once and the scrolling of
 * a large board.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";

/** Three arrows point right at a fourth. */
const arrows = [
  ...[0, 4, 8].map((cell) => ({ d: 1, c: [cell + 1, cell] })),
  { d: 0, c: [2, 6, 10, 11] },
];
/**
 * One entry for each arrow. A test that swaps the arrows must also swap gone and struck for lists
 * of the same length, as the two-thumb test does.
 */
const none = arrows.map(() => false);
const s = {
  level: 1,
  w: 4,
  h: 3,
  hole: null,
  arrows,
  gone: none,
  struck: none,
  hearts: 3,
  hint: -1,
  hints: 1,
};

pageTest(
  "a held finger shows the way, running out of hearts survives a reload, and quick exits shine",
  {
    lang: "en",
    clock: true,
    motion: true,
    touch: true,
    stored: { "wayout.session": { s, daily: null } },
  },
  async ({ page, open, clock, stored }) => {
    async function press(...keys: string[]): Promise<void> {
      for (const key of keys) await page.keyboard.press(key);
    }
    await open("games/wayout/index.html");
    const { x, y, width } = (await page.locator(".wo-board").boundingBox()) ?? assert.fail();
    // The board is 4 cells wide and has half a cell of margin on either side, so cell centres lie
    // at fifths of the width. One fifth across and down is cell 0, the tail of the first arrow.
    // That arrow's head is in cell 1 and faces cell 2, which the fourth arrow fills.
    const finger = {
      pointerId: 7,
      pointerType: "touch",
      clientX: x + width / 5,
      clientY: y + width / 5,
    };
    await page.dispatchEvent(".wo-board", "pointerdown", finger);
    // Long enough for the press to count as a hold. The same touch without this wait, further
    // down, is a tap and costs a heart.
    await clock.run(450);
    assert.equal(await page.locator(".wo-guide--blocked").count(), 1);
    await page.dispatchEvent(".wo-board", "pointerup", finger);
    await page.getByText("3/3").waitFor(); // looking costs nothing
    await page.dispatchEvent(".wo-board", "pointerdown", finger);
    await page.dispatchEvent(".wo-board", "pointerup", finger);
    await press("ArrowDown", "ArrowDown", "Enter"); // too soon after a blocked tap
    await page.getByText("2/3").waitFor();
    // The pauses let the next blocked moves count. Two more hearts go, from 2 to 0.
    await clock.run(400);
    await press("Enter", "ArrowDown");
    await clock.run(400);
    await press("Enter");

    await page.reload();
    await clock.until(page.getByText("Out of hearts"));
    await page.getByRole("button", { name: "One more heart" }).click();
    // Keys pressed while the dialog is still closing might not reach the board.
    await clock.until(async () => (await page.locator(".tv-scrim").count()) === 0);
    // The cursor moves to the fourth arrow, which points up from the top row and can leave at
    // once. That frees the other three. There is one heart to spend, so a wrong order would end
    // the game again.
    await press("ArrowUp", "ArrowRight", "Enter", "Enter", "Enter", "Enter");
    // Four arrows leave and three carry the mark, as a chain needs an exit before it.
    assert.equal(await page.locator(".wo-arrow--chain").count(), 3);
    await clock.until(page.getByText("Level cleared"));
    assert.equal(await stored("app.coins"), 5);
    // Object() turns a missing record into an empty object, so the check fails with a plain
    // mismatch instead of throwing.
    assert.equal(Object(await stored("wayout.progress")).level, 2);
  },
);

/**
 * Three arrows side by side in columns 0, 1 and 3, each pointing up from the top row, so none
 * blocks another.
 */
const apart = [0, 1, 3].map((cell) => ({ d: 0, c: [cell, cell + 4] }));
const standing = apart.map(() => false);

pageTest(
  "overlapping taps by two thumbs both count",
  {
    lang: "en",
    touch: true,
    stored: {
      "wayout.session": {
        s: { ...s, arrows: apart, gone: standing, struck: standing },
        daily: null,
      },
    },
  },
  async ({ page, open }) => {
    await open("games/wayout/index.html");
    const { x, y, width } = (await page.locator(".wo-board").boundingBox()) ?? assert.fail();
    // Columns count from 1 here: 1 touches cell 0 and 4 touches cell 3. The arrow in cell 1 is
    // left alone.
    const thumb = (pointerId: number, column: number) => ({
      pointerId,
      pointerType: "touch",
      clientX: x + (width * column) / 5,
      clientY: y + width / 5,
    });
    const left = thumb(7, 1);
    const right = thumb(8, 4);
    // The second finger lands before the first lifts. The page has to tell them apart by
    // pointerId, or one of the taps is lost.
    await page.dispatchEvent(".wo-board", "pointerdown", left);
    await page.dispatchEvent(".wo-board", "pointerdown", right);
    await page.dispatchEvent(".wo-board", "pointerup", left);
    await page.dispatchEvent(".wo-board", "pointerup", right);
    // There is no second arrow once two of the three have gone. The count of 1 then shows that the
    // third stayed.
    await page.locator(".wo-arrow").nth(1).waitFor({ state: "detached" });
    assert.equal(await page.locator(".wo-arrow").count(), 1);
  },
);

pageTest(
  "a board that is larger than its frame scrolls by finger, and shows on which side there is more",
  {
    lang: "en",
    touch: true,
    width: 740,
    height: 304,
    stored: { "wayout.progress": { level: 20, hints: 3, since: 0, gap: 4, last: 19 } },
  },
  async ({ page, open }) => {
    await open("games/wayout/index.html");
    const shown = (side: string) => page.locator(`.tv-more--on.tv-more--${side}`);
    await shown("bottom").waitFor();
    assert.equal(await page.locator(".tv-more--on").count(), 1);
    const { x, y, width } = (await page.locator(".wo-frame").boundingBox()) ?? assert.fail();
    // Scrolling by finger is done by the browser itself and needs real touch input. Dispatched
    // pointer events, as used above, would not move the frame.
    const finger = await page.context().newCDPSession(page);
    const drag = (type: "touchStart" | "touchMove", down: number) =>
      finger.send("Input.dispatchTouchEvent", {
        type,
        touchPoints: [{ x: x + width / 2, y: y + down }],
      });
    // The finger goes up from 280 to 10, so the content moves by up to 270 pixels. That must reach
    // the end, as the mark at the bottom has to go when the one at the top appears.
    await drag("touchStart", 280);
    for (const down of [250, 130, 10]) await drag("touchMove", down);
    await shown("top").waitFor();
    assert.equal(await page.locator(".tv-more--on").count(), 1);
  },
);
