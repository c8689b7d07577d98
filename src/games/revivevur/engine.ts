/*
 * Gathers the grid, map growing, odds, rules and bot into one object, so that a page needs a
 * single value to run a game. Each call builds a new object around the same functions and tables,
 * and keeps no game state.
 */
import { LEVELS } from "../../game-kit/rules/levels";
import { think } from "./bot";
import { CELLS, COLS, NB, px, ROWS } from "./grid";
import { centers, connected, generate } from "./map";
import { MAXD, pwin } from "./odds";
import {
  alive,
  attack,
  attacks,
  clone,
  endTurn,
  groups,
  largestGroup,
  legalAttack,
  newGame,
  RESERVE_MAX,
  ROUND_CAP,
  resolve,
  roll,
  valid,
} from "./rules";

export function RevivevurEngineFactory() {
  return {
    COLS,
    ROWS,
    CELLS,
    MAXD,
    ROUND_CAP,
    RESERVE_MAX,
    LEVELS,
    NB,
    px,
    pwin,
    generate,
    newGame,
    clone,
    connected,
    centers,
    alive,
    legalAttack,
    attacks,
    roll,
    resolve,
    attack,
    largestGroup,
    groups,
    endTurn,
    think,
    valid,
  };
}
