/**
 * Gathers the colours of the raid's figures, shots and sky. The first two tables are keyed by the
 * one-letter kinds of raiders and pick-ups, so a new kind needs an entry here before it can be
 * drawn. The tables are plain data that the drawing code looks up.
 */
export const COLORS = { s: "#2FD3A6", w: "#FF5FA2", b: "#FFB23F", k: "#A66BFF" };
export const DROP_COL = { W: "#FF9F43", R: "#3FE0FF", S: "#5BE37D", L: "#FF7AC8", P: "#FFD166" };
export const INK = "#0B1438"; // for signs and eyes
export const OWN_SHOT = "#9FF3FF";
export const ENEMY_SHOT = { halo: "rgba(255,120,60,.35)", core: "#FFC46B" };
export const WINGS = "#3D6BFF";
export const HULL = "#EEF2FF";
export const DOME = "#FF5D8F";

/** The flagship's lower and upper hull, indexed by stage - 1. */
export const BOSS = [
  ["#8C93B8", "#C9CFEA"],
  ["#9C3B2E", "#E0664F"],
  ["#6B5A47", "#B08E68"],
  ["#8A5A2B", "#E3A15A"],
  ["#7A6A32", "#D8C27A"],
  ["#3B2A78", "#7D63D8"],
  ["#2D6A8A", "#7FD8FF"],
  ["#8A2440", "#FF6A5C"],
  ["#1A1426", "#5B4C7A"],
];

/** The sky is dark in both themes. */
export const SKIES = {
  dark: {
    top: "#0A1030",
    bottom: "#03050E",
    star: "#C9D6FF",
    text: "#F4F1FF",
    dim: "rgba(244,241,255,.6)",
  },
  light: {
    top: "#1B2B6E",
    bottom: "#0B1438",
    star: "#E4EBFF",
    text: "#FFFFFF",
    dim: "rgba(255,255,255,.7)",
  },
};

/**
 * Taken from the dark sky, so the light one needs the same keys to fit.
 */
export type Sky = typeof SKIES.dark;
