/*
 * Gathers the rules of the fleet, the sea, the bot and both kinds of battle in one object, so that
 * callers need a single import.
 */
import { aiFire, keepsTurn, newGame, playerFire, readBattle } from "./battle";
import { aiShot, knowledge } from "./bot";
import { canPlace, cellsOf, FLEET, fits, halo, N, randomFleet, slotAt, validFleet } from "./fleet";
import {
  netAnswer,
  netFire,
  netGame,
  netReply,
  netReveal,
  netState,
  netSync,
  netTurn,
  readNetBattle,
} from "./net-battle";
import { allSunk, blocked, canFire, fire, isAllHit, makeBoard, shipAt, wrecksOf } from "./sea";

/**
 * The object keeps no state. Boards and battles are passed in as arguments, and calls such as
 * `fire` or `netReply` change them in place.
 */
export function BattleshipEngineFactory() {
  return {
    N,
    FLEET,
    cellsOf,
    fits,
    halo,
    slotAt,
    canPlace,
    validFleet,
    randomFleet,
    makeBoard,
    shipAt,
    wrecksOf,
    blocked,
    canFire,
    fire,
    isAllHit,
    allSunk,
    knowledge,
    aiShot,
    newGame,
    keepsTurn,
    playerFire,
    aiFire,
    netGame,
    netTurn,
    netFire,
    netAnswer,
    netReply,
    netState,
    netSync,
    netReveal,
    readBattle,
    readNetBattle,
  };
}
