import type { Palette } from "./palette";
import { KIND, type PixelMap } from "./pixels";
import { VH, VW } from "./track";

const TREE_DENSITY = 0.32; // share of the cells beyond the wall
const CELL = 8; // px
const TILE = 40; // pixels after which the grain repeats; the picture's sides are multiples of it
const GREY = 0x010101; // makes a pixel one step lighter in red, green and blue

/** Returns a pseudo-random number from 0 to below 1, which is always the same for a pixel. */
function noise(x: number, y: number): number {
  const mixed = Math.imul(x, 73856093) ^ Math.imul(y, 19349663);
  const h = Math.imul(mixed ^ (mixed >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
}

/** Returns how much lighter each pixel of a square tile is than its surface, from -5 to 5. */
function makeGrain(): Int8Array {
  const grain = new Int8Array(TILE * TILE);
  for (let y = 0; y < TILE; y++) {
    for (let x = 0; x < TILE; x++) grain[y * TILE + x] = Math.round((noise(x, y) - 0.5) * 10);
  }
  return grain;
}

/** Returns the image data of a track and the land around it. */
export function paintLand(map: PixelMap, colors: Palette) {
  const pixels = new Uint32Array(VW * VH);
  const grain = makeGrain();
  paintGround(pixels, grain, colors);
  paintTrack(pixels, map, grain, colors);
  for (let row = 0; row < VH / CELL; row++) {
    for (let column = 0; column < VW / CELL; column++) {
      if (noise(column, row + 999) < TREE_DENSITY) paintTree(pixels, map, column, row, colors);
    }
  }
  return new Uint8ClampedArray(pixels.buffer);
}

/** Covers the picture with the land beyond the walls. */
function paintGround(pixels: Uint32Array, grain: Int8Array, { out, outB }: Palette): void {
  const band = TILE * VW;
  for (let y = 0; y < TILE; y++) {
    for (let x = 0; x < TILE; x++) pixels[y * VW + x] = grain[y * TILE + x] > 0 ? outB : out;
    for (let x = TILE; x < VW; x += TILE) pixels.copyWithin(y * VW + x, y * VW, y * VW + TILE);
  }
  for (let start = band; start < pixels.length; start += band) pixels.copyWithin(start, 0, band);
}

/** Paints everything from the road to the walls. */
function paintTrack(
  pixels: Uint32Array,
  { kinds, arcs }: PixelMap,
  grain: Int8Array,
  colors: Palette,
): void {
  for (let y = 0; y < VH; y++) {
    for (let x = 0; x < VW; x++) {
      const pixel = y * VW + x;
      switch (kinds[pixel]) {
        case KIND.out:
          break;
        case KIND.road:
          pixels[pixel] = colors.road + GREY * grain[(y % TILE) * TILE + (x % TILE)];
          break;
        case KIND.grass:
          pixels[pixel] = isOdd((x >> 2) + (y >> 2)) ? colors.grassA : colors.grassB;
          break;
        case KIND.kerb:
          pixels[pixel] = isOdd(Math.floor(arcs[pixel] / 4)) ? colors.kerbR : colors.kerbW;
          break;
        case KIND.wall:
          pixels[pixel] = isOdd(Math.floor(arcs[pixel] / 3)) ? colors.wallA : colors.wallB;
          break;
        default:
          pixels[pixel] = isOdd((x >> 1) + (y >> 1)) ? colors.lineW : colors.lineB;
      }
    }
  }
}

const isOdd = (number: number): boolean => (number & 1) === 1;

/** Paints a round tree into a cell, except where the wall or the track covers it. */
function paintTree(
  pixels: Uint32Array,
  { kinds }: PixelMap,
  column: number,
  row: number,
  { tree, treeHi }: Palette,
) {
  const middle = (row * CELL + CELL / 2) * VW + column * CELL + CELL / 2;
  for (let dy = -2; dy <= 2; dy++) {
    const reach = dy === 2 || dy === -2 ? 1 : 2; // round corners
    for (let dx = -reach; dx <= reach; dx++) {
      const pixel = middle + dy * VW + dx;
      if (kinds[pixel] === KIND.out) pixels[pixel] = dx + dy < 0 ? treeHi : tree;
    }
  }
}
