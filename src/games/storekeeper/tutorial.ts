/*
 * Draws the tutorial's pictures as SVG markup, one for each small text map. A map's signs become
 * squares of 22 units on a wall-coloured sheet, using the same signs as the list above the maps.
 * The palette is read anew for each picture, so a later call picks up colours that have changed
 * since.
 */
import { palette } from "./palette";

/** "#" wall, "." goal, "$" crate, "*" crate on a goal, "!" stuck crate, "@" keeper, ">" arrow. */
const MAPS = [
  ["#######", "#@>$ .#", "#######"],
  ["#####", "#!  #", "#  @#", "#####"],
  ["#######", "# *@  #", "#  >  #", "#######"],
];

function drawing(rows: string[]): string {
  const colors = palette();
  const square = (fill: string, edge: string) =>
    `<rect x="3" y="3" width="16" height="16" rx="2" fill="${fill}" stroke="${edge}" stroke-width="1.6"/>`;
  const crate = ({ body, edge }: typeof colors.crate) =>
    `${square(body, edge)}<path d="M6 16L16 6" stroke="${edge}" stroke-width="1.6"/>`;
  const things: Record<string, string> = {
    ".": `<path d="M11 7l4 4-4 4-4-4z" fill="${colors.goal}"/>`,
    $: crate(colors.crate),
    "*": crate(colors.stored),
    "!": square(colors.crate.body, colors.stuck),
    "@": `<ellipse cx="11" cy="11" rx="8" ry="5" fill="${colors.coat}"/><circle cx="11" cy="11" r="4" fill="${colors.cap}" stroke="${colors.capEdge}"/>`,
    ">": `<path d="M5 11h12m-4-4 4 4-4 4" fill="none" stroke="${colors.goal}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
  };
  const width = 22 * rows[0].length;
  const height = 22 * rows.length;
  // A wall sign adds nothing, as the sheet behind already has its colour; a space still gets a
  // floor square.
  const cell = (sign: string, x: number, y: number) =>
    sign === "#"
      ? ""
      : `<g transform="translate(${22 * x} ${22 * y})"><rect width="22" height="22" fill="${colors.floor}" stroke="${colors.seam}"/>${things[sign] ?? ""}</g>`;
  const cells = rows.flatMap((row, y) => Array.from(row, (sign, x) => cell(sign, x, y)));
  // The view is 200 units wide whatever the map, with the map in its middle, so all pictures share
  // one scale: seven columns are 154 wide, and the view starts at -23.
  return `<svg viewBox="${width / 2 - 100} -4 200 ${height + 8}"><rect width="${width}" height="${height}" rx="4" fill="${colors.wall}"/>${cells.join("")}</svg>`;
}

export const tutorial = () => MAPS.map(drawing);
