/*
 * Builds the three tutorial pictures as SVG strings: a board waiting for a tap, water running
 * through it, and a longer path with a cross. Each is a strip of cells made with the game's own
 * drawing functions.
 */
import {
  CURSOR,
  groundSvg,
  inCell,
  LIGHT_COLORS,
  pieceSvg,
  rockSvg,
  sourceSvg,
  waterSvg,
} from "./drawing";
import { E, exitOf, N, type PieceName, W } from "./pieces";

/** A piece that water has entered from each of these sides. */
const piece = (name: PieceName, ...inSides: number[]): string =>
  pieceSvg(name) +
  waterSvg(
    name,
    inSides.map((side) => [side, exitOf(name, side)]),
  );

/** A picture of two rows of four cells. */
function strip(upper: string[], lower: string[]): string {
  // The index runs on from the upper row into the lower, so `upper` needs exactly four entries,
  // with "" for an empty cell.
  const cells = [...upper, ...lower].map((drawing, cell) => inCell(cell, 4, drawing));
  return `<svg viewBox="-4 -4 408 208" style="${LIGHT_COLORS}">${groundSvg(4, 2, 4)}${cells.join("")}</svg>`;
}

export function tutorial(): string[] {
  const running = sourceSvg(E) + waterSvg("", [[0, E]]);
  return [
    strip([sourceSvg(E), piece("h"), piece("sw"), CURSOR], [rockSvg(4), "", piece("ne"), ""]),
    strip(
      [running, piece("h", W), piece("sw", W), ""],
      [rockSvg(4), "", piece("ne", N), piece("wn")],
    ),
    strip(
      [running, piece("tn", W), piece("x", W), piece("sw")],
      [piece("es"), piece("x", N, W), piece("tn"), piece("wn")],
    ),
  ];
}
