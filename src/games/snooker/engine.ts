/*
 * Builds the snooker engine in order of need: the cue library goes into the table, the table into
 * the rules, and both into the bot. All their functions come back in one flat object, so their
 * names must differ.
 */
import type { CueLibrary } from "../../cue/cue";
import { cueLibrary } from "../../game-kit/rules/shots/library";
import { ball, copy } from "../../game-kit/rules/shots/pool-frame";
import { makeBot } from "./bot";
import { COLOURS, isColour, isRed, REDS_OPTIONS, value } from "./frame";
import { makeRules } from "./rules";
import { makeTable } from "./table";

export function SnookerEngineFactory(cue?: CueLibrary) {
  const table = makeTable(cueLibrary(cue));
  const rules = makeRules(table);
  const balls = { COLOURS, REDS_OPTIONS, isRed, isColour, value, ball };
  return { ...table, ...rules, ...makeBot(table, rules), ...balls, copy };
}

export type SnookerEngine = ReturnType<typeof SnookerEngineFactory>;
