import type { Profile, Settings } from "../core/player/state";
import { Tavrin } from "../core/tavrin";

/** Changes fields of the settings record and stores it at once. */
export function saveSettings(changes: Partial<Settings>): void {
  Object.assign(Tavrin.state.settings, changes);
  Tavrin.store.set("settings", Tavrin.state.settings);
}

export const NAME_LENGTH = 24;

/** Changes the player's name or country and stores it at once. */
export function saveProfile(changes: Partial<Pick<Profile, "name" | "country">>): void {
  const { profile } = Tavrin.state;
  Object.assign(profile, changes);
  profile.name = profile.name.trim().slice(0, NAME_LENGTH);
  Tavrin.store.set("profile", profile);
}

/** Returns the stored choice if it is one of `choices`, otherwise the first of them. */
export const knownChoice = <T extends string>(choices: readonly T[], stored: unknown): T =>
  choices.find((choice) => choice === stored) ?? (choices[0] as T);
