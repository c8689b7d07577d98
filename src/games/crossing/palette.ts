/*
 * Holds the game's colours for a light and a dark page. Both sets have the same keys, so drawing
 * code takes either one as a parameter and need not know which is in use. The light set takes
 * `fill` from the game's own colour in `about`, while the dark set states its own.
 */
import { about } from "./about";

/** Daylight. */
export const LIGHT = {
  hedge: "#2E7040",
  hedge2: "#3F8C4C",
  earth: "#B98A55",
  hole: "#4A2E1A",
  water: "#3FA3DC",
  wave: "#BDE7FA",
  grass: "#93CF68",
  grass2: "#63A846",
  flower: "#FFFBEA",
  road: "#575D6B",
  dash: "#ECE8DA",
  kerb: "#D9DCE2",
  log: "#8C5630",
  log2: "#E7C08A",
  shell: "#1F7A45",
  shell2: "#7FD07C",
  flip: "#C4E67E",
  hog: "#B98652",
  spike: "#4A2F1E",
  face: "#FBE7C8",
  eye: "#21150E",
  glass: "#D6F0FB",
  tyre: "#1C1E25",
  bar: "rgba(60,40,80,.16)",
  fill: about.color,
  text: "#FFFFFF",
  shade: "#3A1A52",
  cars: ["#EE4F47", "#FFC43D", "#4F9BF5", "#FF8A3C", "#C77DF2"],
};

/**
 * Inferred from the light set, so a key added there must also be added to the dark set before it
 * compiles. The length of `cars` isn't checked.
 */
export type Palette = typeof LIGHT;

/** Dusk. Moving things stay bright, so that players notice a fading turtle. */
export const DARK: Palette = {
  hedge: "#173F2A",
  hedge2: "#225637",
  earth: "#87633D",
  hole: "#22150C",
  water: "#17496F",
  wave: "#5A9CC6",
  grass: "#3C7543",
  grass2: "#5C9C58",
  flower: "#F3E6B0",
  road: "#2B2F3B",
  dash: "#8A8F9D",
  kerb: "#9AA0AE",
  log: "#85542F",
  log2: "#D2A873",
  shell: "#37A561",
  shell2: "#A9EA9B",
  flip: "#C4E67E",
  hog: "#D3A26C",
  spike: "#5B3A24",
  face: "#FFEFD6",
  eye: "#1A100A",
  glass: "#B4D9EC",
  tyre: "#0C0D12",
  bar: "rgba(255,255,255,.14)",
  fill: "#C685F0",
  text: "#FFFFFF",
  shade: "#1D0F2B",
  cars: ["#F0625A", "#F5C04A", "#5CA3F5", "#F5924E", "#C78AEE"],
};

/**
 * These three don't depend on the palette.
 */
export const GLOW = "#FFD65A";
export const SHADOW = "rgba(0,0,0,.18)";
export const SHINE = "rgba(255,255,255,.24)";
