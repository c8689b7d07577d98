/*
 * Checks when `tocar` agrees to play, using a fake audio context that counts how often it opens.
 * All the rows run in order on one player, so later rows depend on what earlier ones opened.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { CompaneroSonidos } from "./sonidos";

test("audio opens only for a sound that a touch triggers, and a failure only means silence", () => {
  let opened = 0;
  let isOn = false;
  let hasDevice = false;
  /** Accepts any call and any property. */
  const anything: object = new Proxy(() => anything, {
    // Conversion to a number gives 100, which keeps sums with the context's time numeric.
    get: (_target, name) => (name === Symbol.toPrimitive ? () => 100 : anything),
    set: () => true,
  });
  class Contexto {
    constructor() {
      if (!hasDevice) throw new Error("No audio device");
      opened++;
    }
    createGain = () => ({ gain: {}, connect() {}, context: anything });
  }
  const { tocar } = CompaneroSonidos.crear({
    activo: () => isOn,
    Contexto: Contexto as unknown as typeof AudioContext,
  });
  // The loose yawn is refused in the second row, but plays in the sixth because the laugh has
  // opened the audio by then.
  const asked: [on: boolean, device: boolean, sound: string, loose: boolean, plays: boolean][] = [
    [false, true, "risa", false, false],
    [true, true, "bostezo", true, false],
    [true, true, "constructor", false, false],
    [true, false, "risa", false, false],
    [true, true, "risa", false, true],
    [true, true, "bostezo", true, true],
    [false, true, "crunch", false, false],
  ];
  for (const [on, device, sound, loose, plays] of asked) {
    [isOn, hasDevice] = [on, device];
    assert.equal(tocar(sound, loose), plays, sound);
  }
  assert.equal(opened, 1);
});
