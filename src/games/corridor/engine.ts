/*
 * Gathers the rules, path search and bot into one object, adding no state of its own; the game
 * lives in the state that callers pass in.
 */
import { LEVELS } from "../../game-kit/rules/levels";
import { at, blockedSet, clashes, FLAGS, N, rc, START, WALLS } from "./board";
import { candidates, score, think } from "./bot";
import { clone, DRAW, legal, newGame, play, stepsOf, valid, wallOk } from "./rules";
import { dist, isGoal, path, pawnMoves } from "./ways";

export function CorridorEngineFactory() {
  return {
    N,
    WALLS,
    START,
    FLAGS,
    LEVELS,
    DRAW,
    rc,
    at,
    newGame,
    clone,
    pawnMoves,
    wallOk,
    legal,
    play,
    path,
    dist,
    isGoal,
    blockedSet,
    clashes,
    candidates,
    think,
    score,
    stepsOf,
    valid,
  };
}

/**
 * Derived from the factory, so a member added there joins the type by itself.
 */
export type CorridorEngine = ReturnType<typeof CorridorEngineFactory>;
