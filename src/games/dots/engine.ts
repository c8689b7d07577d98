import {
  type Board,
  type Edges,
  freeBoxes,
  freeEdgeOf,
  legalMoves,
  makeBoard,
  type Owners,
  play,
  safeMoves,
  sides,
} from "./board";
import { aiMove } from "./bot";
import { captureCascade, isLoop, openGroups } from "./chains";
import { endgame } from "./endgame";

export type Seat = 1 | 2; // 1 is the device's owner

interface Standing {
  turn: Seat;
  scores: number[]; // boxes by seat; the first entry stays 0
  turnBoxes: number; // boxes taken in this turn
}

export interface DotsState extends Standing {
  mode: "ai" | "2p";
  edges: Edges;
  owner: Owners;
  edgeOwner: Record<number, Seat>; // who drew each line
  history: (Standing & { e: number })[]; // each line drawn, with the scores and turn before it
}

export function DotsEngineFactory() {
  /** Draws an undrawn line for the seat to move. Returns how many boxes it closed. */
  function applyEdge(board: Board, state: DotsState, line: number): number {
    const { turn, scores, turnBoxes } = state;
    state.history.push({ e: line, turn, scores: scores.slice(), turnBoxes });
    state.edgeOwner[line] = turn;
    const closed = play(board, state.edges, state.owner, line, turn);
    scores[turn] += closed;
    state.turnBoxes = closed ? turnBoxes + closed : 0;
    if (!closed) state.turn = turn === 1 ? 2 : 1;
    return closed;
  }

  /** Takes back a line; against the bot, all lines from seat 1's last one on. Returns how many. */
  function takeBack(board: Board, state: DotsState): number {
    const entry = state.history.pop();
    if (!entry) return 0;
    const { e: line, ...standing } = entry;
    Object.assign(state, standing);
    state.edges[line] = 0;
    delete state.edgeOwner[line];
    for (const box of board.edgeBoxes[line]) state.owner[box] = 0;
    return 1 + (state.mode === "ai" && state.turn !== 1 ? takeBack(board, state) : 0);
  }

  return {
    makeBoard,
    sides,
    legalMoves,
    play,
    freeBoxes,
    freeEdgeOf,
    safeMoves,
    openGroups,
    // the owners aren't needed, but callers pass them in
    isLoop: (board: Board, edges: Edges, _: Owners, group: number[]) => isLoop(board, edges, group),
    captureCascade,
    endgame: (board: Board, edges: Edges, _: Owners, maxEdges: number) =>
      endgame(board, edges, maxEdges),
    aiMove,
    applyEdge,
    takeBack,
  };
}
