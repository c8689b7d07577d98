import type { TrayShape } from "../../game-kit/rules/tray";

export interface Shape extends TrayShape {
  c: [row: number, column: number][]; // squares, from the top left corner of the bounding box
  h: number; // rows
  wd: number; // columns
}

/** Makes a shape from a picture with its rows separated by spaces. */
function shape(picture: string, k: number, w = 2): Shape {
  const rows = picture.split(" ");
  const c: Shape["c"] = [];
  for (const [row, marks] of rows.entries()) {
    for (const [column, mark] of [...marks].entries()) if (mark === "#") c.push([row, column]);
  }
  return { c, w, k, h: rows.length, wd: rows[0].length };
}

/** Saved games and dailies depend on this order. */
export const SHAPES: Shape[] = [
  shape("#", 1, 1),
  shape("##", 2),
  shape("# #", 2),
  shape("###", 3),
  shape("# # #", 3),
  shape("####", 4),
  shape("# # # #", 4),
  shape("#####", 5),
  shape("# # # # #", 5),
  shape("## ##", 6),
  shape("### ### ###", 7),
  shape("#. ##", 8),
  shape("## #.", 8),
  shape("## .#", 8),
  shape(".# ##", 8),
  shape("#.. #.. ###", 9),
  shape("### #.. #..", 9),
  shape("### ..# ..#", 9),
  shape("..# ..# ###", 9),
];
