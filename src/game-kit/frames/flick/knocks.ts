import { Tavrin } from "../../../core/tavrin";
import type { Run } from "../../../cue/records";

// the minimum time between two sounds
const HIT_GAP_MS = 70;
const BOARD_GAP_MS = 90;

/** The sounds of a shot: pieces hitting each other, and the edges of the board. */
export function makeKnocks(hit: "hit" | "tap") {
  let hitAt = 0;
  let boardAt = 0;

  /** Plays the sounds of what happened since the run had counted these contacts and cushions. */
  return ({ ev }: Run, contacts: number, cushions: number, now: number): void => {
    if (ev.contacts > contacts && now - hitAt > HIT_GAP_MS) {
      hitAt = now;
      Tavrin.audio.sfx(hit);
    }
    if (ev.cushions > cushions && now - boardAt > BOARD_GAP_MS) {
      boardAt = now;
      Tavrin.audio.sfx("select");
    }
  };
}
