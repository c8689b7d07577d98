import type { Random } from "../../game-kit/rules/draws";
import { CELLS, isEye, opponent, POINTS, type Score, type Side, score } from "./board";
import { load, place, REFUSED, stones } from "./chains";
import type { GoState } from "./state";

/** Playouts stop at this move number, counted from the empty board. */
const MAX_MOVES = 3 * CELLS;
/** A stone counts as dead if its side keeps the point in a smaller share of the playouts. */
const ALIVE_SHARE = 0.3;

const empties = new Int8Array(CELLS + 1);
const owners = POINTS.slice();

/**
 * Plays on a random point that isn't an eye of the side. Returns the new ko point, -1 if there is none,
 * or `REFUSED` if no move is left.
 */
function playAny(side: Side, ko: number, random: Random): number {
  let left = 0;
  for (let point = 0; point < CELLS; point++) {
    empties[left] = point;
    left += (stones[point] - 1) >>> 31; // 1 for an empty point; avoids a branch, for speed
  }
  while (left > 0) {
    const k = Math.floor(random() * left);
    const point = empties[k];
    empties[k] = empties[--left];
    if (point === ko || isEye(stones, point, side)) continue;
    const made = place(point, side);
    if (made !== REFUSED) return made;
  }
  return REFUSED;
}

/** Plays random moves to the end of the game, on the fast board. Returns the state's other fields. */
function playOn({ board, turn, ko, passes, moves }: GoState, random: Random) {
  load(board);
  for (; passes < 2 && moves < MAX_MOVES; moves++) {
    const made = playAny(turn, ko, random);
    passes = made === REFUSED ? passes + 1 : 0;
    ko = Math.max(-1, made);
    turn = opponent(turn);
  }
  return { turn, ko, passes, moves };
}

/** The score after a playout. Doesn't change the state. The next call overwrites the list of owners. */
export function tryOut(state: GoState, random: Random): Score {
  playOn(state, random);
  return score(stones, owners);
}

/** Plays random moves to the end of the game and returns the winner. Doesn't count captures. */
export function playout(state: GoState, random: Random): Side {
  Object.assign(state, playOn(state, random), {
    board: POINTS.map((point) => stones[point]),
  } satisfies Partial<GoState>);
  return score(state.board).winner;
}

export interface FinalScore extends Score {
  dead: number[];
  board: number[]; // without the dead stones
}

/** The score of a finished game, after removing dead stones: those that rarely survive a playout. */
export function finalScore(state: GoState, random: Random = Math.random, runs = 300): FinalScore {
  const kept = POINTS.map(() => 0);
  const resumed = { ...state, passes: 0 };
  for (let run = 0; run < runs; run++) {
    const { owner } = tryOut(resumed, random);
    for (const point of POINTS) if (owner[point] === state.board[point]) kept[point]++;
  }
  const dead = POINTS.filter(
    (point) => state.board[point] !== 0 && kept[point] < ALIVE_SHARE * runs,
  );
  const board = state.board.map((side, point) => (dead.includes(point) ? 0 : side));
  return { ...score(board), dead, board };
}
