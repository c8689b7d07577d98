import type { Point, Size } from "../../game-kit/boards/canvas";
import { distance, NB, px, SEA } from "./grid";
import { cellsByRegion, centers } from "./map";
import type { War } from "./rules";

const TAP_REACH = 1.05; // how far from a cell's centre a tap counts, in grid units
const HALF_CELL = Math.sqrt(3) / 2; // half of a cell's width
// what eight dice and their number need above and below a region's centre, in grid units
const SPACE_ABOVE = 2.6;
const SPACE_BELOW = 1.8;

/** A map fitted into a room, with the paths it is drawn from. */
export interface Layout {
  room: Size;
  unit: number; // a hexagon's side, in the room's units
  cells: Point[][]; // for each region, the centres of its hexagons
  middles: Point[]; // for each region, where its dice are
  /** Adds a region's ground to a path, slightly enlarged so that no seams show between regions. */
  addGround(path: Path2D, region: number): void;
  /** The outline of a region and of any holes in it. */
  outline(region: number): Path2D;
  coast: Path2D;
  borders: Path2D; // between two regions
  /** The region at a point; -1 for the sea. */
  regionAt(point: Point): number;
}

/** The corners of a hexagon of size 1, clockwise from the top and back to it. */
const CORNERS = [0, 1, 2, 3, 4, 5, 6].map((k): Point => {
  const angle = ((60 * k - 90) * Math.PI) / 180;
  return { x: Math.cos(angle), y: Math.sin(angle) };
});

/** Centres the land and its dice in a room, as large as they fit. */
export function layOut(S: War, { width, height }: Size): Layout {
  const regions = cellsByRegion(S);
  const land = regions.flat();
  const spots = centers(S);
  const heights = spots.map((cell) => px(cell)[1]);
  const places = land.map(px);
  const across = places.map((at) => at[0]);
  const down = places.map((at) => at[1]);
  const left = Math.min(...across) - HALF_CELL;
  const right = Math.max(...across) + HALF_CELL;
  const top = Math.min(Math.min(...down) - 1, Math.min(...heights) - SPACE_ABOVE);
  const bottom = Math.max(Math.max(...down) + 1, Math.max(...heights) + SPACE_BELOW);
  const rim = 0.02 * Math.min(width, height);
  const unit = Math.min((width - 2 * rim) / (right - left), (height - 2 * rim) / (bottom - top));
  const origin = {
    x: (width - unit * (left + right)) / 2,
    y: (height - unit * (top + bottom)) / 2,
  };
  const middles: Point[] = []; // by cell
  land.forEach((cell, i) => {
    middles[cell] = { x: origin.x + unit * across[i], y: origin.y + unit * down[i] };
  });

  function toCorner(path: Path2D, cell: number, k: number, isFirst = false, size = unit): void {
    const x = middles[cell].x + size * CORNERS[k].x;
    const y = middles[cell].y + size * CORNERS[k].y;
    if (isFirst) path.moveTo(x, y);
    else path.lineTo(x, y);
  }

  function addGround(path: Path2D, region: number): void {
    for (const cell of regions[region]) {
      for (let k = 0; k < 6; k++) toCorner(path, cell, k, k === 0, 1.03 * unit);
    }
  }

  /** Traces each outline without a break, so that dashes are spaced evenly. */
  function outline(region: number): Path2D {
    const path = new Path2D();
    const isInside = (cell: number) => S.cells[cell] === region;
    const walked = new Set<number>(); // sides already traced, as 6 * cell + k
    for (const start of regions[region]) {
      for (let first = 0; first < 6; first++) {
        if (isInside(NB[start][first]) || walked.has(6 * start + first)) continue;
        let cell = start;
        let k = first;
        toCorner(path, cell, k, true);
        while (!walked.has(6 * cell + k)) {
          walked.add(6 * cell + k);
          toCorner(path, cell, k + 1);
          // continues along this cell, or along the region's next cell if there is one
          const next = NB[cell][(k + 1) % 6];
          [cell, k] = isInside(next) ? [next, (k + 5) % 6] : [cell, (k + 1) % 6];
        }
        path.closePath();
      }
    }
    return path;
  }

  const coast = new Path2D();
  const borders = new Path2D();
  for (const cell of land) {
    for (let k = 0; k < 6; k++) {
      const other = S.cells[NB[cell][k]] ?? SEA;
      if (other !== SEA && other <= S.cells[cell]) continue; // adds each border only once
      const line = other === SEA ? coast : borders;
      toCorner(line, cell, k, true);
      toCorner(line, cell, k + 1);
    }
  }

  return {
    room: { width, height },
    unit,
    cells: regions.map((region) => region.map((cell) => middles[cell])),
    middles: spots.map((cell) => middles[cell]),
    addGround,
    outline,
    coast,
    borders,
    regionAt({ x, y }) {
      let nearest = -1;
      let least = TAP_REACH * unit;
      for (const cell of land) {
        const away = distance([middles[cell].x, middles[cell].y], [x, y]);
        if (away < least) [nearest, least] = [cell, away];
      }
      return nearest < 0 ? -1 : S.cells[nearest];
    },
  };
}

/**
 * The region that an arrow key leads to: a near one, at most about 45 degrees off the direction, or
 * the same one if there is none. With a wider angle, some maps have regions that can't be reached.
 */
export function regionToward(
  { middles }: Pick<Layout, "middles">,
  region: number,
  [right, down]: number[],
): number {
  const from = middles[region];
  let best = region;
  let lowest = Number.POSITIVE_INFINITY;
  middles.forEach(({ x, y }, other) => {
    if (other === region) return;
    const dx = x - from.x;
    const dy = y - from.y;
    const away = distance([dx, dy], [0, 0]);
    const along = (dx * right + dy * down) / away; // 1 straight ahead
    const score = away * (2 - along);
    if (along >= 0.7 && score < lowest) [best, lowest] = [other, score];
  });
  return best;
}
