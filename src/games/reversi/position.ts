import type { MatchFlow } from "../../game-kit/frames/match/match";
import type { Level } from "../../game-kit/rules/levels";
import type { Board, Player } from "./board";
import type { ReversiMove } from "./engine";

/** Against the bot, between two people on this phone, and against another phone. */
export const MODES = ["ai", "2p", "net"] as const;

export interface ReversiChoice {
  mode: (typeof MODES)[number];
  level: Level;
}

/** The state of a match that the page keeps. */
export interface ReversiPosition {
  board: Board;
  turn: Player;
  history: ReversiMove[]; // oldest first, without a daily's opening
  last: number; // square of the last move, -1 for none
}

export type ReversiMatch = MatchFlow<ReversiPosition, ReversiChoice>;
