/** The top left corner of a tile, in half tiles, and its layer; 0 is the ground floor. */
export type Place = [x: number, y: number, z: number];

export const LAYOUT_NAMES = ["small", "medium", "turtle"] as const;
export type Layout = (typeof LAYOUT_NAMES)[number];

const rect = (cols: number, rows: number, x: number, y: number, z: number): Place[] =>
  Array.from({ length: cols * rows }, (_, i) => [
    x + 2 * (i % cols),
    y + 2 * Math.floor(i / cols),
    z,
  ]);

/** Tiles are identified by their index here, so saved games and dailies depend on the order. */
export const LAYOUTS: Record<Layout, Place[]> = {
  small: [...rect(8, 6, 0, 0, 0), ...rect(6, 3, 2, 2, 1), ...rect(2, 3, 6, 2, 2)],
  medium: [...rect(8, 8, 0, 0, 0), ...rect(6, 6, 2, 2, 1), ...rect(4, 2, 4, 6, 2)],
  turtle: [
    ...[12, 8, 10, 12, 12, 10, 8, 12].flatMap((tiles, row) =>
      rect(tiles, 1, 14 - tiles, 2 * row, 0),
    ),
    [0, 7, 0],
    [26, 7, 0],
    [28, 7, 0],
    ...rect(6, 6, 8, 2, 1),
    ...rect(4, 4, 10, 4, 2),
    ...rect(2, 2, 12, 6, 3),
    [13, 7, 4],
  ],
};

/** The places whose tiles can block the tile on a place. */
interface Blockers {
  above: number[];
  left: number[];
  right: number[];
}

const known = new WeakMap<Place[], Blockers[]>();

function blockersOf(places: Place[]): Blockers[] {
  const all = places.map((): Blockers => ({ above: [], left: [], right: [] }));
  places.forEach(([x, y, z], i) => {
    for (let j = 0; j < places.length; j++) {
      const other = places[j];
      if (Math.abs(other[1] - y) >= 2) continue;
      const dx = other[0] - x;
      if (other[2] === z + 1 && Math.abs(dx) < 2) all[i].above.push(j);
      if (other[2] === z && Math.abs(dx) === 2) all[i][dx < 0 ? "left" : "right"].push(j);
    }
  });
  known.set(places, all);
  return all;
}

/** Whether nothing is on top of a place, and its left or right side is open. */
export function freeIn(places: Place[], present: boolean[], i: number): boolean {
  const { above, left, right } = (known.get(places) ?? blockersOf(places))[i];
  const isPresent = (place: number) => present[place];
  return !above.some(isPresent) && !(left.some(isPresent) && right.some(isPresent));
}
