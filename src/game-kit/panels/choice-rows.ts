import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { LEVELS, type Level } from "../rules/levels";
import { captioned } from "./choice-dialog";
import { facts } from "./facts";

export interface ChoiceRowOptions {
  /** Names the control to a screen reader. */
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

/** Such a control under its caption. */
export const captionedRow = <Choice, Key extends keyof Choice>(
  label: string,
  choice: Choice,
  key: Key,
  options: SegmentOption<Choice[Key]>[],
  onChange?: () => void,
): HTMLElement[] => [captioned(label, choiceRow(choice, key, options, { label, onChange }))];

/** How well a bot plays, to choose from. */
export const levelOptions = (): SegmentOption<Level>[] =>
  LEVELS.map((value) => ({ value, label: Tavrin.t(value) }));

/** Who plays, in short: against a bot of this level, or two people. */
export const companyText = (isPeople: boolean, level: Level): string =>
  isPeople ? Tavrin.t("twoPlayers") : facts(Tavrin.t("vsBot"), Tavrin.t(level));

/** Who plays, and the bot's level, which shows in the mode "bot" alone. */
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
