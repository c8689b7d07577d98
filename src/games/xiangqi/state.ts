/*
 * Keeps a xiangqi game in one mutable state and moves it forward and back. deal sets up the
 * opening, legal lists what the side to move may play, and make and undo change the board, ids,
 * history and position counts together, in place. status judges the position reached, using legal
 * and those counts. restore doesn't take over a stored board: it replays the stored moves from a
 * fresh deal and compares the results.
 */
import { fieldsOf, isWhole, oneOf } from "../../game-kit/rules/checks";
import { type Board, belongsTo, EMPTY, other, type Side, START } from "./board";
import { isChecked, safeTargets } from "./moves";

export type BotLevel = 1 | 2 | 3;
export type Mode = "ai" | "two";

export interface Move {
  from: number;
  to: number;
  piece: string;
  cap: string; // the captured piece; "." for none
  uFrom: string; // id of the piece
  uTo: string; // id of the captured piece
}

export interface Entry extends Move {
  turn: Side; // the side that played it
}

export interface XiangqiState {
  board: Board;
  u: string[]; // the id of each cell's piece: its letter and starting cell; "" if empty
  turn: Side;
  hist: Entry[]; // oldest first
  keys: Record<string, number>; // how often each position has occurred
  moves: number;
  undos: number; // plies taken back over the whole game
  human: "r";
  level: BotLevel;
  mode: Mode;
  daily: string | null;
}

export type DealOptions = Partial<Pick<XiangqiState, "level" | "mode" | "daily">>;

export type Status =
  | { over: true; winner: Side | null; reason: "mate" | "repetition" }
  | { over: false; check: boolean; moves: number };

type Position = Pick<XiangqiState, "board" | "turn">;

/**
 * The side to move is part of the key, so the same arrangement with the other side to move counts
 * as a different position.
 */
export const key = ({ board, turn }: Position) => `${board.join("")}|${turn}`;

/**
 * The opening is counted as having occurred once, so returning to it twice makes three. Missing,
 * null or zero options give level 2, mode "ai" and no daily.
 */
export function deal({ level, mode, daily }: DealOptions = {}): XiangqiState {
  const board = START.split("");
  return {
    board,
    u: board.map((letter, cell) => (letter === EMPTY ? "" : letter + cell)),
    turn: "r",
    hist: [],
    keys: { [key({ board, turn: "r" })]: 1 },
    moves: 0,
    undos: 0,
    human: "r",
    level: level || 2,
    mode: mode || "ai",
    daily: daily || null,
  };
}

/**
 * Reads the cells as they are now, so it must run before the move changes them.
 */
const moveOf = ({ board, u }: XiangqiState, from: number, to: number): Move => ({
  from,
  to,
  piece: board[from],
  cap: board[to],
  uFrom: u[from],
  uTo: u[to],
});

export function legal(state: XiangqiState): Move[] {
  const { board, turn } = state;
  return board.flatMap((letter, from) =>
    belongsTo(letter, turn) ? safeTargets(board, from).map((to) => moveOf(state, from, to)) : [],
  );
}

/** Plays a move without checking whether it is legal. */
export function make(state: XiangqiState, { from, to }: Pick<Move, "from" | "to">): Entry {
  const { board, u, keys, turn } = state;
  // Taken before the cells are overwritten: it holds all that undo needs to put them back,
  // including the captured piece and its id.
  const entry = { ...moveOf(state, from, to), turn };
  [board[to], board[from]] = [entry.piece, EMPTY];
  [u[to], u[from]] = [entry.uFrom, ""];
  state.hist.push(entry);
  // The turn has to change before the position is counted, because the key includes the side to
  // move.
  state.turn = other(turn);
  state.moves++;
  keys[key(state)] = (keys[key(state)] ?? 0) + 1;
  return entry;
}

/**
 * Takes back the last move and returns its entry, or null if there is none. It reverses make,
 * except that undos goes up and a position's count may stay behind as 0.
 */
