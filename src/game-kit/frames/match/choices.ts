import type { GameContext } from "../../../core/game/game-shell";
import { type Fields, fieldsOf, oneOf } from "../../rules/checks";
import { LEVELS, type Level } from "../../rules/levels";

/** What every match is played with; a game adds its own options. */
export interface MatchChoice {
  mode: string;
  level: Level; // the bot's; kept in every mode
}

/** The values that can be stored for something to choose, and the one that holds without any. */
export interface Option<Value> {
  known: readonly Value[];
  usual: Value;
}

export type Options<C> = { [Field in keyof C]: Option<C[Field]> };

export const LEVEL_OPTION: Option<Level> = { known: LEVELS, usual: "medium" };

export interface Choices<C> {
  /** What the player chose last. */
  last(): C;
  /** Stores a choice for the next visit. A value that its option does not know is not kept. */
  keep(choice: C): void;
  /** The choice alone, out of a record that holds more. */
  of(match: C): C;
  /** The choice of a saved match; null when a value of it is unknown. */
  read(saved: Fields): C | null;
}

/**
 * What the player chooses for a match, kept in the game's `prefs`. `readOwn` reads what else the game
 * keeps there.
 */
export function makeChoices<C extends MatchChoice, Own extends object = object>(
  ctx: GameContext,
  options: Options<C>,
  readOwn?: (stored: Fields) => Own,
) {
  const fields = Object.keys(options) as (keyof C & string)[];
  const each = (value: (field: keyof C & string) => unknown) =>
    fields.reduce((choice, field) => Object.assign(choice, { [field]: value(field) }), {}) as C;

  // a copy may travel with the saved match, for a device that lost the rest
  const stored = fieldsOf(ctx.store.get("prefs") ?? ctx.loadSave()?.prefs) ?? {};
  const prefs = {
    ...each((field) => oneOf(options[field].known, stored[field], options[field].usual)),
    ...readOwn?.(stored),
  } as C & Own;

  function save(change: Partial<C> | Partial<Own>): void {
    ctx.store.set("prefs", Object.assign(prefs, change));
  }

  const of = (match: C): C => each((field) => match[field]);

  const choices: Choices<C> = {
    of,
    last: () => of(prefs),
    keep: (choice) =>
      save(each((field) => oneOf(options[field].known, choice[field], prefs[field]))),
    read(saved) {
      const isKnown = fields.every((field) =>
        options[field].known.some((one) => one === saved[field]),
      );
      return isKnown ? each((field) => saved[field]) : null;
    },
  };
  return { ...choices, prefs, save };
}
