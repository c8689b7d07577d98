import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import {
  type Board,
  type Hand,
  hasMove,
  type Move,
  make,
  movesOf,
  other,
  PIECES,
  POINTS,
  piecesLeft,
  type Side,
} from "./board";

/** After this many slides and flights of both sides without a removal, the game is a draw. */
export const FIFTY = 50;

export interface End {
  winner: 0 | Side; // 0 for a draw
  why: "pieces" | "blocked" | "repeat" | "fifty";
}

/** A move that was played, and the position before it. */
export interface Entry {
  m: Move;
  b: string; // the board, one digit per point
  h: Hand;
  t: Side;
  q: number; // the quiet count
}

export interface MorrisState {
  mode: "ai" | "2p";
  level: Level;
  board: Board;
  hand: Hand;
  turn: Side;
  quiet: number; // slides and flights since the last removal
  history: Entry[];
  reps: Record<string, number>; // by key: how often each position has occurred
  result: End | null;
}

export const key = ({ board, turn, hand }: MorrisState): string =>
  `${board.join("")}|${turn}|${hand[1]},${hand[2]}`;

export function newState(mode: "ai" | "2p" = "ai", level: Level = "medium"): MorrisState {
  const state: MorrisState = {
    mode,
    level,
    board: POINTS.map(() => 0),
    hand: [0, PIECES, PIECES],
    turn: 1,
    quiet: 0,
    history: [],
    reps: {},
    result: null,
  };
  state.reps[key(state)] = 1;
  return state;
}

export function isLegal({ board, hand, turn, result }: MorrisState, move?: Move | null): boolean {
  if (result || !move) return false;
  return movesOf(board, hand, turn).some(
    ({ from, to, remove }) => from === move.from && to === move.to && remove === move.remove,
  );
}

export function judge(state: MorrisState): End | null {
  const { board, hand, turn, reps, quiet } = state;
  if (piecesLeft(board, hand, turn) < 3) return { winner: other(turn), why: "pieces" };
  if (!hasMove(board, hand, turn)) return { winner: other(turn), why: "blocked" };
  if (reps[key(state)] >= 3) return { winner: 0, why: "repeat" };
  return quiet >= FIFTY ? { winner: 0, why: "fifty" } : null;
}

/** Plays a move that is known to be legal. */
export function apply(state: MorrisState, { from, to, remove }: Move): End | null {
  const { board, hand, turn, quiet, reps } = state;
  const move = { from, to, remove };
  state.history.push({ m: move, b: board.join(""), h: hand.slice(), t: turn, q: quiet });
  make(board, hand, turn, move);
  if (remove >= 0) state.quiet = 0;
  else if (from >= 0) state.quiet++;
  state.turn = other(turn);
  reps[key(state)] = (reps[key(state)] ?? 0) + 1;
  state.result = judge(state);
  return state.result;
}

/** Takes back one move or, against the bot, all back to side 1's last turn. Returns how many. */
export function takeBack(state: MorrisState): number {
  let undone = 0;
  do {
    const entry = state.history.pop();
    if (!entry) break;
    const left = key(state);
    if (state.reps[left] > 1) state.reps[left]--;
    else delete state.reps[left];
    state.board = Array.from(entry.b, Number);
    state.hand = entry.h;
    state.turn = entry.t;
    state.quiet = entry.q;
    state.result = null;
    undone++;
  } while (state.mode === "ai" && state.turn !== 1);
  return undone;
}

/** Draws the side that opens, then the place of each of four pieces. These don't count as moves. */
export function dailyStart(random: Random): MorrisState {
  const state = newState("ai", "hard");
  state.turn = random() < 0.5 ? 1 : 2;
  for (let placed = 0; placed < 4; placed++) {
    const moves = movesOf(state.board, state.hand, state.turn);
    make(state.board, state.hand, state.turn, moves[Math.floor(random() * moves.length)]);
    state.turn = other(state.turn);
  }
  state.reps = { [key(state)]: 1 };
  return state;
}
