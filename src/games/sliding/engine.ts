import { withDraws } from "../../core/random";
import { fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";

/** Numbered tiles and a gap. Cells are numbered row by row. */
export interface Tray {
  n: number; // cells per side
  tiles: number[]; // by cell; 0 is the gap
  start: number[]; // the tiles as dealt
  moves: number; // tiles moved
  done: boolean;
}

export interface Slide {
  moved: { tile: number; from: number; to: number }[];
  won: boolean;
}

export function SlidingEngineFactory() {
  const SIZES = [3, 4, 5];
  const DAILY_SIZE = 4;
  const MAX_DEALS = 50;

  const solvedTiles = (n: number): number[] =>
    Array.from({ length: n * n }, (_, cell) => (cell + 1) % (n * n));

  const misplaced = (tiles: number[]): number =>
    tiles.filter((tile, cell) => tile !== 0 && tile !== cell + 1).length;

  const isSolved = (tiles: number[]): boolean => misplaced(tiles) === 0;

  function inversions(tiles: number[]): number {
    const smallerAfter = (tile: number, cell: number) =>
      tiles.slice(cell + 1).filter((later) => later !== 0 && later < tile).length;
    return tiles.reduce((sum, tile, cell) => sum + smallerAfter(tile, cell), 0);
  }

  function solvable(tiles: number[], n: number): boolean {
    if (n % 2 === 1) return inversions(tiles) % 2 === 0;
    const rowFromBottom = n - Math.floor(tiles.indexOf(0) / n);
    return (inversions(tiles) + rowFromBottom) % 2 === 1;
  }

  const valid = (tiles: unknown, n: number): tiles is number[] =>
    SIZES.includes(n) && isWholes(tiles, n * n, 0, n * n - 1) && new Set(tiles).size === n * n;

  /** A lower bound for the number of moves still needed. */
  function distance(tiles: number[], n: number): number {
    const apart = (a: number, b: number) =>
      Math.abs((a % n) - (b % n)) + Math.abs(Math.floor(a / n) - Math.floor(b / n));
    return tiles.reduce((sum, tile, cell) => (tile ? sum + apart(cell, tile - 1) : sum), 0);
  }

  /** Shuffles the tiles. Half of all shuffles can't be solved; swapping two tiles fixes those. */
  function deal(n: number, random: () => number): number[] {
    const tiles = withDraws(random).shuffle(solvedTiles(n));
    if (solvable(tiles, n)) return tiles;
    const [a, b] = [0, 1, 2].filter((cell) => tiles[cell] !== 0);
    [tiles[a], tiles[b]] = [tiles[b], tiles[a]];
    return tiles;
  }

  function make(n: number, random: () => number): Tray {
    const least = Math.ceil((n * n - 1) * 0.6);
    let tiles = deal(n, random);
    for (let deals = 1; deals < MAX_DEALS && misplaced(tiles) < least; deals++) {
      tiles = deal(n, random);
    }
    return { n, tiles, start: tiles.slice(), moves: 0, done: false };
  }

  /** The cells whose tiles slide when one is tapped, nearest to the gap first; none if none can. */
  function line(tiles: number[], n: number, cell: number): number[] {
    const gap = tiles.indexOf(0);
    const isInRow = Math.floor(cell / n) === Math.floor(gap / n);
    if (!tiles[cell] || (!isInRow && cell % n !== gap % n)) return [];
    const stride = Math.sign(cell - gap) * (isInRow ? 1 : n);
    return Array.from({ length: (cell - gap) / stride }, (_, i) => gap + (i + 1) * stride);
  }

  function tap(tray: Tray, cell: number): Slide {
    const { tiles, n } = tray;
    if (tray.done) return { moved: [], won: false };
    const moved = line(tiles, n, cell).map((from) => {
      const tile = tiles[from];
      const to = tiles.indexOf(0);
      tiles[to] = tile;
      tiles[from] = 0;
      return { tile, from, to };
    });
    tray.moves += moved.length;
    tray.done = isSolved(tiles);
    return { moved, won: tray.done };
  }

  /** Moves a tile into the gap: 0 up, 1 right, 2 down, 3 left. Does nothing if there is no tile. */
  const step = (tray: Tray, direction: number): Slide =>
    tap(tray, tray.tiles.indexOf(0) + [tray.n, -1, -tray.n, 1][direction]);

  /** Restores a saved tray. Returns null if it is damaged. */
  function restore(saved: unknown): Tray | null {
    const { n, tiles, start, moves } = fieldsOf(saved) ?? {};
    if (!isWhole(n, 0) || !valid(tiles, n) || !valid(start, n) || !isWhole(moves, 0)) return null;
    if (!solvable(tiles, n) || !solvable(start, n)) return null;
    return { n, tiles: tiles.slice(), start: start.slice(), moves, done: isSolved(tiles) };
  }

  return {
    SIZES,
    DAILY_SIZE,
    solvedTiles,
    isSolved,
    inversions,
    solvable,
    valid,
    misplaced,
    distance,
    make,
    line,
    tap,
    step,
    restore,
  };
}
