/**
 * The seeds of each position in the order of sowing: 0 to 5 are the pits of player 0, 6 is their store,
 * 7 to 12 and 13 are those of player 1. Player 0 begins.
 */
export type Board = number[];

export const N = 14;
export const STORE = [6, 13];

export const isOwnPit = (p: number, i: number): boolean => i < STORE[p] && i >= STORE[p] - 6;

/** The pit that faces pit i. */
export const opposite = (i: number): number => 12 - i;

export const newBoard = (seeds: number): Board =>
  Array.from({ length: N }, (_, i) => (STORE.includes(i) ? 0 : seeds));

export const legalMoves = (board: Board, p: number): number[] =>
  Array.from({ length: 6 }, (_, k) => STORE[p] - 6 + k).filter((pit) => board[pit] > 0);

export const total = (board: Board): number => board.reduce((sum, seeds) => sum + seeds, 0);

export function sideSeeds(board: Board, p: number): number {
  const store = STORE[p];
  return (
    board[store - 6] +
    board[store - 5] +
    board[store - 4] +
    board[store - 3] +
    board[store - 2] +
    board[store - 1]
  );
}

export const isOver = (board: Board): boolean => sideSeeds(board, 0) + sideSeeds(board, 1) === 0;

/** Drops a pit's seeds one by one, past the rival's store; gives the position of the last. */
export function scatter(board: Board, p: number, pit: number): number {
  const rivalStore = STORE[1 - p];
  let at = pit;
  let left = board[pit];
  board[pit] = 0;
  while (left > 0) {
    at = at === N - 1 ? 0 : at + 1;
    if (at === rivalStore) continue;
    board[at]++;
    left--;
  }
  return at;
}

/** Takes the last seed and those that face it, if it lies alone in a pit of the mover. */
export function capture(board: Board, p: number, last: number): number {
  if (board[last] !== 1 || !isOwnPit(p, last) || board[opposite(last)] === 0) return 0;
  const taken = 1 + board[opposite(last)];
  board[last] = 0;
  board[opposite(last)] = 0;
  board[STORE[p]] += taken;
  return taken;
}

/**
 * With an empty row the game ends, and each store is credited with what is left in its row. The pits
 * stay as they are. The search asks this after every move, and a branch that is seldom taken would
 * have the browser compile it anew: so there is none.
 */
export function close(board: Board): boolean {
  const own = sideSeeds(board, 0);
  const theirs = sideSeeds(board, 1);
  const ends = Number(own === 0 || theirs === 0);
  board[STORE[0]] += ends * own;
  board[STORE[1]] += ends * theirs;
  return ends === 1;
}

/** What a move did. */
export interface Sown {
  pit: number;
  player: number;
  path: number[]; // the position of each seed dropped
  last: number;
  extra: boolean; // the last seed fell into the own store
  capture: number; // seeds taken, the capturing one included
  captureFrom: number; // the rival's pit that was emptied; -1 for none
  over: boolean;
  sweep: number[]; // what the end brought into each store
  next: number; // the player to move
}

/** Sows a pit of player p, which changes the board. */
export function sow(board: Board, p: number, pit: number): Sown {
  const seeds = board[pit];
  const last = scatter(board, p, pit);
  const path: number[] = [];
  for (let at = pit; path.length < seeds; ) {
    at = (at + 1) % N;
    if (at !== STORE[1 - p]) path.push(at);
  }
  const extra = last === STORE[p];
  const taken = capture(board, p, last);
  const before = STORE.map((store) => board[store]);
  const over = close(board);
  if (over) for (let i = 0; i < N; i++) if (!STORE.includes(i)) board[i] = 0;
  return {
    pit,
    player: p,
    path,
    last,
    extra,
    capture: taken,
    captureFrom: taken > 0 ? opposite(last) : -1,
    over,
    sweep: STORE.map((store, i) => board[store] - before[i]),
    next: extra ? p : 1 - p,
  };
}
