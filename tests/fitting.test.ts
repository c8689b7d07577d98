/*
 * Checks in a real page how `Tavrin.ui` fits a layout to its room, and how it reports zooming by
 * fingers or wheel. The two layout tests build a `main` with the id `area` around a `board`, set
 * its size with `resizeArea` and then read styles or boxes. The second of them does so twice,
 * before and after container queries are taken away, and compares the results. The last test needs
 * no layout: it dispatches events of its own and compares a log.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest, type Visit } from "./browser";

declare const Tavrin: Core;
/**
 * Browsers offer an element with an id as a global variable of that name. A test has to add both
 * elements before it calls `resizeArea` or reads `board`.
 */
declare const area: HTMLElement;
declare const board: HTMLElement;

/** Makes the game area `width` by `height` inside its paddings, and lets size observers run. */
async function resizeArea({ page }: Visit, width: number, height: number): Promise<void> {
  await page.evaluate(
    async ([width, height]) => {
      area.style.width = `${width}px`;
      area.style.height = `${height}px`;
      // Size observers run after the frame callbacks of the same frame, so the callback of the
      // second frame is the first to come after them.
      await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
    },
    [width, height],
  );
}

pageTest(
  "a layout of fixed size fills its room, or scrolls before it gets too small",
  {},
  async (visit) => {
    await openBlank(visit);
    await visit.page.evaluate(() => {
      const board = Tavrin.el("div", {
        id: "board",
        style: "flex: none; width: 500px; height: 900px",
      });
      const style = "box-sizing: content-box; padding: 10px";
      document.body.append(Tavrin.el("main", { id: "area", class: "tv-gamemain", style }, board));
      Tavrin.ui.zoomFit(board, area);
    });
    // The board is 500 by 900. A room of 360 by 700 allows 0.72 by width and 0.78 by height, and
    // the smaller wins. At 360 by 560 the height would ask for 0.62, but the zoom stays at 0.72
    // and the area scrolls. At 508 by 915 both are within 2% of 1, and no zoom is set. At 2000 by
    // 1350 the height limits it to 1.5.
    const cases = [
      { room: [360, 560], zoom: "0.72", scrolls: true },
      { room: [360, 700], zoom: "0.72", scrolls: false },
      { room: [508, 915], zoom: "", scrolls: false },
      { room: [2000, 1350], zoom: "1.5", scrolls: false },
    ];
    for (const { room, zoom, scrolls } of cases) {
      await resizeArea(visit, room[0], room[1]);
      const seen = await visit.page.evaluate(() => ({
        zoom: board.style.getPropertyValue("zoom"),
        scrolls: area.classList.contains("tv-gamemain--scroll"),
      }));
      assert.deepEqual(seen, { zoom, scrolls }, room.join(" by "));
    }
  },
);

pageTest(
  "boards are laid out the same in browsers without container queries",
  {},
  async (visit) => {
    const rooms = [
      [1000, 600],
      [600, 800],
      [700, 540],
      [2000, 900],
    ];
    // Keeps the order of `rooms`, so that two runs can be compared index by index.
    const measure = async () => {
      const boxes: number[][] = [];
      for (const [width, height] of rooms) {
        await resizeArea(visit, width, height);
        boxes.push(
          await visit.page.evaluate(() => {
            const { x, y, width, height } = board.getBoundingClientRect();
            return [x, y, width, height];
          }),
        );
      }
      return boxes;
    };

    await openBlank(visit);
    await visit.page.evaluate(() => {
      const { el } = Tavrin;
      const board = el("div", { id: "board", style: "aspect-ratio: 3 / 4" });
      const rows = [el("p", { class: "tv-above", text: "Above" }), el("p", { text: "Below" })];
      const split = el("div", { class: "tv-split" }, [
        el("div", { class: "tv-fit", style: "--fit-ar: calc(3 / 4)" }, board),
        el("div", { class: "tv-side" }, rows),
      ]);
      document.body.append(el("main", { id: "area", class: "tv-gamemain" }, split));
    });
    // Has to come first, as `forgetContainers` deletes rules for good.
    const queried = await measure();
    await visit.page.evaluate(forgetContainers);
    assert(await visit.page.evaluate(() => Tavrin.ui.fitFallback(area) !== null));
    const written = await measure();
    for (const [i, box] of queried.entries()) {
      // Compares x, y, width and height one by one; the largest difference may be 1.5 px.
      const off = box.map((value, side) => Math.abs(value - written[i][side]));
      assert(Math.max(...off) <= 1.5, `${rooms[i]}: ${box} against ${written[i]}`);
    }
  },
);

pageTest(
  "two fingers zoom, and so do Ctrl and the wheel; one finger does not",
  {},
  async (visit) => {
    await openBlank(visit);
    const log = await visit.page.evaluate(() => {
      const log: unknown[] = [];
      const node = document.body;
      // `xs` are the fingers on the screen after the event, so a `touchend` with one x means that
      // one finger stays. "held" is logged when a listener has prevented the browser's default.
      const touch = (type: string, ...xs: number[]) => {
        const touches = xs.map((x, id) => new Touch({ identifier: id, target: node, clientX: x }));
        const event = new TouchEvent(type, { touches, cancelable: true, bubbles: true });
        if (!node.dispatchEvent(event)) log.push("held");
      };
      const wheel = (ctrlKey: boolean) =>
        node.dispatchEvent(new WheelEvent("wheel", { deltaY: 100, ctrlKey, cancelable: true }));
      Tavrin.ui.pinch(node, {
        start: ({ x }) => log.push(`start ${x}`),
        move: (scale, { x }) => log.push(`${scale.toFixed(4)} at ${x}`),
        end: () => log.push("end"),
      });

      touch("touchstart", 100);
      touch("touchmove", 130);
      touch("touchstart", 100, 200);
      touch("touchmove", 100, 300);
      touch("touchstart", 100, 300, 500);
      touch("touchmove", 50, 100, 500);
      touch("touchend", 50);
      touch("touchend");
      // Both calls run before `push` adds their results, so what the wheel reports comes before
      // `true` and `false`.
      log.push(wheel(false), wheel(true));
      return log;
    });
    // Fingers at 100 and 200 start at their middle, 150. At 100 and 300 their distance has
    // doubled: 2 at 200. A third finger changes nothing: with the first two at 50 and 100, the
    // distance is 50 against the 100 at the start, so 0.5 at 75.
    const fingers = ["start 150", "2.0000 at 200", "held", "0.5000 at 75", "held", "end"];
    assert.deepEqual(log, [...fingers, "start 0", "0.7788 at 0", "end", true, false]);
  },
);

/** Runs on the page: removes what browsers before 2022 didn't support. */
function forgetContainers(): void {
  // Code that asks whether a value with container units is supported now gets a no.
  Object.assign(CSS, { supports: (_: string, value: string) => !value.includes("cq") });
  for (const sheet of Array.from(document.styleSheets)) {
    // Backwards, because deleting a rule moves up those after it.
    for (let i = sheet.cssRules.length - 1; i >= 0; i--) {
      const rule = sheet.cssRules[i];
      if (rule instanceof CSSContainerRule) sheet.deleteRule(i);
      if (!(rule instanceof CSSStyleRule)) continue;
      // Copied first, since the list of names shrinks as properties are removed.
      for (const name of Array.from(rule.style as ArrayLike<string>)) {
        const value = rule.style.getPropertyValue(name);
        // browsers don't check a value with a variable until the variable is resolved
        const unknown = value.includes("cq") && !value.includes("var(");
        if (unknown || name.startsWith("container")) rule.style.removeProperty(name);
      }
    }
  }
}
