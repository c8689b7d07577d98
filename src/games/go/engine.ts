/*
 * Gathers the rules, scoring and bot in one object, so that the page, its worker bot and the tests
 * all get them from one factory.
 */
import { CELLS, group, isEye, KOMI, N, NB, PASS, score } from "./board";
import { BUDGET, think } from "./bot";
import { finalScore, playout } from "./playout";
import { clone, dailyOpening, legal, newState, play } from "./state";

export function GoEngineFactory() {
  return {
    N,
    CELLS,
    PASS,
    KOMI,
    NB,
    BUDGET,
    newState,
    clone,
    play,
    legal,
    group,
    isEye,
    score,
    playout,
    finalScore,
    dailyOpening,
    think,
  };
}
