import type { Store } from "../../core/player/storage";
import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { fieldsOf, oneOf } from "../rules/checks";
import type { Level } from "../rules/levels";
import { choiceRow, levelOptions } from "./choice-rows";
import { settingRow } from "./settings";

/** Something that the player chooses in a row of the settings. */
export interface Pref<Value> {
  label: string;
  options: SegmentOption<Value>[];
  /** Stands until the player chooses, and for anything stored that is no option. */
  usual: Value;
  /** There are many options: they take rows of their own under the label. */
  wraps?: true;
  onChange?(): void;
}

/** The record `prefs` of a game's store, and the rows that change it, in the order of `prefs`. */
export function makePrefRows<Chosen extends object>(
  store: Store,
  prefs: { [Key in keyof Chosen]: Pref<Chosen[Key]> },
) {
  const keys = Object.keys(prefs) as (keyof Chosen & string)[];
  const stored = fieldsOf(store.get("prefs"));
  const chosen = {} as Chosen;
  for (const key of keys) {
    const known = prefs[key].options.map(({ value }) => value);
    chosen[key] = oneOf(known, stored?.[key], prefs[key].usual);
  }

  function row<Key extends keyof Chosen>(key: Key): HTMLElement {
    const { label, options, wraps, onChange } = prefs[key];
    const keep = () => {
      store.set("prefs", chosen);
      onChange?.();
    };
    const control = choiceRow(chosen, key, options, { label, onChange: keep });
    if (wraps) control.classList.add("tv-seg--wrap");
    return settingRow(label, control);
  }

  return { chosen, rows: (): HTMLElement[] => keys.map(row) };
}

/** The choice of the bots' level. */
export const levelPref = (label: string): Pref<Level> => ({
  label,
  options: levelOptions(),
  usual: "medium",
});

/** A choice of one among some numbers. */
export const numberPref = (label: string, numbers: number[], usual: number): Pref<number> => ({
  label,
  options: numbers.map((value) => ({ value, label: Tavrin.num(value) })),
  usual,
});
