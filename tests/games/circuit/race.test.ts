/*
 * Races are built with the game's engine, changed to the moment a test needs, and stored for the
 * page to resume. One table of nearly finished races checks places, pay, awards and records. The
 * other tests read the car's state to check the controls, and play an ordinary race on the daily's
 * page. A resumed race waits for a press, so a test must give one before time counts.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { rng } from "../../../src/core/random";
import type { Level } from "../../../src/game-kit/rules/levels";
import { CircuitEngineFactory } from "../../../src/games/circuit/engine";
import type { Car, Race } from "../../../src/games/circuit/race";
import { layTrack, type TrackId } from "../../../src/games/circuit/tracks";
import { pageTest } from "../../browser";
import { hideAndShow, savedRun } from "../runs";

const GAME = "games/circuit/index.html";
const DAY = "2026-11-20";
const engine = CircuitEngineFactory();

/**
 * The seed has to be the page's own for that day, or the saved daily race would belong to another
 * track.
 */
const lay = (track: TrackId | "daily") => layTrack(track, rng(`tavrin|circuit|${DAY}`));

/** The records of a race whose player is about to cross the line for the last time. */
function finishing(track: TrackId | "daily", level: Level, before: number) {
  const S = engine.race(lay(track), level);
  const me = S.cars[0];
  // The three laps add up to `lapAt`: 500 + 480 + 490 = 1470. `best` is the shortest of them, so
  // these fields must be changed together.
  const laps = [500, 480, 490];
  const lastLap = { d: 0, k: 3, v: 90, laps, best: 480, lapAt: 1470 } satisfies Partial<Car>;
  Object.assign(me, engine.at(S.T, -20, 0), lastLap);
  // The cars that are already in get places 1 to `before`, and `finished` agrees with them, so the
  // player gets the next place: with 3 before, Place 4 of 4. With four cars, `before` can be 3 at
  // most.
  for (let place = 1; place <= before; place++) S.cars[place].place = place;
  Object.assign(S, { cd: 0, t: 1900, finished: before } satisfies Partial<Race>);
  return saved(S, track);
}

function saved(S: Race, track: TrackId | "daily") {
  // `savedRun` returns one record under its storage key. The key is kept, and the fields that
  // belong to this game are added to the record.
  const [[key, run]] = Object.entries(
    savedRun("circuit", engine.snapshot(S), track === "daily" ? DAY : null),
  );
  return { [key]: { ...run, track, level: S.level, clean: true } };
}

/**
 * A result already stored for the day makes the next daily a repeat.
 */
const done = { "app.stats": { daily: { [DAY]: { circuit: { at: 1, label: "Place 3 of 4" } } } } };

const ends: [what: string, records: object, title: string, coins: number, awards: string[]][] = [
  [
    "a hard race is won with the track's record",
    finishing("hook", "hard", 0),
    "You won!",
    30,
    ["ci-clean", "ci-hard", "ci-win"],
  ],
  ["the last one is paid too", finishing("oval", "easy", 3), "Place 4 of 4", 5, ["ci-clean"]],
  [
    "the day's race is won",
    finishing("daily", "medium", 0),
    "You won!",
    30,
    ["ci-clean", "ci-daily", "ci-win"],
  ],
  [
    "a repeated daily pays a fifth",
    { ...finishing("daily", "medium", 1), ...done },
    "Place 2 of 4",
    4,
    ["ci-clean"],
  ],
];
for (const [what, records, title, coins, awards] of ends) {
  pageTest(
    what,
    { lang: "en", clock: true, stored: { ...records } },
    async ({ page, open, clock, stored }) => {
      // The daily's record has "daily" in its key. The added `app.stats` doesn't, so it can't be
      // mistaken for one.
      const isDaily = Object.keys(records).some((key) => key.includes("daily"));
      await open(isDaily ? `${GAME}?daily=${DAY}` : GAME);
      // Ends the wait of the resumed race, which then crosses the line by itself.
      await page.mouse.click(100, 400);
      const sheet = page.getByRole("dialog");
      await clock.until(sheet.getByText(title));
      assert.equal(await stored("app.coins"), coins);
      assert.deepEqual(
        Object.keys((await stored("app.achievements")) as object)
          .filter((id) => id.startsWith("ci-"))
          .sort(),
        awards,
      );
      const line = isDaily ? "Tries 2" : "Track record 7";
      // Label and value may be on separate lines, so white space is reduced to single blanks. The
      // pattern has no end, so "7" also matches a time with decimals.
      assert.match((await sheet.innerText()).replace(/\s+/g, " "), new RegExp(line));
      assert.equal(
        await stored(isDaily ? `circuit.session.daily.${DAY}` : "circuit.session"),
        null,
      );
    },
  );
}

/** The player's car as the page saves it when it is hidden. */
async function car(page: Page, stored: (key: string) => Promise<unknown>): Promise<Car> {
  // Hiding the page makes it save, but also leaves the race waiting, so the caller must press
  // something before it goes on.
  await hideAndShow(page);
  return ((await stored("circuit.session")) as { s: Race }).s.cars[0];
}

const straight = engine.race(lay("oval"), "easy");
straight.cd = 0;

pageTest(
  "both halves brake, one steers, and the press that ends a wait does neither",
  { lang: "fa", clock: true, touch: true, stored: saved(straight, "oval") },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    const device = await page.context().newCDPSession(page);
    // The numbers are the places of the fingers across the screen, and a call without any lifts
    // them all.
    const touch = (...xs: number[]) =>
      device.send("Input.dispatchTouchEvent", {
        type: xs.length ? "touchStart" : "touchEnd",
        touchPoints: xs.map((x, id) => ({ id, x, y: 400 })),
      });
    // This touch ends the wait and stays down for half a second. The car must gain speed and keep
    // straight, so the touch neither brakes nor steers.
    await touch(20);
    await clock.run(500);
    await touch();
    const { v, st } = await car(page, stored);
    assert(v > 25 && st === 0);

    // The key uses up the press that ends the wait, so the touch after it counts as steering.
    await page.keyboard.press("ArrowDown");
    await touch(370);
    await clock.run(100);
    const turned = await car(page, stored);
    // One finger steers while the car goes on gaining speed.
    assert(turned.st > 0.3 && turned.v > v);

    await touch();
    await page.keyboard.press("ArrowDown");
    // The right arrow is held as well, yet with both halves touched the car must stop without
    // turning.
    await page.keyboard.down("ArrowRight");
    await touch(20, 370);
    await clock.run(600);
    const braked = await car(page, stored);
    assert(braked.v === 0 && braked.st === 0);
  },
);

pageTest(
  "an ordinary race on the daily's page doesn't stand in for the daily",
  { lang: "en", clock: true },
  async ({ page, open, clock, stored }) => {
    await open(`${GAME}?daily=${DAY}`);
    await page.getByRole("button", { name: "Settings" }).click();
    await page.getByRole("tab", { name: "Hook" }).click();
    await page.getByRole("button", { name: "Start" }).click();
    await clock.run(4000);
    await page.getByText("Hook · Medium").waitFor();
    await hideAndShow(page);
    assert.deepEqual(await stored("circuit.prefs"), { track: "hook", level: "medium" });
    // The race is stored in the day's slot, but with `daily: null`. That tells it apart, so the
    // reload below opens the daily track and not this race.
    assert.equal(
      ((await stored(`circuit.session.daily.${DAY}`)) as { daily: unknown }).daily,
      null,
    );
    await page.reload();
    await page.getByText(`Daily track — ${DAY}`).waitFor();
  },
);
