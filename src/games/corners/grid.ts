export const N = 14; // squares along a side of the board
export const CELLS = N * N; // counted row by row
/** The corner where each side starts: bottom left, top right. */
export const START = [CELLS - N, N - 1];
