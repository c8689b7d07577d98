/*
 * Puts prepared rides into storage, plays them in the page and checks how they end, what they pay
 * and how they are steered. The engine builds each ride from one seed with an empty road, and the
 * tests change just the fields they need. Endings come from a table that is turned into one test
 * for each row. The steering and shopping tests look at the ride through its saved session, after
 * making the page store it.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { ZizuVizuEngineFactory } from "../../../src/games/zizuvizu/engine";
import type { Ride } from "../../../src/games/zizuvizu/ride";
import { awardsOf, pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/zizuvizu/index.html";
const DAY = "2026-11-20";
const engine = ZizuVizuEngineFactory();
const { DAILY_P, RACE_P, TV } = engine;

/** A ride on an empty road. */
function ride(more: Partial<Ride>, isRace = false): Ride {
  // The caller's fields are assigned last, so they win over the empty road. This is how crashing
  // puts a car back.
  const S = engine.fromSeed(1, more.daily, "medium", "sunny", "courier", isRace);
  return Object.assign(S, { waves: [], items: [], ny: 9000 } satisfies Partial<Ride>, more);
}

/** A ride that runs into a car at once. */
const crashing = (more: Partial<Ride>): Ride =>
  ride({
    waves: [
      {
        y: (more.p ?? 0) + 0.1,
        span: 9,
        f: 0,
        cars: [{ lane: 1, x: 1, o: 0, len: 4.4, kind: "car", paint: 0, md: 9, done: false }],
      },
    ],
    ...more,
  });

/**
 * One unit short of the finish, so the race is won almost at once.
 */
const race = ride({ p: RACE_P - 1, d: 4200 }, true);
const lostRace = ride({ p: 900, d: 2000 }, true);
// The rival gets the near finish and the empty road instead, while the player is still at 900. The
// fallback object is there for the type, as a ride may have no rival.
Object.assign(lostRace.rival ?? {}, {
  p: RACE_P - 1,
  waves: [],
  ny: 9000,
} satisfies Partial<Ride>);
/**
 * An earlier result for the same day, which makes the next daily try a repeat.
 */
const done = { daily: { [DAY]: { zizuvizu: { at: 1, label: "Score: 9" } } } };
/**
 * The first row beats both numbers, 4200 against 2500 and 1000 against 900. The second beats
 * neither, with 2100 and 800.
 */
const bests = { byGame: { zizuvizu: { best: { dist: 2500, score: 900 } } } };

/**
 * A row without stats starts with no stored statistics. The title is text that must appear in the
 * closing dialog, not always its heading. The daily ride stops at 9999, so its last step takes it
 * to the ten kilometres.
 */
const ends: [
  what: string,
  S: Ride,
  title: string,
  coins: number,
  awards: string[],
  stats?: object,
][] = [
  [
    "a crash with a new best pays its new kilometres",
    crashing({ d: 4200, score: 1000, combo: 7 }),
    "Best: 1000",
    21,
    [],
    bests,
  ],
  ["a crash short of the best", crashing({ d: 2100, score: 800 }), "Crash!", 6, [], bests],
  ["a race is won", race, "You won the race!", 30, []],
  ["a race is lost", lostRace, "The rival got there first", 6, []],
  [
    "the day's ride reaches its finish, ten kilometres on",
    ride({ daily: true, p: DAILY_P - 1, d: 9999 }),
    "You reached the finish!",
    30,
    ["mo-daily", "mo-run"],
  ],
  [
    "a second try at the day pays a fifth",
    crashing({ daily: true, p: 600, d: 1000 }),
    "Tries",
    1,
    [],
    done,
  ],
];
for (const [what, S, title, coins, awards, stats] of ends) {
  // A daily ride needs the date both in its saved record and in the address, so both are taken
  // from this one value.
  const day = S.daily ? DAY : null;
  const records = savedRun("zizuvizu", engine.snapshot(S), day);
  // Spreading an undefined value adds nothing, so rows without stats store no such key.
  pageTest(
    what,
    { lang: "en", clock: true, stored: { ...records, ...(stats && { "app.stats": stats }) } },
    async (visit) => {
      const { page, open, clock, stored } = visit;
      await open(day ? `${GAME}?daily=${day}` : GAME);
      await page.keyboard.press("Space");
      await clock.until(page.getByRole("dialog").getByText(title));
      assert.equal(await stored("app.coins"), coins);
      assert.deepEqual(await awardsOf(visit, "mo"), awards);
      // The first key of the saved records is the session. A finished ride must clear it, or it
      // could be resumed and paid again.
      assert.equal(await stored(Object.keys(records)[0]), null);
    },
  );
}

