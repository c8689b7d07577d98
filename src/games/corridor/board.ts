export const N = 9; // cells per side
export const WALLS = 10; // per seat
export const START = [76, 4];

/** The cells with flags in each variant. */
export const FLAGS = { none: [], edge: [36], centre: [40], both: [36, 40] };
export type Flag = keyof typeof FLAGS;
export const FLAG_KEYS = Object.keys(FLAGS) as Flag[];

/**
 * `h`: below the cell at row `r`, column `c` and the cell to its right. `v`: to the right of that
 * cell and the cell below it.
 */
export interface Wall {
  o: "h" | "v";
  r: number;
  c: number;
}

export type Move = { t: "m"; to: number } | ({ t: "w" } & Wall);

/** What the paths across the board depend on. */
export interface Ground {
  pos: number[]; // the cell of each seat's pawn
  walls: Wall[];
  flags: number[];
}

export interface CorridorState extends Ground {
  left: number[]; // walls left, by seat
  turn: number;
  winner: number; // -1 during the game, 2 for a draw
  plies: number;
  flag: Flag;
}

export const rc = (cell: number): [number, number] => [Math.floor(cell / N), cell % N];

/** The cell at a row and column, or -1 off the board. */
export const at = (r: number, c: number): number =>
  r < 0 || r >= N || c < 0 || c >= N ? -1 : r * N + c;

/** Every search tries the directions in this order. */
export const UP = 0;
export const DOWN = 1;
export const LEFT = 2;
export const RIGHT = 3;
export const DIRS = [UP, DOWN, LEFT, RIGHT];

const NEIGHBOURS = Array.from({ length: N * N }, (_, cell) => {
  const [r, c] = rc(cell);
  return [at(r - 1, c), at(r + 1, c), at(r, c - 1), at(r, c + 1)];
});

/** The blocked passages: by cell, one bit per direction. */
export type Closed = Uint8Array;

export function blockedSet(walls: Wall[]): Closed {
  const closed = new Uint8Array(N * N);
  for (const { o, r, c } of walls) {
    const [away, back] = o === "h" ? [DOWN, UP] : [RIGHT, LEFT];
    for (const cell of [at(r, c), o === "h" ? at(r, c + 1) : at(r + 1, c)]) {
      closed[cell] |= 1 << away;
      closed[NEIGHBOURS[cell][away]] |= 1 << back;
    }
  }
  return closed;
}

/** The neighbouring cell in a direction, or -1 if a wall or the board's edge is in between. */
export const across = (closed: Closed, cell: number, direction: number): number =>
  closed[cell] & (1 << direction) ? -1 : NEIGHBOURS[cell][direction];

/** Whether a wall would cross or overlap one of `walls`. */
export const clashes = (walls: Wall[], wall: Wall): boolean =>
  walls.some(({ o, r, c }) => {
    const rows = Math.abs(r - wall.r);
    const columns = Math.abs(c - wall.c);
    if (o !== wall.o) return rows === 0 && columns === 0;
    return o === "h" ? rows === 0 && columns <= 1 : columns === 0 && rows <= 1;
  });
