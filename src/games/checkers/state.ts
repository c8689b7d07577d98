import { oneOf } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import {
  type Board,
  count,
  edge,
  initial,
  isMan,
  isRoyal,
  type Move,
  opponent,
  play,
  RULE_SETS,
  type Rules,
  royalAt,
  type Side,
  same,
  unplay,
} from "./board";
import { moves } from "./moves";

/** Number of plies without a capture or a man's move after which the game is a draw. */
export const DRAW_PLIES = { classic: 80, spanish: 40, tolvar: 60 };

/** Number of turns that a Queen or an Empress may stay on the edge. */
export const EDGE_TURNS = 15;

export type Reason = "stuck" | "quiet" | "queen" | "lone" | "timer" | "count";

/** A move in the history, with the previous values of everything it changed. */
export interface Entry {
  m: Move;
  v: number; // code of the moved piece
  took: number[]; // codes of the captured pieces
  t: Side;
  quiet: number;
  qt: number[] | null;
  lone: number;
}

export interface CheckersState {
  mode: "ai" | "2p";
  rules: Rules;
  free: boolean; // whether capturing is optional
  board: Board;
  turn: Side;
  quiet: number; // plies since the last capture or move of a man
  history: Entry[];
  winner: -1 | 0 | Side; // -1 while the game is running, 0 for a draw
  reason?: Reason | "";
  // only under `tolvar`:
  qt?: number[]; // turns left on the edge, by player
  lone?: number; // the side whose lone Queen has its last move; 0 for none
}

export function newState(mode: "ai" | "2p" = "ai", asked?: string, free = false): CheckersState {
  const rules = oneOf(RULE_SETS, asked, "classic");
  const state: CheckersState = {
    mode,
    rules,
    free,
    board: initial(rules),
    turn: 1,
    quiet: 0,
    history: [],
    winner: -1,
  };
  if (rules !== "tolvar") return state;
  return { ...state, free: true, qt: [0, EDGE_TURNS, EDGE_TURNS], lone: 0, reason: "" };
}

export const legalMoves = (state: CheckersState): Move[] =>
  moves(state.board, state.turn, state.rules, state.free, state);

function end(state: CheckersState, winner: 0 | Side, reason: Reason): true {
  state.winner = winner;
  state.reason = reason;
  return true;
}

/** Ends the game if it is decided when a turn begins; returns whether it is over. */
export function settle(state: CheckersState): boolean {
  if (state.winner >= 0) return true;
  if (state.rules === "tolvar") return settleTolvar(state);
  if (legalMoves(state).length === 0) return end(state, opponent(state.turn), "stuck");
  return settleQuiet(state);
}

const settleQuiet = (state: CheckersState): boolean =>
  state.quiet >= DRAW_PLIES[state.rules] && end(state, 0, "quiet");

function settleTolvar(state: CheckersState): boolean {
  const { board, turn } = state;
  if (royalAt(board, 1) < 0) return end(state, 2, "queen");
  if (royalAt(board, 2) < 0) return end(state, 1, "queen");
  const { all } = count(board);
  if (all[1] === 1 && all[2] === 1) return end(state, 0, "lone");

  const legal = legalMoves(state);
  const isSpent = state.qt?.[turn] === 0;
  const byCount = () => end(state, all[1] === all[2] ? 0 : all[1] > all[2] ? 1 : 2, "count");
  if (legal.length === 0) return isSpent ? end(state, opponent(turn), "timer") : byCount();
  if (all[turn] === 1) {
    state.lone = turn;
    return false;
  }
  if (!isSpent && legal.every(({ from }) => isRoyal(board[from]))) return byCount();
  return settleQuiet(state);
}

function isOnEdge(board: Board, side: Side): boolean {
  const square = royalAt(board, side);
  return square >= 0 && edge(square);
}

/** Plays a move and ends the game if that decides it; null if the move isn't legal. */
export function applyMove(state: CheckersState, wanted: Move) {
  const move = state.winner < 0 && legalMoves(state).find((legal) => same(legal, wanted));
  if (!move) return null;
  const { board, turn, quiet, qt, lone = 0 } = state;
  const code = board[move.from];
  const wasOnEdge = isOnEdge(board, turn);
  const took = play(board, move);
  state.history.push({ m: move, v: code, took, t: turn, quiet, qt: qt?.slice() ?? null, lone });
  state.quiet = took.length > 0 || isMan(code) ? 0 : quiet + 1;
  state.turn = opponent(turn);

  if (took.some(isRoyal)) end(state, turn, "queen");
  else {
    if (qt && !isOnEdge(board, turn)) qt[turn] = EDGE_TURNS;
    else if (qt && wasOnEdge) qt[turn] = Math.max(0, qt[turn] - 1);
    if (lone === turn) end(state, count(board).all[state.turn] === 1 ? 0 : state.turn, "lone");
    else settle(state);
  }
  return { over: state.winner >= 0, winner: state.winner, move };
}

/** Undoes one ply, or all plies back to player 1's turn against the bot. Returns their number. */
export function takeBack(state: CheckersState): number {
  let undone = 0;
  do {
    const entry = state.history.pop();
    if (!entry) break;
    unplay(state.board, entry.m, entry.v, entry.took);
    state.turn = entry.t;
    state.quiet = entry.quiet;
    state.winner = -1;
    if (entry.qt) {
      Object.assign(state, {
        qt: entry.qt,
        lone: entry.lone,
        reason: "",
      } satisfies Partial<CheckersState>);
    } else delete state.reason;
    undone++;
  } while (state.mode === "ai" && state.turn !== 1);
  return undone;
}

/** Returns the position after some random plies, each of which takes one draw. */
export function dailyOpening(random: Random, plies: number) {
  const state = newState();
  let last: Move | null = null;
  for (let ply = 0; ply < plies && state.winner < 0; ply++) {
    const legal = legalMoves(state);
    last = legal[Math.floor(random() * legal.length)];
    applyMove(state, last);
  }
  return { board: state.board, turn: state.turn, last };
}
