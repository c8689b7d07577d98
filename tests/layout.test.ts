/*
 * Measures the shared styles on a blank page, without a game. The tests build small layouts with
 * `Tavrin.el`, change the space, the window or the attributes of the root element, and compare
 * what the browser computes with fixed numbers. The functions given to `evaluate` run in the page,
 * so they reach `Tavrin` there and return plain values to be compared here.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest } from "./browser";

/**
 * A type for the global in the page. It has no value in the test process, so it can be used inside
 * `evaluate` only.
 */
declare const Tavrin: Core;

pageTest("a board is as large as fits, beside its rows or between them", {}, async (visit) => {
  await openBlank(visit);
  await visit.page.evaluate(() => {
    const { el } = Tavrin;
    const row = (id: string, more = "") =>
      el("p", { id, class: more, style: "height: 40px; flex: none" });
    const board = el("div", { id: "board", style: "aspect-ratio: 3 / 4" }, [
      el("div", { style: "width: 3000px; height: 3000px" }), // content never resizes its slot
    ]);
    // The slot is told the same ratio as the board has, 3 to 4. The row with `tv-above` comes last
    // in the document but is expected above the board when the rows don't fit beside it.
    const split = el("div", { class: "tv-split" }, [
      el("div", { id: "slot", class: "tv-fit", style: "--fit-ar: calc(3 / 4)" }, board),
      el("div", { class: "tv-side" }, [row("first"), row("second", "tv-above")]),
    ]);
    const style = "flex: none; box-sizing: content-box; padding: 0";
    document.body.append(el("main", { id: "area", class: "tv-gamemain", style }, split));
  });

  // Stacked, the rows and gaps take 104 of the height: in 300 by 400 that leaves 296, and 296 ×
  // 3/4 makes the board 222 wide. Beside the rows, 600 by 300 allows the full height and a width
  // of 225. One pixel decides between the two: at 500 the board stands beside its rows, 248 wide
  // and 248 × 4/3 = 330.7 high; at 499 it goes between them.
  const cases = [
    // two rows of 40 and their gaps leave 496, of which a board of the full width needs 400
    { area: [300, 600], slot: [300, 400], board: [300, 400], order: "second slot first" },
    { area: [300, 400], slot: [300, 296], board: [222, 296], order: "second slot first" },
    { area: [600, 300], slot: [225, 300], board: [225, 300], order: "slot first second" },
    { area: [500, 400], slot: [248, 400], board: [248, 330.7], order: "slot first second" },
    { area: [499, 400], slot: [499, 296], board: [222, 296], order: "second slot first" },
  ];
  for (const { area, ...expected } of cases) {
    const seen = await visit.page.evaluate(([width, height]) => {
      const { $ } = Tavrin;
      const box = (id: string) => $(`#${id}`)?.getBoundingClientRect() ?? new DOMRect();
      // Replaces the whole attribute, so the first three rules must be repeated. Without padding,
      // the size given is exactly the space for the content.
      $("#area")?.setAttribute(
        "style",
        `flex: none; box-sizing: content-box; padding: 0; width: ${width}px; height: ${height}px`,
      );
      // Rounds to tenths, as 248 × 4/3 has no exact value.
      const size = (id: string) =>
        [box(id).width, box(id).height].map((n) => Math.round(n * 10) / 10);
      const beside = box("first").left >= box("slot").right;
      // Beside the rows, the slot may start at the same height as the first of them. The -1 puts
      // it in front; otherwise the order is simply from top to bottom.
      const place = (id: string) => (beside && id === "slot" ? -1 : box(id).top);
      const order = ["slot", "first", "second"].sort((a, b) => place(a) - place(b)).join(" ");
      return { slot: size("slot"), board: size("board"), order };
    }, area);
    assert.deepEqual(seen, expected, area.join(" by "));
  }
});

