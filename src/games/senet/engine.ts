/*
 * Gathers the rules, the bot's functions and the levels in one object. It holds no game of its
 * own: callers keep the state and pass it in.
 */
import { LEVELS } from "../../game-kit/rules/levels";
import { evaluate, think } from "./bot";
import {
  clone,
  count,
  dest,
  HAPPY,
  isProtected,
  moves,
  N,
  newGame,
  OFF,
  PIECES,
  PROB,
  play,
  REBIRTH,
  setRoll,
  sticks,
  valid,
  WATER,
} from "./rules";

export function SenetEngineFactory() {
  return {
    N,
    OFF,
    PIECES,
    REBIRTH,
    HAPPY,
    WATER,
    LEVELS,
    PROB,
    newGame,
    clone,
    sticks,
    count,
    dest,
    moves,
    setRoll,
    play,
    isProtected,
    evaluate,
    think,
    valid,
  };
}
