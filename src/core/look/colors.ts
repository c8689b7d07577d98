/** The colour themes; the first is the default. The style sheet has a block for each. */
export const COLOR_THEMES = [
  { id: "default", name: "colorsDefault" },
  { id: "paper", name: "colorsPaper" },
  { id: "slate", name: "colorsSlate" },
  { id: "forest", name: "colorsForest" },
  { id: "rose", name: "colorsRose" },
  { id: "contrast", name: "colorsContrast" },
] as const;

const WHITE = "#FFFFFF";
const DARK_INK = "#201410";
/** No surface in the six dark palettes is lighter than this, in any channel. */
const PALEST_DARK_SURFACE = "#352E37";
/** No surface in the six light palettes is darker, in any channel, except for `--c-surface-3`. */
const DARKEST_LIGHT_SURFACE = "#EEEDDB";
/** How much of the accent is mixed into a soft fill, from 0 to 1. */
export const SOFT = 0.16;
/** The number of shades between a colour and white or black. */
const SHADE_STEPS = 50;

type Channels = [number, number, number];

/** Returns the channels of "#rgb" or "#rrggbb", with or without "#"; null for other texts. */
function channels(color: string): Channels | null {
  let hex = String(color).replace("#", "");
  if (/^[0-9a-f]{3}$/i.test(hex)) hex = hex.replace(/./g, "$&$&");
  if (!/^[0-9a-f]{6}$/i.test(hex)) return null;
  const value = Number.parseInt(hex, 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** The colour with an opacity. Old web views have no CSS function for this. */
export function alpha(hex: string, a: number): string {
  const rgb = channels(hex);
  return rgb ? `rgba(${rgb.join(",")},${a})` : hex;
}

/** The linear intensity of a channel, 0 to 1. */
function lightOf(value: number): number {
  const c = value / 255;
  return c <= 0.03928 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
}

/** Relative luminance, 0 to 1. */
const luminance = (rgb: Channels): number =>
  0.2126 * lightOf(rgb[0]) + 0.7152 * lightOf(rgb[1]) + 0.0722 * lightOf(rgb[2]);

const luminanceOf = (hex: string) => luminance(channels(hex) as Channels);

/** The contrast of white text on the colour, 1 to 21. */
const whiteOn = (rgb: Channels): number => 1.05 / (luminance(rgb) + 0.05);

/** White or the dark colour, whichever is more readable on `hex`. */
function inkOr(dark: string, hex: string): string {
  const rgb = channels(hex);
  return rgb && whiteOn(rgb) > contrast(luminance(rgb), luminanceOf(dark)) ? WHITE : dark;
}

/** White or the dark ink, whichever is more readable on the colour. */
export const inkOn = (hex: string): string => inkOr(DARK_INK, hex);

/** White or black: one of them has a contrast of at least 4.5:1 on any colour. */
export const strongInkOn = (hex: string): string => inkOr("#000000", hex);

/** The colour of text on a button in the light theme: white, unless its contrast is too low. */
export function inkOnLight(hex: string): string {
  const rgb = channels(hex);
  return rgb && whiteOn(rgb) < 3 ? DARK_INK : WHITE;
}

const mix = (a: Channels, b: Channels, share: number) =>
  a.map((c, i) => Math.round(c + ((b[i] as number) - c) * share)) as Channels;

/** The contrast of two luminances, 1 to 21. */
const contrast = (a: number, b: number): number =>
  (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);

/** The colour, mixed with a share of white. */
const lightened = (rgb: Channels, share: number) => mix(rgb, [255, 255, 255], share);

/** The colour, darker by a share and more saturated: mixed only with black, it looks muddy. */
const deepened = (rgb: Channels, share: number) =>
  rgb.map((c) => Math.round(255 * (c / 255) ** (1 + 3 * share) * (1 - share))) as Channels;

/**
 * Shades a colour just enough for text to have a contrast of 4.5:1 on a surface, and on a soft fill
 * of that colour there.
 */
function readableOn(hex: string, surface: string, shade: typeof lightened): string {
  const rgb = channels(hex);
  if (!rgb) return hex;
  const bare = channels(surface) as Channels;
  const behind = [bare, mix(bare, rgb, SOFT)].map(luminance);
  const shaded = (step: number) => shade(rgb, step / SHADE_STEPS);
  const isReadable = (step: number) => {
    const light = luminance(shaded(step));
    return behind.every((other) => contrast(light, other) >= 4.5);
  };
  // a binary search, because the home page needs this for every game while it starts
  let least = 0;
  let most = SHADE_STEPS;
  while (least < most) {
    const middle = (least + most) >> 1;
    if (isReadable(middle)) most = middle;
    else least = middle + 1;
  }
  return `#${shaded(least)
    .map((c) => c.toString(16).padStart(2, "0"))
    .join("")}`;
}

/** The colour, lightened until it is readable as text on every dark surface. */
export const textOnDark = (hex: string): string => readableOn(hex, PALEST_DARK_SURFACE, lightened);

/** The colour, darkened until it is readable as text on light surfaces, except `--c-surface-3`. */
export const textOnLight = (hex: string): string =>
  readableOn(hex, DARKEST_LIGHT_SURFACE, deepened);
