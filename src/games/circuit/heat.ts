import type { Race } from "./race";
import type { TrackId } from "./tracks";

/** A race as the page plays it. */
export interface Heat {
  S: Race;
  track: TrackId | "daily";
  isClean: boolean; // whether the player has stayed on the road in every lap
  isRecord: boolean; // whether a lap set the track's record
  bumpAt: number; // clock of the last bump that made a sound
}

export const newHeat = (track: Heat["track"], S: Race): Heat => ({
  S,
  track,
  isClean: true,
  isRecord: false,
  bumpAt: 0,
});