export function undo(state: XiangqiState): Entry | null {
  const { board, u, keys } = state;
  const entry = state.hist.pop();
  if (!entry) return null;
  // Must run while the board and turn still describe the position being left; after the lines
  // below, the key would name the earlier one. A missing count fails the comparison and stays
  // missing.
  if (keys[key(state)] > 0) keys[key(state)]--;
  [board[entry.from], board[entry.to]] = [entry.piece, entry.cap];
  [u[entry.from], u[entry.to]] = [entry.uFrom, entry.uTo];
  state.turn = entry.turn;
  state.moves--;
  state.undos++;
  return entry;
}

/** A side that can't move has lost, whether in check or not. */
export function status(state: XiangqiState): Status {
  const moves = legal(state).length;
  // Checked before the repetition, so a position without moves is a loss even when it occurs for
  // the third time.
  if (moves === 0) return { over: true, winner: other(state.turn), reason: "mate" };
  if (state.keys[key(state)] >= 3) return { over: true, winner: null, reason: "repetition" };
  return { over: false, check: isChecked(state.board, state.turn), moves };
}

/**
 * Copies the arrays, each entry and the counts, so make and undo on the copy leave the original as
 * it was.
 */
export function clone(state: XiangqiState): XiangqiState {
  const { board, u, turn, hist, keys, moves, undos, human, level, mode, daily } = state;
  return {
    board: board.slice(),
    u: u.slice(),
    hist: hist.map((entry) => ({ ...entry })),
    keys: { ...keys },
    turn,
    moves,
    undos,
    human,
    level,
    mode,
    daily,
  };
}

/** Whether a stored record has the shape of a state. Where the pieces are isn't checked. */
export function validState(stored: unknown): stored is XiangqiState {
  const { board, u, turn, hist, keys, moves, undos } = fieldsOf(stored) ?? {};
  const isCells = (list: unknown): list is unknown[] => Array.isArray(list) && list.length === 90;
  if (!isCells(board) || !isCells(u) || !Array.isArray(hist) || !keys) return false;
  if (turn !== "r" && turn !== "b") return false;
  if (typeof moves !== "number" || typeof undos !== "number") return false;
  // Counts the cells holding one of the letters. Since "." is among the fourteen and one letters
  // counted first below, a sum of 90 means that no cell holds anything else.
  const count = (letters: string) => board.filter((p) => [...letters].some((l) => l === p)).length;
  // An empty cell needs the id "", any other a filled id that occurs first in its own cell. If
  // cells 3 and 7 shared an id, indexOf would give 3 for both and cell 7 would fail.
  const hasItsId = (letter: unknown, cell: number) =>
    letter === EMPTY ? u[cell] === "" : Boolean(u[cell]) && u.indexOf(u[cell]) === cell;
  return (
    count(".KABNRCPkabnrcp") === 90 &&
    board.every(hasItsId) &&
    Math.max(count("KABNRCP"), count("kabnrcp")) <= 16 &&
    count("K") === 1 &&
    count("k") === 1
  );
}

/** Restores a stored game; null unless its moves lead from the opening to its position. */
export function restore(stored: unknown): XiangqiState | null {
  if (!validState(stored)) return null;
  const level = oneOf([1, 2, 3] as const, stored.level, 2);
  const state = deal({ level, mode: stored.mode === "two" ? "two" : "ai", daily: stored.daily });
  for (const entry of stored.hist) {
    const { from, to } = fieldsOf(entry) ?? {};
    // The moves must alternate as the replayed turn does, and the start must be a real cell before
    // it is used as an index.
    if (!isWhole(from, 0, 89) || !belongsTo(state.board[from], state.turn)) return null;
    // No upper limit is needed here, because the target must also be among the piece's safe
    // targets.
    if (!isWhole(to, 0) || !safeTargets(state.board, from).includes(to)) return null;
    make(state, { from, to });
  }
  // Compares the board and the side to move. A game that is already over isn't restored either.
  if (key(state) !== key(stored) || status(state).over) return null;
  // Positions that the replay didn't reach are added with a count of 0, while counts made by the
  // replay stay. The stored numbers themselves are not taken over.
  for (const takenBack of Object.keys(stored.keys)) state.keys[takenBack] ??= 0;
  state.undos = isWhole(stored.undos, 0) ? stored.undos : 0;
  return state;
}
