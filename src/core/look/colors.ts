/** Colour themes of the settings; the first is the default. The style sheet has a block for each. */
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
/** No surface of the six dark palettes is paler than this, in any of its channels. */
const PALEST_DARK_SURFACE = "#352E37";
/** Nor is a page or a card of the six light ones darker. */
const DARKEST_LIGHT_SURFACE = "#EEEDDB";
/** How much of the accent a soft fill holds. */
export const SOFT = 0.16;
/** From a colour to white or black. */
const STEPS = 50;

type Channels = [number, number, number];

/** The channels of "#rgb" or "#rrggbb" (the "#" may be missing), else null. */
function channels(color: string): Channels | null {
  let hex = String(color).replace("#", "");
  if (/^[0-9a-f]{3}$/i.test(hex)) hex = hex.replace(/./g, "$&$&");
  if (!/^[0-9a-f]{6}$/i.test(hex)) return null;
  const value = Number.parseInt(hex, 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** The colour at an opacity; old web views lack a colour-mixing function. */
export function alpha(hex: string, a: number): string {
  const rgb = channels(hex);
  return rgb ? `rgba(${rgb.join(",")},${a})` : hex;
}

/** The light that a channel gives, 0 to 1. */
function lightOf(value: number): number {
  const c = value / 255;
  return c <= 0.03928 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
}

/** Relative luminance, 0 to 1. */
const luminance = (rgb: Channels): number =>
  0.2126 * lightOf(rgb[0]) + 0.7152 * lightOf(rgb[1]) + 0.0722 * lightOf(rgb[2]);

const luminanceOf = (hex: string) => luminance(channels(hex) as Channels);

/** How well white words read on the colour. */
const whiteOn = (rgb: Channels): number => 1.05 / (luminance(rgb) + 0.05);

/** White or the dark ink, whichever reads better on the colour. */
export function inkOn(hex: string): string {
  const rgb = channels(hex);
  if (!rgb) return DARK_INK;
  return whiteOn(rgb) > (luminance(rgb) + 0.05) / (luminanceOf(DARK_INK) + 0.05) ? WHITE : DARK_INK;
}

/** The light theme's ink on the colour: white, unless it is too weak for the words of a button. */
export function inkOnLight(hex: string): string {
  const rgb = channels(hex);
  return rgb && whiteOn(rgb) < 3 ? DARK_INK : WHITE;
}

const mix = (a: Channels, b: Channels, share: number) =>
  a.map((c, i) => Math.round(c + ((b[i] as number) - c) * share)) as Channels;

/** The contrast of two luminances, 1 to 21. */
const contrast = (a: number, b: number): number =>
  (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);

/** The colour, closer to white by a share. */
const lightened = (rgb: Channels, share: number) => mix(rgb, [255, 255, 255], share);

/** Closer to black, and richer on the way: mixed with black alone it would look muddy. */
const deepened = (rgb: Channels, share: number) =>
  rgb.map((c) => Math.round(255 * (c / 255) ** (1 + 3 * share) * (1 - share))) as Channels;

/** Shades a colour just enough for text to read at 4.5:1 on a surface, and on its soft fill there. */
function readableOn(hex: string, surface: string, shade: typeof lightened): string {
  const rgb = channels(hex);
  if (!rgb) return hex;
  const bare = channels(surface) as Channels;
  const behind = [bare, mix(bare, rgb, SOFT)].map(luminance);
  const shaded = (step: number) => shade(rgb, step / STEPS);
  const reads = (step: number) => {
    const light = luminance(shaded(step));
    return behind.every((other) => contrast(light, other) >= 4.5);
  };
  // by halving: the home page asks for every game while it starts
  let least = 0;
  let most = STEPS;
  while (least < most) {
    const middle = (least + most) >> 1;
    if (reads(middle)) most = middle;
    else least = middle + 1;
  }
  return `#${shaded(least)
    .map((c) => c.toString(16).padStart(2, "0"))
    .join("")}`;
}

/** The colour as text reads on every dark surface. */
export const textOnDark = (hex: string): string => readableOn(hex, PALEST_DARK_SURFACE, lightened);

/** The same for the light ones. */
export const textOnLight = (hex: string): string =>
  readableOn(hex, DARKEST_LIGHT_SURFACE, deepened);
