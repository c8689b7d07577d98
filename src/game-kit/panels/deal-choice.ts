import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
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
  store: GameContext["store"],
  { key, label, options, note, onChange }: DealChoiceOptions,
) {
  const { ui } = Tavrin;

  function value(): number {
    const stored = store.get<Record<string, unknown> | null>("prefs")?.[key];
    return (options.find((option) => option.value === stored) ?? options[0]).value;
  }

  function choose(chosen: number): void {
    store.set("prefs", { [key]: chosen });
    onChange();
  }

  function open(): void {
    const control = ui.segmented(options, value(), choose, label);
    openSettings([settingRow(label, control), Tavrin.cards.speedRow()], note);
  }

  return { value, gear: settingsButton(open) };
}
