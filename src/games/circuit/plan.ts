import type { Store } from "../../core/player/storage";
import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import type { TextOf } from "../../game-kit/page/page";
import { askChoice, caption } from "../../game-kit/panels/choice-dialog";
import { levelPref } from "../../game-kit/panels/pref-rows";
import { fieldsOf } from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import type { texts } from "./texts";
import { TRACKS, type TrackId } from "./tracks";

/** What is raced: the day's track, or one of the four at a level that the player chose. */
export type Plan = { track: "daily"; level: "medium" } | Choice;

export interface Choice {
  track: TrackId;
  level: Level;
}

export const DAILY: Plan = { track: "daily", level: "medium" };

export const TRACK_KEYS = {
  oval: "trkOval",
  kidney: "trkKidney",
  hook: "trkHook",
  zigzag: "trkZigzag",
} as const;

export const readTrack = (stored: unknown): TrackId | null =>
  TRACKS.find(({ id }) => id === stored)?.id ?? null;

/** The player's last choice. */
export function readChoice(store: Store): Choice {
  const stored = fieldsOf(store.get("prefs"));
  return { track: readTrack(stored?.track) ?? "oval", level: readLevel(stored?.level) };
}

/** Asks for the next race's track and level. */
export function askRace(
  t: TextOf<typeof texts>,
  choice: Choice,
  atStake: boolean,
  onStart: (choice: Choice) => void,
): void {
  const tracks = TRACKS.map(({ id }) => ({ value: id, label: t(TRACK_KEYS[id]) }));
  const { label, options } = levelPref(t("difficulty"));

  function row<Value>(
    name: string,
    choices: SegmentOption<Value>[],
    chosen: Value,
    choose: (value: Value) => void,
  ): HTMLElement[] {
    return [caption(name), Tavrin.ui.segmented(choices, chosen, choose, name)];
  }

  askChoice({
    title: t("settings"),
    choice,
    rows: (next) => [
      ...row(t("trackL"), tracks, next.track, (track) => Object.assign(next, { track })),
      ...row(label, options, next.level, (level) => Object.assign(next, { level })),
    ],
    atStake,
    onStart,
  });
}
