import assert from "node:assert/strict";
import { test } from "node:test";
import type { AppStore } from "../player/state";
import { makeFormat } from "./format";
import type { Lang } from "./locale";

process.env.TZ = "Europe/Berlin"; // where the clocks change on 25 October 2026

const words: Record<string, string> = { minutes: "m", hours: "h" };
const speaking = (lang: Lang) =>
  makeFormat({ t: (key) => words[key] ?? key }, { state: { settings: { lang } } } as AppStore);

test("numbers and durations are written as people write them", () => {
  const en = speaking("en");
  const fa = speaking("fa");
  // Only digits are replaced: the minus sign and the point stay as they are.
  assert.deepEqual([fa.num(-3.5), speaking("ar").num(12)], ["-۳.۵", "12"]);
  // Negative times are clamped to zero and part seconds are dropped, so 59,999 ms is still 0:59.
  const spans = [-5, 59_999, 754_000, 3_599_999, 3_600_000].map(en.time);
  assert.deepEqual(
    [...spans, fa.time(65_000)],
    ["0:00", "0:59", "12:34", "59:59", "1:00:00", "۱:۰۵"],
  );
  // Minutes are rounded before the unit is chosen: 59.5 becomes 60 and so 1 h. Hours are rounded
  // down, so 119 minutes is 1 h too.
  const durations = [59.4, 59.5, 119, 120].map((minutes) => en.duration(minutes * 60_000));
  assert.deepEqual(durations, ["59 m", "1 h", "1 h", "2 h"]);
});

test("decimals have the language's separator, and a pair keeps its order in every text", () => {
  const points = {
    fa: "-۶٫۵",
    en: "-6.5",
    de: "-6,5",
    es: "-6,5",
    pl: "-6,5",
    fr: "-6,5",
    ar: "-6.5",
  };
  for (const [lang, text] of Object.entries(points)) {
    assert.equal(speaking(lang as Lang).decimal(-6.5), text, lang);
  }
  const fa = speaking("fa");
  assert.deepEqual([fa.decimal(2, 1), fa.decimal(1.234, 2)], ["۲٫۰", "۱٫۲۳"]);
  assert.equal(fa.pair([47, 4]), "\u2066۴۷ / ۴\u2069");
  // Each name has its own isolate inside the outer one; otherwise the two would swap places.
  assert.equal(fa.pair(["تو", "ربات"], " - "), "\u2066\u2068تو\u2069 - \u2068ربات\u2069\u2069");
  assert.equal(speaking("en").pair([5, 7], "×"), "5×7");
});

test("days are counted by the calendar, times by the clock", () => {
  const { ago, exactDate } = speaking("en");
  // Half past midnight in Berlin, which is 23:30 UTC on the 25th, after the clocks have gone back.
  const now = new Date("2026-10-26T00:30").getTime();
  const cases = [
    ["2026-10-27", "today"],
    ["2026-10-26", "today"],
    ["2026-10-25", "yesterday"], // 25 hours long
    ["2026-10-24", "2 days ago"],
    ["2026-10-18", "last week"],
    ["2025-10-26", "last year"],
    ["2026-10-25T23:29:30Z", "now"],
    ["2026-10-25T23:28:30.250Z", "1 minute ago"],
    ["2026-10-25T00:30:00Z", "23 hours ago"],
    ["2026-10-24T23:30:00Z", "yesterday"],
    ["2026-10-27T00:00:00Z", "now"],
  ] as const;
  for (const [when, wording] of cases) assert.equal(ago(when, now), wording, when);
  // A month 13, an offset instead of Z, a word and an empty text are all refused, and give an
  // empty text.
  for (const when of ["2026-13-01T00:00:00Z", "2026-10-25T10:00:00+02:00", "lately", ""]) {
    assert.deepEqual([ago(when, now), exactDate(when)], ["", ""], when);
  }
  assert.equal(exactDate("2026-10-25"), "10/25/2026");
  assert.match(speaking("fa").exactDate("2026-10-25"), /^۱۴۰۵/);
});
