/*
 * Turns pads on with their sound and off again after a time, and keeps the ids of planned actions
 * so that they can be cancelled together.
 */
import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "../../game-kit/time/timer";
import { PADS } from "./pads";

/** Lights the pads, each with its note. `stop` cancels everything planned with `later`. */
export function makePlayback(setLit: (pad: number, isLit: boolean) => void) {
  // One timer per pad, so lighting a second pad doesn't disturb the fading of the first.
  const fades = PADS.map(() => makeTimer());
  let planned: number[] = [];

  function light(pad: number, ms: number): void {
    setLit(pad, true);
    Tavrin.audio.sfx(PADS[pad].note);
    fades[pad].after(ms, () => setLit(pad, false));
  }

  const later = (ms: number, act: () => void) => void planned.push(window.setTimeout(act, ms));

  function stop(): void {
    for (const timer of planned) clearTimeout(timer);
    planned = [];
    fades.forEach((fade, pad) => {
      fade.stop();
      setLit(pad, false);
    });
  }

  return { light, later, stop };
}
