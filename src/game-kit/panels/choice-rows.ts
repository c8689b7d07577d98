import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { LEVELS, type Level } from "../rules/levels";
import { captioned } from "./choice-dialog";
import { facts } from "./facts";

export interface ChoiceRowOptions {
  /** The control's name for screen readers. */
  label?: string;
  onChange?(): void;
}

/** A control that sets one field of a choice. */
export const choiceRow = <Choice, Key extends keyof Choice>(
  choice: Choice,
  key: Key,
  options: SegmentOption<Choice[Key]>[],
  { label, onChange }: ChoiceRowOptions = {},
): HTMLElement =>
  Tavrin.ui.segmented(
    options,
    choice[key],
    (value) => {
      choice[key] = value;
      onChange?.();
    },
    label,
  );

/** The same control below a caption. */
export const captionedRow = <Choice, Key extends keyof Choice>(
  label: string,
  choice: Choice,
  key: Key,
  options: SegmentOption<Choice[Key]>[],
  onChange?: () => void,
): HTMLElement[] => [captioned(label, choiceRow(choice, key, options, { label, onChange }))];

/** The options for a bot's level. */
export const levelOptions = (): SegmentOption<Level>[] =>
  LEVELS.map((value) => ({ value, label: Tavrin.t(value) }));

/** Says briefly who plays: against a bot of this level, or two people. */
export const companyText = (isPeople: boolean, level: Level): string =>
  isPeople ? Tavrin.t("twoPlayers") : facts(Tavrin.t("vsBot"), Tavrin.t(level));

/** The controls for who plays and for the bot's level, which is shown only in the mode "bot". */
export function modeRows<Mode extends string>(
  choice: { mode: Mode; level: Level },
  modes: SegmentOption<Mode>[],
): HTMLElement[] {
  const levelRow = choiceRow(choice, "level", levelOptions(), { label: Tavrin.t("difficulty") });
  const showLevel = () => {
    levelRow.hidden = choice.mode !== "bot";
  };
  showLevel();
  return [choiceRow(choice, "mode", modes, { onChange: showLevel }), levelRow];
}
