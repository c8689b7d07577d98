import type { Palette } from "./palette";
import { KIND, type PixelMap } from "./pixels";
import { VH, VW } from "./track";

const TREES = 0.32; // share of the cells beyond the wall that hold one
const CELL = 8;
const GREY = 0x010101; // one step lighter in each colour of a pixel

/** A number from 0 to below 1 for each pixel, always the same. */
function noise(x: number, y: number): number {
  const mixed = Math.imul(x, 73856093) ^ Math.imul(y, 19349663);
  const h = Math.imul(mixed ^ (mixed >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
}

/** Paints a track and the land around it, as the data of an image. */
export function paintLand(map: PixelMap, colors: Palette) {
  const pixels = new Uint32Array(VW * VH);
  for (let y = 0; y < VH; y++) paintRow(pixels, map, y, colors);
  for (let row = 0; row < VH / CELL; row++) {
    for (let column = 0; column < VW / CELL; column++) {
      if (noise(column, row + 999) < TREES) paintTree(pixels, map, column, row, colors);
    }
  }
  return new Uint8ClampedArray(pixels.buffer);
}

const isOdd = (number: number): boolean => (number & 1) === 1;

function paintRow(pixels: Uint32Array, { kinds, arcs }: PixelMap, y: number, colors: Palette) {
  for (let x = 0; x < VW; x++) {
    const pixel = y * VW + x;
    pixels[pixel] = colorAt(kinds[pixel], arcs[pixel], x, y, colors);
  }
}

function colorAt(kind: number, arc: number, x: number, y: number, colors: Palette): number {
  switch (kind) {
    case KIND.road:
      return colors.road + GREY * Math.round((noise(x, y) - 0.5) * 10);
    case KIND.start:
      return isOdd((x >> 1) + (y >> 1)) ? colors.lineW : colors.lineB;
    case KIND.kerb:
      return isOdd(Math.floor(arc / 4)) ? colors.kerbR : colors.kerbW;
    case KIND.grass:
      return isOdd((x >> 2) + (y >> 2)) ? colors.grassA : colors.grassB;
    case KIND.wall:
      return isOdd(Math.floor(arc / 3)) ? colors.wallA : colors.wallB;
    default:
      return noise(x, y) < 0.5 ? colors.out : colors.outB;
  }
}

/** Paints a round tree into a cell, but for what the wall and the track cover. */
function paintTree(
  pixels: Uint32Array,
  { kinds }: PixelMap,
  column: number,
  row: number,
  colors: Palette,
) {
  for (let dy = -2; dy <= 2; dy++) {
    for (let dx = -2; dx <= 2; dx++) {
      const isCorner = Math.abs(dx * dy) === 4;
      const pixel = ((row + 0.5) * CELL + dy) * VW + (column + 0.5) * CELL + dx;
      if (isCorner || kinds[pixel] !== KIND.out) continue;
      pixels[pixel] = dx + dy < 0 ? colors.treeHi : colors.tree;
    }
  }
}
