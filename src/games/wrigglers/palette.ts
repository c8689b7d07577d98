/*
 * Holds the colours for the dark and the light look, and picks one of the two sets on request.
 * Each body colour is expanded into a skin with a stripe and an edge, so the lists below need just
 * one colour per wriggler. Drawing code gets the whole set passed in or asks for it anew, and
 * never changes it.
 */
import { Tavrin } from "../../core/tavrin";
import { mixColors } from "../../game-kit/boards/mix";

/** A wriggler's colours. */
export interface Skin {
  body: string;
  stripe: string;
  edge: string;
}

const nightSkin = (body: string): Skin => ({
  body,
  stripe: mixColors(body, "#FFFFFF", 0.3),
  edge: mixColors(body, "#FFFFFF", 0.6),
});
/**
 * Differs from a night skin only in its edge, which is mixed with black instead of white and so
 * stands out from the pale floor.
 */
const daySkin = (body: string): Skin => ({
  ...nightSkin(body),
  edge: mixColors(body, "#000000", 0.35),
});

/**
 * The drawing code picks bots and food with a number masked by COLOURS, so both lists need that
 * many entries; a missing one would leave a wriggler without a skin. The tutorial also uses some
 * fixed places in them.
 */
const DARK = {
  player: nightSkin("#FF4FB8"),
  bots: "#4FD1FF #7CFF6B #FFD24F #FF8A3D #B98CFF #4FFFC8 #FF6B6B #9EC1FF".split(" ").map(nightSkin),
  food: "#FF5C7A #FFB84D #FFE74D #7CFF6B #4FFFC8 #4FD1FF #9E8CFF #FF7AF0".split(" "),
  floor: "#0E1224",
  scale: "#131936",
  scaleLine: "rgba(150,170,255,.07)",
  out: "#05060C",
  wall: "#FF3B5C",
  wallGlow: "rgba(255,59,92,.12)",
  glow: 0.22, // the opacity of the food's glow
  text: "rgba(255,255,255,.95)",
  dim: "rgba(255,255,255,.65)",
  mapFill: "rgba(255,255,255,.07)",
  mapLine: "rgba(255,90,120,.6)",
  mapBot: "rgba(255,255,255,.5)",
  ring: "rgba(255,255,255,.4)",
  knob: "rgba(255,255,255,.55)",
  scrim: "rgba(5,6,12,.45)",
  scrimText: "#FFFFFF",
};

/**
 * Derived from the dark set, so a colour that is added there must be added to the light one before
 * the types match again.
 */
export type Palette = typeof DARK;

/** Wrigglers, food and wall have a contrast of at least 3:1 to the floor and its scales. */
const LIGHT: Palette = {
  player: daySkin("#C4127E"),
  bots: "#0A72B5 #2A7D2E #96650A #C24E0E #7A45C9 #0B7F6E #C7303F #4466AE".split(" ").map(daySkin),
  food: "#D92B55 #B5650A #8A7400 #2F8A2F #0A8570 #0A7FC2 #6A52D9 #C22AB0".split(" "),
  floor: "#F4EEE2",
  scale: "#ECE3D2",
  scaleLine: "rgba(120,90,50,.1)",
  out: "#DDD2BF",
  wall: "#C81E3F",
  wallGlow: "rgba(200,30,63,.12)",
  glow: 0.3,
  text: "rgba(42,30,16,.95)",
  dim: "rgba(42,30,16,.7)",
  mapFill: "rgba(58,42,24,.08)",
  mapLine: "rgba(200,30,63,.6)",
  mapBot: "rgba(58,42,24,.55)",
  ring: "rgba(58,42,24,.4)",
  knob: "rgba(58,42,24,.5)",
  scrim: "rgba(244,238,226,.65)",
  scrimText: "#2A1E10",
};

/**
 * Returns the same object as long as the look stays the same. The floor compares that object to
 * decide whether its tile can be reused, so a fresh copy per call would rebuild the tile in every
 * frame.
 */
export const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);
