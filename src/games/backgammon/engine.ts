/*
 * Gathers the functions for the rules, turns, dice and bot into one object, which the page and the
 * tests use. It holds no game: callers keep the state and pass it in.
 */
import { aiPlay, evaluate } from "./bot";
import { diceLeft, rollFor } from "./dice";
import {
  absPoint,
  allHome,
  applyStep,
  CHECKERS,
  count,
  initial,
  key,
  opp,
  own,
  pips,
  stepsFor,
} from "./position";
import { canEnd, endTurn, legal, newGame, play, result, undo } from "./state";
import { legalSteps, turnPlays } from "./turns";

export function BackgammonEngineFactory() {
  return {
    CHECKERS,
    initial,
    absPoint,
    own,
    opp,
    count,
    pips,
    allHome,
    stepsFor,
    applyStep,
    legalSteps,
    turnPlays,
    rollFor,
    diceLeft,
    newGame,
    legal,
    play,
    undo,
    canEnd,
    endTurn,
    result,
    evaluate,
    aiPlay,
    key,
  };
}