pageTest(
  "the bar names the game from 361 pixels on, and its buttons keep to the edge",
  {},
  async (visit) => {
    await openBlank(visit);
    await visit.page.evaluate(() => {
      const { el } = Tavrin;
      const button = (id: string) => el("button", { id, class: "tv-iconbtn" });
      // Far too long for the bar, so it has to give way: a title that kept its width would push
      // the last button out of the window.
      const title = el("div", {
        id: "title",
        class: "tv-gamebar__title tv-grow",
        text: "Way Out ".repeat(9),
      });
      document.body.append(
        el("header", { class: "tv-gamebar" }, [button("back"), title, button("last")]),
      );
    });
    for (const [width, named, side] of [
      [361, true, 44],
      [360, false, 40],
    ] as const) {
      await visit.page.setViewportSize({ width, height: 640 });
      const last = await visit.page.locator("#last").boundingBox();
      assert.equal(await visit.page.locator("#title").isVisible(), named, `${width}`);
      // The button ends 12 pixels before the edge in both cases: at 361 it starts at 361 - 12 - 44
      // = 305, at 360 at 360 - 12 - 40 = 308.
      assert.deepEqual([last?.x, last?.width], [width - 12 - side, side]);
    }

    // Still in the window of 360 pixels from the last turn of the loop. Three counters and four
    // buttons more must not move the right edge from 360 - 12 = 348.
    await visit.page.evaluate(() => {
      const { el, $ } = Tavrin;
      const counter = () => el("div", { class: "tv-gamebar__stat" }, el("b", { text: "9:59" }));
      const button = () => el("button", { class: "tv-iconbtn" });
      $("#title")?.after(counter(), counter(), counter(), button(), button(), button(), button());
    });
    const last = (await visit.page.locator("#last").boundingBox()) ?? assert.fail();
    assert.equal(Math.round(last.x + last.width), 348, "a full row ends in the window too");
  },
);

pageTest("theme, palette and motion follow the player before the system", {}, async (visit) => {
  const { page } = visit;
  await openBlank(visit);
  // Puts the given choices on the root element, adds two probes, reads the result and removes the
  // probes again.
  const look = (attributes: Record<string, string>) =>
    page.evaluate((values) => {
      const root = document.documentElement;
      // Clears what an earlier call has set. A choice that is missing from `values` must be left
      // to the system.
      for (const name of ["theme", "colors", "motion"]) delete root.dataset[name];
      Object.assign(root.dataset, values);
      const pulse = Tavrin.el("i", { class: "tv-pulse" });
      // Names its own palette, so it shows whether a swatch keeps its colours under another
      // palette while still following light or dark.
      const swatch = Tavrin.el("i", { class: "tv-swatch", "data-colors": "contrast" });
      document.body.append(pulse, swatch);
      const surface = (node: Element) =>
        getComputedStyle(node).getPropertyValue("--c-surface").trim().toUpperCase();
      // Must be read before the probes are removed, as an element outside the document has no
      // computed style.
      const seen = {
        surface: surface(root),
        swatch: surface(swatch),
        moves: getComputedStyle(pulse).animationDuration === "0.36s",
      };
      pulse.remove();
      swatch.remove();
      return seen;
    }, attributes);

  // The system asks for dark and for less motion. The calls below first accept both, then overrule
  // the motion, then the theme.
  await page.emulateMedia({ colorScheme: "dark", reducedMotion: "reduce" });
  const dark = { surface: "#19202A", swatch: "#111111" };
  assert.deepEqual(await look({ colors: "slate" }), { ...dark, moves: false });
  assert.deepEqual(await look({ colors: "slate", motion: "on" }), { ...dark, moves: true });
  const light = { surface: "#FFFFFF", swatch: "#FFFFFF", moves: false };
  assert.deepEqual(await look({ colors: "slate", theme: "light" }), light);
  // Now the system asks for the opposite, so `motion: "off"` and `theme: "dark"` have to win
  // against it in turn.
  await page.emulateMedia({ colorScheme: "light", reducedMotion: "no-preference" });
  assert.deepEqual(await look({ motion: "off" }), light);
  assert.deepEqual(await look({ theme: "dark", colors: "none" }), {
    surface: "#211C16",
    swatch: "#111111",
    moves: true,
  });
});
