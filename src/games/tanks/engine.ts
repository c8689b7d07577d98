/*
 * Gathers the game's functions and constants into one object, which the page, the phone link and
 * the tests share. It holds no match: callers pass in the `Match` or ground to work on.
 */
import { digest, syncPick } from "./agreement";
import { aim, botPlan, SPREAD } from "./bot";
import { build, dig, groundY, H, terrain, W } from "./ground";
import {
  ARMS,
  hand,
  left,
  MOVES,
  match,
  move,
  ORDER,
  over,
  SHOTS,
  TH,
  TW,
  tankY,
  validMatch,
  WIND,
  winner,
} from "./match";
import { fire, simulate } from "./shot";

export function TanksEngineFactory() {
  return {
    W,
    H,
    TW,
    TH,
    WIND,
    SHOTS,
    MOVES,
    ARMS,
    ORDER,
    SPREAD,
    terrain,
    match,
    groundY,
    tankY,
    hand,
    left,
    simulate,
    fire,
    move,
    over,
    winner,
    dig,
    build,
    aim,
    botPlan,
    validMatch,
    digest,
    syncPick,
  };
}

/**
 * Derived from the factory, so a new member needs no second declaration.
 */
export type TanksEngine = ReturnType<typeof TanksEngineFactory>;
