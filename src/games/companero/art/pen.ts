/** Helpers that return SVG markup for the companion's drawings. Position comes first, then colour. */

const opaque = (opacity: number) => (opacity === 1 ? "" : ` opacity="${opacity}"`);

/** A filled outline. */
export const fill = (d: string, color: string, opacity = 1) =>
  `<path d="${d}" fill="${color}"${opaque(opacity)}/>`;

/** A filled outline with an edge in a darker colour. */
export const cut = (d: string, color: string, edge: string, width = 1.1) =>
  `<path d="${d}" fill="${color}" stroke="${edge}" stroke-width="${width}" stroke-linejoin="round"/>`;

/** Light at the upper left and shade at the lower right. Every animal's drawing defines it. */
const ROUNDING = "url(#a-luz)";

/** Like `cut`, but looks round. Only for garments: the animal's drawing defines the gradient. */
export const full = (d: string, color: string, edge: string, width?: number) =>
  cut(d, color, edge, width) + fill(d, ROUNDING);

/** A stroke with round ends and corners. */
export const line = (d: string, color: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opaque(opacity)}/>`;

export const disc = (x: number, y: number, r: number, color: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"${opaque(opacity)}/>`;

export const oval = (
  x: number,
  y: number,
  rx: number,
  ry: number,
  color: string,
  opacity = 1,
  turn = 0,
) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"${opaque(opacity)}${turn ? ` transform="rotate(${turn} ${x} ${y})"` : ""}/>`;

/** The shapes moved to (x, y) and rotated about their origin by `turn` degrees. */
export const place = (shapes: string, x: number, y: number, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ""}">${shapes}</g>`;

/** The shapes and their mirror image across x = 0. */
export const both = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;

/** Path data that repeats an outline at several places. `steps` is the outline in relative commands. */
export const strewn = (steps: string, ...places: [x: number, y: number][]) =>
  places.map(([x, y]) => `M${x} ${y}${steps}`).join("");

/** A circle around the current point, in relative path commands. */
export const round = (r: number) =>
  `m${-r} 0a${r} ${r} 0 1 0 ${2 * r} 0 ${r} ${r} 0 1 0${-2 * r} 0z`;
