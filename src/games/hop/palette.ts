/**
 * Two sets of colours with the same keys, and two colours shared by both. The keys for platforms
 * are the names of their kinds, because the drawing code looks them up that way.
 */
export const LIGHT = {
  sky0: "#BFE6F5", // at the top
  sky1: "#F4FAF2", // at the bottom
  cloud: "rgba(255,255,255,.75)",
  normal: "#3E9C55",
  moving: "#2F74CF",
  crumble: "#9A6B45",
  spring: "#8A93A0",
  summit: "#D4A017",
  hop: "#E8702A",
  hopDk: "#A9481A", // its feet
  eye: "#FFFFFF",
  ink: "#1A1A1A",
  text: "#1F1A17",
};

export type Palette = typeof LIGHT;

/**
 * The type comes from LIGHT, so a colour added there is required here too.
 */
export const DARK: Palette = {
  sky0: "#141B33",
  sky1: "#2A2F52",
  cloud: "rgba(255,255,255,.06)",
  normal: "#4CAF63",
  moving: "#4C8FE0",
  crumble: "#8A6343",
  spring: "#C9CED6",
  summit: "#E0B43A",
  hop: "#F08A3C",
  hopDk: "#B5561B",
  eye: "#FFFFFF",
  ink: "#1A1A1A",
  text: "#F4EEE4",
};

export const FLAG = "#D9362B";
export const CRACK = "rgba(0,0,0,.35)";
