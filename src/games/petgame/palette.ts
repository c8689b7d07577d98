import type { Bit } from "./field";

export const LIGHT = {
  floorTop: "#FFF7E6",
  floorEnd: "#F1E1C3",
  dots: "rgba(74, 46, 20, .06)",
  marker: "0, 80, 80", // red, green, blue, as it is drawn at several opacities
  ring: "60, 50, 30",
  mouse: "#9AA2AF",
  skin: "#F6B3BF", // a mouse's ears, tail, feet and nose
  line: "rgba(62, 40, 24, .55)",
  eye: "#17151A",
};

export type Palette = typeof LIGHT;

export const DARK: Palette = {
  floorTop: "#2A3854",
  floorEnd: "#43587A",
  dots: "rgba(255, 255, 255, .05)",
  marker: "130, 220, 220",
  ring: "255, 255, 255",
  mouse: "#CDD3DC",
  skin: "#F39BB0",
  line: "rgba(0, 0, 0, .55)",
  eye: "#17151A",
};

// the colours of the three variants
export const WINGS = [
  { wing: "#EE5F8E", spot: "#FFD3E0" },
  { wing: "#F7912E", spot: "#FFDFB8" },
  { wing: "#4AA8EC", spot: "#CFE9FF" },
];
export const SHELLS = ["#E2382F", "#F28A1C", "#3FA54A"];
export const GLOWS = ["255, 64, 56", "70, 225, 120", "70, 200, 255"]; // red, green, blue

export const BUG_DARK = "#2B1D18"; // head, seam and spots
export const BUTTERFLY_BODY = "#6A4228";
const MOUSE_FLECKS = ["#D5D9E0", "#F39BB0", "#D5D9E0"];

/** The colour of a fleck of a popped critter. */
export function bitColor({ kind, variant, tone }: Bit): string {
  if (kind === "butterfly") return tone === 1 ? WINGS[variant].spot : WINGS[variant].wing;
  if (kind === "bug") return tone === 2 ? BUG_DARK : SHELLS[variant];
  if (kind === "light") return `rgb(${GLOWS[variant]})`;
  return MOUSE_FLECKS[tone];
}
