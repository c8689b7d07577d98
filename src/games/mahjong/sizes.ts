import { clamp } from "../../core/random";
import type { Size } from "../../game-kit/boards/canvas";
import type { MahjongEngine } from "./engine";

const HEIGHT_RATIO = 1.3; // a tile's height divided by its width
/** Space around the tiles for the ring of a selected one, in px. */
export const RIM = 4;

const depthOf = (tw: number) => Math.max(3, Math.round(0.14 * tw));

/** The side of a tile, as box shadows so close together that they look solid. */
export function sideOf(depth: number): string {
  const count = Math.ceil(depth / 2);
  const steps = Array.from({ length: count }, (_, i) => `${((i + 1) * depth) / count}px`);
  return [
    ...steps.map((step) => `${step} ${step} var(--mj-edge)`),
    ...steps.map((step) => `${step} ${step} 0 1px var(--mj-line)`),
  ].join();
}

/**
 * Makes the tiles as large as possible, so that those on the table just fit into a room. Returns, in
 * px, the size of a tile's cell, the step from layer to layer, and the size of the whole board.
 */
export function sizeBoard(bounds: ReturnType<MahjongEngine["bounds"]>, room: Size) {
  const cols = (bounds.maxX - bounds.minX) / 2 + 1;
  const rows = (bounds.maxY - bounds.minY) / 2 + 1;

  function sized(tw: number) {
    const th = Math.round(HEIGHT_RATIO * tw);
    const depth = depthOf(tw);
    const more = (bounds.maxZ + 1) * depth + 2 * RIM;
    const width = cols * tw + more;
    const height = rows * th + more;
    return { tw, th, depth, width, height };
  }

  let size = sized(clamp(Math.floor(room.width / cols), 17, 110));
  while (size.tw > 17 && (size.width > room.width || size.height > room.height)) {
    size = sized(size.tw - 1);
  }
  return size;
}
