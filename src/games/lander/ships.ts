import type { Palette } from "./palette";

/** One piece of a ship's drawing: a path in metres, from the ship's centre, with y upwards. */
export interface Piece {
  path: string;
  fill?: keyof Palette;
  stroke?: keyof Palette;
  width: number; // of the stroke
}

const plain = (fill: keyof Palette, path: string): Piece => ({ path, fill, width: 0 });
const solid = (fill: keyof Palette, path: string): Piece => ({
  path,
  fill,
  stroke: "line",
  width: 0.1,
});
const struts = (path: string, width = 0.2): Piece => ({ path, stroke: "leg", width });

const box = (x: number, y: number, w: number, h: number) => `M${x} ${y}h${w}v${h}h${-w}z`;

const oval = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 0 0 ${2 * rx} 0a${rx} ${ry} 0 0 0 ${-2 * rx} 0z`;

/** A shape centred on the ship's axis, from the width w0 at height y0 to the width w1 at y1. */
const cone = (w0: number, y0: number, w1: number, y1: number) =>
  `M${-w0 / 2} ${y0}H${w0 / 2}L${w1 / 2} ${y1}H${-w1 / 2}z`;

/** The looks to choose from: classic, rocket, saucer, capsule. Pieces are listed back to front. */
export const SHIPS: Piece[][] = [
  [
    struts("M-1.2 0L-1.75-1.55L-.8-.7M1.2 0L1.75-1.55L.8-.7M-1.35-1.5H-2.2M1.35-1.5H2.2"),
    solid("leg", cone(0.6, -0.7, 1.1, -1.15)),
    solid("foil", box(-1.3, -0.75, 2.6, 1.05)),
    plain("foilDk", box(-0.65, -0.7, 0.25, 0.95) + box(0.4, -0.7, 0.25, 0.95)),
    solid("leg", box(-1.5, 0.7, 0.4, 0.5) + box(1.1, 0.7, 0.4, 0.5)),
    struts("M.45 1.6L.85 2.35", 0.12),
    plain("lamp", oval(0.85, 2.35, 0.2)),
    solid("body", "M-.85 .3H.85L1.2 1L.7 1.7H-.7L-1.2 1z"),
    solid("glass", oval(0, 1.05, 0.55, 0.42)),
    plain("star", oval(-0.2, 1.18, 0.14, 0.1)),
  ],
  [
    solid("bad", "M-.5 .5L-1.5-.7V-1.5L-.5-.7zM.5 .5L1.5-.7V-1.5L.5-.7z"),
    solid("leg", cone(0.7, -0.9, 1.1, -1.3)),
    solid("body", "M-.65-.9V1Q-.65 2.2 0 3Q.65 2.2 .65 1V-.9z"),
    solid("bad", "M-.57 1.8Q-.42 2.48 0 3Q.42 2.48 .57 1.8z"),
    solid("glass", oval(0, 0.95, 0.34)),
    plain("foil", box(-0.6, -0.35, 1.2, 0.3)),
  ],
  [
    struts("M-.9-.1L-1.5-1.5M.9-.1L1.5-1.5M0-.1V-1.5M-1.1-1.5H-1.9M1.1-1.5H1.9M-.4-1.5H.4"),
    solid("glass", "M-.85 .55a.85 .9 0 0 0 1.7 0z"),
    solid("body", oval(0, 0.2, 2, 0.65)),
    plain("lamp", [-1.3, -0.65, 0, 0.65, 1.3].map((x) => oval(x, 0.33, 0.17)).join("")),
    solid("foil", oval(0, -0.1, 0.7, 0.25)),
  ],
  [
    struts("M-.9-.3L-1.6-1.5M.9-.3L1.6-1.5M-1.25-1.5H-2M1.25-1.5H2"),
    solid("leg", cone(0.8, -0.5, 1.2, -1)),
    solid("bit", box(-1.1, -0.5, 2.2, 0.5)),
    solid("body", cone(2.2, 0, 1.1, 2)),
    solid("glass", oval(0, 0.95, 0.4)),
    plain("bad", cone(2.05, 0.2, 2, 0.32)),
    solid("foil", "M-.55 2a.55 .55 0 0 1 1.1 0z"),
  ],
];

/** The height at which each look's flame starts. */
export const SHIP_FLAME = [-1.15, -1.3, -0.35, -1];
