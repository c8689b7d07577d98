/*
 * Checks which key presses count as a letter shortcut or as undo, using plain objects in place of
 * real keyboard events.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { keyIs, undoKey } from "./keys";

/**
 * A modifier left out of `held` is undefined, which `undoKey` treats as not pressed.
 */
const press = (key: string, code: string, held: Partial<KeyboardEvent> = {}) =>
  ({ key, code, ...held }) as KeyboardEvent;
const ctrlKey = true;

test("letter shortcuts follow the typed letter, or else the position of the key", () => {
  assert(keyIs(press("F", "KeyF", { shiftKey: true }), "f"));
  assert(keyIs(press("ب", "KeyF"), "f"), "on a Persian layout");
  assert(keyIs(press("q", "KeyA"), "q"), "on a French layout");
  // The typed Latin letter decides alone, so the matching position `KeyA` doesn't count.
  assert(!keyIs(press("q", "KeyA"), "a"));
  // "F1" isn't a single letter, so the position decides, and `F1` differs from `KeyF`.
  assert(!keyIs(press("F1", "F1"), "f"));
});

test("undo is U, or Z with Ctrl or Cmd", () => {
  const keys: [KeyboardEvent, boolean][] = [
    [press("u", "KeyU"), true],
    [press("U", "KeyU", { shiftKey: true }), true],
    [press("z", "KeyZ", { ctrlKey }), true],
    [press("z", "KeyZ", { metaKey: true }), true],
    [press("ظ", "KeyZ", { ctrlKey }), true],
    [press("Z", "KeyZ", { ctrlKey, shiftKey: true }), false], // redo elsewhere
    [press("u", "KeyU", { ctrlKey }), false],
    [press("u", "KeyU", { altKey: true }), false],
    [press("z", "KeyZ"), false],
  ];
  for (const [event, expected] of keys) {
    assert.equal(undoKey(event), expected, JSON.stringify(event));
  }
});
