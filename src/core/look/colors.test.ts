import assert from "node:assert/strict";
import { readFileSync } from "node:fs";
import { test } from "node:test";
import { textOnDark } from "./colors";

const channels = (hex: string) => [1, 3, 5].map((i) => Number.parseInt(hex.slice(i, i + 2), 16));

function luminance(rgb: number[]): number {
  const [r = 0, g = 0, b = 0] = rgb.map((value) => {
    const c = value / 255;
    return c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

test("text in any colour reads on every dark surface, and on a soft fill of its own colour", () => {
  const palettes = readFileSync(new URL("../../styles/palettes.css", import.meta.url), "utf8");
  const surfaces = Array.from(
    palettes.matchAll(/--c-(?:bg|surface[-\d]*):.*--dark, (#\w{6})\)/g),
    (found) => channels(found[1] ?? ""),
  );
  assert.equal(surfaces.length, 6 * 4);
  const steps = ["00", "33", "66", "99", "cc", "ff"];
  const colors = steps.flatMap((r) => steps.flatMap((g) => steps.map((b) => `#${r}${g}${b}`)));
  for (const color of colors) {
    const text = luminance(channels(textOnDark(color)));
    const own = channels(color);
    for (const surface of surfaces) {
      const soft = surface.map((c, i) => c + 0.16 * ((own[i] ?? 0) - c));
      for (const behind of [surface, soft]) {
        const contrast = (text + 0.05) / (luminance(behind) + 0.05);
        assert(contrast >= 4.5, `${color} on ${behind}: ${contrast}`);
      }
    }
  }
});
