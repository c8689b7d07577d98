import { Tavrin } from "../../../core/tavrin";
import type { Run } from "../../../cue/records";

// the least ms between two sounds
const HIT_GAP = 70;
const BOARD_GAP = 90;

/** The sounds of a shot: bodies against each other, and against the boards. */
export function makeKnocks(hit: "hit" | "tap") {
  let hitAt = 0;
  let boardAt = 0;

  /** Sounds what has happened since a run's events stood at these counts. */
  return ({ ev }: Run, contacts: number, cushions: number, now: number): void => {
    if (ev.contacts > contacts && now - hitAt > HIT_GAP) {
      hitAt = now;
      Tavrin.audio.sfx(hit);
    }
    if (ev.cushions > cushions && now - boardAt > BOARD_GAP) {
      boardAt = now;
      Tavrin.audio.sfx("select");
    }
  };
}
