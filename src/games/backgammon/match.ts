/*
 * Joins a game's state with who plays it, tells whether a person may act, and checks saved games.
 * A save is tested value by value for type and range, and one failed test rejects all of it; a
 * mode that isn't known falls back to the bot instead.
 */
import {
  type Fields,
  fieldsOf,
  isList,
  isWhole,
  isWholes,
  oneOf,
} from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { CHECKERS, count, type Position } from "./position";
import type { GameState, Moment } from "./state";

/** Who plays the dark checkers: the bot or a second person. */
export interface Choice {
  mode: "ai" | "2p";
  level: Level; // remembered while two people play
}

export interface Match extends GameState, Choice {
  daily: string | null;
}

export const DAILY_CHOICE: Choice = { mode: "ai", level: "hard" };

export const isBotsTurn = ({ mode, turn, winner }: Match): boolean =>
  mode === "ai" && turn === 2 && !winner;

export const mayAct = (match: Match): boolean => !match.winner && !isBotsTurn(match);

const readChoice = ({ mode, level }: Fields): Choice => ({
  mode: oneOf<Choice["mode"]>(["ai", "2p"], mode, "ai"),
  level: readLevel(level),
});

const isSound = (position: Position) =>
  count(position, 1) === CHECKERS && count(position, 2) === CHECKERS;

function isMoment(stored: unknown): stored is Moment {
  // The arrays are checked before isSound counts them. Nobody can have all 15 checkers off, as
  // that game would be over, and a double leaves at most four dice.
  const { pts, bar, off, left, moves } = fieldsOf(stored) ?? {};
  return (
    isWholes(pts, 24, -CHECKERS, CHECKERS) &&
    isWholes(bar, 3, 0, CHECKERS) &&
    isWholes(off, 3, 0, CHECKERS - 1) &&
    isSound({ pts, bar, off }) &&
    isList(left, (die) => isWhole(die, 1, 6)) &&
    left.length <= 4 &&
    isWhole(moves, 0)
  );
}

/** Reads a saved game in progress; null if it is damaged. */
export function readMatch(saved: Fields, daily: string | null): Match | null {
  const { seed, turnNo, turn, opening, dice, hist } = saved;
  // A daily ignores the saved mode and level.
  const choice = daily === null ? readChoice(saved) : DAILY_CHOICE;
  if (!isWhole(seed, 0) || !isWhole(turnNo, 1) || (turn !== 1 && turn !== 2)) return null;
  if (!isWholes(opening, 2, 1, 6) || !isWholes(dice, 2, 1, 6)) return null;
  // The save has the fields of a moment itself, so one check covers both the history and the
  // current position.
  if (!isList(hist, isMoment) || !isMoment(saved)) return null;
  const { pts, bar, off, left, moves } = saved;
  const game = { seed, turnNo, opening, dice, left, pts, bar, off, hist, moves };
  return { ...game, turn, winner: 0, ...choice, daily };
}
