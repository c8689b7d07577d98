import type { GameContext } from "../../core/game/game-shell";
import { type Fields, fieldsOf } from "../rules/checks";
import { LEVELS, type Level } from "../rules/levels";

/** The values that can be stored for something to choose, and the one that holds without any. */
export interface Option<Value> {
  known: readonly Value[];
  usual: Value;
}

/** Reads something that can have any value, such as a name; gives the usual one for damage. */
export type Reader<Value> = (stored: unknown) => Value;

export type Options<C> = { [Field in keyof C]: Option<C[Field]> | Reader<C[Field]> };

export const LEVEL_OPTION: Option<Level> = { known: LEVELS, usual: "medium" };

/** What is stored; a copy may travel with the saved game, for a device that lost the rest. */
const prefsOf = (ctx: GameContext): Fields =>
  fieldsOf(ctx.store.get("prefs") ?? ctx.loadSave()?.prefs) ?? {};

/** That copy, for what a page saves beside its game. */
export const copyOfPrefs = (ctx: GameContext) => () => ({ prefs: prefsOf(ctx) });

/**
 * What the player chooses, kept in the game's record `prefs`. Several pieces of a page may each keep
 * some fields there.
 */
export function makeChoices<C extends object>(ctx: GameContext, options: Options<C>) {
  const fields = Object.keys(options) as (keyof C & string)[];
  const each = (value: (field: keyof C & string) => unknown) =>
    fields.reduce((choice, field) => Object.assign(choice, { [field]: value(field) }), {}) as C;

  /** The value if it can be chosen, else `otherwise`. */
  function known<Field extends keyof C>(field: Field, value: unknown, otherwise?: C[Field]) {
    const option: Option<C[Field]> | Reader<C[Field]> = options[field];
    if (typeof option === "function") return option(value);
    const found = option.known.find((one) => one === value);
    return found === undefined ? (otherwise ?? option.usual) : found;
  }

  const stored = prefsOf(ctx);
  let chosen = each((field) => known(field, stored[field]));

  return {
    /** What the player chose last. */
    last: (): Readonly<C> => chosen,
    /** Keeps a change for this visit and the next. A value that can't be chosen changes nothing. */
    keep(change: Partial<C>): void {
      chosen = each((field) =>
        field in change ? known(field, change[field], chosen[field]) : chosen[field],
      );
      // another page may have kept something since
      ctx.store.set("prefs", { ...prefsOf(ctx), ...chosen });
    },
    /** The choice alone, out of a record that holds more. */
    of: (record: C): C => each((field) => record[field]),
    /** The choice in a stored record; what is missing or damaged there is as usual. */
    readOrUsual: (record: Fields): C => each((field) => known(field, record[field])),
    /** The same, but null when a value is none of those known. */
    read(record: Fields): C | null {
      const choice = each((field) => known(field, record[field]));
      const isKnown = (field: keyof C & string) =>
        typeof options[field] === "function" || choice[field] === record[field];
      return fields.every(isKnown) ? choice : null;
    },
  };
}

export type Choices<C extends object> = ReturnType<typeof makeChoices<C>>;
