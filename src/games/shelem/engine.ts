/*
 * Gathers the rules, card helpers and bots into one object, through which the page and the tests
 * reach them.
 */
import { rank, suit } from "../../core/cards/code";
import { shuffledPack } from "../../game-kit/rules/pack";
import { legal, power, sortHand, team, trickBest } from "../../game-kit/rules/tricks";
import * as bot from "./bot";
import * as rules from "./rules";

export function ShelemEngineFactory() {
  const cards = { rank, suit, power, shuffled: shuffledPack, sortHand };
  return { ...rules, ...cards, team, legal, trickBest, ...bot };
}

export type ShelemEngine = ReturnType<typeof ShelemEngineFactory>;
