/*
 * Paints domino tiles, the ghosts that mark possible places, and a whole finished hand onto a
 * canvas. Rects arrive in table units, where half a tile is one unit, and a `Fit` turns them into
 * pixels: `u` is the scale, `ox` and `oy` the offset. The live table calls the tile and ghost
 * painters frame by frame with its own fit, while `paintHand` works out layout and fit itself for
 * an image of a given size.
 */
import { Tavrin } from "../../core/tavrin";
import type { Size } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { paintPips } from "../../game-kit/boards/pips";
import { fillRounded, type Pen } from "../../game-kit/boards/shapes";
import type { DominoesEngine } from "./engine";
import { type Fit, fitPlaces, roomFor } from "./fit";
import type { Hand } from "./hand";
import type { TileRect } from "./layout";

export const FELT = "#2F6B57";
const GLOW = "rgba(255, 214, 102, .55)";
const POINTER = "#FFD666";

/** The colours of a tile, the same in both themes. */
export interface Ink {
  ivory: string;
  edge: string;
  pip: string;
}

/**
 * A colour falls back to the built-in value when its variable gives nothing. The table calls this
 * once per frame and hands the result to every `paintTile`, so the variables aren't looked up for
 * each tile.
 */
export function readInk(): Ink {
  const read = colorReader();
  return {
    ivory: read("--dm-ivory") || "#FBF5E6",
    edge: read("--dm-edge") || "#3A3128",
    pip: read("--dm-pip") || "#231E19",
  };
}

/** Converts a place from table units to pixels. */
const pixels = ({ x, y, w, h }: TileRect, { u, ox, oy }: Fit) => ({
  x: ox + x * u,
  y: oy + y * u,
  width: w * u,
  height: h * u,
});

export function paintTile(pen: Pen, ink: Ink, rect: TileRect, fit: Fit): void {
  const { u } = fit;
  const { x, y, width, height } = pixels(rect, fit);
  const gap = 0.04 * u; // between neighbours
  const face = [width - 2 * gap, height - 2 * gap, 0.16 * u] as const;
  const isLying = rect.w > rect.h;
  fillRounded(pen, "rgba(0,0,0,.28)", x + gap + 0.05 * u, y + gap + 0.08 * u, ...face);
  fillRounded(pen, ink.ivory, x + gap, y + gap, ...face);
  pen.strokeStyle = ink.edge;
  pen.lineWidth = Math.max(1, 0.04 * u);
  // Strokes the outline that `fillRounded` has just left as the current path, so no other path may
  // be started in between.
  pen.stroke();
  pen.beginPath();
  if (isLying) {
    pen.moveTo(x + u, y + 0.2 * u);
    pen.lineTo(x + u, y + 0.8 * u);
  } else {
    pen.moveTo(x + 0.2 * u, y + u);
    pen.lineTo(x + 0.8 * u, y + u);
  }
  pen.stroke();
  pen.fillStyle = ink.pip;
  const half = { step: 0.25 * u, radius: 0.085 * u };
  paintPips(pen, rect.a, { x: x + u / 2, y: y + u / 2, ...half });
  // Measuring from the far corner works both ways round: a lying tile of 2 by 1 gets this centre
  // at (1.5u, 0.5u), an upright one at (0.5u, 1.5u).
  paintPips(pen, rect.b, { x: x + width - u / 2, y: y + height - u / 2, ...half });
}

/** Highlights a place where the lifted tile may go. `isPointed`: it is selected with the keyboard. */
export function paintGhost(pen: Pen, rect: TileRect, fit: Fit, isPointed: boolean): void {
  const { u } = fit;
  const { x, y, width, height } = pixels(rect, fit);
  const gap = 0.04 * u;
  fillRounded(pen, GLOW, x + gap, y + gap, width - 2 * gap, height - 2 * gap, 0.16 * u);
  pen.strokeStyle = "#FFF";
  pen.lineWidth = Math.max(2, 0.06 * u);
  pen.setLineDash([0.16 * u, 0.12 * u]);
  pen.stroke();
  // Without this reset, the pointer frame below and the outlines of tiles painted later would be
  // dashed too.
  pen.setLineDash([]);
  if (!isPointed) return;
  Tavrin.rrect(pen, x - 3, y - 3, width + 6, height + 6, 0.2 * u);
  pen.strokeStyle = POINTER;
  pen.lineWidth = 3;
  pen.stroke();
}

/** Paints the final position of a hand for the share card. */
export function paintHand(pen: Pen, engine: DominoesEngine, H: Hand, size: Size): void {
  const { tiles } = engine.layout(H, roomFor(size));
  const fit = fitPlaces(tiles, size);
  const ink = readInk();
  pen.fillStyle = FELT;
  pen.fillRect(0, 0, size.width, size.height);
  for (const rect of tiles) paintTile(pen, ink, rect, fit);
}
