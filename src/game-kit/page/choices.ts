import type { GameContext } from "../../core/game/game-shell";
import { type Fields, fieldsOf } from "../rules/checks";
import { LEVELS, type Level } from "../rules/levels";

/** The values that a choice can take, and its default. */
export interface Option<Value> {
  allowed: readonly Value[];
  fallback: Value;
}

/** Reads a choice with no fixed list of values, such as a name. Damaged data gives a default. */
export type Reader<Value> = (stored: unknown) => Value;

export type Options<C> = { [Field in keyof C]: Option<C[Field]> | Reader<C[Field]> };

export const LEVEL_OPTION: Option<Level> = { allowed: LEVELS, fallback: "medium" };

/** The stored preferences; if they are lost, the copy that some games keep with the saved game. */
const prefsOf = (ctx: GameContext): Fields =>
  fieldsOf(ctx.store.get("prefs") ?? ctx.loadSave()?.prefs) ?? {};

/** Makes a page's `savedBeside` that keeps this copy. */
export const copyOfPrefs = (ctx: GameContext) => () => ({ prefs: prefsOf(ctx) });

/**
 * The player's choices, stored in the game's record `prefs`. Several parts of a page can each keep
 * some fields there.
 */
export function makeChoices<C extends object>(ctx: GameContext, options: Options<C>) {
  const fields = Object.keys(options) as (keyof C & string)[];
  const each = (value: (field: keyof C & string) => unknown) =>
    fields.reduce((choice, field) => Object.assign(choice, { [field]: value(field) }), {}) as C;

  /** Returns the value if it can be chosen, else `otherwise`, else the default. */
  function known<Field extends keyof C>(field: Field, value: unknown, otherwise?: C[Field]) {
    const option: Option<C[Field]> | Reader<C[Field]> = options[field];
    if (typeof option === "function") return option(value);
    const found = option.allowed.find((one) => one === value);
    return found === undefined ? (otherwise ?? option.fallback) : found;
  }

  const stored = prefsOf(ctx);
  let chosen = each((field) => known(field, stored[field]));

  return {
    /** The player's latest choices. */
    last: (): Readonly<C> => chosen,
    /** Stores a change. A value that can't be chosen is ignored, or replaced by the field's own reader. */
    keep(change: Partial<C>): void {
      chosen = each((field) =>
        field in change ? known(field, change[field], chosen[field]) : chosen[field],
      );
      // another page may have stored something since
      ctx.store.set("prefs", { ...prefsOf(ctx), ...chosen });
    },
    /** Picks the choices out of a record that holds more. */
    of: (record: C): C => each((field) => record[field]),
    /** Reads the choices from a stored record. Missing or damaged ones get their defaults. */
    readOrUsual: (record: Fields): C => each((field) => known(field, record[field])),
    /** The same, but returns null if a value can't be chosen. */
    read(record: Fields): C | null {
      const choice = each((field) => known(field, record[field]));
      const isKnown = (field: keyof C & string) =>
        typeof options[field] === "function" || choice[field] === record[field];
      return fields.every(isKnown) ? choice : null;
    },
  };
}

export type Choices<C extends object> = ReturnType<typeof makeChoices<C>>;
