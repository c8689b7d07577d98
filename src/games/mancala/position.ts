import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { type Board, N, total } from "./board";
import type { Entry, MancalaEngine } from "./engine";

export interface Choice {
  mode: "ai" | "2p"; // against the bot, who is player 1, or two people
  level: Level;
}

/** The state of a match on the page. */
export interface Position {
  board: Board;
  turn: number;
  history: Entry[];
}

const SEEDS = 48;

const isEntry = (value: unknown): value is Entry => {
  const { b, pit } = fieldsOf(value) ?? {};
  return isWholes(b, N, 0) && total(b) === SEEDS && isWhole(pit, 0, N - 1);
};

/**
 * Replays the moves of a saved match. Null unless all of them are legal, lead to the saved board and
 * leave something to play.
 */
export function readMatch(engine: MancalaEngine, saved: Fields, choice: Choice): Position | null {
  const { board, turn, history } = saved;
  if (!isList(history, isEntry) || history.length === 0) return null;
  const state = engine.newState(choice.mode, choice.level, history[0].b);
  if (!history.every(({ pit }) => engine.applyMove(state, pit)) || state.done) return null;
  if (String(state.board) !== String(board) || state.turn !== turn) return null;
  return { board: state.board, turn: state.turn, history: state.history };
}
