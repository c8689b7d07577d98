import { Tavrin } from "../../../core/tavrin";
import { GOAL } from "../../rules/merging";

/** The class that gives a number its `--paper` and `--ink` in the game's style. */
const colors = (prefix: string, value: number) => `${prefix}-v${value > GOAL ? "big" : value}`;

/** Turns an element into the tile of a number. Its style is `number-tile.css`. */
export function showNumber(node: HTMLElement, prefix: string, value: number): HTMLElement {
  const digits = String(value).length;
  node.className = `tv-number ${prefix}-tile ${colors(prefix, value)}`;
  if (digits > 2) node.classList.add(`${prefix}-d${digits}`);
  node.textContent = Tavrin.num(value);
  return node;
}

/** A square of a tutorial's board with its corner at x, y: a number's tile, or an empty cell for 0. */
export function numberArt(prefix: string, value: number, x: number, y: number, side: number) {
  const square = `x="${x}" y="${y}" width="${side}" height="${side}" rx="${side * 0.15}"`;
  if (value === 0) return `<rect ${square} fill="var(--c-surface)"/>`;
  const size = side * (value > 99 ? 0.35 : 0.54);
  return (
    `<g class="${colors(prefix, value)}"><rect ${square} fill="var(--paper)"/>` +
    `<text x="${x + side / 2}" y="${y + side / 2 + 0.35 * size}" font-size="${size}" ` +
    `font-weight="800" text-anchor="middle" fill="var(--ink)">${Tavrin.num(value)}</text></g>`
  );
}
