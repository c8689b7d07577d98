import type { Palette } from "./palette";
import { KIND, type PixelMap } from "./pixels";
import { VH, VW } from "./track";

const TREES = 0.32; // share of the cells beyond the wall that hold one
const CELL = 8;

/** A number from 0 to below 1 for each pixel, always the same. */
function noise(x: number, y: number): number {
  const mixed = Math.imul(x, 73856093) ^ Math.imul(y, 19349663);
  const h = Math.imul(mixed ^ (mixed >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
}

/** Paints a track and the land around it, as the data of an image. */
export function paintLand({ kinds, arcs }: PixelMap, colors: Palette) {
  const data = new Uint8ClampedArray(4 * VW * VH);
  let pixel = 0;
  for (let y = 0; y < VH; y++) {
    for (let x = 0; x < VW; x++, pixel++) {
      const color = colorAt(kinds[pixel], arcs[pixel], x, y, colors);
      const change = kinds[pixel] === KIND.road ? Math.round((noise(x, y) - 0.5) * 10) : 0;
      data[4 * pixel] = color[0] + change;
      data[4 * pixel + 1] = color[1] + change;
      data[4 * pixel + 2] = color[2] + change;
      data[4 * pixel + 3] = 255;
    }
  }
  return data;
}

const isOdd = (number: number): boolean => (number & 1) === 1;

function colorAt(kind: number, arc: number, x: number, y: number, colors: Palette) {
  switch (kind) {
    case KIND.road:
      return colors.road;
    case KIND.start:
      return isOdd((x >> 1) + (y >> 1)) ? colors.lineW : colors.lineB;
    case KIND.kerb:
      return isOdd(Math.floor(arc / 4)) ? colors.kerbR : colors.kerbW;
    case KIND.grass:
      return isOdd((x >> 2) + (y >> 2)) ? colors.grassA : colors.grassB;
    case KIND.wall:
      return isOdd(Math.floor(arc / 3)) ? colors.wallA : colors.wallB;
    default:
      return treeAt(x, y, colors) ?? (noise(x, y) < 0.5 ? colors.out : colors.outB);
  }
}

function treeAt(x: number, y: number, colors: Palette) {
  const column = Math.floor(x / CELL);
  const row = Math.floor(y / CELL);
  const dx = x - column * CELL - CELL / 2;
  const dy = y - row * CELL - CELL / 2;
  if (dx * dx + dy * dy >= 8 || noise(column, row + 999) >= TREES) return null;
  return dx + dy < 0 ? colors.treeHi : colors.tree;
}
