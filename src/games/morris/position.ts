/*
 * Turns a match into a plain object for saving and checks such an object when it is read back. The
 * guards test the shape and range of each field, including the history that undo restores from.
 * `readMatch` then lays the checked fields over a new game and works out the result again. The
 * checks don't prove that the position can be reached by play.
 */
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { type Hand, type Move, N, PIECES, type Side } from "./board";
import type { MorrisEngine } from "./engine";
import type { Entry, MorrisState } from "./state";

export type Choice = Pick<MorrisState, "mode" | "level">;

/** The state of a match on the page. */
export interface Position extends MorrisState {
  last: Move | null; // the move that is marked; null after an undo
}

const isSide = (value: unknown): value is Side => isWhole(value, 1, 2);
/**
 * Three numbers, indexed by side; entry 0 belongs to neither side.
 */
const isHand = (value: unknown): value is Hand => isWholes(value, 3, 0, PIECES);

function isMove(value: unknown): value is Move {
  const { from, to, remove } = fieldsOf(value) ?? {};
  // -1 stands for a placement in `from` and for no removal in `remove`; `to` must be a real point.
  return isWhole(from, -1, N - 1) && isWhole(to, 0, N - 1) && isWhole(remove, -1, N - 1);
}

function isEntry(value: unknown): value is Entry {
  const { m, b, h, t, q } = fieldsOf(value) ?? {};
  return (
    isMove(m) &&
    typeof b === "string" &&
    /^[012]{24}$/.test(b) &&
    isHand(h) &&
    isSide(t) &&
    isWhole(q, 0)
  );
}

function isTally(value: unknown): value is Record<string, number> {
  const counts = fieldsOf(value);
  return counts !== null && Object.values(counts).every((count) => isWhole(count, 1));
}

/** The fields of a match that are saved. */
export function writeMatch({
  mode,
  level,
  board,
  hand,
  turn,
  quiet,
  reps,
  history,
  last,
}: Position): object {
  // `result` is left out, because `readMatch` gets it from `judge`.
  return { mode, level, board, hand, turn, quiet, reps, history, last };
}

/** Reads a saved match; null if it is damaged. */
export function readMatch(engine: MorrisEngine, saved: Fields): Position | null {
  // A save without `quiet` or `reps` is still accepted, with its counts starting from nothing.
  const { board, hand, turn, history, quiet = 0, reps = {}, last } = saved;
  if (!isWholes(board, N, 0, 2) || !isHand(hand) || !isSide(turn)) return null;
  if (!isList(history, isEntry) || !isWhole(quiet, 0) || !isTally(reps)) return null;
  const fresh = engine.newState(saved.mode === "2p" ? "2p" : "ai", readLevel(saved.level));
  const state = { ...fresh, board, hand, turn, history, quiet, reps };
  // A damaged `last` only costs the mark on the board, so it becomes null instead of rejecting the
  // match.
  return { ...state, result: engine.judge(state), last: isMove(last) ? last : null };
}
