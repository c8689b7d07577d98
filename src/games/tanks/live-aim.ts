import { makeTimer } from "../../game-kit/time/timer";
import type { Aiming } from "./payloads";

/** The least time between two aims that are sent. */
const AIM_GAP_MS = 66;

const tenths = (value: number) => Math.round(value * 10) / 10;

/** Sends this phone's aim to the other one as it changes, at a limited rate but always the latest. */
export function makeLiveAim(current: () => Aiming | null, send: (aim: Aiming) => void) {
  const timer = makeTimer();
  let sentKey = "";
  let sentAt = Number.NEGATIVE_INFINITY;

  function update(): void {
    const now = current();
    if (!now) return;
    const aim = { ...now, angle: tenths(now.angle), power: tenths(now.power) };
    const key = JSON.stringify(aim);
    const waitMs = sentAt + AIM_GAP_MS - performance.now();
    if (key === sentKey || timer.isPending()) return;
    if (waitMs > 0) timer.after(Math.ceil(waitMs), update);
    else {
      sentKey = key;
      sentAt = performance.now();
      send(aim);
    }
  }

  return {
    update,
    /** Makes the next update send the aim again, in case the other phone has restarted. */
    forget(): void {
      sentKey = "";
    },
  };
}
