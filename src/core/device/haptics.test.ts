/*
 * Checks that each feedback kind reaches both the sound and the vibration, and that a missing or
 * refusing `vibrate` stays harmless. `makePhone` swaps the global `navigator` for a fake, and
 * `afterEach` puts the real one back.
 */
import assert from "node:assert/strict";
import { afterEach, test } from "node:test";
import type { Sound } from "../audio/sounds";
import type { AppStore } from "../player/state";
import { type Feedback, type Haptic, makeHaptics } from "./haptics";

const real = Object.getOwnPropertyDescriptor(globalThis, "navigator");
afterEach(() => Object.defineProperty(globalThis, "navigator", real ?? { value: undefined }));

/**
 * The fake has no `userActivation`, so the check for an earlier touch lets vibrations through. The
 * returned `settings` is the object that `haptic` reads, so a test can switch vibration off later.
 */
function makePhone(vibrate?: (pattern: number[]) => boolean) {
  Object.defineProperty(globalThis, "navigator", { value: { vibrate }, configurable: true });
  const settings = { haptics: true };
  const sounds: Sound[] = [];
  const core = { audio: { sfx: (name: Sound) => void sounds.push(name) } };
  const app = { state: { settings } } as AppStore;
  return { settings, sounds, ...makeHaptics(core, app) };
}

test("feedback is a sound and a vibration, and works without the vibration", () => {
  const felt: number[][] = [];
  const phone = makePhone((pattern) => felt.push(pattern) > 0);
  const cases: [kind: string, sound: string, pattern?: number[]][] = [
    ["good", "good", [12, 40, 18]],
    ["bad", "bad", [26, 60, 26]],
    ["thud", "thud", [8]],
    ["roll", "roll"],
    ["boom", "tap", [8]], // a sound that isn't a kind of feedback
  ];
  for (const [kind] of cases) phone.feedback(kind as Feedback);
  assert.deepEqual(
    phone.sounds,
    cases.map(([, sound]) => sound),
  );
  assert.deepEqual(
    felt,
    cases.flatMap(([, , pattern]) => (pattern ? [pattern] : [])),
  );

  // "light" has no pattern of its own and falls back to the tap's [8].
  phone.haptic("light" as Haptic);
  assert.deepEqual(felt.pop(), [8]);
  // Switching haptics off silences the vibration but must leave the sound.
  phone.settings.haptics = false;
  felt.length = 0;
  phone.feedback("win");
  assert.deepEqual([felt, phone.sounds.pop()], [[], "win"]);
});

test("a device that can't or won't vibrate causes no error", () => {
  const refuse = () => {
    throw new Error("refused");
  };
  for (const vibrate of [undefined, refuse]) makePhone(vibrate).haptic("tap");
});
