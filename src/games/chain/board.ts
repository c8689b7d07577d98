export const SIZES = [
  { id: "small", cols: 5, rows: 7 },
  { id: "large", cols: 6, rows: 9 },
] as const;

export type SizeId = (typeof SIZES)[number]["id"];

/** The orbs on a board, row by row. */
export interface Orbs {
  owner: number[]; // a colour, from 1; 0 for an empty cell
  orbs: number[];
}

export interface Board extends Orbs {
  cols: number;
  rows: number;
}

export interface ChainState extends Board {
  players: number;
  turn: number; // a colour; after the end, the winner's
  moves: number;
  out: boolean[]; // by colour: whether it has been knocked out
  winner: number; // 0 while the game is running
}

/** The cells that burst together, and the board afterwards. */
export interface Wave extends Orbs {
  burst: number[];
}

const cache: number[][][][] = [];

function listNeighbours(cols: number, rows: number): number[][] {
  return Array.from({ length: cols * rows }, (_, cell) =>
    [
      cell - cols,
      cell + cols,
      cell % cols > 0 ? cell - 1 : -1,
      (cell + 1) % cols > 0 ? cell + 1 : -1,
    ].filter((next) => next >= 0 && next < cols * rows),
  );
}

/**
 * Returns each cell's neighbours: above, below, left, right. A cell bursts when it has as many orbs
 * as neighbours.
 */
export function neighbours(cols: number, rows: number): number[][] {
  cache[cols] ??= [];
  cache[cols][rows] ??= listNeighbours(cols, rows);
  return cache[cols][rows];
}

export const newGame = (cols: number, rows: number, players: number): ChainState => ({
  cols,
  rows,
  players,
  owner: new Array(cols * rows).fill(0),
  orbs: new Array(cols * rows).fill(0),
  turn: 1,
  moves: 0,
  out: new Array(players + 1).fill(false),
  winner: 0,
});

export const copy = (state: ChainState): ChainState => ({
  ...state,
  owner: state.owner.slice(),
  orbs: state.orbs.slice(),
  out: state.out.slice(),
});

export const legal = ({ winner, owner, turn }: ChainState, cell: number): boolean =>
  !winner && (owner[cell] === 0 || owner[cell] === turn);

export const legalMoves = (state: ChainState): number[] =>
  state.owner.map((_, cell) => cell).filter((cell) => legal(state, cell));
