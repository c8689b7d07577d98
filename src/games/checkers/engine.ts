/*
 * Gathers the rules, the bot, the evaluation and the tap logic into one object. The object keeps
 * no game: callers pass in the state or board to work on.
 */
import {
  count,
  dark,
  edge,
  initial,
  isEmpress,
  isKing,
  isQueen,
  isRoyal,
  N,
  owner,
  QUEEN_AT,
  royalAt,
  same,
} from "./board";
import { aiMove, choose, LEVELS } from "./bot";
import { moves } from "./moves";
import { pickOf, tapPick } from "./picker";
import { evaluate } from "./search";
import {
  applyMove,
  DRAW_PLIES,
  dailyOpening,
  EDGE_TURNS,
  legalMoves,
  newState,
  settle,
  takeBack,
} from "./state";

/**
 * The page also hands this function itself to the worker bot, with the name of a method.
 */
export function CheckersEngineFactory() {
  return {
    N,
    DRAW_PLIES,
    EDGE_TURNS,
    QUEEN_AT,
    LEVELS,
    newState,
    initial,
    moves,
    legalMoves,
    applyMove,
    settle,
    takeBack,
    same,
    count,
    royalAt,
    owner,
    isKing,
    isQueen,
    isEmpress,
    isRoyal,
    edge,
    dark,
    evaluate,
    aiMove,
    choose,
    dailyOpening,
    pickOf,
    tapPick,
  };
}

/**
 * Follows the factory's object, so a new member is typed at once.
 */
export type CheckersEngine = ReturnType<typeof CheckersEngineFactory>;
