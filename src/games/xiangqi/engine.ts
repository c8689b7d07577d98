/*
 * Gathers the rules, the bot and the state functions into one object for the page and the tests.
 * It keeps no game of its own: callers pass the state or the board to each function.
 */
import { file, isRed, other, rank, type Side, START, sideOf } from "./board";
import { ai, evaluate, MATE, VALUE } from "./bot";
import { generalOf, isChecked, targetsOf } from "./moves";
import {
  clone,
  deal,
  key,
  legal,
  make,
  restore,
  status,
  undo,
  validState,
  type XiangqiState,
} from "./state";

export function XiangqiEngineFactory() {
  return {
    START,
    VALUE,
    MATE,
    deal,
    validState,
    restore,
    clone,
    legal,
    // Ignores check, unlike `safeTargets`.
    movesFrom: ({ board }: XiangqiState, cell: number) => targetsOf(board, cell),
    make,
    status,
    inCheck: ({ board }: XiangqiState, side: Side) => isChecked(board, side),
    ai,
    undo,
    evaluate,
    key,
    kingOf: ({ board }: XiangqiState, side: Side) => generalOf(board, side),
    rank,
    file,
    isRed,
    sideOf,
    other,
  };
}
