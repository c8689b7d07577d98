import { DX, DY } from "../../game-kit/rules/compass";

export interface Arrow {
  d: number; // the direction it leaves in: 0 up, 1 right, 2 down, 3 left
  c: number[]; // its cells, head first
}

/** Cells are numbered row by row. */
export interface Field {
  w: number;
  h: number;
  hole: number[] | null; // 1 for each cell that is missing, which never blocks an arrow
}

/** A level in play. */
export interface Board extends Field {
  level: number;
  arrows: Arrow[];
  order: number[]; // an order in which all arrows can leave
  gone: boolean[];
  struck: boolean[]; // whether it has cost a heart and is still there
  hearts: number;
  hint: number; // the arrow that a hint shows, or -1
  strikes: number; // hearts lost since the last restart
  hints: number; // spent on the level, including before restarts
  cont: boolean; // whether the level's only extra heart has been used
  done: boolean;
  over: boolean; // out of hearts
}

export const MAX_W = 12;
export const MAX_H = 18;
export const HEARTS = 3;

export const spotOf = ({ w }: Field, cell: number) => ({ x: cell % w, y: Math.floor(cell / w) });

/** The cell `steps` away in a direction; -1 off the board. */
export function stepFrom({ w, h }: Field, cell: number, direction: number, steps = 1): number {
  const x = (cell % w) + DX[direction] * steps;
  const y = Math.floor(cell / w) + DY[direction] * steps;
  return x >= 0 && y >= 0 && x < w && y < h ? y * w + x : -1;
}

/** The number of cells between a cell and the edge, including holes. */
export function roomAhead(field: Field, cell: number, direction: number): number {
  const { x, y } = spotOf(field, cell);
  return [y, field.w - 1 - x, field.h - 1 - y, x][direction];
}

export const playable = ({ w, h, hole }: Field): number[] =>
  Array.from({ length: w * h }, (_, cell) => cell).filter((cell) => !hole?.[cell]);

/** The way out for a head: the cells in front of it, nearest first, without holes. */
export function line(field: Field, head: number, direction: number): number[] {
  const cells: number[] = [];
  for (
    let cell = stepFrom(field, head, direction);
    cell >= 0;
    cell = stepFrom(field, cell, direction)
  ) {
    if (!field.hole?.[cell]) cells.push(cell);
  }
  return cells;
}

export const ray = (board: Board, a: number): number[] =>
  line(board, board.arrows[a].c[0], board.arrows[a].d);

export const bent = ({ c }: Arrow): boolean =>
  c.some((cell, i) => i > 0 && cell - c[i - 1] !== c[1] - c[0]);

/** For every cell, the arrow that is still on it, or -1. */
function grid({ w, h, arrows, gone }: Board): number[] {
  const owners = new Array<number>(w * h).fill(-1);
  arrows.forEach(({ c }, a) => {
    if (!gone[a]) for (const cell of c) owners[cell] = a;
  });
  return owners;
}

/** The first other arrow in an arrow's way; -1 for none. */
export const blocker = (board: Board, a: number, owners = grid(board)): number =>
  ray(board, a)
    .map((cell) => owners[cell])
    .find((owner) => owner >= 0 && owner !== a) ?? -1;

export const isFree = (board: Board, a: number, owners = grid(board)): boolean =>
  !board.gone[a] && blocker(board, a, owners) < 0;

export function freeArrows(board: Board): number[] {
  const owners = grid(board);
  return [...board.arrows.keys()].filter((a) => isFree(board, a, owners));
}

export const left = ({ gone }: Board): number => gone.filter((is) => !is).length;

/**
 * Finds an order in which all arrows can leave; null if there is none. Removing an arrow never blocks
 * another one, so it can always take the first free arrow.
 */
function findOrder(full: Board): number[] | null {
  const board = { ...full, gone: full.gone.slice() };
  const owners = grid(board);
  const order: number[] = [];
  while (order.length < board.arrows.length) {
    const free = board.arrows.findIndex((_, a) => isFree(board, a, owners));
    if (free < 0) return null;
    for (const cell of board.arrows[free].c) owners[cell] = -1;
    board.gone[free] = true;
    order.push(free);
  }
  return order;
}

/** What a restart resets. */
export const atStart = (arrows: Arrow[]) => ({
  gone: arrows.map(() => false),
  struck: arrows.map(() => false),
  hearts: HEARTS,
  hint: -1,
  strikes: 0,
  done: false,
  over: false,
});

/** Makes a board; null if it can't be emptied. */
export function make(
  w: number,
  h: number,
  hole: Field["hole"],
  arrows: Arrow[],
  level = 1,
): Board | null {
  const board = {
    level: level || 1,
    w,
    h,
    hole,
    arrows,
    order: [],
    ...atStart(arrows),
    hints: 0,
    cont: false,
  };
  const order = findOrder(board);
  return order && { ...board, order };
}
