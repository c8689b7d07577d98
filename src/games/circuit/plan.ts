/*
 * Describes which race to run and lets the player choose one. Stored values pass through `CHOICE`
 * to become a complete choice, `askRace` offers it in a dialog with one row of tracks and one of
 * levels, and `onStart` receives what the player settles on.
 */
import { LEVEL_OPTION, type Options } from "../../game-kit/page/choices";
import type { TextOf } from "../../game-kit/page/page";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import type { Level } from "../../game-kit/rules/levels";
import type { texts } from "./texts";
import { TRACKS, type TrackId } from "./tracks";

/** The kind of race: the daily's, or one on a track and at a level that the player chose. */
export type Plan = { track: "daily"; level: "medium" } | Choice;

export interface Choice {
  track: TrackId;
  level: Level;
}

export const DAILY: Plan = { track: "daily", level: "medium" };

/**
 * A track added to `TRACKS` needs an entry here too, because `askRace` looks up the label of each
 * id.
 */
export const TRACK_KEYS = {
  oval: "trkOval",
  kidney: "trkKidney",
  hook: "trkHook",
  zigzag: "trkZigzag",
} as const;

/**
 * Matches against the ids in `TRACKS`, so "daily" gives null like any unknown value.
 */
export const readTrack = (stored: unknown): TrackId | null =>
  TRACKS.find(({ id }) => id === stored)?.id ?? null;

export const CHOICE: Options<Choice> = {
  track: (stored) => readTrack(stored) ?? "oval",
  level: LEVEL_OPTION,
};

/** Asks for the next race's track and level. */
export function askRace(
  t: TextOf<typeof texts>,
  choice: Choice,
  atStake: boolean,
  onStart: (choice: Choice) => void,
): void {
  const tracks = TRACKS.map(({ id }) => ({ value: id, label: t(TRACK_KEYS[id]) }));
  askChoice({
    title: t("settings"),
    choice,
    rows: (next) => [
      ...captionedRow(t("trackL"), next, "track", tracks),
      ...captionedRow(t("difficulty"), next, "level", levelOptions()),
    ],
    atStake,
    onStart,
  });
}
