import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest, type Visit } from "./browser";

declare const Tavrin: Core;
declare const card: HTMLElement; // 50 wide, its centre at 225
declare const seat: HTMLElement; // 150 wide, its centre at 95

async function openTable(visit: Visit): Promise<void> {
  await openBlank(visit);
  await visit.page.evaluate(() => {
    const place = (id: string, left: number, width: number) =>
      Tavrin.el("div", {
        id,
        style: `position: fixed; top: 100px; left: ${left}px; width: ${width}px; height: 70px`,
      });
    document.body.append(place("card", 200, 50), place("seat", 20, 150));
  });
}

const MOVING = { motion: true, lang: "en" };

pageTest("a card ends in its place, also when it takes off again early", MOVING, async (visit) => {
  await openTable(visit);
  const seen = await visit.page.evaluate(async () => {
    const { fly, sendTo } = Tavrin.ui;
    const log: Record<string, unknown> = {};
    const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
    const box = () => {
      const { left, width } = card.getBoundingClientRect();
      return [left + width / 2, width].map(Math.round);
    };
    let done = 0;
    const onDone = () => void done++;

    fly(card, seat, { flip: true, onDone });
    await wait(0);
    log.start = box()[0] < 110; // at the seat still
    await wait(100);
    fly(card, seat, { ms: 900, onDone });
    fly(card, seat, { ms: 100, onDone });
    await wait(200);
    log.landed = [box(), card.childElementCount, done];

    const sent = sendTo(card, seat, { ms: 50 });
    let ends = 0;
    for (const end of ["finish", "cancel"]) sent?.addEventListener(end, () => void ends++);
    await wait(150);
    log.sent = box();
    fly(card, seat, { ms: 50 });
    await wait(150);
    log.back = [box(), ends];
    return log;
  });
  assert.deepEqual(seen, {
    start: true,
    landed: [[225, 50], 0, 3],
    sent: [95, 20],
    back: [[225, 50], 1],
  });
});

pageTest(
  "a flight can be cancelled or finished at once, and tells it once",
  MOVING,
  async (visit) => {
    await openTable(visit);
    const seen = await visit.page.evaluate(async () => {
      const { fly, sendTo } = Tavrin.ui;
      const frames = () =>
        new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
      const log: unknown[] = [];
      for (const end of ["cancel", "finish"] as const) {
        let done = 0;
        const flight = fly(card, seat, { ms: 60_000, flip: true, onDone: () => void done++ });
        const state = flight?.playState;
        flight?.[end]();
        await frames();
        const left = [card.getAnimations().length, card.childElementCount];
        flight?.cancel();
        await frames();
        sendTo(card, seat, { ms: 60_000 })?.[end]();
        await frames();
        log.push([state, done, left, Math.round(card.getBoundingClientRect().width)]);
      }
      return log;
    });
    assert.deepEqual(seen, [
      ["running", 1, [0, 0], 50],
      ["running", 1, [0, 0], 20],
    ]);
  },
);

pageTest("flights follow the card pace and the wish for no motion", MOVING, async (visit) => {
  await openTable(visit);
  const timings = await visit.page.evaluate(() => {
    const time = () => {
      const timing = Tavrin.ui.fly(card, seat, { ms: 220, delay: 90 })?.effect?.getTiming();
      return timing ? [timing.duration, timing.delay] : null;
    };
    const plain = time();
    Tavrin.cards.paced = true;
    Tavrin.cards.setSpeed("slow");
    const slow = time();
    Tavrin.setMotion("off");
    return { plain, slow, off: time(), burst: Tavrin.ui.burst(card) };
  });
  assert.deepEqual(timings, { plain: [220, 90], slow: [330, 135], off: null, burst: false });
});

pageTest("a number that counts up gives way to a newer one", MOVING, async (visit) => {
  await openTable(visit);
  const texts = await visit.page.evaluate(async () => {
    const { countUp } = Tavrin.ui;
    const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
    const log: (string | null)[] = [];
    countUp(card, 20, { from: 10, ms: 150 });
    log.push(card.textContent);
    await wait(250);
    log.push(card.textContent);

    countUp(card, 900, { ms: 150 });
    await wait(50);
    card.textContent = "7";
    await wait(200);
    log.push(card.textContent);

    countUp(card, 900, { ms: 150 });
    countUp(card, 5, { ms: 50, suffix: "%" });
    await wait(250);
    log.push(card.textContent);
    return log;
  });
  assert.deepEqual(texts, ["10", "20", "7", "5%"]);
});

pageTest("bursts share one layer, which goes with the last spark", MOVING, async (visit) => {
  await openTable(visit);
  const { page } = visit;
  const layers = await page.evaluate(() => {
    const { burst } = Tavrin.ui;
    const shown = [
      burst({ x: 100, y: Number.NaN }),
      burst(card),
      burst({ x: 9, y: 9 }, { ring: 30 }),
    ];
    return [shown, document.querySelectorAll(".tv-fx").length];
  });
  assert.deepEqual(layers, [[false, true, true], 1]);
  await page.waitForFunction(() => !document.querySelector(".tv-fx"), null, { timeout: 2000 });
});
