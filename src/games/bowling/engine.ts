/*
 * Gathers the rules, physics and bot into one object, the single entry point for the page, tests
 * and benchmark. It keeps no state: callers pass the game in.
 */
import { aimAngle, think } from "./bot";
import { BALL_R, EDGE, grip, HEAD, PIN_R, PINS, PIT, WALL } from "./lane";
import { crossing, simulate } from "./physics";
import { isUnderWay, mark, newGame, roll, score, total } from "./sheet";

export function BowlingEngineFactory() {
  return {
    PINS,
    BALL_R,
    PIN_R,
    HEAD,
    PIT,
    EDGE,
    WALL,
    grip,
    simulate,
    newGame,
    roll,
    score,
    total,
    mark,
    think,
    crossing,
    aimAngle,
    isUnderWay,
  };
}

/**
 * Derived from the factory, so a function added there is typed here as well.
 */
export type BowlingEngine = ReturnType<typeof BowlingEngineFactory>;
