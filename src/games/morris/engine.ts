/*
 * Gathers the board's rules, the functions of a match and the bot into one object for the page,
 * the tests and the benchmark. It keeps no match itself: callers pass in the board or state.
 */
import {
  ADJ,
  countOf,
  formsMill,
  hasMove,
  inMill,
  MILLS,
  MILLS_OF,
  movesOf,
  N,
  other,
  PIECES,
  phaseOf,
  removable,
  steps,
  XY,
} from "./board";
import { aiMove, evaluate, LEVELS } from "./bot";
import { apply, dailyStart, FIFTY, isLegal, judge, key, newState, takeBack } from "./state";

export function MorrisEngineFactory() {
  return {
    N,
    PIECES,
    XY,
    MILLS,
    ADJ,
    MILLS_OF,
    FIFTY,
    LEVELS,
    other,
    countOf,
    inMill,
    formsMill,
    removable,
    phaseOf,
    steps,
    movesOf,
    hasMove,
    key,
    newState,
    isLegal,
    judge,
    apply,
    takeBack,
    evaluate,
    aiMove,
    dailyStart,
  };
}

export type MorrisEngine = ReturnType<typeof MorrisEngineFactory>;
