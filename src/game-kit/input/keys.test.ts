/*
 * Checks that the typed character decides the digit first, and that the key's position is a
 * fallback only in the top row.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { typedDigit } from "./keys";

test("digit keys on keyboards of the world", () => {
  for (const [key, code, digit] of [
    ["7", "Digit7", 7],
    ["7", "Numpad7", 7],
    ["7", "Digit6", 7], // moved by the layout
    ["۷", "Digit7", 7],
    ["è", "Digit7", 7], // French, without Shift
    ["à", "Digit0", 0],
    ["Home", "Numpad7", null],
    ["F7", "F7", null],
    ["a", "KeyA", null],
  ] as const) {
    // `shiftKey` is left undefined here, which counts as not pressed.
    assert.equal(typedDigit({ key, code } as KeyboardEvent), digit, `${key} of ${code}`);
  }
  // With Shift the position no longer counts, so "&" on Digit7 gives null, not 7.
  const shifted = (key: string) =>
    typedDigit({ key, code: "Digit7", shiftKey: true } as KeyboardEvent);
  assert.deepEqual(["7", "&"].map(shifted), [7, null]); // French and English
});
