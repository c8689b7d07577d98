/*
 * Measures effects from rendered samples, then checks on live pages when sound may start. The
 * first test sends EXPECTED to the page, where renderSounds swaps in an offline context, starts
 * one sound per GAP and returns its measurements in the same order, to be compared by index. The
 * other two tests wrap createOscillator and report through the document title, so they notice
 * voices without listening to them.
 */
import assert from "node:assert/strict";
import type { Sound } from "../src/core/audio/sounds";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank, serveBlank } from "./blank-page";
import { pageTest } from "./browser";

declare const Tavrin: Core;

/**
 * How a sound should be: its length in seconds, its level, and its pitch in Hz between two times.
 */
interface Expected {
  name: Sound;
  lasts: number;
  level: number;
  /**
   * Times count from the start of the sound. An empty list also skips the level check.
   */
  pitch: [from: number, to: number, hz: number][];
}

/**
 * The window of a glide is centred on its middle: simonWrong lasts 0.6 s, so 0.28 to 0.32
 * surrounds 0.3.
 */
const EXPECTED: Expected[] = [
  { name: "simon1", lasts: 0.32, level: 0.22, pitch: [[0.01, 0.3, 523.25]] },
  // half-way, a glide has the geometric mean of its two pitches
  { name: "simonWrong", lasts: 0.6, level: 0.26, pitch: [[0.28, 0.32, 138.6]] },
  { name: "pgPop0", lasts: 0.1, level: 0.2, pitch: [[0.044, 0.056, 880.3]] },
  {
    name: "chain",
    lasts: 0.24,
    level: 0.12,
    pitch: [
      [0.01, 0.045, 440],
      [0.2, 0.23, 722.9],
    ],
  },
  {
    name: "win",
    lasts: 0.7,
    level: 0.2,
    pitch: [
      [0.01, 0.09, 523],
      [0.65, 0.69, 1047],
    ],
  },
  { name: "riffle", lasts: 0.65, level: 0.07, pitch: [] },
];

const BUS_LEVEL = 0.5 * 0.9; // the volumes of the buses that every effect passes through
/**
 * Has to exceed the longest sound, here 0.7 s, or one sound would run into the slice of the next.
 */
const GAP = 1; // seconds from the start of one sound to the next

pageTest("sounds have their pitch, length and level", {}, async (visit) => {
  await openBlank(visit);
  const heard = await visit.page.evaluate(renderSounds, { expected: EXPECTED, gap: GAP });
  for (const [i, { name, lasts, level, pitch }] of EXPECTED.entries()) {
    const { end, peak, hz } = heard[i];
    // The tolerance is relative: 0.32 s with a share of 0.05 passes between 0.304 and 0.336. NaN
    // fails too, as it is not less than anything.
    const near = (value: number, wanted: number, share: number, what: string) =>
      assert(Math.abs(value / wanted - 1) < share, `${name}: ${what} ${value}, not ${wanted}`);
    near(end, lasts, 0.05, "length");
    if (pitch.length) near(peak, level * BUS_LEVEL, 0.1, "level");
    for (const [n, [, , wanted]] of pitch.entries()) near(hz[n], wanted, 0.02, "pitch");
  }
});

/**
 * Runs on the page: plays the sounds one after another without an audio device, and measures them.
 */
async function renderSounds({ expected, gap }: { expected: Expected[]; gap: number }) {
  const rate = 44100;
  const device = new OfflineAudioContext(1, rate * gap * expected.length, rate);
  // Taken before resume is replaced below, otherwise it would be bound to the empty function.
  const goOn = device.resume.bind(device);
  // only `goOn` may resume it, once a sound is scheduled
  Object.assign(device, { resume: async () => {} });
  Object.assign(window, {
    // A plain function called with new may return another object, so constructing an AudioContext
    // yields this device. An arrow function could not be constructed.
    AudioContext: function Device() {
      return device;
    },
  });
  Tavrin.audio.unlock();
  for (const [i, { name }] of expected.entries()) {
    // These stops are booked before rendering starts. Rendering halts at each one, the sound is
    // scheduled at that moment, and goOn lets it continue.
    void device.suspend(i * gap).then(() => {
      Tavrin.audio.sfx(name);
      return goOn();
    });
  }
  const samples = (await device.startRendering()).getChannelData(0);

  return expected.map(({ pitch }, i) => {
    const sound = samples.subarray(i * gap * rate, (i + 1) * gap * rate);
    const hz = pitch.map(([from, to]) => {
      const rises: number[] = []; // where the wave crosses zero upwards
      // The window must start after 0, because each step also reads the sample before it.
      for (let n = Math.ceil(from * rate); n < to * rate; n++) {
        const before = sound[n - 1];
        const after = sound[n];
        // Places the crossing between two samples by a straight line: from -0.1 to 0.3 it lies
        // 0.75 of a sample before n.
        if (before < 0 && after >= 0) rises.push(n - after / (after - before));
      }
      // Crossings enclose one period fewer than their number. With fewer than two the result is
      // NaN, which fails the pitch check.
      return ((rises.length - 1) * rate) / (rises[rises.length - 1] - rises[0]);
    });
    const peak = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    let end = sound.length;
    // Walks back over the near-silent tail; a sound that is silent throughout ends at 0.
    while (end > 0 && Math.abs(sound[end - 1]) < 0.00005) end--;
    return { end: end / rate, peak, hz };
  });
}

pageTest(
  "a page is silent until a gesture, then plays the music it was asked for",
  {},
  async (visit) => {
    const { page } = visit;
    await openBlank(visit);
    await page.evaluate(() => {
      Tavrin.audio.sfx("win");
      Tavrin.audio.music("dots");
      // Wrapped after both requests, so the title reports a voice created from here on.
      const create = BaseAudioContext.prototype.createOscillator;
      BaseAudioContext.prototype.createOscillator = function () {
        document.title = "voices";
        return create.call(this);
      };
      addEventListener("pointerdown", () => Tavrin.audio.unlock());
    });
    assert.equal(await page.evaluate(() => Tavrin.audio.ready()), false);
    await page.mouse.click(100, 100);
    await page.waitForFunction(() => Tavrin.audio.running() && document.title === "voices");
  },
);

pageTest("a first touch that is a drag makes one sound", { touch: true }, async ({ page }) => {
  await page.addInitScript(() => {
    const create = BaseAudioContext.prototype.createOscillator;
    BaseAudioContext.prototype.createOscillator = function () {
      document.title += "*";
      return create.call(this);
    };
    addEventListener("DOMContentLoaded", () => {
      // Without music, the stars in the title come from effects.
      Tavrin.state.settings.music = false;
      Tavrin.boot({});
      document.documentElement.style.touchAction = "none"; // as on a board
      // Cleared after boot, so that counting starts from an empty title.
      document.title = "";
    });
    for (const name of ["touchmove", "touchend"]) {
      addEventListener(name, () => Tavrin.audio.sfx("tap"));
    }
  });
  await serveBlank(page);
  await page.goto("blank.html"); // evaluating code on it would count as a gesture
  const finger = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", x?: number) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints: x ? [{ x, y: 50 }] : [] });
  await touch("touchStart", 50);
  for (const x of [90, 130, 170]) await touch("touchMove", x);
  await touch("touchEnd");
  await page.waitForFunction(() => Tavrin.audio.running());
  assert.equal(await page.title(), "*");
});
