import { fill, line } from "../pen";

/** Light and shade lie over every coat, so they are see-through and in no coat's colour. */
export const LIGHT = "#FFFDF4";
export const SHADE = "#4A2F55";
const BLUSH = "#F0706E";

const stop = (offset: number, color: string, opacity: number) =>
  `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`;

/**
 * Soft light from the upper left and shade at the lower right, the cheeks' blush, and the glint in
 * an eye. Every drawing brings them, in the same words, so it doesn't matter whose definition a page finds first.
 */
export const PAINTS =
  `<radialGradient id="a-luz" cx="0.38" cy="0.3" r="0.78">${stop(0, LIGHT, 0.38)}${stop(0.5, LIGHT, 0)}${stop(0.5, SHADE, 0)}${stop(1, SHADE, 0.27)}</radialGradient>` +
  `<radialGradient id="a-rubor">${stop(0.2, BLUSH, 0.3)}${stop(1, BLUSH, 0)}</radialGradient>` +
  `<radialGradient id="a-brillo" cx="0.33" cy="0.33" r="0.18">${stop(0.8, "#FFFFFF", 1)}${stop(1, "#FFFFFF", 0)}</radialGradient>`;

/** Makes a flat shape look round: lies over it with the same outline. */
export const rounding = (d: string) => fill(d, "url(#a-luz)");

/** The line round a shape. */
export interface Edge {
  color: string;
  strength: number;
}

export const EDGE: Edge = { color: SHADE, strength: 0.22 };

export const edging = (d: string, { color, strength }: Edge) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-opacity="${strength}"/>`;

/** Lies under a shape of the main coat, so that the outer half of its edge has the coat's colour too. */
export const rim = (d: string, color: string) => line(d, color, 1);

/** A dark part: round, with a thin halo that tells it from the body and from a dark card. */
export function limb(shape: string): string {
  const halo = `stroke="${LIGHT}" stroke-width="1.6" stroke-opacity="0.34" stroke-linejoin="round" paint-order="stroke"`;
  const lit = shape.replace(/ fill="[^"]*"/, "").replace("/>", ' fill="url(#a-luz)"/>');
  return shape.replace("/>", ` ${halo}/>`) + lit;
}

/** A right half and its mirror image. */
export const both = (right: string) => `<g transform="matrix(-1 0 0 1 120 0)">${right}</g>${right}`;
