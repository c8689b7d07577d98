/*
 * Converts a match to the plain fields that are saved, and rebuilds a playable one from saved data
 * that may be damaged. readMatch starts from a new state for the saved mode and rules, checks the
 * saved fields with the small type guards, lays the accepted ones over that state and then lets
 * the engine settle it. A bad board, turn or history rejects the whole match, while other bad
 * fields fall back to a default.
 */
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { dark, isRoyal, type Move, N, type Rules, type Side } from "./board";
import type { CheckersEngine } from "./engine";
import type { CheckersState, Entry } from "./state";

export interface Choice {
  mode: "ai" | "2p";
  level: Level;
  rules: Rules;
  free: boolean; // whether capturing is optional
}

/** A match as the page keeps it. */
export interface Position extends CheckersState {
  last: Move | null; // can be from a daily's opening, which isn't in the history
}

const isSide = (value: unknown): value is Side => isWhole(value, 1, 2);
/**
 * The range check comes first, so `dark` gets only whole numbers that are on the board.
 */
const isSquare = (value: unknown): value is number => isWhole(value, 0, N * N - 1) && dark(value);

function isMove(value: unknown): value is Move {
  // A value without fields becomes an empty object, whose missing `from` then fails the check
  // instead of throwing.
  const { from, path, caps } = fieldsOf(value) ?? {};
  // A move needs at least one landing, but `caps` may be empty, as for a plain step.
  return isSquare(from) && isList(path, isSquare) && path.length > 0 && isList(caps, isSquare);
}

/** Returns the fields of a match that are saved. */
export function writeMatch(match: Position & Choice): object {
  // The fields are picked by name, so others, such as the winner and its reason, are left out. The
  // defaults give a match without edge clocks the same set of fields as one under `tolvar`.
  const {
    mode,
    level,
    rules,
    free,
    board,
    turn,
    quiet,
    history,
    last,
    qt = null,
    lone = 0,
  } = match;
  return { mode, level, rules, free, board, turn, quiet, history, last, qt, lone };
}

/** Reads the saved fields of a match; null if they are damaged. */
export function readMatch(engine: CheckersEngine, saved: Fields) {
  const { board, turn, history, quiet, last, qt, lone } = saved;
  // A daily match is read as one with forced capture, whatever it saved. Under `tolvar`, newState
  // turns optional capture on regardless.
  const free = !saved.daily && saved.free === true;
  const state = engine.newState(saved.mode === "2p" ? "2p" : "ai", String(saved.rules), free);
  const isTolvar = state.rules === "tolvar";
  const isPiece = (code: unknown): code is number =>
    isWhole(code, 1, 8) && (isTolvar || !isRoyal(code));
  // Three numbers, indexed by player, so index 0 belongs to nobody; a new match has 0, 15, 15.
  const isClocks = (value: unknown): value is number[] => isWholes(value, 3, 0, engine.EDGE_TURNS);

  // Checks what takeBack will later hand to unplay. The captured codes must match the captured
  // squares one to one. Clocks are required under `tolvar` and refused elsewhere, because takeBack
  // tells by them which fields to restore.
  function isEntry(value: unknown): value is Entry {
    const entry = fieldsOf(value) ?? {};
    return (
      isMove(entry.m) &&
      isPiece(entry.v) &&
      isList(entry.took, isPiece) &&
      entry.took.length === entry.m.caps.length &&
      isSide(entry.t) &&
      isWhole(entry.quiet, 0) &&
      (isTolvar ? isClocks(entry.qt) && isWhole(entry.lone, 0, 2) : !entry.qt)
    );
  }

  if (!isWholes(board, N * N, 0) || !isSide(turn) || !isList(history, isEntry)) return null;
  // Pieces may stand on dark squares only, and royal ones only under `tolvar`.
  if (!board.every((code, square) => code === 0 || (isPiece(code) && dark(square)))) return null;
  // Damaged clocks don't reject the match; the full ones of the new state stay. Likewise, a `lone`
  // of 0 fails isSide but is already the default.
  if (isTolvar && isClocks(qt)) state.qt = qt;
  if (isTolvar && isSide(lone)) state.lone = lone;
  // The order matters: the checked fields must come after the new state's, or its opening board
  // and empty history would replace them.
  const position: Position = {
    ...state,
    board,
    turn,
    history,
    quiet: isWhole(quiet, 0) ? quiet : 0,
    last: isMove(last) ? last : null,
  };
  // The winner isn't saved and is still -1 here, so it is worked out from the position. This can
  // also change `lone` and the reason, so the result is copied only afterwards.
  engine.settle(position);
  return { ...position, level: readLevel(saved.level) };
}
