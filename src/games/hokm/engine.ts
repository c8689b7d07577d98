/*
 * Gathers the Hokm rules, the shared trick helpers and the bots' choices into one object for the
 * page and the tests.
 */
import { rank, suit } from "../../core/cards/code";
import { shuffledPack } from "../../game-kit/rules/pack";
import { legal, power, sortHand, team, trickBest } from "../../game-kit/rules/tricks";
import { aiPlay, aiTrump } from "./bot";
import { chooseTrump, firstHakem, newHand, newMatch, play } from "./rules";

/**
 * Keeps no match of its own: newHand, chooseTrump and play change the one passed in.
 */
export function HokmEngineFactory() {
  return {
    rank,
    suit,
    power,
    team,
    shuffled: shuffledPack,
    firstHakem,
    newMatch,
    newHand,
    sortHand,
    chooseTrump,
    legal,
    trickBest,
    play,
    aiTrump,
    aiPlay,
  };
}
