import { channels, hexColor, mixColors as mix } from "../../../game-kit/boards/mix";
import { disc, type Pen } from "./pen";

export { mix };

/** Colours along a gradient, each at its offset from 0 to 1. */
export type Stops = [number, string][];

const SUNLIGHT = "#fffaf0";
const SHADOW = "#140f26"; // a little violet: plain black makes shadows muddy

export const lighter = (col: string, by = 0.25) => mix(col, SUNLIGHT, by);

/** A colour in shadow. It also gets more saturated: sand turns into ochre, not grey. */
export function darker(col: string, by = 0.25): string {
  const rich = channels(col).map((byte) => 255 * (byte / 255) ** (1 + 1.1 * by));
  return mix(hexColor(rich), SHADOW, 0.8 * by);
}

/** A colour in the sun. It doesn't get pale as with `lighter`: a dark green turns into a fresh one. */
export function sunlit(col: string, by: number): string {
  const warmth = [1.3, 1, 0.6];
  const bright = channels(col).map(
    (byte, i) => 255 * (byte / 255) ** (1 / (1 + 1.5 * by * warmth[i])),
  );
  return lighter(hexColor(bright), by / 3);
}

/** From 0 for black to 1 for white. */
export const brightness = (col: string) => channels(col).reduce((sum, byte) => sum + byte) / 765;

/** A lighter colour if `by` is above 0, a darker one if it is below. */
export const toned = (col: string, by: number) => (by > 0 ? lighter(col, by) : darker(col, -by));

export const alpha = (col: string, opacity: number) => `rgba(${channels(col).join()},${opacity})`;
/** Translucent light or shadow, to paint over any colour. */
export const light = (opacity: number) => alpha(SUNLIGHT, opacity);
export const shadow = (opacity: number) => alpha(SHADOW, opacity);

function withStops(gradient: CanvasGradient, stops: Stops): CanvasGradient {
  for (const [offset, col] of stops) gradient.addColorStop(offset, col);
  return gradient;
}

/** Evenly spaced colours. */
export const even = (...cols: string[]): Stops =>
  cols.map((col, i) => [i / (cols.length - 1), col]);

export const lin = (g: Pen, x0: number, y0: number, x1: number, y1: number, stops: Stops) =>
  withStops(g.createLinearGradient(x0, y0, x1, y1), stops);

export const down = (g: Pen, y0: number, y1: number, ...cols: string[]) =>
  lin(g, 0, y0, 0, y1, even(...cols));

export const across = (g: Pen, x0: number, x1: number, ...cols: string[]) =>
  lin(g, x0, 0, x1, 0, even(...cols));

export const radial = (g: Pen, x: number, y: number, r: number, ...cols: string[]) =>
  withStops(g.createRadialGradient(x, y, 0, x, y, r), even(...cols));

/** The gradient for a round object that is lit from the upper left. */
export const rounded = (g: Pen, x: number, y: number, r: number, col: string, depth = 0.35) =>
  radial(
    g,
    x - 0.35 * r,
    y - 0.4 * r,
    1.55 * r,
    lighter(col, 0.8 * depth),
    col,
    darker(col, depth),
  );

/** The gradient for an upright cylinder that is lit from the left. */
export const barrel = (g: Pen, x0: number, x1: number, col: string, depth = 0.35) =>
  across(
    g,
    x0,
    x1,
    col,
    lighter(col, 0.7 * depth),
    col,
    darker(col, depth / 2),
    darker(col, depth),
  );

export const ball = (g: Pen, x: number, y: number, r: number, col: string, depth = 0.35) =>
  disc(g, x, y, r, rounded(g, x, y, r, col, depth));

/** Light around its source, fading to nothing at the distance `r`. */
export function glow(g: Pen, x: number, y: number, r: number, col: string, strength: number): void {
  disc(g, x, y, r, radial(g, x, y, r, ...[1, 0.5, 0.16, 0].map((k) => alpha(col, k * strength))));
}

/** The soft shadow of an object on whatever it stands on. */
export function footing(g: Pen, x: number, y: number, rx: number, ry: number, depth = 0.35): void {
  g.save();
  g.transform(1, 0, 0, ry / rx, x, y);
  disc(g, 0, 0, rx, radial(g, 0, 0, rx, shadow(depth), shadow(0.8 * depth), shadow(0)));
  g.restore();
}
