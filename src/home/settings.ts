import type { Settings } from "../core/state";
import { Tavrin } from "../core/tavrin";

/** Changes fields of the settings record and stores it at once. */
export function saveSettings(changes: Partial<Settings>): void {
  Object.assign(Tavrin.state.settings, changes);
  Tavrin.store.set("settings", Tavrin.state.settings);
}

/** A stored choice when it is among those offered, else the first of them. */
export const offered = <T extends string>(choices: readonly T[], stored: unknown): T =>
  choices.find((choice) => choice === stored) ?? (choices[0] as T);
