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
/** How much of the accent a soft fill holds. */
export const SOFT = 0.16;
/** From a colour to white. */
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

/** White or the dark ink, whichever reads better on the colour. */
export function inkOn(hex: string): string {
  const rgb = channels(hex);
  if (!rgb) return DARK_INK;
  const light = luminance(rgb) + 0.05;
  return 1.05 / light > light / (luminanceOf(DARK_INK) + 0.05) ? WHITE : DARK_INK;
}

const mix = (a: Channels, b: Channels, share: number) =>
  a.map((c, i) => Math.round(c + ((b[i] as number) - c) * share)) as Channels;

/**
 * The colour, mixed with as much white as text needs to read at 4.5:1 on every dark surface, the
 * soft fill of the same colour included.
 */
export function textOnDark(hex: string): string {
  const rgb = channels(hex);
  if (!rgb) return hex;
  const surface = channels(PALEST_DARK_SURFACE) as Channels;
  // a dark colour makes its soft fill darker than the bare surface
  const behind = Math.max(luminance(surface), luminance(mix(surface, rgb, SOFT)));
  const needed = 4.5 * (behind + 0.05) - 0.05;
  const lightened = (step: number) => mix(rgb, [255, 255, 255], step / STEPS);
  // by halving: the home page asks for every game while it starts
  let [least, most] = [0, STEPS];
  while (least < most) {
    const middle = (least + most) >> 1;
    if (luminance(lightened(middle)) < needed) least = middle + 1;
    else most = middle;
  }
  const text = lightened(least);
  return `#${text.map((c) => c.toString(16).padStart(2, "0")).join("")}`;
}
