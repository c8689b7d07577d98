/*
 * Checks the pure arithmetic behind fitting a layout to its room, with plain numbers instead of a
 * page: parsing a ratio, choosing a zoom and matching size queries.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { fitRatio, fitScale, matchesQuery } from "./fit";

test("a board's aspect ratio is parsed as written in styles", () => {
  // Zero, an infinite quotient and text without a number all give 1, because the board's height is
  // a division by this ratio.
  const cases: [text: string, ratio: number][] = [
    [" calc(16 / 9)", 16 / 9],
    ["calc(640/440)", 640 / 440],
    ["1.72", 1.72],
    ["", 1],
    ["0", 1],
    ["calc(3 / 0)", 1],
    ["wide", 1],
  ];
  for (const [text, ratio] of cases) assert.equal(fitRatio(text), ratio, text);
});

test("a layout is zoomed to fit its room, within bounds", () => {
  assert.equal(fitScale(400, 600, 800, 600, 0.7, 2), 1);
  assert.equal(fitScale(400, 300, 1200, 1200, 0.7, 2), 2);
  // The height allows only 560 / 900 = 0.62, so the lower bound wins.
  assert.equal(fitScale(500, 900, 360, 560, 0.7, 2), 0.7);
  assert.equal(fitScale(400, 300, 0, 600, 0.7, 2), 1);
});

test("a query for the game area matches by the area's size", () => {
  // The ratio is about 2.3, so the last query matches only by its width, after the comma.
  const room = { width: 672, height: 292 };
  const cases: [query: string, matches: boolean][] = [
    ["game and (min-aspect-ratio: 5 / 4)", true],
    ["game and (max-aspect-ratio: 20/39)", false],
    ["game and (min-aspect-ratio: 5/4) and (max-height: 300px)", true],
    ["game and (min-aspect-ratio: 5/4) and (min-height: 480px)", false],
    ["game and (max-aspect-ratio: 5/4), game and (min-width: 600px)", true],
  ];
  for (const [query, matches] of cases) assert.equal(matchesQuery(query, room), matches, query);
});
