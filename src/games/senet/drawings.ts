import { HAPPY, REBIRTH, WATER } from "./rules";

/** The board's colours in the light theme. */
export const LIGHT = {
  sq: "#EADFC6",
  "sq-sp": "#DDCBA6",
  frame: "#B08D58",
  glyph: "#7A5C2E",
  p0: "#FBF6EA",
  "p0-edge": "#6B5532",
  p1: "#3D2B1F",
  "p1-edge": "#24170E",
};

/** A square's line of ten, and its place in it. The middle line runs back, so the path is an S. */
export function placeOf(square: number): { line: number; along: number } {
  const line = Math.floor(square / 10);
  return { line, along: line === 1 ? 9 - (square % 10) : square % 10 };
}

const wave = (y: number) => `M3 ${y}q1.5-2.6 3 0t3 0t3 0t3 0t3 0t3 0`;

/** The symbols of the special squares, as line paths in a box of 24 units. */
export const GLYPHS: Record<number, string | undefined> = {
  [REBIRTH]: "M12 12C7 8 8 2 12 2s5 6 0 10v10M5.5 12.5h13",
  [HAPPY]: "M12 2v11M8.5 4.5h7M8.5 7.5h7M12 13c-6 0-5.5 9 0 9s6-9 0-9M10 17.5h4",
  [WATER]: wave(6.5) + wave(12) + wave(17.5),
  27: "M6.5 6v13M12 6v13M17.5 6v13",
  28: "M9 6v13M15 6v13",
  29: "M12 7.5a4.5 4.5 0 1 0 0 9a4.5 4.5 0 1 0 0-9M12 12h.01M12 2v2.5M12 19.5V22M2 12h2.5M19.5 12H22M5 5l1.7 1.7M17.3 17.3L19 19M19 5l-1.7 1.7M6.7 17.3L5 19",
};

export const glyphSvg = (lines: string): string =>
  `<svg class="sn-glyph" viewBox="0 0 24 24" aria-hidden="true"><path d="${lines}"/></svg>`;

/** Light is a spool and dark a cone, in a box of 40 units. The inner lines make them look solid. */
export const SHAPES = [
  {
    outline:
      "M7 7c0-6 26-6 26 0c0 5-7.5 6-7.5 13s7.5 8 7.5 13c0 6-26 6-26 0c0-5 7.5-6 7.5-13S7 12 7 7z",
    lines: "M7 7c0 5.5 26 5.5 26 0M14.5 20q5.5 2.5 11 0M8.5 30c4 4 19 4 23 0",
  },
  {
    outline: "M17.5 9.5a4.2 4.2 0 1 1 5 0L33 33c0 6-26 6-26 0z",
    lines: "M12.5 21q7.5 3.5 15 0M9.5 27.5q10.5 5 21 0",
  },
];

export const pieceSvg = (side: number): string =>
  `<svg viewBox="0 0 40 40"><path d="${SHAPES[side].outline}"/><path class="sn-turned" d="${SHAPES[side].lines}"/></svg>`;
