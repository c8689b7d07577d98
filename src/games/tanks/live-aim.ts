import { makeTimer } from "../../game-kit/time/timer";
import type { Aiming } from "./payloads";

/** The least time between two aims that are sent, in ms. */
const AIM_GAP = 66;

const tenths = (value: number) => Math.round(value * 10) / 10;

/** Shows the other phone how this one aims: every change, but not too often, and always the last. */
export function makeLiveAim(current: () => Aiming | null, send: (aim: Aiming) => void) {
  const timer = makeTimer();
  let sentKey = "";
  let sentAt = Number.NEGATIVE_INFINITY;

  function update(): void {
    const now = current();
    if (!now) return;
    const aim = { ...now, angle: tenths(now.angle), power: tenths(now.power) };
    const key = JSON.stringify(aim);
    const early = sentAt + AIM_GAP - performance.now();
    if (key === sentKey || timer.isPending()) return;
    if (early > 0) timer.after(Math.ceil(early), update);
    else {
      sentKey = key;
      sentAt = performance.now();
      send(aim);
    }
  }

  return {
    update,
    /** The other phone may have restarted: it gets the aim again. */
    forget(): void {
      sentKey = "";
    },
  };
}
