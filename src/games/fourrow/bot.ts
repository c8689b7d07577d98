import { CENTRE, clone, type FourRowState, landing, legal, N, other, winning } from "./board";
import { rate, type SearchClock, WIN } from "./search";

type Random = () => number;

/** Limits for the hard bot. */
export interface ThinkOptions {
  ms?: number;
  depth?: number;
}

const MEDIUM_DEPTH = 4;
const HARD_MS = 600;

/** The bot's column for the seat to move, or -1 if there is none. Unknown levels play like "hard". */
export function think(
  state: FourRowState,
  level: string,
  random: Random = Math.random,
  options: ThinkOptions = {},
): number {
  const columns = legal(state);
  if (columns.length === 0) return -1;
  const wins = winning(state, state.turn);
  if (wins.length > 0) return wins[0];
  const threats = winning(state, other(state.turn));
  if (level === "easy") return easyColumn(state, columns, threats, random);
  if (threats.length > 0) return threats[0];
  if (level !== "medium") return hardColumn(state, columns, random, options);
  const values = rate(state, columns, MEDIUM_DEPTH, startClock(Number.POSITIVE_INFINITY)) ?? [];
  return rank(columns, values, 7, random)[0].column;
}

/** Blocks about half of the threats, mostly avoids giving away a win, and prefers the centre. */
function easyColumn(
  state: FourRowState,
  columns: number[],
  threats: number[],
  random: Random,
): number {
  if (threats.length > 0 && random() < 0.55) return threats[0];
  const safe = columns.filter((column) => isSafe(state, column));
  const pool = safe.length > 0 && random() < 0.7 ? safe : columns;
  const weight = (column: number) => 4 - Math.abs(CENTRE - column);
  let rest = random() * pool.reduce((sum, column) => sum + weight(column), 0);
  for (const column of pool) {
    rest -= weight(column);
    if (rest < 0) return column;
  }
  return pool[pool.length - 1];
}

/** Whether the opponent has no winning move after this one. */
function isSafe(state: FourRowState, column: number): boolean {
  const after = clone(state);
  after.b[landing(state, column)] = state.turn;
  after.h[column]++;
  return winning(after, other(state.turn)).length === 0;
}

/** Searches one disc deeper each time, until the game is decided or time runs out. */
function hardColumn(
  state: FourRowState,
  legalColumns: number[],
  random: Random,
  { ms, depth: maxDepth }: ThinkOptions,
): number {
  const clock = startClock(ms || HARD_MS);
  let columns = legalColumns;
  for (let depth = 2; depth <= N - state.plies; depth++) {
    const values = rate(state, columns, depth, clock);
    if (!values) break;
    const ranking = rank(columns, values, 0.5, random); // this little noise only reorders equal values
    columns = ranking.map(({ column }) => column);
    if (Math.abs(ranking[0].value) > WIN / 2 || (maxDepth && depth >= maxDepth)) break;
  }
  return columns[0];
}

const startClock = (ms: number): SearchClock => ({
  nodes: 0,
  deadline: Date.now() + ms,
  out: false,
});

/** The columns, best first, after adding a random number up to `noise` to each value. */
const rank = (columns: number[], values: number[], noise: number, random: Random) =>
  columns
    .map((column, i) => ({ column, value: values[i] + random() * noise }))
    .sort((a, b) => b.value - a.value);
