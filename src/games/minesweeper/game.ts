import type { Cells, Neighbors } from "./field";

export interface BoardSize {
  rows: number;
  cols: number;
  mines: number;
}

/** A game of Minesweeper, as it is played and saved. Its lists go row by row from the top. */
export interface MinesGame {
  sizeKey: string;
  spec: BoardSize;
  daily: string | null; // the day of a daily board
  started: boolean; // whether the mines are laid
  done: boolean;
  won: boolean;
  elapsed: number; // ms played
  flags: number; // flags on the board, possibly more than there are mines
  hints: number;
  noGuess: boolean; // whether reasoning alone can clear the board
  mine: number[]; // 1 for a mine
  num: number[]; // mines around the cell, 9 for a mine
  revealed: number[]; // 1 if open
  flagged: number[]; // 1 if flagged
  startedAt: number; // time of the first opening, in ms since the epoch
}

export const SIZES: Record<string, BoardSize> = {
  small: { rows: 9, cols: 9, mines: 10 },
  medium: { rows: 16, cols: 16, mines: 40 },
  large: { rows: 16, cols: 30, mines: 99 },
};

/** A board whose mines are laid when its first cell is opened. */
export function newGame(sizeKey: string, size: BoardSize, daily: string | null): MinesGame {
  const blank = () => new Array<number>(size.rows * size.cols).fill(0);
  return {
    sizeKey,
    spec: { ...size },
    daily,
    started: false,
    done: false,
    won: false,
    elapsed: 0,
    flags: 0,
    hints: 0,
    noGuess: false,
    mine: blank(),
    num: blank(),
    revealed: blank(),
    flagged: blank(),
    startedAt: 0,
  };
}

export function layField(game: MinesGame, field: { mine: Cells; num: Cells; noGuess: boolean }) {
  game.mine = Array.from(field.mine);
  game.num = Array.from(field.num);
  game.noGuess = field.noGuess;
  game.started = true;
  game.startedAt = Date.now();
}

/**
 * Opens a cell and, if it is a 0, all cells around it, and so on. Flagged cells stay closed. Returns
 * the opened cells in order, nearest first.
 */
export function openFrom(game: MinesGame, nb: Neighbors, from: number): number[] {
  const { mine, num, revealed, flagged } = game;
  const opened: number[] = [];
  const queue = [from];
  for (const cell of queue) {
    if (revealed[cell] || flagged[cell] || mine[cell]) continue;
    revealed[cell] = 1;
    opened.push(cell);
    if (num[cell] === 0) queue.push(...nb[cell].filter((near) => !revealed[near]));
  }
  return opened;
}

/**
 * Opens the remaining cells around an open number that has all its flags. If a flag is misplaced, there
 * is a mine among them: `mine` is that cell, or -1. Null if there is nothing to open.
 */
export function openAround(
  game: MinesGame,
  nb: Neighbors,
  cell: number,
): { opened: number[]; mine: number } | null {
  const { num, mine, revealed, flagged } = game;
  const flags = nb[cell].filter((near) => flagged[near]);
  const hidden = nb[cell].filter((near) => !flagged[near] && !revealed[near]);
  if (flags.length !== num[cell] || hidden.length === 0) return null;
  return {
    opened: hidden.flatMap((near) => openFrom(game, nb, near)),
    mine: hidden.filter((near) => mine[near]).pop() ?? -1,
  };
}

/** Sets or removes the flag on a closed cell. */
export function toggleFlag(game: MinesGame, cell: number): void {
  game.flagged[cell] = 1 - game.flagged[cell];
  game.flags += game.flagged[cell] ? 1 : -1;
}

/** Whether every cell without a mine is open. */
export const isCleared = ({ mine, revealed }: MinesGame): boolean =>
  mine.every((isMine, cell) => isMine || revealed[cell]);
