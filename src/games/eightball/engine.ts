/*
 * Joins the rules, the bot built on them and a few frame helpers into one engine, which the page,
 * the tests and the benchmarks share.
 */
import type { CueLibrary } from "../../cue/cue";
import { cueLibrary } from "../../game-kit/rules/shots/library";
import { ball, copy } from "../../game-kit/rules/shots/pool-frame";
import { makeBot } from "./bot";
import { group, other } from "./frame";
import { makeRules } from "./rules";

export function EightBallEngineFactory(cue?: CueLibrary) {
  const rules = makeRules(cueLibrary(cue));
  return { ...rules, ...makeBot(rules), group, other, ball, copy };
}

export type EightBallEngine = ReturnType<typeof EightBallEngineFactory>;
