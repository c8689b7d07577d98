/**
 * The seeds in each position, in the order of sowing: 0 to 5 are the pits of player 0 and 6 is their
 * store; 7 to 12 are the pits of player 1 and 13 is their store. Player 0 begins.
 */
export type Board = number[];

export const N = 14;
export const STORE = [6, 13];

export const isOwnPit = (p: number, i: number): boolean => i < STORE[p] && i >= STORE[p] - 6;

/** The pit opposite pit i. */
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

/** Drops a pit's seeds one by one, skipping the rival's store. Returns the position of the last. */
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

/**
 * If the last seed is alone in one of the mover's pits and there are seeds opposite, captures it and
 * them. Returns how many were captured.
 */
export function capture(board: Board, p: number, last: number): number {
  if (board[last] !== 1 || !isOwnPit(p, last) || board[opposite(last)] === 0) return 0;
  const taken = 1 + board[opposite(last)];
  board[last] = 0;
  board[opposite(last)] = 0;
  board[STORE[p]] += taken;
  return taken;
}

/**
 * Ends the game if a row is empty: each store is credited with what is left in its row, but the pits
 * stay as they are. Returns whether the game has ended. The search calls this after every move. It has
 * no branches, since one that is rarely taken would make the browser compile the search again.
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
  extra: boolean; // whether the last seed fell into the player's own store
  capture: number; // seeds taken, including the capturing one
  captureFrom: number; // the rival's pit that was emptied; -1 for none
  over: boolean;
  sweep: number[]; // what each store gained at the end of the game
  next: number; // the player to move
}

/** Plays a pit of player p, changing the board. */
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
