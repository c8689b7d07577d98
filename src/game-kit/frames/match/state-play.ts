import { Tavrin } from "../../../core/tavrin";
import type { MatchChoice } from "./match-parts";
import { makeUndoStack } from "./undo-stack";

/** The position of a game whose engine keeps its whole state in one record. */
export interface StatePosition<State> {
  S: State;
}

const isBotSeat = ({ mode }: MatchChoice, seat: number): boolean => mode === "bot" && seat === 1;

/**
 * Moves and undo on such a record, for games with numbered seats. The history is a stack of copies,
 * which isn't saved.
 */
export function makeStatePlay<State extends { turn: number; plies: number }>(
  clone: (state: State) => State,
  cap: number,
) {
  type Playing = StatePosition<State> & MatchChoice;
  const history = makeUndoStack<State>(cap);

  /** Makes a move. Returns whether it was legal. `sound` is for a person's move. */
  function play(
    match: Playing,
    move: (state: State) => boolean,
    sound: "place" | "tap" = "place",
  ): boolean {
    const before = clone(match.S);
    const isLegal = move(match.S);
    if (isLegal) history.push(before);
    Tavrin.feedback(!isLegal ? "bad" : isBotSeat(match, before.turn) ? "tap" : sound);
    return isLegal;
  }

  function returnTo(match: Playing, state: State | null): boolean {
    if (!state) return false;
    match.S = state;
    Tavrin.feedback("tap");
    return true;
  }

  /** Goes back to the last position where a person was to move. Returns false if there is none. */
  const takeBack = (match: Playing): boolean =>
    returnTo(
      match,
      history.backTo(({ turn }) => !isBotSeat(match, turn)),
    );

  return {
    /** The match rules that depend only on the record. */
    rules: {
      turn: ({ S }: Playing) => S.turn,
      ply: ({ S }: Playing) => S.plies,
      takeBack,
      reset: (): void => history.reset(),
    },
    /** The same, but undoes the bot's moves if no person has moved yet. */
    takeBackAny: (match: Playing): boolean =>
      takeBack(match) || returnTo(match, history.backToOldest()),
    play,
  };
}
