import type { Position } from "../../game-kit/frames/match/match";
import type { Board } from "./board";
import type { ReversiMove } from "./engine";

/** What the page keeps of a match. */
export interface ReversiPosition extends Position {
  board: Board;
  history: ReversiMove[];
  last: number; // square of the last move, -1 for none
}
