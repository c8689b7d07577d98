import type { CueLibrary } from "../../../cue/cue";
import type { Table } from "../../../cue/records";

declare const TavrinCue: CueLibrary | undefined; // a global of the library's script

/** Returns the cue library that was passed in, else the one that the page has loaded. */
export function cueLibrary(given?: CueLibrary): CueLibrary {
  const library = given ?? (typeof TavrinCue === "undefined" ? undefined : TavrinCue);
  if (!library) throw new Error("The cue library is not loaded.");
  return library;
}

/** How far a body rolls from an initial speed if it hits nothing. */
export const rollOut = ({ rollA, rollB }: Table, speed: number): number =>
  speed <= 0
    ? 0
    : speed / rollB - (rollA / (rollB * rollB)) * Math.log(1 + (rollB * speed) / rollA);

/** Finds by bisection the lowest value up to `most` at which a rising function reaches `wanted`. */
export function lowestValueFor(
  rising: (value: number) => number,
  wanted: number,
  most: number,
  halvings: number,
): number {
  let low = 0;
  let high = most;
  for (let i = 0; i < halvings; i++) {
    const middle = (low + high) / 2;
    if (rising(middle) < wanted) low = middle;
    else high = middle;
  }
  return high;
}
