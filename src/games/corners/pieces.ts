export type Cell = [row: number, column: number];

/** A piece as it lies: its cells from row 0 and column 0 on, in reading order. */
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

/** The squares of a side's pieces. */
export const TOTAL = PIECES.flat().length;

function normalise(cells: Cell[]): Cell[] {
  const top = Math.min(...cells.map(([row]) => row));
  const left = Math.min(...cells.map(([, column]) => column));
  return cells
    .map(([row, column]): Cell => [row - top, column - left])
    .sort((a, b) => a[0] - b[0] || a[1] - b[1]);
}

const turned = (cells: Cell[]) => normalise(cells.map(([row, column]) => [column, -row]));
const mirrored = (cells: Cell[]) => normalise(cells.map(([row, column]) => [row, -column]));

const indexIn = (known: Orientation[], cells: Cell[]) =>
  known.findIndex((one) => String(one.cells) === String(cells));

function orientationsOf(piece: Cell[]): Orientation[] {
  const known: Orientation[] = [];
  for (let cells of [piece, mirrored(piece)]) {
    for (let turns = 0; turns < 4; turns++, cells = turned(cells)) {
      const [h, w] = [0, 1].map((axis) => 1 + Math.max(...cells.map((cell) => cell[axis])));
      if (indexIn(known, cells) < 0) known.push({ cells, h, w });
    }
  }
  return known;
}

/** By piece. Saved games name an orientation by its place here: never change the order. */
export const ORIENT = PIECES.map(orientationsOf);

/** The orientation after a quarter turn clockwise. */
export const rot = (p: number, o: number): number => indexIn(ORIENT[p], turned(ORIENT[p][o].cells));

/** The orientation with left and right exchanged. */
export const flip = (p: number, o: number): number =>
  indexIn(ORIENT[p], mirrored(ORIENT[p][o].cells));
