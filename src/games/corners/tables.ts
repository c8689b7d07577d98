export type Cell = [row: number, column: number];

/** A piece in one orientation: its cells in reading order, counted from row 0 and column 0. */
export interface Orientation {
  cells: Cell[];
  h: number;
  w: number;
}

const PICTURES = `
  # ## ### #./##
  #### #./#./## ###/.#. .##/##. ##/##
  .##/##./.#. ##### #./#./#./## .#/.#/##/#. ##/##/#. ###/.#./.#.
  #.#/### #../#../### #../##./.## .#./###/.#. .#/##/.#/.# ##./.#./.##`;

/** Every shape of one to five squares. */
export const PIECES: Cell[][] = PICTURES.trim()
  .split(/\s+/)
  .map((picture) =>
    picture
      .split("/")
      .flatMap((line, row) =>
        Array.from(line).flatMap((sign, column): Cell[] => (sign === "#" ? [[row, column]] : [])),
      ),
  );

function normalise(cells: Cell[]): Cell[] {
  const top = Math.min(...cells.map((cell) => cell[0]));
  const left = Math.min(...cells.map((cell) => cell[1]));
  return cells
    .map((cell): Cell => [cell[0] - top, cell[1] - left])
    .sort((a, b) => a[0] - b[0] || a[1] - b[1]);
}

const turned = (cells: Cell[]) => normalise(cells.map((cell) => [cell[1], -cell[0]]));
const mirrored = (cells: Cell[]) => normalise(cells.map((cell) => [cell[0], -cell[1]]));

const indexIn = (known: Orientation[], cells: Cell[]) =>
  known.findIndex((one) => String(one.cells) === String(cells));

function orientationsOf(piece: Cell[]): Orientation[] {
  const known = new Map<string, Orientation>();
  for (let cells of [piece, mirrored(piece)]) {
    // once a turn leads to a known orientation, all further turns do too
    for (let name = String(cells); !known.has(name); name = String(cells)) {
      const h = 1 + Math.max(...cells.map((cell) => cell[0]));
      const w = 1 + Math.max(...cells.map((cell) => cell[1]));
      known.set(name, { cells, h, w });
      cells = turned(cells);
    }
  }
  return [...known.values()];
}

/** By piece. Saved games refer to an orientation by its index here, so never change the order. */
export const ORIENT = PIECES.map(orientationsOf);

/** By piece and orientation: the orientation after a quarter turn clockwise. */
export const TURNED = ORIENT.map((all) => all.map(({ cells }) => indexIn(all, turned(cells))));

/** By piece and orientation: the orientation mirrored left to right. */
export const MIRRORED = ORIENT.map((all) => all.map(({ cells }) => indexIn(all, mirrored(cells))));
