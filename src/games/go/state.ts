import type { Random } from "../../game-kit/rules/draws";
import { group, N, NB, opponent, PASS, POINTS, type Side } from "./board";

export interface GoState {
  board: number[];
  turn: Side;
  ko: number; // the point that can't be played now, or -1
  passes: number; // consecutive
  caps: number[]; // by side: how many stones it has captured
  moves: number; // stones and passes so far
}

export const newState = (): GoState => ({
  board: POINTS.map(() => 0),
  turn: 1,
  ko: -1,
  passes: 0,
  caps: [0, 0, 0],
  moves: 0,
});

export const clone = ({ board, turn, ko, passes, caps, moves }: GoState): GoState => ({
  board: board.slice(),
  turn,
  ko,
  passes,
  caps: caps.slice(),
  moves,
});

/** Places a stone and removes what it captures. Returns false if the move is illegal. */
function place(state: GoState, point: number): boolean {
  const { board, turn } = state;
  if (board[point] !== 0 || point === state.ko) return false;
  board[point] = turn;
  const taken: number[] = [];
  for (const next of NB[point]) {
    if (board[next] !== opponent(turn)) continue;
    for (const stone of group(board, next, false).stones) {
      board[stone] = 0;
      taken.push(stone);
    }
  }
  const own = group(board, point, true);
  if (own.libs === 0) {
    board[point] = 0;
    return false;
  }
  state.ko = taken.length === 1 && own.stones.length === 1 && own.libs === 1 ? taken[0] : -1;
  state.caps[turn] += taken.length;
  return true;
}

/** Plays on a point or passes. Returns false and changes nothing if the move is illegal. */
export function play(state: GoState, point: number): boolean {
  if (point === PASS) state.ko = -1;
  else if (!place(state, point)) return false;
  state.passes = point === PASS ? state.passes + 1 : 0;
  state.turn = opponent(state.turn);
  state.moves++;
  return true;
}

export const legal = (state: GoState, point: number): boolean => play(clone(state), point);

/** Four random stones on the central five by five points. Each row is drawn before its column. */
export function dailyOpening(random: Random): GoState {
  const state = newState();
  const line = () => 2 + Math.floor(random() * 5);
  for (let tries = 0; state.moves < 4 && tries < 100; tries++) play(state, line() * N + line());
  return state;
}
