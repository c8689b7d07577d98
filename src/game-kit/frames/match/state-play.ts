import { Tavrin } from "../../../core/tavrin";
import type { MatchChoice } from "./match-parts";
import { makeUndoStack } from "./undo-stack";

/** The position of a game whose engine keeps it all in one record. */
export interface StatePosition<State> {
  S: State;
}

const isBotSeat = ({ mode }: MatchChoice, seat: number): boolean => mode === "bot" && seat === 1;

/**
 * Moves and undo on such a record, at a numbered table. The history is a stack of copies, which is not
 * saved.
 */
export function makeStatePlay<State extends { turn: number; plies: number }>(
  clone: (state: State) => State,
  cap: number,
) {
  type Playing = StatePosition<State> & MatchChoice;
  const history = makeUndoStack<State>(cap);

  /** Makes a move, which tells whether it was legal. A person's sounds like `sound`. */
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

  /** Back to the latest choice of a person; without one nothing happens. */
  const takeBack = (match: Playing): boolean =>
    returnTo(
      match,
      history.backTo(({ turn }) => !isBotSeat(match, turn)),
    );

  return {
    /** The rules that follow from the record. */
    rules: {
      turn: ({ S }: Playing) => S.turn,
      ply: ({ S }: Playing) => S.plies,
      takeBack,
      reset: (): void => history.reset(),
    },
    /** An undo that, where no person has moved yet, takes back the bot's move. */
    takeBackAny: (match: Playing): boolean =>
      takeBack(match) || returnTo(match, history.backToOldest()),
    play,
  };
}
