/**
 * Colours of the table in the light theme and, with the same keys, in the dark one.
 */
export const DAY = {
  table: "#1F5E9E",
  line: "rgba(255,255,255,.8)",
  net: "#FFFFFF",
  ball: "#FF9E1B",
  p0: "#E2231A",
  p1: "#22252A",
  p1rim: "#22252A",
  score: "rgba(255,255,255,.18)",
};

export type Palette = typeof DAY;

/**
 * Here p1rim differs from p1, which makes the view outline seat 1's paddle.
 */
export const NIGHT: Palette = {
  table: "#173A63",
  line: "rgba(255,255,255,.55)",
  net: "rgba(255,255,255,.75)",
  ball: "#FFB347",
  p0: "#E5574A",
  p1: "#3A3A3A",
  p1rim: "#9AA0A6",
  score: "rgba(255,255,255,.14)",
};

export const HANDLE = "#8A5A2B";
