import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import { makeChoices } from "../page/choices";
import { openSettings, settingRow, settingsButton } from "./settings";

export interface DealChoiceOptions {
  /** Names the choice in the stored preferences. */
  key: string;
  label: string;
  /** The first one stands until the player chooses. */
  options: { value: number; label: string }[];
  /** Says when the choice takes effect. */
  note: string;
  onChange(): void;
}

/** What the player chooses for the deals to come, in a sheet of settings behind a gear. */
export function makeDealChoice(
  ctx: GameContext,
  { key, label, options, note, onChange }: DealChoiceOptions,
) {
  const { ui } = Tavrin;

  const known = options.map((option) => option.value);
  const choices = makeChoices<Record<string, number>>(ctx, { [key]: { known, usual: known[0] } });
  const value = () => choices.last()[key];

  function choose(chosen: number): void {
    choices.keep({ [key]: chosen });
    onChange();
  }

  function open(): void {
    const control = ui.segmented(options, value(), choose, label);
    openSettings([settingRow(label, control)], note, [Tavrin.cards.speedRow()]);
  }

  return { value, gear: settingsButton(open) };
}
