import assert from "node:assert/strict";
import { test } from "node:test";
import { fitRatio, fitScale, tellQueries } from "./fit";

test("a board's aspect is read as styles write it", () => {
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

test("a layout is zoomed to its room, within bounds", () => {
  assert.equal(fitScale(400, 600, 800, 600, 0.7, 2), 1);
  assert.equal(fitScale(400, 300, 1200, 1200, 0.7, 2), 2);
  assert.equal(fitScale(500, 900, 360, 560, 0.7, 2), 0.7);
  assert.equal(fitScale(400, 300, 0, 600, 0.7, 2), 1);
});

test("container rules are told where they hold, and left alone elsewhere", () => {
  const room = { width: 672, height: 292 };
  const cases: [query: string, holds: boolean][] = [
    ["(min-aspect-ratio: 5 / 4)", true],
    ["(max-aspect-ratio: 1 / 1.95)", false],
    ["(min-aspect-ratio: 5 / 4) and (max-height: 300px)", true],
    ["(min-aspect-ratio: 5 / 4) and (min-height: 480px)", false],
    ["(max-aspect-ratio: 5 / 4) or (min-width: 600px)", true],
  ];
  for (const [query, holds] of cases) {
    const rule = `@media (max-height: 540px){@container game ${query}{.a{gap:0}}}`;
    const told = rule.replace(/@container[^{]+/, "@media all");
    assert.equal(tellQueries(rule, room), holds ? told : rule, query);
  }
});
