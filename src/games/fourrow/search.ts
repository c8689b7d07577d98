import {
  above,
  type Board,
  CENTRE,
  type FourRowState,
  H,
  LINES,
  N,
  ORDER,
  other,
  type Seat,
  W,
} from "./board";

/** The value of a win, from which the number of discs is subtracted so that early wins count more. */
export const WIN = 100_000;

/** Keeps track of a search's time. */
export interface SearchClock {
  nodes: number;
  deadline: number; // timestamp in ms
  out: boolean; // whether time has run out
}

const LINES_AT: number[][] = Array.from({ length: N }, (_, cell) =>
  LINES.flatMap((line, index) => (line.includes(cell) ? [index] : [])),
);

// The discs on a line are stored as one number, the fill: 1 per disc of seat 0, 5 per disc of seat 1.
const FILL = [1, 5];

/** The value of a line for a seat. Three of the opponent's discs count more than three of its own. */
function lineWorth(mine: number, theirs: number): number {
  if (theirs === 0) return [0, 0, 2, 5, 0][mine];
  return mine === 0 ? [0, 0, -2, -6, 0][theirs] : 0;
}

/** The value of a line by fill, for seat 0 and for seat 1. */
const WORTH_0 = Int8Array.from({ length: 25 }, (_, n) => lineWorth(n % 5, Math.floor(n / 5)));
const WORTH_1 = Int8Array.from({ length: 25 }, (_, n) => lineWorth(Math.floor(n / 5), n % 5));
const CENTRE_WORTH = 3; // value of a disc in the central column

/** A board's value, updated with every disc so that the search never has to go through all 69 lines. */
interface Tally {
  fills: Int8Array; // by line
  values: Int32Array; // by seat
}

/** Adds a disc to the tally (`sign` 1) or removes it (-1). */
function count({ fills, values }: Tally, cell: number, seat: number, sign: number): void {
  const lines = LINES_AT[cell];
  const change = FILL[seat] * sign;
  const centre = cell % W === CENTRE ? CENTRE_WORTH * sign : 0;
  let for0 = seat === 0 ? centre : -centre;
  let for1 = -for0;
  for (let i = 0; i < lines.length; i++) {
    const was = fills[lines[i]];
    const now = was + change;
    fills[lines[i]] = now;
    for0 += WORTH_0[now] - WORTH_0[was];
    for1 += WORTH_1[now] - WORTH_1[was];
  }
  values[0] += for0;
  values[1] += for1;
}

function tallyOf(board: Board): Tally {
  const tally = { fills: new Int8Array(LINES.length), values: new Int32Array(2) };
  board.forEach((seat, cell) => {
    if (seat >= 0) count(tally, cell, seat, 1);
  });
  return tally;
}

/** Whether a seat's disc on an empty cell would complete a line of four. */
function isFourth({ fills }: Tally, cell: number, seat: number): boolean {
  const lines = LINES_AT[cell];
  const three = 3 * FILL[seat];
  for (let i = 0; i < lines.length; i++) if (fills[lines[i]] === three) return true;
  return false;
}

/** Rates a board for a seat by its open twos and threes, and the discs in the central column. */
export const evaluate = (board: Board, seat: Seat): number => tallyOf(board).values[seat];

/**
 * The exact value of each column for the seat to move, searching `depth` discs ahead. Null if time
 * runs out.
 */
export function rate(
  state: FourRowState,
  columns: number[],
  depth: number,
  clock: SearchClock,
): number[] | null {
  const tally = tallyOf(state.b);
  const heights = Int8Array.from(state.h);

  /** The value of a move for the seat that makes it. `discs` counts those already on the board. */
  function tryDrop(
    column: number,
    seat: Seat,
    left: number,
    alpha: number,
    beta: number,
    discs: number,
  ): number {
    const cell = above(column, heights[column]++);
    count(tally, cell, seat, 1);
    const value = 0 - negamax(other(seat), left - 1, 0 - beta, 0 - alpha, discs + 1);
    count(tally, cell, seat, -1);
    heights[column]--;
    return value;
  }

  const wins = (column: number, seat: Seat) =>
    heights[column] < H && isFourth(tally, above(column, heights[column]), seat);

  function negamax(seat: Seat, left: number, alpha: number, beta: number, discs: number): number {
    if (++clock.nodes % 1024 === 0 && Date.now() > clock.deadline) clock.out = true;
    if (clock.out || discs === N) return 0;
    for (let column = 0; column < W; column++) if (wins(column, seat)) return WIN - discs - 1;
    if (left === 0) return tally.values[seat];
    let best = -WIN;
    for (let i = 0; i < W && best < beta; i++) {
      if (heights[ORDER[i]] === H) continue;
      best = Math.max(best, tryDrop(ORDER[i], seat, left, Math.max(alpha, best), beta, discs));
    }
    return best;
  }

  const { turn, plies } = state;
  const values = columns.map((column) =>
    wins(column, turn) ? WIN - plies - 1 : tryDrop(column, turn, depth, -WIN, WIN, plies),
  );
  return clock.out ? null : values;
}
