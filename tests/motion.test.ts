/*
 * Checks the animations of `Tavrin.ui` on a table of two plain boxes, a card and a seat.
 * `openTable` sets them out, and the tests then start flights, counts and bursts in the page and
 * look at where the card ends, how often it calls back and what is left in the document. Flights
 * run in real time, so those to be interrupted last a minute and can't end by themselves. The
 * counting test drives the clock instead.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest, type Visit } from "./browser";

declare const Tavrin: Core;
/**
 * Browsers offer an element with an id as a global of that name, which is how the functions run in
 * the page reach both boxes.
 */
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

pageTest("a card lands in its place, even if it takes off again early", MOVING, async (visit) => {
  await openTable(visit);
  const seen = await visit.page.evaluate(async () => {
    const { fly, sendTo } = Tavrin.ui;
    const log: Record<string, unknown> = {};
    /** Waits until a flight has ended and has called back. */
    const end = async (flight: Animation | null) => {
      await flight?.finished;
      await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
    };
    // The centre and the width, as the browser draws them, with a running or held animation
    // included.
    const box = () => {
      const { left, width } = card.getBoundingClientRect();
      return [left + width / 2, width].map(Math.round);
    };
    let done = 0;
    const onDone = () => void done++;

    fly(card, seat, { ms: 60_000, flip: true, onDone });
    await Promise.resolve();
    log.start = box()[0] < 110; // still at the seat
    // Starts while the first flight is under way, and the third replaces this one. Each of the
    // three must call back, so `done` is 3 although just one flight runs to its end.
    fly(card, seat, { ms: 60_000, onDone });
    await end(fly(card, seat, { ms: 100, onDone }));
    log.landed = [box(), card.childElementCount, done];

    // Unlike `fly`, this leaves the card at the seat: centred on 95 and drawn 20 wide instead of
    // 50.
    const sent = sendTo(card, seat, { ms: 50 });
    let ends = 0;
    // Counts both ways for this animation to end. The sum is read after the flight back and must
    // still be 1.
    for (const type of ["finish", "cancel"]) sent?.addEventListener(type, () => void ends++);
    await end(sent);
    log.sent = box();
    await end(fly(card, seat, { ms: 50 }));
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
  "a flight can be cancelled or finished at once, and calls back once",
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
        // Ends the same flight a second time. `done` is logged after this, so a second call back
        // would show as 2.
        flight?.cancel();
        await frames();
        // Cancelled, the card is back in its place with its width of 50; finished, it stays at the
        // seat with 20.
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

pageTest(
  "flights follow the card speed and the setting for reduced motion",
  MOVING,
  async (visit) => {
    await openTable(visit);
    const timings = await visit.page.evaluate(() => {
      const time = () => {
        // No flight is made when motion is off, which gives null here.
        const timing = Tavrin.ui.fly(card, seat, { ms: 220, delay: 90 })?.effect?.getTiming();
        return timing ? [timing.duration, timing.delay] : null;
      };
      const plain = time();
      // The slow speed makes the time and the delay half as long again: 220 becomes 330, and 90
      // becomes 135.
      Tavrin.cards.paced = true;
      Tavrin.cards.setSpeed("slow");
      const slow = time();
      Tavrin.setMotion("off");
      // Evaluated after motion has been switched off, so neither a flight nor a burst may start.
      return { plain, slow, off: time(), burst: Tavrin.ui.burst(card) };
    });
    assert.deepEqual(timings, { plain: [220, 90], slow: [330, 135], off: null, burst: false });
  },
);

/**
 * With `clock`, time in the page moves on by `clock.run`, so a count can be stopped halfway at a
 * known moment.
 */
const DRIVEN = { ...MOVING, clock: true } as const;

pageTest("a number that counts up gives way to a newer one", DRIVEN, async (visit) => {
  const { page, clock } = visit;
  await openTable(visit);
  const number = page.locator("#card");
  // `evaluate` passes a single argument, so both values travel as a pair.
  const countTo = (target: number, options: object) =>
    page.evaluate(([to, how]) => Tavrin.ui.countUp(card, to, how), [target, options] as const);

  // The starting value is shown at once, before any time has passed.
  await countTo(20, { from: 10, ms: 150 });
  assert.equal(await number.textContent(), "10");
  await clock.run(250);
  assert.equal(await number.textContent(), "20");

  await countTo(900, { ms: 150 });
  await clock.run(50);
  // Text that something else has written during the count must stay; the rest of the count may not
  // overwrite it.
  await number.evaluate((node) => {
    node.textContent = "7";
  });
  await clock.run(200);
  assert.equal(await number.textContent(), "7");

  // The newer count ends at 50 ms, the older would end at 150 ms. If the older went on, it would
  // write 900 over "5%" within the 250 ms.
  await countTo(900, { ms: 150 });
  await countTo(5, { ms: 50, suffix: "%" });
  await clock.run(250);
  assert.equal(await number.textContent(), "5%");
});

pageTest("bursts share one layer, which is removed with the last spark", MOVING, async (visit) => {
  await openTable(visit);
  const { page } = visit;
  const layers = await page.evaluate(() => {
    const { burst } = Tavrin.ui;
    // A place that is not a number is turned down with false and adds nothing. The other two
    // bursts must share one layer.
    const shown = [
      burst({ x: 100, y: Number.NaN }),
      burst(card),
      burst({ x: 9, y: 9 }, { ring: 30 }),
    ];
    return [shown, document.querySelectorAll(".tv-fx").length];
  });
  assert.deepEqual(layers, [[false, true, true], 1]);
  // Nothing removes the layer by hand here: the wait fails if it outlives its sparks.
  await page.waitForFunction(() => !document.querySelector(".tv-fx"));
});