/**
 * Hiding the page makes it store the ride. Without that, the session could be older than what has
 * just happened on the screen.
 */
async function saved(page: Page, stored: (key: string) => Promise<unknown>): Promise<Ride> {
  await hideAndShow(page);
  return ((await stored("zizuvizu.session")) as { s: Ride }).s;
}

pageTest(
  "one thumb holds the pedal while the other steers, a lane for every 22 pixels",
  {
    lang: "en",
    clock: true,
    touch: true,
    stored: savedRun("zizuvizu", engine.snapshot(ride({ tl: 0, x: 0 }))),
  },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    const box = await page.locator(".mr-canvas").boundingBox();
    assert(box);
    const device = await page.context().newCDPSession(page);
    // Touch points are relative to the canvas, and the id lets the browser follow each finger
    // through the events.
    const at = (id: number, x: number, y: number) => ({ id, x: box.x + x, y: box.y + y });
    const pedal = at(0, 0.88 * box.width, 0.9 * box.height);
    const touch = (type: "touchStart" | "touchMove", ...touchPoints: object[]) =>
      device.send("Input.dispatchTouchEvent", { type, touchPoints: touchPoints as [] });

    await touch("touchStart", pedal);
    // Each event lists every finger that is down. Leaving the pedal out would not describe it as
    // held.
    await touch("touchStart", pedal, at(1, 40, 300));
    // The finger goes from 40 to 84, which is 44 pixels or two lanes, so the ride moves from lane
    // 0 to lane 2.
    for (const x of [50, 62, 70, 84]) await touch("touchMove", pedal, at(1, x, 300));
    await clock.run(2000);
    const S = await saved(page, stored);
    // The wanted lane and the actual position must agree, so the move is finished and not just
    // begun.
    assert.deepEqual([S.tl, S.x], [2, 2]);
    assert(S.v > 26 + 11, "the gas was held all the while");
  },
);

pageTest(
  "held arrows move one lane; a refill can be bought, and a bike for the next race",
  {
    lang: "en",
    clock: true,
    stored: { ...savedRun("zizuvizu", engine.snapshot(ride({}))), "app.coins": 315 },
  },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    await page.keyboard.press("ArrowRight");
    await page.keyboard.down("ArrowRight");
    // A second down without an up is sent as a repeat, as when a key is held. It must not move the
    // bike another lane.
    await page.keyboard.down("ArrowRight");
    await page.keyboard.up("ArrowRight");
    await clock.run(300);
    // The wallet is worked out to the coin: 315 - 15 leaves 300, the price of the Gale, and ends
    // at 0.
    await page.getByRole("button", { name: "Nitro · 15 coins" }).click();
    await clock.run(300);
    const S = await saved(page, stored);
    assert.equal(S.tl, 2);
    assert(S.boostT > 0 && S.v > 26 + 2 && S.v < 26 + TV);

    await page.getByRole("button", { name: "Settings" }).press("Enter");
    await page.getByText("Race", { exact: true }).click();
    await page.getByRole("button", { name: "Gale: 300 coins" }).click();
    // Cannot be paid for any more. The refusal must leave the Gale chosen, as the new ride shows
    // below.
    await page.getByRole("button", { name: "Thunder: 800 coins" }).click();
    await page.getByText("Not enough coins").waitFor();
    await page.getByRole("button", { name: "Start" }).click();
    await page.getByText("Race · Medium").waitFor();
    const next = await saved(page, stored);
    // A tick of 0 shows that this is a new ride that has not begun to move, not the old one
    // carried on.
    assert.deepEqual([next.bike, next.race, next.tick], ["gale", "medium", 0]);
    assert.equal(await stored("app.coins"), 0);
  },
);

pageTest(
  "players who double-tap start the ride in its lane, and can pause it",
  { lang: "en", clock: true, touch: true, hasty: true, seed: 1 },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    for (const where of [".mr-canvas", ".mr-top button"]) {
      const { x, y, width, height } = (await page.locator(where).boundingBox()) ?? assert.fail();
      // Each place is tapped twice, 150 ms apart, and then left alone for a second. The second tap
      // on the canvas must not steer, and the one on the button must not undo the pause.
      for (const gap of [150, 1000]) {
        await page.touchscreen.tap(x + 0.4 * width, y + height / 2);
        await clock.run(gap);
      }
    }
    await page.getByRole("button", { name: "Resume" }).waitFor();
    assert.equal(((await stored("zizuvizu.session")) as { s: Ride }).s.tl, 1);
  },
);
