import type { Random } from "../../game-kit/rules/draws";
import { readLevel } from "../../game-kit/rules/levels";
import type { Board, Move, Rules, Side } from "./board";
import { type Clocks, moves } from "./moves";
import { INFINITE, makeSearch } from "./search";

/** `d` is the depth in plies, `noise` the largest random bonus for a move. */
export const LEVELS = {
  easy: { d: 1, noise: 70 },
  medium: { d: 3, noise: 12 },
  hard: { d: 7, noise: 1 },
};

/** Lower than for other rules, as captures that can stop anywhere widen the search tree. */
const TOLVAR_DEPTH = 6;

/** Everything that the bot's choice depends on, as a record that can be sent to a worker. */
export interface Question {
  board: Board;
  side: Side;
  level: string;
  rules: Rules;
  free: boolean;
  legal: Move[];
  draws: number[]; // a random number for each legal move
}

/** Returns the index of the bot's move in `legal`. */
export function choose({ board, side, level, rules, free, legal, draws }: Question): number {
  if (legal.length === 1) return 0;
  const { d, noise } = LEVELS[readLevel(level)];
  const plies = rules === "tolvar" ? Math.min(d, TOLVAR_DEPTH) : d;
  const search = makeSearch(board.slice(), rules, free, plies);
  let choice = 0;
  let best = -INFINITE;
  legal.forEach((move, k) => {
    const jitter = draws[k] * noise;
    const floor = Math.floor(best - jitter); // no value up to this can beat the best move
    const value = search(move, side, floor);
    if (value <= floor) return;
    best = value + jitter;
    choice = k;
  });
  return choice;
}

/** Returns the bot's move; null if there is none. A single legal move takes no draws. */
export function aiMove(
  board: Board,
  side: Side,
  level: string,
  random: Random = Math.random,
  rules: Rules = "classic",
  free = false,
  state?: Clocks,
): Move | null {
  const legal = moves(board, side, rules, free, state);
  if (legal.length < 2) return legal[0] ?? null;
  const draws = legal.map(() => random());
  return legal[choose({ board, side, level, rules, free, legal, draws })];
}
