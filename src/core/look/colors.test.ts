/*
 * Checks the contrast of the computed text colours against the surfaces in the real style sheet,
 * over a grid of colours. The luminance and contrast are worked out here separately, so a slip in
 * the module's own formulas would show up.
 */
import assert from "node:assert/strict";
import { readFileSync } from "node:fs";
import { test } from "node:test";
import { inkOnLight, strongInkOn, textOnDark, textOnLight } from "./colors";

const channels = (hex: string) => [1, 3, 5].map((i) => Number.parseInt(hex.slice(i, i + 2), 16));

function luminance(rgb: number[]): number {
  const [r = 0, g = 0, b = 0] = rgb.map((value) => {
    const c = value / 255;
    return c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

const contrast = (a: number, b: number) => (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);

const steps = ["00", "33", "66", "99", "cc", "ff"];
/**
 * Six steps in each channel give 216 colours, from black to white.
 */
const colors = steps.flatMap((r) => steps.flatMap((g) => steps.map((b) => `#${r}${g}${b}`)));

test("text in any colour is readable on every surface, and on a soft fill of its own colour", () => {
  const palettes = readFileSync(new URL("../../styles/palettes.css", import.meta.url), "utf8");
  const surfaces = (pattern: RegExp) =>
    Array.from(palettes.matchAll(pattern), (found) => channels(found[1] ?? ""));
  const themes = [
    // light pages have no coloured text on the third surface
    { textOn: textOnLight, found: surfaces(/--c-(?:bg|surface(?:-2)?): .*--light, (#\w{6})\)/g) },
    { textOn: textOnDark, found: surfaces(/--c-(?:bg|surface[-\d]*):.*--dark, (#\w{6})\)/g) },
  ];
  // Six palettes with three light or four dark surfaces each. Without this count, a pattern that
  // no longer matches would leave the loops below with nothing to check.
  assert.deepEqual(
    themes.map(({ found }) => found.length),
    [6 * 3, 6 * 4],
  );
  for (const { textOn, found } of themes) {
    for (const color of colors) {
      const text = luminance(channels(textOn(color)));
      const own = channels(color);
      for (const surface of found) {
        // The same share as `SOFT`, but not rounded: black on a channel of 238 gives 199.92.
        const soft = surface.map((c, i) => c + 0.16 * ((own[i] ?? 0) - c));
        for (const behind of [surface, soft]) {
          const seen = contrast(text, luminance(behind));
          assert(seen >= 4.5, `${color} on ${behind}: ${seen}`);
        }
      }
    }
  }
});

test("buttons on a light page have white text if its contrast reaches 3:1", () => {
  // The limit of 3 is lower than for other text, so white is kept even where the dark ink would
  // have more contrast.
  const inks = ["#9AA84A", "#CA6F7D", "#3C4F9A"].map(inkOnLight);
  assert.deepEqual(inks, ["#201410", "#FFFFFF", "#FFFFFF"]);
});

test("with high contrast, text on a button of any colour is readable", () => {
  // The two added colours lie outside the grid.
  for (const color of [...colors, "#a47551", "#c45c26"]) {
    const [ink, button] = [strongInkOn(color), color].map((hex) => luminance(channels(hex)));
    assert(contrast(ink as number, button as number) >= 4.5, color);
  }
});
