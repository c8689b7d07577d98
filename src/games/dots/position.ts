/*
 * Creates, saves and restores the position that the engine changes in place. The history is what
 * counts when restoring: owners, scores and turn are worked out again by replaying its lines, so
 * they can't contradict each other.
 */
import { type Fields, fieldsOf, isWhole } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import type { Board } from "./board";
import { DotsEngineFactory, type DotsState, type Seat } from "./engine";

export interface Choice {
  mode: DotsState["mode"];
  level: Level;
  size: number; // boxes per side
}

export interface Position extends DotsState {
  board: Board;
  lastEdge: number; // the line just drawn; -1 after an undo or when resumed
}

export const engine = DotsEngineFactory();

export function emptyPosition({ mode, size }: Choice, turn: Seat): Position {
  const board = engine.makeBoard(size, size);
  return {
    mode,
    board,
    edges: new Array(board.E).fill(0),
    owner: new Array(board.boxes).fill(0),
    edgeOwner: {},
    turn,
    scores: [0, 0, 0],
    turnBoxes: 0,
    history: [],
    lastEdge: -1,
  };
}

export function writeMatch(match: Position & Choice): object {
  const { size, mode, level, edges, owner, edgeOwner, turn, scores, history, turnBoxes } = match;
  return { size, mode, level, edges, owner, edgeOwner, turn, scores, history, turnBoxes };
}

/** Restores a position by drawing its saved lines again. Returns null if they are damaged. */
export function readPosition(choice: Choice, { history }: Fields): Position | null {
  if (!Array.isArray(history)) return null;
  // The first entry tells who began, and the rules settle each later turn. An empty history starts
  // with seat 1.
  const position = emptyPosition(choice, fieldsOf(history[0])?.turn === 2 ? 2 : 1);
  for (const entry of history) {
    const line = fieldsOf(entry)?.e;
    // A line that is already drawn fails here, and so does a number beyond the last line, whose
    // entry is undefined.
    if (!isWhole(line, 0) || position.edges[line] !== 0) return null;
    engine.applyEdge(position.board, position, line);
  }
  // A match with no undrawn line is over and isn't resumed.
  return position.edges.includes(0) ? position : null;
}
