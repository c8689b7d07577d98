/*
 * Defines what a match stores besides the frame's own data, and turns it into a plain object for
 * saving and back. A choice fixes the board and the players; a position adds the state, the
 * counters and the undo history. Saved data is treated as unknown: the current moment and each
 * earlier one must pass `isRunning` for the same choice, or the whole save is rejected.
 */
import { makeUndoStack } from "../../game-kit/frames/match/undo-stack";
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { type ChainState, SIZES, type SizeId } from "./board";

export interface Choice {
  players: number;
  mode: "bots" | "people";
  level: Level;
  size: SizeId;
}

/** What an undo restores. */
interface Moment {
  s: ChainState;
  myMoves: number; // made by colour 1
  last: number; // the cell of the last move; -1 for none
}

export interface Position extends Moment {
  longest: number; // the most bursts caused by a single move of a person
  history: ReturnType<typeof makeUndoStack<Moment>>;
}

const MAX_UNDOS = 60;
const SAVED_UNDOS = 20; // how many of them can still be undone after a resume

/**
 * Relies on the order of `SIZES`: the small board first, the large one second.
 */
export const shapeOf = ({ size }: Pick<Choice, "size">) => SIZES[size === "small" ? 0 : 1];

export const firstPosition = (s: ChainState): Position => ({
  s,
  myMoves: 0,
  last: -1,
  longest: 0,
  history: makeUndoStack(MAX_UNDOS),
});

/**
 * The current moment lies at the top level, in the same shape as each history entry, so
 * `readMoment` can read both. Of up to 60 undo entries the last 20 are written.
 */
export function writeMatch(match: Position & Choice): object {
  const { players, mode, level, size, s, myMoves, longest, last, history } = match;
  return {
    players,
    mode,
    level,
    size,
    s,
    myMoves,
    longest,
    last,
    history: history.entries().slice(-SAVED_UNDOS),
  };
}

/** Whether a stored value is an unfinished game that matches the choice. */
function isRunning(choice: Choice, stored: unknown): stored is ChainState {
  // A stored value that yields no fields leaves them all undefined, and the checks below then fail
  // instead of throwing.
  const { cols, rows, players, owner, orbs, turn, moves, out, winner } = fieldsOf(stored) ?? {};
  const shape = shapeOf(choice);
  const cells = shape.cols * shape.rows;
  if (cols !== shape.cols || rows !== shape.rows || players !== choice.players || winner !== 0) {
    return false;
  }
  // Lengths and ranges are tested first because the next check indexes both lists: a cell has an
  // owner exactly when it has orbs. `out` has one entry more than there are players, since colours
  // start at 1. The colour to move must still be in and have an empty or own cell to play on.
  return (
    isWholes(owner, cells, 0, choice.players) &&
    isWholes(orbs, cells, 0, 4 * cells) &&
    owner.every((color, cell) => color > 0 === orbs[cell] > 0) &&
    isWhole(moves, 0) &&
    isWhole(turn, 1, choice.players) &&
    isList(out, (flag) => typeof flag === "boolean") &&
    out.length === choice.players + 1 &&
    !out[turn] &&
    (owner.includes(0) || owner.includes(turn))
  );
}

/**
 * A damaged counter doesn't spoil the save but falls back to its default. A stored `last` of -1
 * also fails the test and becomes -1 again.
 */
const countOf = (stored: unknown, missing = 0) => (isWhole(stored, 0) ? stored : missing);

function readMoment(choice: Choice, stored: unknown): Moment | null {
  const { s, myMoves, last } = fieldsOf(stored) ?? {};
  return isRunning(choice, s) ? { s, myMoves: countOf(myMoves), last: countOf(last, -1) } : null;
}

export function readPosition(choice: Choice, saved: Fields): Position | null {
  const now = readMoment(choice, saved);
  const earlier =
    Array.isArray(saved.history) && saved.history.map((one) => readMoment(choice, one));
  // A single bad history entry rejects the save as a whole, so an undo can't reach a broken state.
  if (!now || !isList(earlier, (moment): moment is Moment => moment !== null)) return null;
  // Later spreads win: `firstPosition` supplies the empty undo stack, and the saved moment
  // replaces its defaults.
  const position = { ...firstPosition(now.s), ...now, longest: countOf(saved.longest) };
  position.history.reset(earlier);
  return position;
}
