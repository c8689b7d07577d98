import { fill, line } from "../pen";

/**
 * Light and shade cover every coat, so they are drawn translucent, and in colours that no coat has
 * (coats are recoloured by replacing their colours).
 */
export const LIGHT = "#FFFDF4";
export const SHADE = "#4A2F55";
const BLUSH = "#F0706E";

const stop = (offset: number, color: string, opacity: number) =>
  `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`;

/**
 * Gradients: soft light from the upper left with shade at the lower right, the blush of the cheeks,
 * and the glint in an eye. Every drawing includes the same definitions, so it doesn't matter whose
 * a page uses.
 */
export const PAINTS =
  `<radialGradient id="a-luz" cx="0.38" cy="0.3" r="0.78">${stop(0, LIGHT, 0.38)}${stop(0.5, LIGHT, 0)}${stop(0.5, SHADE, 0)}${stop(1, SHADE, 0.27)}</radialGradient>` +
  `<radialGradient id="a-rubor">${stop(0.2, BLUSH, 0.3)}${stop(1, BLUSH, 0)}</radialGradient>` +
  `<radialGradient id="a-brillo" cx="0.33" cy="0.33" r="0.18">${stop(0.8, "#FFFFFF", 1)}${stop(1, "#FFFFFF", 0)}</radialGradient>`;

/** Makes a flat shape look round: an overlay with the same outline. */
export const rounding = (d: string) => fill(d, "url(#a-luz)");

/** The line around a shape. */
export interface Edge {
  color: string;
  strength: number;
}

export const EDGE: Edge = { color: SHADE, strength: 0.22 };

export const edging = (d: string, { color, strength }: Edge) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-opacity="${strength}"/>`;

/** Goes under a shape in the coat's base colour, so that all of its edge is on that colour. */
export const rim = (d: string, color: string) => line(d, color, 1);

/** Makes a dark part look round, with a thin halo that sets it off from the body and a dark card. */
export function limb(shape: string): string {
  const halo = `stroke="${LIGHT}" stroke-width="1.6" stroke-opacity="0.34" stroke-linejoin="round" paint-order="stroke"`;
  const lit = shape.replace(/ fill="[^"]*"/, "").replace("/>", ' fill="url(#a-luz)"/>');
  return shape.replace("/>", ` ${halo}/>`) + lit;
}

/** The right half of a drawing and its mirror image. */
export const both = (right: string) => `<g transform="matrix(-1 0 0 1 120 0)">${right}</g>${right}`;
