/*
 * Checks which texts count as one figure, judged by their characters alone.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { isFigure } from "./figure";

test("a single figure reads from left to right; words and several numbers follow the page", () => {
  for (const text of ["۷–۱", "7–1", "٧–١", "+۲۴", "۵×۹", "۲:۰۵", "2026-12-26"]) {
    assert.ok(isFigure(text), text);
  }
  // Spaces rule out the first two, letters the next two; the pattern needs at least one character.
  for (const text of ["۹ / ۷", "۲۳ حرکت", "سه‌تا", "متوسط", ""]) assert.ok(!isFigure(text), text);
});
