/*
 * Checks card backs on a blank page by the background images that the browser computes, so that
 * script and styles are tested together. One test presses the picker between two plain backs; the
 * other adds a bare element with the back's class, and a face.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest } from "./browser";

declare const Tavrin: Core;

pageTest("a tap on the card back's button changes every back", { lang: "en" }, async (visit) => {
  await openBlank(visit);
  const { page, stored } = visit;
  await page.evaluate(() => {
    const { cards } = Tavrin;
    document.body.append(cards.back(), cards.backPicker(), cards.back());
  });
  const pictures = () =>
    page.evaluate(() =>
      Tavrin.$$(".tv-pback").map((back) => getComputedStyle(back).backgroundImage.slice(0, 900)),
    );
  const carpets = await pictures();
  // The blank page has no other button, so the role alone finds the picker.
  const picker = page.getByRole("button");
  assert.match((await picker.getAttribute("aria-label")) ?? "", /Carpet/);
  await picker.click();
  const woven = await pictures();
  assert.match((await picker.getAttribute("aria-label")) ?? "", /Termeh/);
  // A set of size 1 means that all the backs show the same picture, before the tap and after it.
  assert.deepEqual([new Set(carpets).size, new Set(woven).size], [1, 1]);
  assert.notEqual(carpets[0], woven[0]);
  assert.match(woven[0], /^url/);
  assert.equal(((await stored("app.settings")) as { cardBack: string }).cardBack, "termeh");
});

pageTest(
  "backs that a game makes itself get the picture, and a face knows its width",
  {},
  async (visit) => {
    await openBlank(visit);
    const [picture, width] = await visit.page.evaluate(() => {
      const table = Tavrin.el("div", { style: "--cw: 70px" });
      const back = table.appendChild(Tavrin.el("div", { class: "tv-pback" }));
      document.body.append(table);
      Tavrin.cards.applyBack();
      const picture = getComputedStyle(back).backgroundImage.slice(0, 3);
      // The face must be inside `table` to inherit `--cw`, from which the expected 70px comes.
      const face = table.appendChild(Tavrin.cards.el(0));
      return [picture, getComputedStyle(face).getPropertyValue("--pw")];
    });
    assert.deepEqual([picture, width], ["url", "70px"]);
  },
);
