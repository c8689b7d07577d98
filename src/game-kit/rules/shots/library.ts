import type { CueLibrary } from "../../../cue/cue";
import type { Table } from "../../../cue/records";

declare const TavrinCue: CueLibrary | undefined; // its script publishes it

/** The cue library that an engine is handed, else the one on its page. */
export function cueLibrary(given?: CueLibrary): CueLibrary {
  const library = given ?? (typeof TavrinCue === "undefined" ? undefined : TavrinCue);
  if (!library) throw new Error("The cue library is not loaded.");
  return library;
}

/** How far a lone body rolls from a speed. */
export const rollOut = ({ rollA, rollB }: Table, speed: number): number =>
  speed <= 0
    ? 0
    : speed / rollB - (rollA / (rollB * rollB)) * Math.log(1 + (rollB * speed) / rollA);

/** The least value up to `most` at which a rising function reaches `wanted`, found by halving. */
export function leastFor(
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
