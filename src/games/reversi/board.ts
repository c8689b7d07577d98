/** Black is 1 and moves first, white is 2. */
export type Player = 1 | 2;

/** The squares row by row from the top left: 0 if empty, else the player whose disc is there. */
export type Board = (0 | Player)[];

export const N = 8; // squares per side
export const CELLS = N * N;
export const CORNERS = [0, 7, 56, 63];

/** For every square, the lines of squares from it to the edge, nearest square first. */
const LINES: number[][][] = Array.from({ length: CELLS }, (_, square) => {
  const lines: number[][] = [];
  for (let rows = -1; rows <= 1; rows++) {
    for (let columns = -1; columns <= 1; columns++) {
      const line = lineFrom(square, rows, columns);
      if (line.length > 1) lines.push(line); // a shorter one can't trap a disc
    }
  }
  return lines;
});

function lineFrom(square: number, rows: number, columns: number): number[] {
  const line: number[] = [];
  let row = Math.floor(square / N) + rows;
  let column = (square % N) + columns;
  while ((rows || columns) && row >= 0 && row < N && column >= 0 && column < N) {
    line.push(row * N + column);
    row += rows;
    column += columns;
  }
  return line;
}

export const opponent = (player: Player): Player => (player === 1 ? 2 : 1);

export function initial(): Board {
  const board: Board = new Array(CELLS).fill(0);
  board[27] = board[36] = 2;
  board[28] = board[35] = 1;
  return board;
}

/** How many of the rival's discs at the start of a line are trapped by one of the player's. */
function trapped(board: Board, line: number[], player: Player): number {
  const rival = opponent(player);
  let count = 0;
  while (count < line.length && board[line[count]] === rival) count++;
  return count < line.length && board[line[count]] === player ? count : 0;
}

// The hard bot calls these three functions a million times per move, hence the plain loops.

export function canPlay(board: Board, square: number, player: Player): boolean {
  if (board[square] !== 0) return false;
  const lines = LINES[square];
  for (let i = 0; i < lines.length; i++) if (trapped(board, lines[i], player)) return true;
  return false;
}

/** Puts a disc on an empty square, flips the discs it traps and returns their squares. */
export function place(board: Board, square: number, player: Player): number[] {
  const flips: number[] = [];
  const lines = LINES[square];
  for (let i = 0; i < lines.length; i++) {
    const line = lines[i];
    const count = trapped(board, line, player);
    for (let k = 0; k < count; k++) {
      board[line[k]] = player;
      flips.push(line[k]);
    }
  }
  board[square] = player;
  return flips;
}

/** Undoes `place`: removes the disc and flips the others back. */
export function lift(board: Board, square: number, player: Player, flips: number[]): void {
  const rival = opponent(player);
  board[square] = 0;
  for (let i = 0; i < flips.length; i++) board[flips[i]] = rival;
}

/** The squares that a move would flip; none if it is illegal. */
export const flipsFor = (board: Board, square: number, player: Player): number[] =>
  canPlay(board, square, player) ? place(board.slice(), square, player) : [];

export const legalMoves = (board: Board, player: Player): number[] =>
  Array.from(board.keys()).filter((square) => canPlay(board, square, player));

/** Empty squares, black discs, white discs. */
export function count(board: Board): [empty: number, black: number, white: number] {
  const counts: [number, number, number] = [0, 0, 0];
  for (const disc of board) counts[disc]++;
  return counts;
}

/** Whether neither player can move. There may still be empty squares. */
export const isOver = (board: Board): boolean =>
  board.every((_, square) => !canPlay(board, square, 1) && !canPlay(board, square, 2));
