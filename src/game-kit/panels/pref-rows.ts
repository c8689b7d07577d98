import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { makeChoices, type Option, type Options } from "../page/choices";
import type { Level } from "../rules/levels";
import { levelOptions } from "./choice-rows";
import { settingRow } from "./settings";

/** A choice that has a row in the settings. */
export interface Pref<Value> {
  label: string;
  options: SegmentOption<Value>[];
  /** The default. It also replaces stored values that aren't an option. */
  fallback: Value;
  /** Puts the options in rows of their own below the label, because there are many. */
  wraps?: true;
  onChange?(): void;
}

/** The player's choices in the settings, and the rows that change them, in the order of `prefs`. */
export function makePrefRows<Chosen extends object>(
  ctx: GameContext,
  prefs: { [Key in keyof Chosen]: Pref<Chosen[Key]> },
) {
  const keys = Object.keys(prefs) as (keyof Chosen & string)[];
  const optionOf = ({
    options,
    fallback,
  }: Pref<Chosen[keyof Chosen]>): Option<Chosen[keyof Chosen]> => ({
    allowed: options.map(({ value }) => value),
    fallback,
  });
  const options: Options<Chosen> = Object.assign(
    {},
    ...keys.map((key) => ({ [key]: optionOf(prefs[key]) })),
  );
  const choices = makeChoices(ctx, options);

  function row<Key extends keyof Chosen & string>(key: Key): HTMLElement {
    const { label, options, wraps, onChange } = prefs[key];
    const choose = (value: Chosen[Key]) => {
      choices.keep({ [key]: value } as unknown as Partial<Chosen>);
      onChange?.();
    };
    const control = Tavrin.ui.segmented(options, choices.last()[key], choose, label);
    if (wraps) control.classList.add("tv-seg--wrap");
    return settingRow(label, control);
  }

  return { last: choices.last, rows: (): HTMLElement[] => keys.map(row) };
}

/** The choice of the bots' level, as a row of the settings. */
export const levelPref = (label: string): Pref<Level> => ({
  label,
  options: levelOptions(),
  fallback: "medium",
});

/** A choice between some numbers. */
export const numberPref = (label: string, numbers: number[], fallback: number): Pref<number> => ({
  label,
  options: numbers.map((value) => ({ value, label: Tavrin.num(value) })),
  fallback,
});
