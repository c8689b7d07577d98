/*
 * Checks `makeCal` in both calendars against known months, including leap years. The Persian rows
 * need a runtime whose `Intl` has that calendar, since `makeCal` otherwise falls back to Gregorian
 * days.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { dateKey, keyToDate } from "../core/days";
import { makeCal } from "./calendar";

test("months begin and end on the same days as in printed calendars", () => {
  const months: [persian: boolean, within: string, first: string, days: number, next: string][] = [
    [false, "2026-10-31", "2026-10-01", 31, "2026-11-01"],
    [false, "2028-02-15", "2028-02-01", 29, "2028-03-01"],
    [true, "2026-10-05", "2026-09-23", 30, "2026-10-23"], // Mehr 1405
    [true, "2025-03-20", "2025-02-19", 30, "2025-03-21"], // Esfand of a leap year
    [true, "2026-03-20", "2026-02-20", 29, "2026-03-21"], // Esfand of a common year
    [true, "2026-03-21", "2026-03-21", 31, "2026-04-21"], // New Year's Day
  ];
  for (const [persian, within, first, days, next] of months) {
    const cal = makeCal(persian);
    const start = cal.start(keyToDate(within));
    // `next` adds the counted length to the start, so a wrong length would also show in the third
    // value.
    assert.deepEqual(
      [dateKey(start), cal.length(start), dateKey(cal.next(start))],
      [first, days, next],
      within,
    );
    // Going forward and back must end on the same first day, even when the two months differ in
    // length.
    assert.equal(dateKey(cal.prev(cal.next(start))), first, within);
  }
});
