/*
 * Merges the pitch, the match rules, the flick physics and the bot into one object; bot and
 * callers share one flicks instance.
 */
import type { CueLibrary } from "../../cue/cue";
import { cueLibrary } from "../../game-kit/rules/shots/library";
import { makeBot } from "./bot";
import { makeFlicks } from "./flick";
import * as match from "./match";
import * as pitch from "./pitch";

export function FootballEngineFactory(cue?: CueLibrary) {
  const flicks = makeFlicks(cueLibrary(cue));
  return { ...pitch, ...match, ...flicks, ...makeBot(flicks) };
}
