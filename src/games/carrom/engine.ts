/*
 * Joins the board functions, the strikes, the rules and the bot into one object; the bot gets the
 * same strikes that are exposed here.
 */
import type { CueLibrary } from "../../cue/cue";
import { cueLibrary } from "../../game-kit/rules/shots/library";
import * as board from "./board";
import { makeBot } from "./bot";
import { resolve } from "./rules";
import { makeStrikes } from "./strike";

export function CarromEngineFactory(cue?: CueLibrary) {
  const strikes = makeStrikes(cueLibrary(cue));
  return { ...board, ...strikes, resolve, ...makeBot(strikes) };
}

export type CarromEngine = ReturnType<typeof CarromEngineFactory>;
