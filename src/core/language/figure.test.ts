import assert from "node:assert/strict";
import { test } from "node:test";
import { isFigure } from "./figure";

test("one figure reads from the left; words and several numbers run as the page does", () => {
  for (const text of ["۷–۱", "7–1", "٧–١", "+۲۴", "۵×۹", "۲:۰۵", "2026-12-26"]) {
    assert.ok(isFigure(text), text);
  }
  for (const text of ["۹ / ۷", "۲۳ حرکت", "سه‌تا", "متوسط", ""]) assert.ok(!isFigure(text), text);
});
