/*
 * Gathers the board, pieces, bot and state functions into one object, which the page, the hand,
 * the tests and the benchmark share. `CornersEngine` is derived from the factory's return value,
 * so a new member reaches the type by itself.
 */
import { LEVELS } from "../../game-kit/rules/levels";
import { anchors, cellsOf, hasMove, legal, moves } from "./board";
import { think, value } from "./bot";
import { CELLS, N, START } from "./grid";
import { flip, ORIENT, PIECES, rot, TOTAL } from "./pieces";
import { clone, newGame, play, score, valid, winner } from "./state";

export function CornersEngineFactory() {
  return {
    N,
    CELLS,
    LEVELS,
    START,
    PIECES,
    TOTAL,
    ORIENT,
    rot,
    flip,
    newGame,
    clone,
    legal,
    anchors,
    moves,
    hasMove,
    cellsOf,
    play,
    score,
    winner,
    value,
    think,
    valid,
  };
}

export type CornersEngine = ReturnType<typeof CornersEngineFactory>;
