/** Shapes of the companion's drawings as markup. Their place comes first, then their colour. */

const opaque = (opacity: number) => (opacity === 1 ? "" : ` opacity="${opacity}"`);

/** A filled outline. */
export const fill = (d: string, color: string, opacity = 1) =>
  `<path d="${d}" fill="${color}"${opaque(opacity)}/>`;

/** A filled outline with a rim in a deeper colour. */
export const cut = (d: string, color: string, edge: string, width = 1.1) =>
  `<path d="${d}" fill="${color}" stroke="${edge}" stroke-width="${width}" stroke-linejoin="round"/>`;

/** Light at the upper left and shade at the lower right. Every animal's drawing defines it. */
const ROUNDING = "url(#a-luz)";

/** The same, made to look round; only for what is worn on an animal. */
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

/** The shapes moved, and turned by so many degrees about their origin. */
export const place = (shapes: string, x: number, y: number, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ""}">${shapes}</g>`;

/** The shapes and their mirror image on the other side of the middle, x = 0. */
export const both = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;

/** One path of the same outline at several places; `steps` lead on from there and are relative. */
export const strewn = (steps: string, ...places: [x: number, y: number][]) =>
  places.map(([x, y]) => `M${x} ${y}${steps}`).join("");

/** A disc around a place, in such steps. */
export const round = (r: number) =>
  `m${-r} 0a${r} ${r} 0 1 0 ${2 * r} 0 ${r} ${r} 0 1 0${-2 * r} 0z`;
